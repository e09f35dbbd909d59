/** What the onboarding conversation was opened for: the last part of its address. Any other value is like none. */
export const OnboardingModes = {
  NONE: '',
  /** Somebody new: straight after the intro slides, or by their own word. */
  FIRST_RUN: 'first-run',
  REASSESSMENT: 'reassessment',
  /** Back from the action plan, in the middle of the high risks. */
  HIGH_RISK: 'high-risk-mode',
  HIGH_RISK_REASSESSMENT: 'high-risk-mode-reassessment',
  /** Back from the sleep trackers, at the end of a reassessment. */
  REASSESSED: 'reassessed',
  /** An interrupted sign-up goes on. */
  ASSESSMENT_RESUME: 'assessment-resume',
  MANAGE_GOALS: 'manage-goals',
  /** Somebody known joins the challenge of their workplace, or somebody new. */
  CHALLENGE_KNOWN: 'wsd-activate-existing',
  CHALLENGE_NEW: 'wsd-embargo',
} as const;
export type OnboardingModes = (typeof OnboardingModes)[keyof typeof OnboardingModes];
