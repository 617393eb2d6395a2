import { useEffect, useState } from 'react';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useFormSheet } from '@/components/useFormSheet';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { currentMonth, monthKey } from '@/dates/calendar';
import { monthTitle } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { ReportsParams } from '../routes';
import { solidAccent } from '../shared/accents';
import { GradePill } from '../shared/GradePill';
import { getGrade } from '../shared/gradeScale';
import { MonthPage } from '../shared/MonthPage';
import { ReportSheet } from '../shared/ReportSheet';
import { ResultRow } from '../shared/ResultRow';
import { reportDate } from '../shared/reportDates';
import { StudentCardForm } from './StudentCardForm';
import {
  averageOf,
  REPORT_CARD_SUBJECTS,
  type StudentCard,
  studentCards,
  subscribeReportCardStore,
} from './studentCards';

/** A teacher's own notes on a student's month. They stay on the phone. */
export function StudentReportCardScreen({ route }: ScreenProps<ReportsParams, 'StudentReportCard'>) {
  const { studentId = '', accentColor, ...student } = route.params ?? {};
  const { t } = useAppTranslation();
  const color = solidAccent(accentColor, '#F59E0B');
  const [month, setMonth] = useState(currentMonth);
  const key = monthKey(month);
  const { isLoading: isSaving, send } = useSending();
  const form = useFormSheet(`studentReportCard/${studentId}/${key}`, isSaving);
  const load = useKeyedLoad(key, async () => {
    const card = await studentCards.read(studentId, key);
    return card ? [card] : [];
  });
  const { loadQuietly } = load;
  useEffect(() => subscribeReportCardStore(loadQuietly), [loadQuietly]);

  const save = (card: StudentCard) =>
    send(async () => {
      try {
        await studentCards.write(studentId, key, card);
      } catch (error) {
        return showAlert(t('common.error'), String(error));
      }
      form.forget();
      showAlert(t('common.success'), t('academicReport.savedOnPhone'));
    });

  const renderCard = ({ scores, attendancePercentage, comment }: StudentCard) => {
    const average = averageOf(scores.map(({ percentage }) => percentage));
    const results: { label: string; percentage?: number; written?: string }[] = REPORT_CARD_SUBJECTS.map((id) => ({
      label: t(`studentReportCard.subjects.${id}`),
      percentage: scores.find(({ subjectId }) => subjectId === id)?.percentage,
    }));
    results.push({ label: t('studentReportCard.average'), percentage: Number(average), written: average });
    if (attendancePercentage !== undefined) {
      results.push({ label: t('studentReportCard.attendance'), percentage: attendancePercentage });
    }
    return (
      <Card>
        {results.map(({ label, percentage, written = percentage }, index) => (
          <ResultRow
            key={label}
            label={label}
            percentage={written === undefined ? '—' : `${written}%`}
            isFirst={index === 0}
          >
            <GradePill {...getGrade(percentage)} isFilled isBareWhenEmpty />
          </ResultRow>
        ))}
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
      onAdd={form.open}
    >
      <ReportSheet {...form.sheet} title={`${t('studentReportCard.editorTitle')} · ${monthTitle(month, t)}`}>
        <StudentCardForm
          color={color}
          card={load.data?.[0]}
          draftKey={form.sheet.draftKey}
          isSaving={isSaving}
          onSave={save}
        />
      </ReportSheet>
    </MonthPage>
  );
}
