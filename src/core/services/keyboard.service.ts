import { inject, Injectable } from '@angular/core';
import { plugin } from '../plugin';
import { ContextService } from './context.service';

/** What the phone's keyboard plugin may offer; not every version has all of it. */
type KeyboardPlugin = Partial<{
  hide(): void;
  hideFormAccessoryBar(hidden: boolean): void;
  disableScrollingInShrinkView(disabled: boolean): void;
  setResizeMode(mode: string): void;
}>;

/** The phone's keyboard. */
@Injectable({ providedIn: 'root' })
export class KeyboardService {
  private readonly ContextService = inject(ContextService);

  constructor() {
    this.disableScrollingInShrinkView(false);
    this.hideFormAccessoryBar(false);
  }

  /** Some browsers have a `Keyboard` of their own, which can't hide anything. */
  isEnabled(): boolean {
    return !!plugin('Keyboard.hide') && this.ContextService.DeviceMode === 1;
  }

  hide(): void {
    this.keyboard?.hide?.();
  }

  /** Whether the bar above the keyboard is left out. */
  hideFormAccessoryBar(hidden: boolean): void {
    this.keyboard?.hideFormAccessoryBar?.(hidden);
  }

  /** Whether the page stays put while the keyboard makes it smaller. */
  disableScrollingInShrinkView(disabled: boolean): void {
    this.keyboard?.disableScrollingInShrinkView?.(disabled);
  }

  /** What gets smaller when the keyboard opens: "native" for the whole view, "body" for the page. */
  setResizeMode(mode: string): void {
    this.keyboard?.setResizeMode?.(mode);
  }

  private get keyboard(): KeyboardPlugin | undefined {
    return this.isEnabled() ? plugin('Keyboard') : undefined;
  }
}
