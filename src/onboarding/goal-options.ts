/** A daily goal that the coach offers. */
interface GoalOption {
  id: number;
  title: string;
  /** What the daily reminder asks. */
  question: string;
}

const goals = {
  sleepLong: goal(1, 'Sleep 7-9 hours', 'Did you sleep 7-9 hours today?'),
  wakeUp: goal(2, 'Wake up at the same time each day', 'Did you wake up at your regular time today?'),
  windDown: goal(3, 'Follow a wind-down routine', 'Did you follow a wind-down routine yesterday?'),
  screens: goal(
    4,
    'Turn off screens 1 hour before bed',
    'Did you turn off screens an hour before bed yesterday?',
  ),
  exercise: goal(14, 'Exercise for 30 minutes each day', 'Did you exercise for 30 minutes yesterday?'),
  caffeine: goal(
    15,
    'Avoid caffeine for 5-6 hours before bed',
    'Did you avoid caffeine for 5-6 hours before bed yesterday?',
  ),
  alcohol: goal(16, 'Avoid or limit alcohol consumption', 'Did you avoid or limit alcohol yesterday?'),
  thoughts: goal(
    17,
    'Write down unhelpful thoughts and question them',
    'Did you write down any unhelpful thoughts yesterday, and question them?',
  ),
  relax: goal(
    18,
    'Do a daily relaxation exercise, like meditation or visualisation',
    'Did you do a relaxation exercise yesterday?',
  ),
  meals: goal(
    19,
    'Avoid heavy meals and snack on fresh fruit',
    'Did you avoid heavy meals and snack on fresh fruit yesterday?',
  ),
  phone: goal(
    20,
    'Keep your phone on silent while you sleep',
    'Did you keep your phone on silent while you slept?',
  ),
};

const { sleepLong, wakeUp, windDown, screens, exercise, caffeine, alcohol, thoughts, relax, meals, phone } = goals;

/** Where somebody can begin, with the goals that help there. Shift workers begin with what is theirs. */
export const goalAreas = [
  { id: 1, title: 'Have more energy', goals: [sleepLong, wakeUp, screens, exercise] },
  {
    id: 2,
    title: 'Be more likely to fall asleep and stay asleep',
    goals: [caffeine, alcohol, windDown, screens, thoughts],
  },
  { id: 3, title: 'Better manage my stress', goals: [windDown, relax, exercise, sleepLong, alcohol] },
  { id: 4, title: 'Cope better with shift work', goals: [meals, screens, exercise, relax, alcohol, phone] },
  { id: 5, title: 'Try something new', goals: [windDown, relax, exercise, thoughts, phone] },
];

const SHIFT_WORK_AREA = 4;
/** The goals that need regular nights. */
const REGULAR_NIGHTS = [sleepLong, wakeUp];

/** The areas to choose from. */
export function getGoalAreas(isShiftWorker: boolean): typeof goalAreas {
  const [own, others] = [true, false].map((is) => goalAreas.filter(({ id }) => (id === SHIFT_WORK_AREA) === is));
  return isShiftWorker ? [...own, ...others] : others;
}

/** The goals of an area. */
export function getGoals(area: number, isShiftWorker: boolean): GoalOption[] {
  const offered = goalAreas.find(({ id }) => id === area)?.goals ?? [];
  return isShiftWorker ? offered.filter((each) => !REGULAR_NIGHTS.includes(each)) : offered;
}

export function findGoal(id: number): GoalOption | undefined {
  return Object.values(goals).find((each) => each.id === id);
}

function goal(id: number, title: string, question: string): GoalOption {
  return { id, title, question };
}
