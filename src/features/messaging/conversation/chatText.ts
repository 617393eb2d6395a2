import { i18n } from '@/i18n/i18n';

/** Office staff and administrators have texts of their own. */
export type ChatSection = 'messaging' | 'staff';

export const chatText = (section: ChatSection, name: string, values?: Record<string, unknown>) =>
  i18n.t(section === 'staff' ? `staff.chat.${name}` : `messaging.${name}`, values);
