import { answerRoute, notificationRoute } from './notification-routes';

const actions = JSON.stringify([
  { nid: 600, url: 'courses', title: 'Look around' },
  { nid: '603', url: 'library/category/2', title: 'Read' },
]);

it.each([
  [1, 'daily-checkin'],
  [30, 'daily-checkin'],
  [150, 'daily-checkin'],
  [200, 'platform'],
  [25, 'platform'],
  [12, 'program/velnora/sleep/check-in/step-3/program-director-daily/summary'],
  [502, 'onboard/assessment-resume'],
  [503, 'onboard/resume'],
  [504, 'onboard/resume'],
  [505, 'onboard/assessment-resume'],
  [31, 'onboard/reassessment'],
  [603, 'library/category/2'],
  [601, null],
])('leads from notification %i to %s', (id, route) => {
  expect(notificationRoute(id, actions)).toBe(route);
  if (id >= 600) expect(notificationRoute(id, '-')).toBeNull();
});

it('leads from an answer to the check-in that was meant', () => {
  expect([31, 500].map(answerRoute)).toEqual(['onboard/reassessment', 'daily-checkin']);
});
