import type { Installation } from '../content/installations.ts';
import { installationDefaults, installations } from '../content/installations.ts';
import type { RegionId } from '../store.ts';

/** The organisation of an id, in one region. */
export function installationById(region: RegionId, cid: number): Installation | undefined {
  return installations.find((entry) => entry.Region === region && entry.CID === cid);
}

export function installationByAlias(region: RegionId, alias: string): Installation | undefined {
  return installations.find((entry) => entry.Region === region && entry.Alias === alias);
}

/** The organisations that a typed code leads to, the parent first. Case and outer blanks don't matter. */
export function installationsByCode(region: RegionId, typed: string): Installation[] {
  const code = typed.trim().toLowerCase();
  return installations
    .filter((entry) => entry.Region === region && (entry.Alias === code || entry.codes?.includes(code)))
    .sort((a, b) => (a.ParentId ?? 0) - (b.ParentId ?? 0));
}

/** An organisation as the app reads it. */
export function installationRecord({ codes: _, ...entry }: Installation): Record<string, unknown> {
  const parent = installations.find(({ CID }) => CID === entry.ParentId);
  return {
    ...installationDefaults,
    ...entry,
    ParentId: entry.ParentId ?? 0,
    Parent: parent ? { CID: parent.CID, Title: parent.Title, Alias: parent.Alias } : '',
  };
}
