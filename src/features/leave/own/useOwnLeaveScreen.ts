import { useCallback, useRef, useState } from 'react';
import { waitForModalDismiss } from '@/components/attachments/waitForModalDismiss';
import { showFailure } from '@/components/showFailure';
import { useFormSheet } from '@/components/useFormSheet';
import { ExplainedError, plainText } from '@/core/http/apiErrors';
import { confirm } from '@/core/http/replies';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { LeaveStatus, OwnLeaveRecord } from '../leaveTypes';
import { mayBeDone } from '../shared/mayBeDone';
import { useLeaveLoad } from '../shared/useLeaveLoad';
import { applyForLeave, getOwnLeave, type OwnLeavePortal } from './ownLeavePortals';
import { ownLeaveService } from './ownLeaveService';
import type { OwnLeaveApplication } from './ownLeaveTypes';

export function useOwnLeaveScreen(portal: OwnLeavePortal) {
  const { t } = useAppTranslation();
  const list = useLeaveLoad(portal.role, () => getOwnLeave(portal), {
    onFailure(error) {
      // What the school refuses to show is only said where the list would be.
      const isTold = portal.tellsFailedLoads && !(error instanceof ExplainedError);
      if (isTold) showAlert(t('common.error'), t('leave.loadFailed'));
    },
    staysWhenRefused: !portal.tellsFailedLoads,
  });
  const [tab, showTab] = useState<LeaveStatus>('pending');
  const [openRequest, setOpenRequest] = useState<OwnLeaveRecord>();

  const { isLoading: isSending, send } = useSending();
  const form = useFormSheet(`leave/${portal.role}`, isSending);
  const apply = (application: OwnLeaveApplication) =>
    send(async () => {
      try {
        const { message } = await confirm(applyForLeave(portal, application));
        form.forget();
        showTab('pending');
        showAlert(t('common.success'), plainText(message) || t('leave.submitSuccess'));
        void list.refresh();
      } catch (error) {
        showFailure(error, 'leave.submitFailed');
        if (mayBeDone(error)) void list.refresh();
      }
    });

  const idsOnTheirWay = useRef(new Set<RecordId>());
  const { refresh } = list;
  const withdraw = useCallback(
    async (id: RecordId) => {
      // Its card can still be pulled aside until the answer comes.
      if (idsOnTheirWay.current.has(id)) return;
      idsOnTheirWay.current.add(id);
      try {
        const { message } = await confirm(ownLeaveService.withdraw(portal.role, id));
        showAlert(t('common.success'), plainText(message) || t('leave.deleteSuccess'));
        void refresh();
      } catch (error) {
        showFailure(error, 'leave.deleteError');
        if (mayBeDone(error)) void refresh();
      }
      idsOnTheirWay.current.delete(id);
    },
    [portal, refresh, t],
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
