import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceClassOption, ClassStatus } from '../attendanceTypes';
import { lessonTime } from './takingRules';

type ClassOptionRowProps = { option: AttendanceClassOption; isSelected: boolean; onPress: () => void };

const STATUS_BADGES: Record<ClassStatus, { text: string; color: string; backgroundColor: string }> = {
  upcoming: { text: 'Upcoming', color: '#F59E0B', backgroundColor: '#FFFBEB' },
  ongoing: { text: 'Ongoing', color: '#22C55E', backgroundColor: '#ECFDF5' },
  completed: { text: 'Completed', color: '#6B7280', backgroundColor: '#F3F4F6' },
};

export function ClassOptionRow({ option, isSelected, onPress }: ClassOptionRowProps) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  const badge = option.status && STATUS_BADGES[option.status];
  const period = option.period_number == null ? null : t('screens.periodNumber', { number: option.period_number });
  const lesson = [period, option.subject].filter(Boolean).join(' • ');
  const time = lessonTime(option);

  return (
    <Pressable
      role="button"
      aria-selected={isSelected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        isSelected && { borderColor: colors.success, backgroundColor: isDark ? colors.successBg : '#F0FDF4' },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <AppText style={styles.label}>{option.label}</AppText>
          {badge ? (
            <AppText style={[styles.badge, { color: badge.color, backgroundColor: badge.backgroundColor }]}>
              {badge.text}
            </AppText>
          ) : null}
        </View>
        <AppText style={styles.lesson}>
          {lesson}
          {time ? <AppText style={styles.time}>{lesson ? ` • ${time}` : time}</AppText> : null}
        </AppText>
      </View>
      {isSelected ? <ChevronRight size={moderateScale(18)} color={colors.primary} /> : null}
    </Pressable>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: Spacing.xs },
  firstLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
  label: {
    flexShrink: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.base),
  },
  badge: {
    flexShrink: 0,
    overflow: 'hidden',
    paddingVertical: 2,
    paddingHorizontal: Spacing.sm,
    borderRadius: Radius.sm,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.xs + 1),
  },
  lesson: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  time: { color: colors.textTertiary },
}));
