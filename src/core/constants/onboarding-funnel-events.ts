/** The steps of a newcomer that the customer-engagement service hears of. */
export const OnboardingFunnelEvents = {
  app_first_session_started: 'app_first_session_started',
  onboarding: 'onb_',
  onboarding_first_impression_slides_complete_submitted: 'onb_first_impression_slides_complete_submitted',
  onboarding_account_full_name_submitted: 'onb_account_full_name_submitted',
  onboarding_account_request_submission: 'onb_account_request_submission',
  onboarding_account_register_completed: 'onb_account_register_completed',
} as const;
