import dayjs, { Dayjs } from 'dayjs';
import { today, toInstant, writeDay } from '../../core/dates';
import { ServerRecord, toList, toModels } from '../../core/models/record';
import { ChallengeLeaderboard } from './challenge-leaderboard';
import { GoalLogEntry } from './goal-log-entry';

/** A goal as far as the page names it. */
interface GoalName {
  Title: string;
  Alias: string;
}

/** Which goal applied from when. */
interface GoalMapping extends GoalName {
  DateCreated: string;
  DateCreatedObj: Date;
}

/** What the goals page shows: the goal, its history, and the challenge at work. */
export class HomeChallenges {
  Goal: GoalName | null = null;
  /** One entry a day, the latest first. */
  Goals: GoalLogEntry[] = [];
  WorkplaceChallenge: ChallengeLeaderboard | null = null;
  /** In the order received: the first that fits a day is the goal of that day. */
  GoalMappings: GoalMapping[] = [];

  populate(data: ServerRecord, programDay = 0): void {
    this.Goal = data['Goal'] ?? null;
    if (data['WorkplaceChallenge']) {
      this.WorkplaceChallenge = new ChallengeLeaderboard();
      this.WorkplaceChallenge.populate(data['WorkplaceChallenge']);
    }
    this.GoalMappings = toList(data['GoalMappings']).map((mapping) => ({
      ...mapping,
      DateCreatedObj: toInstant(mapping['DateCreated']),
    }));

    const logged = toModels(data['Goals'], GoalLogEntry);
    // The first log of a day counts.
    const byDay = new Map(logged.map((entry) => [entry.DateLogged && writeDay(entry.DateLogged), entry] as const).reverse());
    this.Goals = this.daysOf(logged, programDay).map((day, index) => {
      const entry = byDay.get(writeDay(day.toDate())) ?? this.createEntry(day);
      entry.Count = index + 1;
      return entry;
    });
    this.Goals.reverse();
  }

  /** The days of the history, the oldest first: from the first log to today. On the first day it looks ahead to tomorrow. */
  private daysOf([first]: GoalLogEntry[], programDay: number): Dayjs[] {
    const end = dayjs(today());
    if (!first) return [programDay > 1 ? end : end.add(1, 'day')];
    const start = dayjs(first.DateLogged);
    // Not every day has 24 hours.
    const last = Math.round(end.diff(start.startOf('day'), 'day', true));
    return Array.from({ length: Math.max(0, last + 1) }, (_day, index) => start.add(index, 'day'));
  }

  /** A day without an outcome, under the goal that applied then. */
  private createEntry(day: Dayjs): GoalLogEntry {
    const goal = this.GoalMappings.find((mapping) => !day.isBefore(mapping.DateCreatedObj, 'day')) ?? this.Goal;
    const entry = new GoalLogEntry();
    entry.Title = goal?.Title ?? '';
    entry.Alias = goal?.Alias ?? '';
    entry.DateLogged = day.toDate();
    entry.formatDate();
    return entry;
  }
}
