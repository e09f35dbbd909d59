import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChatInputTypes, ChatLinkTypes, ChatMediaTypes } from '../../core/constants/enums';
import {
  ChatDisplay,
  ChatListData,
  ChatListItem,
  ChatPdfData,
  ChatRadialData,
} from '../../core/models/chat/chat-display';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { PreflightForm } from '../../core/models/preflight-form';
import { formatName } from '../../core/names';
import { ChatPageBase } from '../../shared/chat/chat-page-base';
import { ChatScript } from '../../shared/chat/chat-script';
import { ChatScreenComponent } from '../../shared/chat/chat-screen.component';
import { SharedModule } from '../../shared/shared.module';

const often = [['Always', 4], ['Mostly', 3], ['Sometimes', 2], ['Not much', 1], ['Never', 0]] as const;

/** Asks one question of every kind. */
const script: ChatScript<SampleChatPage> = {
  NAME: {
    says: ["I'm your sleep coach.", "What's your name?"],
    input: ChatInputTypes.TEXT,
    placeholder: 'Your name',
    next: (page, name) => {
      formatName(name, page.User);
      page.chat.say(`Nice to meet you, ${page.User.FirstName}. I have a few questions about your nights.`);
      return 'SLEEP_DISTURBED';
    },
  },
  SLEEP_DISTURBED: {
    says: 'How often do you find it hard to fall asleep?',
    input: ChatInputTypes.BUTTONS,
    options: often,
    next: 'VOSK_NEW_ENVIRONMENT',
  },
  VOSK_NEW_ENVIRONMENT: {
    says: 'Do any of these things disturb you regularly?',
    input: ChatInputTypes.MULTI_BUTTONS,
    options: [['Light', 1], ['Noise', 2], ['Temperature (too hot or too cold)', 4], ['Uncomfortable bed', 8]],
    value: 0,
    next: 'VOSK_NEW_RATE_SLEEP_AWARENESS',
  },
  VOSK_NEW_RATE_SLEEP_AWARENESS: {
    says: 'How would you rate your understanding of sleep?',
    input: ChatInputTypes.SLIDER,
    scale: {
      HighScale: 10,
      LowScaleLabel: "I don't know a thing",
      LowScaleClass: 'unhappy',
      HighScaleLabel: "I'm an expert",
      HighScaleClass: 'happy',
    },
    value: 5,
    next: 'VOSK_SLEEP_DIARY_BEDTIME',
  },
  VOSK_SLEEP_DIARY_BEDTIME: {
    says: 'What time did you go to bed?',
    input: ChatInputTypes.TIME_PICKER,
    value: '10:00PM',
    next: 'VOSK_SLEEP_DIARY_FALL_ASLEEP',
  },
  VOSK_SLEEP_DIARY_FALL_ASLEEP: {
    says: 'and about how long did it take you to fall asleep?',
    input: ChatInputTypes.TIME_DURATION,
    value: 0,
    next: 'HEIGHT',
  },
  HEIGHT: {
    says: 'And how tall are you?',
    input: ChatInputTypes.OPTIONS,
    options: () => Array.from({ length: 80 }, (_, index) => [`${140 + index}cm`, 140 + index] as const),
    next: 'DOB',
  },
  DOB: { says: 'What is your date of birth?', input: ChatInputTypes.DOB, next: 'EMAIL' },
  EMAIL: {
    says: 'Where can I send your report?',
    input: ChatInputTypes.EMAIL,
    placeholder: 'Your e-mail address',
    private: true,
    next: 'PASSWORD',
  },
  PASSWORD: {
    says: 'Choose a password.',
    input: ChatInputTypes.PASSWORD,
    placeholder: 'At least 8 characters',
    next: 'COFFEE',
  },
  COFFEE: {
    says: 'How many cups of coffee do you drink?',
    input: ChatInputTypes.NUMBER,
    placeholder: 'Cups a day',
    next: 'FEEDBACK',
  },
  FEEDBACK: {
    says: 'Is there anything else that I should know?',
    input: ChatInputTypes.TEXTAREA,
    placeholder: 'You can leave this out',
    optional: true,
    next: (page) => page.work(),
  },
  VOSK_START_PROGRAM: {
    says: 'How would you like to wind down?',
    input: ChatInputTypes.VISUAL_OPTIONS,
    options: (page) =>
      ['audio', 'text'].map((kind, value) => {
        const option = new ChatFieldOption().init(kind === 'audio' ? 'Listen' : 'Read', value);
        option.MediaName = page.AssetService.getAsset('icons', `action-${kind}.svg`);
        return option;
      }),
    next: (page) => {
      page.chat.createMessage('Sleep well!', true, null, null, true);
    },
  },
};

/** A conversation that shows every input and attachment. */
@Component({
  selector: 'sample-chat',
  template: '<chat-screen [page]="this" [times]="times" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SampleChatPage extends ChatPageBase {
  readonly Script = script;
  readonly User = new PreflightForm();

  /** Lists at the address "lists", wheels anywhere else. */
  times: 'wheels' | 'lists' = this.route.snapshot.url.join() === 'lists' ? 'lists' : 'wheels';

  override ngOnInit(): void {
    super.ngOnInit();
    Object.assign(globalThis, { sampleChat: this });
    this.startChat();
  }

  startChat(): void {
    this.chat.resetChat();
    this.chat.greet('Good evening!');
    this.chat.ask('NAME');
    this.onReady();
  }

  /** Takes a while, as a server does, and then shows what it has got. */
  async work(): Promise<'VOSK_START_PROGRAM'> {
    this.chat.setResponseLoading('Checking your responses...');
    await new Promise((resolve) => setTimeout(resolve, 1500));
    const radial = Object.assign(new ChatRadialData(), { Value: 7, Total: 9 });
    this.chat.createMessage('', true, null, new ChatDisplay(ChatMediaTypes.RADIAL, radial));
    const list = new ChatListData();
    list.Title = 'What helps you';
    list.List = [new ChatListItem('A calm last hour'), new ChatListItem('The same time every day')];
    this.chat.createMessage('', true, null, new ChatDisplay(ChatMediaTypes.LIST, list));
    const report = Object.assign(new ChatPdfData(), { Title: 'Your sleep report', Alias: 'report' });
    this.chat.createMessage('Here it is.', true, null, new ChatDisplay(ChatMediaTypes.PDF, report));
    this.chat.createMessage('There is <b>more</b> to read.', true, null, null, null, null, true, false, [
      this.chat.createLink('How sleep works', 'https://velnora.example/sleep', ChatLinkTypes.URL),
    ]);
    return 'VOSK_START_PROGRAM';
  }
}
