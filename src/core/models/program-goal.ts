import { background, from, model, nonZero, number, text, tint } from './model';

/** A sleep goal of a program: a habit that a person picks and logs day by day. */
export class ProgramGoal extends model({
  PGID: (id, { Id }) => number(Id) || number(id),
  Title: text,
  Caption: text,
  /** Markup. */
  Description: text,
  /** The question about the day's goal that check-ins and reminders ask. */
  GoalPrompt: (prompt, { Prompt }) => text(Prompt) || text(prompt),
  Confirmation: text,
  /** Names the goal's icon and its page. */
  Alias: text,
  /** A background position. */
  MediaPlacement: text,
  ...background,
  MediaBGPrimaryColor: from('MediaBGColor', tint(0.5)),
  /** Whether the goal was met follows from the night's figures. */
  AutoCompute: nonZero,
  AutoComputeExplaination: text,
  PromoteWearable: nonZero,
  Notification: number,
  NotificationTime: text,
}) {}
