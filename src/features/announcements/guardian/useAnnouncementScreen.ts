import { useRoute } from '@react-navigation/native';
import { useStudentContext } from '@/core/account/StudentContext';
import { useMissingChild } from '@/core/account/useChildLoad';
import type { RecordId } from '@/core/session/types';
import type { Month } from '@/dates/calendar';
import type { AnnouncementRouteParams } from '@/notifications/notificationTargets';
import type { AnnouncementItem } from '../announcementTypes';
import { createPinList, createPollStore } from '../deviceMemory';
import { GUARDIAN_PHOTO_WORDS } from '../sheets/photoWords';
import { useSheets } from '../sheets/useSheets';
import { useAnnouncementList } from '../useAnnouncementList';
import { type AnnounceView, useAnnounceView, useTappedItem } from '../useAnnounceView';
import { useEventCalendar } from '../useEventCalendar';
import { announcementAPI } from './announcementAPI';
import { transformAnnouncementToUI, transformCalendarEventToUI } from './guardianRecords';

const VIEWS = ['list', 'calendar'] as const;

const pins = createPinList('pinned_announcements_guardian');

const createSource = (childId: RecordId) => ({
  getAnnouncements: () => announcementAPI.getAllAnnouncements(childId),
  getAnnouncementDetail: (id: RecordId) => announcementAPI.getAnnouncementDetails(childId, id),
  submitPoll: announcementAPI.submitPoll.bind(null, childId),
  mapAnnouncement: transformAnnouncementToUI,
  pins,
  polls: createPollStore('guardian_announcement_poll_responses', childId),
  trustsStoredPolls: true,

  getMonthEvents: async (month: Month) =>
    (await announcementAPI.getCalendarEvents(childId, month)).map(transformCalendarEventToUI),
  getEventDetail: announcementAPI.getEventDetail,
  mapEvent: transformCalendarEventToUI,
  photoWords: GUARDIAN_PHOTO_WORDS,
});

/** What the school has to say to the guardian of the chosen child. Marks that fail are not reported. */
export function useAnnouncementScreen() {
  const params = useRoute().params as AnnouncementRouteParams | undefined;
  const { selectedStudent } = useStudentContext();
  const missingChild = useMissingChild();
  const childId = selectedStudent?.id ?? '';
  const childKey = selectedStudent && String(childId);

  const named = VIEWS.find((one) => one === params?.viewMode);
  const { view, showView, visits, tap } = useAnnounceView(params, { named, reloadsList: true });
  const source = createSource(childId);
  const list = useAnnouncementList(childKey, source, { visit: visits.list });
  const calendar = useEventCalendar(childKey, source, { visit: visits.calendar });

  /** A mark shows once the server has it. */
  const mark = (request: Promise<unknown>, show: () => void) => void request.then(show, () => undefined);
  const markAsRead = ({ id }: AnnouncementItem) =>
    mark(announcementAPI.markAsRead(childId, id), () => list.changeItem(id, { isRead: true }));
  const changePin = async ({ id }: AnnouncementItem, isPinned: boolean) => {
    // Stays on the device when the server refuses it, and so shows with the next load.
    await pins.setPinned(id, isPinned);
    const { pinAnnouncement, unpinAnnouncement } = announcementAPI;
    const request = isPinned ? pinAnnouncement(childId, id) : unpinAnnouncement(childId, id);
    mark(request, () => list.changeItem(id, { isPinned }));
  };
  const sheets = useSheets(source, { ...list, markAsRead }, childKey ?? '');

  const { status, hasFailed, data, refresh } = view === 'list' ? list.load : calendar.monthLoad;
  const isLoading = status !== 'ready';
  useTappedItem(tap, !!childKey && !isLoading, {
    announcement: sheets.openTappedAnnouncement,
    event: (id) => sheets.openEvent(id, calendar.find(id)),
  });

  return {
    view,
    showView(next: AnnounceView) {
      showView(next);
      calendar.selectDate(undefined);
    },
    /** The load of the view that is shown, which gives way to a spinner whenever it loads. */
    load: {
      status: isLoading ? ('loading' as const) : ('ready' as const),
      data: isLoading ? undefined : data,
      hasFailed,
      reload: refresh,
      refresh,
      ...(childKey ? undefined : missingChild),
    },
    list,
    markAllAsRead: () => mark(announcementAPI.markAllAsRead(childId), list.markAllRead),
    cardActions: { onPress: sheets.openAnnouncement, onMarkAsRead: markAsRead, onPinChange: changePin },
    calendar,
    sheets,
  };
}
