import { useNavigation } from '@react-navigation/native';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { CommonColors, styleFactory, useTheme } from '@/theme';
import { ExamSheetContent } from '../ExamSheetContent';
import { examStatusColor } from '../examRules';
import type { ExamSubjectResult } from '../examTypes';
import { hasUnsent } from '../grading/gradeRules';
import { useTypedBySubject } from '../grading/useTypedGrades';
import { ScoreFigure } from '../ScoreFigure';
import { SubjectTop } from '../SubjectTop';
import { describeExam } from './describeExam';
import type { ExamFormProps } from './ExamDetailModal';
import { OwnSubjectPill } from './OwnSubjectPill';

const GREEN = examStatusColor('results');

const renderResult = ({ item }: { item: ExamSubjectResult }) => <ResultCard result={item} />;

/** How many have passed an exam whose results are out. */
export function ResultsForm({ portal, exam, onClose, leaveFor }: ExamFormProps) {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const [, changeTyped, forgetTyped] = useTypedBySubject(exam.id, exam.class_id);
  const load = useKeyedLoad(`${exam.id} of ${exam.class_id}`, async () => {
    const results = await portal.service.getExamResults(exam.id, exam.class_id);
    if (portal.isReadOnly) return results;
    // Nothing that was typed for it can be sent any more. Where the app has just started, the phone may still be looking
    // for it: then this is done upon what it finds.
    changeTyped((typed) => {
      if (Object.values(typed).some(hasUnsent)) showAlert(exam.title, t('screens.gradesTooLate'));
      return typed;
    });
    forgetTyped();
    return results;
  });
  const results = load.data ?? [];
  const ownSubject = results.find((result) => result.is_your_subject);
  const showDetails = () => {
    const report = { examId: exam.id, classId: exam.class_id, subjectId: ownSubject?.id };
    leaveFor(() => navigation.navigate('ExamResults', report));
  };
  return (
    <ExamSheetContent
      title={exam.title}
      details={[describeExam(exam)]}
      pills={<StatusPill label={t('screens.resultsReady')} color={GREEN} />}
      heading={t('screens.resultsBySubject')}
      load={load}
      subjects={results}
      renderSubject={renderResult}
      emptyText={t('exams.noResults')}
      footer={
        portal.isReadOnly ? null : (
          <Button
            label={t('screens.viewDetailedResults')}
            Icon={ChartColumn}
            color={CommonColors.utilityGreen}
            onPress={showDetails}
            disabled={!ownSubject}
          />
        )
      }
      onClose={onClose}
    />
  );
}

function ResultCard({ result }: { result: ExamSubjectResult }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={result.is_your_subject && styles.own}>
      <SubjectTop
        Icon={ChartColumn}
        color={GREEN}
        name={result.name}
        end={<ScoreFigure value={`${result.pass_percentage ?? 0}%`} label={t('screens.passRate')} />}
      >
        {result.marks ? <AppText look="detail">{`${result.marks} ${t('screens.marks')}`}</AppText> : null}
        {result.is_your_subject ? <OwnSubjectPill /> : null}
      </SubjectTop>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  own: { borderColor: GREEN, backgroundColor: colors.successBg },
}));
