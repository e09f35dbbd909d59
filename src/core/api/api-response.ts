/** A badge as a reply brings it. */
export interface Badge {
  BID: number;
  Title: string;
  Alias: string;
  Description: string;
  AnnounceText: string;
  Prize: number;
  Points: number;
  MediaBGColor: string;
  MediaBGSecondaryColor: string;
}

/** The person's points after a request. */
export interface VelnoraStatus {
  Points: number;
  Level: number;
  NextStatus: { Points: number } | null;
  Title: string;
}

/** The envelope of every reply. A call that fails without the server's own words gives the one of `genericFailure`. */
export interface ApiResponse<T = any> {
  Data: T;
  ErrorCode: number;
  ErrorMessage: string;
  Succeeded: boolean;
  Badges?: Badge[] | null;
  Notifications?: Record<string, unknown>[] | null;
  VelnoraStatus?: VelnoraStatus | null;
}

/** The error code of a call that failed without the server's own words, mostly for want of a connection. */
export const NO_REPLY = 1;

export function genericFailure(): ApiResponse {
  return {
    Data: null,
    ErrorCode: NO_REPLY,
    ErrorMessage: 'There was an error processing your request.',
    Succeeded: false,
  };
}
