type FailedRequest = { message?: unknown; request?: unknown; response?: { status?: number; data?: unknown } };

const failureOf = (error: unknown): FailedRequest => (error as FailedRequest | null | undefined) ?? {};
/** A text for the user; anything else that a server sends in its place, such as an error page, says nothing. */
export const plainText = (value: unknown): string =>
  typeof value === 'string' && !/<[a-z!/][^>]*>/i.test(value) ? value.trim() : '';

/** Fails with words that are meant for the user. */
export class ExplainedError extends Error {
  constructor(message?: unknown) {
    super(plainText(message));
  }
}

/** Another membership is active at the school. The client mends that, and users could make nothing of the words. */
export const refusesContext = (message: string) => message.includes('Active context does not allow this endpoint');

/** Only what the server says about a request that it refused, else "". */
export function serverMessageOf(error: unknown): string {
  if (error instanceof ExplainedError) return error.message;
  const message = plainText((failureOf(error).response?.data as { message?: unknown } | null | undefined)?.message);
  return refusesContext(message) ? '' : message;
}

/** The server's explanation, else the failure's own, else "". */
export function extractApiErrorMessage(error: unknown): string {
  const failure = failureOf(error);
  return serverMessageOf(failure) || plainText(failure.response?.data) || plainText(failure.message);
}

export const isUnauthorizedApiError = (error: unknown) => failureOf(error).response?.status === 401;

export const isAuthRelatedApiError = (error: unknown) =>
  isUnauthorizedApiError(error) || /unauthenticated|unauthorized/i.test(extractApiErrorMessage(error));

/** A request went out and nothing came back. */
export const isNetworkError = (error: unknown) => !!failureOf(error).request && !failureOf(error).response;

/** Nobody knows whether the school has what was sent. `showFailure` says so. */
export class NoAnswer extends Error {}

/** The school has what was sent, but as it was before the user changed it. `showFailure` says so. */
export class ArrivedEarlier extends Error {
  /** `isSingle`: the school never has two of these. Without `isCertain` it may be an older one that says the same. */
  constructor(
    readonly isSingle = false,
    readonly isCertain = true,
  ) {
    super();
  }
}

/** What came is no answer of the school: the page of a network that wants a sign-in, or a server's warning. */
export class Unreadable extends Error {}

export const isWebPage = (data: unknown) => typeof data === 'string' && data.trimStart().startsWith('<');

/** No answer came, or only that the server has failed: it says nothing about what was asked or sent. */
export const isUnanswered = (error: unknown) =>
  error instanceof NoAnswer ||
  error instanceof Unreadable ||
  isNetworkError(error) ||
  (failureOf(error).response?.status ?? 0) >= 500;

/** A question to which there may be an answer later: a busy server puts questions off, but takes nothing that way. */
export const isSilent = (error: unknown) =>
  isUnanswered(error) || [408, 429].includes(failureOf(error).response?.status ?? 0);

/** The school may have done what it was asked for; asked again, it no longer finds it. */
export const mayBeDone = (error: unknown) =>
  isUnanswered(error) || error instanceof ArrivedEarlier || failureOf(error).response?.status === 404;

const TEXTS_BY_STATUS: Record<number, string> = {
  401: 'Unauthorized. Please login again.',
  403: 'Access forbidden',
  404: 'Resource not found',
  500: 'Server error. Please try again later.',
};

const DEFAULT_TEXTS: Record<number, string> = { 400: 'Invalid request', 422: 'Validation error' };

export function handleApiError(error: unknown): string {
  const failure = failureOf(error);
  const status = failure.response?.status;
  if (status === undefined) {
    return isNetworkError(error)
      ? 'No response from server. Check your internet connection.'
      : plainText(failure.message) || 'An error occurred';
  }
  return TEXTS_BY_STATUS[status] ?? (serverMessageOf(failure) || (DEFAULT_TEXTS[status] ?? 'An error occurred'));
}
