import { NgZone } from '@angular/core';
import { isStill } from '../motion';

const DURATION = 200;

/** Scrolls the conversation of a page to its end. The end may move meanwhile, and no frame of it redraws the app. */
export class ScrollToEnd {
  private frame = 0;

  constructor(
    private readonly page: HTMLElement,
    private readonly zone: NgZone,
  ) {}

  /** Starts with the next frame, when what was just said is in the page. */
  start(): void {
    this.stop();
    this.zone.runOutsideAngular(() => {
      this.frame = requestAnimationFrame((now) => this.run(now));
    });
  }

  stop(): void {
    cancelAnimationFrame(this.frame);
  }

  private run(begin: number): void {
    const area = this.page.querySelector('.stepContainerInner');
    if (!area) return;
    const start = area.scrollTop;
    const duration = isStill() ? 0 : DURATION;
    let wasThere = false;
    const step = (now: number) => {
      const part = duration ? Math.min((now - begin) / duration, 1) : 1;
      const end = area.scrollHeight - area.clientHeight;
      const there = Math.abs(end - area.scrollTop) < 1;
      if (!there) area.scrollTop = start + (end - start) * (1 - (1 - part) ** 3);
      if (part < 1 && !(there && wasThere)) this.frame = requestAnimationFrame(step);
      wasThere = there;
    };
    step(begin);
  }
}
