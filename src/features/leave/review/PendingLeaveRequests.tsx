import { useEffect } from 'react';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DashboardLeaveRequestsSection } from './DashboardLeaveRequestsSection';
import { LeaveActionRemarkModal } from './LeaveActionRemarkModal';
import { useTeachersPendingLeave } from './pendingLeave';
import { REVIEW_PORTALS } from './reviewPortals';
import { useLeaveDecision } from './useLeaveDecision';

const portal = REVIEW_PORTALS.teacherStudents;

type PendingLeaveRequestsProps = {
  onViewAll: () => void;
  /** Loads the requests anew whenever it rises. */
  refreshKey: number;
};

/** The first requests that wait for a teacher's answer, on the teacher's home. */
export function PendingLeaveRequests({ onViewAll, refreshKey }: PendingLeaveRequestsProps) {
  const { t } = useAppTranslation();
  const load = useTeachersPendingLeave();
  const { refresh } = load;
  useEffect(() => {
    if (refreshKey > 0) void refresh();
  }, [refreshKey, refresh]);
  const decision = useLeaveDecision({ portal, refresh, isBrief: true });
  return (
    <>
      <DashboardLeaveRequestsSection
        title={t('teacher.pendingLeaveRequests')}
        load={load}
        contextFields={['grade']}
        deciding={decision.deciding}
        onDecide={decision.begin}
        onViewAll={onViewAll}
      />
      <LeaveActionRemarkModal scope={portal.remarkScope} onClose={decision.forget} {...decision.remark} />
    </>
  );
}
