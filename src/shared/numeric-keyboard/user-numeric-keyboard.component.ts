import { ChangeDetectionStrategy, Component, Input, OnInit } from '@angular/core';
import { SharedBasics } from '../shared-basics';
import { NumericKeyboardModel } from './numeric-keyboard.model';

/** A keypad on the screen, for ages, measures and times. */
@Component({
  selector: 'user-numeric-keyboard',
  templateUrl: './user-numeric-keyboard.component.html',
  styleUrl: './user-numeric-keyboard.component.css',
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class UserNumericKeyboardComponent implements OnInit {
  /** The kind of answer: "age", "height", "weight", "getUpTime", "wakeUpTimeMinutes", "fallAsleep" or "bedTime". */
  @Input() type = '';
  @Input() model = new NumericKeyboardModel();
  @Input() maxlength: number | string = 0;
  @Input() min: number | string = 0;
  @Input() max: number | string = 0;

  /** What has been typed so far. */
  workingModel = '';

  ngOnInit(): void {
    this.maxlength = Number(this.maxlength);
    this.min = Number(this.min);
    this.max = Number(this.max);
  }

  isAge(): boolean {
    return this.type === 'age';
  }

  isHeight(): boolean {
    return this.type === 'height';
  }

  isWeight(): boolean {
    return this.type === 'weight';
  }

  isGetUpTime(): boolean {
    return this.type === 'getUpTime';
  }

  isWakeUpTimeMinutes(): boolean {
    return this.type === 'wakeUpTimeMinutes';
  }

  isFallAsleep(): boolean {
    return this.type === 'fallAsleep';
  }

  isBedTime(): boolean {
    return this.type === 'bedTime';
  }

  onClickCharacter(character: string): void {
    if (this.workingModel.length > Number(this.maxlength)) return;
    this.workingModel += character;
    this.updateModel();
  }

  onClickRemoveCharacter(): void {
    this.workingModel = this.workingModel.slice(0, -1);
    this.updateModel();
  }

  /** The keypad keeps what is typed to itself; a subclass may write it into the model. */
  updateModel(): void {
    // nothing to write
  }

  /** The three keys of each row; the last row's first one depends on the kind of answer. */
  protected get rows(): string[][] {
    const sign = this.isGetUpTime() || this.isBedTime() ? ':' : this.isHeight() || this.isWeight() ? '.' : '';
    return [['1', '2', '3'], ['4', '5', '6'], ['7', '8', '9'], [sign, '0', 'remove']];
  }
}
