import type { SelectedStudent } from '@/core/session/types';
import { longestPeriodOf, type PaymentLine } from './paymentRules';

/** The number that the school prints on its lists. */
export const displayIdOf = ({ student_id, id }: SelectedStudent) => String(student_id || id);

/** What the guardian writes on the transfer: whose it is, for how many months, and when it was begun. */
export const referenceNumberOf = (child: SelectedStudent, lines: PaymentLine[], openedAt: number) =>
  `${displayIdOf(child)}-${longestPeriodOf(lines)}M-${String(openedAt).slice(-6)}`;
