import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { Program, ProgramSection, SectionItem } from '../program/models/program';
import { ProgramContentPageBase } from '../program/program-content-page-base';
import { ProgramService } from '../program/program.service';

/** For tests: the contents of an item by their aliases, such as `{ 'step-1': ['AUDIT', { Results: [] }] }`. */
export type SampleContents = Record<string, [type: string, config: object, more?: object]>;

/** What a page of a program did: where it led, and which events it recorded. */
export interface OpenedContent<Page> {
  page: Page;
  /** The page as it is drawn now. */
  look(): HTMLElement;
  programs: ProgramService;
  context: ContextService;
  /** Beginning with "<" when the page slid back. Addresses count from the item. */
  led: string[];
  tracked: string[];
  leave(): void;
}

/** Opens the first of an item's contents on its page. Addresses lead nowhere. */
export function openContent<Page extends ProgramContentPageBase>(page: Type<Page>, contents: SampleContents): OpenedContent<Page> {
  const context = TestBed.inject(ContextService);
  const programs = TestBed.inject(ProgramService);
  const led: string[] = [];
  const tracked: string[] = [];
  context.user = new User();
  vi.spyOn(context, 'track').mockImplementation((event) => void tracked.push(event));
  vi.spyOn(ProgramContentPageBase.prototype, 'onTransition').mockImplementation((forward, route) => {
    if (!context.isPanelMoving()) led.push((forward ? '' : '<') + route.replace('program/p/s/i/', ''));
  });
  programs.Program = Object.assign(new Program(), { Alias: 'p' });
  programs.ProgramSection = Object.assign(new ProgramSection(), { Alias: 's' });
  const item = new SectionItem();
  item.populate({
    Alias: 'i',
    Title: 'Item',
    SectionItemsContentData: Object.entries(contents).map(([Alias, [type, , more]], index) => ({
      PSICID: index + 1,
      Alias,
      ContentAlias: 'x',
      Type: type,
      ...more,
    })),
  });
  Object.values(contents).forEach(([, ConfigData], index) => item.SectionItemsContentData[index].populateConfigData({ ConfigData }));
  programs.ProgramSectionItem = item;
  programs.ProgramSectionItemContent = item.SectionItemsContentData[0];
  const fixture = TestBed.createComponent(page);
  fixture.autoDetectChanges();
  const look = () => {
    fixture.detectChanges();
    return fixture.nativeElement;
  };
  return { page: fixture.componentInstance, look, programs, context, led, tracked, leave: () => fixture.destroy() };
}
