import { isCancel } from 'axios';
import { useCallback, useRef, useState } from 'react';
import { waitForModalDismiss } from '@/components/attachments/waitForModalDismiss';
import { toStudentOption } from '@/components/studentOption';
import { useStudentContext } from '@/core/account/StudentContext';
import { serverMessageOf } from '@/core/http/apiErrors';
import { confirm } from '@/core/http/replies';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { mayBeDone } from '../shared/mayBeDone';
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
  const idsOnTheirWay = useRef(new Set<RecordId>());

  const { change, refresh } = leave;
  // By the time of an answer another child may be on the screen.
  const refreshShown = useRef(refresh);
  refreshShown.current = refresh;

  const tellFailure = useCallback((error: unknown, text: string) => {
    if (isCancel(error)) return;
    showAlert('Error', serverMessageOf(error) || text);
    if (mayBeDone(error)) void refreshShown.current();
  }, []);

  const submitRequest = async (entries: GuardianLeaveForm, studentIds: RecordId[]) => {
    const edited = form?.edited;
    try {
      const { title, message, changed } = await sendLeaveRequest(entries, studentIds, edited);
      setForm(undefined);
      const tell = () => showAlert(title, message);
      if (changed) {
        const replace = (one: GuardianLeaveRequest) => (isSameId(one.id, changed.id) ? changed : one);
        change((data) => ({ ...data, requests: data.requests.map(replace) }));
        tell();
      } else void refreshShown.current().then(tell);
      return true;
    } catch (error) {
      tellFailure(error, `Failed to ${edited ? 'update' : 'submit'} leave request`);
      return false;
    }
  };

  const cancelRequest = useCallback(
    async ({ id, studentId }: GuardianLeaveRequest) => {
      // Its card can still be tapped until the answer comes.
      if (idsOnTheirWay.current.has(id)) return;
      idsOnTheirWay.current.add(id);
      try {
        await confirm(guardianLeaveService.deleteLeaveRequest(studentId, id));
        change((data) => ({ ...data, requests: data.requests.filter((one) => !isSameId(one.id, id)) }));
        showAlert('Success', 'Leave request cancelled successfully');
      } catch (error) {
        tellFailure(error, 'Failed to cancel leave request');
      }
      idsOnTheirWay.current.delete(id);
    },
    [change, tellFailure],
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
