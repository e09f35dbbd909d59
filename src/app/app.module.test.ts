import { TestBed } from '@angular/core/testing';
import { ActivatedRouteSnapshot, Router } from '@angular/router';
import { AppModule } from './app.module';

/** The entries that took the present address, from the outermost to the innermost; no page is created. */
function entries(router: Router): string {
  const paths: string[] = [];
  let route: ActivatedRouteSnapshot | null = router.routerState.snapshot.root.firstChild;
  for (; route; route = route.firstChild) paths.push(route.routeConfig?.path ?? '');
  return paths.join(' > ');
}

describe('the addresses of the app', () => {
  const content = 'program/velnora/sleep/wind-down/step-1';
  const inContent = 'program/:programId > :sectionId > :itemId > :contentId';

  it.each([
    // an address, the entries that take it, and where it leads when that is another one
    ['onboard/resume', 'onboard/:mode'],
    ['account', 'account > landing', 'account/landing'],
    ['landing', 'account > landing', 'account/landing'],
    ['account/verify/incorrect', 'account > verify/incorrect'],
    ['account/register/start', 'account > register/:step'],
    ['account/register/acme/name', 'account > register/:alias/:step'],
    ['account/express/acme', 'account > express/:alias/:token', 'account/express/acme/'],
    ['account/express/acme/t0k3n', 'account > express/:alias/:token'],
    ['questionnaire', 'questionnaire/:id/:step', 'questionnaire/you/start'],
    ['questionnaire-closure', 'questionnaire-sleep-reset/:id/:step', 'questionnaire-sleep-reset/you/cover'],
    ['results', 'results > '],
    ['results/report', 'results > report'],
    ['results/first-time', 'results > :id'],
    ['home/mode/results', 'home/mode/:id'],
    ['you#invite-view', 'you'],
    ['library/category/search/naps', 'library > category/:search/:id'],
    ['courses', 'courses > '],
    ['settings/wearables', 'settings/:id'],
    ['test-lab/alarm', 'test-lab > alarm'],
    ['velnora-tracker', 'velnora-tracker'],
    ['director/personalised-program', 'director/personalised-program'],
    ['director/insomnia/naps', 'director/:id/:track'],
    ['program/chatbot/talvio', 'program/chatbot/talvio'],
    ['program/velnora/start', 'program/:programId > start'],
    [
      'program/velnora/user-notification/2/1',
      'program/:programId > user-notification/:notificationContentId/:notificationSource',
    ],
    ['program/velnora/sleep/check-in', 'program/:programId > :sectionId > :itemId > '],
    [`${content}/checkin/goal`, `${inContent} > checkin/goal`],
    [`${content}/quiz/caffeine`, `${inContent} > quiz/:quizId > `],
    [`${content}/coach/ana/session/end`, `${inContent} > coach/:coachId > session/end`],
    [`${content}/tool/relaxation/list`, `${inContent} > tool/relaxation > list`],
    [`${content}/tool/audit/bedroom/light`, `${inContent} > tool/audit > :sectionId/:categoryId`],
    [`${content}/complete/short`, `${inContent} > complete/:short`],
    [`${content}/team`, '', ''],
    ['questionnaire/you', '', ''],
    ['home/mode/', '', ''],
    ['platform', '', ''],
    ['dashboard', '', ''],
    ['account/login?redirect=results', '', ''],
  ])('%s is taken by "%s"', async (address, taken, end = address) => {
    TestBed.configureTestingModule({ imports: [AppModule] });
    const router = TestBed.inject(Router);
    await router.navigateByUrl(address);
    expect([entries(router), router.url]).toEqual([taken, `/${end}`]);
  });
});
