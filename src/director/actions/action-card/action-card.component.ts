import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { AssetService } from '../../../core/services/asset.service';
import { VnIconComponent } from '../../../shared/icon/vn-icon.component';
import { HomeAction } from '../home-action';

/** The icon and the word for each kind of action. */
const TYPES: Record<number, { icon: string; label: string }> = {
  1: { icon: 'action-text.svg', label: 'Text' },
  2: { icon: 'action-quiz.svg', label: 'Quiz' },
  3: { icon: 'action-audio.svg', label: 'Audio' },
  4: { icon: 'action-workbook.svg', label: 'Workbook' },
};

/** A suggested action: a tap follows it, a swipe to the left dismisses it. */
@Component({
  selector: 'action-card',
  templateUrl: './action-card.component.html',
  styleUrl: './action-card.component.css',
  imports: [VnIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ActionCardComponent {
  protected readonly AssetService = inject(AssetService);

  @Input({ required: true }) action!: HomeAction;
  @Input() completed = false;
  /** It was tapped, and the server hears of it. */
  @Input() following = false;
  /** What the action is about stands in place of its kind. */
  @Input() described = false;
  @Output() readonly follow = new EventEmitter<void>();
  @Output() readonly dismiss = new EventEmitter<void>();

  protected get type(): { icon: string; label: string } | undefined {
    return TYPES[this.action.Type];
  }
}
