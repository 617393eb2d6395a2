import { useCallback, useRef } from 'react';
import { SaveButton } from '@/components/SaveButton';
import { isNetworkError } from '@/core/http/apiErrors';
import { confirm, dataOf, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { useTheme } from '@/theme';
import type { BehaviourCriterion } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { solidAccent } from '../shared/accents';
import { readPercentage, toDigits } from '../shared/gradeScale';
import { Loaded } from '../shared/Loaded';
import { PercentageForm } from '../shared/PercentageForm';
import { ReportScreen } from '../shared/ReportScreen';
import { type CriteriaBody, reportCardService } from './reportCardService';
import { tellNotSent, tellSent } from './sendToAdmin';

type BehaviourForm = { name?: string; sections: { title?: string; rows: BehaviourCriterion[] }[] };

const rowsOf = ({ sections }: BehaviourForm) => sections.flatMap(({ rows }) => rows);
/** The school takes a report as a whole: one percentage closes it. */
const isReported = (form: BehaviourForm) => rowsOf(form).some(({ percentage }) => percentage != null);
const holds = (form: BehaviourForm, criteria: CriteriaBody['criteria']) =>
  criteria.every(({ row_id, percentage }) =>
    rowsOf(form).some((row) => isSameId(row.id, row_id) && readPercentage(row.percentage) === percentage),
  );

/** A teacher fills in how a student behaved in a term and sends it to the office. */
export function TeacherBehaviourEntryScreen({ route }: ScreenProps<ReportsParams, 'TeacherBehaviourEntry'>) {
  const { studentId = '', classId = '', termId = '', studentName, termLabel, accentColor } = route.params ?? {};
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const color = solidAccent(accentColor, '#3B82F6');
  const { isLoading: isSending, send } = useSending();
  const draftKey = `behaviourReport/${classId}/${termId}/${studentId}`;
  const [texts, changeTexts, forget] = useDraft<Record<RecordId, string>>(draftKey, {});
  const sentForm = useRef<BehaviourForm>(undefined);

  const getForm = async (): Promise<BehaviourForm> => {
    const data = await dataOf(reportCardService.getBehaviourStudentDetail(classId, termId, studentId));
    if (!data.student) throw new Error('The answer names no student');
    const sections = listOf(data.criteria_sections).map(({ title, rows }) => ({ title, rows: listOf(rows) }));
    return { name: data.student.name, sections };
  };
  const load = useKeyedLoad(studentId && classId && termId ? 'form' : null, async () => {
    const form = await getForm();
    if (isReported(form)) forget();
    // The office may take its time to show what it was sent.
    return (!isReported(form) && sentForm.current) || form;
  });

  /** Shows the form closed, with what was sent. */
  const takeAsSent = ({ name, sections }: BehaviourForm, criteria: CriteriaBody['criteria']) => {
    const percentageOf = (id: RecordId) => criteria.find(({ row_id }) => row_id === id)?.percentage;
    const rowsAsSent = (rows: BehaviourCriterion[]) =>
      rows.map((row) => ({ ...row, percentage: percentageOf(row.id) }));
    const sent = { name, sections: sections.map(({ title, rows }) => ({ title, rows: rowsAsSent(rows) })) };
    sentForm.current = sent;
    load.change(() => sent);
    forget();
  };

  const submit = (form: BehaviourForm, criteria: CriteriaBody['criteria']) =>
    send(async () => {
      let message: string | undefined;
      try {
        const answer = confirm(
          reportCardService.submitBehaviourStudentReport(classId, termId, studentId, { criteria }),
        );
        ({ message } = await answer);
      } catch (error) {
        // Without an answer the form itself tells whether the school has the report.
        const held = isNetworkError(error) ? await getForm().catch(() => undefined) : undefined;
        if (!held || !holds(held, criteria)) return tellNotSent(error, t);
      }
      takeAsSent(form, criteria);
      tellSent(message, 'reportCard.sendToAdminMessage', t);
      await load.refresh();
    });

  const typePercentage = useCallback(
    (id: RecordId, text: string) => changeTexts((last) => ({ ...last, [id]: toDigits(text) })),
    [changeTexts],
  );
  return (
    <ReportScreen
      title={[load.data?.name || studentName, termLabel].filter(Boolean).join(' • ')}
      ids={[studentId, classId, termId]}
    >
      <Loaded load={load} failedText={t('reportCard.behaviourLoadError')} color={colors.listIconTeal}>
        {(form) => {
          const isClosed = isReported(form);
          const criteria = rowsOf(form).flatMap(({ id }) => {
            const percentage = readPercentage(texts[id]);
            return percentage !== null && percentage <= 100 ? { row_id: id, percentage } : [];
          });
          const isComplete = criteria.length > 0 && criteria.length === rowsOf(form).length;
          return (
            <>
              <PercentageForm
                color={color}
                placeholder="—"
                grades="plain"
                columnTitle="%"
                isFrozen={isSending}
                sections={form.sections.map(({ title, rows }) => ({
                  title: title ?? '',
                  items: rows.map(({ id, label, percentage }) => ({
                    id,
                    label: label ?? '',
                    text: String((isClosed ? percentage : texts[id]) ?? ''),
                    isFixed: isClosed,
                  })),
                }))}
                onChange={typePercentage}
              />
              {isClosed || form.sections.length === 0 ? null : (
                <SaveButton
                  label={t('reportCard.sendToAdmin')}
                  color={color}
                  loading={isSending}
                  disabled={!isComplete}
                  onPress={() => submit(form, criteria)}
                />
              )}
            </>
          );
        }}
      </Loaded>
    </ReportScreen>
  );
}
