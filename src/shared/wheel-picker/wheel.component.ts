import {
  AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
} from '@angular/core';

/** How far the keys turn a wheel. */
const STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -10,
  PageDown: 10,
  Home: -Infinity,
  End: Infinity,
};

/** One list of texts that is turned like a wheel, by finger, mouse or keys. The text in the middle is the chosen one. */
@Component({
  selector: 'wheel-list',
  templateUrl: './wheel.component.html',
  styleUrl: './wheel.css',
  host: {
    role: 'listbox',
    tabindex: '0',
    '[attr.aria-activedescendant]': 'name + index',
    '(pointerdown)': 'isTurned = true',
    '(wheel)': 'isTurned = true',
    '(scroll)': 'onScroll()',
    '(click)': 'onClick($event)',
    '(keydown)': 'onKey($event)',
  },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class WheelComponent implements AfterViewInit {
  /** The start of its texts' ids. */
  @Input({ required: true }) name = '';
  @Input({ required: true }) values: string[] = [];
  @Input({ required: true }) index = 0;
  @Output() readonly indexChange = new EventEmitter<number>();

  /** A finger or the mouse moves the list. A screen reader moves it too, to the texts that it reads, and chooses none. */
  protected isTurned = false;
  private readonly list = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  ngAfterViewInit(): void {
    this.turnTo(this.index);
  }

  onScroll(): void {
    const row = this.list.firstElementChild?.clientHeight;
    if (row && this.isTurned) this.choose(Math.round(this.list.scrollTop / row));
  }

  onClick(event: Event): void {
    this.isTurned = false;
    const index = [...this.list.children].indexOf(event.target as Element);
    if (index >= 0) this.turnTo(index);
  }

  onKey(event: KeyboardEvent): void {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    this.turnTo(this.index + step);
  }

  private turnTo(index: number): void {
    const target = Math.min(Math.max(index, 0), this.values.length - 1);
    this.choose(target);
    this.list.scrollTop = target * (this.list.firstElementChild?.clientHeight ?? 0);
  }

  private choose(index: number): void {
    if (index === this.index) return;
    this.index = index;
    this.indexChange.emit(index);
  }
}
