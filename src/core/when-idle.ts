/** Resolves when the browser has nothing better to do. */
export function whenIdle(): Promise<void> {
  // Web views of iPhones don't tell when they are idle.
  return new Promise((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => resolve());
    else setTimeout(resolve, 1000);
  });
}
