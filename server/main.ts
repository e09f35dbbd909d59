/*
 * Builds the app, waits until it listens on localhost, and closes it at the first SIGINT or
 * SIGTERM.
 */
import { join } from 'node:path';
import { buildApp } from './app.ts';
import { port } from './port.ts';

const app = await buildApp({
  dataDir: process.env['DATA_DIR'] || 'data',
  wwwDir: join(import.meta.dirname, '../dist/www'),
  address: `http://localhost:${port}`,
});
await app.listen({ port, host: 'localhost' });

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void app.close());
