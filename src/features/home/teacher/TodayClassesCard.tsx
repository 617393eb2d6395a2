import { LoadedCard } from '@/components/LoadedCard';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { ClassCard } from './ClassCard';
import type { TodayClassesData } from './teacherService';

/** The teacher's lessons of today, in the order in which the school sends them. */
export function TodayClassesCard({ load }: { load: KeyedLoad<TodayClassesData> }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <LoadedCard
      title={t('teacher.todayClasses')}
      count={{
        label: `${load.data?.total_classes ?? load.data?.classes.length ?? '--'} ${t('teacher.classes')}`,
        color: colors.success,
      }}
      load={load}
      rows={load.data?.classes}
      renderRow={(item, position) => <ClassCard key={`${position} ${item.period_id}`} classItem={item} />}
      emptyText={t('teacher.noClassesToday')}
    />
  );
}
