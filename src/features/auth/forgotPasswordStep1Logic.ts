import { ExplainedError, isNetworkError, NoAnswer } from '@/core/http/apiErrors';
import { authApi, failedReplyOf } from './authApi';
import { formatPhoneIdentifierLocal, isValidPhone } from './authValidators';

export type VerifiedIdentifier = { identifier: string; identifierType: 'phone'; otpToken: string };

export function validatePhone(phone: string) {
  if (!phone.trim()) return 'auth.login.phoneRequired';
  return isValidPhone(phone) ? '' : 'auth.login.invalidPhone';
}

function describeFailure(error: unknown): string {
  if (isNetworkError(error) || error instanceof NoAnswer) return 'auth.forgotPassword.networkError';
  const { status, message, fieldErrors } = failedReplyOf(error);
  if (status === 422) return fieldErrors ?? (message || 'auth.forgotPassword.dataInvalid');
  const isUnknown = status === 404 || error instanceof ExplainedError;
  return message || (isUnknown ? 'auth.forgotPassword.notFound' : 'auth.forgotPassword.somethingWrong');
}

type Verification = { success: true; data: VerifiedIdentifier } | { success: false; error: string };

/** The service answers a registered number with the token that the new password is set with. */
export async function performForgotPasswordStep1(phone: string): Promise<Verification> {
  const identifier = formatPhoneIdentifierLocal(phone);
  try {
    const otpToken = await authApi.forgotPasswordStep1({ identifier, identifier_type: 'phone' });
    return { success: true, data: { identifier, identifierType: 'phone', otpToken } };
  } catch (error) {
    return { success: false, error: describeFailure(error) || 'auth.forgotPassword.somethingWrong' };
  }
}
