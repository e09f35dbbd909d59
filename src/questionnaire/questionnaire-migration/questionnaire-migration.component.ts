import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UserVersions } from '../../core/constants/enums';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { QuestionnaireFrameComponent } from '../questionnaire-frame/questionnaire-frame.component';

/** Takes somebody from an older program to this one, where they begin anew. */
@Component({
  selector: 'questionnaire-migration',
  templateUrl: './questionnaire-migration.component.html',
  imports: [SharedModule, QuestionnaireFrameComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class QuestionnaireMigrationComponent extends PageBase {
  /** The offer stands, and no request is under way. */
  bReady = false;

  override ngOnInit(): void {
    super.ngOnInit();
    const { user } = this.ContextService;
    if (!user) {
      this.navigate('platform');
      return;
    }
    this.bReady = true;
    if (user.FirstTime) void this.handleMigration();
    else this.onAnimationIntro();
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  override onBackButton(): void {
    void this.signOut();
  }

  override onNextButton(): void {
    void this.handleMigration();
  }

  /** The first screen takes them further: it knows what the present version asks for. */
  async handleMigration(): Promise<void> {
    const { user } = this.ContextService;
    if (!this.bReady || !user) return;
    this.bReady = false;
    const { Succeeded } = await this.busy(() => this.whileOpen(this.ContextService.MigrateUser(false)));
    if (Succeeded) {
      user.UserVersion = UserVersions.CURRENT;
      user.FirstTime = true;
      this.onTransition(true, 'platform');
    } else {
      this.bReady = true;
      this.ContextService.setError('Hmmm...something went wrong.');
      this.onAnimationIntro();
    }
  }
}
