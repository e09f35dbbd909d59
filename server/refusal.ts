import { PreflightCodes } from '../src/core/constants/enums.ts';

/** The codes that the app tells apart, and those of this server. */
export const ErrorCodes = {
  REFUSED: 2,
  ...PreflightCodes,
  MALFORMED: 400,
  SIGNED_OUT: 401,
  UNKNOWN_CALL: 404,
  FAILED: 500,
};

/** A call that fails in words for the person. */
export class Refusal extends Error {
  code: number;
  data: unknown;
  status: number;

  constructor(message: string, code = ErrorCodes.REFUSED, data: unknown = null, status = 200) {
    super(message);
    this.code = code;
    this.data = data;
    this.status = status;
  }
}

export function refuse(message: string, code?: number, data?: unknown): never {
  throw new Refusal(message, code, data);
}
