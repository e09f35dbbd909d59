/*
 * Runs the web app as packaged for Android, but in the test browser. `start` builds the
 * surroundings before it opens the page: packaged files answer at the web view's address, the
 * deployment's hosts lead to the local server, and `answerAsAndroid` takes the place of the native
 * side below the bridge. The tests then read the recorded plugin calls, or what the browser
 * refused to load. The last test prepares the project anew and so rewrites the files that the
 * others serve.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { expect, type Page } from '@playwright/test';
import { signature } from '../scripts/update-key.ts';
import { expectRoute, test } from './app.ts';

const project = 'phone/platforms/android/app/src/main';

/** What Android serves to the web view, at the address that it has there. */
const www = `${project}/assets/www`;

// One after the other, as the last test prepares the project again.
test.describe.configure({ mode: 'default' });
// A page may still be fetching when its test ends. Its handlers are then dropped without their
// late errors failing the test.
test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));
// Either condition skips every test here: without the project there is nothing to serve, and with
// a deployment file the package need not hold the sample values that the routes below expect.
test.skip(
  !existsSync(www) || existsSync('phone/deployment.mts'),
  'This needs the project that `npm run phone:android` prepares with the sample values.',
);

/** A call of a plugin to the phone. */
type Call = [service: string, action: string, args: any[]];

/** What a test changes of the first reply. */
interface Context {
  /**
   * Merged field by field into the `Data` of the reply, while `Notifications` takes the place of
   * the whole list.
   */
  Data?: object;
  Notifications?: object[];
}

/**
 * Opens the packaged page with the sample deployment's servers, which are the local ones but for the given files. Gives
 * what the browser refuses to load.
 */
async function start(page: Page, context: Context, files: Record<string, Buffer> = {}): Promise<string[]> {
  const refused: string[] = [];
  page.on('console', (message) => {
    // Told by the wording of the console messages; other messages are ignored. The returned list
    // goes on growing after `start` has ended.
    if (/Content Security Policy|CORS/.test(message.text())) refused.push(message.text());
  });
  // It has to be there before any script of the page, as the bridge looks for it on loading. Only
  // the text of the function reaches the page, so it can use nothing from outside its own body.
  await page.addInitScript(answerAsAndroid);
  await page.route('https://localhost/**', (route) => {
    // Only the path counts, so a query is ignored: `/index.html?x=1` gives `index.html` from the
    // folder. A file that was not packaged is answered with 404, as there is no server to fall
    // back on.
    const file = `${www}${new URL(route.request().url()).pathname}`;
    return existsSync(file) ? route.fulfill({ path: file }) : route.fulfill({ status: 404 });
  });
  await page.route('https://*.velnora.example/**', async (route) => {
    const { hostname, pathname, search } = new URL(route.request().url());
    const file = files[pathname];
    // Given files go before the local server. The page comes from another origin, so without this
    // header it could not read them.
    if (file) return route.fulfill({ body: file, headers: { 'access-control-allow-origin': '*' } });
    // A host that begins with `assets.` is served from `bucket`, any other from the folder named
    // by its first two letters: `ab.velnora.example/x` leads to `/ab/x`.
    const folder = hostname.startsWith('assets.') ? 'bucket' : hostname.slice(0, 2);
    const response = await route.fetch({ url: `http://localhost:${port()}/${folder}${pathname}${search}` });
    if (!pathname.endsWith('/GetContext')) return route.fulfill({ response });
    const reply = await response.json();
    // The order counts: `...context` alone would replace the whole `Data` of the reply, so the
    // merged one comes last. Spreading a missing `Data` adds nothing.
    return route.fulfill({ response, json: { ...reply, ...context, Data: { ...reply.Data, ...context.Data } } });
  });
  await page.goto('https://localhost/index.html');
  return refused;
}

function port(): string {
  // The base address has to name its port, since `URL` gives an empty text for the default one. It
  // can be asked only while a test runs.
  return new URL(test.info().project.use.baseURL!).port;
}

/** Stands in for the phone below Cordova's own bridge script, and keeps what the plugins ask of it. */
function answerAsAndroid(): void {
  // Keyed by service and action. A call that is not listed is still recorded, but its callbacks
  // are never called.
  const answers: Record<string, unknown> = {
    'Device.getDeviceInfo': { platform: 'Android', uuid: 'phone', model: 'Phone', version: '16' },
    'NetworkStatus.getConnectionInfo': 'wifi',
    'LocalNotification.requestPermission': true,
  };
  const page = window as any;
  page.calls = [];
  // Cordova's bridge asks for its secret through `prompt` and hands it to `exec` with each call.
  // Any number that is not negative will do, as `exec` ignores it here.
  page.prompt = () => '1';
  page._cordovaNative = {
    setNativeToJsBridgeMode: () => undefined,
    retrieveJsMessages: () => '',
    exec: (_secret: number, service: string, action: string, callback: string, args: string) => {
      page.calls.push([service, action, JSON.parse(args)]);
      const answer = answers[`${service}.${action}`];
      // The answer comes after `exec` has returned, as from a phone. `cordova` is looked up only
      // then, because it does not exist yet when this script runs.
      if (answer !== undefined) setTimeout(() => page.cordova.callbackFromNative(callback, true, 1, [answer], true));
      return '';
    },
  };
}

test('the packaged page runs on the plugins of the phone', async ({ page }) => {
  // The date lies far ahead, so that the reminder is still to come whenever the test runs.
  const Notifications = [
    { NSID: 7, CID: 1, ID: 150, Message: 'Time to check in', ButtonLabel: 'Go', NotificationDateTime: '2099-02-10 08:30' },
  ];
  const refused = await start(page, { Notifications });
  await expectRoute(page, '/intro/0');

  const calls: Call[] = await page.evaluate('calls');
  // Gives the arguments of the first such call, or undefined if there was none, which then fails
  // the comparison.
  const made = (service: string, action: string) => calls.find((call) => call[0] === service && call[1] === action)?.[2];
  // The label is part of the group's name. The scheduled reminder below must name the same group,
  // or it would have no button.
  expect(made('LocalNotification', 'actions')).toEqual([0, 'actionclick=Go', [{ id: 'actionclick', title: 'Go', launch: true }]]);
  expect(made('LocalNotification', 'schedule')).toMatchObject([
    { id: 150, title: 'Time to check in', actions: 'actionclick=Go', badgeNumber: 1, sound: 'default' },
  ]);
  expect(made('SystemBarPlugin', 'setStatusBarBackgroundColor')).toEqual([255, 255, 255]);
  expect(made('CoreAndroid', 'overrideBackbutton')).toEqual([true]);
  for (const name of ['cordova.InAppBrowser.open', 'plugins.insomnia', 'screen.orientation.lock', 'navigator.app.exitApp']) {
    // The name goes along as the message, so a failure tells which plugin is missing.
    expect(await page.evaluate(`typeof ${name}`), name).not.toBe('undefined');
  }
  expect(refused).toEqual([]);
});

test('the packaged page lets a signed update run, and no other script', async ({ page }) => {
  const update = Buffer.concat([Buffer.from('window.updated = true;'), readFileSync('dist/update/app/main.js')]);
  // The signature covers the bytes with the added line in front, so it is made after joining them.
  // The mark set by that line later proves that this file ran and not the packaged one.
  const files = { '/mobile/app/main.js': update, '/mobile/app/main.js.sig': signature(update) };
  await start(page, { Data: { AppAccess: 1 } }, files);
  await expectRoute(page, '/intro/0');
  expect(await page.evaluate('window.updated')).toBe(true);

  // Two ways to bring in a script: a handler in an attribute, called because the picture cannot
  // load, and an inline script element. Both would set the same mark, so undefined means that
  // neither ran.
  await page.evaluate(() => document.body.insertAdjacentHTML('beforeend', '<img src="x:" onerror="window.stolen = true">'));
  await page.evaluate(() => {
    const script = document.createElement('script');
    document.body.append(Object.assign(script, { textContent: 'window.stolen = true' }));
  });
  expect(await page.evaluate('window.stolen')).toBeUndefined();
});

test('the project keeps what its reminders need, however often it is prepared', () => {
  // Every build for a phone prepares it once more.
  for (let time = 0; time < 2; time++) {
    // The second round works on what the first one left, which shows whether a change survives
    // being applied again. A failing command throws and ends the test.
    execFileSync('node_modules/.bin/cordova', ['prepare', 'android', '--no-telemetry', '--no-update-notifier'], { cwd: 'phone' });
  }
  const manifest = readFileSync(`${project}/AndroidManifest.xml`, 'utf8');
  for (const part of ['PluginFileProvider', 'ClickActivity', 'TriggerReceiver', 'allowBackup="false"']) {
    expect(manifest).toContain(part);
  }
});
