import { useState } from 'react';
import { AppText } from '@/components/AppText';
import { DetailSheet, type OpenAttachment } from '@/components/attachments/DetailSheet';
import { Button } from '@/components/Button';
import { FactsSection } from '@/components/FactsSection';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AttachmentRows } from '../shared/AttachmentRows';
import { LeaveDetail } from '../shared/LeaveDetail';
import { LeaveWords } from '../shared/LeaveWords';
import { CancelQuestion } from './CancelQuestion';
import { GUARDIAN_LEAVE_TYPES, type GuardianLeaveRequest } from './guardianLeave';
import { GUARDIAN_LEAVE_STATUSES, type GuardianLeaveStatus } from './guardianLeaveStatuses';
import { formatDate } from './leaveDates';

type LeaveDetailActions = {
  onClose: () => void;
  onCancel: (request: GuardianLeaveRequest) => void;
  onEdit: (request: GuardianLeaveRequest) => void;
};

/** One of a child's requests, with what the school has answered. */
export const LeaveDetailModal = ({ request, ...actions }: LeaveDetailActions & { request?: GuardianLeaveRequest }) => (
  <DetailSheet item={request} onClose={actions.onClose}>
    {(shown, openAttachment) => <RequestDetail request={shown} onOpenAttachment={openAttachment} {...actions} />}
  </DetailSheet>
);

type RequestDetailProps = LeaveDetailActions & { request: GuardianLeaveRequest; onOpenAttachment: OpenAttachment };

function RequestDetail({ request, onOpenAttachment, onClose, onCancel, onEdit }: RequestDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isAsking, setIsAsking] = useState(false);
  const { color, labelKey, messageKey } = GUARDIAN_LEAVE_STATUSES[request.status as GuardianLeaveStatus];
  const typeLabel = t(GUARDIAN_LEAVE_TYPES[request.leaveType].labelKey);

  const facts = [
    { label: t('leaveRequest.type'), value: typeLabel },
    { label: t('leaveRequest.duration'), value: t('leaveRequest.dayCount', { count: request.days }) },
    { label: t('leaveRequest.startDate'), value: formatDate(request.startDate, t) },
    { label: t('leaveRequest.endDate'), value: formatDate(request.endDate, t) },
  ];
  const actions = (
    <>
      <Button
        variant="outlined"
        color={GUARDIAN_LEAVE_STATUSES.Rejected.color}
        label={t('leaveRequest.cancelRequest')}
        onPress={() => setIsAsking(true)}
        style={styles.action}
      />
      <Button label={t('leaveRequest.editRequest')} onPress={() => onEdit(request)} style={styles.action} />
    </>
  );
  return (
    <LeaveDetail
      type={typeLabel}
      color={color}
      title={t('leaveRequest.leaveApplication')}
      status={{ label: t(labelKey), color }}
      onClose={onClose}
      footer={request.status === 'Pending' ? actions : null}
    >
      <FactsSection facts={facts} />
      <LeaveWords reason={request.reason} remark={request.remark} />
      <AttachmentRows attachments={request.attachments} onOpen={onOpenAttachment} />
      <AppText look="label" style={[styles.message, { color: inkOf(color, colors), backgroundColor: `${color}1F` }]}>
        {t(messageKey)}
      </AppText>
      <AppText look="detail" style={styles.centred}>
        {`${t('leaveRequest.submittedDate')} ${formatDate(request.submittedDate, t)}`}
      </AppText>
      <CancelQuestion
        visible={isAsking}
        onClose={() => setIsAsking(false)}
        onConfirm={() => {
          onCancel(request);
          onClose();
        }}
      />
    </LeaveDetail>
  );
}

const createStyles = styleFactory(() => ({
  action: { flex: 1 },
  message: { padding: Spacing.md, overflow: 'hidden', borderRadius: Radius.md, textAlign: 'center' },
  centred: { textAlign: 'center' },
}));
