import { TextField } from '@/components/TextField';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import type { ClassSummary } from '@/features/classes/classTypes';
import type { TeacherSubject } from '@/features/exams/subjects/subjectService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { HOMEWORK_VALIDATION } from '../../homeworkRules';
import { DatePickerField } from './DatePickerField';
import { FileUpload } from './FileUpload';
import { PickerField } from './PickerField';
import { TimePickerField } from './TimePickerField';
import type { HomeworkFormState } from './useHomeworkForm';

/** "5 A (Grade 5)". The word is English in every language, and some schools have it in the name already. */
export function classLabel({ grade, section }: Partial<ClassSummary>): string {
  const name = [grade, section].filter(Boolean).join(' ');
  if (!grade) return name;
  return `${name} (${/^grade\b/i.test(grade) ? grade : `Grade ${grade}`})`;
}

type HomeworkFormProps = {
  form: HomeworkFormState;
  subjects: KeyedLoad<TeacherSubject[] | null>;
  classes: KeyedLoad<ClassSummary[]>;
};

export function HomeworkForm({ form, subjects, classes }: HomeworkFormProps) {
  const { t } = useAppTranslation();
  const { draft, problems, change } = form;
  return (
    <>
      <TextField
        label={t('homework.form.title')}
        isRequired
        placeholder={t('homework.form.titlePlaceholder')}
        value={draft.title}
        onChangeText={(title) => change({ title })}
        maxLength={HOMEWORK_VALIDATION.TITLE_MAX_LENGTH}
        error={problems.title}
      />
      <TextField
        label={t('homework.form.description')}
        placeholder={t('homework.form.descriptionPlaceholder')}
        value={draft.description}
        onChangeText={(description) => change({ description })}
        maxLength={HOMEWORK_VALIDATION.DESCRIPTION_MAX_LENGTH}
        multiline
        error={problems.description}
      />
      <PickerField
        label={t('homework.form.subject')}
        placeholder={t('homework.form.selectSubject')}
        load={subjects}
        options={(subjects.data ?? []).map(({ id, name }) => ({ label: name, value: id }))}
        value={draft.subject_id}
        onValueChange={(subject_id) => change({ subject_id })}
        error={problems.subject_id}
      />
      <PickerField
        label={t('homework.form.class')}
        placeholder={t('homework.form.selectClass')}
        load={classes}
        options={(classes.data ?? []).map((one) => ({ label: classLabel(one), value: one.id }))}
        value={draft.class_id}
        onValueChange={(class_id) => change({ class_id })}
        error={problems.class_id}
      />
      <PickerField
        label={t('homework.form.onlineAnswer')}
        placeholder={t('homework.form.selectOnlineAnswer')}
        options={[
          { label: t('homework.form.onlineAnswerYes'), value: true },
          { label: t('homework.form.onlineAnswerNo'), value: false },
        ]}
        value={draft.online_answer}
        onValueChange={(online_answer) => change({ online_answer })}
      />
      <DatePickerField
        label={t('homework.form.startDate')}
        placeholder={t('homework.form.selectStartDate')}
        value={draft.start_date}
        onDateChange={(start_date) => change({ start_date })}
        error={problems.start_date}
      />
      <TimePickerField
        label={t('homework.form.startTime')}
        placeholder={t('homework.form.selectStartTime')}
        value={draft.start_time}
        onTimeChange={(start_time) => change({ start_time })}
        error={problems.start_time}
      />
      <DatePickerField
        label={t('homework.form.endDate')}
        placeholder={t('homework.form.selectEndDate')}
        value={draft.end_date}
        minDate={draft.start_date ? new Date(draft.start_date) : undefined}
        onDateChange={(end_date) => change({ end_date })}
        error={problems.end_date ?? problems.dates}
      />
      <TimePickerField
        label={t('homework.form.endTime')}
        placeholder={t('homework.form.selectEndTime')}
        value={draft.end_time}
        onTimeChange={(end_time) => change({ end_time })}
        error={problems.end_time ?? problems.times}
      />
      <FileUpload files={draft.attachments} onFilesChange={form.changeAttachments} />
    </>
  );
}
