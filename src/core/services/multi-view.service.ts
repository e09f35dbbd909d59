import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** The shell's plugin that lays a second native view over the app. */
interface MultiViewPlugin {
  loadView(...options: unknown[]): void;
  dismissView(): void;
}

/** Shows and dismisses a second native view over the app. */
@Injectable({ providedIn: 'root' })
export class MultiViewService {
  isEnabled(): boolean {
    return !!this.multiView;
  }

  /** Hands its four arguments to the plugin as they come. */
  loadView(first?: unknown, second?: unknown, third?: unknown, fourth?: unknown): void {
    this.multiView?.loadView(first, second, third, fourth);
  }

  dismissView(): void {
    this.multiView?.dismissView();
  }

  private get multiView(): MultiViewPlugin | undefined {
    return plugin('MultiView');
  }
}
