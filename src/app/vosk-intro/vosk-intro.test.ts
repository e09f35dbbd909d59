import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { BehaviorSubject } from 'rxjs';
import { User } from '../../core/models/user';
import { BrazeService } from '../../core/services/braze.service';
import { ContextMobileService } from '../../core/services/context-mobile.service';
import { ContextService } from '../../core/services/context.service';
import { StorageService } from '../../core/services/storage.service';
import { provideApp } from '../../testing/providers';
import { VoskIntroComponent } from './vosk-intro.component';

@Component({ template: '', changeDetection: ChangeDetectionStrategy.Eager })
class Conversation {}

describe('the intro', () => {
  let context: ContextService;
  let harness: RouterTestingHarness;
  let locationFound: () => void;
  const events = vi.fn();
  const engagement = vi.fn();

  const open = () => harness.navigateByUrl('/intro/0', VoskIntroComponent);
  const name = (Region: string) => TestBed.inject(ContextMobileService).initInstallation(null, { CID: 2, Region });
  const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

  beforeEach(async () => {
    localStorage.clear();
    events.mockClear();
    engagement.mockClear();
    const storage = {
      $isInitialized: new BehaviorSubject(true),
      getStringStorageByKey: async () => 'US',
    };
    TestBed.configureTestingModule({
      providers: [
        provideApp([
          { path: 'intro/:id', component: VoskIntroComponent },
          { path: 'onboard/first-run', component: Conversation },
        ]),
        { provide: StorageService, useValue: storage },
      ],
    });
    context = TestBed.inject(ContextService);
    vi.spyOn(context, 'track').mockImplementation(events);
    vi.spyOn(context, 'getLocationDetails').mockReturnValue(new Promise((resolve) => (locationFound = resolve)));
    vi.spyOn(TestBed.inject(BrazeService), 'logCustomEvent').mockImplementation(engagement);
    harness = await RouterTestingHarness.create();
  });

  it('leads through its slides into the conversation, once', async () => {
    const intro = await open();
    intro.onBackButton();
    for (let i = 0; i < 6; i++) intro.onSwipeLeft();
    expect(events.mock.calls.map(([, , , , properties]) => properties.Screen)).toEqual([1, 2, 3, 4, 5, 6, 7]);

    intro.onSwipeLeft();
    await settle();
    expect(TestBed.inject(Router).url).toBe('/onboard/first-run');
    expect(context.FirstTime).toBe(false);
    expect(engagement).toHaveBeenCalledWith('onb_first_impression_slides_complete_submitted', {
      intro_slide_progressed: 7,
      intro_slide_max_viewed: 7,
      all_intro_slides_viewed: true,
      lets_get_started_tapped: true,
    });
  });

  it.each([
    ['takes the region of the place', () => undefined, 'US'],
    ['leaves the region of somebody who has signed in', () => (context.user = new User()), 'AU'],
    ['leaves the region of an organisation that was looked up', () => name('EU'), 'EU'],
    ['leaves it where it was, when that is where the organisation is', () => name('AU'), 'AU'],
  ])('%s, and reports the first start once', async (_, meanwhile, region) => {
    await open();
    meanwhile();
    locationFound();
    await settle();
    expect(context.getServerRegion()).toBe(region);
    expect(engagement).toHaveBeenCalledTimes(1);

    await harness.navigateByUrl('/onboard/first-run');
    await open();
    locationFound();
    await settle();
    expect(engagement).toHaveBeenCalledTimes(1);
  });
});
