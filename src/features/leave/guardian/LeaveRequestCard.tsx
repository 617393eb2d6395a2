import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { asSpokenAction, SwipeToDelete } from '@/components/SwipeToDelete';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { GUARDIAN_LEAVE_TYPES, type GuardianLeaveRequest } from './guardianLeave';
import { GUARDIAN_LEAVE_STATUSES, type GuardianLeaveStatus } from './guardianLeaveStatuses';
import { formatDate, formatDateRange } from './leaveDates';

type LeaveRequestCardProps = {
  request: GuardianLeaveRequest;
  status: GuardianLeaveStatus;
  onPress: (request: GuardianLeaveRequest) => void;
  onCancel: (request: GuardianLeaveRequest) => void;
};

/** One request in the list. A pending one can be pulled aside to cancel it. */
export const LeaveRequestCard = memo(function LeaveRequestCard(props: LeaveRequestCardProps) {
  const { request, status, onPress, onCancel } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { color, labelKey } = GUARDIAN_LEAVE_STATUSES[status];
  const isPending = status === 'Pending';
  const cancel = () => onCancel(request);
  const dates = formatDateRange(request.startDate, request.endDate, t);

  const card = (
    <Card
      onPress={() => onPress(request)}
      style={styles.card}
      {...(isPending && asSpokenAction(t('leaveRequest.cancel'), cancel))}
    >
      <View style={[styles.stripe, { backgroundColor: color }]} />
      <View style={styles.row}>
        <View style={styles.texts}>
          <AppText look="heading">{dates}</AppText>
          <AppText look="body">
            {[
              t(GUARDIAN_LEAVE_TYPES[request.leaveType].labelKey),
              t('leaveRequest.dayCount', { count: request.days }),
            ].join(' • ')}
          </AppText>
        </View>
        <StatusPill label={t(labelKey)} color={color} />
      </View>
      <AppText look="label" numberOfLines={2}>
        {request.reason}
      </AppText>
      <View style={styles.row}>
        <View style={styles.foot}>
          <AppText look="detail">{`${t('leaveRequest.submittedDate')} ${formatDate(request.submittedDate, t)}`}</AppText>
          {isPending ? <AppText look="detail">{`← ${t('leaveRequest.swipeToCancel')}`}</AppText> : null}
        </View>
        <ChevronRight size={moderateScale(16)} color={colors.textMuted} />
      </View>
    </Card>
  );
  if (!isPending) return card;
  return (
    <SwipeToDelete label={t('leaveRequest.cancel')} rowName={dates} onDelete={cancel}>
      {card}
    </SwipeToDelete>
  );
});

const createStyles = styleFactory(() => ({
  card: { gap: Spacing.sm, paddingLeft: Spacing.md + 4, overflow: 'hidden' },
  stripe: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  texts: { flex: 1, gap: 2 },
  foot: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: Spacing.sm },
}));
