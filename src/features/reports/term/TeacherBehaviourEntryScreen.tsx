import { useCallback, useEffect, useState } from 'react';
import { SaveButton } from '@/components/SaveButton';
import { ExplainedError } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { look } from '@/core/http/look';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { numberOf } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { useTheme } from '@/theme';
import type { BehaviourForm } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { solidAccent } from '../shared/accents';
import { toDigits } from '../shared/gradeScale';
import { Loaded } from '../shared/Loaded';
import { PercentageForm } from '../shared/PercentageForm';
import { ReportScreen } from '../shared/ReportScreen';
import { reportCardService, type SentCriterion } from './reportCardService';
import { useAdminAlerts } from './useAdminAlerts';
import { useLoadForForm } from './useLoadForForm';
import { useSentVersions } from './useSentVersions';

const rowsOf = ({ sections }: BehaviourForm) => sections.flatMap(({ rows }) => rows);
/** The school takes a report as a whole: one percentage closes it. */
const isReported = (form: BehaviourForm) => rowsOf(form).some(({ percentage }) => percentage !== undefined);
const percentageOf = (criteria: SentCriterion[], id: RecordId) =>
  criteria.find(({ row_id }) => isSameId(row_id, id))?.percentage;

const holdsReport = (form: BehaviourForm, sent: SentCriterion[]) =>
  isReported(form) && rowsOf(form).every(({ id, percentage }) => percentage === percentageOf(sent, id));

/** The office may take its time to show what it was sent. */
const withSent = ({ sections, ...form }: BehaviourForm, criteria: SentCriterion[]): BehaviourForm => ({
  ...form,
  sections: sections.map(({ rows, ...section }) => ({
    ...section,
    rows: rows.map((row) => ({ ...row, percentage: percentageOf(criteria, row.id) ?? row.percentage })),
  })),
});

/** A teacher fills in how a student behaved in a term and sends it to the office. */
export function TeacherBehaviourEntryScreen({ route }: ScreenProps<ReportsParams, 'TeacherBehaviourEntry'>) {
  const { studentId = '', classId = '', termId = '', studentName, termLabel, accentColor } = route.params ?? {};
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const color = solidAccent(accentColor, '#3B82F6');
  const place = `behaviourReport/${classId}/${termId}/${studentId}`;
  const { isLoading: isSending, send } = useSending(place);
  const [texts, changeTexts, forget] = useDraft<Record<RecordId, string>>(place, {});
  const [sentCriteria, setSentCriteria] = useState<SentCriterion[]>([]);
  const { versions, ...sentVersions } = useSentVersions<SentCriterion[]>(place);

  const getForm = () => reportCardService.getBehaviourStudentDetail(classId, termId, studentId);
  const load = useKeyedLoad(studentId && classId && termId ? 'form' : null, getForm, useLoadForForm(place));
  const title = [load.data?.name || studentName, termLabel].filter(Boolean).join(' • ');
  const { tellSent, tellKept, tellNotSent } = useAdminAlerts(title);

  const isOwn = (form: BehaviourForm) => versions.some((criteria) => holdsReport(form, criteria));
  const isChanged = (form: BehaviourForm) =>
    rowsOf(form).some(({ id, percentage }) => texts[id] && numberOf(texts[id]) !== percentage);
  /** A report that the teacher has changed since it went out can still be sent. */
  const isFinal = (form: BehaviourForm) => isReported(form) && !(isOwn(form) && isChanged(form));
  const final = load.data && isFinal(load.data) ? load.data : undefined;
  const isTypedInVain = !!final && Object.keys(texts).length > 0;
  const isAnother = !!final && isChanged(final);
  useEffect(() => {
    if (isAnother) tellKept(t('reportCard.reportKept'), forget);
    else if (isTypedInVain) forget();
  }, [isTypedInVain, isAnother, forget, tellKept, t]);

  const submit = (criteria: SentCriterion[]) =>
    send(async () => {
      let another: BehaviourForm | undefined;
      try {
        const { message } = await deliver({
          key: place,
          async send() {
            // A colleague may have sent another one meanwhile.
            const latest = await look(getForm());
            if (latest && holdsReport(latest, criteria)) return { success: true };
            if (latest && isReported(latest) && !isOwn(latest)) {
              another = latest;
              throw new ExplainedError();
            }
            sentVersions.add(criteria);
            return reportCardService.submitBehaviourStudentReport(classId, termId, studentId, criteria);
          },
          // A new one takes the place of the teacher's earlier one: whether that has arrived does not matter.
          isDone: async () => holdsReport(await getForm(), criteria),
        });
        setSentCriteria(criteria);
        forget();
        sentVersions.forget();
        tellSent(message, 'reportCard.sendToAdminMessage');
      } catch (error) {
        const kept = another;
        if (kept && error instanceof ExplainedError) {
          load.change(() => kept);
          return tellKept(t('reportCard.reportKept'), forget, 'reportCard.submitFailedTitle');
        }
        tellNotSent(error);
        // The school may have another one: that is the one to see.
        if (error instanceof ExplainedError) void load.refresh();
      }
    });

  const typePercentage = useCallback(
    (id: RecordId, text: string) => changeTexts((last) => ({ ...last, [id]: toDigits(text) })),
    [changeTexts],
  );
  return (
    <ReportScreen title={title} ids={[studentId, classId, termId]}>
      <Loaded load={load} failedText={t('reportCard.behaviourLoadError')} color={colors.listIconTeal}>
        {(loaded) => {
          const form = withSent(loaded, sentCriteria);
          const isClosed = isFinal(form);
          const criteria = rowsOf(form).flatMap(({ id }) => {
            const percentage = numberOf(texts[id]);
            return percentage !== undefined && percentage <= 100 ? { row_id: id, percentage } : [];
          });
          const isComplete = criteria.length > 0 && criteria.length === rowsOf(form).length;
          return (
            <>
              <PercentageForm
                color={color}
                placeholder="—"
                grades="plain"
                columnTitle="%"
                isSending={isSending}
                sections={form.sections.map(({ title, rows }) => ({
                  title,
                  items: rows.map(({ id, label, percentage }) => ({
                    id,
                    label,
                    text: String((isClosed ? percentage : texts[id]) ?? ''),
                    isFixed: isClosed,
                    isNotSent: !isClosed && !!texts[id],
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
                  onPress={() => submit(criteria)}
                />
              )}
            </>
          );
        }}
      </Loaded>
    </ReportScreen>
  );
}
