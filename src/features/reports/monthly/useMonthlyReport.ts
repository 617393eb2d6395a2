import { isCancel } from 'axios';
import { useRef, useState } from 'react';
import { reasonOf } from '@/components/showFailure';
import { useFormSheet } from '@/components/useFormSheet';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ExplainedError } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { useSending } from '@/core/http/useSending';
import { ownedStore } from '@/core/session/ownedStore';
import { hasDraft, useForgetDraft } from '@/core/session/useDraft';
import { currentMonth, dayKey, type Month, monthKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ReportedStudent } from '../shared/MonthPage';
import { type Drafts, deliverDraft, type MonthlyReport, readDrafts } from './monthlyDrafts';

/** Schools file a report under the month of its day: one that is written in another carries the nearest day of its month. */
function dayInMonth(day: string, { year, month }: Month) {
  const [firstDay, lastDay] = [dayKey(new Date(year, month - 1, 1)), dayKey(new Date(year, month, 0))];
  if (day < firstDay) return firstDay;
  return day > lastDay ? lastDay : day;
}

/** A student's reports, month by month: a draft waits on the phone until the teacher sends it. */
export function useMonthlyReport<Catalogue, Draft, Entry extends { submit_date: string }>(
  report: MonthlyReport<Catalogue, Draft, Entry>,
  /** Nothing loads where it is not known whose report it is. */
  isKnown: boolean,
  /** As the route names the student: that may come from anybody, and counts only until the school does. */
  named: ReportedStudent,
) {
  const { t } = useAppTranslation();
  const [month, setMonth] = useState(currentMonth);
  const key = monthKey(month);
  const shownKey = useRef(key);
  shownKey.current = key;
  /** Names the month's form, and its report on the way to the school. */
  const place = `${report.draftsKey}/${key}`;
  const { isLoading: isSending, send } = useSending(place);
  const { isLoading: isSaving, send: save } = useSending();
  const { isLoading: isOpening, send: sendForForm } = useSending();

  const [editedDraft, setEditedDraft] = useState<Draft>();
  const editPlace = `${place}/edit`;
  const forgetEdit = useForgetDraft(editPlace);
  // A report that is on its way to the school must not hold the form of another open.
  const form = useFormSheet(editedDraft ? editPlace : place, false);

  const afterSending = useLoadAfterSending(report.draftsKey);
  const drafts = useKeyedLoad(isKnown ? 'drafts' : null, () => readDrafts(report), afterSending);
  const student = useKeyedLoad(isKnown ? 'student' : null, report.getStudent).data ?? named;
  const catalogue = useKeyedLoad(isKnown ? 'catalogue' : null, report.getCatalogue);
  const sentEntries = useRef<Record<string, Entry>>({});
  const getHistory = async (last: Entry[] = []) => {
    try {
      const entries = await report.getHistory(key);
      delete sentEntries.current[key];
      return entries;
    } catch (error) {
      const sent = sentEntries.current[key];
      if (!sent) throw error;
      return [sent, ...last.filter((entry) => entry !== sent)];
    }
  };
  const history = useKeyedLoad(isKnown ? key : null, getHistory, afterSending);

  const loadBoth = (kind: 'reload' | 'refresh') => async () => {
    await Promise.all([catalogue.refresh(), history[kind]()]);
  };

  /** Opens the form with what there is to report on by now, for a new draft or for changes to this one. */
  const openForm = (draft?: Draft) =>
    sendForForm(async () => {
      await catalogue.refresh();
      // Whoever has gone on to another month would write the draft into that one.
      if (shownKey.current !== key) return;
      setEditedDraft(draft);
      form.open();
    });

  const saveDraft = (draft: Draft) =>
    save(async () => {
      const addDraft = (last: Drafts<Draft> | null) => ({ ...last, [key]: draft });
      try {
        await ownedStore.change(report.draftsKey, addDraft);
      } catch (error) {
        return showAlert(t('common.error'), String(error));
      }
      drafts.change(addDraft);
      form.forget();
      // Those were changes to the draft before.
      forgetEdit();
      const text = t('academicReport.reportSavedLocally', 'Report saved locally. Please submit to send.');
      showAlert(t('common.success'), text);
    });

  const toEntry = (draft: Draft) => {
    const entry = report.toEntry(draft);
    return { ...entry, submit_date: dayInMonth(entry.submit_date, month) };
  };
  const nameIfLeft = useNameIfLeft();
  const submitDraft = async (draft: Draft) => {
    // Changes that were not saved would be out of reach once the report is at the school.
    if (hasDraft(editPlace)) return openForm(draft);
    return send(async () => {
      try {
        const answer = await deliverDraft({ ...report, toEntry }, key, draft, catalogue.data);
        if (!answer) return drafts.refresh();
        if (report.showsSentAtOnce) sentEntries.current[key] = toEntry(draft);
        const text = answer.message || t('academicReport.reportSubmitted', 'Report submitted successfully.');
        showAlert(t('common.success'), nameIfLeft(text, student.studentName));
      } catch (error) {
        // Nobody is told of an ended session's requests.
        if (isCancel(error)) return;
        const refusal = error instanceof ExplainedError && `Error: ${error.message || 'Submit failed'}`;
        const text = refusal || reasonOf(error) || t('reportCard.submitFailedMessage');
        showAlert(t('common.error'), nameIfLeft(text, student.studentName));
      }
    });
  };

  return {
    student,
    month,
    setMonth,
    catalogue,
    history: { ...history, reload: loadBoth('reload'), refresh: loadBoth('refresh') },
    draft: drafts.data?.[key],
    editedDraft,
    sheet: form.sheet,
    openForm,
    isOpening,
    isSaving,
    isSending,
    saveDraft,
    submitDraft,
  };
}
