import { appendFileSync, existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import fastify from 'fastify';
import { areas } from './areas/index.ts';
import { greet } from './areas/samples.ts';
import { inTimeZone } from './days.ts';
import { Fields, malformed } from './fields.ts';
import { sendFile } from './files.ts';
import { sendFromBucket } from './pictures/bucket.ts';
import { ErrorCodes, Refusal } from './refusal.ts';
import type { Call, Route, Visit, World } from './routing.ts';
import { failure, success } from './routing.ts';
import { samplePasswords, seedPeople } from './rules/people.ts';
import { statusOf } from './rules/rewards.ts';
import type { RegionId } from './store.ts';
import { Store } from './store.ts';

interface ServerOptions {
  /** Where everything is kept; in memory without one. */
  dataDir?: string;
  /** The built app, served at "/". */
  wwwDir?: string;
  /** Where people find the app, as the terminal and links in e-mails tell them. */
  address?: string;
  log?(line: string): void;
}

/** The folder that each region's two bases stand under: "/au/mobile/" and "/au/api/". */
const regions: Record<RegionId, string> = { AU: 'au', US: 'us' };

/** The phone app's page has an origin of its own, on Android and on an iPhone. */
const phoneOrigins = ['https://localhost', 'app://localhost'];

/** The levels that a request may have; the app's own have half a dozen. */
const DEEPEST = 20;

/** The bytes that a body may have; the app's own have a few thousand. */
const LONGEST = 100_000;

/** How long a request may take to arrive, in milliseconds. Node.js looks for late ones twice a minute. */
const ARRIVAL = 60_000;

/** Builds the back end, ready to listen or to be asked by a test. */
export async function buildApp(options: ServerOptions = {}): Promise<FastifyInstance> {
  const world = createWorld(options);
  if (world.store.isEmpty()) {
    const passwords = await samplePasswords();
    world.store.atomically(() => {
      seedPeople(world.store, passwords);
      for (const area of areas) area.seed?.(world);
    });
  }

  const app = fastify({
    forceCloseConnections: true,
    bodyLimit: LONGEST,
    requestTimeout: ARRIVAL,
    routerOptions: { maxParamLength: 1000 },
    // An address that cannot be decoded reaches no route, and not the error handler either.
    frameworkErrors: (error, request, reply) => answerError(error, request, reply, world),
  });
  app.addHook('onClose', async () => world.store.close());
  readBodies(app);
  allowPhone(app);
  keepTime(app);
  app.setErrorHandler((error: CallError, request, reply) => answerError(error, request, reply, world));
  for (const area of areas) {
    area.pages?.(app, world);
    area.routes.forEach((route) => addRoute(app, world, route));
  }
  serveFiles(app, world, options.wwwDir);
  if (options.address) app.addHook('onListen', async () => greet(world));
  return app;
}

function createWorld({ dataDir, address = 'http://localhost:4200', log = console.log }: ServerOptions): World {
  const store = new Store(dataDir ?? null);
  const file = dataDir && join(dataDir, 'server.log');
  /** Each line of "server.log" has the time, and the id of the person whom it is about, or 0. */
  const write = (text: string, uid = 0) => {
    // What people type may hold line breaks, and a line must stay one.
    const line = text.replace(/[\r\n]+/g, ' ');
    log(line);
    if (file) appendFileSync(file, `${new Date().toISOString()} [${uid}] ${line}\n`);
  };
  return {
    store,
    address,
    log: (text) => write(text),
    strike: ({ uid, email, record }) => {
      if (!file || !existsSync(file)) return;
      // Older lines have no id, but the address that they went to, or that somebody was given.
      const marks = [`[${uid}]`, email, record.EmailAddress];
      const isAbout = (line: string) => line.split(/[ ,:]/).some((word) => marks.includes(word));
      const lines = readFileSync(file, 'utf8').split('\n');
      writeFileSync(file, lines.filter((line) => !isAbout(line)).join('\n'));
    },
    send: (to, text, uid) => write(`Message to ${to}: ${text}`, uid),
    updateDir: dataDir ? join(dataDir, 'update') : null,
  };
}

/** Every body is JSON or a form, whatever its type says; a missing one is no mistake. */
function readBodies(app: FastifyInstance): void {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, text, done) => {
    done(null, Object.fromEntries(new URLSearchParams(String(text))));
  });
  app.addContentTypeParser('*', { parseAs: 'string' }, (_request, text, done) => {
    try {
      const body: unknown = text ? JSON.parse(String(text)) : null;
      done(isNested(body, DEEPEST) ? malformed('The request is nested too deeply.') : null, body);
    } catch {
      done(malformed('The request is not readable: its body is no JSON.'));
    }
  });
}

/** Whether a value has more levels than that. Nobody could keep one with thousands of them. */
function isNested(value: unknown, levels: number): boolean {
  if (typeof value !== 'object' || value === null) return false;
  return levels === 0 || Object.values(value).some((part) => isNested(part, levels - 1));
}

function allowPhone(app: FastifyInstance): void {
  app.addHook('onRequest', async (request, reply) => {
    reply
      .header('vary', 'Origin')
      .header('x-content-type-options', 'nosniff')
      .header('content-security-policy', `frame-ancestors 'self' ${phoneOrigins.join(' ')}`);
    const { origin } = request.headers;
    if (!origin || !phoneOrigins.includes(origin)) return;
    reply.header('access-control-allow-origin', origin);
    if (request.method !== 'OPTIONS') return;
    await reply
      .header('access-control-allow-headers', 'Authorization-Token, UUID, Content-Type')
      .header('access-control-allow-methods', 'GET, POST, DELETE')
      .header('access-control-max-age', '600')
      .code(204)
      .send();
  });
}

/** Every call goes by the day of the person's browser, whose time zone `src/shell/` leaves in a cookie. */
function keepTime(app: FastifyInstance): void {
  app.addHook('preHandler', ({ headers }, _reply, done) => {
    const [, timeZone] = /(?:^|; )time-zone=([^;]+)/.exec(headers.cookie ?? '') ?? [];
    inTimeZone(timeZone, done);
  });
}

type CallError = Error & { statusCode?: number };

function answerError(error: CallError, request: FastifyRequest, reply: FastifyReply, world: World): FastifyReply {
  const where = `${request.method} ${request.url.split('?')[0]}`;
  if (error instanceof Refusal) {
    if (error.status !== 200) world.log(`${where}: ${error.message}`);
    return reply.code(error.status).send(failure(error.message, error.code, error.data));
  }
  if (error.statusCode && error.statusCode < 500) {
    world.log(`${where}: ${error.message}`);
    return reply.code(error.statusCode).send(failure(`${error.message}.`, ErrorCodes.MALFORMED));
  }
  world.log(`${where} failed: ${error.stack}`);
  return reply.code(500).send(failure('Something went wrong on our side. Please try again.', ErrorCodes.FAILED));
}

function addRoute(app: FastifyInstance, world: World, route: Route): void {
  for (const region of Object.keys(regions) as RegionId[]) {
    app.route({
      method: route.method,
      url: `/${regions[region]}/${route.base}/${route.path}`,
      handler: async (request, reply) => {
        // What people told stays out of the browser's files.
        reply.header('cache-control', 'no-store');
        const call = readCall(request, world, region);
        if (!route.open && !call.account) {
          throw new Refusal('You are not signed in any more. Please sign in again.', ErrorCodes.SIGNED_OUT, null, 401);
        }
        const hadAccount = call.account !== null;
        const data = await carryOut(call, route);
        return success(data, call, hadAccount ? statusOf((call as Call).account) : null);
      },
    });
  }
}

/** Has the route answer, in one transaction: see the top of `routing.ts`. */
async function carryOut(call: Visit, route: Route): Promise<unknown> {
  let data = await call.store.atomically(() => route.answer(call));
  if (typeof data === 'function') data = call.store.atomically(data as () => unknown);
  if (data instanceof Refusal) throw data;
  return data;
}

function readCall(request: FastifyRequest, world: World, region: RegionId): Visit {
  const token = String(request.headers['authorization-token'] ?? '');
  return {
    region,
    world,
    store: world.store,
    params: request.params as Record<string, string>,
    query: request.query as Record<string, string>,
    body: new Fields(request.body),
    account: world.store.accountOfSession(region, token),
    token,
    host: `${request.protocol}://${request.host}`,
    ip: request.ip,
    device: String(request.headers['uuid'] ?? ''),
    badges: [],
    notifications: [],
  };
}

/** The built app, the asset bucket and a newer application; whatever else is asked for is an unknown call. */
function serveFiles(app: FastifyInstance, world: World, wwwDir: string | undefined): void {
  app.get('/bucket/*', (request, reply) => sendFromBucket(request, reply));
  for (const folder of Object.values(regions)) {
    app.get(`/${folder}/mobile/app/*`, async (request, reply) => {
      const found = world.updateDir && (await sendFile(request, reply, world.updateDir, pathOf(request, 2)));
      return found ? reply : reply.callNotFound();
    });
  }
  app.setNotFoundHandler(async (request, reply) => {
    const isCall = Object.values(regions).includes(request.url.split('/')[1]);
    if (!isCall && wwwDir && (request.method === 'GET' || request.method === 'HEAD')) {
      return sendPage(request, reply, wwwDir);
    }
    const call = `${request.method} ${request.url.split('?')[0]}`;
    world.log(`Nothing answers ${call}`);
    return reply.code(404).send(failure(`The server does not know the call ${call}.`, ErrorCodes.UNKNOWN_CALL));
  });
}

async function sendPage(request: FastifyRequest, reply: FastifyReply, wwwDir: string): Promise<FastifyReply> {
  if (await sendFile(request, reply, wwwDir, pathOf(request, 0) || 'index.html')) return reply;
  const isBuilt = existsSync(join(wwwDir, 'index.html'));
  return reply
    .code(404)
    .type('text/plain; charset=utf-8')
    .send(isBuilt ? 'There is no such page.' : 'The app is not built yet. Run "npm run build" first.');
}

/** The path of an address without its query and its first folders. */
function pathOf(request: FastifyRequest, folders: number): string {
  return request.url.split('?')[0].split('/').slice(folders + 1).join('/');
}

