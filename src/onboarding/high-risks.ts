import { TranslateService } from '@ngx-translate/core';
import { ChatStepIds, ChatStepKey } from '../core/constants/chat-steps';
import { HELP_NOW } from '../core/constants/help-now';
import { Installation } from '../core/models/installation';
import { settings } from '../core/settings';
import { Director } from '../director/models/director';
import { ResultSummaryData } from '../results/models/result-summary-data';

/** What an answer to a high risk means. */
export const HighRiskAnswers = { LATER: 0, NO: 2, IN_TREATMENT: 3, SHOW: 4, SHIFT_WORK: 6 } as const;

/** One high risk, as the coach tells and asks about it. */
export interface HighRiskPrompt {
  step: Extract<ChatStepKey, `HIGH_RISK_${string}`>;
  /** The id of the step. */
  Question: number;
  /** The part of the action plan that helps. */
  Alias: string;
  PDID: number;
  Desc: string;
  /** Where to find help at once. */
  Help?: string;
  Prompt: string;
  Options: (readonly [title: string, value: number])[];
  Director?: Director;
}

const HIGH = 3;
const MODERATE_INSOMNIA = 4;
/** Bands of the scale of mood. */
const ELEVATED_MOOD = 2;
const HIGH_MOOD = 4;

const SHOW = ['Yes, please', HighRiskAnswers.SHOW] as const;
const IN_TREATMENT = ["I'm already getting treatment", HighRiskAnswers.IN_TREATMENT] as const;
const NO = ['No thanks', HighRiskAnswers.NO] as const;
const LATER = ['Remind me later', HighRiskAnswers.LATER] as const;
const STANDARD = [SHOW, IN_TREATMENT, NO, LATER];

/** Whether there is a condition to tell about. */
export function isAtRisk(results: ResultSummaryData): boolean {
  const { apnoea, legs, insomnia, mood, anxiety, depression } = bandsOf(results);
  return (
    apnoea === HIGH ||
    legs === HIGH ||
    insomnia >= MODERATE_INSOMNIA ||
    mood >= ELEVATED_MOOD ||
    anxiety === HIGH ||
    depression === HIGH
  );
}

/** The high risks among the results, in the order in which the coach goes through them. */
export function createHighRisks(
  results: ResultSummaryData,
  installation: Installation | null,
  translate: TranslateService,
): HighRiskPrompt[] {
  const { apnoea, insomnia, mood, anxiety, depression, children } = bandsOf(results);
  const prompts: HighRiskPrompt[] = [];
  if (apnoea === HIGH) {
    prompts.push({
      step: 'HIGH_RISK_SLEEP_APNOEA',
      Question: ChatStepIds.HIGH_RISK_SLEEP_APNOEA,
      Alias: 'sleep-apnoea',
      PDID: 1,
      Desc: translate.instant('VOSK.HIGH_RISK.SLEEP_APNOEA.DESC'),
      Prompt:
        'We know life is busy so we are here to make this easy for you. Would you like me to show you what the next ' +
        'step looks like?',
      Options: STANDARD,
    });
  }
  // With young children who wake the person, the nights say little about insomnia.
  if (insomnia >= MODERATE_INSOMNIA && children !== HIGH) {
    prompts.push({
      step: 'HIGH_RISK_INSOMNIA',
      Question: ChatStepIds.HIGH_RISK_INSOMNIA,
      Alias: 'insomnia',
      PDID: 2,
      Desc:
        'Your response shows you have high risk of insomnia. You are not alone, about 30% of the population have ' +
        'insomnia. Fortunately, insomnia can be treated effectively and many people who seek help get better',
      Prompt: 'Do you want to check out what you can do about your insomnia?',
      Options: [
        SHOW,
        IN_TREATMENT,
        NO,
        ['No thanks, my insomnia is from shift work', HighRiskAnswers.SHIFT_WORK],
        LATER,
      ],
    });
  }
  const isFund = installation?.Alias === 'nwh' || installation?.Alias === 'nwhstaff';
  const isSevere = mood === HIGH_MOOD || anxiety === HIGH || depression === HIGH;
  if (isSevere || (isFund && mood >= ELEVATED_MOOD)) {
    prompts.push({
      step: 'HIGH_RISK_MENTAL_HEALTH',
      Question: ChatStepIds.HIGH_RISK_MENTAL_HEALTH,
      Alias: 'mental-health',
      PDID: 9,
      ...mentalHealthTexts(installation, getMentalHealthHighRisk(anxiety, depression)),
      ...(isSevere && { Help: HELP_NOW }),
    });
  }
  return prompts;
}

/** What the person is at high risk for, in words; "" for neither. */
function getMentalHealthHighRisk(anxiety: number, depression: number): string {
  return [anxiety === HIGH && 'anxiety', depression === HIGH && 'depression'].filter(Boolean).join(' and ');
}

/** Clients may point to support of their own. */
function mentalHealthTexts(
  installation: Installation | null,
  found: string,
): Pick<HighRiskPrompt, 'Desc' | 'Prompt' | 'Options'> {
  const risk = found || 'a low mood';
  const Desc = `Your responses show that you're high risk for ${risk}`;
  const support = settings.clientSupport[installation?.Alias ?? ''];
  if (support) {
    const { description, prompt, page } = support;
    return {
      Desc: description ? `${Desc}. ${description}` : Desc,
      Prompt: prompt ?? `Do you want to check out what you can do about your ${risk}?`,
      Options: page ? [...STANDARD, [page.label, page.answer]] : STANDARD,
    };
  }
  if (installation?.Alias === 'nwh') {
    return {
      Desc:
        'NWH has made it easy and fast for its members to access mental wellbeing support. For eligible members, you ' +
        'could access online video consultations with a qualified mental health professional through their partner ' +
        'TALVIO.',
      Prompt: 'Do you want to check out TALVIO Video Counselling?',
      Options: STANDARD,
    };
  }
  if (installation?.Alias === 'nwhstaff') {
    return {
      Desc:
        "As part of the NWH team you can reach mental wellbeing support at any time. NWH's employee assistance " +
        'provider offers confidential counselling, or you can book an online video consultation with TALVIO.',
      Prompt: 'Would you like to check out your support options?',
      Options: STANDARD,
    };
  }
  if (installation?.AvailablePathways.includes('mental-health')) {
    return { Desc, Prompt: 'Do you want to check out what you can do about your mental health?', Options: STANDARD };
  }
  return {
    Desc: `${Desc}. `,
    Prompt: `Do you want to check out what you can do about your ${risk}?`,
    Options: STANDARD,
  };
}

function bandsOf({ SleepApnoea, RLS, Insomnia, PHQ4, Anxiety, Depression, Children }: ResultSummaryData) {
  return {
    apnoea: SleepApnoea.Result ?? 0,
    legs: RLS.Result ?? 0,
    insomnia: Insomnia.Result ?? 0,
    mood: PHQ4.Result ?? 0,
    anxiety: Anxiety.Result ?? 0,
    depression: Depression.Result ?? 0,
    children: Children.Result ?? 0,
  };
}
