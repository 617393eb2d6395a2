import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { AnnouncementList } from './announcementReplies';
import type { AnnouncementItem, AnnouncementRecord } from './announcementTypes';
import type { PinList, PollStore } from './deviceMemory';

type ListData = {
  items: AnnouncementItem[];
  /** Unread announcements that the server counts beyond those of the list. */
  unreadElsewhere: number;
};

export type ListSource = {
  getAnnouncements: () => Promise<AnnouncementList>;
  mapAnnouncement: (record: AnnouncementRecord, pins: RecordId[]) => AnnouncementItem;
  pins?: PinList;
  polls?: PollStore;
  countsOnServer?: boolean;
};

const isUnread = ({ isRead }: AnnouncementItem) => !isRead;

/** The server's list with what the device remembers of pins and answers. */
async function getList({ getAnnouncements, mapAnnouncement, pins, polls, countsOnServer }: ListSource) {
  const { records, unreadCount } = await getAnnouncements();
  const [pinnedIds = [], pollOf] = await Promise.all([pins?.read(), polls?.read()]);
  const items = records.map((record) => {
    const item = mapAnnouncement(record, pinnedIds);
    return item.userPollResponse ? item : { ...item, ...pollOf?.(item.id) };
  });
  const listedUnread = items.filter(isUnread).length;
  return { items, unreadElsewhere: countsOnServer ? (unreadCount ?? listedUnread) - listedUnread : 0 };
}

/** A tab's announcements in the server's order. */
export function useAnnouncementList(
  key: string | null,
  source: ListSource,
  options: { visit: number; onFailure?: (error: unknown) => void },
) {
  const load = useKeyedLoad<ListData>(key, () => getList(source), options);
  const { items = [], unreadElsewhere = 0 } = load.data ?? {};

  const changeItem = (id: RecordId, news: Partial<AnnouncementItem>) =>
    load.change((last) => ({
      ...last,
      items: last.items.map((item) => (isSameId(item.id, id) ? { ...item, ...news } : item)),
    }));

  return {
    load,
    items,
    unreadCount: Math.max(0, items.filter(isUnread).length + unreadElsewhere),
    changeItem,
    /** Also of one beyond the list, as a notification may open it. */
    setRead(id: RecordId, isRead: boolean) {
      const isListed = items.some((item) => isSameId(item.id, id));
      if (isListed) changeItem(id, { isRead });
      else load.change((last) => ({ ...last, unreadElsewhere: last.unreadElsewhere + (isRead ? -1 : 1) }));
    },
    find: (id: RecordId) => items.find((item) => isSameId(item.id, id)),
    /** Puts it first, unless the list has brought it meanwhile. */
    add: (item: AnnouncementItem) =>
      load.change((last) =>
        last.items.some(({ id }) => isSameId(id, item.id)) ? last : { ...last, items: [item, ...last.items] },
      ),
    /** The returned function takes it back for the announcements that were unread. */
    markAllRead() {
      load.change((last) => ({ items: last.items.map((item) => ({ ...item, isRead: true })), unreadElsewhere: 0 }));
      return () => {
        load.change((last) => ({ ...last, unreadElsewhere }));
        for (const { id } of items.filter(isUnread)) changeItem(id, { isRead: false });
      };
    },
  };
}
