/** What the start-up script leaves in the page for the application. */
export interface StartUpGlobals {
  /** The data of the context reply, with the reply's points status added. */
  VN_USER?: {
    User: Record<string, unknown> | null;
    Installation: Record<string, unknown> | null;
    Token: string;
    AppAccess: number;
    VelnoraStatus?: unknown;
  } | null;
  VN_USER_NOTIFICATIONS?: Record<string, unknown>[] | null;
  VN_PLATFORM?: string | null;
  /** The address of a link that opened the app, without the scheme. */
  VN_INIT_URL?: string;
  handleOpenURL?: (link: string) => void;
}
