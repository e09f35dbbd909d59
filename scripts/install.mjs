import { spawn } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

/**
 * Installs the packages of this folder, or of the one that is named, when they are missing or older than the list of
 * them. Runs on whatever Node.js there is.
 */
const cwd = process.argv[2] ?? '.';
const installed = `${cwd}/node_modules/.package-lock.json`;
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19) || major === 21 || (major === 22 && minor < 12)) {
  // With an older one npm leaves out packages that the build needs, and says nothing.
  console.error(`Velnora needs Node.js 20.19, 22.12 or newer. This is ${process.versions.node}.`);
  process.exit(1);
}
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync(`${cwd}/package-lock.json`).mtimeMs) {
  console.log('Installing packages …');
  const npm = spawn('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd, stdio: 'inherit' });
  // Asked to stop, npm goes on for a minute to take everything back, and another start would run into it.
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => npm.kill('SIGKILL'));
  npm.on('exit', finish);
} else {
  finish(0);
}

function finish(status) {
  if (status === 0 && cwd === '.' && major < 24 && !existsSync('node_modules/node/bin/node')) {
    console.error('npm was not allowed to install Node.js 24: npm rebuild node --ignore-scripts=false does it.');
    process.exit(1);
  }
  process.exit(status ?? 1);
}
