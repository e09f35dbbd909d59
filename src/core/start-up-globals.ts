import type { VelnoraStatus } from './api/api-response';
import type { ServerRecord } from './models/record';

/** What the start-up script leaves in the page for the application. */
export interface StartUpGlobals {
  /** The data of the context reply, with the reply's points status added. */
  VN_USER?: {
    User: ServerRecord | null;
    Installation: ServerRecord | null;
    Token: string;
    AppAccess: number;
    VelnoraStatus?: VelnoraStatus | null;
  } | null;
  VN_USER_NOTIFICATIONS?: ServerRecord[] | null;
  VN_PLATFORM?: string | null;
  /** The address of a link that opened the app, without the scheme. */
  VN_INIT_URL?: string;
  /** Takes a link that the phone hands to the app, first for the start-up script and then for the application. */
  handleOpenURL?: (link: string) => void;
}
