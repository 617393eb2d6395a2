import type { ApiResponse, RecordId } from '@/core/session/types';
import type { AnnouncementItem, AnnouncementRecord, CalendarEventItem, EventRecord } from '../announcementTypes';
import type { Answer } from '../answers';
import type { PollStore } from '../deviceMemory';
import type { PhotoWords } from './photoWords';

type SendAnswer = (id: RecordId, answer: Answer) => Promise<ApiResponse>;

/** In what the sheets of the roles differ. */
export type SheetSource = {
  getAnnouncementDetail: (id: RecordId) => Promise<AnnouncementRecord>;
  getEventDetail: (id: RecordId) => Promise<EventRecord>;
  mapAnnouncement: (record: AnnouncementRecord) => AnnouncementItem;
  mapEvent: (record: EventRecord) => CalendarEventItem;
  /** Missing where the role answers no polls. */
  submitPoll?: SendAnswer;
  polls?: PollStore;
  /** The device's memory of an answer goes before that of the list; the announcement's own reply goes before both. */
  trustsStoredPolls?: boolean;
  /** Missing where the role is not asked whether it comes to an event. */
  updateAttendance?: SendAnswer;
  /** Whether the user hears of details that did not come; the sheet shows what the list knows either way. */
  tellsMissingDetails?: (error: unknown) => boolean;
  photoWords: PhotoWords;
};

/** What the sheet of an announcement does to the list behind it. */
export type AnnouncementListActions = {
  find: (id: RecordId) => AnnouncementItem | undefined;
  /** For what a notification speaks of and the list lacks. */
  add?: (item: AnnouncementItem) => void;
  markAsRead: (item: AnnouncementItem) => void;
  changeItem: (id: RecordId, news: Partial<AnnouncementItem>) => void;
};
