import type { Badge } from '../../src/core/api/api-response.ts';

/** Everything that can be earned. The picture of a badge is named by its alias. */
export const badges: Badge[] = [
  {
    BID: 1,
    Title: 'First Light',
    Alias: 'first-light',
    Description:
      '<p>You have taken a good look at how you sleep. That is the step most people never take, and every change ' +
      'starts with it.</p>',
    AnnounceText: '',
    Prize: 0,
    Points: 50,
    MediaBGColor: 'f4b49a',
    MediaBGSecondaryColor: 'fdeee8',
  },
  {
    BID: 2,
    Title: 'Goal Setter',
    Alias: 'goal-setter',
    Description: '<p>One habit, chosen on purpose. Keep it small enough for your most tired evening.</p>',
    AnnounceText: '',
    Prize: 0,
    Points: 20,
    MediaBGColor: '7ccfc4',
    MediaBGSecondaryColor: 'e3f6f3',
  },
  {
    BID: 3,
    Title: 'Night Owl No More',
    Alias: 'early-nights',
    Description: '<p>Seven check-ins in a row. Your body clock likes nothing better than a rhythm.</p>',
    AnnounceText: 'A whole week! You have earned',
    Prize: 0,
    Points: 70,
    MediaBGColor: 'f4b53f',
    MediaBGSecondaryColor: 'fef1da',
  },
  {
    BID: 4,
    Title: 'Deep Diver',
    Alias: 'deep-diver',
    Description: '<p>You finished your first course. The things you practised work best when they become dull.</p>',
    AnnounceText: '',
    Prize: 0,
    Points: 100,
    MediaBGColor: '9ec5f4',
    MediaBGSecondaryColor: 'e6f0fd',
  },
  {
    BID: 5,
    Title: 'Connected',
    Alias: 'connected',
    Description: '<p>Your sleep tracker and Velnora now talk to each other, so you can leave the counting to them.</p>',
    AnnounceText: '',
    Prize: 0,
    Points: 20,
    MediaBGColor: 'c6b3f0',
    MediaBGSecondaryColor: 'f0eafb',
  },
];
