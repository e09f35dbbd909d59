import { Injectable } from '@angular/core';
import { ProgramState } from './program-state';

/** The addresses inside a program, and where next and back lead. Without what an address is made of it is "". */
@Injectable()
export abstract class ProgramSteps extends ProgramState {
  getRouteProgram(program: string): string {
    return route(program);
  }

  getRouteProgramSection(section: string): string {
    return route(this.Program?.Alias, section);
  }

  getRouteProgramSectionItem(section: string, item: string): string {
    return route(this.Program?.Alias, section, item);
  }

  /** `path` is the content's `ContentAlias`. Item, section and program are the present ones unless they are given. */
  getRouteProgramSectionItemContent(
    content: string,
    path: string,
    item = this.ProgramSectionItem?.Alias,
    section = this.ProgramSection?.Alias,
    program = this.Program?.Alias,
  ): string {
    return route(program, section, item, content, path);
  }

  /** The address of the present content up to the "/" after which its pages add their own paths. */
  getCurrentProgramSectionItemBaseURL(): string {
    const content = this.ProgramSectionItemContent;
    return content ? this.getRouteProgramSectionItemContent(content.Alias, '') : '';
  }

  /**
   * Where next leads: to the item's next content, then to the section's next item, then to the next section's first
   * one. "" when the item ends here. Next never enters a program's last section, which other pages open themselves.
   */
  nextStep(): string {
    const item = this.ProgramSectionItem;
    const place = this.placeOfContent();
    if (!item || place < 0) return '';
    const content = item.SectionItemsContentData[place + 1];
    if (content) return this.getRouteProgramSectionItemContent(content.Alias, content.ContentAlias);
    if (item.NextItem) {
      const next = this.getProgramSectionItemById(item.NextItem);
      return next ? this.getRouteProgramSectionItem(this.ProgramSection!.Alias, next.Alias) : '';
    }
    const section = this.getProgramSectionById(this.ProgramSection?.NextSection ?? 0);
    const first = section?.SectionItemsData[0];
    return section?.NextSection && first ? this.getRouteProgramSectionItem(section.Alias, first.Alias) : '';
  }

  /** Where back leads: to the item's previous content; "" from the first one. */
  backStep(): string {
    const content = this.ProgramSectionItem?.SectionItemsContentData[this.placeOfContent() - 1];
    return content ? this.getRouteProgramSectionItemContent(content.Alias, content.ContentAlias) : '';
  }

  /** The place of the present content in the present item, or -1. */
  private placeOfContent(): number {
    const alias = this.ProgramSectionItemContent?.Alias;
    return this.ProgramSectionItem?.SectionItemsContentData.findIndex(({ Alias }) => Alias === alias) ?? -1;
  }
}

function route(...parts: (string | undefined)[]): string {
  return parts.includes(undefined) ? '' : ['program', ...parts].join('/');
}
