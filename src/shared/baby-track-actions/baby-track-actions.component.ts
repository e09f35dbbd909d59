import { Dialog, DialogRef } from '@angular/cdk/dialog';
import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output, TemplateRef, ViewChild } from '@angular/core';
import { SharedBasics } from '../shared-basics';

/** The buttons of a tracker: enter by hand or with the timer, then edit, save or start again. */
@Component({
  selector: 'baby-track-actions',
  templateUrl: './baby-track-actions.component.html',
  imports: [SharedBasics],
  host: { style: 'display: grid; gap: 12px' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class BabyTrackActionsComponent {
  /** The tracker has something to save. */
  @Input() active = false;
  @Input() paused = false;
  /** The entry is made by hand, without the timer. */
  @Input() manual = false;
  @Input() trackType = '';
  @Input() noTimer = false;
  /** An entry of before is being changed. */
  @Input() updateMode = false;

  @Output() readonly manualClicked = new EventEmitter<boolean>();
  @Output() readonly timerClicked = new EventEmitter<boolean>();
  @Output() readonly editClicked = new EventEmitter<boolean>();
  @Output() readonly saveClicked = new EventEmitter<boolean>();
  @Output() readonly resetClicked = new EventEmitter<boolean>();
  @Output() readonly deleteClicked = new EventEmitter<boolean>();

  @ViewChild('resetTrackerModal') private readonly resetTrackerModal!: TemplateRef<unknown>;
  private readonly dialogs = inject(Dialog);
  private resetDialog: DialogRef | null = null;

  onClickActionManual(): void {
    this.manualClicked.emit(true);
  }

  onClickActionTimer(): void {
    this.timerClicked.emit(true);
  }

  onClickActionEdit(): void {
    this.editClicked.emit(true);
  }

  onClickActionSave(): void {
    this.saveClicked.emit(true);
  }

  onClickActionReset(): void {
    this.resetDialog = this.dialogs.open(this.resetTrackerModal, {
      id: 'resetTrackerModal',
      ariaLabelledBy: 'reset-tracker',
      autoFocus: 'first-heading',
    });
  }

  onClickConfirmActionReset(): void {
    this.resetDialog?.close();
    this.resetClicked.emit(true);
  }

  protected onClickCancel(): void {
    this.resetDialog?.close();
  }
}
