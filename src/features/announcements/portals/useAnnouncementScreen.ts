import { useRoute } from '@react-navigation/native';
import { isCancel } from 'axios';
import { confirm } from '@/core/http/replies';
import type { ApiResponse } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { AnnouncementRouteParams } from '@/notifications/notificationTargets';
import type { AnnouncementItem } from '../announcementTypes';
import { tellFailure, tellRefusal } from '../sheets/tellFailure';
import { useSheets } from '../sheets/useSheets';
import { useAnnouncementList } from '../useAnnouncementList';
import { useAnnounceView, useTappedItem } from '../useAnnounceView';
import { useEventCalendar } from '../useEventCalendar';
import type { AnnouncePortal } from './announcePortals';

const VIEWS = new Map([
  ['announcements', 'list'],
  ['calendar', 'calendar'],
] as const);

/** What the school has to say to those who work there. */
export function useAnnouncementScreen(portal: AnnouncePortal) {
  const params = useRoute().params as AnnouncementRouteParams | undefined;
  const { language = '' } = useAppTranslation();
  const named = params?.activeTab && VIEWS.get(params.activeTab);
  const { view, showView, visits, tap } = useAnnounceView(params, { named });

  const tell = (textKey: string) => (portal.isQuiet ? undefined : (error: unknown) => tellFailure(error, textKey));
  const list = useAnnouncementList(language, portal, {
    visit: visits.list,
    onFailure: tell('announcement.loadFailed'),
  });
  const calendar = useEventCalendar(language, portal, {
    visits: { month: visits.calendar, day: tap.refreshTimestamp ?? 1 },
    onFailure: tell('announcement.calendarEventsLoadFailed'),
  });

  /** Marks show at once. What the server refuses is taken back, for its own announcement only. */
  async function send<Data>(request: Promise<ApiResponse<Data>>, takeBack: () => void, failureKey: string) {
    try {
      return await confirm(request);
    } catch (error) {
      if (portal.isQuiet || isCancel(error)) return;
      takeBack();
      tellRefusal(error, failureKey);
    }
  }

  async function markAsRead({ id }: AnnouncementItem) {
    const takeBack = () => list.changeItem(id, { isRead: false });
    list.changeItem(id, { isRead: true });
    const reply = await send(portal.markAsRead(id), takeBack, 'announcement.markReadFailed');
    if (reply?.data?.is_read === false && !portal.isQuiet) takeBack();
  }

  async function changePin({ id }: AnnouncementItem, isPinned: boolean) {
    const show = (isShownPinned: boolean) => {
      list.changeItem(id, { isPinned: isShownPinned });
      void portal.pins?.setPinned(id, isShownPinned);
    };
    const { pinAnnouncement, unpinAnnouncement } = portal;
    show(isPinned);
    const request = (isPinned ? pinAnnouncement(id) : unpinAnnouncement(id)).then((reply) => ({
      ...reply,
      success: reply.success && reply.data?.is_pinned !== !isPinned,
    }));
    await send(request, () => show(!isPinned), isPinned ? 'announcement.pinFailed' : 'announcement.unpinFailed');
  }

  const sheets = useSheets(portal, { find: list.find, changeItem: list.changeItem, markAsRead });
  useTappedItem(tap, (view === 'list' ? list.load : calendar.monthLoad).status === 'ready', {
    announcement: sheets.openTappedAnnouncement,
    event: (id) => sheets.openEvent(id, calendar.find(id)),
  });

  return {
    view,
    showView,
    list,
    markAllAsRead: () => send(portal.markAllAsRead(), list.markAllRead(), 'announcement.markAllReadFailed'),
    cardActions: { onPress: sheets.openAnnouncement, onMarkAsRead: markAsRead, onPinChange: changePin },
    calendar,
    sheets,
  };
}
