import { inject, Pipe, PipeTransform } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ContextService } from '../../core/services/context.service';

/** Keeps the sleep trackers whose name holds the search word, and reports words that find none. */
@Pipe({ name: 'wearableFilter' })
export class WearableFilterPipe implements PipeTransform {
  private readonly ContextService = inject(ContextService);

  transform<T extends { name: string }>(providers: T[], filter?: { name?: string | null } | null): T[] {
    const keyword = filter?.name;
    if (!providers || !keyword) return providers;
    const found = providers.filter(({ name }) => name.toLowerCase().includes(keyword.toLowerCase()));
    if (!found.length) {
      const event = TrackEvents.WEARABLE_KEYWORD_SEARCH_NO_MATCHES;
      this.ContextService.track(event, TrackCategories.HELP, TrackActions.SUBMIT, 1, { Keyword: keyword });
    }
    return found;
  }
}
