import { fewAtOnce } from '@/core/http/fewAtOnce';
import { waitForRoom } from '@/core/http/waitForRoom';
import type { Translate } from '@/i18n/i18n';
import { type LeaveStatus, readCounts } from '../leaveTypes';
import type { LeaveListData } from '../shared/LeaveList';
import {
  COMMON_WORDING,
  type LeaveReviewItem,
  type LeaveWording,
  STAFF_WORDING,
  toLeaveReviewItem,
} from './leaveReview';
import { leaveReviewService, type ReviewPath } from './leaveReviewService';

export type ReviewList = LeaveListData<LeaveReviewItem>;

/** In what the screens differ on which the school decides about leave. */
export type ReviewPortal = {
  path: ReviewPath;
  titleKey: string;
  color: string;
  loadingText: (t: Translate) => string;
  emptyText: (t: Translate, status: LeaveStatus) => string;
  /** Who asks for leave; "Student" by default. */
  personKey?: string;
  wording: LeaveWording;
  /** How much of a list in pages is read; without pages the server sends everything at once. */
  pages?: 'all' | 'first';
  /** Named when a load fails; without it only the empty list says so. */
  failureKey?: string;
  /** Opens on the first status that has requests, rather than on what waits. */
  findsFirstTab?: boolean;
  /** A detail adds to what the list knows, or takes its place. */
  detail?: 'added' | 'replacing';
  /** Where the texts stand that ask for a remark. Without them one tap decides. */
  remarkScope?: string;
  /** What tells of a decision: the app, or first the server, or else who decided; or only the list. */
  success: 'ownText' | 'serverText' | 'serverTextOrName' | 'list';
};

const PURPLE = '#9B7BEA';
const AMBER = '#F59E0B';
const BLUE = '#0EA5E9';

const officeTexts = (scope: string) => ({
  loadingText: (t: Translate) => t(`${scope}.loading`),
  emptyText: (t: Translate, status: LeaveStatus) =>
    t(`${scope}.noRequestsForStatus`, { status: t(`leave.${status}`).toLowerCase() }),
  failureKey: `${scope}.loadFailed`,
  findsFirstTab: true,
});
const students = {
  ...officeTexts('staff.studentLeave'),
  titleKey: 'utilities.studentLeaveRequests',
  color: PURPLE,
  wording: COMMON_WORDING,
  remarkScope: 'staff.studentLeave',
} as const;
const teachers = {
  ...officeTexts('staff.teacherLeave'),
  titleKey: 'utilities.teacherLeaveRequests',
  color: AMBER,
  personKey: 'classInfo.teacher',
  wording: COMMON_WORDING,
  remarkScope: 'staff.teacherLeave',
} as const;

export const REVIEW_PORTALS = {
  teacherStudents: {
    path: '/teacher/leave-requests',
    titleKey: 'utilities.studentLeaveRequests',
    color: PURPLE,
    loadingText: () => 'Loading leave requests...',
    emptyText: (_t, status) => `No ${status} leave requests`,
    wording: COMMON_WORDING,
    remarkScope: 'teacher.studentLeave',
    success: 'ownText',
  },
  staffStudents: { ...students, path: '/staff/leave-requests/students', success: 'serverTextOrName' },
  staffTeachers: { ...teachers, path: '/staff/leave-requests/teachers', success: 'serverTextOrName' },
  adminStudents: {
    ...students,
    path: '/admin/leave-requests/students',
    pages: 'all',
    detail: 'added',
    success: 'serverText',
  },
  adminTeachers: {
    ...teachers,
    path: '/admin/leave-requests/teachers',
    pages: 'all',
    detail: 'added',
    success: 'list',
  },
  adminStaff: {
    ...officeTexts('staff.teacherLeave'),
    path: '/admin/leave-requests/staff',
    titleKey: 'utilities.staffLeaveRequests',
    color: BLUE,
    personKey: 'staff.common.staff',
    wording: STAFF_WORDING,
    pages: 'first',
    detail: 'replacing',
    success: 'list',
  },
} satisfies Record<string, ReviewPortal>;

type Replies = Awaited<ReturnType<typeof leaveReviewService.getRequests>>[];

/** What they hold together, with the counts of the first. */
function joinPages(replies: Replies, { wording }: ReviewPortal): ReviewList {
  const items = replies.flatMap(({ requests }) => requests.map((one) => toLeaveReviewItem(one, wording)));
  // A request that comes in meanwhile moves the last one of a page to the next.
  const byId = new Map(items.map((item, index) => [item.id || index, item]));
  return { requests: [...byId.values()], counts: replies[0]?.counts ?? readCounts({}) };
}

type Listener = {
  /** Once nobody waits any longer, no more pages are asked for. */
  isWanted: () => boolean;
  /** Given what the first page holds: the last one may come a minute later. */
  onBegun: (begun: ReviewList) => void;
};

/** All requests that a portal shows. */
export async function getReviewList(portal: ReviewPortal, { isWanted, onBegun }: Listener): Promise<ReviewList> {
  const { path, pages } = portal;
  const first = await leaveReviewService.getRequests(path, pages && 1);
  const replies = [first];
  if (isWanted()) onBegun(joinPages(replies, portal));
  const count = pages === 'all' ? (first.pagination.last_page ?? 1) : 1;
  const getPage = async (page: number) => {
    await waitForRoom();
    if (isWanted()) replies[page - 1] = await leaveReviewService.getRequests(path, page);
  };
  await fewAtOnce(
    Array.from({ length: count - 1 }, (_, index) => index + 2),
    getPage,
    isWanted,
  );
  return joinPages(replies, portal);
}

export const firstTabOf = ({ counts }: ReviewList): LeaveStatus =>
  (['pending', 'approved', 'rejected'] as const).find((status) => counts[status] > 0) ?? 'pending';
