import { Injectable } from '@angular/core';

/** The shell's plugin that lays a second native view over the app. */
interface MultiViewPlugin {
  loadView(...options: unknown[]): void;
  dismissView(): void;
}

function plugin(): MultiViewPlugin | undefined {
  return (globalThis as { MultiView?: MultiViewPlugin }).MultiView;
}

/** Shows and dismisses a second native view over the app. */
@Injectable({ providedIn: 'root' })
export class MultiViewService {
  isEnabled(): boolean {
    return !!plugin();
  }

  /** Hands its four arguments to the plugin as they come. */
  loadView(first?: unknown, second?: unknown, third?: unknown, fourth?: unknown): void {
    plugin()?.loadView(first, second, third, fourth);
  }

  dismissView(): void {
    plugin()?.dismissView();
  }
}
