import { ChangeDetectionStrategy, Component, Input, numberAttribute } from '@angular/core';

/**
 * The scene behind a page: stars, moon and hills at night, and on a light page the sky of the hour.
 * It stands first in the page's step container and takes its time of night from that container's class.
 */
@Component({
  selector: 'platform-background',
  templateUrl: './partials/platform-background.html',
  host: {
    'aria-hidden': 'true',
    '[class]': 'partOfDay',
    '[style.--dawn]': 'progress',
  },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlatformBackgroundComponent {
  /** How far the person has come, 0 to 1: the night sky brightens towards sunrise. Absent: as the page's class says. */
  @Input({ transform: (value: unknown) => (value == null ? null : numberAttribute(value, 0)) })
  progress: number | null = null;

  protected get partOfDay(): string {
    const hour = new Date().getHours();
    if (hour < 5 || hour >= 21) return 'at-night';
    if (hour < 12) return 'in-the-morning';
    return hour < 18 ? 'in-the-afternoon' : 'in-the-evening';
  }
}
