import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { GradingPill } from './GradingPill';
import { type GuardianTab, isGuardianTab, writeCardDate } from './guardianExamRules';
import type { GuardianExam } from './guardianExamTypes';

const STATUS_COLORS: Record<GuardianTab, string> = { upcoming: '#F44336', completed: '#2196F3', results: '#4CAF50' };

type ExamCardProps = { exam: GuardianExam; onPress: (exam: GuardianExam) => void };

/** A child's exam: when and where it is, and once the results are out how it went. */
export const ExamCard = memo(function ExamCard({ exam, onPress }: ExamCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { status, obtained_marks: obtained, grade, rank } = exam;

  const renderResult = (label: string, value: string, color: string) => (
    <View style={[styles.result, { backgroundColor: `${color}15` }]} accessible>
      <AppText look="detail">{label}</AppText>
      <AppText {...fittingLine} style={[styles.value, { color: inkOf(color, colors) }]}>
        {value}
      </AppText>
    </View>
  );
  const renderFact = (label: string, value: string) => (
    <View style={styles.fact} accessible>
      <AppText look="detail" style={styles.factLabel}>
        {label}
      </AppText>
      <AppText look="label">{value}</AppText>
    </View>
  );
  return (
    <Card onPress={() => onPress(exam)} style={styles.card}>
      <View style={styles.pills}>
        <StatusPill label={exam.type || 'Exam'} color="#FF9800" />
        {isGuardianTab(status) ? (
          <StatusPill label={t(`exams.${status}`)} color={STATUS_COLORS[status]} />
        ) : (
          <StatusPill label="Pending" color="#9E9E9E" />
        )}
        <GradingPill isAutoGraded={exam.is_auto_graded} />
      </View>
      <View style={styles.texts}>
        <AppText look="heading">{exam.title || 'Exam'}</AppText>
        <AppText look="body">{exam.subject || '--'}</AppText>
      </View>
      {status === 'results' ? (
        <View style={styles.results}>
          {obtained === undefined
            ? null
            : renderResult(t('rankings.score'), `${obtained}/${exam.total_marks ?? 0}`, colors.primary)}
          {grade ? renderResult('Grade', grade, '#4CAF50') : null}
          {rank ? renderResult('Rank', `#${rank}`, '#F59E0B') : null}
        </View>
      ) : null}
      <View style={styles.facts}>
        {renderFact(t('exams.date'), writeCardDate(exam.date))}
        {renderFact(t('exams.time'), exam.start_time || '--')}
        {renderFact(t('exams.room'), exam.room || '--')}
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  texts: { gap: 2 },
  results: { flexDirection: 'row', gap: Spacing.sm },
  // A total takes more room than a grade.
  result: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 'auto',
    alignItems: 'center',
    gap: 2,
    padding: Spacing.sm,
    borderRadius: Radius.md,
  },
  value: { fontFamily: FontFamily.bold, fontSize: moderateScale(16) },
  facts: {
    flexDirection: 'row',
    gap: Spacing.sm,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  fact: { flex: 1, gap: 2 },
  factLabel: { textTransform: 'uppercase' },
}));
