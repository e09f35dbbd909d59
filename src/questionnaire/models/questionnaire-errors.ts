/** Why the last check of each section failed; "" when it did not. */
export class QuestionnaireErrors {
  You = '';
  CompanyInformation = '';
  Account = '';
  BeforeBed = '';
  InBed = '';
  AfterBed = '';
  SAD = '';
  Habits = '';
  Environment = '';

  reset(): void {
    Object.assign(this, new QuestionnaireErrors());
  }
}
