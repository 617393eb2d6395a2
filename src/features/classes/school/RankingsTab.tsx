import ChartColumn from 'lucide-react-native/icons/chart-column';
import { LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import { ExamPicker } from './ExamPicker';
import { RankingCard } from './RankingCard';
import type { useClassRankings } from './useClassRankings';

type RankingsTabProps = {
  rankings: ReturnType<typeof useClassRankings>;
  /** Colour of the class. */
  color: string;
};

/** Who stands where after an exam. */
export function RankingsTab({ rankings, color }: RankingsTabProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <LoadedList
      load={rankings.load}
      data={rankings.rows}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <RankingCard ranking={item} color={color} />}
      ListHeaderComponent={rankings.exams.length > 0 ? <ExamPicker rankings={rankings} /> : null}
      emptyText={t('classDetail.noRankings')}
      emptyIcon={<ChartColumn size={moderateScale(40)} color={colors.textTertiary} />}
    />
  );
}
