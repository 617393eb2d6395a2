import type { RecordId } from '@/core/session/types';
import type { Translate } from '@/i18n/i18n';

/** "Roll No: 5 • Female", as far as it is known. */
export const studentFacts = (rollNo: RecordId | undefined, gender: string | undefined, t: Translate) =>
  [rollNo != null && rollNo !== '' && `${t('classDetail.rollNo')}: ${rollNo}`, gender].filter(Boolean).join(' • ');
