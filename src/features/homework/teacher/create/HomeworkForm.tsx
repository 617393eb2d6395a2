import { View } from 'react-native';
import type { ListLoad } from '@/components/LoadedList';
import { TextField } from '@/components/TextField';
import type { FieldInSight } from '@/components/useFieldInSight';
import type { ClassSummary } from '@/features/classes/classTypes';
import { toSubjectItems } from '@/features/exams/subjects/subjectItems';
import type { TeacherSubject } from '@/features/exams/subjects/subjectService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { HOMEWORK_VALIDATION, MAX_ATTACHMENTS_PER_HOMEWORK } from '../../homeworkRules';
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

/** Some schools have a subject of one name for each grade: its classes then say which one is meant. */
function subjectLabel(subject: TeacherSubject, all: TeacherSubject[]): string {
  if (all.filter(({ name }) => name === subject.name).length === 1) return subject.name;
  const classes = new Set(toSubjectItems([subject]).map(({ classLine }) => classLine));
  const places = [...classes].filter(Boolean).join(', ');
  return places ? `${subject.name} (${places})` : subject.name;
}

type HomeworkFormProps = {
  form: HomeworkFormState;
  subjects: ListLoad & { data?: TeacherSubject[] | null };
  classes: ListLoad & { data?: Pick<ClassSummary, 'id' | 'grade' | 'section'>[] };
  /**
   * For homework of whole days, which begins on this one at the earliest: neither the time of day nor the way to answer is
   * asked for.
   */
  firstDay?: Date;
  /** Where the keyboard may hide the text that is being written. */
  placeText?: FieldInSight;
};

export function HomeworkForm({ form, subjects, classes, firstDay, placeText }: HomeworkFormProps) {
  const { t } = useAppTranslation();
  const { draft, problems, change } = form;
  const isTimed = !firstDay;
  const place = placeText?.('description');
  const filesLabel = t('homework.form.attachments');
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
      <View {...place?.group}>
        <TextField
          label={t('homework.form.description')}
          placeholder={t('homework.form.descriptionPlaceholder')}
          value={draft.description}
          onChangeText={(description) => change({ description })}
          maxLength={HOMEWORK_VALIDATION.DESCRIPTION_MAX_LENGTH}
          multiline
          error={problems.description}
          {...place?.input}
        />
      </View>
      <PickerField
        label={t('homework.form.subject')}
        placeholder={t('homework.form.selectSubject')}
        load={subjects}
        options={(subjects.data ?? []).map((one, _index, all) => ({ label: subjectLabel(one, all), value: one.id }))}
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
      {isTimed ? (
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
      ) : null}
      <DatePickerField
        label={t('homework.form.startDate')}
        placeholder={t('homework.form.selectStartDate')}
        value={draft.start_date}
        minDate={firstDay}
        onDateChange={(start_date) => change({ start_date })}
        error={problems.start_date}
      />
      {isTimed ? (
        <TimePickerField
          label={t('homework.form.startTime')}
          placeholder={t('homework.form.selectStartTime')}
          value={draft.start_time}
          onTimeChange={(start_time) => change({ start_time })}
          error={problems.start_time}
        />
      ) : null}
      <DatePickerField
        label={t('homework.form.endDate')}
        placeholder={t('homework.form.selectEndDate')}
        value={draft.end_date}
        minDate={draft.start_date ? new Date(draft.start_date) : firstDay}
        onDateChange={(end_date) => change({ end_date })}
        error={problems.end_date ?? problems.dates}
      />
      {isTimed ? (
        <TimePickerField
          label={t('homework.form.endTime')}
          placeholder={t('homework.form.selectEndTime')}
          value={draft.end_time}
          onTimeChange={(end_time) => change({ end_time })}
          error={problems.end_time ?? problems.times}
        />
      ) : null}
      <FileUpload
        label={isTimed ? filesLabel : `${filesLabel} ${draft.attachments.length}/${MAX_ATTACHMENTS_PER_HOMEWORK}`}
        draftKey={form.draftKey}
        files={draft.attachments}
        onFilesChange={form.changeAttachments}
      />
    </>
  );
}
