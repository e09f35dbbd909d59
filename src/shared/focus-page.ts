/**
 * Has a keyboard or a screen reader go on at the answers of a conversation, or else at the page's heading, unless
 * something in the page has the focus already.
 */
export function focusPage(): void {
  const [place] = ['chat-answer', '.core-container h1', 'h1'].flatMap((each) => [...document.querySelectorAll<HTMLElement>(each)]);
  if (!place || !document.activeElement?.contains(place)) return;
  place.tabIndex = -1;
  place.focus({ preventScroll: true });
}
