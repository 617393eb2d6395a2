import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Radius, styleFactory, useTheme } from '@/theme';

type LeaveLengthProps = {
  days: number;
  /** The child's leave days that are left; nothing when the school does not count them. */
  remaining?: number | null;
};

/** How long the leave is, and whether so much is left. */
export function LeaveLength({ days, remaining }: LeaveLengthProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <>
      <AppText look="label" style={[styles.box, styles.length]}>
        {t('leaveRequest.durationDays', { count: days })}
      </AppText>
      {remaining == null ? null : <LeaveBalance days={days} remaining={remaining} />}
    </>
  );
}

/** It only warns: the school decides. */
function LeaveBalance({ days, remaining }: { days: number; remaining: number }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const isTooLong = days > remaining;
  const textStyle = [styles.text, { color: inkOf(isTooLong ? colors.absent : colors.present, colors) }];
  return (
    <View aria-live="polite" style={[styles.box, { backgroundColor: isTooLong ? colors.absentBg : colors.presentBg }]}>
      {isTooLong ? (
        <AppText look="label" style={textStyle}>
          {`⚠️ ${t('leaveRequest.balanceWarning')}`}
        </AppText>
      ) : null}
      <AppText look="body" style={textStyle}>
        {isTooLong
          ? t('leaveRequest.balanceWarningMessage', { remaining, duration: days })
          : t('leaveRequest.balanceInfo', { remaining: remaining - days })}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  box: { gap: 2, padding: 12, overflow: 'hidden', borderRadius: Radius.md },
  length: { textAlign: 'center', backgroundColor: `${colors.primary}15` },
  text: { textAlign: 'center' },
}));
