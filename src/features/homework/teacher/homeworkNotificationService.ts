import { apiPath } from '@/core/http/apiPath';
import { ask, patch, post, remove } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { schoolDay } from '@/dates/moments';
import { formatDateMedium } from '@/dates/writtenDates';
import type { HomeworkStatus } from '../homeworkRules';
import type { CollectionMark } from './collection/collectionMarks';

type HomeworkNews = {
  /** The guardians. */
  recipient_ids: RecordId[];
  homework_id: RecordId;
  homework_title: string;
};

type GradeNews = HomeworkNews & { student_id: RecordId; teacher_name: string; score?: number; total_marks?: number };

type Notice = {
  type: string;
  title: string;
  message: string;
  student_id?: RecordId;
  priority: 'high' | 'medium';
  expires_in_hours: number;
};

/** What the message says goes along as data, too. */
const notify = ({ recipient_ids, homework_id, ...data }: HomeworkNews, notice: Notice) =>
  post('/homework/notifications/send', {
    recipient_type: 'guardian',
    recipient_ids,
    notification: { ...notice, homework_id, data },
  });

const COLLECTION_NEWS: Record<CollectionMark, string> = {
  collected: 'has been collected',
  not_collected: 'has been marked as not collected',
};

const STATUS_NEWS: Record<HomeworkStatus, string> = {
  upcoming: 'has been assigned',
  ongoing: 'is now available for submission',
  completed: 'submission period has ended',
  results: 'results are now available',
};

/** Tells guardians about homework, in English in every language, and keeps what they were told. */
export const homeworkNotificationService = {
  sendGradeNotification({ student_id, ...news }: GradeNews) {
    const { homework_title, teacher_name, score, total_marks } = news;
    const marks = score === undefined || total_marks === undefined ? '' : ` - Score: ${score}/${total_marks}`;
    return notify(news, {
      type: 'homework_graded',
      title: 'Homework Graded',
      message: `${homework_title} has been graded by ${teacher_name}${marks}`,
      student_id,
      priority: 'high',
      expires_in_hours: 168,
    });
  },

  sendCollectionNotification: (news: HomeworkNews & { collection_status: CollectionMark }) =>
    notify(news, {
      type: 'homework_collected',
      title: 'Homework Collection Updated',
      message: `${news.homework_title} ${COLLECTION_NEWS[news.collection_status]}`,
      priority: 'medium',
      expires_in_hours: 72,
    }),

  sendStatusChangeNotification: (news: HomeworkNews & { new_status: HomeworkStatus }) =>
    notify(news, {
      type: 'homework_status_changed',
      title: 'Homework Status Updated',
      message: `${news.homework_title} ${STATUS_NEWS[news.new_status]}`,
      priority: news.new_status === 'results' ? 'high' : 'medium',
      expires_in_hours: 48,
    }),

  sendAssignmentNotification: (news: HomeworkNews & { due_date: string }) =>
    notify(news, {
      type: 'homework_assigned',
      title: 'New Homework Assigned',
      message: `${news.homework_title} - Due: ${formatDateMedium(schoolDay(news.due_date))}`,
      priority: 'medium',
      expires_in_hours: 168,
    }),

  getNotifications: (guardianId: RecordId, studentId: RecordId) =>
    ask('/homework/notifications', (sent) => sent, {
      params: { guardian_id: guardianId, student_id: studentId, page: 1, per_page: 20 },
    }),

  markAsRead: (id: RecordId) => patch(apiPath`/homework/notifications/${id}/read`, {}),

  markAllAsRead: (guardianId: RecordId, studentId: RecordId) =>
    patch('/homework/notifications/mark-all-read', { guardian_id: guardianId, student_id: studentId }),

  deleteNotification: (id: RecordId) => remove(apiPath`/homework/notifications/${id}`),

  getPreferences: (guardianId: RecordId) =>
    ask(apiPath`/homework/notifications/preferences/${guardianId}`, (sent) => sent),

  updatePreferences: (guardianId: RecordId, preferences: Record<string, unknown>) =>
    patch(apiPath`/homework/notifications/preferences/${guardianId}`, preferences),
};
