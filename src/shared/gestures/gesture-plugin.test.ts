import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideShared } from '../provide-shared';

@Component({
  template: `
    <div (swipeleft)="heard.push('left')" (swiperight)="heard.push('right')">
      <button type="button" (click)="heard.push('click')">Next</button>
      <p (swiperight)="heard.push('inner right')">Editor</p>
      <i (pan)="heard.push('pan')" (tap)="heard.push('tap')"></i>
      <input />
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
class GesturesPage {
  heard: string[] = [];
}

describe('gestures', () => {
  // A click is swallowed only as long as the release of the finger is being handled.
  afterEach(() => new Promise((resolve) => setTimeout(resolve)));

  const drag = (on: string, x: number, y: number, milliseconds: number) => {
    TestBed.configureTestingModule({ providers: [provideShared()] });
    const fixture = TestBed.createComponent(GesturesPage);
    document.body.append(fixture.nativeElement);
    fixture.detectChanges();
    const target: HTMLElement = fixture.nativeElement.querySelector(on);
    const send = (type: string, clientX: number, clientY: number, timeStamp: number) => {
      const event = new PointerEvent(type, { clientX, clientY, isPrimary: true, bubbles: true, cancelable: true });
      target.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: timeStamp }));
    };
    send('pointerdown', 100, 100, 1000);
    send('pointermove', 100 + x, 100 + y, 1000 + milliseconds);
    send('pointerup', 100 + x, 100 + y, 1000 + milliseconds);
    target.click();
    return fixture.componentInstance.heard.join();
  };

  it.each([
    ['a swipe, without the click of its release', 'button', -50, 10, 100, 'left'],
    ['the swipe of the innermost listener', 'p', 50, 0, 100, 'inner right'],
    ['the outer swipe where the inner element has none', 'p', -50, 0, 100, 'left'],
    ['a pan, which is no swipe', 'i', 50, 0, 100, 'pan'],
    ['a tap', 'i', 2, 2, 100, 'tap'],
    ['nothing but the click when it is too slow', 'button', -50, 0, 130, 'click'],
    ['nothing but the click when it is too short', 'button', -19, 0, 10, 'click'],
    ['nothing but the click when it goes up', 'button', -50, -60, 50, 'click'],
    ['nothing in a field, where the finger moves the caret', 'input', 50, 0, 100, ''],
  ])('tells %s', (_name, on, x, y, milliseconds, heard) => {
    expect(drag(on, x, y, milliseconds)).toBe(heard);
  });
});
