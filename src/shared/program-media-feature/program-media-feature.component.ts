import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { SharedBasics } from '../shared-basics';
import { VideoAreaComponent } from '../video/video-area.component';
import { AROUND_PROGRAMS, VideoPlayer } from '../video/video-player';

/** What the component reads of a content item. */
interface MediaFeature {
  MediaType: number;
  /** The file's name; a video's without its ending. */
  MediaName: string;
  MediaBGColor?: string;
  MediaPlacement?: string;
}

/** The headline media of a content item: an icon, a picture, a cover or a video. */
@Component({
  selector: 'program-media-feature',
  templateUrl: './program-media-feature.component.html',
  styleUrl: './program-media-feature.component.css',
  imports: [SharedBasics, VideoAreaComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramMediaFeatureComponent {
  @Input() Feature: MediaFeature | null = null;
  /** The folder of the item's media in the asset bucket, without a "/" at its end. */
  @Input() RootAssetPath = '';

  readonly AssetService = inject(AssetService);
  protected readonly pictureStyle = pictureStyle;
  protected readonly player = new VideoPlayer({ surroundings: AROUND_PROGRAMS });
}
