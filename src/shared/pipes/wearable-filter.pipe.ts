import { inject, Pipe, PipeTransform } from '@angular/core';
import { ContextService } from '../../core/services/context.service';

/** Keeps the sleep trackers whose name holds the search word, and reports words that find none. */
@Pipe({ name: 'wearableFilter', pure: true })
export class WearableFilterPipe implements PipeTransform {
  private readonly ContextService = inject(ContextService);

  transform<T extends { name: string }>(providers: T[], filter?: { name?: string | null } | null): T[] {
    const keyword = filter?.name;
    if (!providers || !keyword) return providers;
    const found = providers.filter(({ name }) => name.toLowerCase().includes(keyword.toLowerCase()));
    if (!found.length) {
      this.ContextService.track('Wearable Keyword Search No Matches', 'Help', 'submit', 1, { Keyword: keyword });
    }
    return found;
  }
}
