import { SaveButton } from '@/components/SaveButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { useTheme } from '@/theme';
import type { ReportsParams } from '../routes';
import { accentOf, solidAccent } from '../shared/accents';
import { Loaded } from '../shared/Loaded';
import { PercentageForm } from '../shared/PercentageForm';
import { ReportScreen } from '../shared/ReportScreen';
import { isMarked, useTermMarks } from './useTermMarks';

/** A teacher enters a term's marks in a subject and sends them to the office. */
export function TeacherExamReportStudentsScreen({ route }: ScreenProps<ReportsParams, 'TeacherExamReportStudents'>) {
  const { subjectId, termId, subjectColor } = route.params ?? {};
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { title, load, students, typed, isSending, ...marks } = useTermMarks(route.params ?? {});
  const color = solidAccent(load.data?.subject?.icon_color, accentOf(subjectColor, '#2563EB'));
  return (
    <ReportScreen title={title} ids={[subjectId, termId]}>
      <Loaded load={load} failedText={t('reportCard.examMarksLoadError')} color={colors.listIconTeal}>
        {() => (
          <>
            <PercentageForm
              color={color}
              placeholder="—"
              grades="plain"
              columnTitle="%"
              isSending={isSending}
              sections={[
                {
                  title: t('reportCard.studentColumn'),
                  items: students.map((student) => ({
                    id: student.id,
                    label: student.name,
                    detail: `${t('reportCard.rollNo')}: ${student.roll_no}`,
                    text: String(student.mark_percentage ?? typed[student.id] ?? ''),
                    isFixed: isMarked(student),
                    isNotSent: !isMarked(student) && !!typed[student.id],
                  })),
                },
              ]}
              onChange={marks.typeMark}
            />
            {marks.canSend ? (
              <SaveButton
                label={t('reportCard.sendToAdmin')}
                color={color}
                loading={isSending}
                onPress={marks.askToSend}
              />
            ) : null}
          </>
        )}
      </Loaded>
    </ReportScreen>
  );
}
