import { apiPath, client } from '@/core/http/client';
import { listOf } from '@/core/http/replies';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type {
  NotificationListData,
  NotificationListPage,
  NotificationRecord,
  NotificationSummary,
} from './notificationTypes';

/** School servers differ in how they let a notification be marked as read, so a client tries its ways in turn. */
export type MarkReadTry = [method: 'post' | 'put' | 'patch', pathAfterId: '/read' | '/mark-read' | '', body: object];

export type NotificationClientOptions = {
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
  markAllFailure: (method: string, role: string) => string;
};

const COUNTED_RECORDS = 100;
/** Marking twice does no harm. */
const REPEATABLE = { isRepeatable: true };

const TEXT_FIELDS = ['type', 'role', 'title', 'message', 'title_mm', 'message_mm', 'time_ago'] as const;

/** Servers also send numbers and objects where a text should be: those count as missing. */
const mendRecord = (record: NotificationRecord): NotificationRecord => {
  const oddFields = TEXT_FIELDS.filter((field) => typeof record[field] !== 'string');
  return { ...record, ...Object.fromEntries(oddFields.map((field) => [field, undefined])) };
};

const readList = (data: NotificationListData): NotificationRecord[] | undefined => {
  const list = Array.isArray(data) ? data : data.notifications;
  return list && listOf(list).map(mendRecord);
};

const readSummary = (data: NotificationListData) => (Array.isArray(data) ? undefined : data.summary) || undefined;

/** The inbox of the account as one role sees it. */
export function createNotificationClient(options: NotificationClientOptions) {
  const getPage = async (page: number, perPage: number): Promise<ApiResponse<NotificationListData>> =>
    (await client.get('/notifications', { params: { page, per_page: perPage } })).data;

  const countOwnUnread = (records: NotificationRecord[]) =>
    records.filter((record) => options.isForRole(record) && !record.is_read).length;

  return {
    async getNotifications(page = 1, perPage = options.perPage): Promise<ApiResponse<NotificationListPage>> {
      const reply = await getPage(page, perPage);
      if (reply?.success !== true || !reply.data) return reply as ApiResponse<NotificationListPage>;
      const records = readList(reply.data) ?? [];
      const notifications = records.filter(options.isForRole);
      const pagination = ('pagination' in reply.data && reply.data.pagination) || {
        current_page: page,
        per_page: perPage,
        total: notifications.length,
        total_pages: Math.max(options.fewestPages ?? 0, Math.ceil(notifications.length / perPage)),
        has_more: false,
      };
      const summary = options.summarize(countOwnUnread(records), readSummary(reply.data));
      return { success: true, message: reply.message || 'Success', data: { notifications, pagination, summary } };
    },

    /** A count that cannot be loaded is 0. */
    async getUnreadCount(): Promise<number> {
      try {
        const { success, data } = await getPage(1, COUNTED_RECORDS);
        if (success !== true || !data) return 0;
        const records = readList(data);
        return options.countUnread(records && countOwnUnread(records), readSummary(data)) ?? 0;
      } catch {
        return 0;
      }
    },

    /** The first try that the server accepts counts, whatever its answer says. */
    async markAsRead(id: RecordId): Promise<ApiResponse> {
      for (const [method, pathAfterId, body] of options.markReadTries) {
        try {
          const { data } = await client[method](apiPath`/notifications/${id}` + pathAfterId, body, REPEATABLE);
          const readNow = { notification_id: id, is_read: true, read_at: new Date().toISOString() };
          return data || { success: true, message: 'Marked as read', data: readNow };
        } catch (error) {
          if (options.isWorthAnotherTry?.(error) === false) throw error;
        }
      }
      throw new Error(options.markReadFailure);
    },

    async markAllAsRead(): Promise<ApiResponse> {
      let failure: unknown;
      for (const method of ['post', 'put'] as const) {
        for (const role of options.markAllRoles) {
          try {
            const { data } = await client[method]('/notifications/mark-all-read', { role, is_read: true }, REPEATABLE);
            if (data?.success === true) return data;
            failure = new Error(data?.message || options.markAllFailure(method.toUpperCase(), role));
          } catch (error) {
            failure = error;
          }
        }
      }
      throw failure;
    },

    async deleteNotification(id: RecordId): Promise<ApiResponse> {
      return (await client.delete(apiPath`/notifications/${id}`)).data;
    },
  };
}
