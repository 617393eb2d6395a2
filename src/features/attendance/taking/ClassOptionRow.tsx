import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { type ColorName, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceClassOption } from '../attendanceTypes';
import { ATTENDANCE_GREEN } from '../marks';
import { lessonTime } from './takingRules';

type ClassOptionRowProps = {
  option: AttendanceClassOption;
  isSelected: boolean;
  /** The lesson is over, and its marks have not reached the school. */
  isLeftUnsent: boolean;
  onPress: () => void;
};

const STATUS_LOOKS = new Map<string, { text: string; color: ColorName }>([
  ['upcoming', { text: 'Upcoming', color: 'statsPendingText' }],
  ['ongoing', { text: 'Ongoing', color: 'present' }],
  ['completed', { text: 'Completed', color: 'neutral500' }],
]);

export function ClassOptionRow({ option, isSelected, isLeftUnsent, onPress }: ClassOptionRowProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const look = STATUS_LOOKS.get(option.status);
  const period = option.period_number === undefined ? '' : t('screens.periodNumber', { number: option.period_number });
  return (
    <Card aria-selected={isSelected} onPress={onPress} style={[styles.row, isSelected && styles.selected]}>
      <View style={styles.firstLine}>
        <AppText look="label" style={styles.label}>
          {option.label}
        </AppText>
        {isLeftUnsent ? <StatusPill label={t('common.notSent')} color={colors.absent} /> : null}
        {look && !isLeftUnsent ? <StatusPill label={look.text} color={colors[look.color]} /> : null}
      </View>
      <AppText look="detail">{[period, option.subject, lessonTime(option)].filter(Boolean).join(' • ')}</AppText>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { gap: 2, padding: 12, borderRadius: Radius.md },
  selected: { borderColor: ATTENDANCE_GREEN, backgroundColor: colors.presentBg },
  firstLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
  label: { flexShrink: 1 },
}));
