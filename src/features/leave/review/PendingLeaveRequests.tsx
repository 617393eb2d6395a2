import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DashboardLeaveRequestsSection } from './DashboardLeaveRequestsSection';
import { LeaveActionRemarkModal } from './LeaveActionRemarkModal';
import { type PendingLeave, refreshAfterDecision } from './pendingLeave';
import { REVIEW_PORTALS } from './reviewPortals';
import { useLeaveDecision } from './useLeaveDecision';

const portal = REVIEW_PORTALS.teacherStudents;

type PendingLeaveRequestsProps = {
  /** What `useTeachersPendingLeave` gives. */
  load: KeyedLoad<PendingLeave>;
  onViewAll: () => void;
};

/** The first requests that wait for a teacher's answer, on the teacher's home. */
export function PendingLeaveRequests({ load, onViewAll }: PendingLeaveRequestsProps) {
  const { t } = useAppTranslation();
  const decision = useLeaveDecision({ portal, refresh: refreshAfterDecision(load), isBrief: true });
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
