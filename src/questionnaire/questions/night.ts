/** The sections on the night. What a sleep tracker counts is not asked; the start values are sent all the same. */
import { AppConstants } from '../../core/constants/app-constants';
import { ChatInputTypes } from '../../core/constants/enums';
import { DurationPickerModel } from '../../core/models/duration-picker-model';
import { QuestionField } from '../../core/models/question-field';
import { TimePickerModel } from '../../core/models/time-picker-model';
import { TimeService } from '../../core/services/time.service';
import { createSection, QuestionnaireSection } from '../models/questionnaire-section';
import type { QuestionnaireService } from '../questionnaire.service';
import { choice, question } from './question';
import { LAST_MONTH } from './same-for-everybody';
import { FREQUENCY, NIGHTLY, YES_NO } from './scales';

const { AfterBed, InBed, Questions } = AppConstants;

/** The times that questions start from, and the form that they have. */
const BED_TIME = '10:30PM';
const GET_UP_TIME = '7:30AM';
/**
 * Takes 1 to 12 hours with an optional leading zero and needs am or pm in either case. "9:05pm"
 * and "12:00AM" pass; "06:45", "13:00PM" and an empty text do not.
 */
const CLOCK_TIME = /^(0?[1-9]|1[0-2]):[0-5]\d[ap]m$/i;

/**
 * An active tracker hides bed time and both durations, but they are still created with their
 * values, so the section keeps its shape when it is sent. The short form, by contrast, doesn't
 * contain the `RLS` question at all.
 */
export function createInBedQuestions(run: QuestionnaireService): QuestionnaireSection {
  const { TimeService: times, profile } = run;
  const section = Questions.InBed;
  const Visible = !run.isWearableActive();
  return createSection(section, LAST_MONTH, 'sleep', [
    question(section, InBed.BedTime, ChatInputTypes.TIME_PICKER, { ...time(times, profile.BedTime, BED_TIME), Visible }),
    question(section, InBed.FallAsleep, ChatInputTypes.TIME_DURATION, {
      ...duration(times, profile.MinutesToFallAsleep),
      Visible,
    }),
    ...(run.isQuestionnaireLite() ? [] : [choice(section, InBed.RLS, NIGHTLY)]),
    choice(section, InBed.SleepDisturbed, FREQUENCY),
    choice(section, InBed.SnoreLoudly, YES_NO),
    choice(section, InBed.StopBreathing, YES_NO),
    choice(section, InBed.WakeUpSound, FREQUENCY),
    question(section, InBed.WakeUpDuration, ChatInputTypes.TIME_DURATION, {
      ...duration(times, profile.MinutesAwake),
      Visible,
    }),
  ]);
}

/**
 * The read-only time asleep gets no start value here, unlike the duration and the time of getting
 * up above it. The three frequency questions are asked with or without a tracker.
 */
export function createAfterBedQuestions(run: QuestionnaireService): QuestionnaireSection {
  const { TimeService: times, profile } = run;
  const section = Questions.AfterBed;
  const Visible = !run.isWearableActive();
  return createSection(section, LAST_MONTH, 'after-bed', [
    question(section, AfterBed.GetUpDuration, ChatInputTypes.TIME_DURATION, {
      ...duration(times, profile.MinutesAfterWakeup),
      Visible,
    }),
    question(section, AfterBed.GetUp, ChatInputTypes.TIME_PICKER, {
      ...time(times, profile.GetUpTime, GET_UP_TIME),
      Visible,
    }),
    question(section, AfterBed.TimeAsleep, ChatInputTypes.READONLY, { Visible }),
    choice(section, AfterBed.WakeUpEarly, FREQUENCY),
    choice(section, AfterBed.FeelNotSlept, FREQUENCY),
    choice(section, AfterBed.Fatigue, FREQUENCY),
  ]);
}

/**
 * Starts a time question from the known time if it has the clock form, otherwise from the usual
 * one. The answer is read after the picker has been calculated, because that step can rewrite the
 * text: "9:05pm" becomes "9:05PM".
 */
function time(times: TimeService, known: string | undefined, usual: string): Partial<QuestionField> {
  const FieldData = new TimePickerModel();
  FieldData.TimeFormat = known && CLOCK_TIME.test(known) ? known : usual;
  times.calculateTimePickerFormat(FieldData);
  return { FieldData, FieldValue: FieldData.TimeFormat };
}

/**
 * Starts a duration question. An undefined number of minutes becomes 0, which is a valid answer,
 * so the question is never empty at the start.
 */
function duration(times: TimeService, minutes = 0): Partial<QuestionField> {
  const FieldData = Object.assign(new DurationPickerModel(), {
    MinutesAsleep: minutes,
    HoursSource: 'LIMITED',
    MinutesSource: 'LIMITED',
  });
  // Both calculations work on the model, so its minutes must be assigned first. The answer stays
  // the plain number: 25 known minutes give a `FieldValue` of 25.
  FieldData.calculate();
  times.calculateTimeDuration(FieldData);
  return { FieldData, FieldValue: minutes };
}
