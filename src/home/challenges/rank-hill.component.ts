import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { LeaderboardRank } from '../models/challenge-leaderboard';

/** The way up the hill, as a curve from the foot to the flag. */
const [FOOT, BEND, TOP] = [
  [14, 72],
  [84, 70],
  [122, 26],
];

/** A place on a board as a place on a hill: first is at the flag. The numbers stand beside it. */
@Component({
  selector: 'rank-hill',
  template: `
    <svg viewBox="0 0 150 84" aria-hidden="true">
      <path class="far" d="M0 84V58c22-18 44-14 62 2s40 14 88-26v50z" />
      <path class="near" d="M0 84v-8c20-4 62 0 84-8s30-36 40-38 18 18 26 22v32z" />
      <path class="way" d="M14 72Q84 70 122 26" />
      <path class="flag" d="M122 27V6l15 6-15 6" />
      <circle class="glow" r="11" [attr.cx]="x" [attr.cy]="y" />
      <circle class="moon" r="6.5" [attr.cx]="x" [attr.cy]="y" />
    </svg>
  `,
  styleUrl: './rank-hill.component.css',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RankHillComponent {
  @Input({ required: true }) place!: LeaderboardRank;

  protected get x(): number {
    return this.along(0);
  }

  protected get y(): number {
    return this.along(1);
  }

  /** How far up the person is: 0 last, 1 first. */
  private get height(): number {
    const { Pool, Rank } = this.place;
    return Pool > 1 ? Math.min(Math.max((Pool - Rank) / (Pool - 1), 0), 1) : 1;
  }

  private along(axis: number): number {
    const t = this.height;
    return (1 - t) ** 2 * FOOT[axis] + 2 * t * (1 - t) * BEND[axis] + t ** 2 * TOP[axis];
  }
}
