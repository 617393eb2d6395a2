import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { waitForModalDismiss } from '@/components/attachments/waitForModalDismiss';
import { showFailure } from '@/components/showFailure';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import type { LeaveStatus } from '../leaveTypes';
import { useLeaveLoad } from '../shared/useLeaveLoad';
import { DECISIONS, type Decision } from './decisions';
import type { LeaveReviewItem } from './leaveReview';
import { firstTabOf, getReviewList, type ReviewList, type ReviewPortal } from './reviewPortals';
import { useLeaveDecision } from './useLeaveDecision';

/** The list as it will be once it is loaded again. */
const withDecision = ({ requests, counts }: ReviewList, { id, action }: Decision): ReviewList => {
  const { status } = DECISIONS[action];
  return {
    requests: requests.map((request) => (request.id === id ? { ...request, status } : request)),
    counts: { ...counts, pending: Math.max(0, counts.pending - 1), [status]: counts[status] + 1 },
  };
};

export function useLeaveReviewScreen(portal: ReviewPortal) {
  const { failureKey, success, findsFirstTab = false } = portal;
  const list = useLeaveLoad(portal.path, () => getReviewList(portal), {
    onFailure: (error) => failureKey && showFailure(error, failureKey),
    staysWhenRefused: !failureKey,
  });

  useAfterEarlierVisit(`leave/decisions/${portal.path}`, () => void list.refresh());

  const [tab, showTab] = useState<LeaveStatus | undefined>(findsFirstTab ? undefined : 'pending');
  // Later lists leave the user where they are.
  if (!tab && list.data) showTab(firstTabOf(list.data));

  const [openRequest, setOpenRequest] = useState<LeaveReviewItem>();
  const decision = useLeaveDecision({
    portal,
    async refresh(decided) {
      if (decided) list.change((last) => withDecision(last, decided));
      await list.refresh();
    },
    onDecided: success === 'list' ? (decided) => list.change((last) => withDecision(last, decided)) : undefined,
  });

  // Whoever has gone elsewhere is not asked any more: others decide meanwhile. The remark is kept.
  useFocusEffect(useCallback(() => decision.forget, [decision.forget]));

  const listed = list.data?.requests.find(({ id }) => id === openRequest?.id);
  return {
    list,
    tab: tab ?? 'pending',
    showTab,
    openRequest: openRequest && (listed ?? openRequest),
    setOpenRequest,
    decision,
    /** The question for a remark opens when the sheet has gone. */
    decideFromSheet(next: Decision) {
      setOpenRequest(undefined);
      waitForModalDismiss(() => decision.begin(next));
    },
  };
}
