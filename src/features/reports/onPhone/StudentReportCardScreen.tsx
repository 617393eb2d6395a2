import { useState } from 'react';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { monthKey, monthOf } from '@/dates/calendar';
import { monthTitle } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/navigation/defineRoutes';
import { showAlert } from '@/platform/alert';
import type { ReportsParams } from '../routes';
import { solidAccent } from '../shared/accents';
import { GradePill } from '../shared/GradePill';
import { getGrade } from '../shared/gradeScale';
import { MonthPage } from '../shared/MonthPage';
import { ReportSheet } from '../shared/ReportSheet';
import { ResultRow } from '../shared/ResultRow';
import { reportDate } from '../shared/reportDates';
import { StudentCardForm } from './StudentCardForm';
import { averageOf, REPORT_CARD_SUBJECTS, type StudentCard, studentCards } from './studentCards';

/** A teacher's own notes on a student's month. They stay on the phone. */
export function StudentReportCardScreen({ route }: ScreenProps<ReportsParams, 'StudentReportCard'>) {
  const { studentId = '', accentColor, ...student } = route.params ?? {};
  const { t } = useAppTranslation();
  const color = solidAccent(accentColor, '#F59E0B');
  const [month, setMonth] = useState(() => monthOf(new Date()));
  const [form, setForm] = useState({ number: 0, isOpen: false });
  const key = monthKey(month);
  const load = useKeyedLoad(key, async () => {
    const card = await studentCards.read(studentId, key);
    return card ? [card] : [];
  });

  const close = () => setForm((last) => ({ ...last, isOpen: false }));
  const save = async (card: StudentCard) => {
    try {
      await studentCards.write(studentId, key, card);
    } catch (error) {
      return showAlert(t('common.error'), String(error));
    }
    load.change(() => [card]);
    close();
    showAlert(t('common.success'), t('academicReport.savedOnPhone'));
  };

  const renderResult = (label: string, percentage: number | undefined, written?: string) => (
    <ResultRow
      key={label}
      label={label}
      percentage={percentage === undefined ? '—' : `${written ?? Math.round(percentage)}%`}
    >
      <GradePill {...getGrade(percentage)} isFilled isBareWhenEmpty />
    </ResultRow>
  );
  const renderCard = ({ scores, attendancePercentage, comment }: StudentCard) => {
    const average = averageOf(scores.map(({ percentage }) => percentage));
    return (
      <Card>
        {REPORT_CARD_SUBJECTS.map((id) =>
          renderResult(
            t(`studentReportCard.subjects.${id}`),
            scores.find(({ subjectId }) => subjectId === id)?.percentage,
          ),
        )}
        {renderResult(t('studentReportCard.average'), Number(average), average)}
        {attendancePercentage === undefined
          ? null
          : renderResult(t('studentReportCard.attendance'), attendancePercentage)}
        {comment ? <AppText look="body">{`${t('studentReportCard.commentLabel')}: ${comment}`}</AppText> : null}
        <AppText look="detail">{reportDate(null, month)}</AppText>
      </Card>
    );
  };
  return (
    <MonthPage
      title={t('studentReportCard.title')}
      color={color}
      ids={[studentId]}
      student={student}
      month={month}
      onMonthChange={setMonth}
      load={load}
      renderEntry={renderCard}
      emptyText={t('studentReportCard.noHistoryForMonth')}
      addLabel={t('studentReportCard.fabOpenEditor')}
      onAdd={() => setForm(({ number }) => ({ number: number + 1, isOpen: true }))}
    >
      <ReportSheet
        visible={form.isOpen}
        title={`${t('studentReportCard.editorTitle')} · ${monthTitle(month, t)}`}
        onClose={close}
      >
        <StudentCardForm key={form.number} color={color} card={load.data?.[0]} onSave={save} />
      </ReportSheet>
    </MonthPage>
  );
}
