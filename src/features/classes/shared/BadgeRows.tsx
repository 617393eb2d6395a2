import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { FontFamily, FontSize, moderateScale, Radius, Spacing } from '@/theme';
import { inkOnPale } from './classColors';

export type StudentBadge = {
  label: string;
  /** As "#RRGGBB". */
  color: string;
  /** On a light surface. */
  backgroundColor: string;
  Icon: IconDrawing;
};

const ROW_STARTS = [0, 2];

type BadgeRowsProps = {
  badges: StudentBadge[];
  /** Whether they stand on a dark surface. */
  isDark: boolean;
};

/** What a student is praised for: at most four badges, two in a row. */
export function BadgeRows({ badges, isDark }: BadgeRowsProps) {
  const renderBadge = ({ label, color, backgroundColor, Icon }: StudentBadge, index: number) => (
    <View key={index} style={[styles.badge, { backgroundColor: isDark ? `${color}30` : backgroundColor }]}>
      <View style={[styles.icon, { backgroundColor: isDark ? `${color}40` : '#FFFFFFB3' }]}>
        <Icon size={moderateScale(14)} color={isDark ? '#FFFFFF' : inkOnPale(color)} />
      </View>
      <AppText numberOfLines={1} style={[styles.label, isDark && styles.labelOnDark]}>
        {label}
      </AppText>
    </View>
  );
  return ROW_STARTS.filter((start) => start < badges.length).map((start) => (
    <View key={start} style={styles.row}>
      {badges.slice(start, start + 2).map(renderBadge)}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Spacing.sm },
  badge: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    padding: 6,
    borderRadius: Radius.md,
  },
  icon: {
    width: moderateScale(26),
    height: moderateScale(26),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
  },
  label: { flex: 1, color: '#1C1C1E', fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
  labelOnDark: { color: '#FFFFFF' },
});
