import { ServerRecord, toColour, toFlag, toNumber, toText, toTint } from '../../core/models/record';

/** One item in the overview of a program. */
export class SectionItemSummary {
  PSIID = 0;
  MajorTitle = '';
  MinorTitle = '';
  Description = '';
  Alias = '';
  /** The item's place in the sequence of the program's contents. */
  ContentId?: number;
  ActiveContent = false;
  TodayContent = false;
  CompletedContent = false;
  InCompletedContent = false;
  TotalPoints = 0;
  StatusComplete = false;

  /** Fills the item; `contentId` is how far the person has got in the program. */
  populate(record: ServerRecord, contentId: number): void {
    this.PSIID = toNumber(record['PSIID'], 0);
    this.MajorTitle = toText(record['MajorTitle']);
    this.MinorTitle = toText(record['MinorTitle']);
    this.Description = toText(record['Description']);
    this.Alias = toText(record['Alias']);
    this.ContentId = toNumber(record['ContentId']);
    const isReached = this.ContentId !== undefined && this.ContentId <= contentId;
    this.ActiveContent = isReached;
    this.TodayContent = this.ContentId === contentId;
    this.CompletedContent = isReached && toFlag(record['CompletedContent']);
    this.InCompletedContent = isReached && toFlag(record['InCompletedContent']);
    this.TotalPoints = toNumber(record['TotalPoints'], 0);
    this.StatusComplete = toFlag(record['StatusComplete']);
  }
}

/** One section in the overview of a program. */
export class SectionSummary {
  PSID = 0;
  Title = '';
  Alias = '';
  Theme = '';
  Description = '';
  ViewEngine = 0;
  SectionItemsData: SectionItemSummary[] = [];
  ActiveSection = false;
  /** The section holds today's item. */
  CurrentSection = false;
  CurrentItem: SectionItemSummary | null = null;
  /** Opened by the person on pages that show the overview. */
  Detail = false;

  /** Fills the section; `contentId` is how far the person has got in the program. */
  populate(record: ServerRecord, contentId: number): void {
    this.PSID = toNumber(record['PSID'], 0);
    this.Title = toText(record['Title']);
    this.Alias = toText(record['Alias']);
    this.Theme = toText(record['Theme']);
    this.Description = toText(record['Description']);
    this.ViewEngine = toNumber(record['ViewEngine'], 0);
    this.SectionItemsData = ((record['SectionItemsData'] as ServerRecord[]) ?? []).map((each) => {
      const item = new SectionItemSummary();
      item.populate(each, contentId);
      return item;
    });
    this.ActiveSection = this.SectionItemsData.some((item) => item.ActiveContent);
    this.CurrentItem = this.SectionItemsData.filter((item) => item.TodayContent).at(-1) ?? null;
    this.CurrentSection = this.CurrentItem !== null;
  }
}

/** A program as the person sees it from outside: how far they have got, and what is on today. */
export class ProgramSummary {
  PID = 0;
  /** How far the person has got in the sequence of the program's contents. */
  ContentId = 0;
  ViewEngine = 0;
  ProgramEngine = 0;
  Track = 0;
  Title = '';
  Description = '';
  Tags = '';
  Alias = '';
  ProgramLength = 0;
  ProgramProgress = 0;
  TotalPoints = 0;
  StatusComplete = false;
  MediaType = 0;
  MediaName = '';
  MediaBGColor = '';
  MediaBGSecondaryColor = '';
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

  populate(record: ServerRecord): void {
    this.PID = toNumber(record['PID'], 0);
    this.ContentId = toNumber(record['ContentId'], 0);
    this.ViewEngine = toNumber(record['ViewEngine'], 0);
    this.ProgramEngine = toNumber(record['ProgramEngine'], 0);
    this.Track = toNumber(record['Track'], 0);
    this.Title = toText(record['Title']);
    this.Description = toText(record['Description']);
    this.Tags = toText(record['Tags']);
    this.Alias = toText(record['Alias']);
    this.ProgramLength = toNumber(record['ProgramLength'], 0);
    this.ProgramProgress = toNumber(record['ProgramProgress'], 0);
    this.TotalPoints = toNumber(record['TotalPoints'], 0);
    this.StatusComplete = toFlag(record['StatusComplete']);
    this.MediaType = toNumber(record['MediaType'], 0);
    this.MediaName = toText(record['MediaName']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.MediaBGSecondaryColor = toTint(this.MediaBGColor, 0.3);
    const sections: ServerRecord[] = Array.isArray(record['Sections']) ? record['Sections'] : [];
    this.Sections = sections.map((each) => {
      const section = new SectionSummary();
      section.populate(each, this.ContentId);
      return section;
    });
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
