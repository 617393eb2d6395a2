import { ExplainedError, plainText, serverMessageOf } from '@/core/http/apiErrors';
import { post, postToControlPlane } from '@/core/http/ask';
import { listOf } from '@/core/reading/listOf';
import { field, flagOf, textOf } from '@/core/reading/readers';
import { readSession } from '@/core/session/readSession';
import type { ApiResponse, RecordId, SchoolConfig, UserSession } from '@/core/session/types';

export type LoginSession = UserSession & { requires_password_change: boolean };

/** Servers differ in where they put the tokens and in how they name the school's fields. */
type LoginFields = Omit<UserSession, 'tokens' | 'school_config'> & {
  access_token?: string;
  tokens?: { access_token?: string; refresh_token?: string };
  school_config?: SchoolConfig & { school_id?: RecordId; school_name?: string };
  requires_password_change?: boolean;
};
type LoginReply = LoginFields & ApiResponse<LoginFields>;

/** What stands in `data` counts before what stands beside it. */
export function normalizeLoginData({ data, ...reply }: LoginReply): LoginSession {
  const { tokens, ...session } = { ...reply, ...data };
  const user = session.user || reply.user;
  const contexts = session.contexts && listOf(session.contexts);
  const firstContext = contexts?.[0];
  const school = session.school_config;
  const login = {
    ...session,
    token: session.token || reply.token || tokens?.access_token || session.access_token,
    refresh_token: session.refresh_token || reply.refresh_token || tokens?.refresh_token,
    user,
    contexts,
    user_type: session.user_type || user?.default_role || user?.roles?.[0] || firstContext?.role,
    school_config: school && {
      ...school,
      id: school.id || school.school_id,
      name: school.name || school.school_name,
      code: school.code || firstContext?.school?.code,
    },
  };
  return { ...readSession(login), requires_password_change: flagOf(session.requires_password_change) === true };
}

type LoginRequest = { login: string; password: string; remember_me: boolean; fcm_token?: string };
type IdentifierRequest = { identifier: string; identifier_type: 'phone' };
type ResetRequest = { otp_token: string; password: string; password_confirmation: string };
type ChangeRequest = { current_password: string; new_password: string; new_password_confirmation: string };

/**
 * Signing in and checking a number can be sent again on a weak network. New passwords cannot: if the first request did
 * arrive, the second would be refused, and the user told that nothing has changed.
 */
const REPEATABLE = { isRepeatable: true };

/** Said when nobody knows whether a new password was taken. */
export const PASSWORD_UNANSWERED = 'auth.passwordUnanswered';

/** All fail with the server's own words unless it says that all went well. */
export const authApi = {
  async login(request: LoginRequest): Promise<LoginSession> {
    const body = { ...request, device_name: 'mobile', platform: 'android' };
    return normalizeLoginData((await postToControlPlane('/auth/login', body, REPEATABLE)) as LoginReply);
  },

  /** Gives the token that a new password is set with. */
  async forgotPasswordStep1(request: IdentifierRequest): Promise<string> {
    const { data, message } = await postToControlPlane('/auth/forgot-password/verify-identifier', request, REPEATABLE);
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
