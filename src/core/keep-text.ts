/** Puts a text into the page's local storage, and says whether there was room for it. */
export function keepText(key: string, text: string): boolean {
  try {
    localStorage.setItem(key, text);
    return true;
  } catch (reason) {
    console.error(reason);
    return false;
  }
}
