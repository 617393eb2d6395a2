import Check from 'lucide-react-native/icons/check';
import MailOpen from 'lucide-react-native/icons/mail-open';
import { View } from 'react-native';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, styleFactory, useTheme } from '@/theme';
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
  const styles = createStyles(colors);
  const { view, showView, load, list, calendar, sheets, ...screen } = useAnnouncementScreen();

  return (
    <View style={styles.screen}>
      <ScreenHeader
        title={t('announcement.title')}
        showBackButton={false}
        backgroundColor={colors.headerBg}
        rightIcon={Check}
        rightLabel={t('notifications.markAllRead')}
        onRightPress={list.unreadCount > 0 ? screen.markAllAsRead : undefined}
      />
      <ViewTabs view={view} onViewChange={showView} descriptionKeys={DESCRIPTION_KEYS} />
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
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
