import { DetailSheet } from '@/components/attachments/DetailSheet';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { LeaveList } from '../shared/LeaveList';
import { LeaveActionRemarkModal } from './LeaveActionRemarkModal';
import { LeaveRequestCard } from './LeaveRequestCard';
import { ReviewDetail } from './ReviewDetail';
import { REVIEW_PORTALS, type ReviewPortal } from './reviewPortals';
import { useLeaveReviewScreen } from './useLeaveReviewScreen';

/** Where the school decides who may be on leave. */
function LeaveReviewScreen({ portal }: { portal: ReviewPortal }) {
  const { t } = useAppTranslation();
  const { list, tab, showTab, openRequest, setOpenRequest, decision, decideFromSheet } = useLeaveReviewScreen(portal);
  const closeRequest = () => setOpenRequest(undefined);
  // Where one tap decides, what a load has moved under the finger must not be decided in its place.
  const order = portal.remarkScope ? undefined : list.data?.requests.map(({ id, status }) => id + status).join();

  return (
    <Screen>
      <LeaveList
        title={t(portal.titleKey)}
        color={portal.color}
        load={list}
        tab={tab}
        onTabPress={showTab}
        renderRequest={(request) => (
          <LeaveRequestCard
            request={request}
            decidingId={decision.deciding?.id}
            order={order}
            onPress={setOpenRequest}
            onDecide={decision.begin}
          />
        )}
        loadingText={portal.loadingText(t)}
        emptyText={portal.emptyText(t, tab)}
      />
      <DetailSheet item={openRequest} onClose={closeRequest}>
        {(request, openAttachment) => (
          <ReviewDetail
            portal={portal}
            request={request}
            decidingId={decision.deciding?.id}
            onOpenAttachment={openAttachment}
            onClose={closeRequest}
            onDecide={decideFromSheet}
          />
        )}
      </DetailSheet>
      {portal.remarkScope ? (
        <LeaveActionRemarkModal scope={portal.remarkScope} onClose={decision.close} {...decision.remark} />
      ) : null}
    </Screen>
  );
}

export const StudentLeaveRequestsScreen = () => <LeaveReviewScreen portal={REVIEW_PORTALS.teacherStudents} />;
export const StaffStudentLeaveRequestsScreen = () => <LeaveReviewScreen portal={REVIEW_PORTALS.staffStudents} />;
export const StaffTeacherLeaveRequestsScreen = () => <LeaveReviewScreen portal={REVIEW_PORTALS.staffTeachers} />;
export const AdminStudentLeaveRequestsScreen = () => <LeaveReviewScreen portal={REVIEW_PORTALS.adminStudents} />;
export const AdminTeacherLeaveRequestsScreen = () => <LeaveReviewScreen portal={REVIEW_PORTALS.adminTeachers} />;
export const AdminStaffLeaveRequestsScreen = () => <LeaveReviewScreen portal={REVIEW_PORTALS.adminStaff} />;
