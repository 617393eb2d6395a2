import type { ReactElement } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import type { Month } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { Loaded } from '../shared/Loaded';
import { MonthPage, type ReportedStudent } from '../shared/MonthPage';
import { areKnown } from '../shared/ReportScreen';
import { ReportSheet } from '../shared/ReportSheet';
import type { MonthlyReport } from './monthlyDrafts';
import { useMonthlyReport } from './useMonthlyReport';

export type MonthlyFormProps<Catalogue, Draft> = {
  color: string;
  catalogue: Catalogue;
  /** For its `useDraft`. */
  draftKey: string;
  /** What the form opens with; blank without it. */
  editedDraft?: Draft;
  isSaving: boolean;
  onSave: (draft: Draft) => void;
};

type MonthlyReportPageProps<Catalogue, Draft, Entry> = {
  title: string;
  color: string;
  ids: unknown[];
  student: ReportedStudent;
  hasAvatar?: boolean;
  report: MonthlyReport<Catalogue, Draft, Entry>;
  addLabel: string;
  formTitle: string;
  /** Nothing where none of the draft is to be seen. */
  renderDraft: (draft: Draft, catalogue: Catalogue | undefined, month: Month) => ReactElement | null;
  renderEntry: (entry: Entry, catalogue: Catalogue | undefined, month: Month) => ReactElement;
  renderForm: (form: MonthlyFormProps<Catalogue, Draft>) => ReactElement;
};

/** A teacher writes a student's month, keeps it as a draft and sends it off. */
export function MonthlyReportPage<Catalogue, Draft, Entry extends { submit_date: string }>(
  props: MonthlyReportPageProps<Catalogue, Draft, Entry>,
) {
  const { color, report, addLabel, formTitle, renderDraft, renderEntry, renderForm, ...page } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { student, month, catalogue, draft, sheet, isSending, ...monthly } = useMonthlyReport(
    report,
    areKnown(props.ids),
    props.student,
  );

  const draftContent = draft && renderDraft(draft, catalogue.data, month);
  const draftCard = draftContent ? (
    <Card style={styles.card}>
      <AppText look="label">{t('academicReport.pendingLocalCard', 'Pending Report (Local)')}</AppText>
      {draftContent}
      <View style={styles.buttons}>
        <Button
          label={t('common.edit')}
          variant="outlined"
          isBusy={monthly.isOpening}
          color={color}
          onPress={() => monthly.openForm(draft)}
          style={styles.button}
        />
        <Button
          label={t('academicReport.submit', 'Submit')}
          color={color}
          isBusy={isSending}
          onPress={() => monthly.submitDraft(draft)}
          style={styles.button}
        />
      </View>
    </Card>
  ) : null;
  const renderEntryCard = (entry: Entry, place: number) => (
    <Card style={styles.card}>
      <AppText look="label">{`${t('academicReport.submittedHistoryCard', 'Submitted History')} #${place + 1}`}</AppText>
      {renderEntry(entry, catalogue.data, month)}
    </Card>
  );
  return (
    <MonthPage
      {...page}
      student={student}
      color={color}
      month={month}
      onMonthChange={monthly.setMonth}
      load={monthly.history}
      renderEntry={renderEntryCard}
      emptyText={t('academicReport.noHistoryForMonth')}
      draftCard={draftCard}
      addLabel={addLabel}
      isAdding={monthly.isOpening}
      onAdd={() => monthly.openForm()}
    >
      <ReportSheet {...sheet} title={formTitle}>
        <Loaded load={catalogue} color={color}>
          {(data) => (
            <View style={styles.form}>
              {renderForm({
                color,
                catalogue: data,
                draftKey: sheet.draftKey,
                editedDraft: monthly.editedDraft,
                isSaving: monthly.isSaving,
                onSave: monthly.saveDraft,
              })}
            </View>
          )}
        </Loaded>
      </ReportSheet>
    </MonthPage>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  form: { flex: 1, paddingTop: Spacing.xs },
}));
