/** Something for the last hour of the day. */
export interface WindDownActivity {
  /**
   * The number by which a saved evening refers to its activity: a `RoutineEntry` keeps `RPAID`,
   * minutes and a weight, but neither title nor alias. It must stay unique and keep its meaning.
   * If 3 and 4 changed places, somebody who had saved 3 for "Write down tomorrow" would find "Lay
   * out your clothes" instead. The numbers now run from 1 to 20 along the list, but the order
   * comes from the position in the array. A new activity in the middle can thus take 21, and the
   * others keep theirs.
   */
  RPAID: number;
  /**
   * Can be reworded without touching saved evenings, which don't contain it. `Alias` is not
   * derived from it: "Dim the lights" has "lamp", and "Brush your teeth early" has "dental". A new
   * title therefore leaves page and icon as they are, and a new activity needs an alias of its
   * own, different from the others in this list. Outside the list an alias may occur again, as
   * "list-check" does among the tools.
   */
  Title: string;
  /**
   * Plain text without markup, unlike the descriptions of the teams, which are made of paragraphs
   * in HTML. Times in the wording are not tied to `DefaultTime`: "Air the bedroom" says five
   * minutes and also has a `DefaultTime` of 5, and whoever changes one has to change the other by
   * hand. Advice such as "an hour or more before bed" for the bath is for the reader alone; no
   * field carries it, so code can't order an evening by it.
   */
  Description: string;
  /** Names the activity's page, and the icon that stands for it. */
  Alias: string;
  /** In minutes; the app offers every fifth one below an hour. */
  DefaultTime: number;
}

/** What a good evening is made of, in the order in which one may do it. */
export const windDownActivities: WindDownActivity[] = [
  {
    RPAID: 1,
    Title: 'Dim the lights',
    Alias: 'lamp',
    DefaultTime: 5,
    Description:
      'Walk through your rooms and leave one small lamp on in each. Bright light tells your body that it is still day. A warm, low one lets the evening begin.',
  },
  {
    RPAID: 2,
    Title: 'Put your phone to bed',
    Alias: 'phone-away',
    DefaultTime: 5,
    Description:
      'Set your alarm, answer what cannot wait, and then let the phone charge in another room. Whatever comes now can come in the morning.',
  },
  {
    RPAID: 3,
    Title: 'Write down tomorrow',
    Alias: 'list-check',
    DefaultTime: 10,
    Description:
      'Put the three things on paper that tomorrow is about, and the first small step of each. People who do this fall asleep sooner: the paper remembers, so you need not.',
  },
  {
    RPAID: 4,
    Title: 'Lay out your clothes',
    Alias: 'hanger',
    DefaultTime: 5,
    Description: 'Choose what you will wear, and put your keys and your bag beside it. Your morning will thank you, and so will your head tonight.',
  },
  {
    RPAID: 5,
    Title: 'Tidy one corner',
    Alias: 'basket',
    DefaultTime: 10,
    Description: 'Not the whole flat, only the place that you see from your bed. Stop when the time is up, even if something is left.',
  },
  {
    RPAID: 6,
    Title: 'A slow walk',
    Alias: 'walk',
    DefaultTime: 20,
    Description: 'Once around the block, slower than you would like to. Leave the headphones at home and listen to how quiet it gets.',
  },
  {
    RPAID: 7,
    Title: 'A warm bath or shower',
    Alias: 'bath',
    DefaultTime: 20,
    Description:
      'Best an hour or more before bed. The warm water brings the heat to your skin, and afterwards your body cools down. That is the sign it waits for to get sleepy.',
  },
  {
    RPAID: 8,
    Title: 'Brush your teeth early',
    Alias: 'dental',
    DefaultTime: 5,
    Description: 'Do it while you are still awake enough to like it. Then nothing stands between you and your pillow when your eyes get heavy.',
  },
  {
    RPAID: 9,
    Title: 'Warm your feet',
    Alias: 'sock',
    DefaultTime: 5,
    Description: 'Socks, or a hot-water bottle at the end of the bed. With warm feet the rest of you cools down more easily, and sleep comes sooner.',
  },
  {
    RPAID: 10,
    Title: 'A pot of herbal tea',
    Alias: 'teapot',
    DefaultTime: 15,
    Description: 'Chamomile, lemon balm or just hot water. Hold the cup in both hands and drink it sitting down. Have it early enough that it does not get you up again.',
  },
  {
    RPAID: 11,
    Title: 'Stretch a little',
    Alias: 'stretching',
    DefaultTime: 10,
    Description: 'Neck, shoulders, back, legs. Go only as far as it feels good, stay for three breaths, and let go. This is not a workout.',
  },
  {
    RPAID: 12,
    Title: 'Breathe slowly',
    Alias: 'slow-breathing',
    DefaultTime: 5,
    Description: 'In through the nose while you count to four, out while you count to six. The long way out is what calms you. If counting bothers you, leave it.',
  },
  {
    RPAID: 13,
    Title: 'Listen to something quiet',
    Alias: 'quiet-music',
    DefaultTime: 20,
    Description: 'Music without words, or a story that you know already. Nothing that you need to follow to the end.',
  },
  {
    RPAID: 14,
    Title: 'A few pages of a book',
    Alias: 'book',
    DefaultTime: 20,
    Description: 'On paper, under a weak lamp, and nothing that you cannot put down. When you read the same line for the third time, switch off the light.',
  },
  {
    RPAID: 15,
    Title: 'Something for your hands',
    Alias: 'needle-thread',
    DefaultTime: 20,
    Description: 'Knit, mend, draw, fold paper. Hands that are busy with something small give the head a rest.',
  },
  {
    RPAID: 16,
    Title: 'A puzzle without a clock',
    Alias: 'puzzle',
    DefaultTime: 15,
    Description: 'A jigsaw, a crossword, a game of patience with real cards. Leave it lying as it is when you get sleepy.',
  },
  {
    RPAID: 17,
    Title: 'Talk about nothing much',
    Alias: 'messages',
    DefaultTime: 15,
    Description: 'With whoever is there. Tell each other one nice thing of the day. Money, work and plans have time until tomorrow.',
  },
  {
    RPAID: 18,
    Title: 'Water the plants',
    Alias: 'plant',
    DefaultTime: 5,
    Description: 'Look at each of them for a moment. Something has grown since last week, and it did not hurry.',
  },
  {
    RPAID: 19,
    Title: 'Three good moments',
    Alias: 'pencil-heart',
    DefaultTime: 5,
    Description: 'Write down three things of today that you liked, however small. The coffee counts. So does the person who held the door.',
  },
  {
    RPAID: 20,
    Title: 'Air the bedroom',
    Alias: 'window',
    DefaultTime: 5,
    Description: 'Open the window wide for five minutes, and then make the room dark. Around 18 °C (65 °F) suits most people best.',
  },
];
