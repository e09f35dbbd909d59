import { writeFileSync } from 'node:fs';
import type { Settings } from '../src/core/settings.ts';

/** Writes the page's script that sets these values; all others keep their defaults. */
export function writeDeployment(www: string, values: Partial<Settings>): void {
  writeFileSync(`${www}/deployment.js`, `var VELNORA_DEPLOYMENT = ${JSON.stringify(values, null, 2)};\n`);
}
