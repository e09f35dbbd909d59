import { execSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { findChromium } from './chromium.ts';

/** Installs Chromium where there is none: as root on Debian its own package, anywhere else Playwright's build. */
if (!existsSync(findChromium())) {
  const isRoot = process.getuid?.() === 0;
  const isDebian = existsSync('/etc/debian_version') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));
  console.log('Installing Chromium …');
  try {
    execSync(
      isRoot && isDebian
        ? 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -qq chromium >/dev/null'
        : `playwright install --no-shell ${isRoot ? '--with-deps' : ''} chromium`,
      { stdio: 'inherit' },
    );
  } catch {
    console.error('Chromium could not be installed. Install it yourself, or name one in the variable CHROMIUM.');
    process.exit(1);
  }
}
