import { useRoute } from '@react-navigation/native';
import { isCancel } from 'axios';
import { useRef } from 'react';
import { showFailure } from '@/components/showFailure';
import { ExplainedError } from '@/core/http/apiErrors';
import { field, flagOf } from '@/core/reading/readers';
import type { ApiResponse } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { AnnouncementRouteParams } from '@/notifications/notificationTargets';
import type { AnnouncementItem } from '../announcementTypes';
import { useSheets } from '../sheets/useSheets';
import { useAnnouncementList } from '../useAnnouncementList';
import { useAnnounceView, useTappedItem } from '../useAnnounceView';
import { useEventCalendar } from '../useEventCalendar';
import type { AnnouncePortal } from './announcePortals';

const VIEWS = new Map([
  ['announcements', 'list'],
  ['calendar', 'calendar'],
] as const);

const isReadIn = field('is_read', flagOf);
const isPinnedIn = field('is_pinned', flagOf);

/** What the school has to say to those who work there. */
export function useAnnouncementScreen(portal: AnnouncePortal) {
  const params = useRoute().params as AnnouncementRouteParams | undefined;
  const { language = '' } = useAppTranslation();
  const named = params?.activeTab && VIEWS.get(params.activeTab);
  const { view, showView, visits, tap } = useAnnounceView(params, { named });

  const tell = (textKey: string) => (portal.isQuiet ? undefined : (error: unknown) => showFailure(error, textKey));
  const list = useAnnouncementList(language, portal, {
    visit: visits.list,
    onFailure: tell('announcement.loadFailed'),
  });
  const calendar = useEventCalendar(language, portal, {
    visit: visits.calendar,
    onFailure: tell('announcement.calendarEventsLoadFailed'),
  });

  /** Marks show at once. What the server refuses is taken back, for its own announcement only. */
  async function send(request: Promise<ApiResponse>, takeBack: () => void, failureKey: string) {
    try {
      return (await request).data;
    } catch (error) {
      if (portal.isQuiet || isCancel(error)) return;
      takeBack();
      showFailure(error, failureKey);
    }
  }

  async function markAsRead({ id }: AnnouncementItem) {
    const takeBack = () => list.setRead(id, false);
    list.setRead(id, true);
    const said = await send(portal.markAsRead(id), takeBack, 'announcement.markReadFailed');
    if (isReadIn(said) === false && !portal.isQuiet) takeBack();
  }

  const lastPin = useRef<Promise<unknown>>(Promise.resolve());
  async function changePin({ id }: AnnouncementItem, isPinned: boolean) {
    const show = (isShownPinned: boolean) => {
      list.changeItem(id, { isPinned: isShownPinned });
      void portal.pins?.setPinned(id, isShownPinned);
    };
    const ask = async () => {
      const reply = await (isPinned ? portal.pinAnnouncement(id) : portal.unpinAnnouncement(id));
      if (isPinnedIn(reply.data) === !isPinned) throw new ExplainedError(reply.message);
      return reply;
    };
    show(isPinned);
    // One after the other: a pin that is sent again must not arrive after it was taken back.
    const request = lastPin.current.then(ask, ask);
    lastPin.current = request;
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
