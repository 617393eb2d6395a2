import { useEffect, useRef, useState } from 'react';
import { type AnnouncementRouteParams, buildNotificationTargetKey } from '@/notifications/notificationTargets';

export type AnnounceView = 'list' | 'calendar';

type Options = {
  /** What the tapped notification asks for, if it does. */
  named: AnnounceView | undefined;
  /** The list loads again when the user comes back to it from the calendar. */
  reloadsList?: boolean;
};

/** Which of the tab's two views is shown. Each new tap on a notification may change it and loads it anew. */
export function useAnnounceView(params: AnnouncementRouteParams = {}, { named, reloadsList = false }: Options) {
  const [state, setState] = useState(() => {
    const view = named ?? 'list';
    const isListAwaited = view === 'list' || !reloadsList;
    return { view, visits: { list: Number(isListAwaited), calendar: Number(view === 'calendar') }, tap: params };
  });
  const { view, visits, tap } = state;
  const visit = (next: AnnounceView) => ({ ...visits, [next]: visits[next] + 1 });

  // Going back to the tab by its button takes its parameters away; that is no tap.
  if (params.refreshTimestamp && params.refreshTimestamp !== tap.refreshTimestamp) {
    const next = named ?? view;
    setState({ view: next, visits: visit(next), tap: params });
  }

  return {
    view,
    showView(next: AnnounceView) {
      const isReloaded = next !== view && (next === 'calendar' || reloadsList);
      setState({ view: next, visits: isReloaded ? visit(next) : visits, tap });
    },
    /** For `useKeyedLoad`. The month is of no use behind the list. */
    visits: { list: visits.list, calendar: view === 'calendar' ? visits.calendar : 0 },
    tap,
  };
}

/** Opens what a notification speaks of, once for each tap, when the view that may hold it has loaded. */
export function useTappedItem(
  { refreshTimestamp, announcementId, eventId }: AnnouncementRouteParams,
  isReady: boolean,
  open: { announcement: (id: string) => void; event: (id: string) => void },
) {
  const lastKey = useRef<string | null>(null);
  const key = buildNotificationTargetKey(refreshTimestamp, announcementId, eventId);
  useEffect(() => {
    if (!key || key === lastKey.current || !isReady) return;
    lastKey.current = key;
    if (announcementId) open.announcement(announcementId);
    else if (eventId) open.event(eventId);
  });
}
