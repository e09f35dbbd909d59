import { EventEmitter, inject, Injectable } from '@angular/core';
import { NotifyingApiService } from '../core/api/notifying-api.service';
import { ProgramNavigationTypes } from '../core/constants/enums';
import { ContextService } from '../core/services/context.service';
import { Program, ProgramSection, ProgramStepLink, SectionItem, SectionItemContent } from './models/program';

/** The replies that a level still waits for. Emptying the level, or asking anew, lets an earlier one go unheard. */
type Level = 'program' | 'item' | 'content';

/**
 * Where the person is in which program, and what leads on from there: four levels, each loaded after the one above it
 * and emptied together with those below it. Pages hear of a level that has been loaded, and of the buttons for next and
 * back.
 */
@Injectable()
export abstract class ProgramState extends NotifyingApiService {
  readonly ContextService = inject(ContextService);

  Program: Program | null = null;
  /** One of the program's own sections. */
  ProgramSection: ProgramSection | null = null;
  /** Loaded on its own; the section's list holds another object for it. */
  ProgramSectionItem: SectionItem | null = null;
  /** One of the item's own contents, with its configuration. */
  ProgramSectionItemContent: SectionItemContent | null = null;

  /** The buttons that the frame shows, as the content's page offers them. */
  NextStep: ProgramStepLink | null = null;
  BackStep: ProgramStepLink | null = null;
  /** How often next and back were asked for. */
  NextStepId = 0;
  BackStepId = 0;
  /** The tint of the screen while neither content nor item has one. */
  BackgroundTint = '';
  ErrorReport = '';

  readonly $programNotify = new EventEmitter<Program>();
  readonly $programSectionNotify = new EventEmitter<ProgramSection>();
  readonly $programSectionItemNotify = new EventEmitter<SectionItem>();
  readonly $programSectionItemContentNotify = new EventEmitter<SectionItemContent>();
  readonly $programNextStepNotify = new EventEmitter<number>();
  readonly $programBackStepNotify = new EventEmitter<number>();

  protected readonly awaited: Partial<Record<Level, Promise<unknown>>> = {};

  // What is loaded

  isProgramActive(): boolean {
    return this.Program !== null;
  }

  isProgramSectionActive(): boolean {
    return this.ProgramSection !== null;
  }

  isProgramSectionItemActive(): boolean {
    return this.ProgramSectionItem !== null;
  }

  isProgramSectionItemContentActive(): boolean {
    return this.ProgramSectionItemContent !== null;
  }

  isProgramMatch(alias: string): boolean {
    return this.Program?.Alias === alias;
  }

  isProgramSectionMatch(alias: string): boolean {
    return this.ProgramSection?.Alias === alias;
  }

  isProgramSectionItemMatch(alias: string): boolean {
    return this.ProgramSectionItem?.Alias === alias;
  }

  isProgramSectionItemContentMatch(alias: string): boolean {
    return this.ProgramSectionItemContent?.Alias === alias;
  }

  isNavigationTypeMenu(): boolean {
    return this.Program?.NavigationType === ProgramNavigationTypes.MENU;
  }

  isNavigationTypeProgress(): boolean {
    return this.Program?.NavigationType === ProgramNavigationTypes.PROGRESS;
  }

  // What is in it

  getProgramSection(alias: string): ProgramSection | null {
    return this.Program?.SectionsData.find(({ Alias }) => Alias === alias) ?? null;
  }

  getProgramSectionById(id: number): ProgramSection | null {
    return this.Program?.SectionsData.find(({ PSID }) => PSID === id) ?? null;
  }

  getProgramSectionItem(alias: string): SectionItem | null {
    return this.ProgramSection?.SectionItemsData.find(({ Alias }) => Alias === alias) ?? null;
  }

  getProgramSectionItemById(id: number): SectionItem | null {
    return this.ProgramSection?.SectionItemsData.find(({ PSIID }) => PSIID === id) ?? null;
  }

  getProgramSectionItemContent(alias: string): SectionItemContent | null {
    return this.ProgramSectionItem?.SectionItemsContentData.find(({ Alias }) => Alias === alias) ?? null;
  }

  getProgramSectionItemContentById(id: number): SectionItemContent | null {
    return this.ProgramSectionItem?.SectionItemsContentData.find(({ PSICID }) => PSICID === id) ?? null;
  }

  getNumberOfContentSteps(): number {
    return this.ProgramSectionItem?.SectionItemsContentData.length ?? 0;
  }

  // Choosing and emptying a level

  setProgramSection(alias: string): void {
    this.ProgramSection = this.getProgramSection(alias);
  }

  setProgramSectionItemContent(alias: string): void {
    this.ProgramSectionItemContent = this.getProgramSectionItemContent(alias);
  }

  /** Forgets the program being played, so that the next program page loads its own afresh. */
  ProgramReset(): void {
    this.ProgramSectionReset();
    this.Program = null;
    delete this.awaited.program;
  }

  ProgramSectionReset(): void {
    this.ProgramSectionItemReset();
    this.ProgramSection = null;
  }

  ProgramSectionItemReset(): void {
    this.ProgramSectionItem = null;
    delete this.awaited.item;
    this.ProgramSectionItemContentReset();
  }

  /** Also takes the buttons away that the content's page offered. */
  ProgramSectionItemContentReset(): void {
    this.ProgramSectionItemContent = null;
    delete this.awaited.content;
    this.removeNextStep();
    this.removeBackStep();
  }

  // Telling the pages

  ProgramNotify(): void {
    this.$programNotify.emit(this.Program!);
  }

  ProgramSectionNotify(): void {
    this.$programSectionNotify.emit(this.ProgramSection!);
  }

  ProgramSectionItemNotify(): void {
    this.$programSectionItemNotify.emit(this.ProgramSectionItem!);
  }

  ProgramSectionItemContentNotify(): void {
    this.$programSectionItemContentNotify.emit(this.ProgramSectionItemContent!);
  }

  NextStepNotify(): void {
    this.$programNextStepNotify.emit(++this.NextStepId);
  }

  BackStepNotify(): void {
    this.$programBackStepNotify.emit(++this.BackStepId);
  }

  // The buttons

  /** Offers a next button for the content of that `PSICID`; an empty label becomes the fallback. */
  setNextStep(id: number, label: string, fallback = ''): void {
    this.NextStep = { Id: id, Title: label || fallback };
  }

  setBackStep(id: number, label: string, fallback = ''): void {
    this.BackStep = { Id: id, Title: label || fallback };
  }

  removeNextStep(): void {
    this.NextStep = null;
  }

  removeBackStep(): void {
    this.BackStep = null;
  }

  isNextStep(): boolean {
    return this.NextStep !== null;
  }

  isBackStep(): boolean {
    return this.BackStep !== null;
  }

  /** Every content offers a way back. */
  isBackButtonDefaultVisible(): boolean {
    return true;
  }

  // The addresses inside a program; without what one is made of it is ""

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

  /** Where back leads from the present content, or another one: to the one before it in the item; "" from the first one. */
  backStep(from = this.ProgramSectionItemContent?.Alias): string {
    const content = this.ProgramSectionItem?.SectionItemsContentData[this.placeOfContent(from) - 1];
    return content ? this.getRouteProgramSectionItemContent(content.Alias, content.ContentAlias) : '';
  }

  /** The place of a content in the present item, or -1. */
  private placeOfContent(alias = this.ProgramSectionItemContent?.Alias): number {
    return this.ProgramSectionItem?.SectionItemsContentData.findIndex(({ Alias }) => Alias === alias) ?? -1;
  }
}

function route(...parts: (string | undefined)[]): string {
  return parts.includes(undefined) ? '' : ['program', ...parts].join('/');
}
