import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { FieldButton } from '@/components/FieldButton';
import { FormField } from '@/components/FormField';
import type { FormSheetProps } from '@/components/useFormSheet';
import { formatDateMedium } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { AttachmentField } from '../shared/AttachmentField';
import { countDays } from '../shared/countDays';
import { LeaveForm } from '../shared/LeaveForm';
import { LeaveLength } from '../shared/LeaveLength';
import { DayCalendar } from './DayCalendar';
import { leaveTypeSupportsAttachment } from './leaveApplication';
import { OWN_LEAVE_TYPES, type OwnLeaveApplication } from './ownLeaveTypes';
import { TypeChoice } from './TypeChoice';
import { useApplyLeaveForm } from './useApplyLeaveForm';

type ApplyLeaveProps = FormSheetProps & { onSubmit: (application: OwnLeaveApplication, key: string) => void };

/** Teachers and office staff ask for leave. */
export function ApplyLeaveModal({ visible, draftKey, isSending, onClose, onCancel, onSubmit }: ApplyLeaveProps) {
  const { t } = useAppTranslation();
  const { form, errors, openField, ...actions } = useApplyLeaveForm(draftKey, onSubmit);
  const days = countDays(form.startDate, form.endDate);
  const textOf = (key?: string) => key && t(key);

  const renderDay = (field: 'startDate' | 'endDate') => (
    <>
      <FormField isRequired label={t(`leave.${field}`)} error={textOf(errors[field])}>
        <FieldButton
          label={t(`leave.${field}`)}
          Icon={CalendarDays}
          value={formatDateMedium(form[field])}
          placeholder={t('leave.selectDate')}
          isOpen={openField === field}
          isWrong={!!errors[field]}
          onPress={() => actions.openCalendar(field)}
        />
      </FormField>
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
    <LeaveForm
      visible={visible}
      title={t('leave.applyForLeave')}
      isSending={isSending}
      onClose={onClose}
      onCancel={onCancel}
      reason={{
        label: t('leave.remark'),
        isRequired: true,
        placeholder: t('leave.enterReason'),
        value: form.remark,
        onChangeText: actions.setRemark,
        error: textOf(errors.remark),
      }}
      file={
        leaveTypeSupportsAttachment(form.type) ? (
          <FormField label={t('leaveRequest.attachment')} error={actions.fileError}>
            <AppText look="detail">{t('leaveRequest.attachmentImageOnlyHint')}</AppText>
            <AttachmentField
              file={form.attachment}
              isComing={actions.isPictureComing}
              pickLabel={t('leaveRequest.selectImage')}
              onPick={actions.pickAttachment}
              removeLabel={t('common.remove')}
              onRemove={actions.removeAttachment}
            />
          </FormField>
        ) : null
      }
      footer={
        <Button
          label={t('leave.submitRequest')}
          isBusy={isSending || actions.isPictureComing}
          onPress={actions.submit}
        />
      }
    >
      <FormField isRequired label={t('leave.leaveType')} error={textOf(errors.type)}>
        <FieldButton
          label={t('leave.leaveType')}
          Icon={ChevronDown}
          value={form.type && t(OWN_LEAVE_TYPES[form.type].labelKey)}
          placeholder={t('leave.selectLeaveType')}
          isOpen={openField === 'type'}
          isWrong={!!errors.type}
          onPress={actions.toggleTypes}
        />
      </FormField>
      {openField === 'type' ? <TypeChoice chosen={form.type} onChosen={actions.chooseType} /> : null}
      {renderDay('startDate')}
      {renderDay('endDate')}
      {days ? <LeaveLength days={days} /> : null}
    </LeaveForm>
  );
}
