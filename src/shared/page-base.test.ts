import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { provideApp } from '../testing/providers';
import { PageBase } from './page-base';

@Component({
  template: '<div class="core-container"></div>',
  changeDetection: ChangeDetectionStrategy.Eager,
})
class AnyPage extends PageBase {
  override later = super.later;
  override busy = super.busy;
  override whileOpen = super.whileOpen;
  override navigate = super.navigate;
}

describe('PageBase', () => {
  let harness: RouterTestingHarness;
  let router: Router;
  let context: ContextService;

  beforeEach(async () => {
    const pages = ['one', 'two'].map((path) => ({ path, component: AnyPage }));
    TestBed.configureTestingModule({ providers: provideApp([...pages, { path: 'slow', loadComponent: async () => AnyPage }, { path: 'first', redirectTo: 'one' }]) });
    router = TestBed.inject(Router);
    context = TestBed.inject(ContextService);
    harness = await RouterTestingHarness.create();
  });

  const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

  it('slides to another page once, and not to where it already is', async () => {
    const page = await harness.navigateByUrl('/one', AnyPage);
    page.onTransition(true, 'one');
    expect(context.isPanelMoving()).toBe(false);
    page.onTransition(true, 'two?from=one#here');
    page.onTransition(true, 'three');
    await settle();
    expect(router.url).toBe('/two?from=one#here');
    expect(context.isDisableNavigation()).toBe(false);
  });

  it('replaces no other page that is on its way', async () => {
    const page = await harness.navigateByUrl('/one', AnyPage);
    const leaving = router.navigateByUrl('/slow');
    await Promise.resolve();
    page.navigate('/two');
    await leaving;
    expect(router.url).toBe('/slow');
  });

  it('comes back when the address that it made way for leads to itself', async () => {
    const page = await harness.navigateByUrl('/one', AnyPage);
    page.onTransition(true, 'first');
    await settle();
    expect(page.isOpen).toBe(true);
    expect(document.querySelector<HTMLElement>('.core-container')!.style.translate).toBe('');
  });

  it('ends its slide, timers, replies and busy state when it is left', async () => {
    const page = await harness.navigateByUrl('/one', AnyPage);
    const late = vi.fn();
    page.later(1, late);
    void page.whileOpen(settle()).then(late);
    void page.busy(() => new Promise(() => undefined));
    expect(context.isPanelMoving()).toBe(true);
    context.PanelMoving = false;
    page.onTransition(true, 'nowhere');
    page.ngOnDestroy();
    expect(context.isPanelMoving()).toBe(false);
    await settle();
    expect(late).not.toHaveBeenCalled();
    expect(router.url).toBe('/one');
  });

  it('stays busy with a request while its items fade in, so that nothing leads away', async () => {
    const page = await harness.navigateByUrl('/one', AnyPage);
    let answer!: () => void;
    const request = page.busy(() => new Promise<void>((resolve) => (answer = resolve)));
    page.onAnimationIntroComplete();
    expect(page.isNavigationDisabled()).toBe(true);
    page.onTransition(false, 'two');
    answer();
    await request;
    await settle();
    expect([router.url, page.isNavigationDisabled()]).toEqual(['/one', false]);
  });

  it('takes taps only once it can be seen, and keeps them from no other page', async () => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const page = await harness.navigateByUrl('/one', AnyPage);
    // It waits for its content first, and then shows that.
    for (const _ of ['opened', 'loaded']) {
      expect([context.isPageUnseen(), context.isDisableNavigation()]).toEqual([true, false]);
      vi.advanceTimersByTime(500);
      expect(context.isPageUnseen()).toBe(false);
      page.onAnimationIntro();
    }
    page.ngOnDestroy();
    expect(context.isPageUnseen()).toBe(false);
    vi.useRealTimers();
  });

  it('forgets a back route that leads to itself, written with or without a slash', async () => {
    context.setBackRoute('two');
    await harness.navigateByUrl('/one');
    expect(context.getBackRoute()).toBe('two');
    await harness.navigateByUrl('/two');
    expect(context.getBackRoute()).toBe('platform');
  });

  it.each([
    [150, { Points: 200 }, '75%'],
    [150, null, '100%'],
    [150, { Points: 0 }, '0%'],
    [250, { Points: 200 }, '100%'],
  ])('shows %i points on the way to %j as %s', async (Points, NextStatus, width) => {
    context.user = Object.assign(new User(), { Points, NextStatus });
    const page = await harness.navigateByUrl('/one', AnyPage);
    expect(page.getStatusProgress()).toEqual({ width });
  });
});
