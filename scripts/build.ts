import { execFileSync } from 'node:child_process';
import { cpSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { build } from 'esbuild';
import { APP_VERSION } from '../src/core/constants/app-version.ts';
import { writeDeployment } from './deployment.ts';
import { publicKey } from './update-key.ts';

/**
 * Builds everything that the phone's web view opens into `dist/www`: the start-up page with its script, the application,
 * the packaged assets, and for a plain browser the stand-in for the phone's shell. `dist/update` gets the application as
 * one file that begins by itself, to be signed and published as an update. It brings its style sheet along, since the
 * packaged one fits only the application that it came with.
 */
const www = 'dist/www';

console.log('Building …');
rmSync(www, { recursive: true, force: true });
execFileSync('ng', ['build', ...process.argv.slice(2)], { stdio: ['ignore', 'ignore', 'inherit'] });
// The builder compiles `await` for zone.js only when that is one of its polyfills, but `main.js` brings it along.
rmSync(`${www}/app/polyfills.js`);
const update = `
  import { begin } from './main.js';
  import styles from './styles.css';
  const style = document.createElement('style');
  style.textContent = styles.replaceAll('./media/', './app/media/');
  document.querySelector('link[href*="app/styles.css"]').replaceWith(style);
  begin();
`;
await build({
  stdin: { contents: update, resolveDir: `${www}/app` },
  outfile: 'dist/update/app/main.js',
  loader: { '.css': 'text' },
  bundle: true,
  minify: true,
  format: 'esm',
  target: 'es2022',
});
// The start-up page asks for the application by its version, and its parts have to mean that very file.
for (const part of readdirSync(`${www}/app`).filter((name) => name.startsWith('chunk-'))) {
  const text = readFileSync(`${www}/app/${part}`, 'utf8');
  writeFileSync(`${www}/app/${part}`, text.replaceAll('"./main.js"', `"./main.js?v=${APP_VERSION}"`));
}
await build({
  entryPoints: { 'start-up': 'src/start-up/start-up.ts', cordova: 'src/shell/index.ts' },
  outdir: www,
  bundle: true,
  minify: true,
  format: 'iife',
  target: 'es2022',
});
for (const library of ['phone-numbers', 'charts', 'storage']) {
  await build({
    entryPoints: [`scripts/libraries/${library}.ts`],
    outfile: `${www}/libraries/${library}.js`,
    bundle: true,
    minify: true,
    format: 'iife',
    globalName: `velnoraLibraries["${library}"]`,
    target: 'es2022',
  });
}
writeDeployment(www, { updateKey: publicKey() });
const page = readFileSync('src/start-up/index.html', 'utf8');
writeFileSync(`${www}/index.html`, page.replaceAll('{{version}}', APP_VERSION));
cpSync('src/start-up/start-up.css', `${www}/start-up.css`);
cpSync('src/assets', `${www}/assets`, { recursive: true });
console.log(`Built: ${www}`);
