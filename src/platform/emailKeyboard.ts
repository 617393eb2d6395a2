export const emailKeyboard = 'email-address' as const;
