import { useState } from 'react';
import { showProblems } from '@/components/showProblems';
import { stillOffered } from '@/core/session/stillHolds';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { DailyReportCategory, DailyReportRecipient, NewDailyReport, ReportDraft } from '../dailyReportTypes';
import type { ReportPortal } from '../reportPortals';

export type FormField = Exclude<keyof ReportDraft, 'begunAt'>;

const FIELDS: FormField[] = ['category', 'recipient', 'subject', 'message'];

const isFilled = (value: ReportDraft[FormField]) => (typeof value === 'string' ? !!value.trim() : !!value);

export function useNewReportForm(
  portal: ReportPortal,
  draftKey: string,
  recipients: DailyReportRecipient[] | undefined,
  onSubmit: (report: NewDailyReport, draft: ReportDraft) => void,
) {
  const { t } = useAppTranslation();
  const [kept, setForm] = useDraft<ReportDraft>(draftKey, { subject: '', message: '' });
  const values = recipients?.map(({ value }) => value);
  const isOffered = !!kept.recipient && stillOffered(kept.recipient.value, values) !== '';
  const form = { ...kept, recipient: isOffered ? kept.recipient : undefined };
  const [wrongFields, setWrongFields] = useState<FormField[]>([]);
  const [isChoosing, setIsChoosing] = useState(false);

  const change = (news: Partial<ReportDraft>) => setForm((last) => ({ begunAt: Date.now(), ...last, ...news }));
  const forgetError = (mended: FormField) => setWrongFields((last) => last.filter((field) => field !== mended));
  /** Spaces alone do not mend an empty text. */
  const write = (field: 'subject' | 'message') => (text: string) => {
    change({ [field]: text });
    if (text.trim()) forgetError(field);
  };

  const problemOf = (field: FormField) => t(`screens.dailyReportValidation.${field}Required`);

  const submit = () => {
    const missing = FIELDS.filter((field) => !isFilled(form[field]));
    if (portal.marksFields) setWrongFields(missing);
    const { category, recipient, subject, message } = form;
    if (!category || !recipient || missing.length > 0) {
      return portal.marksFields
        ? showProblems('screens.dailyReportValidation', missing.map(problemOf))
        : showAlert(t('common.error'), t('staff.dailyReport.fillRequiredFields'));
    }
    const texts = { subject: subject.trim(), message: message.trim() };
    onSubmit({ category, recipient: recipient.value, ...texts }, form);
  };

  return {
    form,
    errorOf: (field: FormField) => (wrongFields.includes(field) ? problemOf(field) : undefined),
    /** A tap on the chosen one takes the choice back. */
    toggleCategory(category: DailyReportCategory) {
      change({ category: category === form.category ? undefined : category });
      forgetError('category');
    },
    isChoosing,
    toggleRecipients: () => setIsChoosing((last) => !last),
    chooseRecipient(recipient: DailyReportRecipient) {
      change({ recipient });
      setIsChoosing(false);
      forgetError('recipient');
    },
    setSubject: write('subject'),
    setMessage: write('message'),
    submit,
  };
}
