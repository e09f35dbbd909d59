import { Directive } from '@angular/core';
import { WorrySafeContentConfig } from '../models/worry-safe';
import { ProgramContentPageBase } from '../program-content-page-base';

/** A safe with a worry in it. How far its door is open is kept with the worry. */
@Directive()
export abstract class WorrySafePage extends ProgramContentPageBase {
  WorrySafe: WorrySafeContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.WorrySafe = this.content.ConfigData;
    this.ProgramService.removeNextStep();
    this.onAnimationIntro();
  }

  isWorrySafeOpen(): boolean {
    return !!this.WorrySafe?.Open;
  }

  isWorrySafeDisplay(): boolean {
    return !!this.WorrySafe?.WorryDisplayed;
  }

  /** The safe as it stands there. */
  getPicture(): string {
    if (!this.isWorrySafeOpen()) return 'worry-safe-closed.svg';
    return this.isWorrySafeDisplay() ? 'worry-safe-empty.svg' : 'worry-safe-open.svg';
  }
}
