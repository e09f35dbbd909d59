import { ChangeDetectionStrategy, Component, Input, numberAttribute } from '@angular/core';
import { partOfDay } from '../../core/dates';

/**
 * The scene behind a page: stars, moon and hills at night, and on a light page the sky of the hour.
 * It stands first in the page's step container and takes its time of night from that container's class.
 */
@Component({
  selector: 'platform-background',
  templateUrl: './platform-background.component.html',
  host: {
    'aria-hidden': 'true',
    '[class]': 'sky',
    '[style.--dawn]': 'progress',
  },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlatformBackgroundComponent {
  /** How far the person has come, 0 to 1: the night sky brightens towards sunrise. Absent: as the page's class says. */
  @Input({ transform: (value: unknown) => (value == null ? null : numberAttribute(value, 0)) })
  progress: number | null = null;

  protected get sky(): string {
    return `${partOfDay(new Date())}-sky`;
  }
}
