/** The answers that the keypad is shown for. */
export class NumericKeyboardModel {
  Origin = '';
  Name = '';
  Email = '';
  EmailStub = '';
  EmailDomain = '';
  MeasurementMetric = 0;
  WeightMetric = 0;
  FTProvider = 0;
  bResultsRequested = false;
  InstallationTarget = '';
  RateProgramBefore = 5;
  RateProgramAfter = 5;
  RateProgramUX = 5;
  ProgramRecommend = 5;
  ChangeSleep = 5;
  SleepImprovementProgram = 5;
  Closure = false;
}
