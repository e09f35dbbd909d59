import { ChatInputTypes } from '../../core/constants/enums';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { OptionListModel } from '../../core/models/chat/option-list-model';
import { QuestionField } from '../../core/models/question-field';
import { WORDING } from './wording';

/** The pictures that are not named after their question. */
const IMAGES: Record<string, string> = {
  'DOB': 'time-date',
  'age': 'time-date',
  'bed-time': 'clock',
  'department': 'company',
  'division': 'company',
  'get-up': 'clock',
  'get-up-duration': 'stay-in-bed',
  'height': 'metric-height',
  'industry': 'company',
  'name': 'user',
  'neck': 'tshirt',
  'rls': 'restless-legs',
  'time-asleep': 'sleep',
  'weight': 'metric-weight',
  'work-pattern': 'work-schedule',
};

/** A question of a section, in the coach's words. */
export function question(
  section: string,
  Alias: string,
  Type: ChatInputTypes,
  more: Partial<QuestionField> = {},
): QuestionField {
  const [Title, Caption = ''] = [WORDING[section][Alias]].flat();
  const Image = Type === ChatInputTypes.COVER ? section : (IMAGES[Alias] ?? Alias);
  return Object.assign(new QuestionField(), { Alias, Type, Title, Caption, Image, ...more });
}

/** One with a button for each answer, or with a drop-down list when it has a placeholder. */
export function choice(
  section: string,
  alias: string,
  Options: ChatFieldOption[],
  more: Partial<QuestionField> = {},
): QuestionField {
  const FieldData = Object.assign(new OptionListModel(), { Options });
  return question(section, alias, ChatInputTypes.OPTIONS, { FieldData, ...more });
}
