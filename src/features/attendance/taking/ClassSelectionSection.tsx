import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';
import type { Lesson } from './takingRules';

type ClassSelectionSectionProps = { lesson: Lesson; date: string; isLoading: boolean; onClassPress: () => void };

/** Which lesson is being marked, and when it is. */
export function ClassSelectionSection({ lesson, date, isLoading, onClassPress }: ClassSelectionSectionProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { label, periodNumber, time } = lesson;
  const period = periodNumber === undefined ? '' : t('screens.periodNumber', { number: periodNumber });
  // Two lines before the lesson is known too: what stands below must not move.
  const [firstLine = ' ', secondLine = ' '] = [period, time].filter(Boolean);

  return (
    <View style={styles.row}>
      <View style={styles.column}>
        <AppText look="detail">{t('classes.class')}</AppText>
        <Touchable aria-label={`${t('classes.class')}: ${label}`} onPress={onClassPress} style={styles.field}>
          <AppText look="label" style={[styles.className, !label && styles.placeholder]}>
            {label || (isLoading ? '' : t('screens.selectClass'))}
          </AppText>
          <ChevronDown size={moderateScale(20)} color={colors.textSecondary} />
        </Touchable>
      </View>
      <View style={[styles.column, styles.when]}>
        <AppText look="detail">{t('common.date')}</AppText>
        <AppText look="heading">{date}</AppText>
        <AppText look="detail">{firstLine}</AppText>
        <AppText look="detail">{secondLine}</AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', gap: Spacing.md },
  column: { flex: 1, gap: Spacing.xs },
  when: { alignItems: 'flex-end' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: 50,
    paddingVertical: Spacing.sm,
    paddingHorizontal: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: ATTENDANCE_GREEN,
    backgroundColor: colors.surface,
  },
  className: { flex: 1 },
  placeholder: { color: colors.textMuted },
}));
