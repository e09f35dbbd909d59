import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';
import { VibrationService } from '../../core/services/vibration.service';
import { elements, isStill, Motion } from '../../shared/motion';
import { SharedModule } from '../../shared/shared.module';
import { ThoughtDestroyerContentConfig } from '../models/thought-destroyer';
import { ProgramContentPageBase } from '../program-content-page-base';
import { Surroundings } from '../../shared/surroundings';
import { ThoughtDestroyerService } from './thought-destroyer.service';
import { fadeText, Farewell, Farewells, Tween } from './thought-farewells';

/** Counts down and has a thought destroyed, letter by letter. */
@Component({
  selector: 'thought-destroyer-destroy',
  templateUrl: './thought-destroyer-destroy.component.html',
  styleUrl: './thought-destroyer-destroy.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ThoughtDestroyerDestroyComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);
  private readonly VibrationService = inject(VibrationService);
  private readonly ThoughtDestroyerService = inject(ThoughtDestroyerService);
  private readonly scene = new Motion();
  private readonly surroundings = new Surroundings(['actionBar', 'clouds', 'horizon-line', 'glow', 'account-header']);

  ThoughtDestroyer: ThoughtDestroyerContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    const thought: ThoughtDestroyerContentConfig | null = this.content.ConfigData;
    this.ThoughtDestroyer = thought;
    if (!thought) return;
    thought.restart(this.ThoughtDestroyerService.takeChosen() || thought.DisplayMode);
    this.offerNext('Next');
    void this.onInitThoughtDestroyer();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.scene.cancel();
    this.surroundings.release();
  }

  isExploding(): boolean {
    return !!this.ThoughtDestroyer?.Exploding;
  }

  isExploded(): boolean {
    return !!this.ThoughtDestroyer?.Exploded;
  }

  async onInitThoughtDestroyer(): Promise<void> {
    const thought = this.ThoughtDestroyer!;
    await this.busy(async () => {
      this.surroundings.show(false);
      for (; thought.Counter > 0; thought.Counter--) await this.pause(1000);
      thought.Exploding = true;
      const farewell = Farewells[thought.DisplayMode];
      if (farewell) await this.play((isStill() ? fadeText : farewell)(thought.letters));
    });
    this.onDestroyEnd();
  }

  onDestroyEnd(): void {
    if (this.VibrationService.isEnabled()) this.VibrationService.vibrate(1000);
    this.ThoughtDestroyer!.Exploded = true;
    this.surroundings.show(true);
    this.onNextStep();
  }

  private play({ length, tweens, sounds }: Farewell): Promise<void> {
    for (const tween of tweens) {
      this.later(tween.at, () => void this.scene.play(this.find(tween.who), tween.to, tween));
    }
    for (const [at, name] of sounds) this.later(at, () => this.playSound(name));
    return this.pause(length);
  }

  private find(who: Tween['who']): HTMLElement[] {
    if (typeof who === 'string') return elements(who);
    return who.map(({ Id }) => document.getElementById(`thought-destoryer-item-${Id}`)).filter((element) => element !== null);
  }

  /** A sound that can't be played isn't missed. */
  private playSound(name: string): void {
    const sound = new Audio(this.AssetService.getAsset('thought-destroyer', `${name}.mp3`));
    sound.onloadedmetadata = () => void sound.play()?.catch(() => undefined);
  }
}
