import Info from 'lucide-react-native/icons/info';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, type ThemeColors, useTheme } from '@/theme';
import type { StudentAttendanceMode } from '../attendanceTypes';

type StatusBannerProps = {
  status: string | null;
  attendanceLocked?: boolean;
  attendanceMode: StudentAttendanceMode | null;
};

function reasonOf({ status, attendanceLocked, attendanceMode }: StatusBannerProps, colors: ThemeColors) {
  if (attendanceMode === 'STU_ATTD_1TIME') return { key: 'screens.attendanceOneTimeMode', iconColor: colors.info };
  if (attendanceLocked) return { key: 'screens.attendanceAlreadyRecorded', iconColor: colors.info };
  if (!status || status === 'ongoing') return null;
  return status === 'upcoming'
    ? { key: 'screens.classNotStartedYet', iconColor: colors.warning }
    : { key: 'screens.classHasEnded', iconColor: colors.textSecondary };
}

/** Says why the marks can only be looked at. */
export function StatusBanner(props: StatusBannerProps) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  const reason = reasonOf(props, colors);
  if (!reason) return null;

  const isUpcoming = props.status === 'upcoming';
  return (
    <View style={[styles.strip, isUpcoming && styles.upcoming]}>
      <Info size={moderateScale(18)} color={reason.iconColor} />
      <AppText style={[styles.text, isUpcoming && { color: isDark ? colors.warning : '#B45309' }]}>
        {t(reason.key)}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.neutral400,
    backgroundColor: colors.neutral100,
  },
  upcoming: { borderColor: colors.warning, backgroundColor: colors.warningBg },
  text: {
    flex: 1,
    color: colors.textSecondary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.base),
  },
}));
