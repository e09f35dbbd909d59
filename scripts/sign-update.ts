/*
 * Given a file, writes its signature beside it; given none, prints the public key that a
 * deployment needs. Either way the signing key is created if it doesn't exist yet.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { ownDeployment } from './phone/deployment.ts';
import { publicKey, signature } from './update-key.ts';

/** Signs an application file for publishing: `npm run sign-update -- FILE` writes FILE.sig beside it. */
const file = process.argv[2];
try {
  if (file) await sign(file);
  else console.log(`The updateKey is ${publicKey()}\nTo sign a file: npm run sign-update -- dist/update/app/main.js`);
} catch (reason) {
  console.error(reason instanceof Error ? reason.message : reason);
  process.exitCode = 1;
}

async function sign(file: string): Promise<void> {
  const application = readFileSync(file);
  const deployment = await ownDeployment();
  // Compared before anything is written, so a mismatch leaves no .sig file. Without a deployment
  // there is nothing to compare with, and signing goes ahead.
  if (deployment && deployment.updateKey !== publicKey()) {
    throw new Error('Installed apps would refuse it: phone/update-key.pem does not fit the updateKey in phone/deployment.mts.');
  }
  writeFileSync(file + '.sig', signature(application));
  console.log(`Signed: ${file}.sig\nInstalled apps accept it when their updateKey is ${publicKey()}`);
}
