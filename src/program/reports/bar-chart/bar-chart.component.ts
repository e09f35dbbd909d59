import { ChangeDetectionStrategy, Component, Input } from '@angular/core';

interface Bar {
  Value: number | string | null;
  Label?: string;
}

/**
 * Bars with a line across them at a value that they are measured by. The latest of some `nights` stands out, or the
 * first of a `comparison`:
 *
 *     <bar-chart kind="nights" label="Mood" [bars]="metric.Data" [ceiling]="10" [line]="5" lineLabel="5" />
 */
@Component({
  selector: 'bar-chart',
  templateUrl: './bar-chart.component.html',
  styleUrl: './bar-chart.component.css',
  host: { '[class]': 'kind' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class BarChartComponent {
  @Input({ required: true }) kind!: 'nights' | 'comparison';
  /** Names the chart for those who don't see it. */
  @Input({ required: true }) label = '';
  @Input({ required: true }) bars: Bar[] = [];
  /** The value of a bar that is as high as the chart. */
  @Input({ required: true }) ceiling = 0;
  @Input({ required: true }) line = 0;
  @Input() lineLabel = '';
  /** The chart is as wide as so many bars at least. */
  @Input() places = 1;

  protected getText(): string {
    const values = this.bars.map(({ Label, Value }) => [Label, Value].filter((part) => part !== undefined).join(' '));
    return `${this.label}: ${values.join(', ')}`;
  }

  getBarStyle({ Value }: Bar, index: number): Record<string, string> {
    const width = 100 / Math.max(this.bars.length, this.places);
    return { left: `${index * width}%`, width: `${width}%`, height: this.heightOf(Number(Value)) };
  }

  getBarLineStyle(): Record<string, string> {
    return { bottom: this.heightOf(this.line) };
  }

  private heightOf(value: number): string {
    return `${this.ceiling ? (value / this.ceiling) * 100 : 0}%`;
  }
}
