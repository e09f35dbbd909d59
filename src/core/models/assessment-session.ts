/** One run through the sleep assessment. */
export class AssessmentSession {
  /** 1 has the server e-mail the report. */
  SendEmail = 1;
  /** The answers are on their way; no second submission starts meanwhile. */
  bAssessmentSubmitting = false;
  TimeStart = new Date();
  TimeEnd?: Date;
  /** Seconds, with fractions. */
  TimeToComplete?: number;
  BMI?: number;
  Age?: number;
  /** 1 when the person works shifts. */
  ShiftWorker?: number;
  /** The wearable of the run, for analytics. */
  FTProvider = 0;
}
