import { ExplainedError, NoAnswer } from '@/core/http/apiErrors';
import { apiPath } from '@/core/http/apiPath';
import { ask, patch, post, put, remove } from '@/core/http/ask';
import { inTurn } from '@/core/http/inTurn';
import type { ApiResponse, RecordId } from '@/core/session/types';
import {
  type NotificationListPage,
  type NotificationRecord,
  type NotificationSummary,
  readInbox,
} from './notificationTypes';

/** Marking twice does no harm. */
const REPEATABLE = { isRepeatable: true };
type Send = (path: string, body: Record<string, unknown>, config: typeof REPEATABLE) => Promise<ApiResponse>;
const SEND = { post, put, patch } satisfies Record<string, Send>;

/** Some servers mark it and say nothing of success. A text in place of a record is not theirs, or broke off. */
function takeSilenceForYes(error: unknown): ApiResponse {
  const isText = error instanceof Error && typeof error.cause === 'string' && error.cause !== '';
  if (error instanceof NoAnswer && !isText) return { success: true };
  throw error;
}

/** School servers differ in how they let a notification be marked as read, so a client tries its ways in turn. */
export type MarkReadTry = [
  method: keyof typeof SEND,
  pathAfterId: '/read' | '/mark-read' | '',
  body: Record<string, unknown>,
];

type NotificationClientOptions = {
  perPage: number;
  isForRole: (record: NotificationRecord) => boolean;
  /** `unread` counts the role's records in the reply; `sent` is what the server says, if it says anything. */
  summarize: (unread: number, sent?: NotificationSummary) => NotificationSummary;
  /** `unread` is missing when the reply holds no list. */
  countUnread: (unread?: number, sent?: NotificationSummary) => number | undefined;
  /** An inbox without any record has this many pages. */
  fewestPages?: number;
  markReadTries: MarkReadTry[];
  markReadFailure: string;
  /** Tells whether the next way is tried after this failure; by default always. */
  isWorthAnotherTry?: (error: unknown) => boolean;
  /** The names under which servers know the role, in the order in which they are tried. */
  markAllRoles: string[];
};

const COUNTED_RECORDS = 100;

/** The inbox of the account as one role sees it. */
export function createNotificationClient(options: NotificationClientOptions) {
  const getPage = (page: number, perPage: number) =>
    ask('/notifications', readInbox, { params: { page, per_page: perPage } });

  const countOwnUnread = (records: NotificationRecord[]) =>
    records.filter((record) => options.isForRole(record) && !record.is_read).length;

  return {
    async getNotifications(page = 1, perPage = options.perPage): Promise<NotificationListPage> {
      const { records, pagination, summary } = await getPage(page, perPage);
      if (!records) throw new ExplainedError();
      const notifications = records.filter(options.isForRole);
      return {
        notifications,
        pagination: pagination ?? {
          current_page: page,
          per_page: perPage,
          total: notifications.length,
          total_pages: Math.max(options.fewestPages ?? 0, Math.ceil(notifications.length / perPage)),
          has_more: false,
        },
        summary: options.summarize(countOwnUnread(records), summary),
      };
    },

    async getUnreadCount(): Promise<number> {
      const { records, summary } = await getPage(1, COUNTED_RECORDS);
      return options.countUnread(records && countOwnUnread(records), summary) ?? 0;
    },

    markAsRead(id: RecordId) {
      const tries = options.markReadTries.map(
        ([method, pathAfterId, body]) =>
          () =>
            SEND[method](apiPath`/notifications/${id}` + pathAfterId, body, REPEATABLE).catch(takeSilenceForYes),
      );
      const giveUp = () => Promise.reject(new Error(options.markReadFailure));
      return inTurn([...tries, giveUp], options.isWorthAnotherTry);
    },

    markAllAsRead: () =>
      inTurn(
        [post, put].flatMap((send: Send) =>
          options.markAllRoles.map(
            (role) => () => send('/notifications/mark-all-read', { role, is_read: true }, REPEATABLE),
          ),
        ),
      ),

    deleteNotification: (id: RecordId) => remove(apiPath`/notifications/${id}`),
  };
}
