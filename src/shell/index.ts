/**
 * What a plain browser offers in place of the phone's shell: the same globals and document events as the plugins.
 * Built into one script that runs before everything else, and left out of the phone's package.
 *
 * Kept in the page's local storage, all optional:
 *   velnora-shell-off        plugins to leave out, such as "device,notifications" (the names are below)
 *   velnora-shell-platform   the platform that the device reports, such as "iOS"
 *   velnora-shell-launch     the id of a reminder that is said to have started the app, for the next start only
 */
import { leaveByEscape } from './back-button';
import { createDevice } from './device';
import { reportNetwork } from './network';
import { openOutside } from './outside-page';
import { createReminders } from './reminders';
import { provideStorage } from './storage';
import { reportTimeZone } from './time-zone';

provideStorage();
reportTimeZone();
const off = (localStorage.getItem('velnora-shell-off') ?? '').split(',').map((name) => name.trim());
const has = (plugin: 'device' | 'back' | 'network' | 'notifications' | 'browser') => !off.includes(plugin);

const shell: Record<string, unknown> = { platformId: 'browser', plugins: {} };
Object.assign(window, { cordova: shell });

if (has('device')) Object.assign(window, { device: createDevice() });
if (has('back')) leaveByEscape();
if (has('network')) reportNetwork();
if (has('notifications')) shell['plugins'] = { notification: { local: createReminders() } };
if (has('browser')) shell['InAppBrowser'] = { open: openOutside };

const ready = () => document.dispatchEvent(new Event('deviceready'));
if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', ready, { once: true });
else queueMicrotask(ready);
