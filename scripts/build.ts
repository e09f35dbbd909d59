import { execFileSync } from 'node:child_process';
import { cpSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { build } from 'esbuild';
import { writeDeployment } from './deployment.ts';
import { publicKey } from './update-key.ts';

/**
 * Builds everything that the phone's web view opens into `dist/www`: the start-up page with its script, the application
 * as one file, the packaged assets, and for a plain browser the stand-in for the phone's shell.
 */
const www = 'dist/www';

rmSync(www, { recursive: true, force: true });
execFileSync('ng', ['build', ...process.argv.slice(2)], { stdio: ['ignore', 'ignore', 'inherit'] });
// The builder compiles `await` for zone.js only when that is one of its polyfills, but `main.js` brings it along.
rmSync(`${www}/app/polyfills.js`);
// Nearly all of it runs at the start, so browsers may compile it beside the start-up call and not function by function.
const application = `${www}/app/main.js`;
writeFileSync(application, `//# allFunctionsCalledOnLoad\n${readFileSync(application, 'utf8')}`);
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
cpSync('src/start-up/index.html', `${www}/index.html`);
cpSync('src/start-up/start-up.css', `${www}/start-up.css`);
cpSync('src/assets', `${www}/assets`, { recursive: true });
console.log(`Built: ${www}`);
