import Clock from 'lucide-react-native/icons/clock';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { asSpokenAction, SwipeToDelete } from '@/components/SwipeToDelete';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { OwnLeaveRecord } from '../leaveTypes';
import { formatLeaveDisplayDate, LeaveDateRangeDisplay } from '../shared/LeaveDateRangeDisplay';
import { statusPillOf } from '../shared/leaveStatuses';
import { TypeLetter } from '../shared/TypeLetter';
import { lookOfType, OWN_LEAVE_TYPES } from './ownLeaveTypes';

type OwnLeaveCardProps = {
  request: OwnLeaveRecord;
  onPress: (request: OwnLeaveRecord) => void;
  onWithdraw: (request: OwnLeaveRecord) => void;
};

/** One of one's own requests. As long as nobody has decided on it, it can be pulled aside and deleted. */
export const OwnLeaveCard = memo(function OwnLeaveCard({ request, onPress, onWithdraw }: OwnLeaveCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { labelKey, color } = lookOfType(request.type);
  const isPending = request.status === 'pending';
  const withdraw = () => onWithdraw(request);

  const card = (
    <Card
      onPress={() => onPress(request)}
      style={styles.card}
      {...(isPending && asSpokenAction(t('leave.delete'), withdraw))}
    >
      <View style={styles.row}>
        <TypeLetter type={request.type} color={colors[color]} />
        <AppText look="heading" style={styles.title}>
          {t(labelKey)}
        </AppText>
        <StatusPill {...statusPillOf(request.status, colors)} />
      </View>
      {request.type in OWN_LEAVE_TYPES ? null : <StatusPill label={request.type} color={colors[color]} />}
      <AppText look="body">{request.reason}</AppText>
      <LeaveDateRangeDisplay startDate={request.start_date} endDate={request.end_date} />
      <View style={styles.row}>
        <Clock size={moderateScale(14)} color={colors.textSecondary} />
        <AppText look="detail" style={styles.title}>{`${request.days ?? '--'} ${t('leave.days')}`}</AppText>
        <AppText look="detail">{`${t('leave.submitted')}: ${request.submitted_date}`}</AppText>
      </View>
    </Card>
  );
  if (!isPending) return card;
  return (
    <SwipeToDelete
      label={t('leave.delete')}
      rowName={`${t(labelKey)} ${formatLeaveDisplayDate(request.start_date)}`}
      onDelete={withdraw}
    >
      {card}
    </SwipeToDelete>
  );
});

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
}));
