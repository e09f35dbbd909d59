/** What the server's look at an e-mail address may end in, beside a found account. */
export const PreflightCodes = {
  /** The person has an account, but not with this organisation. */
  OTHER_ORGANISATION: 4,
  /** The address belongs to several organisations, which the reply lists. */
  SEVERAL: 13,
  /** Nobody has an account with this address. */
  UNKNOWN: 15,
} as const;
