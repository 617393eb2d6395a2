import { useEffect, useRef, useState } from 'react';
import type { AnnouncementRouteParams } from '@/notifications/notificationTargets';

export type AnnounceView = 'list' | 'calendar';

type Options = {
  /** What the tapped notification asks for, if it does. */
  named: AnnounceView | undefined;
  /** The list loads again when the user comes back to it from the calendar. */
  reloadsList?: boolean;
};

/** Which of the tab's two views is shown. */
export function useAnnounceView(params: AnnouncementRouteParams = {}, { named, reloadsList = false }: Options) {
  // Going back to the tab by its button takes its parameters away.
  const [tap] = useState(params);
  const [{ view, visits }, setState] = useState(() => {
    const view = named ?? 'list';
    const isListAwaited = view === 'list' || !reloadsList;
    return { view, visits: { list: Number(isListAwaited), calendar: Number(view === 'calendar') } };
  });

  return {
    view,
    showView(next: AnnounceView) {
      const isReloaded = next !== view && (next === 'calendar' || reloadsList);
      setState({ view: next, visits: isReloaded ? { ...visits, [next]: visits[next] + 1 } : visits });
    },
    /** For `useKeyedLoad`. The month is of no use behind the list. */
    visits: { list: visits.list, calendar: view === 'calendar' ? visits.calendar : 0 },
    tap,
  };
}

/** Opens what a notification speaks of, once, when the view that may hold it has loaded. */
export function useTappedItem(
  { announcementId, eventId }: AnnouncementRouteParams,
  isReady: boolean,
  open: { announcement: (id: string) => void; event: (id: string) => void },
) {
  const isOpened = useRef(false);
  useEffect(() => {
    if (isOpened.current || !isReady) return;
    isOpened.current = true;
    if (announcementId) open.announcement(announcementId);
    else if (eventId) open.event(eventId);
  });
}
