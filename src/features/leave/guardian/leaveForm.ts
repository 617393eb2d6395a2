import { dayKey, parseDay } from '@/dates/calendar';
import { i18n } from '@/i18n/i18n';
import type { PickedFile } from '@/platform/formFileTypes';
import type { GuardianLeaveRequest, GuardianLeaveType } from './guardianLeave';

/** What a guardian fills in; days are such as "2026-03-02", and empty until they are chosen. */
export type GuardianLeaveForm = {
  leave_type: GuardianLeaveType;
  start_date: string;
  end_date: string;
  reason: string;
  attachment?: PickedFile;
};

/** Servers may write a time behind the day. */
function dayOf(date: string) {
  const day = parseDay(date);
  return day ? dayKey(day) : '';
}

/** The file that a request came with stays at the school: the form only holds a new one. */
export const formOf = (edited?: GuardianLeaveRequest): GuardianLeaveForm => ({
  leave_type: edited?.leaveType ?? 'Medical',
  start_date: dayOf(edited?.startDate ?? ''),
  end_date: dayOf(edited?.endDate ?? ''),
  reason: edited?.reason ?? '',
});

export type FormErrors = { students?: string; dates?: string; reason?: string; attachment?: string };

/** In Myanmar in every language. */
export function findErrors({ start_date: start, end_date: end, reason }: GuardianLeaveForm, hasStudents: boolean) {
  const errors: FormErrors = {};
  if (!hasStudents) errors.students = 'ကျောင်းသားကို ရွေးချယ်ပါ';
  if (!start || !end) errors.dates = 'ရက်စွဲ ရွေးချယ်ပါ';
  else if (end < start) errors.dates = i18n.t('leaveRequest.endDateBeforeStartDate', { lng: 'mm' });
  if (!reason.trim()) errors.reason = 'အကြောင်းပြချက် ဖြည့်သွင်းပါ';
  return errors;
}

export const canBeAttached = ({ name }: PickedFile) => /\.(jpe?g|png|gif|pdf)$/i.test(name);
