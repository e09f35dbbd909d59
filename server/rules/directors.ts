import type { DirectorContent, Track } from '../content/directors.ts';
import { directors, options } from '../content/directors.ts';
import { measures } from '../content/results.ts';
import { today } from '../days.ts';
import type { Recorded } from '../documents.ts';
import { refuse } from '../refusal.ts';
import type { Call } from '../routing.ts';
import type { Person } from '../store.ts';
import { installationOf } from './accounts.ts';
import { latestBand } from './results.ts';

const kind = 'director-track';
const fund = ['nwh', 'nwhstaff'];

/** The tracks of the person's high risks, which home asks to act on. */
export function highRiskTracks(call: Call): Record<string, unknown>[] {
  return presentDirectors(call)
    .filter((director) => isHighRisk(call, director))
    .flatMap((director) => trackRecords(call, director));
}

/** Notes that the person has done what lies at an address of the app, and with it the tracks that lead there. */
export function completeTracksTo(person: Person, address: string): void {
  for (const director of directors) {
    for (const track of director.tracks.filter(({ ActionURL }) => ActionURL === address)) {
      recordTrack(person, director, track, { status: 5, confirmed: true, active: false });
    }
  }
}

export function recordTrack(
  person: Person,
  director: DirectorContent,
  { PDTID }: Track,
  recorded: Omit<Recorded, 'on' | 'severity'>,
): void {
  const severity = severityOf(person, director);
  person.store.put(person.account.uid, kind, PDTID, { ...recorded, on: today(), severity });
}

/** What still counts of it: a concern that has become worse since then is open again. */
function recordedFor(person: Person, director: DirectorContent, { PDTID }: Track): Recorded | null {
  const recorded = person.store.get(person.account.uid, kind, PDTID);
  // Older data folders don't say how bad it was. What was decided there holds.
  const { severity = Infinity } = recorded ?? {};
  return severity >= severityOf(person, director) ? recorded : null;
}

/** The concerns that were found, each with one way of acting on it, as programs show them; none once all are decided. */
export function planOf(call: Call): { Directors: Record<string, unknown>[] } {
  if (planDecidedOn(call) !== '') return { Directors: [] };
  return { Directors: foundDirectors(call).map((director) => ({ ...directorRecord(call, director), Track: programTrack(call, director) })) };
}

/** The day on which the last concern was decided about, "" while one is open; none where nothing was found. */
export function planDecidedOn(call: Call): string | undefined {
  const days = foundDirectors(call).map((director) => decidedOn(call, director));
  return days.sort().at(days.includes('') ? 0 : -1);
}

/** The concerns that home shows. */
export function directorRecords(call: Call): Record<string, unknown>[] {
  return presentDirectors(call).map((each) => directorRecord(call, each));
}

/** The concerns that something is left to do about. */
export function openDirectorRecords(call: Call): Record<string, unknown>[] {
  return foundDirectors(call)
    .filter((director) => !settledOn(call, director))
    .map((each) => directorRecord(call, each));
}

/** What the person's organisation offers. */
export function directorsFor({ account }: Person): DirectorContent[] {
  const isMember = fund.includes(installationOf(account).Alias);
  return directors.filter((director) => (director.fund ?? isMember) === isMember);
}

export function directorOf(person: Person, alias: string): DirectorContent {
  return directorsFor(person).find(({ Alias }) => Alias === alias) ?? refuse('There is no such part of your action plan.');
}

/** What was found, the high risks first. */
function foundDirectors(call: Call): DirectorContent[] {
  const found = directorsFor(call).filter((director) => isFound(call, director));
  return found.sort((one, other) => Number(isHighRisk(call, other)) - Number(isHighRisk(call, one)));
}

/** What was found, without what is settled since yesterday or longer. */
function presentDirectors(call: Call): DirectorContent[] {
  return foundDirectors(call).filter((director) => (settledOn(call, director) ?? today()) === today());
}

function isFound(call: Call, director: DirectorContent): boolean {
  const { unless } = director;
  return severityOf(call, director) > 0 && !(unless && isFound(call, directorOf(call, unless)));
}

/** How many bands into a concern the latest test is, less a half while that is no high risk; 0 where it is none. */
function severityOf(person: Person, director: DirectorContent): number {
  const bands = Math.max(0, ...director.found.map(({ by, from }) => latestBand(person, by) - from + 1));
  return bands && !isHighRisk(person, director) ? bands - 0.5 : bands;
}

function isHighRisk(person: Person, { found, explainedBy }: DirectorContent): boolean {
  const isExplained = explainedBy && latestBand(person, explainedBy) === measures[explainedBy].bands.length;
  return !isExplained && found.some(({ by, high }) => latestBand(person, by) >= high);
}

/** The day on which the person first decided on a way of acting on a concern, or "". */
function decidedOn(person: Person, director: DirectorContent): string {
  const recorded = director.tracks.map((track) => recordedFor(person, director, track));
  return recorded.flatMap((each) => (each?.confirmed ? each.on : [])).sort()[0] ?? '';
}

/** The day on which the person did something about a concern, or decided to do nothing; none while it is open. */
function settledOn(person: Person, director: DirectorContent): string | undefined {
  const settling = options.filter(({ MediaClass }) => MediaClass === 'complete' || MediaClass === 'declined');
  return director.tracks
    .map((track) => recordedFor(person, director, track))
    .find((recorded) => settling.some(({ Value }) => Value === recorded?.status))?.on;
}

export function directorRecord(call: Call, director: DirectorContent): Record<string, unknown> {
  const { found: _found, explainedBy: _explainedBy, unless: _unless, fund: _fund, tracks: _tracks, ...texts } = director;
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

export function trackRecords(call: Call, director: DirectorContent): Record<string, unknown>[] {
  const { Alias: organisation } = installationOf(call.account);
  const offered = director.tracks.filter(({ only }) => !only || only === organisation);
  return offered.map(({ steps = [], only: _only, ...track }) => {
    const recorded = recordedFor(call, director, track);
    return {
      External: false,
      ...track,
      ActionURL: track.ActionURL.startsWith('/') ? call.host + track.ActionURL : track.ActionURL,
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

/**
 * The way of acting on a concern that the person has decided on, or else the first. A program lists its steps by their
 * names, and opens a course where the person stands, so that back leads to the program again.
 */
function programTrack(call: Call, director: DirectorContent): Record<string, unknown> {
  const tracks = trackRecords(call, director);
  const track = tracks.find(({ ActionConfirmed }) => ActionConfirmed) ?? tracks[0];
  const { steps = [] } = director.tracks.find(({ PDTID }) => PDTID === track['PDTID'])!;
  const names = steps.flatMap((step) => /<b>(.*?)\.?<\/b>/.exec(step)?.[1] ?? []);
  const ActionURL = String(track['ActionURL']).replace('courses/detail/', 'program/');
  return { ...track, ActionURL, Items: [], Steps: names.map((Title) => ({ Title })) };
}
