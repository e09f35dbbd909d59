import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { installationOf } from '../accounts.ts';
import type { DirectorContent } from '../content/directors.ts';
import { directors as content, guides, options } from '../content/directors.ts';
import { measures } from '../content/results.ts';
import { page } from '../pages.ts';
import { latestBand } from '../results.ts';
import type { Area, Call } from '../routing.ts';
import { mobile, refuse, rest } from '../routing.ts';

/** What a person recorded for a track. */
interface Recorded {
  status: number;
  confirmed: boolean;
  active: boolean;
}

const kind = 'director-track';
const unknown = 'There is no such part of your action plan.';

/** The concerns that the person's assessment found, and what the person does about them. */
export const directors: Area = {
  routes: [
    rest('GET', RestApiPaths.RESULT_DIRECTORS_ACTION, directorRecords),
    rest('GET', `${RestApiPaths.GET_DIRECTOR}:alias`, (call) => record(call, directorOf(call.params['alias']))),
    mobile(LegacyApiPaths.GET_DIRECTOR_TRACK, (call) => {
      const alias = call.body.text('Track');
      const tracks = trackRecords(call, directorOf(call.body.text('Director')));
      return tracks.find(({ Alias }) => Alias === alias) ?? refuse(unknown);
    }),
    mobile(LegacyApiPaths.SUBMIT_STATUS, submitStatus),
  ],

  pages(app) {
    for (const [name, { title, text }] of Object.entries(guides)) {
      app.get(`/guides/${name}`, (_request, reply) => reply.type('text/html').send(page(title, text)));
    }
  },
};

/** The tracks of the person's high risks, which the home screen suggests next steps from. */
export function highRiskTracks(call: Call): Record<string, unknown>[] {
  return foundDirectors(call)
    .filter((director) => isHighRisk(call, director))
    .flatMap((director) => trackRecords(call, director));
}

/** Notes that the person has done what a track asks for. */
export function completeTrack({ store, account }: Call, id: number): void {
  const recorded: Recorded = { status: 5, confirmed: true, active: false };
  store.put(account.uid, kind, id, recorded);
}

/** The concerns that were found, each with the first way of acting on it, as programs show them. */
export function planOf(call: Call): { Directors: Record<string, unknown>[] } {
  const found = foundDirectors(call).map((director) => ({ ...record(call, director), Track: programTrack(call, director) }));
  return { Directors: found.filter(({ Track }) => Track) };
}

/** The concerns that were found, as the app reads them. */
export function directorRecords(call: Call): Record<string, unknown>[] {
  return foundDirectors(call).map((each) => record(call, each));
}

function directorOf(alias: string): DirectorContent {
  return content.find(({ Alias }) => Alias === alias) ?? refuse(unknown);
}

/** What was found, the high risks first. */
function foundDirectors(call: Call): DirectorContent[] {
  const found = content.filter((director) => isFound(call, director));
  return found.sort((one, other) => Number(isHighRisk(call, other)) - Number(isHighRisk(call, one)));
}

function isFound(call: Call, { found, only, unless }: DirectorContent): boolean {
  const { store, account } = call;
  if (only && !only.includes(installationOf(account).Alias)) return false;
  if (unless && isFound(call, directorOf(unless))) return false;
  return found.some(({ by, from }) => latestBand(store, account.uid, by) >= from);
}

function isHighRisk({ store, account }: Call, { found, explainedBy }: DirectorContent): boolean {
  const isExplained = explainedBy && latestBand(store, account.uid, explainedBy) === measures[explainedBy].bands.length;
  return !isExplained && found.some(({ by, high }) => latestBand(store, account.uid, by) >= high);
}

function submitStatus({ body, store, account }: Call): void {
  const director = content.find(({ PDID }) => PDID === body.number('PDID'));
  const track = director?.tracks.find(({ PDTID }) => PDTID === body.number('PDTID'));
  if (!track) refuse(unknown);
  const recorded: Recorded = {
    status: body.number('Status'),
    confirmed: body.flag('ActionConfirmed'),
    active: body.flag('TrackActive'),
  };
  store.put(account.uid, kind, track.PDTID, recorded);
}

function record(call: Call, director: DirectorContent): Record<string, unknown> {
  const { found: _found, explainedBy: _explainedBy, unless: _unless, only: _only, tracks: _tracks, ...texts } = director;
  const high = isHighRisk(call, director);
  return {
    ...texts,
    RiskLevel: high ? 'High risk' : isFound(call, director) ? 'Moderate risk' : 'Low risk',
    HighRisk: high ? 1 : 0,
    UserGenerated: 0,
    Tracks: trackRecords(call, director),
    Options: options,
    MediaName: `${director.Alias}.jpg`,
    MediaType: 2,
    MediaPlacement: '50% 50%',
  };
}

function trackRecords({ store, account, host }: Call, director: DirectorContent): Record<string, unknown>[] {
  const { Alias: organisation } = installationOf(account);
  const offered = director.tracks.filter(({ only, except }) => (!only || only === organisation) && except !== organisation);
  return offered.map(({ steps = [], only: _only, except: _except, ...track }) => {
    const recorded = store.get<Recorded>(account.uid, kind, track.PDTID);
    return {
      External: false,
      ...track,
      ActionURL: track.ActionURL.startsWith('/') ? host + track.ActionURL : track.ActionURL,
      PDID: director.PDID,
      Director: director.Alias,
      Status: recorded?.status ?? 0,
      ActionConfirmed: recorded?.confirmed ? 1 : 0,
      MediaType: 2,
      MediaPlacement: '50% 50%',
      Disclaimer: '',
      TrackViewClass: '',
      Items: steps.map((Description) => ({ Description })),
      Steps: [],
      Options: options,
    };
  });
}

/** The first way of acting on a concern. A program lists its steps by their names. */
function programTrack(call: Call, director: DirectorContent): Record<string, unknown> | undefined {
  const track = trackRecords(call, director)[0];
  const names = (director.tracks[0].steps ?? []).flatMap((step) => /<b>(.*?)\.?<\/b>/.exec(step)?.[1] ?? []);
  return track && { ...track, Items: [], Steps: names.map((Title) => ({ Title })) };
}
