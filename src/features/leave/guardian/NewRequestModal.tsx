import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { Button } from '@/components/Button';
import { StudentCard } from '@/components/StudentCard';
import type { StudentOption } from '@/components/studentOption';
import { TextField } from '@/components/TextField';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AttachmentField } from '../shared/AttachmentField';
import { countDays } from '../shared/countDays';
import { FormSection } from '../shared/FormSection';
import { LeaveLength } from '../shared/LeaveLength';
import { useFieldInView } from '../shared/useFieldInView';
import { GUARDIAN_LEAVE_TYPES } from './guardianLeave';
import type { StudentLeaveBalance } from './guardianLeaveService';
import { LeaveDays } from './LeaveDays';
import { LeaveTypeChoice } from './LeaveTypeChoice';
import { type RequestFormProps, useNewRequestModal } from './useNewRequestModal';

type NewRequestModalProps = RequestFormProps & {
  /** Of the child on the screen, whoever is ticked. */
  balance?: StudentLeaveBalance;
};

/** The form with which a guardian asks for leave, or changes a request that is still open. */
export function NewRequestModal({ balance, ...props }: NewRequestModalProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const { form, errors, ...request } = useNewRequestModal(props);
  const { scrollRef, onFieldLayout } = useFieldInView();
  const { edited, students } = props;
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
        onPress={() => request.toggleStudent(student.id)}
      />
    );
  };
  return (
    <BottomSheet isForm visible={props.visible} onClose={request.goBack}>
      <AppText role="heading" look="heading" style={styles.title}>
        {t(edited ? 'leaveRequest.editRequestTitle' : 'leaveRequest.newRequest')}
      </AppText>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={[styles.content, { paddingBottom }]}
      >
        <FormSection title={`${t('leaveRequest.selectStudent')}${count}`} error={errors.students}>
          {students.map(renderStudent)}
          {students.length === 0 ? <AppText look="body">{t('leaveRequest.noStudents')}</AppText> : null}
        </FormSection>
        <FormSection title={t('leaveRequest.leaveTypeLabel')}>
          <LeaveTypeChoice type={form.leave_type} onChoose={request.setLeaveType} />
        </FormSection>
        <FormSection title={t('leaveRequest.dateLabel')} error={errors.dates}>
          <LeaveDays
            start={form.start_date}
            end={form.end_date}
            isWrong={!!errors.dates}
            onStartSelect={request.selectStartDate}
            onEndSelect={request.selectEndDate}
          />
          {days ? <LeaveLength days={days} remaining={balance?.remaining} /> : null}
        </FormSection>
        <View onLayout={onFieldLayout}>
          <TextField
            label={t('leaveRequest.reasonLabel')}
            placeholder={t('leaveRequest.reasonPlaceholder')}
            value={form.reason}
            onChangeText={request.setReason}
            error={errors.reason}
            multiline
          />
        </View>
        {fileTexts ? (
          <FormSection title={t(fileTexts.titleKey)} hint={t(fileTexts.hintKey)} error={errors.attachment}>
            <AttachmentField
              file={form.attachment}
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
          </FormSection>
        ) : null}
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
            isBusy={request.isSending}
            onPress={request.submit}
            style={styles.button}
          />
        </View>
      </ScrollView>
    </BottomSheet>
  );
}

const createStyles = styleFactory((colors) => ({
  title: { padding: Spacing.md, paddingTop: Spacing.sm, borderBottomWidth: 1, borderBottomColor: colors.border },
  content: { gap: Spacing.lg, padding: Spacing.md },
  notice: { color: inkOf(colors.statsPendingText, colors) },
  note: { padding: 12, overflow: 'hidden', borderRadius: Radius.md, backgroundColor: `${colors.primary}15` },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
}));
