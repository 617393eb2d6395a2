import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceHistoryRecord } from '../attendanceTypes';

/** How many students were there, away and on leave. */
export function RecordCounts({ record }: { record: AttendanceHistoryRecord }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const badges = [
    { name: 'present', color: colors.success, backgroundColor: colors.successBg },
    { name: 'absent', color: colors.error, backgroundColor: colors.errorBg },
    { name: 'leave', color: colors.info, backgroundColor: colors.infoBg },
  ] as const;
  return (
    <View style={styles.row}>
      {badges.map(({ name, color, backgroundColor }) => (
        <View key={name} style={[styles.badge, { backgroundColor }]} accessible>
          <AppText style={[styles.count, { color }]}>{record[name] ?? 0}</AppText>
          <AppText style={[styles.label, { color }]}>{t(`attendance.${name}`)}</AppText>
        </View>
      ))}
    </View>
  );
}

const createStyles = styleFactory(() => ({
  row: { flexDirection: 'row', gap: Spacing.sm },
  badge: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 6,
    paddingVertical: 6,
    paddingHorizontal: 4,
    borderRadius: Radius.sm,
  },
  count: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  label: { fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
}));
