import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { ChatStepIds } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { ContextService } from '../../core/services/context.service';
import { TimeService } from '../../core/services/time.service';
import { provideApp } from '../../testing/providers';
import { SharedModule } from '../shared.module';
import { joinParts } from './chat-answer';
import { ChatScreenComponent } from './chat-screen.component';
import { ChatPageBase } from './chat-page-base';
import { ChatScript } from './chat-script';

const yesNo = [['Yes', 1], ['No', 0]] as const;

const script: ChatScript<AnyChat> = {
  NAME: { says: ['Hello', 'Your name?'], input: ChatInputTypes.TEXT, private: true, next: 'SNORING' },
  SNORING: { says: 'Do you snore?', input: ChatInputTypes.BUTTONS, options: yesNo, next: 'FATIGUE' },
  FATIGUE: { says: 'Are you tired?', input: ChatInputTypes.BUTTONS, options: yesNo, next: (page) => page.reply },
  DOB: { says: 'When were you born?', input: ChatInputTypes.DOB },
};

@Component({
  template: '<chat-screen [page]="this" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
class AnyChat extends ChatPageBase {
  readonly Script = script;
  first: keyof typeof script = 'NAME';
  reply: Promise<'DOB'> = Promise.resolve('DOB');

  startChat(): void {
    this.chat.resetChat();
    this.chat.ask(this.first);
    this.onReady();
  }
}

describe('a conversation', () => {
  let harness: RouterTestingHarness;
  let page: AnyChat;
  let context: ContextService;
  let track: ReturnType<typeof vi.fn>;

  beforeEach(async () => {
    vi.stubGlobal('ResizeObserver', class { observe() {} disconnect() {} });
    vi.stubGlobal('matchMedia', () => ({ matches: true }));
    TestBed.configureTestingModule({ providers: provideApp([{ path: 'chat', component: AnyChat }, { path: '**', children: [] }]) });
    context = TestBed.inject(ContextService);
    track = vi.spyOn(context, 'track').mockReturnValue() as any;
    harness = await RouterTestingHarness.create();
    page = await harness.navigateByUrl('/chat', AnyChat);
    vi.useFakeTimers();
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  /** Lets the coach finish. */
  const listen = () => vi.advanceTimersByTimeAsync(10_000);
  const texts = () => page.chat.Chat.map((message) => message.Message);
  const tracked = (event: string) => track.mock.calls.filter(([name]) => name === event).map(([, , , , data]) => data);

  async function start(first: AnyChat['first'] = 'NAME'): Promise<void> {
    page.first = first;
    page.startChat();
    await listen();
  }

  it('types each message, waits while it is read, and then offers the question', async () => {
    page.startChat();
    const [hello, question] = page.chat.Chat;
    expect(context.isDisableNavigation()).toBe(true);
    await vi.advanceTimersByTimeAsync(1);
    expect([hello.Active, hello.Typing, question.Active]).toEqual([true, true, false]);
    await vi.advanceTimersByTimeAsync(300 / 7 + 1);
    expect(hello.Typing).toBe(false);
    await vi.advanceTimersByTimeAsync(300 / 4 + 2);
    expect([page.chat.LatestMessage, question.Typing, page.chat.isInputAvailable()]).toEqual([question, true, false]);
    await listen();
    expect([page.chat.isInputAvailable(), context.isDisableNavigation()]).toEqual([true, false]);
    expect(tracked('Chat Question')).toMatchObject([{ Question: 'name', QuestionId: ChatStepIds.NAME }]);
  });

  it('takes one answer to a question, however often and whatever else is tapped', async () => {
    await start('SNORING');
    page.chat.onClickChatResponseButton(0);
    page.chat.onClickChatResponseButton(1);
    page.chat.onSubmitMessage();
    await listen();
    expect(texts()).toEqual(['Do you snore?', 'No', 'Are you tired?']);
    expect(page.chat.getResponseValue(ChatStepIds.SNORING)).toBe(0);
    expect(tracked('Chat Response')).toMatchObject([{ Question: 'snoring', Response: 'No' }]);
  });

  it('keeps an answer that the server is asked about', async () => {
    let arrive!: (step: 'DOB') => void;
    page.reply = new Promise((resolve) => (arrive = resolve));
    await start('FATIGUE');
    page.chat.onClickChatResponseButton(1);
    await listen();
    page.chat.onClickUndoMessage(page.chat.Chat[1]);
    arrive('DOB');
    await listen();
    expect(texts()).toEqual(['Are you tired?', 'Yes', 'When were you born?']);
  });

  it('keeps a private answer from analytics', async () => {
    await start();
    page.chat.onSubmitMessage();
    expect(texts()).toHaveLength(2);
    page.chat.LatestMessage!.Response!.FieldValue = 'Ana';
    page.chat.onSubmitMessage();
    expect(tracked('Chat Response')).toMatchObject([{ Question: 'name', Response: '' }]);
  });

  it('goes on with a reply, also one that comes while the answer is still being shown', async () => {
    let arrive!: (step: 'DOB') => void;
    page.reply = new Promise((resolve) => (arrive = resolve));
    await start('FATIGUE');
    page.chat.onClickChatResponseButton(1);
    await vi.advanceTimersByTimeAsync(5);
    expect([context.isDisableNavigation(), page.chat.LatestMessage?.Message]).toEqual([true, 'Yes']);
    arrive('DOB');
    await listen();
    expect(texts()).toEqual(['Are you tired?', 'Yes', 'When were you born?']);
    expect(tracked('Chat Question')).toHaveLength(2);
  });

  it('takes an answer back and asks again, with the answer that was given', async () => {
    await start();
    page.chat.LatestMessage!.Response!.FieldValue = 'Ana';
    page.chat.onSubmitMessage();
    page.chat.onClickUndoMessage(page.chat.Chat[2]);
    expect(texts()).toHaveLength(4);
    await listen();
    page.chat.onClickChatResponseButton(1);
    await listen();
    page.chat.onClickUndoMessage(page.chat.Chat[4]);
    await listen();
    expect(texts()).toEqual(['Hello', 'Your name?', 'Ana', 'Do you snore?']);
    expect(page.chat.Responses.map((field) => field.FieldValue)).toEqual(['Ana', 1]);
    expect(page.chat.isInputAvailable()).toBe(true);

    page.chat.onClickChatResponseButton(0);
    await listen();
    page.chat.Responses = page.chat.Responses.filter((field) => field.PQFID !== ChatStepIds.SNORING);
    page.chat.onClickUndoMessage(page.chat.Chat[4]);
    expect(page.chat.getResponseValue(ChatStepIds.NAME)).toBe('Ana');
  });

  it('ends with its page and frees the navigation', async () => {
    page.startChat();
    await vi.advanceTimersByTimeAsync(5);
    const [, question] = page.chat.Chat;
    harness.fixture.destroy();
    expect(context.isDisableNavigation()).toBe(false);
    await listen();
    expect(question.Active).toBe(false);
  });

  it('puts a date of birth together and keeps the day when the month changes', async () => {
    await start('DOB');
    const field = page.chat.LatestMessage!.Response!;
    const choose = (choice: object) => {
      Object.assign(field.FieldData, choice);
      joinParts(field, TestBed.inject(TimeService));
    };
    choose({ Year: 1990 });
    expect([field.FieldValue, field.FieldData.Days.length]).toEqual([undefined, 0]);
    choose({ Month: 3 });
    expect([field.FieldValue, page.chat.isResponseValid()]).toEqual(['01-03-1990', true]);
    choose({ Date: 31 });
    choose({ Month: 4 });
    expect([field.FieldValue, field.FieldData.Days.length, page.chat.isResponseValid()]).toEqual(['31-04-1990', 30, false]);
  });

  it('shows the question, its answers and the echo', async () => {
    await start('SNORING');
    harness.detectChanges();
    const screen: HTMLElement = harness.routeNativeElement!;
    expect(screen.querySelector('[role=log]')?.textContent).toContain('Do you snore?');
    const answers = screen.querySelector('chat-answer')!;
    expect(answers.classList).toContain('no-submit');
    await vi.waitFor(() => expect(answers.contains(document.activeElement)).toBe(true));
    answers.querySelector('button')!.click();
    await listen();
    harness.detectChanges();
    expect(screen.querySelector('.chat-message.user')?.textContent?.trim()).toBe('Yes');
    expect(screen.querySelectorAll('.chat-message-avatar')).toHaveLength(1);
  });
});
