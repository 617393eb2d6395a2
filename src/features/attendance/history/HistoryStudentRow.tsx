import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Avatar } from '@/components/Avatar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import {
  FontFamily,
  FontSize,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  type ThemeColors,
  useTheme,
} from '@/theme';
import type { AttendanceHistoryStudent } from '../attendanceTypes';

const lookOf = (status: string | undefined, colors: ThemeColors) => {
  switch (status) {
    case 'present':
      return { labelKey: 'attendance.present', color: colors.success };
    case 'absent':
      return { labelKey: 'attendance.absent', color: colors.error };
    case 'leave':
      return { labelKey: 'attendance.leave', color: colors.warning };
    case 'late':
      return { labelKey: 'attendance.late', color: '#F59E0B' };
    default:
      return { labelKey: 'attendance.unknown', color: colors.textTertiary };
  }
};

export const HistoryStudentRow = memo(function HistoryStudentRow({ student }: { student: AttendanceHistoryStudent }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { labelKey, color } = lookOf(student.status, colors);
  return (
    <View style={styles.row} accessible>
      <Avatar name={student.name} imageUrl={student.avatar} size={moderateScale(40)} />
      <View style={styles.texts}>
        <AppText style={styles.name}>{student.name}</AppText>
        <AppText style={styles.rollNo}>{`${t('attendance.rollNo')}: ${student.roll_no ?? ''}`}</AppText>
      </View>
      <View style={[styles.badge, { backgroundColor: `${color}15` }]}>
        <AppText style={[styles.status, { color }]}>{t(labelKey)}</AppText>
      </View>
    </View>
  );
});

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  texts: { flex: 1, gap: 2 },
  name: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  rollNo: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  badge: { paddingHorizontal: Spacing.sm + 2, paddingVertical: 4, borderRadius: Radius.full },
  status: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
}));
