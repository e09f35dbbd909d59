import { Badge } from '../../core/api/api-response';
import { background, flag, list, listOf, model, number, one, text } from '../../core/models/model';
import { ProgramGoal } from '../../core/models/program-goal';
import { ServerRecord, toFlag, toList, toNumber } from '../../core/models/record';
import { ProgramTeam, TeamStanding } from './team';

/** A badge of a program; `Collected` once the person has earned it. */
export type CollectedBadge = Badge & { Collected: number };

/** One item in the overview of a program. */
export class SectionItemSummary extends model({
  PSIID: number,
  MajorTitle: text,
  MinorTitle: text,
  Description: text,
  Alias: text,
  /** The item's place in the sequence of the program's contents. */
  ContentId: (value) => toNumber(value),
  CompletedContent: flag,
  InCompletedContent: flag,
  TotalPoints: number,
  StatusComplete: flag,
}) {
  ActiveContent = false;
  TodayContent = false;

  /** Fills the item; `contentId` is how far the person has got in the program. */
  override populate(record: ServerRecord | null | undefined, contentId = 0): void {
    super.populate(record);
    this.ActiveContent = this.ContentId !== undefined && this.ContentId <= contentId;
    this.TodayContent = this.ContentId === contentId;
    this.CompletedContent &&= this.ActiveContent;
    this.InCompletedContent &&= this.ActiveContent;
  }
}

/** One section in the overview of a program. */
export class SectionSummary extends model({
  PSID: number,
  Title: text,
  Alias: text,
  Theme: text,
  Description: text,
  ViewEngine: number,
}) {
  SectionItemsData: SectionItemSummary[] = [];
  ActiveSection = false;
  /** The section holds today's item. */
  CurrentSection = false;
  CurrentItem: SectionItemSummary | null = null;
  /** Opened by the person on pages that show the overview. */
  Detail = false;

  /** Fills the section; `contentId` is how far the person has got in the program. */
  override populate(record: ServerRecord | null | undefined, contentId = 0): void {
    super.populate(record);
    this.SectionItemsData = summaries(record?.['SectionItemsData'], SectionItemSummary, contentId);
    this.ActiveSection = this.SectionItemsData.some((item) => item.ActiveContent);
    this.CurrentItem = this.SectionItemsData.filter((item) => item.TodayContent).at(-1) ?? null;
    this.CurrentSection = this.CurrentItem !== null;
  }
}

/** A program as the person sees it from outside: how far they have got, and what is on today. */
export class ProgramSummary extends model({
  PID: number,
  /** How far the person has got in the sequence of the program's contents. */
  ContentId: number,
  ViewEngine: number,
  ProgramEngine: number,
  Track: number,
  Title: text,
  Description: text,
  Tags: text,
  Alias: text,
  ProgramLength: number,
  ProgramProgress: number,
  TotalPoints: number,
  StatusComplete: flag,
  MediaType: number,
  MediaName: text,
  ...background,

  // Only the 28 day reset brings these.
  StartDate: text,
  EndDate: text,
  /** The first day in words. */
  StartDateFormat: text,
  /** How many days are left until then. */
  StartDateCount: number,
  NotificationType: number,
  NotificationTime: text,
  NotificationTitle: text,
  NotificationAlias: text,
  Points: number,
  /** The person's place in the team, and among everybody. */
  Rank: number,
  RankPool: number,
  RankOverall: number,
  RankOverallPool: number,
  Enrolled: flag,
  /** The program has begun. */
  ProgramActive: flag,
  ProgramComplete: flag,
  ProgramClosed: flag,
  /** The person has seen its end. */
  Completed: flag,
  /** Teams compete, unless the person goes alone. */
  CompMode: (value) => toFlag(value ?? true),
  Menu: list,
  Badges: list<CollectedBadge>,
  TeamsPoints: listOf(TeamStanding),
  Team: one(ProgramTeam),
  Goal: one(ProgramGoal),
}) {
  Sections: SectionSummary[] = [];
  CurrentSectionAlias = '';
  CurrentSectionTitle = '';
  CurrentSectionTheme = '';
  CurrentItemAlias = '';
  CurrentItemComplete = false;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.Sections = summaries(record?.['Sections'], SectionSummary, this.ContentId);
    this.readCurrentSection();
  }

  private readCurrentSection(): void {
    const section = this.Sections.filter((each) => each.CurrentSection).at(-1);
    if (!section) return;
    this.CurrentSectionAlias = section.Alias;
    this.CurrentSectionTitle = section.Title;
    this.CurrentSectionTheme = section.Theme;
    this.CurrentItemAlias = section.CurrentItem?.Alias ?? '';
    this.CurrentItemComplete = section.CurrentItem?.CompletedContent ?? false;
  }
}

function summaries<T extends { populate(record: ServerRecord, contentId: number): void }>(
  records: unknown,
  Summary: new () => T,
  contentId: number,
): T[] {
  return toList<ServerRecord>(records).map((record) => {
    const summary = new Summary();
    summary.populate(record, contentId);
    return summary;
  });
}
