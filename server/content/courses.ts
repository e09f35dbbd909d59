/** A course of the catalogue, as lists name it. */
export interface Course {
  PID: number;
  Title: string;
  Alias: string;
}

export const courses: Course[] = [
  { PID: 6, Title: 'Daily habit hacks', Alias: 'daily-habit-hacks' },
  { PID: 7, Title: 'Bedroom makeover', Alias: 'bedroom-makeover' },
  { PID: 8, Title: 'Mental master', Alias: 'mental-master' },
  { PID: 9, Title: 'Relaxation relay', Alias: 'relaxation-relay' },
];
