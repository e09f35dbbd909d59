/*
 * Turns programs and a person's endings into the plain records that the app reads, and writes
 * nothing to the store. The player's record and the page's summary both start from the same counts
 * of length, progress and points, then add sections in their own form. Progress is read through
 * `endingsOf` and matched by `keyOf`, over the waypoints only, so items set aside never count.
 */
import type { Person } from '../../store.ts';
import type { Item, Program, Section, Waypoint } from './program.ts';
import { waypoints } from './program.ts';
import { currentPlace, endingsOf, keyOf } from './progress.ts';

/** A program with its sections, as its player reads it. */
export function programRecord(person: Person, program: Program): Record<string, unknown> {
  const { sections } = program;
  return {
    ...overview(person, program),
    SectionsData: sections.map((section, index) => ({
      ...sectionRecord(section),
      NextSection: program.separate ? 0 : (sections[index + 1]?.PSID ?? 0),
      PreviousSection: sections[index - 1]?.PSID ?? 0,
      SectionItemsData: section.items.map((item) => itemRecord(program, section, item)),
    })),
  };
}

/** An item with its contents. */
export function itemRecord(program: Program, section: Section, item: Item): Record<string, unknown> {
  const { contents, aside, points: _points, ...texts } = item;
  const others = section.items.filter((other) => !other.aside);
  // This is -1 for an item set aside, which would make the section's first item its next one;
  // `isLinked` prevents that. Past either end the lookup gives undefined, and so 0.
  const at = others.indexOf(item);
  const isLinked = !aside && !program.separate;
  return {
    ...texts,
    Title: item.MajorTitle,
    NextItem: isLinked ? (others[at + 1]?.PSIID ?? 0) : 0,
    PreviousItem: isLinked ? (others[at - 1]?.PSIID ?? 0) : 0,
    SectionItemsContentData: contents.map(({ config: _config, root, ...content }) => ({
      ...content,
      Title: item.MajorTitle,
      RootPSICID: contents.find(({ Alias }) => Alias === root)?.PSICID ?? 0,
      MediaBGColor: item.MediaBGColor,
    })),
  };
}

/** What lists tell of a program, and how far the person has got. */
export function overview(person: Person, program: Program): Record<string, unknown> {
  const way = waypoints(program);
  const ended = endingsOf(person, program);
  // Skipped items count here like finished ones, so a program can be complete without all its
  // points earned.
  const progress = way.filter((point) => ended.has(keyOf(point))).length;
  // Whatever isn't taken out here goes to the app, so a new internal field of `Program` must be
  // named too.
  const { sections: _, category: _category, library: _library, separate: _separate, badges: _badges, facts: _facts, ...texts } =
    program;
  return {
    ...texts,
    ProgramLength: way.length,
    ProgramProgress: progress,
    TotalPoints: way.reduce((total, { item }) => total + item.points, 0),
    StatusComplete: progress === way.length ? 1 : 0,
  };
}

/** A program with its sections, as its own page shows it. */
export function summary(person: Person, program: Program): Record<string, unknown> {
  const way = waypoints(program);
  const ended = endingsOf(person, program);
  const current = way.findIndex(({ item }) => item === currentPlace(person, program).item);
  const last = way.findLastIndex((point) => ended.has(keyOf(point)));
  // Counts from 1. With all five items ended, `currentPlace` falls back to the first, so the last
  // ended one decides: max(0, 4) + 1 = 5. A program's own facts may replace it.
  const facts = {
    // What was finished must not lie ahead, or the app doesn't show it as finished.
    ContentId: Math.max(current, last) + 1,
    ...program.facts?.(person, program),
  };
  const itemSummary = (point: Waypoint) => {
    const { PSIID, Alias, MajorTitle, MinorTitle, Description, points } = point.item;
    const how = ended.get(keyOf(point))?.how;
    const ContentId = way.indexOf(point) + 1;
    // With `ContentId` 4 and no ending for the second item, 2 < 4 marks that item as left out,
    // though its `StatusComplete` stays 0.
    const isLeftOut = how === 'skipped' || (!how && ContentId < facts.ContentId);
    return {
      PSIID,
      Alias,
      MajorTitle,
      MinorTitle,
      Description,
      ContentId,
      TotalPoints: points,
      StatusComplete: how ? 1 : 0,
      CompletedContent: how === 'finished' ? 1 : 0,
      InCompletedContent: isLeftOut ? 1 : 0,
    };
  };
  const sections = program.sections.map((section) => ({
    ...sectionRecord(section),
    ViewEngine: program.ViewEngine,
    SectionItemsData: way.filter((point) => point.section === section).map(itemSummary),
  }));
  return {
    ...overview(person, program),
    ...facts,
    Sections: sections.filter(({ SectionItemsData }) => SectionItemsData.length),
  };
}

function sectionRecord({ items: _, ...section }: Section): Omit<Section, 'items'> {
  return section;
}
