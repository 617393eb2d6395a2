import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { Button } from '@/components/Button';
import { TextField } from '@/components/TextField';
import { formatDateMedium } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';
import { AttachmentField } from '../shared/AttachmentField';
import { CloseButton } from '../shared/CloseButton';
import { countDays } from '../shared/countDays';
import { FormSection } from '../shared/FormSection';
import { LeaveLength } from '../shared/LeaveLength';
import { useFieldInView } from '../shared/useFieldInView';
import { DayCalendar } from './DayCalendar';
import { FieldButton } from './FieldButton';
import { leaveTypeSupportsAttachment } from './leaveApplication';
import { OWN_LEAVE_TYPES, type OwnLeaveApplication } from './ownLeaveTypes';
import { TypeChoice } from './TypeChoice';
import { useApplyLeaveForm } from './useApplyLeaveForm';

type ApplyLeaveProps = {
  isSending: boolean;
  onClose: () => void;
  onSubmit: (application: OwnLeaveApplication) => void;
};

/** Teachers and office staff ask for leave. Whatever closes the form empties it. */
export const ApplyLeaveModal = ({ visible, ...props }: ApplyLeaveProps & { visible: boolean }) => (
  <BottomSheet isForm visible={visible} onClose={props.onClose}>
    <ApplyLeaveForm {...props} />
  </BottomSheet>
);

function ApplyLeaveForm({ isSending, onClose, onSubmit }: ApplyLeaveProps) {
  const { t } = useAppTranslation();
  const paddingBottom = useSheetClearance();
  const { form, errors, openField, ...actions } = useApplyLeaveForm(onSubmit);
  const { scrollRef, onFieldLayout } = useFieldInView();
  const days = countDays(form.startDate, form.endDate);
  const textOf = (key?: string) => key && t(key);

  const renderDay = (field: 'startDate' | 'endDate') => (
    <>
      <FormSection title={`${t(`leave.${field}`)} *`} error={textOf(errors[field])}>
        <FieldButton
          label={t(`leave.${field}`)}
          Icon={CalendarDays}
          value={formatDateMedium(form[field])}
          placeholder={t('leave.selectDate')}
          isOpen={openField === field}
          isWrong={!!errors[field]}
          onPress={() => actions.openCalendar(field)}
        />
      </FormSection>
      {openField === field ? (
        <DayCalendar
          month={actions.month}
          onMonthChange={actions.showMonth}
          selected={form[field]}
          onDayPress={actions.chooseDay[field]}
        />
      ) : null}
    </>
  );

  return (
    <>
      <View style={styles.header}>
        <AppText role="heading" look="heading" style={styles.title}>
          {t('leave.applyForLeave')}
        </AppText>
        <CloseButton onPress={onClose} />
      </View>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={[styles.content, { paddingBottom }]}
      >
        <FormSection title={`${t('leave.leaveType')} *`} error={textOf(errors.type)}>
          <FieldButton
            label={t('leave.leaveType')}
            Icon={ChevronDown}
            value={form.type && t(OWN_LEAVE_TYPES[form.type].labelKey)}
            placeholder={t('leave.selectLeaveType')}
            isOpen={openField === 'type'}
            isWrong={!!errors.type}
            onPress={actions.toggleTypes}
          />
        </FormSection>
        {openField === 'type' ? <TypeChoice chosen={form.type} onChosen={actions.chooseType} /> : null}
        {renderDay('startDate')}
        {renderDay('endDate')}
        {days ? <LeaveLength days={days} /> : null}
        <View onLayout={onFieldLayout}>
          <TextField
            label={`${t('leave.remark')} *`}
            multiline
            placeholder={t('leave.enterReason')}
            value={form.remark}
            onChangeText={actions.setRemark}
            error={textOf(errors.remark)}
          />
        </View>
        {leaveTypeSupportsAttachment(form.type) ? (
          <FormSection
            title={t('leaveRequest.attachment')}
            hint={t('leaveRequest.attachmentImageOnlyHint')}
            error={actions.fileError}
          >
            <AttachmentField
              file={form.attachment}
              pickLabel={t('leaveRequest.selectImage')}
              onPick={actions.pickAttachment}
              removeLabel={t('common.remove')}
              onRemove={actions.removeAttachment}
            />
          </FormSection>
        ) : null}
        <Button label={t('leave.submitRequest')} isBusy={isSending} onPress={actions.submit} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: Spacing.md,
    paddingVertical: Spacing.sm,
  },
  title: { flex: 1 },
  content: { gap: Spacing.md, paddingHorizontal: Spacing.md, paddingTop: Spacing.sm },
});
