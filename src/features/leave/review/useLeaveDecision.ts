import { isCancel } from 'axios';
import { useCallback, useRef, useState } from 'react';
import { untilTapsEnd } from '@/components/doubleTaps';
import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ExplainedError, NoAnswer } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { useSending } from '@/core/http/useSending';
import { record, textOf } from '@/core/reading/readers';
import type { ApiResponse } from '@/core/session/types';
import { useForgetDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { DECISIONS, type Decision } from './decisions';
import { leaveReviewService } from './leaveReviewService';
import type { ReviewPortal } from './reviewPortals';

export type DecisionPortal = Pick<ReviewPortal, 'path' | 'remarkScope' | 'success'> & {
  /** Says no more of a request that failed than that it has. */
  isBrief?: boolean;
};

const readDecision = record({ approved_by: textOf, rejected_by: textOf });

type DecisionRules = {
  portal: DecisionPortal;
  /** Loads again what the user decides on: after a decision, which it shows at once, and after one that was not taken. */
  refresh: (decided?: Decision) => Promise<void>;
  /** Where a decision shows in the list only. */
  onDecided?: (decision: Decision) => void;
};

/** Takes one decision at a time, from the tap on its button until the list shows it. Nobody waits for the list to load. */
export function useLeaveDecision({ portal, refresh, onDecided }: DecisionRules) {
  const { t } = useAppTranslation();
  const [decision, setDecision] = useState<Decision & { step: 'asking' | 'sending' | 'answered' }>();
  const { path, remarkScope, success, isBrief } = portal;
  const { isLoading: isSending, send } = useSending(`leave/decisions/${path}`);
  const draftKey = `leave/decisions/${path}/${decision?.id}/${decision?.action}`;
  const forgetRemark = useForgetDraft(draftKey);
  const nameIfLeft = useNameIfLeft();

  const describe = ({ message, data }: ApiResponse, action: Decision['action']) => {
    const { status, successKey } = DECISIONS[action];
    const { approved_by, rejected_by } = readDecision(data);
    const name = success === 'serverTextOrName' && (approved_by || rejected_by);
    const serverText = success === 'ownText' ? '' : message;
    return serverText || t(name ? `${remarkScope}.${status}By` : successKey, { name });
  };

  const decide = async ({ id, name, action }: Decision, remarks: string) => {
    await send(async () => {
      const nameRequester = (text: string) => nameIfLeft(text, name);
      if (!id.trim()) return showAlert(t('common.error'), t('teacher.invalidRequestId'));
      setDecision({ id, name, action, step: 'sending' });
      try {
        const reply = await deliver({
          key: `leave/decisions/${path}/${id}/${action}`,
          send: () => leaveReviewService.decide(path, id, action, remarks),
          isDone: async () => (await leaveReviewService.getStatus(path, id)) === DECISIONS[action].status,
        });
        forgetRemark();
        setDecision({ id, name, action, step: 'answered' });
        if (onDecided) onDecided({ id, name, action });
        else {
          showAlert(t('common.success'), nameRequester(describe(reply, action)));
          void refresh({ id, name, action });
        }
      } catch (error) {
        setDecision({ id, name, action, step: 'answered' });
        const isTold = !isBrief || error instanceof ExplainedError || error instanceof NoAnswer || isCancel(error);
        showFailure(isTold ? error : undefined, DECISIONS[action].failureKey, nameRequester);
        // After a refusal too: somebody else may have decided.
        if (!isCancel(error)) void refresh();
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
  const forget = useCallback(() => setDecision((last) => (last?.step === 'asking' ? undefined : last)), []);

  /** Of an earlier visit nobody knows any more which request it was. */
  const earlier: Decision | undefined = isSending ? { id: '', name: '', action: 'approve' } : undefined;
  const deciding = decision && decision.step !== 'asking' ? decision : earlier;
  return {
    /** The decision that is on its way. */
    deciding,
    /** Asks for a remark first, where the portal has one. */
    begin,
    /** Takes back what has not been sent. */
    forget,
    /** For a `LeaveActionRemarkModal`. */
    remark: {
      draftKey,
      action: decision?.step === 'answered' ? undefined : decision?.action,
      name: decision?.name,
      isSending,
      onConfirm: (text: string) => decision && void decide(decision, text),
    },
  };
}
