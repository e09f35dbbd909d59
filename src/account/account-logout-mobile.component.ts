import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoachPoses } from '../core/constants/enums';
import { AccountPageBase } from './account-page-base';

/** Signs out as soon as it opens, which leads to the coach's conversation. */
@Component({
  selector: 'account-logout-mobile',
  template: `<div class="loader" role="status"><span class="spinner"></span><span class="unseen">Signing out</span></div>`,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountLogoutMobileComponent extends AccountPageBase {
  override ngOnInit(): void {
    super.ngOnInit();
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
    this.AppNavigatorService.setButtons(false, false);
    if (this.ContextService.isUserAuthenticated()) void this.signOut();
    else this.navigate('platform');
  }

  protected override async signOut(): Promise<void> {
    const reply = await this.whileOpen(this.ContextService.Logout());
    if (!reply.Succeeded) await this.leaveWithError(reply.ErrorMessage);
  }
}
