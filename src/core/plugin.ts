/**
 * What a plugin of the phone shell has put into the page, found by its dotted name, such as
 * "cordova.plugins.notification.local". There is none in a plain browser, or in a shell without that plugin.
 */
export function plugin<T>(name: string): T | undefined {
  let found: any = globalThis;
  for (const part of name.split('.')) found = found?.[part];
  return found ?? undefined;
}
