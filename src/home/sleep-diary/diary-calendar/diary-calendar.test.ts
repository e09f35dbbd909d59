import { TestBed } from '@angular/core/testing';
import { provideApp } from '../../../testing/providers';
import { getTwoWeeks } from '../diary-weeks';
import { DiaryCalendarComponent } from './diary-calendar.component';

it('stays at the week that was leafed to when older ones are added, where the browser moves on, and until the next day', async () => {
  TestBed.configureTestingModule({ providers: provideApp() });
  const fixture = TestBed.createComponent(DiaryCalendarComponent);
  const { componentRef, componentInstance, nativeElement } = fixture;
  const weeks = getTwoWeeks('2024-02-20');
  componentRef.setInput('weeks', weeks);
  componentRef.setInput('checkins', new Map());
  fixture.detectChanges();
  const container: HTMLElement = nativeElement.querySelector('#weeks-container');
  Object.defineProperty(container, 'clientWidth', { value: 390 });
  componentInstance.olderWanted.subscribe(() => {
    componentRef.setInput('weeks', [...getTwoWeeks('2024-02-06'), ...weeks]);
    container.scrollLeft -= 2 * 390;
  });

  nativeElement.querySelector('button').click();
  fixture.detectChanges();
  await fixture.whenStable();
  expect([container.children.length, container.scrollLeft]).toEqual([4, -390]);

  componentRef.setInput('weeks', getTwoWeeks('2024-02-21'));
  fixture.detectChanges();
  expect(container.scrollLeft).toBeCloseTo(0);
});
