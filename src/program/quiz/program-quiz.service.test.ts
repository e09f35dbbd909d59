import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Installation } from '../../core/models/installation';
import { ContextService } from '../../core/services/context.service';
import { UtilService } from '../../core/services/util.service';
import { TimeService } from '../../core/services/time.service';
import { provideApp } from '../../testing/providers';
import { succeeded } from '../../testing/sample-program';
import { QuizContentConfig } from '../models/quiz';
import { setQuizPickers } from '../pickers';
import { ProgramQuizService } from './program-quiz.service';

describe('ProgramQuizService', () => {
  let service: ProgramQuizService;
  let context: ContextService;

  /** Has the service play a quiz as the program engine gives it. */
  function play(Structure: object[], more: object = {}): QuizContentConfig {
    const quiz = new QuizContentConfig();
    quiz.populate({ PQCID: 4, Structure, ...more });
    setQuizPickers(quiz, TestBed.inject(TimeService));
    return (service.ProgramQuiz = quiz);
  }

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideApp() });
    service = TestBed.inject(ProgramQuizService);
    context = TestBed.inject(ContextService);
    context.installation = Object.assign(new Installation(), { CID: 7 });
  });
  afterEach(() => vi.restoreAllMocks());

  it('knows its way through the steps', () => {
    const where = (CurrentStep: string) => {
      service.ProgramQuiz.CurrentStep = CurrentStep;
      const { isFirstQuestion: first, isFinalStep: final } = service;
      return [first.call(service), final.call(service), service.getPrevStep()?.Alias, service.getNextStep()?.Alias];
    };
    play([]);
    expect(where('')).toEqual([true, true, undefined, undefined]);
    play([{ Alias: 'a' }, { Alias: 'b' }], { CoverType: 1 });
    expect(where('cover')).toEqual([true, false, undefined, 'a']);
    expect(where('a')).toEqual([false, false, 'cover', 'b']);
    expect(where('b')).toEqual([false, true, 'a', undefined]);
    expect(where('gone')).toEqual([false, false, undefined, undefined]);
  });

  it.each<[what: string, step: object, error: string]>([
    ['no choice', { Type: 'OPTIONS' }, 'Please answer the question'],
    ['the choice that is 0', { Type: 'VISUAL_OPTIONS', FieldValue: 0 }, ''],
    ['"Unhelpful"', { Type: 'TICKCROSS', FieldValue: 0 }, ''],
    ['blanks', { Type: 'TEXT', FieldValue: '  ' }, 'Please answer the question'],
    ['blanks where nothing is needed', { Type: 'TEXTAREA', FieldValue: ' ', OptionalField: 1 }, ''],
    ['an untouched slider', { Type: 'SLIDER' }, ''],
    ['a phone number', { Type: 'TEXT', Validator: 'PHONE', FieldValue: ' 0412 345 678' }, ''],
    ['half a phone number', { Type: 'TEXT', Validator: 'PHONE', FieldValue: '0412' }, 'You must enter a valid phone number'],
    ['words for a phone number', { Type: 'TEXT', Validator: 'PHONE', FieldValue: 'mine' }, 'You must enter a valid phone number'],
  ])('judges %s', (_what, step, error) => {
    vi.spyOn(TestBed.inject(UtilService), 'valdiatePhoneNumber').mockImplementation((text) => {
      if (/[a-z]/.test(text)) throw new Error('No number');
      return text.length > 9;
    });
    const [field] = play([step]).Structure;
    expect([service.validateField(field), context.ErrorReport]).toEqual([!error, error]);
  });

  it('accepts what was judged, whatever it holds now', () => {
    const [field] = play([{ Type: 'TEXT', QuizContent: 1, FieldValue: 'tea' }]).Structure;
    Object.assign(field, { QuizAnswered: true, FieldValue: 0 });
    expect(service.validateForm()).toBe(true);
  });

  it('counts back from the morning, and shows the time that it sends', () => {
    const [up, asleep, bed, evening] = play([
      { Key: 'GETUP_TIME_AIM', Type: 'TIME_PICKER', DefaultValue: '06:30 am' },
      { Key: 'TIME_ASLEEP_AIM', Type: 'TIME_DURATION', DefaultValue: '480' },
      { Key: 'BED_TIME_AIM', Type: 'TIME_PICKER', UserDataProvider: 100 },
      { Type: 'READONLY', UserDataProvider: 101 },
    ]).Structure;
    expect([up.FieldValue, asleep.FieldValue, bed.FieldValue]).toEqual(['6:30AM', 480, '10:30PM']);
    asleep.FieldValue = 420;
    for (const step of [bed, evening]) service.provideAnswer(step);
    expect([bed.FieldValue, bed.FieldData.TimeFormat, evening.FieldValue]).toEqual(['11:30PM', '11:30PM', '10:30PM']);
    expect(bed.FieldData).toMatchObject({ Hours: 11, Minutes: 30, Period: 1 });
    asleep.FieldValue = null;
    service.provideAnswer(bed);
    expect(bed.FieldValue).toBe('11:30PM');
  });

  it('sends every answer but the cover, phone numbers with their country, and reports them once they have arrived', async () => {
    const track = vi.spyOn(context, 'track').mockReturnValue();
    const call = vi.spyOn(service, 'Call').mockResolvedValue({ ...succeeded(null), Succeeded: false });
    vi.spyOn(TestBed.inject(UtilService), 'formatPhoneNumber').mockReturnValue('+61412345678');
    const questions = [{ Key: 'CUPS', FieldValue: 0 }, { Key: 'PHONE', Validator: 'PHONE', FieldValue: '0412 345 678' }, { Key: 'WHY' }];
    play(questions, { CoverType: 1, Track: 'Coffee' });
    await service.SubmitQuiz();
    expect(track).not.toHaveBeenCalled();
    const Entry = [{ Label: 'CUPS', Value: 0 }, { Label: 'PHONE', Value: '+61412345678' }, { Label: 'WHY', Value: null }];
    expect(call).toHaveBeenCalledWith('ProgramQuizAPI/SubmitQuiz', 'POST', expect.objectContaining({ PQCID: 4, CID: 7, Entry }));

    call.mockResolvedValue(succeeded(null));
    await service.SubmitQuiz();
    const told = { PQCID: 4, CUPS: 0, PHONE: '0412 345 678', WHY: null };
    expect(track).toHaveBeenCalledExactlyOnceWith('Coffee', '', 'submit', 1, expect.objectContaining(told));
  });

  it('asks for earlier answers by the alias alone', () => {
    void service.getSubmission('a&b=c');
    TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('quiz/submissions?alias=a%26b%3Dc'));
  });
});
