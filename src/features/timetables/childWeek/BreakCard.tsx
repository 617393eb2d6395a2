import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { minutesBetween } from '../shared/slotStatus';

type BreakItem = {
  /** "lunch" or another word. */
  type: string;
  label: string;
  /** "12:00 - 12:45" */
  time: string;
};

/** Parts the lessons before a break from those after it. No page shows it yet. */
export function BreakCard({ item }: { item: BreakItem }) {
  const styles = createStyles(useTheme().colors);
  const [start = '', end = ''] = item.time.split(' - ');
  return (
    <View style={styles.row}>
      <View style={styles.rule} />
      <AppText look="detail" style={styles.pill}>
        {`${item.type === 'lunch' ? '🍱' : '☕'} ${item.label} • ${minutesBetween(start, end)} min`}
      </AppText>
      <View style={styles.rule} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  rule: { flex: 1, height: 1, backgroundColor: colors.divider },
  pill: {
    flexShrink: 1,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: Radius.lg,
    overflow: 'hidden',
    backgroundColor: colors.backgroundTertiary,
    textAlign: 'center',
  },
}));
