import { isCancel } from 'axios';
import { useCallback, useRef, useState } from 'react';
import { untilTapsEnd } from '@/components/doubleTaps';
import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ArrivedEarlier, ExplainedError, NoAnswer } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { useSending } from '@/core/http/useSending';
import { record, textOf } from '@/core/reading/readers';
import type { ApiResponse } from '@/core/session/types';
import { useForgetDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { DECISIONS, type Decision, type DecisionAction } from './decisions';
import { leaveReviewService } from './leaveReviewService';
import type { ReviewPortal } from './reviewPortals';

export type DecisionPortal = Pick<ReviewPortal, 'path' | 'remarkScope' | 'success'> & {
  /** Says no more of a request that failed than that it has. */
  isBrief?: boolean;
};

const readDecision = record({ approved_by: textOf, rejected_by: textOf });

type DecisionRules = {
  portal: DecisionPortal;
  /** Shows a decision at once, where one was taken, and loads again what the user decides on. */
  refresh: (decided?: Decision) => void;
};

/** Takes one decision at a time, from the tap on its button until the list shows it. Nobody waits for the list to load. */
export function useLeaveDecision({ portal, refresh }: DecisionRules) {
  const { t } = useAppTranslation();
  /** Once the question for a remark is closed, the buttons still wait for the answer. */
  const [decision, setDecision] = useState<Decision & { step: 'asking' | 'sending' | 'closed' }>();
  const close = useCallback(
    () => setDecision((last) => (last && last.step !== 'asking' ? { ...last, step: 'closed' } : undefined)),
    [],
  );
  const { path, remarkScope, success, isBrief } = portal;
  const { isLoading: isSending, send } = useSending(`leave/decisions/${path}`);
  const draftKey = `leave/decisions/${path}/${decision?.id}/${decision?.action}`;
  const forgetRemark = useForgetDraft(draftKey);
  const nameIfLeft = useNameIfLeft();

  const describe = ({ message, data }: ApiResponse, action: DecisionAction) => {
    const { status, successKey } = DECISIONS[action];
    const { approved_by, rejected_by } = readDecision(data);
    const name = success === 'serverTextOrName' && (approved_by || rejected_by);
    const serverText = success === 'ownText' ? '' : message;
    return serverText || t(name ? `${remarkScope}.${status}By` : successKey, { name });
  };

  const decide = async (taken: Decision, remarks: string) => {
    const { id, name, action } = taken;
    await send(async () => {
      const nameRequester = (text: string) => nameIfLeft(text, name);
      if (!id.trim()) return showAlert(t('common.error'), t('teacher.invalidRequestId'));
      setDecision({ ...taken, step: 'sending' });
      let found: (typeof DECISIONS)[DecisionAction] | undefined;
      try {
        const reply = await deliver({
          key: `leave/decisions/${path}/${id}/${action}`,
          content: remarks,
          isSingle: true,
          send: () => leaveReviewService.decide(path, id, action, remarks),
          async isDone() {
            const status = await leaveReviewService.getStatus(path, id);
            found = Object.values(DECISIONS).find((one) => one.status === status);
            return !!found;
          },
        }).finally(() => {
          // By somebody else, before this one arrived.
          if (found && found !== DECISIONS[action]) {
            throw new ExplainedError(t('leave.alreadyDecided', { status: t(`leave.${found.status}`) }));
          }
        });
        forgetRemark();
        close();
        if (success !== 'list') showAlert(t('common.success'), nameRequester(describe(reply, action)));
        refresh(taken);
      } catch (error) {
        // Once it is decided, no remark can be sent any more.
        if (found) forgetRemark();
        close();
        const isExplained = [ArrivedEarlier, ExplainedError, NoAnswer].some((kind) => error instanceof kind);
        const isTold = !isBrief || isExplained || isCancel(error);
        showFailure(isTold ? error : undefined, DECISIONS[action].failureKey, nameRequester);
        // After a refusal too: somebody else may have decided.
        if (!isCancel(error)) refresh();
      }
      await untilTapsEnd();
    });
    setDecision(undefined);
  };

  const latestDecide = useRef(decide);
  latestDecide.current = decide;
  const begin = useCallback(
    (next: Decision) => {
      if (!remarkScope) return void latestDecide.current(next, DECISIONS[next.action].remarks);
      setDecision((last) => (last && last.step !== 'asking' ? last : { ...next, step: 'asking' }));
    },
    [remarkScope],
  );

  /** Of an earlier visit nobody knows any more which request it was. */
  const earlier: Decision | undefined = isSending ? { id: '', name: '', action: 'approve' } : undefined;
  const deciding = decision && decision.step !== 'asking' ? decision : earlier;
  return {
    /** The decision that is on its way. */
    deciding,
    /** Asks for a remark first, where the portal has one. */
    begin,
    /** Closes that question. Only what has not been sent is taken back with it. */
    close,
    /** For a `LeaveActionRemarkModal`. */
    remark: {
      draftKey,
      action: decision?.step === 'closed' ? undefined : decision?.action,
      name: decision?.name,
      isSending,
      onConfirm: (text: string) => decision && void decide(decision, text),
    },
  };
}
