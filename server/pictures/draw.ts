import { ProgramViewTypes } from '../../src/core/constants/enums.ts';
import { allPrograms } from '../rules/programs/catalogue.ts';
import { drawBadge } from './badge.ts';
import { diceOf } from './dice.ts';
import { drawIcon, drawSubject } from './icon.ts';
import { drawLogo } from './logo.ts';
import { drawScene } from './scene.ts';

/** Draws the picture that an address of the asset bucket asks for, as SVG. */
export function drawPicture(path: string): string {
  // A meditation's tile opens into the same landscape.
  const name = path.replace(/\.\w+$/, '').toLowerCase().replace('meditations/thumbs', 'meditations/cover');
  const dice = diceOf(name);
  const folders = name.split('/');
  const last = folders[folders.length - 1];
  if (folders[0] === 'companies') return drawLogo(last);
  if (folders[0] === 'badges' || folders[0] === 'status-levels') return drawBadge(last, dice);
  // The icons of lessons, quizzes and plans stand on a night sky, and those of the evening on a dark ground.
  const isNight = /^(learning|program\/[^/]+|quiz)\/(cover-)?icons\/|^(program-director|routine-planner)\//.test(name);
  if (path.endsWith('.svg')) return drawIcon(last, isNight);
  // The title of something to relax with stands on its picture, and so does that of some courses.
  const isSmall = folders.includes('thumbs') && folders[0] !== 'meditations' && !isCard(folders);
  if (isSmall || folders.includes('visual-options')) return drawSubject(last, dice);
  return drawScene(name, dice);
}

/** Whether it is the picture of a course that lies across a card: a small subject would be lost there. */
function isCard([folder, alias, kind, name]: string[]): boolean {
  if (folder !== 'program' || kind !== 'thumbs' || name !== alias) return false;
  return allPrograms.some(({ Alias, ViewEngine }) => Alias === alias && ViewEngine === ProgramViewTypes.LINEAR);
}
