import { inject, Injectable, OnDestroy } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ContextService } from '../core/services/context.service';

/** Sends what the settings page and its panels change, one thing at a time. Meanwhile the page shows a loader, and stays. */
@Injectable()
export class SettingsRequest implements OnDestroy {
  private readonly ContextService = inject(ContextService);
  private end: (() => void) | null = null;

  ngOnDestroy(): void {
    this.end?.();
  }

  /** Gives no reply while another request runs. */
  async send<T>(request: () => Promise<ApiResponse<T>>): Promise<ApiResponse<T> | undefined> {
    const context = this.ContextService;
    if (context.Processing) return undefined;
    context.Processing = true;
    const release = context.keepBusy();
    this.end = () => {
      this.end = null;
      context.Processing = false;
      release();
    };
    try {
      return await request();
    } finally {
      this.end?.();
    }
  }
}
