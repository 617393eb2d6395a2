import Megaphone from 'lucide-react-native/icons/megaphone';
import { Screen } from '@/components/Screen';
import { moderateScale, useTheme } from '@/theme';
import { ItemSheets } from '../sheets/ItemSheets';
import { AnnouncementList } from '../views/AnnouncementList';
import { ViewTabs } from '../views/ViewTabs';
import { AnnounceHeader } from './AnnounceHeader';
import { ANNOUNCE_PORTALS, type AnnouncePortal } from './announcePortals';
import { EventCalendar } from './EventCalendar';
import { useAnnouncementScreen } from './useAnnouncementScreen';

const SPINNER_COLOR = '#50C8FB';

/** The Announce tab of those who work at the school. */
function AnnouncementScreen({ portal }: { portal: AnnouncePortal }) {
  const { colors } = useTheme();
  const { view, showView, list, calendar, sheets, ...screen } = useAnnouncementScreen(portal);
  const hasUnread = view === 'list' && list.unreadCount > 0;

  return (
    <Screen>
      <AnnounceHeader TabHeader={portal.TabHeader} onMarkAllAsRead={hasUnread ? screen.markAllAsRead : undefined} />
      <ViewTabs view={view} onViewChange={showView} />
      {view === 'list' ? (
        <AnnouncementList
          load={list.load}
          items={list.items}
          actions={screen.cardActions}
          emptyIcon={<Megaphone size={moderateScale(48)} color={colors.textTertiary} />}
          color={SPINNER_COLOR}
        />
      ) : (
        <EventCalendar
          calendar={calendar}
          color={SPINNER_COLOR}
          onEventPress={(event) => void sheets.openEvent(event.id, event)}
        />
      )}
      <ItemSheets sheets={sheets} />
    </Screen>
  );
}

export const TeacherAnnouncementScreen = () => <AnnouncementScreen portal={ANNOUNCE_PORTALS.teacher} />;
export const StaffAnnouncementScreen = () => <AnnouncementScreen portal={ANNOUNCE_PORTALS.staff} />;
/** The first tab of the office staff. */
export const StaffAnnouncementTab = () => <AnnouncementScreen portal={ANNOUNCE_PORTALS.corporate} />;
export const AdminAnnouncementsScreen = () => <AnnouncementScreen portal={ANNOUNCE_PORTALS.admin} />;
