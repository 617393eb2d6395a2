import { useState } from 'react';
import { isAwaited } from '@/core/http/isAwaited';
import { DashboardLeaveRequestsSection } from './DashboardLeaveRequestsSection';
import { LeaveActionRemarkModal } from './LeaveActionRemarkModal';
import { useLeaveDecision } from './useLeaveDecision';
import type { LoadedPendingList } from './usePendingList';

/** What waits for an answer on somebody's home. Among all its lists there is one decision at a time. */
export function PendingLeaveRequests({ lists }: { lists: [LoadedPendingList, ...LoadedPendingList[]] }) {
  const [decidedPath, setDecidedPath] = useState(lists[0].path);
  const list = lists.find(({ path }) => path === decidedPath) ?? lists[0];
  const decision = useLeaveDecision({ portal: list, refresh: list.removeDecided });

  const awaited = lists.findIndex(({ load }) => isAwaited(load));
  return (
    <>
      {lists.slice(0, awaited < 0 ? lists.length : awaited + 1).map((one) => (
        <DashboardLeaveRequestsSection
          key={one.path}
          list={one}
          deciding={one === list ? decision.deciding : undefined}
          onDecide={(next) => {
            if (decision.deciding) return;
            setDecidedPath(one.path);
            decision.begin(next);
          }}
        />
      ))}
      <LeaveActionRemarkModal scope={list.remarkScope} onClose={decision.close} {...decision.remark} />
    </>
  );
}
