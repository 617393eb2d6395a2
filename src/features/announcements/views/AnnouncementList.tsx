import { type ReactNode, useRef, useState } from 'react';
import { LoadedList } from '@/components/LoadedList';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTabBarClearance } from '@/routing/tabBarSize';
import type { AnnouncementItem } from '../announcementTypes';
import { type AnnouncementActions, AnnouncementCard } from './AnnouncementCard';

type AnnouncementListProps = {
  load: Pick<KeyedLoad<unknown>, 'data' | 'status' | 'hasFailed' | 'reload' | 'refresh'>;
  items: AnnouncementItem[];
  actions: AnnouncementActions;
  emptyIcon?: ReactNode;
  emptyHint?: string;
  color?: string;
};

/** The announcements of an Announce tab, in the server's order. */
export function AnnouncementList({ load, items, actions, ...looks }: AnnouncementListProps) {
  const { t } = useAppTranslation();
  const paddingBottom = useTabBarClearance();
  // The actions are new with each change of the tab, but the cards need not be drawn again for them.
  const latest = useRef(actions);
  latest.current = actions;
  const [cardActions] = useState<AnnouncementActions>(() => ({
    onPress: (item) => latest.current.onPress(item),
    onMarkAsRead: (item) => latest.current.onMarkAsRead(item),
    onPinChange: (item, isPinned) => latest.current.onPinChange(item, isPinned),
  }));

  return (
    <LoadedList
      load={load}
      data={items}
      renderItem={({ item }) => <AnnouncementCard item={item} actions={cardActions} />}
      contentContainerStyle={{ paddingBottom }}
      loadingText={t('announcement.loading')}
      failedText={t('announcement.loadFailed')}
      emptyText={t('announcement.noAnnouncements')}
      {...looks}
    />
  );
}
