import { background, flag, model, number, text } from '../../core/models/model';
import { ServerRecord, toList, toNumber } from '../../core/models/record';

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
}) {
  Sections: SectionSummary[] = [];
  CurrentSectionAlias = '';
  CurrentSectionTitle = '';
  CurrentSectionTheme = '';
  CurrentItemAlias = '';
  CurrentItemComplete = false;

  StartDate = '';
  EndDate = '';
  StartDateFormat = '';
  StartDateCount = 0;
  NotificationType = 0;
  NotificationTime = '';
  NotificationTitle = '';
  NotificationAlias = '';
  Points = 0;
  Rank = 0;
  RankOverall = 0;
  RankPool = 0;
  RankOverallPool = 0;
  ProgramActive = false;
  ProgramComplete = false;
  ProgramClosed = false;
  Enrolled = false;
  Completed = false;
  CompMode = true;
  Menu: any[] = [];
  Badges: any[] = [];
  TeamsPoints: any[] = [];
  Team: any = null;
  Goal: any = null;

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
