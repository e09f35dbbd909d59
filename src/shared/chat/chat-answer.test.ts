import { ChatInputTypes } from '../../core/constants/enums';
import { ChatField } from '../../core/models/chat/chat-field';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { isEmail } from '../../core/email';
import { calculateReadTime, describeAnswer, isAnswerValid } from './chat-answer';

const options = [
  new ChatFieldOption().init('Light', 1),
  Object.assign(new ChatFieldOption().init('Noise', 2), { MachineTitle: 'noise' }),
  new ChatFieldOption().init('Children', 4),
];

function answered(Type: ChatInputTypes, FieldValue?: unknown, FieldData?: unknown, OptionalField = 0): ChatField {
  return Object.assign(new ChatField(), { Type, FieldValue, FieldData, OptionalField });
}

describe('an answer', () => {
  it.each([
    [ChatInputTypes.BUTTONS, 1, { Options: options }, 'Light', 'Light'],
    [ChatInputTypes.OPTIONS, '2', { Options: options }, 'Noise', 'noise'],
    [ChatInputTypes.BUTTONS, 0, { Options: [new ChatFieldOption().init('Never', 0)] }, 'Never', 'Never'],
    [ChatInputTypes.BUTTONS, '', { Options: [new ChatFieldOption().init('Never', 0)] }, '', ''],
    [ChatInputTypes.MULTI_BUTTONS, 5, { Options: options }, 'Light,Children', 'Light,Children'],
    [ChatInputTypes.MULTI_BUTTONS, 7, { Options: options }, 'Light,Noise,Children', 'noise'],
    [ChatInputTypes.MULTI_BUTTONS, 0, { Options: options }, 'None', 'None'],
    [ChatInputTypes.SLIDER, 7, { HighScale: 10 }, '7 out of 10', '7 out of 10'],
    [ChatInputTypes.TIME_DURATION, 450, { Hours: 7, Minutes: 30 }, '7:30', '7:30'],
    [ChatInputTypes.AGE, 13, {}, '1 year 1 month', '1 year 1 month'],
    [ChatInputTypes.AGE, 24, {}, '2 years 0 months', '2 years 0 months'],
    [ChatInputTypes.PASSWORD, ' secret12 ', null, '********', '********'],
    [ChatInputTypes.TEXTAREA, undefined, null, 'Skip', 'Skip'],
    [ChatInputTypes.TEXT, '', null, '', ''],
  ])('to %s of %j shows as it should', (type, value, data, echo, tracked) => {
    const answer = describeAnswer(answered(type, value, data), (hours, minutes) => `${hours}:${minutes}`);
    expect(answer).toMatchObject({ echo, tracked });
    if (type === ChatInputTypes.SLIDER) expect(answer.display?.Data).toMatchObject({ Value: 7, Total: 10, Percent: 70 });
  });

  it.each([
    [ChatInputTypes.TEXT, undefined, false],
    [ChatInputTypes.TEXT, null, false],
    [ChatInputTypes.TEXT, '', true],
    [ChatInputTypes.NUMBER, 0, true],
    [ChatInputTypes.EMAIL, ' ana@example.com ', true],
    [ChatInputTypes.EMAIL, 'ana@', false],
    [ChatInputTypes.PASSWORD, '1234567 ', false],
    [ChatInputTypes.PASSWORD, '12345678', true],
  ])('to %s of %j may be sent: %s', (type, value, valid) => {
    expect(isAnswerValid(answered(type, value), isEmail)).toBe(valid);
  });

  it('may be left out only of an optional text', () => {
    expect(isAnswerValid(answered(ChatInputTypes.TEXTAREA, undefined, null, 1), isEmail)).toBe(true);
    expect(isAnswerValid(answered(ChatInputTypes.TEXTAREA), isEmail)).toBe(false);
  });

  it.each([
    [2000, 2, 29, true],
    [2001, 2, 29, false],
    [1990, 4, 31, false],
    [2024, 3, 31, true],
    [2024, 4, 1, false],
    [1990, 4, undefined, false],
  ])('of the date %i-%i-%s is possible on 31 March 2024: %s', (Year, Month, Date, valid) => {
    vi.useFakeTimers({ now: new globalThis.Date(2024, 2, 31, 9) });
    expect(isAnswerValid(answered(ChatInputTypes.DOB, 'any', { Year, Month, Date }), isEmail)).toBe(valid);
    vi.useRealTimers();
  });
});

it('takes time to read by its words, and none for what is no text', () => {
  expect(calculateReadTime('Do you wake up too early?')).toBe(1800);
  expect(calculateReadTime('')).toBe(300);
  expect(calculateReadTime(42)).toBe(0);
});
