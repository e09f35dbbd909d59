import { background, listOf, model, nonZero, number, text } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';
import { ContentConfigs } from './content-configs';

/** One content of an item: a screen, or a small family of screens. */
export class SectionItemContent extends model({
  PSICID: number,
  Title: text,
  /** Names the content in addresses. */
  Alias: text,
  /** The address of the content's page below its alias, such as "intro" or "quiz/caffeine". */
  ContentAlias: text,
  /** One of `ProgramContentTypes`. */
  Type: text,
  Config: number,
  ContentStatus: number,
  /** The content is fetched every time it is entered. */
  AlwaysRefresh: nonZero,
  /** The `PSICID` of the content that "back to the root" leads to. */
  RootPSICID: number,
  /** The tint of the whole screen; pages may set another one. */
  ...background,
}) {
  /** The model of the content's type; null until the content has been loaded. Pages keep their answers in it. */
  ConfigData: any = null;
  /** The content's place in its item, from 1. */
  ProgramOrder = 0;

  /** Takes the reply for this content. A type that the app doesn't know leaves the content without a model. */
  populateConfigData(record: ServerRecord | null | undefined): void {
    const Config = ContentConfigs[this.Type];
    if (!Config) return;
    this.ConfigData = new Config();
    this.ConfigData.populate(record?.['ConfigData']);
  }
}

/** One item of a section: a lesson, an exercise or a tool, made of contents that are played in order. */
export class SectionItem extends model({
  PSIID: number,
  Title: text,
  MajorTitle: text,
  MinorTitle: text,
  Description: text,
  Alias: text,
  /** The `PSIID` of the section's next item; 0 after the last one. */
  NextItem: number,
  PreviousItem: number,
  /** Where Back leads from the first content; "" to where the person came from. */
  BackPath: text,
  SectionItemsContentData: listOf(SectionItemContent),
  ...background,
}) {
  /** The person has declined the item, which completes it in its short form. */
  ShortComplete = false;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.SectionItemsContentData.forEach((content, index) => (content.ProgramOrder = index + 1));
  }
}

export class ProgramSection extends model({
  PSID: number,
  Title: text,
  MinorTitle: text,
  Description: text,
  Alias: text,
  /** A look of the app's header. */
  Theme: text,
  Timeframe: number,
  SectionItemsData: listOf(SectionItem),
  /** The `PSID` of the next section; 0 in the program's last one. */
  NextSection: number,
  PreviousSection: number,
}) {}

/** A program as it is played: its sections with their items. */
export class Program extends model({
  PID: number,
  Title: text,
  Description: text,
  Tags: text,
  Alias: text,
  /** One of `ProgramNavigationTypes`. */
  NavigationType: text,
  ProgramLength: number,
  ProgramProgress: number,
  TotalPoints: number,
  PSID: number,
  PSIID: number,
  StartSection: number,
  Sections: number,
  Status: number,
  SectionsData: listOf(ProgramSection),
  ...background,
}) {
  /** A route that the header offers as settings, and what its information button asks for; pages set them. */
  SettingsURL = '';
  InfoURL = '';
}

/** The next or the back button that a content page offers. */
export interface ProgramStepLink {
  /** The `PSICID` of the content that offers it. */
  Id: number;
  Title: string;
}
