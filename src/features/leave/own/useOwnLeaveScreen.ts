import { useCallback, useState } from 'react';
import { waitForModalDismiss } from '@/components/attachments/waitForModalDismiss';
import { showFailure } from '@/components/showFailure';
import { useFormSheet } from '@/components/useFormSheet';
import { ExplainedError } from '@/core/http/apiErrors';
import { deliver, findOnItsWay } from '@/core/http/deliver';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { LeaveStatus, OwnLeaveRecord } from '../leaveTypes';
import { useLeaveLoad } from '../shared/useLeaveLoad';
import { applyForLeave, newLeaveKey, type OwnLeavePortal } from './ownLeavePortals';
import { ownLeaveService } from './ownLeaveService';
import type { OwnLeaveApplication } from './ownLeaveTypes';

export function useOwnLeaveScreen(portal: OwnLeavePortal) {
  const { t } = useAppTranslation();
  const list = useLeaveLoad(portal.role, () => ownLeaveService.getRequests(portal.role), {
    onFailure(error) {
      // What the school refuses to show is only said where the list would be.
      const isTold = portal.tellsFailedLoads && !(error instanceof ExplainedError);
      if (isTold) showAlert(t('common.error'), t('leave.loadFailed'));
    },
    staysWhenRefused: !portal.tellsFailedLoads,
    place: `leave/${portal.role}`,
  });
  const [tab, showTab] = useState<LeaveStatus>('pending');
  const [openRequest, setOpenRequest] = useState<OwnLeaveRecord>();

  const { isLoading: isSending, send } = useSending(newLeaveKey(portal));
  const form = useFormSheet(newLeaveKey(portal), isSending);
  const apply = (application: OwnLeaveApplication, key: string) =>
    send(async () => {
      try {
        const { message } = await applyForLeave(portal, key, application, list.data?.requests);
        form.forget();
        showTab('pending');
        showAlert(t('common.success'), message || t('leave.submitSuccess'));
      } catch (error) {
        showFailure(error, 'leave.submitFailed');
      }
    });

  const { refresh } = list;
  const withdraw = useCallback(
    async (id: RecordId) => {
      const key = `leave/${portal.role}/${id}/withdraw`;
      // Its card can still be pulled aside until the answer comes.
      if (findOnItsWay(key)) return;
      const isDone = async () =>
        !(await ownLeaveService.getRequests(portal.role)).requests.some((one) => isSameId(one.id, id));
      try {
        const { message } = await deliver({ key, send: () => ownLeaveService.withdraw(portal.role, id), isDone });
        showAlert(t('common.success'), message || t('leave.deleteSuccess'));
      } catch (error) {
        showFailure(error, 'leave.deleteError');
        void refresh();
      }
    },
    [portal, t, refresh],
  );
  const askToWithdraw = useCallback(
    ({ id }: OwnLeaveRecord) =>
      showAlert(t('leave.deleteTitle'), t('leave.deleteMessage'), [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('leave.delete'), style: 'destructive', onPress: () => void withdraw(id) },
      ]),
    [t, withdraw],
  );

  return {
    list,
    tab,
    showTab,
    openRequest,
    setOpenRequest,
    askToWithdraw,
    /** The question comes when the sheet has gone. */
    withdrawFromSheet(request: OwnLeaveRecord) {
      setOpenRequest(undefined);
      waitForModalDismiss(() => askToWithdraw(request));
    },
    form,
    apply,
  };
}
