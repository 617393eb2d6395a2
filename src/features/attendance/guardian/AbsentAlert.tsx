import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import X from 'lucide-react-native/icons/x';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { formatDateShort } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { readBuildSettings } from '@/platform/buildSettings';
import { openContact } from '@/platform/openUrl';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

/** The child was away and nobody has said why. */
export function AbsentAlert({ date, onDismiss }: { date: string; onDismiss: () => void }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const schoolPhone = readBuildSettings().SCHOOL_PHONE;
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <TriangleAlert size={moderateScale(20)} color={colors.absent} />
        <AppText look="heading" style={styles.title}>
          {t('attendance.unexpectedAbsence')}
        </AppText>
        <Pressable role="button" aria-label="Dismiss alert" onPress={onDismiss} hitSlop={12}>
          <X size={moderateScale(20)} color={colors.textSecondary} />
        </Pressable>
      </View>
      <AppText look="body" style={styles.message}>
        {t('attendance.unexpectedAbsenceMessage', { date: formatDateShort(date) })}
      </AppText>
      {schoolPhone ? (
        <Button
          label={t('attendance.contactSchool')}
          color={colors.absent}
          onPress={() => void openContact(`tel:${schoolPhone}`).catch(() => undefined)}
        />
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
  title: { flex: 1 },
  message: { color: colors.textPrimary },
}));
