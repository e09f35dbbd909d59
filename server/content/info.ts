/** What the information screen says, by the alias that a page asks for. The icon is named by the alias too. */
export const topics: Record<string, { Title: string; Description: string }> = {
  checkin: {
    Title: 'Why check in?',
    Description:
      '<p>Memory is a poor sleep tracker: after a bad night we forget the good ones. A minute each morning gives you ' +
      'a fair picture.</p><p>Try to check in soon after you get up, and go by your first impression. A rough answer ' +
      'every day tells you more than an exact one now and then.</p>',
  },
  'checkin-sleep': {
    Title: 'How long did you sleep?',
    Description:
      '<p>Count the time you were really asleep, not the time in bed. Take off how long it took you to drift off and ' +
      'any longer spells awake.</p><p>Please don’t watch the clock at night for this. Your best guess in the morning ' +
      'is all we need.</p>',
  },
  'checkin-sleep-quality': {
    Title: 'Sleep quality',
    Description:
      '<p>How good did the night feel? Eight hours can leave you flat and six can leave you fresh, so this is about ' +
      'how deep and undisturbed your sleep seemed, whatever its length.</p>',
  },
  'checkin-sleep-day': {
    Title: 'Work day or day off?',
    Description:
      '<p>Many people sleep to one timetable on work days and to another on days off. A gap of more than an hour or ' +
      'two is like a small jet lag every Monday.</p><p>Telling us which kind of day it was lets us compare the two.</p>',
  },
  'checkin-sleep-mood': {
    Title: 'Your mood',
    Description:
      '<p>Sleep and mood pull on each other: a short night makes small things feel bigger, and worries make for short ' +
      'nights. Rate how you feel right now, not how you think you should.</p><p>If you have felt low for two weeks or ' +
      'more, please talk to your doctor.</p>',
  },
  'checkin-sleep-energy': {
    Title: 'Your energy',
    Description:
      '<p>How much is in the tank today? Give yourself half an hour after getting up before you answer: everybody is a ' +
      'little groggy at first, even after a good night.</p>',
  },
  'checkin-sleep-focus': {
    Title: 'Your focus',
    Description:
      '<p>Attention is the first thing to go when sleep runs short, often before you feel tired. Think of how easily ' +
      'you followed a conversation, or stayed with one task.</p>',
  },
  'checkin-awake': {
    Title: 'Time awake at night',
    Description:
      '<p>Add up the spells you remember lying awake after you first fell asleep. Waking briefly several times a night ' +
      'is normal, and you can leave those out.</p><p>Awake for more than about twenty minutes? Get up, do something ' +
      'quiet in dim light, and go back when you feel sleepy.</p>',
  },
  'checkin-bed-time': {
    Title: 'Bedtime',
    Description:
      '<p>The time you put the light out to sleep, not the time you got into bed with a book.</p><p>A steady bedtime ' +
      'helps, but don’t go to bed before you are sleepy: lying awake teaches your brain that bed is a place for ' +
      'thinking.</p>',
  },
  'checkin-get-up-time': {
    Title: 'Get-up time',
    Description:
      '<p>The time your feet touched the floor for good.</p><p>If you change only one thing, make it this: get up at ' +
      'about the same time every day, days off included. It sets your body clock for the whole day, and the next ' +
      'bedtime falls into place.</p>',
  },
  'checkin-sleep-info': {
    Title: 'Reading your sleep figures',
    Description:
      '<p><b>Sleep efficiency</b> is the share of your time in bed that you spent asleep. Around 85% and above is ' +
      'typical of good sleepers.</p><p>Look at the trend over a week or two. Single nights go up and down for everybody.</p>',
  },
  'checkin-sleep-detail': {
    Title: 'The details of your night',
    Description:
      '<p>Tell us when you went to bed, when you got up, and about how long you were awake in between. We work out ' +
      'the rest.</p><p>Connected a sleep tracker? Then these are filled in for you, and you can still correct them.</p>',
  },
  'checkin-sleep-rating': {
    Title: 'Rating from 0 to 10',
    Description:
      '<p>0 is the worst you can imagine and 10 the best. There are no right answers. What counts is that your 6 today ' +
      'means the same as your 6 last week.</p>',
  },
  'activation-code': {
    Title: 'What is an activation code?',
    Description:
      '<p>Velnora comes to you through your employer, insurer or health fund. Their code connects you with the program ' +
      'they offer. It doesn’t let them see your answers.</p><p>You’ll find it in the invitation you received, on the ' +
      'poster at work, or from your people and culture team.</p>',
  },
  password: {
    Title: 'A strong password',
    Description:
      '<p>Use 8 characters or more. Three or four words that don’t belong together are easy to remember and hard to ' +
      'guess.</p><p>Please don’t reuse one from another service.</p>',
  },
  wearable: {
    Title: 'Sleep trackers',
    Description:
      '<p>Connect a watch, ring or band and your check-ins fill themselves in with its figures.</p><p>Trackers are good ' +
      'at when you slept and less sure about how deeply. If yours says you slept badly but you feel well, believe the ' +
      'feeling.</p><p>No new figures? Open the tracker’s own app first, let it sync, and then come back here.</p>',
  },
};
