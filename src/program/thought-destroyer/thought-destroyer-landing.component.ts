import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ThoughtDestroyerModes } from '../../core/constants/enums';
import { SharedModule } from '../../shared/shared.module';
import { ThoughtDestroyerContentConfig } from '../models/thought-destroyer';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ThoughtDestroyerService } from './thought-destroyer.service';

/** The contents of the item that ask for a thought and that destroy it. */
const QUIZ = ['step-4', 'quiz/thought-destroyer/thought-destroyer-item'] as const;
const DESTROY = ['step-5', 'tool/thought-destroyer/destroy'] as const;

/** The thought is gone; there may be another one, or another way. */
@Component({
  selector: 'thought-destroyer-landing',
  templateUrl: './thought-destroyer-landing.component.html',
  styleUrl: './thought-destroyer-landing.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ThoughtDestroyerLandingComponent extends ProgramContentPageBase {
  private readonly ThoughtDestroyerService = inject(ThoughtDestroyerService);
  protected readonly methods = [
    { title: 'Release', icon: 'release.svg', mode: ThoughtDestroyerModes.RELEASE },
    { title: 'Play', icon: 'play.svg', mode: ThoughtDestroyerModes.PLAY },
    { title: 'Explode', icon: 'explode.svg', mode: ThoughtDestroyerModes.DESTROY },
    { title: 'Vaporise', icon: 'vaporise.svg', mode: ThoughtDestroyerModes.VAPORISE },
    { title: 'Kick away', icon: 'kick.svg', mode: ThoughtDestroyerModes.KICKAWAY },
  ];

  ThoughtDestroyer: ThoughtDestroyerContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ThoughtDestroyer = this.content.ConfigData;
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  /** Before this page, the thought was destroyed. */
  override onBackStep(): void {
    this.onBack();
  }

  /** Asks for another thought. */
  onBack(): void {
    this.onTransition(false, this.ProgramService.getRouteProgramSectionItemContent(...QUIZ));
  }

  /** Has the same thought destroyed again. That works just as well when the server can't keep the choice. */
  async onClickMethod(mode: ThoughtDestroyerModes): Promise<void> {
    if (this.bLoading) return;
    const held: ThoughtDestroyerContentConfig | null = this.ProgramService.getProgramSectionItemContent(DESTROY[0])?.ConfigData;
    for (const thought of [this.ThoughtDestroyer, held]) thought?.restart(mode);
    this.bLoading = true;
    await this.whileOpen(this.ThoughtDestroyerService.SetDisplayMode(mode));
    this.bLoading = false;
    this.onTransition(false, this.ProgramService.getRouteProgramSectionItemContent(...DESTROY));
  }
}
