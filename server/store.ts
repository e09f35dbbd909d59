import { createHash, randomBytes, randomUUID } from 'node:crypto';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { today } from './days.ts';
import type { Documents, Kind } from './documents.ts';

export type RegionId = 'AU' | 'US';

/** The account flags of a person, named as the app reads them. */
export interface PersonRecord {
  TrackId: string;
  FirstName: string;
  LastName: string;
  Mobile: string;
  /** Where mail goes, when that isn't the address that the person signs in with. */
  EmailAddress?: string;
  /** 0 unverified, 1 verified, 2 suspended. */
  Status: number;
  Role: number;
  FTProvider: number;
  FirstTimeUser: number;
  Questionnaire: number;
  NextSteps: number;
  Onboarded: number;
  CompleteUser: number;
  OptOutEmail: number;
  StatusBarDisplayed: number;
  VitalUserCreated: boolean;
  UserVersion: number;
  Challenge: { Id: number; Title: string; StartDate: string } | null;
}

export interface Account {
  uid: number;
  region: RegionId;
  cid: number;
  email: string;
  points: number;
  record: PersonRecord;
  /** The profile answers, named as the app reads them in `UserData`. */
  profile: Record<string, any>;
}

/** What leaderboards read of somebody. */
export interface Member {
  uid: number;
  points: number;
  department: string;
  /** The id of the team that they have joined, or null. */
  team: number | null;
}

/** A person, and where everything that they told is kept. */
export interface Person {
  store: Store;
  account: Account;
}

const tables = `
  CREATE TABLE IF NOT EXISTS beginning (day TEXT NOT NULL) STRICT;
  CREATE TABLE IF NOT EXISTS accounts (
    uid INTEGER PRIMARY KEY AUTOINCREMENT, region TEXT NOT NULL, cid INTEGER NOT NULL, email TEXT NOT NULL,
    password TEXT NOT NULL, points INTEGER NOT NULL DEFAULT 0, record TEXT NOT NULL, profile TEXT NOT NULL,
    UNIQUE (region, cid, email)
  ) STRICT;
  CREATE TABLE IF NOT EXISTS sessions (
    digest TEXT PRIMARY KEY, uid INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, started INTEGER NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS slips (
    digest TEXT PRIMARY KEY, kind TEXT NOT NULL, data TEXT NOT NULL, ends INTEGER NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS documents (
    uid INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, kind TEXT NOT NULL, key TEXT NOT NULL,
    data TEXT NOT NULL, PRIMARY KEY (uid, kind, key)
  ) STRICT, WITHOUT ROWID;
`;

/** The version of a data folder. Whoever adds to `renewal` raises it, and older folders go through all of that once more. */
const version = 2;

/**
 * What older data folders lack: when something was decided, how often somebody was invited, minutes that add up, and
 * points by day, the earlier of which count for the first. A document that can't be read stays as it is, and must not keep
 * everybody else out.
 */
const renewal = `
  UPDATE OR IGNORE documents SET kind = 'action-outcome', data = json_object('ActionStatus', json(data), 'On', '')
    WHERE kind = 'action' AND json_valid(data);
  UPDATE documents SET data = json_insert(data, '$.on', '2000-01-01') WHERE kind = 'director-track' AND json_valid(data);
  UPDATE documents SET data = json_insert(data, '$.sent', 1) WHERE kind = 'invitation' AND json_valid(data);
  UPDATE documents SET data = json_set(data, '$.SdTimeToSleep', data ->> 'SdTimeToSleep' + 0,
    '$.SdTimeDisturbances', data ->> 'SdTimeDisturbances' + 0) WHERE kind = 'sleep-diary' AND json_valid(data);
  INSERT OR REPLACE INTO documents SELECT uid, 'points', day, points - (SELECT ifnull(sum(data), 0) FROM documents
    WHERE uid = a.uid AND kind = 'points' AND key <> day) FROM accounts a, beginning;
  PRAGMA user_version = ${version};
`;

/** Everything that the back end keeps, in one SQLite file of the data folder, or in memory without a folder. */
export class Store {
  readonly db: DatabaseSync;
  /** The day on which the data folder was made. */
  readonly firstDay: string;
  /** Somebody was deleted, and can still be read in the log of the file. */
  private isLogToEmpty = false;

  constructor(folder: string | null) {
    if (folder) mkdirSync(folder, { recursive: true });
    this.db = new DatabaseSync(folder ? join(folder, 'velnora.db') : ':memory:');
    this.db.exec('PRAGMA journal_mode = WAL; PRAGMA foreign_keys = ON; PRAGMA secure_delete = ON;');
    this.db.exec(tables);
    this.db.exec(`INSERT INTO beginning SELECT '${today()}' WHERE NOT EXISTS (SELECT 1 FROM beginning)`);
    const kept = Number(this.db.prepare('PRAGMA user_version').get()!['user_version']);
    if (kept < version) this.atomically(() => this.db.exec(renewal));
    this.firstDay = String(this.db.prepare('SELECT day FROM beginning').get()!['day']);
  }

  /** Keeps everything that the work writes, or nothing of it when it throws or is cut short. It must not wait. */
  atomically<T>(work: () => T): T {
    this.db.exec('BEGIN');
    try {
      const result = work();
      this.db.exec('COMMIT');
      if (this.isLogToEmpty) this.db.exec('PRAGMA wal_checkpoint(TRUNCATE)');
      this.isLogToEmpty = false;
      return result;
    } catch (error) {
      if (this.db.isTransaction) this.db.exec('ROLLBACK');
      throw error;
    }
  }

  isEmpty(): boolean {
    return !this.db.prepare('SELECT 1 FROM accounts LIMIT 1').get();
  }

  /** Makes an account. The password comes as `hashPassword` gives it. */
  addAccount(account: Omit<Account, 'uid' | 'points'>, password: string): Account {
    const { region, cid, email, record, profile } = account;
    const { lastInsertRowid } = this.db
      .prepare('INSERT INTO accounts (region, cid, email, password, record, profile) VALUES (?, ?, ?, ?, ?, ?)')
      .run(region, cid, email, password, JSON.stringify(record), JSON.stringify(profile));
    return this.account(Number(lastInsertRowid))!;
  }

  account(uid: number): Account | null {
    return toAccount(this.db.prepare('SELECT * FROM accounts WHERE uid = ?').get(uid));
  }

  /** The accounts with an e-mail address: one for each organisation that the person belongs to. */
  accountsByEmail(region: RegionId, email: string): Account[] {
    return this.db
      .prepare('SELECT * FROM accounts WHERE region = ? AND email = ? ORDER BY uid')
      .all(region, email)
      .map((row) => toAccount(row)!);
  }

  /**
   * Everybody in an organisation as leaderboards rank them, by one query: there may be thousands. With a day, only the
   * points since then count.
   */
  members(region: RegionId, cid: number, since?: string): Member[] {
    const earned = "(SELECT ifnull(sum(data), 0) FROM documents WHERE uid = a.uid AND kind = 'points' AND key >= ?)";
    return this.db
      .prepare(
        `SELECT a.uid, ${since ? earned : 'points'} AS points, ifnull(profile ->> 'Company', '') AS department,
           CAST(data AS INTEGER) AS team
         FROM accounts a LEFT JOIN documents d ON d.uid = a.uid AND kind = 'team' AND key = 'current'
         WHERE region = ? AND cid = ?`,
      )
      .all(...(since ? [since] : []), region, cid) as any;
  }

  /** Keeps what was changed on an account. */
  saveAccount({ uid, email, points, record, profile }: Account): void {
    this.db
      .prepare('UPDATE accounts SET email = ?, points = ?, record = ?, profile = ? WHERE uid = ?')
      .run(email, points, JSON.stringify(record), JSON.stringify(profile), uid);
  }

  /** Forgets a person with everything that they told, the links that were made for them, and who invited them. */
  removeAccount({ uid, email }: Account): void {
    this.db.prepare('DELETE FROM accounts WHERE uid = ?').run(uid);
    this.db.prepare("DELETE FROM slips WHERE data ->> 'uid' = ? OR data ->> 'email' = ?").run(uid, email);
    this.db.prepare("DELETE FROM documents WHERE kind = 'invitation' AND key = ?").run(email);
    this.isLogToEmpty = true;
  }

  /** What a person told, by kind and key, and since when they have been signed in; not the code that a sign-in waits for. */
  everythingOf(uid: number): { documents: Record<string, Record<string, unknown>>; sessions: string[] } {
    const documents: Record<string, Record<string, unknown>> = {};
    const rows = this.db
      .prepare("SELECT kind, key, data FROM documents WHERE uid = ? AND kind NOT LIKE 'sign-in-%' ORDER BY kind, key")
      .all(uid);
    for (const { kind, key, data } of rows) (documents[String(kind)] ??= {})[String(key)] = JSON.parse(String(data));
    const sessions = this.db.prepare('SELECT started FROM sessions WHERE uid = ? ORDER BY started').all(uid);
    return { documents, sessions: sessions.map(({ started }) => new Date(Number(started)).toISOString()) };
  }

  password(uid: number): string {
    return String(this.db.prepare('SELECT password FROM accounts WHERE uid = ?').get(uid)?.['password'] ?? '');
  }

  /** Sets a new password and ends all sessions that the old one began. */
  setPassword(uid: number, password: string): void {
    this.db.prepare('UPDATE accounts SET password = ? WHERE uid = ?').run(password, uid);
    this.db.prepare('DELETE FROM sessions WHERE uid = ?').run(uid);
    this.closeLinks(uid, 'reset', 'data-export', 'sign-on');
  }

  /** Ends a person's links of these kinds. */
  closeLinks(uid: number, ...kinds: string[]): void {
    for (const kind of kinds) this.db.prepare("DELETE FROM slips WHERE data ->> 'uid' = ? AND kind = ?").run(uid, kind);
  }

  /** Begins a session and gives its token. Only a digest of it is kept. */
  startSession(uid: number): string {
    const token = secret();
    this.db.prepare('DELETE FROM sessions WHERE started < ?').run(Date.now() - 365 * 24 * 60 * 60_000);
    this.db.prepare('INSERT INTO sessions VALUES (?, ?, ?)').run(digest(token), uid, Date.now());
    return token;
  }

  endSession(token: string): void {
    this.db.prepare('DELETE FROM sessions WHERE digest = ?').run(digest(token));
  }

  /** Whose session it is; nobody's while the person is suspended. */
  accountOfSession(region: RegionId, token: string): Account | null {
    if (!token) return null;
    const account = toAccount(
      this.db
        .prepare('SELECT a.* FROM sessions s JOIN accounts a USING (uid) WHERE s.digest = ? AND a.region = ?')
        .get(digest(token), region),
    );
    return account?.record.Status === 2 ? null : account;
  }

  /** Makes a secret that stands for some data for a while, as links in e-mails carry it. */
  issueSlip(kind: string, data: unknown, minutes: number): string {
    const slip = secret();
    this.db.prepare('DELETE FROM slips WHERE ends < ?').run(Date.now());
    this.db
      .prepare('INSERT INTO slips VALUES (?, ?, ?, ?)')
      .run(digest(slip), kind, JSON.stringify(data), Date.now() + minutes * 60_000);
    return slip;
  }

  /** How many such links of a person are still open. */
  countLinks(kind: string, uid: number): number {
    const open = "SELECT count(*) AS n FROM slips WHERE kind = ? AND data ->> 'uid' = ? AND ends >= ?";
    return Number(this.db.prepare(open).get(kind, uid, Date.now())!['n']);
  }

  readSlip<T>(kind: string, slip: string): T | null {
    const row = this.db
      .prepare('SELECT data FROM slips WHERE digest = ? AND kind = ? AND ends >= ?')
      .get(digest(slip), kind, Date.now());
    return row ? JSON.parse(String(row['data'])) : null;
  }

  /** Reads a slip for the last time. */
  takeSlip<T>(kind: string, slip: string): T | null {
    const data = this.readSlip<T>(kind, slip);
    if (data) this.db.prepare('DELETE FROM slips WHERE digest = ?').run(digest(slip));
    return data;
  }

  /** Keeps a document of a person; the same kind and key replace it. Days make good keys: "2024-03-15". */
  put<K extends Kind>(uid: number, kind: K, key: string | number, data: Documents[K]): void {
    this.db
      .prepare('INSERT OR REPLACE INTO documents VALUES (?, ?, ?, ?)')
      .run(uid, kind, String(key), JSON.stringify(data));
  }

  get<K extends Kind>(uid: number, kind: K, key: string | number): Documents[K] | null {
    const row = this.db
      .prepare('SELECT data FROM documents WHERE uid = ? AND kind = ? AND key = ?')
      .get(uid, kind, String(key));
    return row ? JSON.parse(String(row['data'])) : null;
  }

  /** A person's documents of a kind by their keys, in the order of the keys, between two of them if given. */
  all<K extends Kind>(uid: number, kind: K, from = '', to = '\uffff'): Map<string, Documents[K]> {
    const rows = this.db
      .prepare('SELECT key, data FROM documents WHERE uid = ? AND kind = ? AND key BETWEEN ? AND ? ORDER BY key')
      .all(uid, kind, from, to);
    return new Map(rows.map((row) => [String(row['key']), JSON.parse(String(row['data']))]));
  }

  count(uid: number, kind: Kind): number {
    return Number(this.db.prepare('SELECT count(*) AS n FROM documents WHERE uid = ? AND kind = ?').get(uid, kind)!['n']);
  }

  remove(uid: number, kind: Kind, key: string | number): void {
    this.db.prepare('DELETE FROM documents WHERE uid = ? AND kind = ? AND key = ?').run(uid, kind, String(key));
  }

  close(): void {
    this.db.close();
  }
}

/** The record of somebody who has just signed up. */
export function newPerson(FirstName: string, LastName: string): PersonRecord {
  return {
    TrackId: randomUUID(),
    FirstName,
    LastName,
    Mobile: '',
    Status: 0,
    Role: 0,
    FTProvider: 0,
    FirstTimeUser: 1,
    Questionnaire: 0,
    NextSteps: 0,
    Onboarded: 0,
    CompleteUser: 0,
    OptOutEmail: 0,
    StatusBarDisplayed: 0,
    VitalUserCreated: false,
    UserVersion: 5,
    Challenge: null,
  };
}

function toAccount(row: Record<string, unknown> | undefined): Account | null {
  if (!row) return null;
  const { uid, region, cid, email, points, record, profile } = row as any;
  return { uid, region, cid, email, points, record: JSON.parse(record), profile: JSON.parse(profile) };
}

function secret(): string {
  return randomBytes(32).toString('base64url');
}

function digest(token: string): string {
  return createHash('sha256').update(token).digest('hex');
}
