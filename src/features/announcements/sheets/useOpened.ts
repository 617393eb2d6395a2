import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { AnnouncementItem, CalendarEventItem } from '../announcementTypes';

/** What lies open over the tab: an announcement, an event or a photo, never two of them. */
type Opened = {
  announcement?: AnnouncementItem;
  /** `item` is missing while nothing is known of the event but its id. */
  event?: { id: RecordId; item?: CalendarEventItem };
  photoUrl?: string;
  isLoading?: boolean;
  /** The photos chosen for saving, while the user chooses. */
  chosenUrls?: string[];
};

export type OpenedState = ReturnType<typeof useOpened>;

/** `owner` is the child whose announcements these are: nothing stays open for another one. */
export function useOpened(owner: string) {
  const [state, setState] = useState<Opened & { owner: string }>({ owner });
  const openings = useRef(0);
  const opened: Opened = state.owner === owner ? state : {};

  // It would lie over the screen to which a notification leads as well.
  useFocusEffect(
    useCallback(
      () => () => {
        openings.current += 1;
        setState(({ owner: lastOwner }) => ({ owner: lastOwner }));
      },
      [],
    ),
  );

  const change = (getNews: (last: Opened) => Opened | undefined) =>
    setState((last) => (last.owner === owner ? { ...last, ...getNews(last) } : last));

  const { announcement, event } = opened;
  return {
    opened,
    /** Where the answer to what is open goes out from. */
    answerPlace: `answers/${owner}/${announcement ? `poll ${announcement.id}` : `event ${event?.id}`}`,
    open(next: Opened) {
      openings.current += 1;
      setState({ owner, ...next });
    },
    change,
    /** For replies, which may come when something else is open by now. */
    changeAnnouncement: (id: RecordId, getNews: (item: AnnouncementItem, isLoading: boolean) => Opened) =>
      change(({ announcement, isLoading = false }) =>
        announcement && isSameId(announcement.id, id) ? getNews(announcement, isLoading) : undefined,
      ),
    changeEvent: (id: RecordId, getNews: (item: CalendarEventItem | undefined) => Opened) =>
      change(({ event }) => (event && isSameId(event.id, id) ? getNews(event.item) : undefined)),
    /** Ask the answer after a wait, before opening what was waited for: has the user opened nothing else? */
    watch() {
      const openingsBefore = openings.current;
      return () => openings.current === openingsBefore;
    },
  };
}
