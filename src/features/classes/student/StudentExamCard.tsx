import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, styleFactory, useTheme } from '@/theme';
import { ExamCard } from '../shared/ExamCard';
import type { StudentExam } from './studentTypes';

/** How the student did in one exam. */
export function StudentExamCard({ exam }: { exam: StudentExam }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const score = `${exam.total_score || '--'}/${exam.max_score || '--'} (${exam.percentage || '--'}%)`;
  const renderRank = (label: string, rank: string) => (
    <AppText look="detail">
      {label}: <AppText style={styles.rank}>#{rank}</AppText>
    </AppText>
  );
  return (
    <ExamCard name={exam.name} details={[`${t('rankings.score')}: ${score}`, exam.date]}>
      <View style={styles.ranks}>
        {renderRank(t('rankings.class'), exam.class_rank)}
        {renderRank(t('rankings.grade'), exam.grade_rank)}
      </View>
    </ExamCard>
  );
}

const createStyles = styleFactory((colors) => ({
  ranks: { alignItems: 'flex-end', gap: 2 },
  rank: { color: colors.textPrimary, fontFamily: FontFamily.bold },
}));
