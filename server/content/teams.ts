/** The teams that compete in the 28 day reset. */
export const teams = [
  {
    PTID: 1,
    Title: 'Early Larks',
    Alias: 'early-larks',
    Caption: 'Up before the kettle',
    Description: '<p>You like the first hour of the day, or would like to like it.</p>',
    MediaBGColor: 'f4b49a',
    MediaPlacement: '50% 50%',
  },
  {
    PTID: 2,
    Title: 'Night Owls',
    Alias: 'night-owls',
    Caption: 'Wide awake at ten',
    Description: '<p>Your best ideas come late. You are here to meet your pillow a little earlier.</p>',
    MediaBGColor: '5b5596',
    MediaPlacement: '50% 50%',
  },
  {
    PTID: 3,
    Title: 'Power Nappers',
    Alias: 'power-nappers',
    Caption: 'Twenty minutes, anywhere',
    Description: '<p>You can sleep on a train. Now you learn to do it in a bed as well.</p>',
    MediaBGColor: '7ccfc4',
    MediaPlacement: '50% 50%',
  },
  {
    PTID: 4,
    Title: 'Deep Sleepers',
    Alias: 'deep-sleepers',
    Caption: 'Nothing wakes us',
    Description: '<p>You sleep well, and want to keep it that way. Bring the others along.</p>',
    MediaBGColor: '9ec5f4',
    MediaPlacement: '50% 50%',
  },
];
