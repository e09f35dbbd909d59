import { AppConstants } from '../../core/constants/app-constants';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';

const { Bothered, Gender, Habits, InsomniaSleep, Options } = AppConstants;

/** The answers that questions offer, from top to bottom; some have an icon. */
function scale(...answers: [label: string, value: number | string, icon?: string][]): ChatFieldOption[] {
  return answers.map(([label, value, MediaName = '']) =>
    Object.assign(new ChatFieldOption().init(label, value), { MediaName }),
  );
}

export const YES_NO = scale([Options.YesLabel, Options.Yes], [Options.NoLabel, Options.No]);
export const NO_YES = [...YES_NO].reverse();

export const GENDERS = scale(
  [Gender.MaleLabel, Gender.Male, 'gender-male.svg'],
  [Gender.FemaleLabel, Gender.Female, 'gender-female.svg'],
);

/** How often something happened. */
export const FREQUENCY = scale(
  [InsomniaSleep.AlwaysLabel, InsomniaSleep.Always],
  [InsomniaSleep.MostlyLabel, InsomniaSleep.Mostly],
  [InsomniaSleep.SometimesLabel, InsomniaSleep.Sometimes],
  [InsomniaSleep.SeldomLabel, InsomniaSleep.Seldom],
  [InsomniaSleep.NeverLabel, InsomniaSleep.Never],
);

/** On how many days something bothered the person. */
export const DAYS = scale(
  [Bothered.NearlyEveryDayLabel, Bothered.NearlyEveryDay],
  [Bothered.MoreDaysLabel, Bothered.MoreDays],
  [Bothered.SeveralDaysLabel, Bothered.SeveralDays],
  [Bothered.NotAtAllLabel, Bothered.NotAtAll],
);

const RARELY = scale(
  [Habits.OccasionallyLabel, Habits.Occasionally],
  [Habits.NotOftenLabel, Habits.NotOften],
  [Habits.NeverLabel, Habits.Never],
);

export const NIGHTLY = [
  ...scale([Habits.EveryNightLabel, Habits.EveryNight], [Habits.MostNightsLabel, Habits.MostNights]),
  ...RARELY,
];

export const DAILY = [
  ...scale([Habits.EveryDayLabel, Habits.EveryNight], [Habits.MostDaysLabel, Habits.MostNights]),
  ...RARELY,
];

/** For good habits: a higher number always stands for the less healthy answer. */
export const DAILY_GOOD = scale(
  [Habits.EveryDayLabel, Habits.EveryNightR],
  [Habits.MostDaysLabel, Habits.MostNightsR],
  [Habits.OccasionallyLabel, Habits.OccasionallyR],
  [Habits.NotOftenLabel, Habits.NotOftenR],
  [Habits.NeverLabel, Habits.NeverR],
);
