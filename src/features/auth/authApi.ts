import { client, mainClient } from '@/core/http/client';
import type { ApiResponse, RecordId, SchoolConfig, UserSession } from '@/core/session/types';

export type LoginSession = UserSession & { requires_password_change: boolean };

/** Servers differ in where they put the tokens and in how they name the school's fields. */
type LoginFields = Omit<UserSession, 'tokens' | 'school_config'> & {
  access_token?: string;
  tokens?: { access_token?: string; refresh_token?: string };
  school_config?: SchoolConfig & { school_id?: RecordId; school_name?: string };
  requires_password_change?: boolean;
};
type LoginReply = LoginFields & { success: boolean; message?: string; data?: LoginFields };

/** What stands in `data` counts before what stands beside it. */
export function normalizeLoginData({ data, ...reply }: LoginReply): LoginSession {
  const { tokens, ...session } = { ...reply, ...data };
  const user = session.user || reply.user;
  const firstContext = session.contexts?.[0];
  const school = session.school_config;
  return {
    ...session,
    token: session.token || reply.token || tokens?.access_token || session.access_token,
    refresh_token: session.refresh_token || reply.refresh_token || tokens?.refresh_token,
    user,
    user_type: session.user_type || user?.default_role || user?.roles?.[0] || firstContext?.role,
    school_config: school && {
      ...school,
      id: school.id || school.school_id,
      name: school.name || school.school_name,
      code: school.code || firstContext?.school?.code,
    },
    requires_password_change: session.requires_password_change === true,
  };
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

export const authApi = {
  async login(request: LoginRequest): Promise<ApiResponse<LoginSession>> {
    const body = { ...request, device_name: 'mobile', platform: 'android' };
    const { data: reply } = await mainClient.post<LoginReply>('/auth/login', body, REPEATABLE);
    const { success, message } = reply;
    return success === true ? { success, message, data: normalizeLoginData(reply) } : { success: false, message };
  },

  async forgotPasswordStep1(request: IdentifierRequest): Promise<ApiResponse<{ otp_token?: string }>> {
    const { data } = await mainClient.post('/auth/forgot-password/verify-identifier', request, REPEATABLE);
    return data;
  },

  async resetPassword(request: ResetRequest): Promise<ApiResponse> {
    const { data } = await mainClient.post('/auth/forgot-password/reset', request);
    return data;
  },

  async changePassword(request: ChangeRequest): Promise<ApiResponse> {
    const { data } = await client.post('/auth/change-password', request);
    return data;
  },
};

type FailedRequest = {
  response?: { status: number; data?: { message?: unknown; errors?: Record<string, string | string[]> | null } | null };
};

/** What the server answered a failed request with; nothing when no answer came. */
export function failedReplyOf(error: unknown) {
  const { status, data } = (error as FailedRequest | null)?.response ?? {};
  return {
    status,
    message: typeof data?.message === 'string' ? data.message : '',
    /** One text a line; none when the reply speaks of no fields. */
    fieldErrors: data?.errors ? Object.values(data.errors).flat().join('\n') : undefined,
  };
}
