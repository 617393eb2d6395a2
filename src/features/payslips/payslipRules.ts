import { formatMmk } from '@/components/formatMmk';
import type { Month } from '@/dates/calendar';
import { ENGLISH_MONTHS } from '@/dates/writtenDates';
import type { Payslip } from './payslipTypes';

/** "mar" for 3: names the month's text, and is how a payslip's own month begins. */
export const shortMonth = (month: number) => ENGLISH_MONTHS[month - 1]?.slice(0, 3).toLowerCase();

export const isOfMonth = (payslip: Payslip, { year, month }: Month) =>
  payslip.year === year && payslip.month.slice(0, 3).toLowerCase() === shortMonth(month);

export const isPaid = ({ status }: Payslip) => status.toLowerCase() === 'paid';

export const textOrNone = (text: string) => text || 'N/A';

/** What the payslip is for, in the school's words if it has any. */
export const periodOf = ({ period, month, year }: Payslip) => period || `${month} ${year}`;

/** An amount that is missing is unknown: as 0 it would read like a salary that was never paid. */
export const writeAmount = (amount?: number) => (amount === undefined ? 'N/A' : formatMmk(amount));
