/** What can have the focus within a question. */
const CONTROLS = 'button, select, input, textarea';

/**
 * Where a key leads in a questionnaire: 1 on, -1 back, 0 nowhere. Tab first goes through the answers of the question,
 * and Enter presses the button that has the focus, so that everything can be answered with the keyboard.
 */
export function takesKey(event: KeyboardEvent, writing: boolean): -1 | 0 | 1 {
  const focused = document.activeElement;
  // Not meant for the page: a key held down, a word being composed, a shortcut, or something that lies over the questions.
  const isElsewhere = event.repeat || event.isComposing || event.altKey || event.ctrlKey || event.metaKey;
  if (isElsewhere || focused?.closest('[role=dialog]')) return 0;
  // Keys wait for what taps wait for: a question that can be seen.
  if (document.querySelector('.touch-blocker')) return 0;
  // In a list, and on a slider, the arrows choose the answer.
  if (event.key.startsWith('Arrow') && focused?.matches('select, [type=range]')) return 0;
  switch (event.key) {
    case 'ArrowUp':
      return -1;
    case 'ArrowDown':
      return 1;
    case 'Enter':
      return writing || focused?.matches('button') ? 0 : 1;
    case 'Tab':
      return !event.shiftKey && isLastControl(focused) ? 1 : 0;
    default:
      return 0;
  }
}

function isLastControl(focused: Element | null): boolean {
  return focused !== null && [...(focused.closest('.question')?.querySelectorAll(CONTROLS) ?? [])].at(-1) === focused;
}
