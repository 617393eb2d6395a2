import { isAxiosError, isCancel } from 'axios';
import { useRef, useState } from 'react';
import { useFormSheet } from '@/components/useFormSheet';
import { ExplainedError, extractApiErrorMessage, isNetworkError } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { ownedStore } from '@/core/session/ownedStore';
import type { ApiResponse } from '@/core/session/types';
import { useForgetDraft } from '@/core/session/useDraft';
import { monthKey, monthOf } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';

/** In what the reports differ that teachers write each month: about the discipline, and about the lessons of a subject. */
export type MonthlyReport<Catalogue, Draft, Entry> = {
  /** Where the drafts lie on the phone. */
  draftsKey: string;
  /** What there is to report on. */
  getCatalogue: () => Promise<Catalogue>;
  /** What the school was sent in a month, newest first. */
  getHistory: (month: string) => Promise<Entry[]>;
  /** What the school is to hold once the draft was sent. */
  toEntry: (draft: Draft) => Entry;
  submit: (entry: Entry) => Promise<ApiResponse>;
  /** Tells whether two entries of a day say the same. */
  valuesOf: (entry: Entry, catalogue: Catalogue | undefined) => string;
  /** What was sent shows also while the history cannot be loaded. */
  showsSentAtOnce: boolean;
};

type Drafts<Draft> = Record<string, Draft>;

/** By the drafts' key. They go on when their screen is left. */
const submissions = new Map<string, Promise<void>>();

/** Failed requests are told in the server's words; whatever else went wrong says that it is an error. */
const textOf = (error: unknown) => (isAxiosError(error) && extractApiErrorMessage(error)) || String(error);

/** A student's reports, month by month: a draft waits on the phone until the teacher sends it. */
export function useMonthlyReport<Catalogue, Draft, Entry extends { submit_date: string }>(
  report: MonthlyReport<Catalogue, Draft, Entry>,
  /** Nothing loads where it is not known whose report it is. */
  isKnown: boolean,
) {
  const { t } = useAppTranslation();
  const [month, setMonth] = useState(() => monthOf(new Date()));
  const key = monthKey(month);
  const shownKey = useRef(key);
  shownKey.current = key;
  const { isLoading: isSending, send } = useSending();
  const { isLoading: isOpening, send: sendForForm } = useSending();

  const [editedDraft, setEditedDraft] = useState<Draft>();
  const formKey = `${report.draftsKey}:${key}`;
  const editKey = `${formKey}:edit`;
  const forgetEdit = useForgetDraft(editKey);
  // A report that is on its way to the school must not hold the form of another open.
  const form = useFormSheet(editedDraft ? editKey : formKey, false);

  const readDrafts = async () => (await ownedStore.read<Drafts<Draft>>(report.draftsKey).catch(() => null)) ?? {};
  const drafts = useKeyedLoad(isKnown ? 'drafts' : null, readDrafts);
  const catalogue = useKeyedLoad(isKnown ? 'catalogue' : null, report.getCatalogue);
  const sentEntries = useRef<Record<string, Entry>>({});
  const history = useKeyedLoad(isKnown ? key : null, async (last: Entry[] = []) => {
    try {
      const entries = await report.getHistory(key);
      delete sentEntries.current[key];
      return entries;
    } catch (error) {
      const sent = sentEntries.current[key];
      if (!sent) throw error;
      return [sent, ...last.filter((entry) => entry !== sent)];
    }
  });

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

  const tellFailure = (error: unknown) => {
    // Nobody is told of an ended session's requests.
    if (!isCancel(error)) showAlert(t('common.error'), textOf(error));
  };

  const saveDraft = (draft: Draft) =>
    send(async () => {
      const addDraft = (last: Drafts<Draft> | null) => ({ ...last, [key]: draft });
      try {
        await ownedStore.change(report.draftsKey, addDraft);
      } catch (error) {
        return tellFailure(error);
      }
      drafts.change(addDraft);
      form.forget();
      // Those were changes to the draft before.
      forgetEdit();
      const text = t('academicReport.reportSavedLocally', 'Report saved locally. Please submit to send.');
      showAlert(t('common.success'), text);
    });

  /** Without an answer only the school's own list tells whether the report has arrived: sent again, it would be filed twice. */
  const hasArrived = async (sent: Entry) => {
    const entries = await report.getHistory(sent.submit_date.slice(0, 7)).catch((error) => {
      if (isCancel(error)) throw error;
      return [];
    });
    const valuesOf = (entry: Entry) => report.valuesOf(entry, catalogue.data);
    return entries.some(
      (entry) => String(entry.submit_date).startsWith(sent.submit_date) && valuesOf(entry) === valuesOf(sent),
    );
  };

  /** Gives what the school says about it. */
  const sendEntry = async (entry: Entry) => {
    try {
      const { success, message } = await report.submit(entry);
      if (success !== true) throw new ExplainedError(message || 'Submit failed');
      return message;
    } catch (error) {
      if (isNetworkError(error) && (await hasArrived(entry))) return;
      throw error;
    }
  };

  const refreshHistory = async () => {
    if (shownKey.current === key) await history.refresh();
  };

  const submitStoredDraft = async () => {
    const { [key]: draft } = await readDrafts();
    if (!draft) {
      await refreshHistory();
      return drafts.refresh();
    }
    const entry = report.toEntry(draft);
    let message: string | undefined;
    try {
      message = await sendEntry(entry);
    } catch (error) {
      return tellFailure(error);
    }
    // Whoever left the screen meanwhile may have come back and written another draft: that one stays.
    const dropDraft = (last: Drafts<Draft>) => {
      const { [key]: latest, ...others } = last;
      return JSON.stringify(latest) === JSON.stringify(draft) ? others : last;
    };
    await ownedStore.change<Drafts<Draft>>(report.draftsKey, (last) => dropDraft(last ?? {})).catch(() => undefined);
    if (report.showsSentAtOnce) sentEntries.current[key] = entry;
    await refreshHistory();
    drafts.change(dropDraft);
    const text = message || t('academicReport.reportSubmitted', 'Report submitted successfully.');
    showAlert(t('common.success'), text);
  };

  /** Whoever leaves and comes back while the draft is on its way finds it still there: it must not be sent again. */
  const submitDraft = () =>
    send(async () => {
      const submission = (submissions.get(report.draftsKey) ?? Promise.resolve()).then(submitStoredDraft);
      submissions.set(report.draftsKey, submission);
      await submission;
    });

  return {
    month,
    setMonth,
    catalogue,
    history: { ...history, reload: loadBoth('reload'), refresh: loadBoth('refresh') },
    draft: drafts.data?.[key],
    editedDraft,
    sheet: form.sheet,
    openForm,
    isOpening,
    isSending,
    saveDraft,
    submitDraft,
  };
}
