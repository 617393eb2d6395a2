import Clock from 'lucide-react-native/icons/clock';
import UserRound from 'lucide-react-native/icons/user-round';
import { memo } from 'react';
import { Keyboard, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { IconLine } from '@/components/IconLine';
import { StatusPill } from '@/components/StatusPill';
import { TapShield } from '@/components/TapShield';
import { Touchable } from '@/components/Touchable';
import { type ColorName, Spacing, styleFactory, useTheme } from '@/theme';
import { LeaveDateRangeDisplay } from '../shared/LeaveDateRangeDisplay';
import { statusPillOf } from '../shared/leaveStatuses';
import { DecisionButtons } from './DecisionButtons';
import type { Decision } from './decisions';
import type { LeaveReviewItem } from './leaveReview';
import { RequesterAvatar } from './RequesterAvatar';

const TYPE_COLORS: Record<string, ColorName> = {
  Personal: 'utilityBlue',
  Sick: 'announcementRed',
  Medical: 'announcementRed',
  Casual: 'announcementBlue',
  Emergency: 'statsPendingText',
  Family: 'utilityGreen',
};

type LeaveRequestCardProps = {
  request: LeaveReviewItem;
  decidingId?: string;
  /** Each time that it changes, the answers do nothing for a moment. */
  order?: string;
  onPress: (request: LeaveReviewItem) => void;
  onDecide: (decision: Decision) => void;
};

/** A request in the list, with the two answers as long as it waits for one. */
export const LeaveRequestCard = memo(function LeaveRequestCard(props: LeaveRequestCardProps) {
  const { request, decidingId, order, onPress, onDecide } = props;
  const { colors } = useTheme();
  const styles = createStyles(colors);

  return (
    <Card>
      <Touchable
        onPress={() => {
          Keyboard.dismiss();
          onPress(request);
        }}
        style={styles.facts}
      >
        <View style={styles.top}>
          <RequesterAvatar avatar={request.avatar} otherwise={[...request.studentName][0] ?? ''} />
          <View style={styles.texts}>
            <AppText look="heading">{request.studentName}</AppText>
            <AppText look="detail">{`${request.grade} • ${request.studentId}`}</AppText>
          </View>
          <StatusPill {...statusPillOf(request.status, colors)} />
        </View>
        <AppText look="body">{request.reason}</AppText>
        <LeaveDateRangeDisplay startDate={request.startDate} endDate={request.endDate} />
        <View style={styles.details}>
          <StatusPill
            label={request.type}
            color={colors[TYPE_COLORS[request.type] ?? 'textSecondary']}
            style={styles.type}
          />
          <IconLine Icon={Clock} text={request.duration} />
          <IconLine Icon={UserRound} text={request.submittedBy} />
        </View>
      </Touchable>
      {request.status === 'pending' ? (
        <View style={styles.buttons}>
          <DecisionButtons id={request.id} name={request.studentName} decidingId={decidingId} onDecide={onDecide} />
          {order === undefined ? null : <TapShield key={order} />}
        </View>
      ) : null}
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  facts: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: Spacing.xs },
  type: { flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
}));
