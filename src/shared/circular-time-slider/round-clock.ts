/** One end of the night on a clock face of twelve hours, with the half of the day that it stands in. */
interface Hand {
  /** Hours on the face, 0 to 11.75 in quarters. */
  value: number;
  pm: boolean;
}

const STEP = 0.25;
const LAST = 12 - STEP;

/** Bed time and wake time on one clock face. A hand that passes the 12 changes from AM to PM or back. */
export class RoundClock {
  readonly bed: Hand = { value: 0, pm: false };
  readonly wake: Hand = { value: 0, pm: false };

  private bedOffset = 0;
  private wakeOffset = 0;

  /** Takes "22.50, 7.00": bed and wake as hours of the day. */
  setValue(text: string): void {
    const [bed, wake] = text.split(',').map(Number);
    this.set(this.bed, bed);
    this.set(this.wake, wake);
  }

  get startTime(): string {
    return timeText(this.bed);
  }

  get endTime(): string {
    return timeText(this.wake);
  }

  /** The hours from bed to wake. */
  get total(): number {
    const [bed, wake] = [hourOfDay(this.bed), hourOfDay(this.wake)];
    return bed <= wake ? wake - bed : 24 - bed + wake;
  }

  /** Brings a hand to a place on the face. */
  move(hand: Hand, value: number): void {
    const previous = hand.value;
    const forwards = value < previous && previous >= 9 && value <= 2;
    const backwards = value > previous && value >= 9 && previous <= 2;
    if (forwards || backwards) hand.pm = !hand.pm;
    hand.value = value;
  }

  /** Begins to drag the whole night, when the place lies between the hands. */
  grab(at: number): boolean {
    const [bed, wake] = [this.bed.value, this.wake.value];
    const between = bed < wake ? bed < at && at < wake : at > bed || at < wake;
    if (!between) return false;
    this.bedOffset = bed - at;
    this.wakeOffset = wake - at;
    return true;
  }

  /** Drags the whole night along. */
  drag(to: number): void {
    this.move(this.bed, onFace(to + this.bedOffset));
    this.move(this.wake, onFace(to + this.wakeOffset));
  }

  private set(hand: Hand, hours: number): void {
    hand.pm = hours > LAST;
    hand.value = Math.max(hand.pm ? hours - 12 : hours, 0);
  }
}

/** The quarter hour that an angle in degrees, clockwise from the 12, has reached. */
export function quarterAt(angle: number): number {
  return Math.floor(angle / 30 / STEP) * STEP;
}

/** Brings a value that ran over the 12 back onto the face. */
export function onFace(value: number): number {
  return ((value % 12) + 12) % 12;
}

function hourOfDay({ value, pm }: Hand): number {
  return value + (pm ? 12 : 0);
}

function timeText({ value, pm }: Hand): string {
  const minutes = String((value % 1) * 60).padStart(2, '0');
  return `${Math.floor(value) || 12}:${minutes} ${pm ? 'PM' : 'AM'}`;
}
