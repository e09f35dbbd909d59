import dayjs, { ConfigType } from 'dayjs';

/** A day of the calendar. */
interface DiaryDay {
  /** Such as "Monday". */
  dayLabel: string;
  /** Of the month, such as "5". */
  date: string;
  /** YYYY-MM-DD. */
  formattedDate: string;
  /** Such as "Mar". */
  monthLabel: string;
}

/** Seven days that are shown together. */
export interface DiaryWeek {
  /** Such as "Mar 2024", or "Feb 2024 - Mar 2024" where a month ends. */
  monthLabel: string;
  days: DiaryDay[];
}

/** Two weeks from a day on, whatever day of the week that is. */
export function getTwoWeeks(first: ConfigType): DiaryWeek[] {
  return [0, 7].map((start) => {
    const days = [0, 1, 2, 3, 4, 5, 6].map((day) => dayjs(first).add(start + day, 'day'));
    const months = new Set(days.map((day) => day.format('MMM YYYY')));
    return {
      monthLabel: [...months].join(' - '),
      days: days.map((day) => ({
        dayLabel: day.format('dddd'),
        date: day.format('D'),
        formattedDate: day.format('YYYY-MM-DD'),
        monthLabel: day.format('MMM'),
      })),
    };
  });
}
