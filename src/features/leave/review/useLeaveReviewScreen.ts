import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { waitForModalDismiss } from '@/components/attachments/waitForModalDismiss';
import { showFailure } from '@/components/showFailure';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useNewestRun } from '@/core/http/useNewestRun';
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

/** The first page of a list that loads again, and behind it what was known of the others. */
const withEarlier = (begun: ReviewList, earlier: LeaveReviewItem[] = []): ReviewList => {
  const ids = new Set(begun.requests.map(({ id }) => id));
  return { ...begun, requests: [...begun.requests, ...earlier.filter(({ id }) => !ids.has(id))] };
};

/** The requests of a portal. Those of the first page are there to be decided on while the others are on their way. */
function useReviewList(portal: ReviewPortal) {
  const { failureKey } = portal;
  const beginRun = useNewestRun();
  const [begun, setBegun] = useState<ReviewList>();
  /** Since the first page came. They are not in the list that is on its way. */
  const decisions = useRef<Decision[]>(undefined);
  const getList = async (): Promise<ReviewList> => {
    const isWanted = beginRun();
    const onBegun = (first: ReviewList) => {
      decisions.current = [];
      setBegun(withEarlier(first, whole.data?.requests));
    };
    try {
      const list = await getReviewList(portal, { isWanted, onBegun });
      return (decisions.current ?? []).reduce(withDecision, list);
    } finally {
      if (isWanted()) {
        decisions.current = undefined;
        setBegun(undefined);
      }
    }
  };
  const whole = useLeaveLoad(portal.path, getList, {
    onFailure: (error) => failureKey && showFailure(error, failureKey),
    staysWhenRefused: !failureKey,
  });
  // A pull ends with the first page. The others come below it.
  const status = whole.status === 'refreshing' ? 'loading' : whole.status;
  return {
    list: begun ? { ...whole, data: begun, status } : whole,
    showDecision(decided: Decision) {
      if (!decisions.current) {
        // The first page that is on its way may not know of it: the list is asked for once more.
        beginRun();
        return whole.change((last) => withDecision(last, decided));
      }
      decisions.current.push(decided);
      setBegun((last) => last && withDecision(last, decided));
    },
  } as const;
}

export function useLeaveReviewScreen(portal: ReviewPortal) {
  const { findsFirstTab = false } = portal;
  const { list, showDecision } = useReviewList(portal);

  useAfterEarlierVisit(`leave/decisions/${portal.path}`, () => void list.refresh());

  const [tab, showTab] = useState<LeaveStatus | undefined>(findsFirstTab ? undefined : 'pending');
  // Later lists leave the user where they are.
  if (!tab && list.data) showTab(firstTabOf(list.data));

  const [openRequest, setOpenRequest] = useState<LeaveReviewItem>();
  const decision = useLeaveDecision({
    portal,
    refresh(decided) {
      if (decided) showDecision(decided);
      // Many pages take their time, and say no more of a decision than is known.
      if (!decided || !portal.pages) void list.refresh();
    },
  });

  // Whoever has gone elsewhere is not asked any more: others decide meanwhile. The remark is kept.
  useFocusEffect(useCallback(() => decision.close, [decision.close]));

  const listed = list.data?.requests.find(({ id }) => id === openRequest?.id);
  return {
    list,
    tab: tab ?? 'pending',
    showTab,
    openRequest: openRequest && (listed ?? openRequest),
    setOpenRequest,
    decision,
    /** Without a question for a remark, the first tap decides. The question opens when the sheet has gone. */
    decideFromSheet(next: Decision) {
      setOpenRequest(undefined);
      if (portal.remarkScope) waitForModalDismiss(() => decision.begin(next));
      else decision.begin(next);
    },
  };
}
