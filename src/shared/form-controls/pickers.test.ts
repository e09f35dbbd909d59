import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { DatePickerModel } from '../../core/models/chat/date-picker-model';
import { createScale } from '../../core/models/chat/scale-model';
import { DurationPickerModel } from '../../core/models/duration-picker-model';
import { SelectOption } from '../../core/models/select-option';
import { TimePickerModel } from '../../core/models/time-picker-model';
import { DeviceService } from '../../core/services/device.service';
import { TimeService } from '../../core/services/time.service';
import { provideApp } from '../../testing/providers';
import { Gesture } from '../gestures/gesture';
import { SharedModule } from '../shared.module';
import { FormControls } from './form-controls';
import { VnSliderComponent } from './vn-slider.component';

@Component({
  template: `
    <vn-select label="Height" [options]="heights" [(ngModel)]="height" (picked)="heard.push('picked')" />
    <vn-time [minutes]="fifths" [(ngModel)]="bedTime" (ngModelChange)="heard.push(bedTime.TimeFormat)" />
    <vn-duration [(ngModel)]="awake" (ngModelChange)="heard.push(awake.MinutesAsleep)" />
    <vn-birth-date [rows]="true" [(ngModel)]="birth" (partChange)="heard.push($event)" />
  `,
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
class Form {
  heights = [new SelectOption("2'11", 88.9), new SelectOption("3'0", 91.44)];
  fifths = TestBed.inject(TimeService).MinutesOptions;
  height?: number;
  bedTime = Object.assign(new TimePickerModel(), { Hours: 10, Minutes: 32, Period: 1 });
  awake = Object.assign(new DurationPickerModel(), { Minutes: 40 });
  birth = new DatePickerModel();
  heard: unknown[] = [];
}

describe('lists in a form', () => {
  let form: ComponentFixture<Form>;
  const lists = (name: string) => [...form.nativeElement.querySelectorAll(`${name} select`)] as HTMLSelectElement[];

  beforeEach(async () => {
    TestBed.configureTestingModule({ providers: provideApp() });
    form = TestBed.createComponent(Form);
    form.detectChanges();
    await form.whenStable();
    form.detectChanges();
  });

  function choose(list: HTMLSelectElement, text: string): void {
    list.selectedIndex = [...list.options].findIndex((option) => option.text === text);
    list.dispatchEvent(new Event('change'));
    form.detectChanges();
  }

  it('give the value of the chosen option as it is', () => {
    const [height] = lists('vn-select');
    expect(height.selectedOptions[0].text).toBe('Height');
    choose(height, "3'0");
    expect(form.componentInstance).toMatchObject({ height: 91.44, heard: ['picked'] });
    height.dispatchEvent(new KeyboardEvent('keydown', { key: '2' }));
    choose(height, "2'11");
    expect(form.componentInstance).toMatchObject({ height: 88.9, heard: ['picked'] });
  });

  it('offer the minute that a time has, and make one time of their choices', () => {
    const [hours, minutes] = lists('vn-time');
    expect([...minutes.options].map((option) => option.text).slice(7, 10)).toEqual(['30', '32', '35']);
    choose(hours, '12');
    choose(minutes, '05');
    form.nativeElement.querySelector('vn-time button').click();
    choose(lists('vn-duration')[0], '2');
    expect(form.componentInstance.heard).toEqual(['12:32PM', '12:05PM', '12:05AM', 160]);
  });

  it('open the parts of a date one after another', () => {
    const closed = () => lists('vn-birth-date').map((list) => list.disabled);
    expect(closed()).toEqual([false, true, true]);
    choose(lists('vn-birth-date')[0], String(new Date().getFullYear() - 30));
    expect(closed()).toEqual([false, false, true]);
    TestBed.inject(TimeService).createDateOptions(2000, 2);
    choose(lists('vn-birth-date')[1], 'Feb');
    expect(closed()).toEqual([false, false, false]);
    expect(form.componentInstance).toMatchObject({ birth: { Month: 2 }, heard: ['Year', 'Month'] });
  });
});

it.each([
  [true, 40, 0],
  [true, 50 + 0.5 * 30, 1],
  [true, 50 + 5 * 30, 5],
  [true, 380, 10],
  [false, 200, undefined],
])('a slider on an iPhone (%s) takes a touch at %i px as %s', (isIOS, x, value) => {
  const device = TestBed.inject(DeviceService);
  vi.spyOn(device, 'isEnabled').mockReturnValue(true);
  vi.spyOn(device, 'isIOS').mockReturnValue(isIOS);
  const slider = TestBed.createComponent(VnSliderComponent).componentInstance;
  slider.scale = createScale({ HighScale: 10 });
  const track = document.createElement('input');
  vi.spyOn(track, 'getBoundingClientRect').mockReturnValue({ left: 50, width: 300 } as DOMRect);
  track.addEventListener('tap', (event) => slider.onTapSlider(event));
  track.dispatchEvent(new Gesture('tap', { x, y: 0 }, 0, 0));
  expect(slider.value).toBe(value);
});
