import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { type LeaveReviewItem, toLeaveReviewItem } from './leaveReview';
import { leaveReviewService } from './leaveReviewService';
import type { ReviewPortal } from './reviewPortals';

/** What the server knows of a request beyond the list, where it has more to say. */
export function useReviewDetail({ path, detail, wording, failureKey }: ReviewPortal, listed: LeaveReviewItem) {
  const getDetail = async () => toLeaveReviewItem(await leaveReviewService.getRequest(path, listed.id), wording);
  const load = useKeyedLoad(detail ? listed.id : null, getDetail, {
    onFailure: (error) => detail === 'replacing' && failureKey && showFailure(error, failureKey),
    refreshesOnReturn: true,
  });
  const news = load.data;
  const added = news && {
    ...news,
    remark: news.remark || listed.remark,
    attachments: news.attachments ?? listed.attachments,
  };
  return {
    request: (detail === 'replacing' ? news : added) ?? listed,
    isLoading: detail === 'replacing' && load.status === 'loading',
  };
}
