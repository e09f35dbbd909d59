import { TestBed } from '@angular/core/testing';
import { DialogsService } from './dialogs.service';

afterEach(() => vi.unstubAllGlobals());

const shown = () => document.querySelector('[role=alertdialog]');

it.each([
  ['without the plugin', undefined],
  ['when the plugin fails', { alert: () => { throw new Error('no window'); } }],
])('shows an alert of its own %s, and waits until it is closed', async (_, notification) => {
  vi.stubGlobal('navigator', { notification });
  const seen = vi.fn();
  const alert = TestBed.inject(DialogsService).alert('There was a problem.', 'Oh dear!').then(seen);
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown()?.textContent).toContain('There was a problem.');
  expect(seen).not.toHaveBeenCalled();
  shown()?.querySelector('button')?.click();
  await alert;
  expect(shown()).toBeNull();
});

it("shows the phone's own alert where there is one", async () => {
  const alert = vi.fn((_message: string, dismissed: () => void) => dismissed());
  vi.stubGlobal('navigator', { notification: { alert } });
  expect(await TestBed.inject(DialogsService).alert('Hello')).toBe(true);
  expect([alert.mock.calls.length, shown()]).toEqual([1, null]);
});
