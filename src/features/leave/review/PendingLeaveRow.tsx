import { ActivityIndicator, Keyboard, Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { DashboardLeaveItem } from './dashboardLeaveItem';
import { DECISIONS, type Decision, type DecisionAction } from './decisions';
import { RequesterAvatar } from './RequesterAvatar';

/** Colours of the rows from top to bottom, on a light page. */
const TINTS = [
  { backgroundColor: '#FFFBEB', borderColor: '#FDE68A' },
  { backgroundColor: '#EFF6FF', borderColor: '#BFDBFE' },
  { backgroundColor: '#F5F3FF', borderColor: '#DDD6FE' },
];

type PendingLeaveRowProps = {
  item: DashboardLeaveItem;
  /** Counts from 0. */
  position: number;
  /** The decision that is on its way, of this row or another: until it has come, there is no other. */
  deciding?: Decision;
  onDecide: (decision: Decision) => void;
};

/** A request in two lines, with its two answers as round buttons. */
export function PendingLeaveRow({ item, position, deciding, onDecide }: PendingLeaveRowProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { id, name } = item;

  const renderButton = (action: DecisionAction) => {
    const { Icon, label } = DECISIONS[action];
    const color = action === 'approve' ? colors.success : colors.error;
    const look = [styles.button, { borderColor: color }];
    if (deciding?.id === id && deciding.action === action) {
      return (
        <View style={look}>
          <ActivityIndicator size="small" color={color} />
        </View>
      );
    }
    return (
      <Pressable
        role="button"
        aria-label={`${label} ${name}`}
        disabled={deciding !== undefined}
        onPress={() => {
          Keyboard.dismiss();
          onDecide({ id, name, action });
        }}
        style={({ pressed }) => [look, (pressed || deciding !== undefined) && styles.faded]}
      >
        <Icon size={moderateScale(18)} color={color} />
      </Pressable>
    );
  };
  return (
    <View style={[styles.row, !colors.isDark && TINTS[position % TINTS.length]]}>
      <RequesterAvatar avatar={item.avatar} otherwise={item.initial} />
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{item.subtitle}</AppText>
      </View>
      <View style={styles.buttons}>
        {renderButton('reject')}
        {renderButton('approve')}
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    padding: 10,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.backgroundTertiary,
  },
  // Too narrow for a word, it leaves the buttons the next line.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: 2 },
  buttons: { flexDirection: 'row', gap: 10 },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 1,
    backgroundColor: colors.surface,
  },
  faded: { opacity: 0.5 },
}));
