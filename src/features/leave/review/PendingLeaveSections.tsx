import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DashboardLeaveRequestsSection } from './DashboardLeaveRequestsSection';
import type { Decision } from './decisions';
import { LeaveActionRemarkModal } from './LeaveActionRemarkModal';
import type { PendingLeave } from './pendingLeave';
import { useLeaveDecision } from './useLeaveDecision';
import type { LoadedPendingList } from './usePendingList';

const without =
  ({ id }: Decision) =>
  ({ requests, total }: PendingLeave): PendingLeave => ({
    requests: requests.filter((request) => !isSameId(request.id, id)),
    total: Math.max(0, total - 1),
  });

/** What waits in several lists. Among them all there is one decision at a time. */
export function PendingLeaveSections({ lists }: { lists: [LoadedPendingList, ...LoadedPendingList[]] }) {
  const { t } = useAppTranslation();
  const { navigate } = useNavigation();
  const [decidedPath, setDecidedPath] = useState(lists[0].path);
  const list = lists.find(({ path }) => path === decidedPath) ?? lists[0];
  const decision = useLeaveDecision({
    portal: list,
    async refresh(decided) {
      if (!decided) return list.load.refresh();
      list.load.change(without(decided));
      // The next decision need not wait for it.
      void list.load.refresh();
    },
  });

  return (
    <>
      {lists.map(({ path, titleKey, load, contextFields, route }) => (
        <DashboardLeaveRequestsSection
          key={path}
          title={t(titleKey)}
          load={load}
          contextFields={contextFields}
          deciding={path === list.path ? decision.deciding : undefined}
          onDecide={(next) => {
            if (decision.deciding) return;
            setDecidedPath(path);
            decision.begin(next);
          }}
          onViewAll={() => navigate(route)}
        />
      ))}
      <LeaveActionRemarkModal scope={list.remarkScope} onClose={decision.forget} {...decision.remark} />
    </>
  );
}
