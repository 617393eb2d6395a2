import { isCancel } from 'axios';
import { useCallback, useRef, useState } from 'react';
import { waitForModalDismiss } from '@/components/attachments/waitForModalDismiss';
import { reasonOf } from '@/components/showFailure';
import { toStudentOption } from '@/components/studentOption';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { useStudentContext } from '@/core/account/StudentContext';
import { deliver, findOnItsWay } from '@/core/http/deliver';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { GuardianLeaveRequest } from './guardianLeave';
import { guardianLeaveService } from './guardianLeaveService';
import type { GuardianLeaveStatus } from './guardianLeaveStatuses';
import type { GuardianLeaveForm } from './leaveForm';
import { sendLeaveRequest } from './sendLeaveRequest';
import { useChildLeave } from './useChildLeave';

export function useLeaveRequestScreen() {
  const { t } = useAppTranslation();
  const { selectedStudent: child, students, setSelectedStudent } = useStudentContext();
  const leave = useChildLeave();
  const [tab, showTab] = useState<GuardianLeaveStatus>('Pending');
  const [openRequest, setOpenRequest] = useState<GuardianLeaveRequest>();
  const [form, setForm] = useState<{ edited?: GuardianLeaveRequest }>();

  const shownChild = useRef(child);
  shownChild.current = child;
  const isShown = useCallback((id?: RecordId) => isSameId(id, shownChild.current?.id), []);
  const nameIfLeft = useNameIfLeft();
  const namesOf = useCallback(
    (ids: RecordId[]) => {
      const named = students.filter(({ id }) => ids.some((one) => isSameId(one, id)));
      return named.map(({ name }) => name).join(', ');
    },
    [students],
  );
  const nameChildren = useCallback(
    (text: string, ids: RecordId[]) =>
      ids.some(isShown) ? nameIfLeft(text, namesOf(ids)) : `${text}\n\n${namesOf(ids)}`,
    [isShown, nameIfLeft, namesOf],
  );

  const { change, refresh } = leave;
  const submitRequest = async (entries: GuardianLeaveForm, studentIds: RecordId[], key: string) => {
    const edited = form?.edited;
    const listed = studentIds.every(isShown) ? leave.data?.requests : undefined;
    try {
      const outcome = await sendLeaveRequest(key, entries, studentIds, edited, listed);
      const { title, message, changed, failedIds = [] } = outcome;
      // By then another one may be open.
      if (failedIds.length === 0) setForm((open) => (open?.edited === edited ? undefined : open));
      if (changed) {
        const replace = (one: GuardianLeaveRequest) => (isSameId(one.id, changed.id) ? changed : one);
        change((data) => ({ ...data, requests: data.requests.map(replace) }));
      } else if (edited) void refresh();
      const failed = namesOf(failedIds);
      showAlert(title, nameChildren(failed ? `${message} (${failed})` : message, studentIds));
      return failedIds;
    } catch (error) {
      const text = reasonOf(error) || `Failed to ${edited ? 'update' : 'submit'} leave request`;
      if (!isCancel(error)) showAlert('Error', nameChildren(text, studentIds));
      // The school may have taken it all the same, or have decided before.
      if (edited) void refresh();
      return studentIds;
    }
  };

  const cancelRequest = useCallback(
    async ({ id, studentId }: GuardianLeaveRequest) => {
      const key = `cancelled leave/${studentId}/${id}`;
      // Its card can still be tapped until the answer comes.
      if (findOnItsWay(key)) return;
      const isDone = async () =>
        !(await guardianLeaveService.getLeaveRequests(studentId)).some(
          (one) => isSameId(one.id, id) && one.status !== 'Cancelled',
        );
      try {
        await deliver({ key, send: () => guardianLeaveService.cancel(studentId, id), isDone });
        change((data) => ({ ...data, requests: data.requests.filter((one) => !isSameId(one.id, id)) }));
        showAlert('Success', nameChildren('Leave request cancelled successfully', [studentId]));
      } catch (error) {
        const text = reasonOf(error) || 'Failed to cancel leave request';
        if (!isCancel(error)) showAlert('Error', nameChildren(text, [studentId]));
        // Whatever the reason: the school may have decided or cancelled it before.
        void refresh();
      }
    },
    [change, refresh, nameChildren],
  );

  const editRequest = ({ id }: GuardianLeaveRequest) => {
    setOpenRequest(undefined);
    // The school may have decided since the sheet was opened.
    const current = leave.data?.requests.find((one) => isSameId(one.id, id));
    if (current?.status === 'Pending') waitForModalDismiss(() => setForm({ edited: current }));
  };

  const chooseChild = async (id: RecordId) => {
    const chosen = students.find((one) => isSameId(one.id, id));
    if (!chosen || isSameId(id, child?.id)) return;
    showTab('Pending');
    await setSelectedStudent(chosen).catch(() => showAlert(t('common.error'), t('settings.switchStudentError')));
  };

  return {
    leave,
    students: students.map((one) => toStudentOption(one, child?.id)),
    chooseChild,
    tab,
    showTab,
    openRequest,
    setOpenRequest,
    form,
    setForm,
    submitRequest,
    cancelRequest,
    editRequest,
  };
}
