import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { CategoryTile } from './CategoryTile';
import type { DailyReport } from './dailyReportTypes';
import { lookOfCategory, statusPillOf } from './reportLooks';

type ReportCardProps = { report: DailyReport; onPress: (report: DailyReport) => void };

/** One of the user's own reports. */
export const ReportCard = memo(function ReportCard({ report, onPress }: ReportCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { label, color, backgroundColor } = lookOfCategory(report.category, colors, t);
  return (
    <Card onPress={() => onPress(report)} style={styles.card}>
      <View style={styles.row}>
        <CategoryTile category={report.category} />
        <View style={styles.texts}>
          <AppText look="heading" numberOfLines={3}>
            {report.title}
          </AppText>
          {report.recipient ? (
            <AppText look="detail" numberOfLines={2}>{`${t('screens.to')}: ${report.recipient}`}</AppText>
          ) : null}
        </View>
        <StatusPill {...statusPillOf(report, colors, t)} style={styles.status} />
      </View>
      {report.description ? (
        <AppText look="body" numberOfLines={2}>
          {report.description}
        </AppText>
      ) : null}
      <View style={styles.row}>
        {report.date ? <CalendarDays size={moderateScale(14)} color={colors.textSecondary} /> : null}
        <AppText look="detail" style={styles.date}>
          {report.date}
        </AppText>
        {label ? (
          <StatusPill label={label} color={color} backgroundColor={backgroundColor} style={styles.category} />
        ) : null}
      </View>
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  texts: { flex: 1, gap: 2 },
  status: { alignSelf: 'flex-start' },
  date: { flexGrow: 1, flexShrink: 0 },
  category: { flexShrink: 1 },
}));
