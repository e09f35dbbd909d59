/** The teams that compete in the 28 day reset. */
export const teams = [
  {
    PTID: 1,
    Title: 'Early Larks',
    Alias: 'early-larks',
    Caption: 'Up before the kettle',
    Description:
      '<p>You like the first hour of the day, or would like to like it.</p><p>Larks go out into the light before they look at a screen, and are in bed while others are still looking for the remote control.</p>',
    MediaBGColor: 'f4b49a',
    MediaPlacement: '50% 50%',
  },
  {
    PTID: 2,
    Title: 'Night Owls',
    Alias: 'night-owls',
    Caption: 'Wide awake at ten',
    Description:
      '<p>Your best ideas come late. You are here to meet your pillow a little earlier.</p><p>Nobody will make a lark of you. Owls move their evening by a quarter of an hour at a time, and keep the ideas.</p>',
    MediaBGColor: '5b5596',
    MediaPlacement: '50% 50%',
  },
  {
    PTID: 3,
    Title: 'Power Nappers',
    Alias: 'power-nappers',
    Caption: 'Twenty minutes, anywhere',
    Description:
      '<p>You can sleep on a train. Now you learn to do it in a bed as well.</p><p>Nappers set an alarm for twenty minutes, lie down before three, and save the rest of their tiredness for the night.</p>',
    MediaBGColor: '7ccfc4',
    MediaPlacement: '50% 50%',
  },
  {
    PTID: 4,
    Title: 'Deep Sleepers',
    Alias: 'deep-sleepers',
    Caption: 'Nothing wakes us',
    Description:
      '<p>You sleep well, and want to keep it that way. Bring the others along.</p><p>Deep sleepers guard what works: the same hours, a dark room, and no talk about sleep in bed.</p>',
    MediaBGColor: '9ec5f4',
    MediaPlacement: '50% 50%',
  },
];
