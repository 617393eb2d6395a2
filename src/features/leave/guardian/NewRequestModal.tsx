import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { FailedLoad } from '@/components/FailedLoad';
import { FormField } from '@/components/FormField';
import { StudentCard } from '@/components/StudentCard';
import type { StudentOption } from '@/components/studentOption';
import { useStudentContext } from '@/core/account/StudentContext';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Radius, styleFactory, useTheme } from '@/theme';
import { AttachmentField } from '../shared/AttachmentField';
import { countDays } from '../shared/countDays';
import { LeaveForm } from '../shared/LeaveForm';
import { LeaveLength } from '../shared/LeaveLength';
import { GUARDIAN_LEAVE_TYPES } from './guardianLeave';
import { LeaveDays } from './LeaveDays';
import { LeaveTypeChoice } from './LeaveTypeChoice';
import { type RequestFormProps, useNewRequestModal } from './useNewRequestModal';

type NewRequestModalProps = RequestFormProps & {
  /** How many days the child on the screen has left, whoever is ticked. */
  remainingDays?: number;
};

/** The form with which a guardian asks for leave, or changes a request that is still open. */
export function NewRequestModal({ remainingDays, ...props }: NewRequestModalProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { form, errors, students, ...request } = useNewRequestModal(props);
  const { edited } = props;
  const { hasNoStudents, refreshSelectedStudent } = useStudentContext();
  const days = countDays(form.start_date, form.end_date);
  const { file: fileTexts } = GUARDIAN_LEAVE_TYPES[form.leave_type];
  const count = edited ? '' : ` (${request.studentIds.length} ${t('leaveRequest.selected')})`;

  const renderStudent = (student: StudentOption) => {
    const isTicked = request.studentIds.includes(student.id);
    return (
      <StudentCard
        key={student.id}
        student={{ ...student, isSelected: isTicked }}
        detail={student.grade}
        isOneOfSeveral={!edited}
        role="checkbox"
        aria-checked={isTicked}
        aria-label={`${student.name} ${isTicked ? 'selected' : 'not selected'}`}
        disabled={!!edited}
        onPress={() => request.toggleStudent(student.id)}
      />
    );
  };
  return (
    <LeaveForm
      visible={props.visible}
      isSending={request.isSending}
      onClose={props.onClose}
      title={t(edited ? 'leaveRequest.editRequestTitle' : 'leaveRequest.newRequest')}
      reason={{
        label: t('leaveRequest.reasonLabel'),
        placeholder: t('leaveRequest.reasonPlaceholder'),
        value: form.reason,
        onChangeText: request.setReason,
        error: errors.reason,
      }}
      file={
        fileTexts ? (
          <FormField label={t(fileTexts.titleKey)} error={errors.attachment}>
            <AppText look="detail">{t(fileTexts.hintKey)}</AppText>
            <AttachmentField
              file={form.attachment}
              isComing={request.isPictureComing}
              pickLabel={t('leaveRequest.attachFile')}
              onPick={request.pickAttachment}
              removeLabel="Remove attachment"
              onRemove={request.removeAttachment}
            />
            {form.attachment && request.studentIds.length > 1 ? (
              <AppText look="body" aria-live="polite" style={styles.notice}>
                {t('leaveRequest.attachmentNotSent')}
              </AppText>
            ) : null}
          </FormField>
        ) : null
      }
      footer={
        <>
          <AppText look="body" style={styles.note}>
            {t('leaveRequest.infoMessage')}
          </AppText>
          <View style={styles.buttons}>
            <Button
              variant="outlined"
              label={t('leaveRequest.cancelButton')}
              disabled={request.isSending}
              onPress={request.cancel}
              style={styles.button}
            />
            <Button
              label={t(edited ? 'leaveRequest.editButton' : 'leaveRequest.submitButton')}
              isBusy={request.isSending || request.isPictureComing}
              onPress={request.submit}
              style={styles.button}
            />
          </View>
        </>
      }
    >
      <FormField label={`${t('leaveRequest.selectStudent')}${count}`} error={errors.students}>
        {students.map(renderStudent)}
        {hasNoStudents ? <AppText look="body">{t('leaveRequest.noStudents')}</AppText> : null}
        {students.length === 0 && !hasNoStudents ? <FailedLoad isSmall onRetry={refreshSelectedStudent} /> : null}
      </FormField>
      <FormField label={t('leaveRequest.leaveTypeLabel')}>
        <LeaveTypeChoice type={form.leave_type} onChoose={request.setLeaveType} />
      </FormField>
      <FormField label={t('leaveRequest.dateLabel')} error={errors.dates}>
        <LeaveDays
          start={form.start_date}
          end={form.end_date}
          isWrong={!!errors.dates}
          onStartSelect={request.selectStartDate}
          onEndSelect={request.selectEndDate}
        />
        {days ? <LeaveLength days={days} remaining={remainingDays} /> : null}
      </FormField>
    </LeaveForm>
  );
}

const createStyles = styleFactory((colors) => ({
  notice: { color: inkOf(colors.statsPendingText, colors) },
  note: { padding: 12, overflow: 'hidden', borderRadius: Radius.md, backgroundColor: `${colors.primary}15` },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
}));
