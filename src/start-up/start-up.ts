import { APP_VERSION } from '../core/constants/app-version';
import { regionTable } from '../core/constants/regions';
import { keepText } from '../core/keep-text';
import { pathOfLink } from '../core/link-path';
import { settings } from '../core/settings';
import type { StartUpGlobals } from '../core/start-up-globals';
import { readPackaged, runPackaged, runUpdate } from './application';

/**
 * The first thing that runs: it waits for the shell and the page, asks the server who uses this device, leaves the
 * answer for the application and starts it.
 */

const page = window as unknown as StartUpGlobals & {
  device?: { platform: string; uuid: string };
  cordova?: { plugins?: { notification?: { local?: Reminders } } };
};
interface Reminders {
  launchDetails?: { id: number } | null;
  on(event: string, heard: (reminder: { id: number }) => void): void;
}
const UPDATE_OPTIONAL = 1;
const NO_PICTURE = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

let deviceReady = false;
let documentLoaded = false;

page.handleOpenURL = (link) => {
  page.VN_INIT_URL = pathOfLink(link);
};
followTextSize();
document.addEventListener('error', clearMissing, true);
document.addEventListener('deviceready', confirmDeviceReady);
document.addEventListener('DOMContentLoaded', confirmAppReady);
element('start-up-retry').addEventListener('click', onClickRetry);
element('start-up-contact').setAttribute('href', settings.problemReportPage);

/**
 * An iPhone's web view tells how large its owner wants text only by the system's own fonts, which have 17 pixels unless
 * somebody changes it. The pages are made for up to twice their usual size. Other phones see to it by themselves.
 */
function followTextSize(): void {
  if (!CSS.supports('-webkit-touch-callout', 'none')) return;
  const root = document.documentElement;
  root.style.font = '-apple-system-body';
  const size = parseFloat(getComputedStyle(root).fontSize) / 17;
  root.style.font = '';
  root.style.fontSize = `${Math.min(size, 2) * 100}%`;
}

/** A picture that can't be had leaves its place empty, without the browser's mark for it, unless words stand there. */
function clearMissing({ target }: Event): void {
  if (!(target instanceof HTMLImageElement) || target.alt || target.src === NO_PICTURE) return;
  target.src = NO_PICTURE;
}

function confirmDeviceReady(): void {
  keepLaunch();
  deviceReady = true;
  checkAppInit();
}

function confirmAppReady(): void {
  documentLoaded = true;
  checkAppInit();
}

function checkAppInit(): void {
  if (deviceReady && documentLoaded) void onDeviceReady();
}

async function onDeviceReady(): Promise<void> {
  try {
    const { platform, uuid } = page.device!;
    const region = getRegion();
    const answer = fetch(region.API_1 + 'AccountAPI/GetContext', {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json;charset=utf-8',
        'Authorization-Token': stored('SESSION_TOKEN'),
        UUID: uuid,
      },
      body: JSON.stringify({
        Context: 'app',
        Mobile: 1,
        Version: APP_VERSION,
        Platform: platform,
        Session: '',
        UUID: uuid,
      }),
    });
    // The answer takes a while, in which the application can be read.
    readPackaged().catch(console.error);
    const response = await answer;
    const reply = response.ok ? await response.json() : null;
    const data = reply?.Data;
    if (!reply?.Succeeded || !data) return handleError();

    data.Token ??= '';
    if (data.Token !== '') keepText('SESSION_TOKEN', data.Token);
    keepText('REGION_ID', region.Id);
    data.VelnoraStatus = reply.VelnoraStatus;
    page.VN_USER = data;
    page.VN_USER_NOTIFICATIONS = reply.Notifications;
    page.VN_PLATFORM = platform;

    if (data.AppAccess === UPDATE_OPTIONAL) await runUpdate(region.API_1);
    else await runPackaged();
  } catch (reason) {
    console.error(reason);
    handleError();
  }
}

/** An iPhone tells only once which button of a reminder started the app, and before the application can listen. */
function keepLaunch(): void {
  const reminders = page.cordova?.plugins?.notification?.local;
  for (const button of ['start', 'view', 'yes', 'no', 'actionclick']) {
    reminders?.on(button, ({ id }) => (reminders.launchDetails ??= { id }));
  }
}

function getRegion() {
  const regions = regionTable();
  const id = stored('REGION_ID') || 'AU';
  return regions.find((region) => region.Id === id) ?? regions[0];
}

function stored(key: string): string {
  return localStorage.getItem(key) ?? '';
}

function handleError(): void {
  show(false);
}

function onClickRetry(): void {
  show(true);
  setTimeout(onDeviceReady, 500);
}

/** Shows the spinner, or else the error. */
function show(waiting: boolean): void {
  element('start-up-spinner').hidden = !waiting;
  element('start-up-error').hidden = waiting;
}

function element(id: string): HTMLElement {
  return document.getElementById(id)!;
}
