import X from 'lucide-react-native/icons/x';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatDateShort } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type AbsentAlertProps = {
  date: string;
  onDismiss: () => void;
  /** Missing when the school's number is not known. */
  onContactSchool?: () => void;
};

/** The child was away and nobody has said why. */
export function AbsentAlert({ date, onDismiss, onContactSchool }: AbsentAlertProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <AppText style={styles.sign}>⚠</AppText>
        <AppText style={styles.title}>{t('attendance.unexpectedAbsence')}</AppText>
        <Pressable role="button" aria-label="Dismiss alert" onPress={onDismiss} hitSlop={10}>
          <X size={moderateScale(20)} color={colors.textSecondary} />
        </Pressable>
      </View>
      <AppText style={styles.message}>
        {t('attendance.unexpectedAbsenceMessage', { date: formatDateShort(date) })}
      </AppText>
      {onContactSchool ? (
        <Pressable
          role="button"
          aria-label={t('attendance.contactSchool')}
          onPress={onContactSchool}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <AppText style={styles.buttonText}>{t('attendance.contactSchool')}</AppText>
        </Pressable>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    gap: Spacing.sm,
    padding: Spacing.md,
    borderRadius: Radius.md,
    borderLeftWidth: 4,
    borderLeftColor: colors.absent,
    backgroundColor: colors.absentBg,
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  sign: { color: colors.absent, fontSize: moderateScale(FontSize.lg) },
  title: {
    flex: 1,
    color: colors.isDark ? colors.textPrimary : '#991B1B',
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.md),
  },
  message: {
    color: colors.isDark ? colors.textSecondary : '#7F1D1D',
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: moderateScale(44),
    marginTop: 4,
    borderRadius: Radius.md,
    backgroundColor: colors.absent,
  },
  pressed: { opacity: 0.8 },
  buttonText: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
}));
