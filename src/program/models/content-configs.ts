import { ProgramContentTypes } from '../../core/constants/enums';
import { Model } from '../../core/models/model';
import { AuditContentConfig } from './audit';
import { CheckinContentConfig } from './check-in';
import { CheckinReportContentConfig } from './check-in-report';
import { CoachContentConfig } from './coach';
import { ComparisionListContentConfig, ComparisionReportContentConfig } from './comparisons';
import { ProgramDirectorContentConfig } from './director';
import { ProgramDirectorDailyContentConfig } from './director-daily';
import { GoalsContentConfig } from './goals';
import { LearningContentConfig } from '../../library/models/learning-content';
import { QuizContentConfig, QuizResultContentConfig } from './quiz';
import { RelaxationContentConfig } from './relaxation';
import { RoutinePlannerContentConfig } from './routine-planner';
import {
  CompleteContentConfig,
  CoverContentConfig,
  GpLetterContentConfig,
  IntroContentConfig,
  OnboardContentConfig,
} from './simple-contents';
import { TeamContentConfig } from './team';
import { ThoughtDestroyerContentConfig } from './thought-destroyer';
import { WorrySafeContentConfig } from './worry-safe';

const configs: Record<ProgramContentTypes, new () => Model> = {
  [ProgramContentTypes.INTRO]: IntroContentConfig,
  [ProgramContentTypes.ONBOARD]: OnboardContentConfig,
  [ProgramContentTypes.LEARNING]: LearningContentConfig,
  [ProgramContentTypes.COVER]: CoverContentConfig,
  [ProgramContentTypes.COMPLETE]: CompleteContentConfig,
  [ProgramContentTypes.GP_LETTER]: GpLetterContentConfig,
  [ProgramContentTypes.CHECKIN]: CheckinContentConfig,
  [ProgramContentTypes.CHECKIN_REPORT]: CheckinReportContentConfig,
  [ProgramContentTypes.COMPARISION_REPORT]: ComparisionReportContentConfig,
  [ProgramContentTypes.COMPARISION_LIST]: ComparisionListContentConfig,
  [ProgramContentTypes.QUIZ]: QuizContentConfig,
  [ProgramContentTypes.QUIZ_RESULT]: QuizResultContentConfig,
  [ProgramContentTypes.COACH]: CoachContentConfig,
  [ProgramContentTypes.TEAM]: TeamContentConfig,
  [ProgramContentTypes.GOALS]: GoalsContentConfig,
  [ProgramContentTypes.ROUTINE_PLANNER]: RoutinePlannerContentConfig,
  [ProgramContentTypes.AUDIT]: AuditContentConfig,
  [ProgramContentTypes.RELAXATION]: RelaxationContentConfig,
  [ProgramContentTypes.WORRY_SAFE]: WorrySafeContentConfig,
  [ProgramContentTypes.THOUGHT_DESTROYER]: ThoughtDestroyerContentConfig,
  [ProgramContentTypes.PROGRAM_DIRECTOR]: ProgramDirectorContentConfig,
  [ProgramContentTypes.PROGRAM_DIRECTOR_DAILY]: ProgramDirectorDailyContentConfig,
};

/** The model of each type of content. A new type is a line here; the server may send types that aren't. */
export const ContentConfigs: Record<string, (new () => Model) | undefined> = configs;
