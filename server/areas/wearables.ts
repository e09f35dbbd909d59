/*
 * Connects, syncs and removes sleep trackers, for the newer REST paths and the older mobile ones
 * alike. Connecting starts with signInAddress, which puts the person and the tracker into a slip
 * and returns a page address that carries it; allowing it on that page takes the slip and calls
 * connect. A sync then works out the night with figuresOf, copies it into the profile and keeps it
 * as a tracked night. The store's wearable entries say what is connected, while FTProvider and
 * WearableValid repeat it on the account, so connect, syncWearables and disconnect have to keep
 * them in step.
 */
import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { wearables } from '../content/wearables.ts';
import { isStillToCome } from '../days.ts';
import { escape, goBack, page } from '../pages.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { mobile, rest } from '../routing.ts';
import { keepNight } from '../rules/nights.ts';
import { giveBadge } from '../rules/rewards.ts';
import type { Account, Store } from '../store.ts';

/**
 * What a sign-in slip carries. The pages get no signed-in person with the request, so they learn
 * from the slip whose account and which tracker it is about.
 */
interface Request {
  uid: number;
  slug: string;
}

/** The trackers that a person connects. Their maker's sign-in page is played here, and so are their nights. */
export const wearablesArea: Area = {
  routes: [
    rest('GET', RestApiPaths.GET_WEARABLE_PROVIDERS, ({ account, store, host }) => {
      const connections = store.all(account.uid, 'wearable');
      // Lists the whole catalogue, connected or not. A tracker that is connected but not yet
      // synced has null as lastSynced, which goes out as an empty string.
      return wearables.map((provider) => ({
        ...provider,
        logo: `${host}/bucket/wearables/${provider.slug}.svg`,
        Connected: connections.has(provider.slug),
        LastSynced: connections.get(provider.slug)?.lastSynced ?? '',
      }));
    }),
    rest('GET', `${RestApiPaths.CONNECT_OAUTH_WEARABLE}/:slug`, (call) => {
      return { oauth_url: signInAddress(call, call.params['slug']) };
    }),
    rest('DELETE', `${RestApiPaths.DEREGISTER_WEARABLE}/:slug`, (call) => disconnect(call, call.params['slug'])),
    rest('GET', RestApiPaths.WEARABLE_SYNC, (call) => syncWearables(call)),
    rest('GET', RestApiPaths.GET_VITAL_SIGN_IN_TOKEN, (call) => {
      // Set when the token is asked for, before any tracker is connected; disconnect leaves it as
      // it is.
      call.account.record.VitalUserCreated = true;
      call.store.saveAccount(call.account);
      return call.store.issueSlip('vital', { uid: call.account.uid }, 60);
    }),
    mobile(LegacyApiPaths.CONNECT_WEARABLE, (call) => signInAddress(call, 'fitbit')),
    mobile(LegacyApiPaths.CHECK_WEARABLE, (call) => (syncWearables(call) ? call.account.profile : null)),
    mobile(LegacyApiPaths.SYNC_WEARABLE, (call) => {
      const dateOfSleep = call.body.day('DateTo');
      if (!syncWearables(call)) refuse('No sleep tracker is connected.');
      // The figures depend on the uid alone, so working them out again gives the same night that
      // the sync has just kept.
      const { BedTime: bedTime, GetUpTime: getUpTime, TimeAwake: timeAwake } = figuresOf(call.account.uid);
      // Any day that isn't still to come gets this same night under the date asked for; a day to
      // come gets an empty list.
      return { SleepDates: isStillToCome(dateOfSleep) ? [] : [{ dateOfSleep, bedTime, getUpTime, timeAwake }] };
    }),
    mobile(LegacyApiPaths.REMOVE_WEARABLE, (call) => disconnect(call, 'fitbit')),
  ],

  pages(app, { store }) {
    const ended = page('This page has expired', '<p>Please start again in the app.</p>');
    // The same pages for both regions. These names are in lower case, and signInAddress lowers the
    // region to match them.
    for (const region of ['au', 'us']) {
      const success = `/${region}/oauth/vital/success/`;
      app.get<{ Params: { slip: string } }>(`/${region}/wearable/:slip`, async ({ params }, reply) => {
        // Reading leaves the slip in place, so that the form can still use it; it is the POST that
        // takes it.
        const request = store.readSlip<Request>('wearable', params.slip);
        const name = escape(wearables.find(({ slug }) => slug === request?.slug)?.name ?? '');
        // The form names no action, so it posts back to this very address, slip included.
        const ask =
          `<p>${name} would like to share your sleep with Velnora: when you went to bed, when you got up, and how ` +
          `long you slept.</p><form method="post"><button>Allow</button></form>` +
          `<a class="button quiet" href="${success}?state=error">No, thanks</a>`;
        return reply.type('text/html').send(request ? page(`Connect ${name}`, ask) : ended);
      });
      app.post<{ Params: { slip: string } }>(`/${region}/wearable/:slip`, async ({ params }, reply) => {
        // Taking the slip and connecting belong together: the slip should not be used up without
        // the tracker being connected.
        const isConnected = store.atomically(() => {
          const request = store.takeSlip<Request>('wearable', params.slip);
          const account = request && store.account(request.uid);
          if (account) connect(store, account, request.slug);
          return account !== null;
        });
        if (!isConnected) return reply.type('text/html').send(ended);
        // 303 makes the browser fetch the next page with GET, so reloading that page doesn't send
        // the form again.
        return reply.redirect(`${success}?state=success`, 303);
      });
      app.get<{ Querystring: { state?: string } }>(success, async ({ query }, reply) => {
        // Chooses the words only. The connection was made by the POST, and any state but "success"
        // reads as a refusal.
        const title = query.state === 'success' ? 'Connected' : 'Nothing was shared';
        return reply.type('text/html').send(page(title, `<p>Velnora takes it from here.</p>${goBack}`));
      });
    }
  },
};

/**
 * Refuses a tracker that isn't in the catalogue or doesn't sign in by oauth, before a slip is
 * issued. For the region AU the address ends in /au/wearable/ and the slip.
 */
function signInAddress({ account, store, host, region }: Call, slug: string): string {
  if (!wearables.some((entry) => entry.slug === slug && entry.auth_type === 'oauth')) {
    refuse('This device cannot be connected here.');
  }
  const request: Request = { uid: account.uid, slug };
  return `${host}/${region.toLowerCase()}/wearable/${store.issueSlip('wearable', request, 30)}`;
}

/** One tracker at a time counts the nights, so a new one takes the place of the old. */
function connect(store: Store, account: Account, slug: string): void {
  // This includes an earlier connection of the same tracker, so connecting it again starts over
  // with lastSynced at null.
  for (const other of store.all(account.uid, 'wearable').keys()) store.remove(account.uid, 'wearable', other);
  store.put(account.uid, 'wearable', slug, { since: new Date().toISOString(), lastSynced: null });
  Object.assign(account.record, { FTProvider: 1, VitalUserCreated: true });
  store.saveAccount(account);
}

function disconnect({ account, store }: Call, slug: string): void {
  store.remove(account.uid, 'wearable', slug);
  // The account's flags describe having any tracker at all, so they stay while another one is
  // connected.
  if (store.all(account.uid, 'wearable').size) return;
  account.record.FTProvider = 0;
  // The last night's other figures stay in the profile; this flag alone says that they no longer
  // count.
  account.profile['WearableValid'] = false;
  store.saveAccount(account);
}

/** Brings the tracker's figures into the profile; false without a tracker. */
function syncWearables(call: Call): boolean {
  const { account, store } = call;
  // The first entry is enough, since connect leaves a single tracker; without an entry this is
  // undefined.
  const [connected] = store.all(account.uid, 'wearable');
  if (!connected) return false;
  const [slug, connection] = connected;
  store.put(account.uid, 'wearable', slug, { ...connection, lastSynced: new Date().toISOString() });
  const figures = figuresOf(account.uid);
  Object.assign(account.profile, figures);
  // The two parts add up to TimeAwake. That is at least 38, so the second is never below 23.
  keepNight(store, account.uid, 'tracked-night', figures.BedTime, figures.GetUpTime, [15, figures.TimeAwake - 15]);
  store.saveAccount(account);
  giveBadge(call, 'connected');
  return true;
}

/** The usual night that a person's tracker reports. */
function figuresOf(uid: number) {
  // Between 0 and 39, and added to both bedtime and getting up, so the night always spans the 470
  // minutes of TimeInBed. For uid 7 it is 49 % 40 = 9: from 10:19PM to 6:09AM.
  const late = (uid * 7) % 40;
  const TimeInBed = 470;
  // Between 38 and 67 minutes. For uid 7 it is 38 + 77 % 30 = 55, which leaves 415 minutes asleep
  // and an efficiency of 88.
  const TimeAwake = 38 + ((uid * 11) % 30);
  return {
    BedTime: `10:${String(10 + late).padStart(2, '0')}PM`,
    GetUpTime: `6:${String(late).padStart(2, '0')}AM`,
    SleepGetUpSameDay: 0,
    TimeInBed,
    TimeAwake,
    TimeAsleep: TimeInBed - TimeAwake,
    SleepEfficiency: Math.round(((TimeInBed - TimeAwake) / TimeInBed) * 100),
    WearableValid: true,
  };
}
