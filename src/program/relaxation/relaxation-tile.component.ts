import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { RelaxationTrack } from '../models/relaxation';

/** A sound or an exercise to choose, on its picture: `<relaxation-tile [track]="track" (chosen)="onClickRelaxation(track)" />` */
@Component({
  selector: 'relaxation-tile',
  template: `
    <button type="button" [style]="getPicture()" (click)="chosen.emit()">
      <span>{{ track.Title }}</span>
    </button>
  `,
  styleUrl: './relaxation-tile.component.css',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RelaxationTileComponent {
  private readonly AssetService = inject(AssetService);

  @Input({ required: true }) track!: RelaxationTrack;
  @Output() readonly chosen = new EventEmitter<void>();

  protected getPicture(): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx('meditations/thumbs', `${this.track.MediaName}.jpg`), this.track);
  }
}
