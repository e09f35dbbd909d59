/** The figures of one night. Durations are in minutes, and again in whole hours and the minutes left over. */
export class SleepCalculation {
  /** 1 when the person got up on the day on which they went to bed. */
  SleepGetUpSameDay = 0;
  TimeInBed = 0;
  TimeAsleep = 0;
  TimeAwake = 0;
  /** Time asleep in percent of the time in bed, and the same as a whole number. */
  SleepEfficiency = 0;
  SleepEfficiencyValue = 0;
  /** The band of the efficiency, one of `ResultTypes`. */
  SleepEfficiencyResult = 0;
  GetUpTime = '';
  BedTime = '';
  TimeAsleepHours = 0;
  TimeAsleepMinutes = 0;
  TimeAwakeHours = 0;
  TimeAwakeMinutes = 0;
  TimeInBedHours = 0;
  TimeInBedMinutes = 0;
}
