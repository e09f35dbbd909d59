import type { WrittenContent } from '../rules/programs/program.ts';
import { lockedWorry, worryQuiz } from './quizzes.ts';

/**
 * Asks for a worry and locks it away. Empty at each visit: whoever comes back has another one. So its address names the
 * first question, as it does the next: with another kind of address the second question would count as a visit.
 */
export const worrySafe: WrittenContent[] = [
  { ...worryQuiz, ContentAlias: 'quiz/worry-safe/worry', AlwaysRefresh: true },
  { Type: 'WORRY_SAFE', ContentAlias: 'tool/worry-safe/close', config: lockedWorry, AlwaysRefresh: true },
];
