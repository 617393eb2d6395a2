import UserRound from 'lucide-react-native/icons/user-round';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { LeaveDetail } from '../shared/LeaveDetail';
import { LeaveFacts } from '../shared/LeaveFacts';
import { LeaveSection } from '../shared/LeaveSection';
import { statusPillOf } from '../shared/leaveStatuses';
import { DecisionButtons } from './DecisionButtons';
import type { Decision } from './decisions';
import type { LeaveReviewItem, LeaveWording } from './leaveReview';
import type { ReviewPortal } from './reviewPortals';
import { useReviewDetail } from './useReviewDetail';

type ReviewDetailProps = {
  portal: ReviewPortal;
  /** As the list knows it. */
  request: LeaveReviewItem;
  decidingId?: string;
  onOpenAttachment: OpenAttachment;
  onClose: () => void;
  onDecide: (decision: Decision) => void;
};

const titleOf = (type: string) => (/leave\s*$/i.test(type) ? type : `${type.trim()} Leave`);

/** What became of a request, in English in every language. */
function decisionOf({ status, ...request }: LeaveReviewItem, { date: writeDate }: LeaveWording) {
  if (status === 'approved') {
    return [
      ['Approved by:', request.approvedBy || '—'],
      ['Approved on:', writeDate(request.approvedDate) || '—'],
    ] as const;
  }
  if (status !== 'rejected') return [];
  const reason = request.rejectionReason ? ([['Reason:', request.rejectionReason]] as const) : [];
  return [
    ['Rejected by:', request.rejectedBy || '—'],
    ['Rejected on:', writeDate(request.rejectedDate) || '—'],
    ...reason,
  ] as const;
}

/** One request in full, with the two answers as long as it waits for one. */
export function ReviewDetail({ portal, decidingId, onOpenAttachment, onClose, onDecide, ...props }: ReviewDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { request, isLoading } = useReviewDetail(portal, props.request);
  const status = statusPillOf(request.status, colors);

  return (
    <LeaveDetail
      type={request.type}
      color={status.color}
      title={titleOf(request.type)}
      status={status}
      isLoading={isLoading}
      onClose={onClose}
      footer={
        request.status === 'pending' ? (
          <DecisionButtons
            id={props.request.id}
            name={request.studentName}
            decidingId={decidingId}
            onDecide={onDecide}
          />
        ) : null
      }
    >
      <LeaveSection Icon={UserRound} title={portal.personKey ? t(portal.personKey) : 'Student'}>
        <View>
          <AppText look="heading">{request.studentName}</AppText>
          <AppText look="body">{`${request.grade} • ${request.studentId}`}</AppText>
        </View>
      </LeaveSection>
      <LeaveFacts
        {...request}
        color={status.color}
        submitted={portal.wording.date(request.submittedDate) || request.startDate}
        decision={decisionOf(request, portal.wording)}
        onOpenAttachment={onOpenAttachment}
      />
    </LeaveDetail>
  );
}
