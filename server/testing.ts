import type { FastifyInstance } from 'fastify';
import type { ApiResponse } from '../src/core/api/api-response.ts';
import { buildApp } from './app.ts';

/** The back end in memory, with what it wrote to its log, for a test to talk to as the app does. */
export async function startServer() {
  const log: string[] = [];
  const app = await buildApp({ log: (line) => log.push(line) });
  return { app, log, call: callerOf(app) };
}

export type Caller = ReturnType<typeof callerOf>;

export function callerOf(app: FastifyInstance) {
  /** Sends one call: `call('POST /au/api/account/login', body, token)`. */
  return async (address: string, body?: object | string, token = ''): Promise<ApiResponse & { status: number }> => {
    const [method, url] = address.split(' ');
    const headers = { 'authorization-token': token, ...(body ? { 'content-type': 'application/json' } : {}) };
    const reply = await app.inject({ method: method as 'GET', url, headers, payload: body });
    return { ...reply.json(), status: reply.statusCode };
  };
}
