/*
 * Turns a person's latest results into concerns and the tracks that help with them. Bands decide
 * which concerns are found and which are high risks; the installation decides what is offered.
 * What a person recorded for a track is stored by its id and merged in again whenever tracks are
 * read, so risks and states are worked out anew on each call.
 */
import { installationOf } from './accounts.ts';
import type { DirectorContent } from './content/directors.ts';
import { directors, options } from './content/directors.ts';
import { measures } from './content/results.ts';
import { refuse } from './refusal.ts';
import { latestBand } from './results.ts';
import type { Call } from './routing.ts';
import type { Person } from './store.ts';

/** What a person recorded for a track. */
interface Recorded {
  status: number;
  confirmed: boolean;
  active: boolean;
}

const kind = 'director-track';

/** The tracks of the person's high risks, which the home screen suggests next steps from. */
export function highRiskTracks(call: Call): Record<string, unknown>[] {
  return foundDirectors(call)
    .filter((director) => isHighRisk(call, director))
    .flatMap((director) => trackRecords(call, director));
}

/** Notes that the person has done what a track asks for. */
export function completeTrack(person: Person, id: number): void {
  recordTrack(person, id, { status: 5, confirmed: true, active: false });
}

/**
 * The id has to be the track's `PDTID`, under which `trackRecords` looks it up. A later record
 * replaces the earlier one as a whole.
 */
export function recordTrack({ store, account }: Person, id: number, recorded: Recorded): void {
  store.put(account.uid, kind, id, recorded);
}

/** The concerns that were found, each with the first way of acting on it, as programs show them. */
export function planOf(call: Call): { Directors: Record<string, unknown>[] } {
  const found = foundDirectors(call).map((director) => ({ ...directorRecord(call, director), Track: programTrack(call, director) }));
  // A concern has no `Track` when none of its tracks is offered to the installation, and is then
  // left out.
  return { Directors: found.filter(({ Track }) => Track) };
}

/** The concerns that were found, as the app reads them. */
export function directorRecords(call: Call): Record<string, unknown>[] {
  return foundDirectors(call).map((each) => directorRecord(call, each));
}

export function directorOf(alias: string): DirectorContent {
  return directors.find(({ Alias }) => Alias === alias) ?? refuse('There is no such part of your action plan.');
}

/** What was found, the high risks first. */
function foundDirectors(call: Call): DirectorContent[] {
  const found = directors.filter((director) => isFound(call, director));
  // When only `other` is a high risk, 1 - 0 is positive and it moves ahead. Equals keep the order
  // of the content. Sorting in place is fine here, as `filter` has made a new array.
  return found.sort((one, other) => Number(isHighRisk(call, other)) - Number(isHighRisk(call, one)));
}

function isFound(call: Call, { found, only, unless }: DirectorContent): boolean {
  const { store, account } = call;
  if (only && !only.includes(installationOf(account).Alias)) return false;
  // The other concern is tested by its own `unless` too, so these references must not form a
  // circle.
  if (unless && isFound(call, directorOf(unless))) return false;
  return found.some(({ by, from }) => latestBand(store, account.uid, by) >= from);
}

function isHighRisk({ store, account }: Call, { found, explainedBy }: DirectorContent): boolean {
  // With five bands, a latest band of 5 explains the concern. It is then no high risk, but can
  // still be found, as a moderate one.
  const isExplained = explainedBy && latestBand(store, account.uid, explainedBy) === measures[explainedBy].bands.length;
  return !isExplained && found.some(({ by, high }) => latestBand(store, account.uid, by) >= high);
}

export function directorRecord(call: Call, director: DirectorContent): Record<string, unknown> {
  // Takes out the rules, so that only texts and ids reach the app. A new rule field must be added
  // here.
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

export function trackRecords({ store, account, host }: Call, director: DirectorContent): Record<string, unknown>[] {
  const { Alias: organisation } = installationOf(account);
  const offered = director.tracks.filter(({ only, except }) => (!only || only === organisation) && except !== organisation);
  return offered.map(({ steps = [], only: _only, except: _except, ...track }) => {
    const recorded = store.get<Recorded>(account.uid, kind, track.PDTID);
    // A track may override `External`, which stands before the spread; the fields after it win
    // over the track's own.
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
  // "<b>Dim the lights.</b> Then…" gives "Dim the lights"; a step without bold text adds nothing.
  const names = (director.tracks[0].steps ?? []).flatMap((step) => /<b>(.*?)\.?<\/b>/.exec(step)?.[1] ?? []);
  return track && { ...track, Items: [], Steps: names.map((Title) => ({ Title })) };
}
