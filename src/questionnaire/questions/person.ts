/** The sections on the person. What their profile knows for good is not asked again, and is sent as it is. */
import { AppConstants } from '../../core/constants/app-constants';
import { ChatInputTypes } from '../../core/constants/enums';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { DatePickerModel } from '../../core/models/chat/date-picker-model';
import { WorkOption } from '../../core/models/installation';
import { QuestionField } from '../../core/models/question-field';
import { createSection, QuestionnaireSection } from '../models/questionnaire-section';
import type { QuestionnaireService } from '../questionnaire.service';
import { choice, question } from './question';
import { GENDERS, NO_YES, YES_NO } from './scales';

const { Account, CompanyInformation, Questions, You } = AppConstants;
const { COVER, DOB, EMAIL, NUMBER, TEXT } = ChatInputTypes;

/**
 * Reads the metrics from the session, so `init` has to create that before the sections. Gender
 * uses `??` and a comparison with undefined because 0 is a real answer there. Height and weight
 * test for truth, so 0 becomes null and can be replaced by a proposal; both are shown even when
 * they are known.
 */
export function createYouQuestions(run: QuestionnaireService): QuestionnaireSection {
  const { ClincalService: body, Model: session, profile } = run;
  const section = Questions.You;
  const { Gender, Height, Weight } = profile;
  return createSection(section, 'About you...', 'you', [
    choice(section, You.Gender, GENDERS, { FieldValue: Gender ?? null, Visible: Gender === undefined }),
    question(section, You.Height, NUMBER, { FieldValue: Height ? body.parseHeight(Height, session.MeasurementMetric) : null }),
    question(section, You.Weight, NUMBER, { FieldValue: Weight ? body.parseWeight(Weight, session.WeightMetric) : null }),
    run.isQuestionnaireLite() ? askAge(run) : askBirthday(run),
    choice(section, You.Neck, YES_NO),
    choice(section, You.BloodPressure, YES_NO),
    choice(section, You.Diabetes, YES_NO, { Visible: run.installation.DiabetesAvailable }),
  ]);
}

/**
 * Used by the short form in place of the birthday. The label gets its suffix, such as "40 yrs
 * old", while the answer stays the option's own value.
 */
function askAge({ TimeService: { AgeOptions } }: QuestionnaireService): QuestionField {
  const ages = AgeOptions.map(({ Label, Value }) => new ChatFieldOption().init(`${Label} yrs old`, Value));
  return choice(Questions.You, You.Age, ages, { Placeholder: '- yrs old' });
}

/**
 * Asks for the birthday unless year, month and day are all known; a part that is 0 counts as
 * missing. Known parts go into the picker's data and not into the answer, which is why a hidden
 * birthday is sent as its parts.
 */
function askBirthday({ profile, TimeService }: QuestionnaireService): QuestionField {
  const { Year, Month, Date } = profile;
  if (Year && Month) TimeService.createDateOptions(Year, Month);
  const FieldData = Object.assign(new DatePickerModel(), { Year, Month, Date });
  return question(Questions.You, You.DOB, DOB, { FieldData, Visible: !(Year && Month && Date) });
}

/**
 * Depends on the first-time flag, which `init` sets before it creates the sections.
 */
export function createCompanyInformationQuestions(run: QuestionnaireService): QuestionnaireSection {
  const { installation } = run;
  const section = Questions.CompanyInformation;
  // Somebody new is asked; the others have told it before.
  const asked = run.isUserFirstTime();
  // Somebody new starts from an empty record, so answers already in the profile are not filled in
  // for them.
  const known = asked ? {} : run.profile;
  const company = installation.Title;
  // Builds a choice from one of the organisation's lists. An empty list hides the question even
  // for somebody new, and an empty known answer becomes null, so it counts as unanswered.
  const from = (alias: string, list: WorkOption[], Placeholder: string, answer?: string) =>
    choice(section, alias, toOptions(list), { Placeholder, Visible: asked && list.length > 0, FieldValue: answer || null });

  // Both forms are kept in one constant because the question on changing shifts below takes its
  // visibility and its start value from whichever was built.
  const shifts = installation.WorkPatternDetail
    ? choice(section, CompanyInformation.ShiftWorker, YES_NO, { FieldValue: known.ShiftWorker ?? null, Visible: asked })
    : from(CompanyInformation.WorkPattern, installation.WorkPatterns, 'Select your work schedule', known.WorkPattern);
  // The department falls back to the organisation's title, so "Kestrel" is sent when no company is
  // known. Changing shifts starts as null while the shift question is open, which forces an
  // answer, and as 0 once that has a value. A returning shift worker without a known
  // `ShiftChanges` therefore gets 0.
  return createSection(section, `Life at ${company}...`, 'company-information', [
    from(CompanyInformation.Division, installation.Divisions, 'Select your business unit', known.Division),
    from(CompanyInformation.Department, installation.Departments, 'Select your department', known.Company || company),
    from(CompanyInformation.Office, installation.Offices, 'Select your location', known.Office),
    question(section, CompanyInformation.SubLocation, TEXT, {
      FieldValue: known.SubLocation || null,
      Visible: asked && installation.SubLocation,
    }),
    from(CompanyInformation.Role, installation.Roles, 'Select your role', known.Role),
    shifts,
    choice(section, CompanyInformation.ShiftChanges, YES_NO, {
      FieldValue: known.ShiftChanges ?? (shifts.FieldValue === null ? null : 0),
      Visible: shifts.Visible,
    }),
  ]);
}

/**
 * The organisation's departments serve as the industries here, and without any the question is
 * hidden. Shift work uses the reversed scale, whose last option is 1.
 */
export function createAccountQuestions({ installation: { Departments } }: QuestionnaireService): QuestionnaireSection {
  const section = Questions.Account;
  return createSection(section, 'About you...', 'account', [
    question(section, 'cover', COVER),
    choice(section, Account.Industry, toOptions(Departments), {
      Placeholder: 'Select your industry',
      Visible: Departments.length > 0,
    }),
    choice(section, Account.ShiftWorker, NO_YES),
    question(section, Account.Name, TEXT),
    question(section, Account.Email, EMAIL),
  ]);
}

/**
 * The annotation is for display and doesn't become part of the answer. A title "Nights" with the
 * annotation "late" is shown as "Nights - late" and answered as "Nights".
 */
function toOptions(list: WorkOption[]): ChatFieldOption[] {
  return list.map(({ Title, TitleAnnotation }) =>
    new ChatFieldOption().init(TitleAnnotation ? `${Title} - ${TitleAnnotation}` : Title, Title),
  );
}
