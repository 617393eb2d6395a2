import { stillToCome } from '@/core/session/stillHolds';
import type { PickedFile } from '@/platform/formFileTypes';
import type { OwnLeaveType } from './ownLeaveTypes';

/** What has been filled in so far. Days are written like "2026-03-02". */
export type ApplyLeaveForm = {
  type?: OwnLeaveType;
  startDate: string;
  endDate: string;
  /** Past days can be chosen, too: who was ill asks for leave afterwards. */
  daysChosenOn?: string;
  remark: string;
  attachment?: PickedFile;
  /** With which it first went out. It stays the same request where others are chosen after a doubt. */
  sentDays?: string;
};

export const EMPTY_FORM: ApplyLeaveForm = { startDate: '', endDate: '', remark: '' };

export function whatHolds(form: ApplyLeaveForm, today: string): ApplyLeaveForm {
  const dayOf = (day: string) => stillToCome(day, today, form.daysChosenOn);
  return { ...form, startDate: dayOf(form.startDate), endDate: dayOf(form.endDate) };
}

export const leaveTypeSupportsAttachment = (type?: OwnLeaveType) => type !== undefined && type !== 'Casual Leave';

export const isAcceptedPicture = ({ name }: PickedFile) => /\.(jpe?g|png|gif)$/i.test(name);

export type FormErrors = Partial<Record<'type' | 'startDate' | 'endDate' | 'remark', string>>;

/** The keys of what is wrong, by the field under which they are said. */
export function findErrors({ type, startDate, endDate, remark }: ApplyLeaveForm): FormErrors {
  const errors: FormErrors = {};
  if (!type) errors.type = 'leave.validation.leaveTypeRequired';
  if (!startDate) errors.startDate = 'leave.validation.startDateRequired';
  if (!endDate) errors.endDate = 'leave.validation.endDateRequired';
  else if (endDate < startDate) errors.endDate = 'leave.validation.endDateBeforeStartDate';
  if (!remark.trim()) errors.remark = 'leave.validation.remarkRequired';
  return errors;
}
