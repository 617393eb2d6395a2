import School from 'lucide-react-native/icons/school';
import Trophy from 'lucide-react-native/icons/trophy';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import type { IconDrawing } from '@/components/IconDrawing';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { ExamCard } from '../shared/ExamCard';
import type { GuardianExamRanking, GuardianStudentRankings } from './profileAPI';

const IN_CLASS = '#F59E0B';
const IN_GRADE = '#8B5CF6';

/** Where the child stands in the class and in the grade, now and after each exam. */
export function RankingsTab({ rankings }: { rankings: GuardianStudentRankings }) {
  const { t, language } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { current_class_rank: classRank = 0, current_grade_rank: gradeRank = 0, exam_history: exams } = rankings;
  const hasRank = classRank > 0 || gradeRank > 0;
  if (!hasRank && exams.length === 0) {
    return <EmptyState message={t('profile.noRankingsData')} hint={t('profile.noRankingsDescription')} />;
  }

  const renderRank = (rank: number, label: string, color: string, Icon: IconDrawing) =>
    rank > 0 ? (
      <Card style={styles.card} accessible>
        <View style={[styles.disc, { backgroundColor: `${color}26` }]}>
          <Icon size={moderateScale(22)} color={color} />
        </View>
        <AppText style={styles.rank}>#{rank}</AppText>
        <AppText look="detail">{label}</AppText>
      </Card>
    ) : null;
  const renderExam = (exam: GuardianExamRanking, index: number) => (
    <ExamCard
      key={index}
      name={(language === 'mm' && exam.name_mm) || exam.name}
      details={[`${t('profile.score')}: ${exam.total_score || '--'}`]}
    >
      <View style={styles.ranks}>
        <StatusPill label={`#${exam.class_rank ?? ''}`} color={IN_CLASS} />
        <StatusPill label={`#${exam.grade_rank ?? ''}`} color={IN_GRADE} />
      </View>
    </ExamCard>
  );
  return (
    <>
      {hasRank ? (
        <View style={styles.cards}>
          {renderRank(classRank, t('profile.classRank'), IN_CLASS, Trophy)}
          {renderRank(gradeRank, t('profile.gradeRank'), IN_GRADE, School)}
        </View>
      ) : null}
      <AppText role="heading" look="heading">
        {t('profile.examHistory')}
      </AppText>
      {exams.length > 0 ? (
        exams.map(renderExam)
      ) : (
        <EmptyState message={t('rankings.noExamHistory')} hint={t('rankings.noExamRecords')} />
      )}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  cards: { flexDirection: 'row', gap: 12 },
  card: { flex: 1, alignItems: 'center', gap: Spacing.xs },
  disc: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  rank: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['2xl']) },
  ranks: { flexDirection: 'row', gap: Spacing.xs },
}));
