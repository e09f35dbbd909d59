import { ContentCategories } from '../core/constants/enums';
import { DirectorTrack } from './models/director-track';
import { SuggestedAction } from './models/suggested-action';

/** What a suggested next step depends on. */
export interface DirectionSource {
  HighRisk: DirectorTrack[];
  Programs: { PID: number; Title: string; Alias: string; StatusComplete: boolean }[];
}

const SLEEP_APNOEA = 1;
const INSOMNIA = 2;

const HIGH_RISK_ACTIONS: Record<number, SuggestedAction> = {
  [SLEEP_APNOEA]: new SuggestedAction(
    'Sleep apnoea',
    ContentCategories.HIGH_RISK,
    "What's the must do action for today? Explore your sleeping apnoea recommendations.",
    'director/sleep-apnoea',
  ),
  [INSOMNIA]: new SuggestedAction(
    'Insomnia',
    ContentCategories.HIGH_RISK,
    'Stuck with what to do next? Check-out suggestions to reduce your insomnia risk.',
    'director/insomnia',
  ),
};

/** The invitations to the courses that are suggested, by the course's `PID`. */
const COURSE_DESCRIPTIONS: Record<number, string> = {
  6: 'Test your knowledge and boost your sleep IQ by working through the daily habit hacks course.',
  7: 'How does your bedroom stack up? Find out in the bedroom makeover course.',
  8: 'Busy brain keeping you awake? Manage your mind with the mental master course.',
  9: 'Want to learn how to calm your mind before bed? Check-out our relaxation relay course.',
};

const TOOL_ACTIONS = [
  new SuggestedAction(
    'Soothing sounds',
    ContentCategories.TOOLS,
    'Need a relaxation idea for tonight? Relax to some Soothing Sounds.',
    'program/velnora/tools/soothing-sounds/start',
  ),
  new SuggestedAction(
    'Meditations',
    ContentCategories.TOOLS,
    'Create a moment of calm any time with our meditation menu.',
    'program/velnora/tools/meditations/start',
  ),
  new SuggestedAction(
    'Routine reminder',
    ContentCategories.TOOLS,
    'Try setting a routine reminder to prompt great sleep habits.',
    'program/velnora/sleep/wind-down/start',
  ),
];

/** The most pressing next steps: high risks that nothing was done about, else unfinished courses, else tools. */
export function suggestedActions({ HighRisk, Programs }: DirectionSource): SuggestedAction[] {
  const actedOn = new Set(HighRisk.filter((track) => track.ActionConfirmed).map((track) => track.PDID));
  const openDirectors = new Set(HighRisk.map((track) => track.PDID).filter((director) => !actedOn.has(director)));
  const risks = [...openDirectors].flatMap((director) => HIGH_RISK_ACTIONS[director] ?? []);
  if (risks.length) return risks;

  const courses = Programs.filter((program) => !program.StatusComplete && COURSE_DESCRIPTIONS[program.PID]).map(
    (program) =>
      new SuggestedAction(
        program.Title,
        ContentCategories.COURSES,
        COURSE_DESCRIPTIONS[program.PID],
        `courses/detail/${program.Alias}`,
      ),
  );
  return courses.length ? courses : TOOL_ACTIONS;
}
