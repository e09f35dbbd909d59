import { createServer } from 'node:net';

export const port = Number(process.env['PORT'] || 4200);

// Nothing goes on when the port is taken. `npm start` runs this first, as a build takes away the app that runs there.
// It does so through npm, as its own shell still knows only the Node.js from before the packages were installed.
await new Promise<void>((free) => {
  const probe = createServer();
  probe.once('error', ({ message }) => {
    console.error(`Velnora cannot use port ${port}: ${message}\nTo take another one: PORT=8080 npm start`);
    process.exit(1);
  });
  probe.listen(port, 'localhost', () => probe.close(() => free()));
});
