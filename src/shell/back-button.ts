import { notice } from './notice';

/** Makes Escape the phone's back button, unless something on the page has used it, and lets the app end itself. */
export function leaveByEscape(): void {
  window.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape' || event.defaultPrevented || event.repeat) return;
    document.dispatchEvent(new Event('backbutton', { bubbles: true, cancelable: true }));
  });
  Object.assign(navigator, { app: { exitApp } });
}

let told: (() => void) | undefined;

/** A browser closes only windows that a script opened; in any other the person is told, and can go on. */
function exitApp(): void {
  window.close();
  told?.();
  told = notice({
    title: 'On a phone, Velnora would close now.',
    buttons: [{ title: 'Start again', press: () => location.reload() }],
  });
}
