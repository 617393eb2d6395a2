type InputType = 'email' | 'phone' | 'unknown';

/** The rule of every form; the forced change also knows a longest password. */
export const MIN_PASSWORD_LENGTH = 8;

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
const MYANMAR_MOBILE = /^(09|\+?959)\d{7,9}$/;

export const isValidEmail = (text: string) => EMAIL.test(text);
export const isValidPhone = (text: string) => MYANMAR_MOBILE.test(text);

export function detectInputType(text: string): InputType {
  if (text.includes('@')) return 'email';
  return /^(09|\+?959)/.test(text) ? 'phone' : 'unknown';
}

/** The form in which the service knows phone numbers: "09" and the rest. */
export const formatPhoneIdentifierLocal = (phone: string) => phone.trim().replace(/^\+?959/, '09');
