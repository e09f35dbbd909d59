import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DialogsService } from '../../shared/alert-dialog/dialogs.service';
import { settings } from '../../core/settings';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { LearningService } from '../learning.service';

/** Where the page of a lesson leads when it has been read: reports that, and returns to where the library was opened. */
@Component({
  selector: 'learning-complete',
  templateUrl: './learning-complete.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class LearningCompleteComponent extends PageBase {
  private readonly LearningService = inject(LearningService);
  private readonly DialogsService = inject(DialogsService);

  bLoadingLearning = true;

  override ngOnInit(): void {
    super.ngOnInit();
    this.finish();
  }

  /** Reports the lesson whose token stands in the address. */
  finish(): void {
    const token = this.route.snapshot.paramMap.get('id');
    const alias = this.ContextService.getInstallationCookie();
    if (!this.ContextService.isUserAuthenticated() || !token || !alias) this.navigate('account/login');
    else if (alias === this.ContextService.installation?.Alias) void this.complete(token);
    else this.moveTo(alias, token);
  }

  override onBackButton(): void {
    this.onTransition(false, 'library');
  }

  private async complete(token: string): Promise<void> {
    this.bLoadingLearning = true;
    const reply = await this.whileOpen(this.LearningService.CompleteLesson(token));
    if (reply.Succeeded) {
      this.LearningService.bFromComplete = true;
      this.navigate(this.LearningService.getLearningOriginCookie() ?? 'library');
    } else {
      this.bLoadingLearning = false;
      void this.DialogsService.alert(reply.ErrorMessage);
    }
  }

  /** The lesson was begun with another organisation, whose own page has to report it. */
  private moveTo(alias: string, token: string): void {
    if (!settings.webDomain || !/^[a-z\d-]+$/i.test(alias)) this.navigate('account/login');
    else location.assign(`https://${alias}.${settings.webDomain}/library/complete/${encodeURIComponent(token)}`);
  }
}
