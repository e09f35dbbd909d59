import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { settings } from '../../core/settings';
import { SuggestedPath } from '../../results/models/suggested-path';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { LearningService } from '../learning.service';

/** A lesson on its page of the outside learning service, in a frame. That page leads on when the person has finished it. */
@Component({
  selector: 'learning-item',
  templateUrl: './learning-item.component.html',
  styleUrl: './learning-item.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class LearningItemComponent extends PageBase {
  private readonly LearningService = inject(LearningService);
  private readonly sanitizer = inject(DomSanitizer);

  bLoadingLearning = true;
  LearningModule: SuggestedPath | null = null;
  /** The address of the frame; another one would load it anew. */
  private address: SafeResourceUrl = '';

  override ngOnInit(): void {
    super.ngOnInit();
    const { user } = this.ContextService;
    if (!user) this.navigate('account/login');
    else if (user.FirstTime) this.navigate('questionnaire-intro');
    // The page stays when a link names another lesson.
    else this.untilLeft(this.route.paramMap.subscribe(() => void this.load()));
  }

  async load(): Promise<void> {
    this.bLoadingLearning = true;
    this.onTransitionReset();
    await this.fetch(this.LearningService.GetLearningModule(this.route.snapshot.paramMap.get('id') ?? ''));
    this.ContextService.setInstallationCookie();
    this.LearningService.setLearningOriginCookie();
    this.LearningModule = this.LearningService.currentCourse;
    const page = settings.lessonPages + encodeURIComponent(this.LearningModule?.PathShare ?? '');
    this.address = this.sanitizer.bypassSecurityTrustResourceUrl(page);
    this.bLoadingLearning = false;
    this.onAnimationIntro();
  }

  override onBackButton(): void {
    this.onTransition(false, this.getLearningPath());
  }

  isLoadingLearning(): boolean {
    return this.bLoadingLearning;
  }

  getLearningTitle(): string {
    return this.isLoadingLearning() ? 'Loading...' : (this.LearningModule?.Title ?? '');
  }

  /** Where the way back leads. */
  getLearningPath(): string {
    return this.LearningService.LearningOrigin || 'library';
  }

  getUsername(): string {
    const { FirstName = '', LastName = '' } = this.ContextService.user ?? {};
    return `${FirstName} ${LastName}`;
  }

  getLearningModule(): SafeResourceUrl {
    return this.address;
  }
}
