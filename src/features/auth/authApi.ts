import { ExplainedError, plainText, serverMessageOf } from '@/core/http/apiErrors';
import { post, postToControlPlane } from '@/core/http/ask';
import { nowOrNever } from '@/core/http/nowOrNever';
import { field, textOf } from '@/core/reading/readers';
import { readSession } from '@/core/session/readSession';

type LoginRequest = { login: string; password: string; remember_me: boolean; fcm_token?: string };
type IdentifierRequest = { identifier: string; identifier_type: 'phone' };
type ResetRequest = { otp_token: string; password: string; password_confirmation: string };
type ChangeRequest = { current_password: string; new_password: string; new_password_confirmation: string };

/**
 * Signing in and checking a number can be sent again on a weak network, but on one that hangs nobody waits for all tries. New
 * passwords cannot: if the first request did arrive, the second would be refused, and the user told that nothing has changed.
 */
const askRepeatedly = (path: string, body: object) =>
  nowOrNever((signal) => postToControlPlane(path, body, { isRepeatable: true, signal }));

/** Said when nobody knows whether a new password was taken. */
export const PASSWORD_UNANSWERED = 'auth.passwordUnanswered';

/** All fail with the server's own words unless it says that all went well. */
export const authApi = {
  login: async (request: LoginRequest) =>
    readSession(await askRepeatedly('/auth/login', { ...request, device_name: 'mobile', platform: 'android' })),

  /** Gives the token that a new password is set with. */
  async forgotPasswordStep1(request: IdentifierRequest): Promise<string> {
    const { data, message } = await askRepeatedly('/auth/forgot-password/verify-identifier', request);
    const otpToken = field('otp_token', textOf)(data);
    if (!otpToken) throw new ExplainedError(message);
    return otpToken;
  },

  resetPassword: (request: ResetRequest) => postToControlPlane('/auth/forgot-password/reset', request),

  changePassword: (request: ChangeRequest) => post('/auth/change-password', request),
};

type FailedRequest = { response?: { status: number; data?: { errors?: unknown } | null } };

/** One text a line. Servers send a list for each field, a text for each, or one text for all. */
const textsIn = (errors: unknown) =>
  typeof errors === 'string'
    ? plainText(errors)
    : Object.values(errors ?? {})
        .flat()
        .map(plainText)
        .filter(Boolean)
        .join('\n');

/** What the server answered a failed request with; nothing when no answer came. */
export function failedReplyOf(error: unknown) {
  const { status, data } = (error as FailedRequest | null)?.response ?? {};
  return {
    status,
    message: serverMessageOf(error),
    /** None when the reply speaks of no fields. */
    fieldErrors: data?.errors ? textsIn(data.errors) : undefined,
  };
}
