/** What every request carries; shared by all services for the whole run of the app. */
export const ApiSession = {
  UUID: '',
  SESSION_TOKEN: '',
};

/** The two bases of the selected region, set by `setServer` of `ContextService`. */
export const ApiEndpoints = {
  API_1: '',
  API_2: '',
};

export const ApiContentType = { JSON: 'application/json;charset=utf-8' } as const;

export const ApiMethod = {
  Get: 'GET',
  Post: 'POST',
  Put: 'PUT',
  Delete: 'DELETE',
  Options: 'OPTIONS',
  Head: 'HEAD',
  Patch: 'PATCH',
} as const;
export type ApiMethod = (typeof ApiMethod)[keyof typeof ApiMethod];
