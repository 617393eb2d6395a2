import Award from 'lucide-react-native/icons/award';
import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import type { IconDrawing } from '@/components/IconDrawing';
import { LoadedPage } from '@/components/LoadedPage';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { StudentExamCard } from './StudentExamCard';
import { studentService } from './studentService';
import type { StudentExam } from './studentTypes';
import { type StudentTabProps, useStudentTab } from './useStudentTab';

const renderExam = (exam: StudentExam, index: number) => <StudentExamCard key={index} exam={exam} />;

/** Where the student stands in the class and in the grade, now and after each exam. */
export function RankingsTab(props: StudentTabProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const load = useStudentTab(props, studentService.getStudentRankings);

  const renderRank = (Icon: IconDrawing, color: string, label: string, rank: string, total?: number) => {
    return (
      <View style={styles.half} accessible>
        <View style={[styles.ring, { borderColor: color }]}>
          <Icon size={moderateScale(20)} color={color} />
        </View>
        <AppText style={styles.rank}>#{rank === '0' ? '-' : rank || '-'}</AppText>
        <AppText look="detail">{label}</AppText>
        {total ? (
          <AppText look="detail">
            {t('rankings.of')} {total}
          </AppText>
        ) : null}
      </View>
    );
  };
  return (
    <LoadedPage load={load}>
      {({ current_rankings: current, exam_history: exams }) => {
        if (!current) return <EmptyState message={t('common.noData')} />;
        const { class_rank: inClass, grade_rank: inGrade } = current;
        return (
          <>
            <Card style={styles.card}>
              {renderRank(Award, '#F59E0B', t('rankings.classRank'), inClass, current.total_students_in_class)}
              <View style={styles.divider} />
              {renderRank(Star, '#8B5CF6', t('rankings.gradeRank'), inGrade, current.total_students_in_grade)}
            </Card>
            <AppText role="heading" look="heading">
              {t('rankings.examHistory')}
            </AppText>
            {exams.length > 0 ? (
              exams.map(renderExam)
            ) : (
              <EmptyState
                icon={<Award size={moderateScale(40)} color={colors.textTertiary} />}
                message={t('rankings.noExamHistory')}
                hint={t('rankings.noExamRecords')}
              />
            )}
          </>
        );
      }}
    </LoadedPage>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', paddingHorizontal: 0 },
  half: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: Spacing.sm },
  ring: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
  },
  rank: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['2xl']) },
  divider: { width: 1, backgroundColor: colors.divider },
}));
