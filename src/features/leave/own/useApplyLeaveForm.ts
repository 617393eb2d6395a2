import { useState } from 'react';
import { picturesIn } from '@/components/attachments/picturesIn';
import { useArePicturesComing, usePicturePicking } from '@/components/attachments/usePicturePicking';
import { showProblems } from '@/components/showProblems';
import { useDraft } from '@/core/session/useDraft';
import { currentMonth } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { askForPicture, LEAVE_PICTURE } from '../shared/askForPicture';
import {
  type ApplyLeaveForm,
  EMPTY_FORM,
  type FormErrors,
  findErrors,
  isAcceptedPicture,
  leaveTypeSupportsAttachment,
  whatHolds,
} from './leaveApplication';
import type { OwnLeaveApplication, OwnLeaveType } from './ownLeaveTypes';

type ChoiceField = 'type' | 'startDate' | 'endDate';

/** `onSubmit` is also given what tells the delivery of this application from others. */
export function useApplyLeaveForm(draftKey: string, onSubmit: (application: OwnLeaveApplication, key: string) => void) {
  const { t } = useAppTranslation();
  const [kept, setForm] = useDraft(draftKey, EMPTY_FORM);
  const today = useToday();
  const form = whatHolds(kept, today);
  const [errors, setErrors] = useState<FormErrors>({});
  const [fileError, setFileError] = useState<string>();
  const [openField, setOpenField] = useState<ChoiceField>();
  const [month, showMonth] = useState(currentMonth);

  /** Whatever was wrong with the changed fields is forgotten. */
  const change = (news: Partial<ApplyLeaveForm>) => {
    setForm((last) => ({ ...whatHolds(last, today), ...news }));
    const mended = Object.fromEntries(Object.keys(news).map((field) => [field, undefined]));
    setErrors((last) => ({ ...last, ...mended }));
  };
  const setAttachment = (attachment?: ApplyLeaveForm['attachment']) => {
    change({ attachment });
    setFileError(undefined);
  };

  /** A calendar always opens on the current month. */
  const openCalendar = (field: 'startDate' | 'endDate') => {
    showMonth(currentMonth());
    setOpenField(field);
  };

  const chooseType = (type: OwnLeaveType) => {
    change({ type });
    if (!leaveTypeSupportsAttachment(type)) setAttachment(undefined);
    setOpenField(undefined);
  };
  const chooseStart = (startDate: string) => {
    change({ startDate, daysChosenOn: today, ...(form.endDate && form.endDate < startDate && { endDate: '' }) });
    setOpenField(undefined);
  };
  const chooseEnd = (endDate: string) => {
    if (endDate < form.startDate) {
      return setErrors((last) => ({ ...last, endDate: 'leave.validation.endDateBeforeStartDate' }));
    }
    change({ endDate, daysChosenOn: today });
    setOpenField(undefined);
  };

  const pickPicture = usePicturePicking(draftKey, LEAVE_PICTURE, (pick) => {
    const [picture] = picturesIn(pick);
    if (!picture) return;
    const isAccepted = isAcceptedPicture(picture);
    setAttachment(isAccepted ? picture : undefined);
    if (!isAccepted) setFileError('Only image files are allowed (JPG, PNG, GIF)');
  });
  const pickAttachment = () =>
    askForPicture(
      {
        title: t('leaveRequest.attachment'),
        message: t('leaveRequest.chooseImageSource'),
        camera: t('leaveRequest.camera'),
        gallery: t('leaveRequest.gallery'),
        cancel: t('common.cancel'),
      },
      pickPicture,
    );

  const submit = () => {
    const found = findErrors(form);
    setErrors(found);
    const { type, startDate, endDate, remark } = form;
    // It may have come after another type was chosen.
    const attachment = leaveTypeSupportsAttachment(type) ? form.attachment : undefined;
    const problems = Object.values(found).map((key) => t(key));
    if (!type || problems.length > 0) return showProblems('leave.validation', problems);
    const { sentDays = `${startDate}/${endDate}` } = form;
    change({ sentDays });
    const application = { type, start_date: startDate, end_date: endDate, reason: remark.trim(), attachment };
    onSubmit(application, `${draftKey}/${sentDays}`);
  };

  return {
    form,
    errors,
    fileError,
    openField,
    toggleTypes: () => setOpenField((last) => (last === 'type' ? undefined : 'type')),
    chooseType,
    openCalendar,
    month,
    showMonth,
    chooseDay: { startDate: chooseStart, endDate: chooseEnd },
    /** Spaces alone do not mend an empty remark. */
    setRemark: (remark: string) => (remark.trim() ? change({ remark }) : setForm((last) => ({ ...last, remark }))),
    isPictureComing: useArePicturesComing(draftKey),
    pickAttachment,
    removeAttachment: () => setAttachment(undefined),
    submit,
  };
}
