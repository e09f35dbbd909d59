/**
 * How to answer a call of the app.
 *
 * One file an area in `areas/`, each with a list of routes keyed by the app's own path constants, and one line in
 * `areas/index.ts`:
 *
 *     export const goals: Area = {
 *       routes: [
 *         rest('GET', RestApiPaths.GET_CURRENT_GOAL, currentGoal),
 *         mobile(LegacyApiPaths.SET_TEAM, (call) => {
 *           call.store.put(call.account.uid, 'team', 'current', call.body.number('Team'));
 *         }),
 *       ],
 *     };
 *
 * - `mobile` answers on the first base (always POST), `rest` on the second. Both serve signed-in people only;
 *   `open.mobile` and `open.rest` serve anybody, with `call.account` null for a visitor.
 * - What the function returns is the reply's `Data`. `refuse('Why', code, data)` fails the call in words that the app
 *   shows. What the call earns goes into `call.badges` (see `rules/rewards.ts`).
 * - Ids in an address are parameters: `rest('GET', `${RestApiPaths.GET_DIRECTOR}:alias`, …)` gives `call.params.alias`.
 * - What an answer writes is kept as a whole or, when it throws, not at all. A refusal that it *returns* keeps what was
 *   written before: `return new Refusal('That is not the code.')` after the try was counted.
 * - An answer that has to wait (for a password's hash) writes nothing before, and then returns the rest as a function.
 * - `call.body` reads the request's fields and refuses what is missing or of the wrong kind.
 * - `call.store` keeps what a person tells as documents of a kind, by key: see `documents.ts`. They belong to that
 *   person's `uid`.
 * - A call is a `Person`, too: what is known of one is read by functions of `rules/` such as `currentGoal(call)`.
 * - Content (texts, courses, questions) lives as data in `content/`.
 */
import type { FastifyInstance } from 'fastify';
import type { Badge, VelnoraStatus } from '../src/core/api/api-response.ts';
import type { Fields } from './fields.ts';
import type { Account, RegionId, Store } from './store.ts';

/** What the whole back end shares. */
export interface World {
  store: Store;
  /** Writes a line to the console and to "server.log" in the data folder. */
  log(line: string): void;
  /** Strikes every message about a person, and to them, from "server.log". */
  strike(account: Account): void;
  /** Sends an e-mail or a text message about a person; here that is a line of the log. */
  send(to: string, text: string, uid: number): void;
  /** Where links in e-mails lead to, without a "/" at the end. */
  address: string;
  /** The folder that a newer application file may lie in, or none. */
  updateDir: string | null;
}

/** One call of the app, by anybody. */
export interface Visit {
  region: RegionId;
  world: World;
  store: Store;
  params: Record<string, string>;
  query: Record<string, string>;
  body: Fields;
  /** Whose session the call carries; null for a visitor. */
  account: Account | null;
  token: string;
  /** The address that the app reached the server by, for addresses in the reply. */
  host: string;
  ip: string;
  /** The id of the device that the call came from, or "". */
  device: string;
  badges: Badge[];
  notifications: Record<string, unknown>[];
}

/** One call of a signed-in person. */
export interface Call extends Visit {
  account: Account;
}

export interface Route {
  base: 'mobile' | 'api';
  method: Method;
  path: string;
  open: boolean;
  answer(call: Visit): unknown;
}

type Method = 'GET' | 'POST' | 'DELETE';

export interface Area {
  routes: Route[];
  /** Registers pages for a browser, such as the one behind a link of an e-mail. */
  pages?(app: FastifyInstance, world: World): void;
  /** Gives the sample people of a fresh data folder what this area knows of them. */
  seed?(world: World): void;
}

/** Answers a signed-in person on the first base. */
export function mobile(path: string, answer: (call: Call) => unknown): Route {
  return { base: 'mobile', method: 'POST', path, open: false, answer: answer as Route['answer'] };
}

/** Answers a signed-in person on the second base. */
export function rest(method: Method, path: string, answer: (call: Call) => unknown): Route {
  return { base: 'api', method, path, open: false, answer: answer as Route['answer'] };
}

/** The same for anybody. */
export const open = {
  mobile: (path: string, answer: (call: Visit) => unknown): Route => ({ ...mobile(path, answer), open: true }),
  rest: (method: Method, path: string, answer: (call: Visit) => unknown): Route => ({
    ...rest(method, path, answer),
    open: true,
  }),
};

/** The envelope of a call that failed. `DisplayError` lets the app show the server's own words. */
export function failure(message: string, code: number, data: unknown = null) {
  return { Data: data, ErrorCode: code, ErrorMessage: message, Succeeded: false, DisplayError: true };
}

/** The envelope of a call that was carried out. */
export function success(data: unknown, call: Visit, status: VelnoraStatus | null) {
  return {
    Data: data ?? null,
    ErrorCode: 0,
    ErrorMessage: '',
    Succeeded: true,
    Badges: call.badges,
    Notifications: call.notifications,
    VelnoraStatus: status,
  };
}
