import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DashboardLeaveRequestsSection } from './DashboardLeaveRequestsSection';
import { LeaveActionRemarkModal } from './LeaveActionRemarkModal';
import { refreshAfterDecision } from './pendingLeave';
import { useLeaveDecision } from './useLeaveDecision';
import type { LoadedPendingList } from './usePendingList';

/** What waits in several lists. Among them all there is one decision at a time. */
export function PendingLeaveSections({ lists }: { lists: [LoadedPendingList, ...LoadedPendingList[]] }) {
  const { t } = useAppTranslation();
  const { navigate } = useNavigation();
  const [decidedPath, setDecidedPath] = useState(lists[0].path);
  const list = lists.find(({ path }) => path === decidedPath) ?? lists[0];
  const decision = useLeaveDecision({ portal: list, refresh: refreshAfterDecision(list.load) });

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
