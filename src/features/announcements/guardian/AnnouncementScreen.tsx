import Check from 'lucide-react-native/icons/check';
import MailOpen from 'lucide-react-native/icons/mail-open';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import { ItemSheets } from '../sheets/ItemSheets';
import { AnnouncementList } from '../views/AnnouncementList';
import { ViewTabs } from '../views/ViewTabs';
import { CalendarView } from './CalendarView';
import { useAnnouncementScreen } from './useAnnouncementScreen';

const DESCRIPTION_KEYS = { list: 'announcement.listView', calendar: 'announcement.calendarView' };

/** The guardian's Announce tab: what the school has to say about the chosen child, as a list or in a month. */
export function AnnouncementScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { view, showView, load, list, calendar, sheets, ...screen } = useAnnouncementScreen();

  return (
    <Screen>
      <ScreenHeader
        title={t('announcement.title')}
        showBackButton={false}
        backgroundColor={colors.headerBg}
        rightIcon={Check}
        rightLabel={t('notifications.markAllRead')}
        onRightPress={list.unreadCount > 0 ? screen.markAllAsRead : undefined}
      />
      <ViewTabs view={view} onViewChange={showView} listKey="announcement.list" descriptionKeys={DESCRIPTION_KEYS} />
      {view === 'list' ? (
        <AnnouncementList
          load={load}
          items={load.data ? list.items : []}
          actions={screen.cardActions}
          emptyIcon={<MailOpen size={moderateScale(48)} color={colors.textTertiary} />}
          emptyHint={t('announcement.checkBackLater')}
        />
      ) : (
        <CalendarView
          calendar={calendar}
          load={load}
          onEventPress={(event) => void sheets.openEvent(event.id, event)}
        />
      )}
      <ItemSheets sheets={sheets} />
    </Screen>
  );
}
