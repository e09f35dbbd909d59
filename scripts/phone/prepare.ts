import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { writeDeployment } from '../deployment.ts';
import { publicKey } from '../update-key.ts';
import { APP_VERSION } from '../../src/core/constants/app-version.ts';
import { settings as defaults, type Settings } from '../../src/core/settings.ts';
import { faultsOf, readDeployment } from './deployment.ts';
import { allHosts, contentPolicy } from './hosts.ts';

/**
 * Makes the phone's project of the built app, from scratch: `node scripts/phone/prepare.ts android` or `ios`. With
 * "--release" it goes on to build the package for the store, which needs the maker's tools and a deployment.json.
 */
const folder = 'phone';
const [platform, ...options] = process.argv.slice(2);
const release = options.includes('--release');

try {
  if (platform !== 'android' && platform !== 'ios') throw new Error('Say for which phone: android or ios.');
  const values = deployment();
  const settings = { ...defaults, ...values };
  // Cordova would go on with what it finds, also with a plugin that has since been changed.
  for (const old of ['platforms', 'plugins', 'www', 'config.xml']) {
    rmSync(join(folder, old), { recursive: true, force: true });
  }
  preparePage(settings, values);
  prepareConfig(settings);
  cordova('prepare', platform);
  console.log(`Prepared: phone/platforms/${platform}`);
  if (release) cordova('build', platform, '--release');
} catch (reason) {
  console.error(reason instanceof Error ? reason.message : reason);
  process.exitCode = 1;
}

/** The deployment's own values; without any, a project to try out gets the sample ones. */
function deployment(): Partial<Settings> {
  const own = join(folder, 'deployment.json');
  if (existsSync(own)) return readDeployment(own);
  if (release) {
    const list = faultsOf({}).map((fault) => `\n- ${fault}`).join('');
    throw new Error(`A release needs phone/deployment.json; phone/README.md says how to write it.${list}`);
  }
  console.log('There is no phone/deployment.json, so this project has the sample values: it is only for trying out.');
  const sample = JSON.parse(readFileSync(join(folder, 'sample-deployment.json'), 'utf8'));
  return { ...sample, updateKey: publicKey() };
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
