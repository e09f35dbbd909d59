/**
 * Has a keyboard or a screen reader go on at the answers of a conversation, elsewhere at the heading, unless something in
 * the page has the focus already.
 */
export function focusPage(): void {
  const find = (selector: string) => document.querySelector<HTMLElement>(selector);
  const start = find('chat-answer') ?? find('.core-container h1') ?? find('h1');
  if (!start || !document.activeElement?.contains(start)) return;
  start.tabIndex = -1;
  start.focus({ preventScroll: true });
}
