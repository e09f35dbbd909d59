import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { User } from '../../core/models/user';
import { AppNavigatorService } from '../../core/services/app-navigator.service';
import { ContextService } from '../../core/services/context.service';
import { provideApp } from '../../testing/providers';
import { UserHeaderComponent } from '../user-header/user-header.component';
import { MobileNavigationComponent } from './mobile-navigation.component';

describe('the bars', () => {
  let context: ContextService;
  let router: Router;
  let requested: string[];

  beforeEach(async () => {
    TestBed.configureTestingModule({ providers: provideApp() });
    context = TestBed.inject(ContextService);
    context.user = new User();
    router = TestBed.inject(Router);
    await router.navigateByUrl('home/tools');
    requested = [];
    TestBed.inject(AppNavigatorService).$transition.subscribe((route) => requested.push(route));
  });

  it('at the bottom move between tabs, not to the current one and not while a page slides', async () => {
    const bar = TestBed.createComponent(MobileNavigationComponent);
    bar.detectChanges();
    const tap = (name: string) => [...bar.nativeElement.querySelectorAll('button')].find((b) => b.textContent.trim() === name).click();

    context.OverlayActive = true;
    tap('Home');
    expect([requested, context.OverlayActive]).toEqual([[], false]);
    tap('Toolbox');
    context.setPanelMoving(true);
    tap('You');
    expect(requested).toEqual(['courses']);

    bar.nativeElement.querySelector('[aria-label="Sleep diary"]').click();
    await bar.whenStable();
    expect([router.url, context.getBackRoute()]).toEqual(['/sleep-diary', '/home/tools']);
  });

  it('at the bottom are hidden from people in the high-risk path', () => {
    context.ForceHighRisk = true;
    const bar = TestBed.createComponent(MobileNavigationComponent);
    bar.detectChanges();
    expect(bar.nativeElement.querySelector('nav')).toBeNull();
  });

  it('at the top show the way back while it is open, and the points of whoever has begun', () => {
    const header = TestBed.createComponent(UserHeaderComponent);
    header.componentRef.setInput('headertitle', 'Results');
    header.componentRef.setInput('headerbackpath', 'courses');
    const shown = () => {
      header.detectChanges();
      return header.nativeElement.textContent.replace(/\s+/g, ' ').trim();
    };
    expect(shown()).toBe('BackResults');
    header.nativeElement.querySelector('.back').click();
    expect(requested).toEqual(['courses']);

    context.user!.Onboarded = true;
    context.setPanelMoving(true);
    expect(shown()).toBe('Results0');
    context.setNavigationScreen(true);
    expect(shown()).toBe('0');
    context.user = null;
    expect(shown()).toBe('');
  });
});
