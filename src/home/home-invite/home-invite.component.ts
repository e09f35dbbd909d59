import { A11yModule } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, ChangeDetectorRef, Component, ElementRef, inject, OnDestroy, ViewChild } from '@angular/core';
import { Router } from '@angular/router';
import { ContextService } from '../../core/services/context.service';
import { Motion } from '../../shared/motion';
import { VnIconComponent } from '../../shared/icon/vn-icon.component';

const BELOW = { opacity: 0, bottom: '-100%' };
const RISEN = { opacity: 1, bottom: '0%' };

/** The dialog that rises over the home screen and asks to share the app. Nothing else moves while it is open. */
@Component({
  selector: 'home-invite',
  templateUrl: './home-invite.component.html',
  styleUrl: './home-invite.component.css',
  imports: [A11yModule, VnIconComponent],
  host: { '(document:backbutton)': 'onBackButton()' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeInviteComponent implements OnDestroy {
  private readonly ContextService = inject(ContextService);
  private readonly router = inject(Router);
  private readonly cdRef = inject(ChangeDetectorRef);
  private readonly motion = new Motion();

  @ViewChild('sheet') private sheet!: ElementRef<HTMLElement>;
  bOpen = false;
  private endBusy: (() => void) | undefined;

  ngOnDestroy(): void {
    this.motion.cancel();
    this.endBusy?.();
  }

  /** Lets the dialog rise, unless something else is moving. */
  open(): void {
    if (this.ContextService.isDisableNavigation()) return;
    this.endBusy = this.ContextService.keepBusy();
    this.bOpen = true;
    this.cdRef.detectChanges();
    void this.motion.play([this.sheet.nativeElement], RISEN, { duration: 1000 });
  }

  onBackButton(): void {
    if (this.bOpen) void this.closeInviteView();
  }

  async closeInviteView(): Promise<void> {
    await this.motion.play([this.sheet.nativeElement], BELOW, { duration: 500 });
    this.bOpen = false;
    this.endBusy?.();
  }

  /** Leads to the invitation form of the you page. */
  goToInviteViewPage(): void {
    void this.router.navigateByUrl('/you#invite-view');
  }
}
