import { ActivityIndicator, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { FailedLoad } from '@/components/FailedLoad';
import { StatusPill } from '@/components/StatusPill';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { ClassCard } from './ClassCard';
import type { TodayClassesData } from './teacherService';

/** The teacher's lessons of today, in the order in which the school sends them. */
export function TodayClassesCard({ load }: { load: KeyedLoad<TodayClassesData> }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { data, status, reload } = load;

  const renderBody = () => {
    if (!data) {
      if (status === 'ready') return <FailedLoad isSmall onRetry={reload} />;
      return <ActivityIndicator color={colors.primary} aria-label={t('common.loading')} style={styles.spinner} />;
    }
    if (data.classes.length === 0) return <AppText look="body">{t('teacher.noClassesToday')}</AppText>;
    return data.classes.map((item) => <ClassCard key={Object.values(item).join()} classItem={item} />);
  };
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <AppText role="heading" look="heading" style={styles.title}>
          {t('teacher.todayClasses')}
        </AppText>
        <StatusPill label={`${data?.total_classes ?? '--'} ${t('teacher.classes')}`} color={colors.success} />
      </View>
      {renderBody()}
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 10 },
  top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
  spinner: { padding: Spacing.md },
}));
