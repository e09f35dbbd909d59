/*
 * Turns a program's content and a person's stored progress into the plain objects that the app
 * reads. `overview` works out the progress figures, and both `programRecord` and `summary` spread
 * its result first and add sections to it. `programRecord` takes its items straight from the
 * content, while `summary` takes them from `waypoints`, whose positions become its numbers.
 * Progress is read here and not written.
 */
import { currentPlace, endingOf, isComplete } from './progress.ts';
import type { Person } from './progress.ts';
import { waypoints } from './catalogue.ts';
import type { Item, Program, Section } from './program.ts';

/** A program with its sections, as its player reads it. */
export function programRecord(person: Person, program: Program): Record<string, unknown> {
  const { sections } = program;
  // 0 stands for no neighbour, so the first section has no previous one and the last no next one.
  // With the ids 7, 8 and 9, the middle section leads to 9 and back to 7.
  return {
    ...overview(person, program),
    SectionsData: sections.map((section, index) => ({
      PSID: section.PSID,
      Alias: section.Alias,
      Title: section.Title,
      Description: section.Description,
      Theme: section.Theme,
      NextSection: program.separate ? 0 : (sections[index + 1]?.PSID ?? 0),
      PreviousSection: sections[index - 1]?.PSID ?? 0,
      SectionItemsData: section.items.map((item) => itemRecord(program, section, item)),
    })),
  };
}

/** An item with its contents. */
export function itemRecord(program: Program, section: Section, item: Item): Record<string, unknown> {
  // What is taken out by name here stays out of the reply. A field added to `Item` later goes to
  // the app unless it is taken out here as well.
  const { contents, aside, points: _points, badge: _badge, ...texts } = item;
  const others = section.items.filter((other) => !other.aside);
  // An aside is not among `others`, so `at` is -1 and `at + 1` would lead to the first item.
  // `isLinked` keeps that link from going out. Links end at the section's edges.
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
  // A skipped item counts too, as both endings are truthy: 3 finished and 1 skipped of 5 give a
  // progress of 4.
  const finished = way.filter(({ section, item }) => endingOf(person, program, section, item));
  const { sections: _, category: _category, separate: _separate, badge: _badge, ...texts } = program;
  return {
    ...texts,
    ProgramLength: way.length,
    ProgramProgress: finished.length,
    TotalPoints: way.reduce((total, { item }) => total + item.points, 0),
    StatusComplete: isComplete(person, program) ? 1 : 0,
  };
}

/** A program with its sections, as its own page shows it. */
export function summary(person: Person, program: Program): Record<string, unknown> {
  const way = waypoints(program);
  // Items are compared as objects, so this relies on `waypoints` handing out the same item objects
  // at each call.
  const current = way.findIndex(({ item }) => item === currentPlace(person, program).item);
  const last = way.findLastIndex(({ section, item }) => endingOf(person, program, section, item));
  // Places count from 1. If the person is at index 1 but has ended the item at index 4, this is 5;
  // with nothing ended, `last` is -1 and the current place decides.
  return {
    ...overview(person, program),
    // Nothing that was finished may lie ahead, or the app doesn't show it as finished.
    ContentId: Math.max(current, last) + 1,
    Sections: program.sections
      .map((section) => ({
        PSID: section.PSID,
        Alias: section.Alias,
        Title: section.Title,
        Description: section.Description,
        Theme: section.Theme,
        ViewEngine: program.ViewEngine,
        SectionItemsData: way.flatMap(({ section: of, item }, index) => {
          // `index` runs over the whole way, so numbers go on from section to section and match
          // the `ContentId` above. After a section of 3 items, the next one starts at 4.
          if (of !== section) return [];
          const ending = endingOf(person, program, section, item);
          return {
            PSIID: item.PSIID,
            Alias: item.Alias,
            MajorTitle: item.MajorTitle,
            MinorTitle: item.MinorTitle,
            Description: item.Description,
            ContentId: index + 1,
            TotalPoints: item.points,
            StatusComplete: ending ? 1 : 0,
            CompletedContent: ending === 'finished' ? 1 : 0,
            InCompletedContent: ending === 'skipped' ? 1 : 0,
          };
        }),
      }))
      .filter(({ SectionItemsData }) => SectionItemsData.length),
  };
}
