import { useState } from 'react';
import { picturesIn } from '@/components/attachments/picturesIn';
import { useArePicturesComing, usePicturePicking } from '@/components/attachments/usePicturePicking';
import type { StudentOption } from '@/components/studentOption';
import { unanswered } from '@/core/http/unanswered';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { stillToCome } from '@/core/session/stillHolds';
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
  /**
   * Gives the children for whom the school has not taken it; without any, the form is closed. `key` tells its delivery from
   * others.
   */
  onSubmit: (form: GuardianLeaveForm, studentIds: RecordId[], key: string) => Promise<RecordId[]>;
};

type RequestDraft = GuardianLeaveForm & { tickedIds: RecordId[] };
const NOTHING: Partial<RequestDraft> = {};

/**
 * A new request that went out stays the same one until it has arrived, though nobody may know whether it has: its form is there
 * for each child, and whichever days are chosen next, it is known by its first.
 */
type Departure = { childId: RecordId; days: string };

const PICTURE_QUESTION = {
  title: 'Add Attachment',
  message: 'Choose attachment source',
  camera: 'Camera',
  gallery: 'Gallery',
  cancel: 'Cancel',
};

export function useNewRequestModal({ visible, edited, onClose, onSubmit, ...props }: RequestFormProps) {
  const shownChild = props.students.find(({ isSelected }) => isSelected);
  // A request stays with the child for whom it was made.
  const students = props.students.filter(({ id }) => !edited || isSameId(id, edited.studentId));
  const [departure, setDeparture, forgetDeparture] = useDraft<Departure | undefined>('leave/guardian', undefined);
  // An open form stays with its child: the school's list may lack one for a while.
  const [heldId, setHeldId] = useState<RecordId>();
  const openedFor = (visible ? heldId : undefined) ?? shownChild?.id;
  if (openedFor !== heldId) setHeldId(openedFor);
  const childId = edited?.studentId ?? departure?.childId ?? openedFor;
  const draftKey = requestKey(edited, childId);
  // Only what was changed: the other parent may give the request other days before this form is opened again.
  const [{ tickedIds = [], ...changed }, setDraft, forget] = useDraft(draftKey, NOTHING);
  const kept = { ...formOf(edited), ...changed };
  const forgetAll = () => {
    forget();
    if (!edited) forgetDeparture();
  };
  const today = useToday();
  const dayOf = (day: string) => (edited ? day : stillToCome(day, today));
  const form = { ...kept, start_date: dayOf(kept.start_date), end_date: dayOf(kept.end_date) };
  const [errors, setErrors] = useState<FormErrors>({});
  const { isLoading: isSending, send } = useSending(draftKey);

  const [wasVisible, setWasVisible] = useState(false);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setErrors({});
  }

  // Somebody is always ticked.
  const ticked = students.map(({ id }) => id).filter((id) => tickedIds.some((one) => isSameId(one, id)));
  const studentIds = ticked.length === 0 && childId !== undefined ? [childId] : ticked;

  const toggleStudent = (id: RecordId) => {
    const others = studentIds.filter((one) => one !== id);
    change({ tickedIds: studentIds.includes(id) ? others : [...others, id] });
  };

  const change = (news: Partial<RequestDraft>) => setDraft((last) => ({ ...last, ...news }));
  const setError = (field: keyof FormErrors, text?: string) => setErrors((last) => ({ ...last, [field]: text }));

  const setLeaveType = (type: GuardianLeaveType) => {
    change({ leave_type: type });
    if (!GUARDIAN_LEAVE_TYPES[type].file) removeAttachment();
  };
  const selectStartDate = (day: string) => {
    change({ start_date: day, ...(form.end_date < day && { end_date: '' }) });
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

  const submit = () => {
    const found = findErrors(form, studentIds.length > 0);
    setErrors(found);
    if (Object.keys(found).length > 0) return showAlert('Validation Error', 'Please fill all required fields');
    const days = `${form.start_date}/${form.end_date}`;
    if (!edited && childId !== undefined) setDeparture((last) => last ?? { childId, days });
    const key = `${draftKey}/${(!edited && departure?.days) || days}`;
    // It may have come after another type was chosen.
    const attachment = GUARDIAN_LEAVE_TYPES[form.leave_type].file && form.attachment;
    void send(async () => {
      const unasked = await onSubmit({ ...form, attachment, reason: form.reason.trim() }, studentIds, key);
      if (unasked.length === 0) forgetAll();
      // The others have their leave: for these the form stays as it is.
      else if (unasked.length < studentIds.length) change({ tickedIds: unasked });
      // Refused, it is in no doubt: other children have forms of their own again.
      if (!edited && isSameId(childId, shownChild?.id) && !(await unanswered.read(key))) forgetDeparture();
    });
  };

  return {
    form,
    errors,
    students,
    studentIds,
    toggleStudent,
    setLeaveType,
    selectStartDate,
    selectEndDate,
    setReason: (reason: string) => change({ reason }),
    isPictureComing: useArePicturesComing(draftKey),
    pickAttachment: () => askForPicture(PICTURE_QUESTION, pickPicture),
    removeAttachment,
    isSending,
    submit,
    cancel: () => {
      forgetAll();
      onClose();
    },
  };
}
