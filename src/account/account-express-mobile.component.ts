import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoachPoses } from '../core/constants/enums';
import { AccountPageBase } from './account-page-base';

/** Where an invitation leads: it finds the organisation and the invited person, and goes on at once. */
@Component({
  selector: 'account-express-mobile',
  template: '',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountExpressMobileComponent extends AccountPageBase {
  override ngOnInit(): void {
    super.ngOnInit();
    this.AccountMobileService.DisplayClass = 'evening';
    const { paramMap } = this.route.snapshot;
    const [alias, token] = [paramMap.get('alias'), paramMap.get('token') ?? ''];
    const { user } = this.ContextService;
    // Whoever is signed in stays so: another organisation may live on another region's servers.
    if (!alias || (user && !token)) this.navigate('platform');
    else if (!user) void this.lookUp(alias, token);
    else void this.leaveWithError(`You are signed in as ${user.FirstName}. To join as somebody else, please log out first.`);
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
  }

  override onBackButton(): void {
    // The page leaves by itself.
  }

  private async lookUp(alias: string, token: string): Promise<void> {
    const reply = await this.request(() => this.ContextMobileService.RegisterPreflight(alias, token));
    if (!reply?.Succeeded) {
      await this.leaveWithError(reply?.ErrorMessage ?? '');
      return;
    }
    this.ContextService.installation = this.ContextMobileService.installation;
    const invited = reply.Data.User;
    const { CID } = this.User;
    // Whom the device remembers has no account with another organisation.
    if (!invited && CID && CID !== this.ContextService.CID) {
      this.AccountMobileService.resetUser();
      this.User = this.AccountMobileService.User;
    }
    this.User.populateFromPreflight(invited);
    this.User.Token = invited ? token : '';
    this.User.Express = true;
    this.User.ActivationCode = true;
    this.navigate(this.User.UID ? 'account/login/password' : 'account/register-intro/start');
  }
}
