import { ChatStepIds, ChatStepKey } from '../core/constants/chat-steps';
import { toISODate } from '../core/dates';
import type { AccountVoskOnboardingComponent as Page } from './account-vosk-onboarding.component';
import { getMetricPreference, getWeightMetric, isGrownUp, prepareAssessmentSubmission } from './steps/assessment';

const SHIFTS = 1;

/** Puts the answers together as the server scores them, and notes the figures of this run. */
export function createAssessmentBody(page: Page) {
  const answer = (key: ChatStepKey) => prepareAssessmentSubmission(page, key);
  const service = page.VelnoraAssessmentService;
  const session = service.getAssessment();
  const { installation, user } = page.ContextService;
  const profile = user!.UserData;
  const isAgain = page.isReassessment();

  const height = isAgain && isGrownUp(page) ? profile.Height : answer('HEIGHT');
  const weight = answer('WEIGHT');
  const year = isAgain ? profile.Year! : answer('DOB');
  const gender = isAgain ? profile.Gender! : answer('GENDER');
  // A reassessment does not ask about the person's work.
  const workType = isAgain ? (profile.ShiftWorker ?? 0) : answer('VOSK_NEW_SHIFT');
  const disturbances = answer('VOSK_NEW_ENVIRONMENT');
  const disturbs = (bit: number) => (disturbances & bit ? 1 : 0);
  const yearOfBirth = service.formatDOB(year, 1, 1);
  const birthday = page.chat.getResponseValue(ChatStepIds.NWH_DOB);
  // Somebody who had an account before the assessment has told these to nobody else.
  const work = (key: ChatStepKey, known = ''): string => page.chat.getResponseValue(ChatStepIds[key]) || known;

  service.calculateBMI(weight, height);
  service.calculateAge(year, 1, 1);
  session.ShiftWorker = workType === SHIFTS ? 1 : 0;
  session.TimeEnd = new Date();
  session.TimeToComplete = (session.TimeEnd.getTime() - session.TimeStart.getTime()) / 1000;
  profile.Company ||= installation?.Title;

  return {
    SendEmail: session.SendEmail,
    CID: installation?.CID,
    Closure: 0,
    User: {
      Gender: gender,
      Height: height,
      Weight: weight,
      DOB: birthday ? toISODate(birthday) : yearOfBirth,
      Year: year,
      Month: 1,
      Date: 1,
    },
    CompanyInformation: {
      Division: work('USER_DIVISION', profile.Division),
      Department: work('USER_DEPARTMENT', profile.Company),
      Office: work('USER_OFFICE', profile.Office),
      SubLocation: profile.SubLocation ?? '',
      Role: work('USER_ROLE', profile.Role),
    },
    ShiftWork: { WorkType: workType, ShiftWorker: session.ShiftWorker },
    Awareness: { Understanding: answer('VOSK_NEW_RATE_SLEEP_AWARENESS') },
    Environment: {
      Light: disturbs(1),
      Noise: disturbs(2),
      Temperature: disturbs(4),
      Uncomfortable: disturbs(8),
      Children: disturbs(16),
    },
    Insomnia: {
      FallAsleep: answer('FALL_ASLEEP'),
      SleepHours: answer('VOSK_NEW_SLEEP_TIME'),
      SleepDisturbed: answer('SLEEP_DISTURBED'),
      WakeUpEarly: answer('WAKE_UP_EARLY'),
      WakeUpSound: answer('WAKE_UP_SOUND'),
      FeelNotSlept: answer('NOT_SLEPT_ALL_NIGHT'),
      ThinkOfSleep: answer('THINK_ABOUT_SLEEP'),
      AfraidDisturbed: answer('DISTURBED_SLEEP'),
      FeelGreat: answer('VOSK_FEEL_GREAT'),
      SleepingPills: answer('SLEEPING_PILLS'),
    },
    Pain: { Pain: answer('VOSK_PAIN') },
    PHQ4: {
      Nervous: answer('ANXIOUS'),
      Worry: answer('WORRY'),
      Disinterest: answer('DISINTEREST'),
      Depressed: answer('DEPRESSED'),
    },
    STOPBANG: {
      Snore: answer('SNORING'),
      StopBreathing: answer('STOP_BREATHING'),
      Fatigue: answer('FATIGUE'),
      Gender: Math.min(gender, 1),
      Neck: answer('WAIST'),
      HighBloodPressure: answer('BLOOD_PRESSURE'),
      Height: height,
      Weight: weight,
      DOB: yearOfBirth,
      Age: session.Age,
      BMI: session.BMI,
    },
    RLS: { RLS: answer('RLS') },
    UserOverview: {
      Age: session.Age,
      BMI: session.BMI,
      MeasurementMetric: getMetricPreference(page),
      WeightMetric: getWeightMetric(page),
      ShiftWorker: session.ShiftWorker,
      TimeToComplete: session.TimeToComplete,
    },
    VersionNo: 5,
  };
}
