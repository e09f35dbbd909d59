import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { DialogsService } from '../shared/alert-dialog/dialogs.service';
import { PageLife } from '../shared/page-life';
import { ProgramService } from './program.service';

/** The start of a program: it leads to where the person stands in it. */
@Component({
  selector: 'program-landing',
  template: '<div class="loader" role="status"><span class="spinner"></span><span class="unseen">Loading your place</span></div>',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramLandingComponent extends PageLife implements OnInit {
  private readonly ProgramService = inject(ProgramService);
  private readonly DialogsService = inject(DialogsService);

  ngOnInit(): void {
    this.untilLeft(this.ProgramService.$programNotify.subscribe(() => void this.openCurrent()));
    this.ProgramService.ProgramSectionReset();
    if (this.ProgramService.isProgramActive()) void this.openCurrent();
  }

  private async openCurrent(): Promise<void> {
    const reply = await this.whileOpen(this.ProgramService.GetProgramCurrentContent());
    if (reply.Succeeded && reply.Data && !this.leadsBack(reply.Data)) return this.navigate(reply.Data);
    const message = 'There was a problem getting your program content. Please try again in a few moments.';
    await this.whileOpen(this.DialogsService.alert(message, 'Oh dear!'));
    this.navigate('home');
  }

  /** Whether a route of this program names none of its sections: it would lead here again, and for ever. */
  private leadsBack(route: string): boolean {
    const [, program, section = ''] = route.replace(/^\//, '').split('/');
    return this.ProgramService.isProgramMatch(program) && !this.ProgramService.getProgramSection(section);
  }
}
