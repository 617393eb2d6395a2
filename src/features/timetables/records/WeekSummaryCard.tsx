import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { useTranslation } from '@/i18n/useTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { ClassRecordWeekSummary } from './classRecordsService';

type WeekSummaryCardProps = { summary: ClassRecordWeekSummary; t: ReturnType<typeof useTranslation>['t'] };

export function WeekSummaryCard({ summary, t }: WeekSummaryCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const figures = [
    { value: summary.total_classes ?? '--', label: t('screens.classes'), color: '#8B5CF6' },
    { value: summary.total_present ?? '--', label: t('attendance.present'), color: '#16A34A' },
    { value: summary.total_absent ?? '--', label: t('attendance.absent'), color: '#DC2626' },
    { value: `${summary.average_attendance ?? '--'}%`, label: t('screens.average'), color: '#2563EB' },
  ];
  return (
    <Card style={styles.card}>
      <AppText look="heading">{t('screens.weekSummary')}</AppText>
      <View style={styles.row}>
        {figures.map(({ value, label, color }) => (
          <View key={color} style={styles.column}>
            <AppText style={[styles.value, { color: inkOf(color, colors) }]}>{value}</AppText>
            <AppText look="detail" style={styles.label}>
              {label}
            </AppText>
          </View>
        ))}
      </View>
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 12, marginTop: 10 },
  row: { flexDirection: 'row', gap: Spacing.xs },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  value: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
  label: { textAlign: 'center' },
}));
