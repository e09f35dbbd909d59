import { join } from 'node:path';
import { buildApp } from './app.ts';
import { samplePeople } from './people.ts';
import { port } from './port.ts';

const address = `http://localhost:${port}`;

const app = await buildApp({ dataDir: process.env['DATA_DIR'] || 'data', wwwDir: join(import.meta.dirname, '../dist/www'), address });
await app.listen({ port, host: 'localhost' });
console.log(`Velnora is ready at ${address}`);
console.log('Begin as a new visitor, or sign in as one of the sample people:');
for (const { email, password, opens } of samplePeople()) {
  console.log(`  ${email.padEnd(28)} ${password.padEnd(20)} ${opens}`);
}
console.log(`The same with organisation codes: ${address}/people`);

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void app.close());
