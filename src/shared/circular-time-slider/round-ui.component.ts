import { ChangeDetectionStrategy, Component, ElementRef, EventEmitter, inject, Output } from '@angular/core';
import { onFace, quarterAt, RoundClock } from './round-clock';

const RADIUS = 120;
const TRACK = 30;
const MIDDLE = RADIUS - TRACK / 2;
/** The drawing is larger than the ring, so that the times over its hands fit. */
const CENTRE = 160;

type HandName = 'bed' | 'wake';

/** Bed time and wake time as two hands on one clock face, with the night as the arc between them. */
@Component({
  selector: 'round-ui',
  templateUrl: './round-ui.component.html',
  styleUrl: './round-ui.component.css',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RoundUiComponent {
  /** The bed time, such as "10:30PM", after every touch. */
  @Output() readonly startTime = new EventEmitter<string>();
  /** The wake time. */
  @Output() readonly endTime = new EventEmitter<string>();
  /** The hours between them, such as "8.5". */
  @Output() readonly diff = new EventEmitter<string>();

  protected readonly clock = new RoundClock();
  protected readonly hands: { name: HandName; label: string }[] = [
    { name: 'bed', label: 'Bed time' },
    { name: 'wake', label: 'Wake time' },
  ];
  protected readonly ticks = Array.from({ length: 48 }, (_, i) => ({ angle: i * 7.5, hour: i % 4 ? null : i / 4 || 12 }));

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef);
  /** What the pointer holds: a hand, or the whole night. */
  private held: HandName | 'night' | null = null;

  constructor() {
    this.setValue('22.50, 7.00');
  }

  /** Sets bed and wake as hours of the day, such as "22.50, 7.00". Nothing is reported. */
  setValue(value: string): void {
    this.clock.setValue(value);
  }

  protected timeOf(name: HandName): string {
    return name === 'bed' ? this.clock.startTime : this.clock.endTime;
  }

  protected place(name: HandName): string {
    const { x, y } = pointAt(this.clock[name].value, MIDDLE);
    return `translate(${x} ${y})`;
  }

  /** The time stands on the outer side of its hand; beside the other hand's time where both would meet. */
  protected labelPlace(name: HandName): string {
    const own = pointAt(this.clock[name].value, MIDDLE);
    const other = pointAt(this.clock[name === 'bed' ? 'wake' : 'bed'].value, MIDDLE);
    const close = Math.abs(own.x - other.x) < 112 && Math.abs(own.y - other.y) < 42;
    const below = close ? own.y > other.y || (own.y === other.y && name === 'wake') : own.y > CENTRE + 30;
    const x = Math.min(Math.max(own.x, 40), 2 * CENTRE - 40);
    return `translate(${x} ${own.y + (below ? 36 : -36)})`;
  }

  protected arc(): string {
    const [from, to] = [this.clock.bed.value, this.clock.wake.value];
    const [start, end] = [pointAt(from, MIDDLE), pointAt(to, MIDDLE)];
    const large = onFace(to - from) > 6 ? 1 : 0;
    return `M${start.x} ${start.y}A${MIDDLE} ${MIDDLE} 0 ${large} 1 ${end.x} ${end.y}`;
  }

  protected onPress(event: PointerEvent): void {
    // A stroke that begins on the dial is never a swipe, also where it moves no hand.
    event.preventDefault();
    const hand = (event.target as Element).closest<SVGElement>('[data-hand]')?.dataset['hand'] as HandName | undefined;
    const { angle, distance } = this.polar(event);
    // In the gap after the last quarter a press means the 12.
    const at = angle > 352.5 ? 0 : quarterAt(angle);
    const onRing = distance <= RADIUS && distance >= RADIUS - TRACK;
    this.held = hand ?? (onRing && this.clock.grab(at) ? 'night' : null);
    if (!this.held) return;
    this.element.nativeElement.querySelector<SVGElement>(`[data-hand=${hand ?? 'bed'}]`)?.focus({ preventScroll: true });
    (event.currentTarget as Element).setPointerCapture(event.pointerId);
    this.report();
  }

  protected onMove(event: PointerEvent): void {
    if (!this.held) return;
    const to = quarterAt(this.polar(event).angle);
    if (this.held === 'night') this.clock.drag(to);
    else this.clock.move(this.clock[this.held], to);
    this.report();
  }

  protected onRelease(): void {
    if (this.held) this.report();
    this.held = null;
  }

  protected onKey(event: KeyboardEvent, name: HandName): void {
    const step = { ArrowRight: 0.25, ArrowUp: 0.25, ArrowLeft: -0.25, ArrowDown: -0.25, PageUp: 1, PageDown: -1 }[event.key];
    if (!step) return;
    event.preventDefault();
    this.clock.move(this.clock[name], onFace(this.clock[name].value + step));
    this.report();
  }

  private report(): void {
    this.startTime.emit(this.clock.startTime.replace(' ', ''));
    this.endTime.emit(this.clock.endTime.replace(' ', ''));
    this.diff.emit(String(this.clock.total));
  }

  private polar(event: PointerEvent): { angle: number; distance: number } {
    const box = this.element.nativeElement.querySelector('svg')!.getBoundingClientRect();
    const x = ((event.clientX - box.left) / box.width) * 2 * CENTRE - CENTRE;
    const y = ((event.clientY - box.top) / box.height) * 2 * CENTRE - CENTRE;
    return { angle: ((Math.atan2(x, -y) * 180) / Math.PI + 360) % 360, distance: Math.hypot(x, y) };
  }
}

function pointAt(value: number, radius: number): { x: number; y: number } {
  const angle = (value * Math.PI) / 6;
  return { x: round(CENTRE + radius * Math.sin(angle)), y: round(CENTRE - radius * Math.cos(angle)) };
}

function round(value: number): number {
  return Math.round(value * 100) / 100;
}
