import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { Router } from '@angular/router';
import { AccountStatuses, UserVersions } from '../core/constants/enums';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';

/** The entry: it shows nothing but a spinner and leads everybody to where they belong now. */
@Component({
  selector: 'platform-mobile',
  template: `
    <div class="stepContainer night">
      <div class="loader" role="status"><span class="spinner"></span><span class="unseen">Loading</span></div>
    </div>
  `,
  styles: '.loader { height: 100%; }',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlatformMobileComponent implements OnInit {
  private readonly ContextService = inject(ContextService);
  private readonly router = inject(Router);

  ngOnInit(): void {
    const user = this.ContextService.user;
    if (user) this.handleAccess(user);
    else this.handleFirstTime();
  }

  handleFirstTime(): void {
    this.open(this.ContextService.FirstTime ? 'intro/0' : 'onboard');
  }

  handleAccess(user: User): void {
    if (user.UserVersion !== undefined && user.UserVersion < UserVersions.v5) this.migrate(user);

    const installation = this.ContextService.installation;
    const waits =
      installation?.EmbargoPlatform || installation?.QuestionnaireClosure || !this.ContextService.hasChallengeStarted();
    if (user.Status !== AccountStatuses.VERIFIED) this.open('onboard');
    else if (waits) this.open('embargo');
    else this.open(user.Onboarded && user.Questionnaire ? 'home' : 'onboard');
  }

  /** People from before the present assessment take it anew. */
  private migrate(user: User): void {
    user.Onboarded = user.Questionnaire = user.NextSteps = false;
    user.FirstTime = true;
    void this.ContextService.MigrateUser(false);
    user.UserVersion = UserVersions.v5;
  }

  private open(address: string): void {
    void this.router.navigateByUrl(address);
  }
}
