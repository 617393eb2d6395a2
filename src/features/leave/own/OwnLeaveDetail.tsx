import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import { Button } from '@/components/Button';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { OwnLeaveRecord } from '../leaveTypes';
import { LeaveDetail } from '../shared/LeaveDetail';
import { LeaveFacts } from '../shared/LeaveFacts';
import { normalizeLeaveAttachments } from '../shared/leaveAttachments';
import { statusPillOf } from '../shared/leaveStatuses';
import type { OwnLeavePortal } from './ownLeavePortals';
import { ownLeaveService } from './ownLeaveService';
import { lookOfType } from './ownLeaveTypes';

type OwnLeaveDetailProps = {
  portal: OwnLeavePortal;
  /** As the list knows it. */
  request: OwnLeaveRecord;
  onOpenAttachment: OpenAttachment;
  onClose: () => void;
  onWithdraw: (request: OwnLeaveRecord) => void;
};

/** Who decided what and when, as far as the server tells. */
function decisionOf(status: string, detail: OwnLeaveRecord) {
  const rows = {
    approved: [
      ['leave.approvedBy', detail.approved_by],
      ['leave.approvedOn', detail.approved_by && detail.approved_date],
    ],
    rejected: [
      ['leave.rejectionReason', detail.rejection_reason],
      ['leave.rejectedBy', detail.rejected_by],
      ['leave.rejectedOn', detail.rejected_by && detail.rejected_date],
    ],
  } as const;
  const known = status === 'approved' || status === 'rejected' ? rows[status] : [];
  return known.flatMap(([labelKey, text]) => (text ? [[labelKey, text] as const] : []));
}

/** One of one's own requests in full. */
export function OwnLeaveDetail({ portal, request, onOpenAttachment, onClose, onWithdraw }: OwnLeaveDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const load = useKeyedLoad(String(request.id), () => ownLeaveService.getRequest(portal.role, request.id), {
    onFailure: (error) => portal.tellsFailedLoads && showFailure(error, 'leave.detailLoadFailed'),
    refreshesOnReturn: true,
  });
  const detail = load.data ?? request;
  const isLoading = load.status === 'loading';
  const { labelKey, color } = lookOfType(request.type);
  const currentStatus = detail.status || request.status;
  const status = statusPillOf(currentStatus, colors);

  return (
    <LeaveDetail
      type={request.type}
      color={colors[color]}
      title={t(labelKey)}
      status={status}
      isLoading={isLoading}
      onClose={onClose}
      footer={
        currentStatus === 'pending' && !isLoading ? (
          <Button
            variant="outlined"
            color={colors.error}
            label={t('leave.delete')}
            onPress={() => onWithdraw(request)}
            style={{ flex: 1 }}
          />
        ) : null
      }
    >
      <LeaveFacts
        color={status.color}
        reason={request.reason}
        remark={detail.remark || request.remark}
        duration={`${request.days ?? '--'} ${t('leave.days')}`}
        submitted={request.submitted_date}
        startDate={request.start_date}
        endDate={request.end_date}
        attachments={normalizeLeaveAttachments(detail) ?? normalizeLeaveAttachments(request)}
        decision={decisionOf(currentStatus, detail).map(([key, text]) => [`${t(key)}:`, text])}
        onOpenAttachment={onOpenAttachment}
      />
    </LeaveDetail>
  );
}
