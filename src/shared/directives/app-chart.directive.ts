import { Directive, ElementRef, inject, Input, OnDestroy, OnInit } from '@angular/core';
import type { Chart, ChartConfiguration, ChartDataset } from 'chart.js';
import { loadLibrary } from '../../core/libraries';
import { gradientStops } from './gradient';

/** A data set whose area may be filled with one gradient, or with one for each of its values. */
type GradientDataset = ChartDataset & { backgroundGradient?: string | string[] };

/** Draws a chart on its canvas: `<canvas app-chart [chartData]="sleepOfTheWeek"></canvas>` */
@Directive({ selector: '[app-chart]' })
export class AppChartDirective implements OnInit, OnDestroy {
  @Input() chartData!: ChartConfiguration;

  private readonly canvas = inject<ElementRef<HTMLCanvasElement>>(ElementRef).nativeElement;
  private chart?: Chart;
  private left = false;

  async ngOnInit(): Promise<void> {
    for (const dataset of this.chartData.data.datasets as GradientDataset[]) {
      const described = dataset.backgroundGradient;
      if (!described) continue;
      dataset.backgroundColor = Array.isArray(described)
        ? described.map((description) => this.gradient(description))
        : this.gradient(described);
    }
    const { Chart } = await loadLibrary('charts');
    if (!this.left) this.chart = new Chart(this.canvas, this.chartData);
  }

  ngOnDestroy(): void {
    this.left = true;
    this.chart?.destroy();
  }

  private gradient(description: string): CanvasGradient {
    const gradient = this.canvas.getContext('2d')!.createLinearGradient(0, 0, 0, this.canvas.height);
    for (const [offset, colour] of gradientStops(description)) gradient.addColorStop(offset, colour);
    return gradient;
  }
}
