import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { useEffect } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { useLeaveLoad } from '../shared/useLeaveLoad';
import { LeaveActionRemarkModal } from './LeaveActionRemarkModal';
import { PendingLeaveRow } from './PendingLeaveRow';
import { getPendingLeave } from './pendingLeave';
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
  const styles = createStyles(useTheme().colors);
  const load = useLeaveLoad('pending', getPendingLeave);
  const { refresh } = load;
  useEffect(() => {
    if (refreshKey > 0) void refresh();
  }, [refreshKey, refresh]);
  const decision = useLeaveDecision({ portal, refresh, isBrief: true });
  const { requests = [], total = '--' } = load.data ?? {};

  const renderBody = () => {
    if (!load.data && load.status === 'loading') return <LoadingView />;
    if (!load.data) return <FailedLoad text={t('leave.loadFailed')} onRetry={load.reload} />;
    if (requests.length === 0) return <AppText look="body">{t('teacher.noPendingRequests')}</AppText>;
    return requests.map((request) => (
      <PendingLeaveRow key={request.id} request={request} decidingId={decision.decidingId} onDecide={decision.begin} />
    ));
  };
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <AppText role="heading" look="heading" style={styles.title}>
          {t('teacher.pendingLeaveRequests')}
        </AppText>
        <StatusPill label={`${total} ${t('teacher.pending')}`} color={TeacherColors.accent} />
      </View>
      {renderBody()}
      <Button
        variant="outlined"
        color={TeacherColors.accent}
        label={t('teacher.viewAllRequests')}
        Icon={ArrowRight}
        onPress={onViewAll}
      />
      <LeaveActionRemarkModal scope={portal.remarkScope} onClose={decision.forget} {...decision.remark} />
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
}));
