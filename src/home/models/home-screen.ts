import { partOfDay } from '../../core/dates';
import { Installation } from '../../core/models/installation';
import { ServerRecord, toModels, toNumber } from '../../core/models/record';
import { HomeAction } from '../../director/actions/home-action';
import { Director } from '../../director/models/director';
import { DirectorTrack } from '../../director/models/director-track';
import { SuggestedAction } from '../../director/models/suggested-action';
import { ProgramSummary } from '../../program/models/program-summary';
import { toOfferOrder } from '../offer-order';
import { ResultsSummary } from './results-summary';

const DAY = 24 * 60 * 60 * 1000;

/** The goal that the person is working on, as the server delivers it. */
interface HomeGoal {
  Prompt: string;
  /** 1 when the person wants to be reminded every day. */
  Notification: number;
}

/** A challenge of the workplace, as the server delivers it. */
export interface HomeChallenge {
  Id: number;
  Title: string;
  startDate?: string;
  StartDate?: string;
}

/** Everything that the home screen shows: what the server says, and what the page adds. */
export class HomeScreen {
  /** The part of the day: "night", "morning", "afternoon" or "evening". */
  HomeActionBG = '';
  Greeting = '';
  /** The open actions, in the order of offering. */
  Actions: HomeAction[] = [];
  ActionsComplete: HomeAction[] = [];
  Programs: ProgramSummary[] = [];
  SuggestedPrograms: Director[] = [];
  HighRisk: DirectorTrack[] = [];
  /** Challenges that the person can join. */
  Challenges: HomeChallenge[] = [];
  SleepScore = 0;
  SleepScoreResult = 0;
  SuggestedProgramsLoading = false;
  /** Challenges are being fetched, or one is being joined. */
  SuggestedChallengesLoading = false;
  Goal: HomeGoal | null = null;
  ResultsSummary: ResultsSummary | null = null;
  /** One suggested next step. */
  Direction: SuggestedAction | null = null;
  Challenge: HomeChallenge | null = null;
  /** The title of the challenge that was joined a moment ago. */
  ChallengeAdded = '';
  LastQuestionnaire: Date | null = null;
  ReassessmentAvailable = false;
  /** "results" right after an assessment. */
  Mode: string | null = null;
  DateValue = 0;
  DayFormatted = '';
  MonthFormatted = '';

  populate(data: ServerRecord, installation: Pick<Installation, 'ReassessmentTimeframe'>): void {
    this.SleepScore = toNumber(data['SleepScore'], 0);
    this.SleepScoreResult = toNumber(data['SleepScoreResult'], 0);
    this.Goal = data['Goal'] ?? null;
    if (data['LastQuestionnaire']) {
      this.LastQuestionnaire = new Date(`${String(data['LastQuestionnaire']).slice(0, 10)}T00:00:00Z`);
      const due = this.LastQuestionnaire.getTime() + installation.ReassessmentTimeframe * DAY;
      this.ReassessmentAvailable = Date.now() > due;
    }
    this.Challenge = data['Challenge'] ?? null;
    if (data['ResultsSummary']) {
      this.ResultsSummary = new ResultsSummary();
      this.ResultsSummary.populate(data['ResultsSummary']);
    }
    this.Actions = toOfferOrder(toModels(data['Actions'], HomeAction));
    this.ActionsComplete = toModels(data['ActionsComplete'], HomeAction);
    this.Programs = toModels(data['Courses'], ProgramSummary);
    this.HighRisk = toModels(data['HighRisk'], DirectorTrack);
  }

  /** Greets by the hour, and shows the day. */
  setMoment(now: Date): void {
    this.HomeActionBG = partOfDay(now);
    this.Greeting = `Good ${this.HomeActionBG}`;
    this.DateValue = now.getDate();
    this.DayFormatted = now.toLocaleDateString('en', { weekday: 'long' });
    this.MonthFormatted = now.toLocaleDateString('en', { month: 'long' });
  }
}
