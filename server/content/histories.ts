import type { Assessment } from '../documents.ts';

/** What somebody has behind them in a fresh data folder. */
export interface History {
  assessments: (Omit<Assessment, 'taken'> & { daysAgo: number })[];
  /** The ids of the actions that were finished. */
  finished: number[];
  /** Those that were opened and not finished, and those that were dismissed. */
  begun?: number[];
  dismissed?: number[];
  /** The goal, and for how many days it has been practised. */
  goal?: { id: number; days: number };
  /** How many lessons of a course were finished, by its alias. */
  lessons?: Record<string, number>;
  /** How many days ago they joined the 28 day reset, and with which team, if not alone. */
  reset?: { joined: number; team?: number };
  /** Over how many nights the sleep diary was kept. */
  nights?: number;
}

const night = { version: 5, bedTime: '10:45PM', getUpTime: '6:45AM' };

const usual: History = {
  assessments: [
    {
      ...night,
      daysAgo: 8,
      overall: 67,
      scores: {
        Sleep: 2,
        SleepEfficiency: 82,
        Insomnia: 13,
        SleepApnoea: 2,
        RLS: 1,
        PHQ4: 3,
        Anxiety: 2,
        Depression: 1,
        SAD: 5,
        ShiftWork: 0,
        Preseentism: 8,
        Habits: 11,
        Environment: 6,
        Children: 0,
      },
      asleep: 395,
      inBed: 480,
      awake: 85,
    },
  ],
  finished: [],
  nights: 8,
};

const [{ scores }] = usual.assessments;

/** The usual assessment, taken so many days ago. */
const taken = (daysAgo: number) => usual.assessments.map((each) => ({ ...each, daysAgo }));

const histories: Record<string, History> = {
  'ana@harbour.example': {
    assessments: [
      {
        ...night,
        daysAgo: 0,
        overall: 58,
        scores: { ...scores, SleepEfficiency: 74, Insomnia: 16, Habits: 15 },
        asleep: 355,
        inBed: 480,
        awake: 125,
      },
    ],
    finished: [],
  },
  'ivo@steadfast.example': {
    assessments: [
      {
        ...night,
        daysAgo: 30,
        overall: 46,
        scores: { ...scores, Sleep: 2.3, SleepEfficiency: 71, Insomnia: 19, SleepApnoea: 5, PHQ4: 6, Anxiety: 3, Habits: 16 },
        asleep: 340,
        inBed: 480,
        awake: 140,
      },
      {
        ...night,
        daysAgo: 2,
        overall: 64,
        scores: { ...scores, Sleep: 1.3, SleepEfficiency: 84, Insomnia: 12, SleepApnoea: 5, Environment: 7 },
        asleep: 405,
        inBed: 480,
        awake: 75,
      },
    ],
    finished: [1, 6, 8],
    begun: [5],
    dismissed: [9],
    goal: { id: 3, days: 24 },
    lessons: { 'daily-habit-hacks': 7, 'bedroom-makeover': 1, 'mental-master': 3 },
    nights: 30,
  },
  'greta@kestrel.example': { assessments: taken(90), finished: [] },
  'omar@steadfast.example': { ...usual, assessments: taken(29), nights: 28 },
  'rosa@harbour.example': {
    assessments: taken(23),
    finished: [],
    nights: 22,
    goal: { id: 1, days: 16 },
    lessons: { 'sleep-reset': 10 },
    reset: { joined: 20, team: 1 },
  },
  'jack@nwh.example': {
    ...usual,
    assessments: usual.assessments.map((each) => ({ ...each, overall: 61, scores: { ...scores, SleepApnoea: 5 } })),
  },
  'hana@nwh.example': {
    ...usual,
    assessments: usual.assessments.map((each) => ({ ...each, overall: 55, scores: { ...scores, PHQ4: 9, Anxiety: 5, Depression: 4 } })),
  },
  'hugo@kestrel.example': { ...usual, reset: { joined: 3 } },
  'mei@lantern.example': {
    assessments: taken(3),
    finished: [2],
    nights: 3,
  },
  'lena@lantern.example': {
    assessments: taken(27),
    finished: [1, 2, 6],
    goal: { id: 2, days: 20 },
    nights: 26,
  },
};

export function historyOf(email: string): History {
  return histories[email] ?? usual;
}
