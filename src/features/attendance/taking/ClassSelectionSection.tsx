import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';

type ClassSelectionSectionProps = {
  selectedClass: string;
  selectedDate: string;
  selectedPeriodTime: string | null;
  selectedPeriodNumber?: number | null;
  onClassPress: () => void;
};

/** Which lesson is being marked, and when it is. */
export function ClassSelectionSection(props: ClassSelectionSectionProps) {
  const { selectedClass, selectedDate, selectedPeriodTime, selectedPeriodNumber = null, onClassPress } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row}>
      <View style={styles.column}>
        <AppText style={styles.caption}>{t('classes.class')}</AppText>
        <Pressable
          role="button"
          aria-label={`${t('classes.class')}: ${selectedClass}`}
          onPress={onClassPress}
          style={({ pressed }) => [styles.field, pressed && styles.pressed]}
        >
          <AppText style={styles.className}>{selectedClass}</AppText>
          <ChevronDown size={moderateScale(20)} color={colors.textSecondary} />
        </Pressable>
      </View>
      <View style={[styles.column, styles.when]}>
        <AppText style={styles.caption}>{t('common.date')}</AppText>
        <AppText style={styles.date}>{selectedDate}</AppText>
        {selectedPeriodNumber === null ? null : (
          <AppText style={styles.caption}>{t('screens.periodNumber', { number: selectedPeriodNumber })}</AppText>
        )}
        {selectedPeriodTime ? <AppText style={styles.caption}>{selectedPeriodTime}</AppText> : null}
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', gap: Spacing.md },
  column: { flex: 1, gap: Spacing.xs },
  when: { alignItems: 'flex-end' },
  caption: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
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
  pressed: { opacity: 0.7 },
  className: {
    flex: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.base),
  },
  date: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
}));
