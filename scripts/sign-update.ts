import { readFileSync, writeFileSync } from 'node:fs';
import { publicKey, signature } from './update-key.ts';

/** Signs an application file for publishing: `npm run sign-update -- FILE` writes FILE.sig beside it. */
const file = process.argv[2];
if (!file) {
  console.error('Say which file to sign: npm run sign-update -- dist/update/app/main.js');
  process.exit(1);
}
writeFileSync(file + '.sig', signature(readFileSync(file)));
console.log(`Signed: ${file}.sig\nInstalled apps accept it when their updateKey is ${publicKey()}`);
