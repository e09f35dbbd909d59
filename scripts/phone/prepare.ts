import { execFileSync } from 'node:child_process';
import { cpSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import sample from '../../phone/sample-deployment.mts';
import { writeDeployment } from '../deployment.ts';
import { publicKey } from '../update-key.ts';
import { APP_VERSION } from '../../src/core/constants/app-version.ts';
import { settings as defaults, type Settings } from '../../src/core/settings.ts';
import { faultsOf, madeUpIn, ownDeployment } from './deployment.ts';
import { allHosts, contentPolicy } from './hosts.ts';
import { collectedData } from './privacy.ts';

/**
 * Makes the phone's project of the built app, from scratch: `node scripts/phone/prepare.ts android` or `ios`. With
 * "--release" it goes on to build the package for the store, which needs the maker's tools and a deployment.mts.
 */
const folder = 'phone';
const [platform, ...options] = process.argv.slice(2);
const release = options.includes('--release');

try {
  if (platform !== 'android' && platform !== 'ios') throw new Error('Say for which phone: android or ios.');
  const values = await deployment();
  const settings = { ...defaults, ...values };
  // Cordova would go on with what it finds, also with a plugin that has since been changed.
  for (const old of ['platforms', 'plugins', 'www', 'config.xml']) {
    rmSync(join(folder, old), { recursive: true, force: true });
  }
  preparePage(settings, values);
  prepareConfig(settings);
  cordova('prepare', platform);
  console.log(`Prepared: phone/platforms/${platform}`);
  // Without "--device" the package for an iPhone is one for the simulator.
  if (release) cordova('build', platform, '--release', '--device');
} catch (reason) {
  console.error(reason instanceof Error ? reason.message : reason);
  process.exitCode = 1;
}

/** The deployment's own values, checked; without any, a project to try out gets the sample ones. */
async function deployment(): Promise<Partial<Settings>> {
  const values = await ownDeployment();
  if (!values) {
    if (release) throw new Error('A release needs phone/deployment.mts: phone/README.md explains it.');
    console.log('There is no phone/deployment.mts, so this project has the sample values: it is only for trying out.');
    return { ...sample, updateKey: publicKey() };
  }
  const settings = { ...defaults, ...values };
  const madeUp = release ? madeUpIn(settings).map((name) => `${name} has a made-up value`) : [];
  const faults = [...faultsOf(settings), ...madeUp].map((fault) => `\n- ${fault}`);
  if (faults.length) throw new Error(`phone/deployment.mts does not do; phone/README.md explains it.${faults.join('')}`);
  return values;
}

/** The built app, without the browser's stand-in: Cordova puts its own bridge script in that place. */
function preparePage(settings: Settings, values: Partial<Settings>): void {
  const www = join(folder, 'www');
  cpSync('dist/www', www, { recursive: true });
  rmSync(join(www, 'cordova.js'));
  writeDeployment(www, values);
  const page = join(www, 'index.html');
  const charset = '<meta charset="utf-8" />';
  const policy = `<meta http-equiv="Content-Security-Policy" content="${contentPolicy(settings)}" />`;
  writeFileSync(page, readFileSync(page, 'utf8').replace(charset, `${charset}\n    ${policy}`));
}

function prepareConfig(settings: Settings): void {
  const access = allHosts(settings).map((host) => `<access origin="${host}" />`);
  const fill: Record<string, unknown> = { ...settings, version: APP_VERSION };
  const config = readFileSync(join(folder, 'config.template.xml'), 'utf8')
    .replace('{{access}}', access.join('\n  '))
    .replace('{{collected}}', collectedData(settings))
    .replace(/{{(\w+)}}/g, (_, name) => escapeXml(String(fill[name])));
  writeFileSync(join(folder, 'config.xml'), config);
}

function escapeXml(text: string): string {
  return text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
}

/** Says nothing unless it fails, or builds. */
function cordova(...command: string[]): void {
  const flags = ['--no-telemetry', '--no-update-notifier'];
  const quiet = command[0] === 'prepare';
  try {
    execFileSync('node_modules/.bin/cordova', [...command, ...flags], { cwd: folder, stdio: ['ignore', quiet ? 'pipe' : 'inherit', 'inherit'] });
  } catch (reason) {
    throw new Error(`${(reason as { stdout?: Buffer }).stdout ?? ''}\ncordova ${command.join(' ')} failed.`);
  }
}
