import type { Translate } from '@/i18n/i18n';

/** "1 fee", "2 fees". */
export const writeFeeCount = (count: number, t: Translate) => `${count} ${t(count === 1 ? 'home.fee' : 'home.fees')}`;
