import { useState } from 'react';
import { picturesIn } from '@/components/attachments/picturesIn';
import { usePicturePicking } from '@/components/attachments/usePicturePicking';
import type { StudentOption } from '@/components/studentOption';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useToday } from '@/dates/useToday';
import { showAlert } from '@/platform/alert';
import { askForPicture, LEAVE_PICTURE } from '../shared/askForPicture';
import { GUARDIAN_LEAVE_TYPES, type GuardianLeaveRequest, type GuardianLeaveType } from './guardianLeave';
import { canBeAttached, type FormErrors, findErrors, formOf, type GuardianLeaveForm } from './leaveForm';
import { requestKey } from './sendLeaveRequest';

export type RequestFormProps = {
  visible: boolean;
  /** The request to change; without it the form asks for a new one. */
  edited?: GuardianLeaveRequest;
  /** The guardian's children, the one on the screen selected. */
  students: StudentOption[];
  onClose: () => void;
  /** Closes the form and answers true when the school has taken the request. */
  onSubmit: (form: GuardianLeaveForm, studentIds: RecordId[]) => Promise<boolean>;
};

type RequestDraft = GuardianLeaveForm & { tickedIds: RecordId[] };

const PICTURE_QUESTION = {
  title: 'Add Attachment',
  message: 'Choose attachment source',
  camera: 'Camera',
  gallery: 'Gallery',
  cancel: 'Cancel',
};

export function useNewRequestModal({ visible, edited, students, onClose, onSubmit }: RequestFormProps) {
  const shownChild = students.find(({ isSelected }) => isSelected);
  const key = requestKey(edited);
  const draftKey = `${key}/${shownChild?.id}`;
  const [{ tickedIds, ...kept }, setDraft, forget] = useDraft<RequestDraft>(draftKey, {
    ...formOf(edited),
    tickedIds: [],
  });
  const today = useToday();
  // A form may have been begun weeks ago: days that have passed since are to be chosen again.
  const dayToCome = (day: string) => (edited || day >= today ? day : '');
  const form = { ...kept, start_date: dayToCome(kept.start_date), end_date: dayToCome(kept.end_date) };
  const [errors, setErrors] = useState<FormErrors>({});
  const { isLoading: isSending, send } = useSending(key);

  const [wasVisible, setWasVisible] = useState(false);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setErrors({});
  }

  // Somebody is always ticked, unless a request is changed: that one keeps its child.
  const ticked = students.map(({ id }) => id).filter((id) => tickedIds.some((one) => isSameId(one, id)));
  const studentIds = ticked.length === 0 && shownChild && !edited ? [shownChild.id] : ticked;

  const toggleStudent = (id: RecordId) => {
    const others = studentIds.filter((one) => one !== id);
    change({ tickedIds: edited ? [id] : studentIds.includes(id) ? others : [...others, id] });
  };

  const change = (news: Partial<RequestDraft>) => setDraft((last) => ({ ...last, ...news }));
  const setError = (field: keyof FormErrors, text?: string) => setErrors((last) => ({ ...last, [field]: text }));

  const setLeaveType = (type: GuardianLeaveType) => {
    change({ leave_type: type });
    if (!GUARDIAN_LEAVE_TYPES[type].file) removeAttachment();
  };
  const selectStartDate = (day: string) => {
    setDraft((last) => ({ ...last, start_date: day, end_date: last.end_date < day ? '' : last.end_date }));
    setError('dates');
  };
  const selectEndDate = (day: string) => {
    change({ end_date: day });
    setError('dates');
  };

  const pickPicture = usePicturePicking(draftKey, LEAVE_PICTURE, (pick) => {
    const [file] = picturesIn(pick);
    if (!file) return;
    const isFit = canBeAttached(file);
    if (isFit) change({ attachment: file });
    setError('attachment', isFit ? undefined : 'Only images and PDF files are allowed');
  });
  const removeAttachment = () => {
    change({ attachment: undefined });
    setError('attachment');
  };

  const submit = () =>
    send(async () => {
      const found = findErrors(form, !!edited || studentIds.length > 0);
      setErrors(found);
      if (Object.keys(found).length > 0) return showAlert('Validation Error', 'Please fill all required fields');
      if (await onSubmit({ ...form, reason: form.reason.trim() }, studentIds)) forget();
    });

  return {
    form,
    errors,
    studentIds,
    toggleStudent,
    setLeaveType,
    selectStartDate,
    selectEndDate,
    setReason: (reason: string) => change({ reason }),
    pickAttachment: () => askForPicture(PICTURE_QUESTION, pickPicture),
    removeAttachment,
    isSending,
    submit,
    cancel: () => {
      forget();
      onClose();
    },
  };
}
