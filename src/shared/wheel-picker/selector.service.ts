import { Dialog } from '@angular/cdk/dialog';
import { createGlobalPositionStrategy } from '@angular/cdk/overlay';
import { inject, Injectable, Injector } from '@angular/core';
import { readTime, twoDigits, writeTimecode } from '../../core/time-text';
import { WheelPickerConfig } from './wheel-picker-config';
import { WheelPickerComponent } from './wheel-picker.component';

/** A time as it was picked: on a 24-hour clock, and as a text such as "19:45". */
interface PickedTime {
  hours: number;
  minutes: number;
  isoTime: string;
}

const DEFAULTS: Partial<WheelPickerConfig> = {
  confirmText: 'Done',
  cancelText: 'Cancel',
  confirmColor: '#388e3c',
  cancelColor: '#d32f2f',
};

/** Lets the person turn wheels to a time, a duration or anything else made of a few lists. */
@Injectable({ providedIn: 'root' })
export class SelectorService {
  private readonly Dialog = inject(Dialog);
  private readonly Injector = inject(Injector);

  /** The wheels of a 12-hour clock. */
  readonly timePickerWheels = [
    Array.from({ length: 12 }, (_, hour) => String(hour + 1)),
    Array.from({ length: 60 }, (_, minute) => twoDigits(minute)),
    ['am', 'pm'],
  ];

  show(config: WheelPickerConfig): void {
    const data = { ...DEFAULTS, ...config };
    const picker = this.Dialog.open<number[]>(WheelPickerComponent, {
      data,
      positionStrategy: createGlobalPositionStrategy(this.Injector).centerHorizontally().bottom(),
      ...(data.title ? { ariaLabelledBy: 'wheel-picker-title' } : { ariaLabel: data.confirmText }),
    });
    picker.closed.subscribe((indexes) => {
      if (indexes) data.callback?.(indexes, indexes.map((index, place) => data.wheels[place][index]));
    });
  }

  showTimePicker(config: Omit<WheelPickerConfig, 'wheels'>): void {
    this.show({ labels: ['Hour', 'Minute', 'Morning or afternoon'], ...config, wheels: this.timePickerWheels });
  }

  /** Reads what the wheels of a clock were turned to. */
  extractTimeFromPicker([hour, minute, period]: string[]): PickedTime {
    const time = readTime(`${hour}:${minute}${period}`);
    return { hours: Math.floor(time / 60), minutes: time % 60, isoTime: writeTimecode(time) };
  }
}
