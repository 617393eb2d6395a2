import Bell from 'lucide-react-native/icons/bell';
import { SectionList, type SectionListRenderItem, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { EmptyPage } from '@/components/EmptyPage';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import { RefreshControl } from '@/platform/RefreshControl';
import { FontFamily, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { UnreadPill } from './UnreadPill';
import type { Inbox } from './useInbox';

type Section = { title?: string; unreadCount?: number; data: NotificationRecord[] };

type InboxListProps = {
  inbox: Pick<Inbox, 'status' | 'unreadCount' | 'failure' | 'refresh' | 'reload'>;
  sections: Section[];
  renderItem: SectionListRenderItem<NotificationRecord, Section>;
  emptyTitle: string;
  emptyText: string;
  color?: string;
};

/** The notifications of a centre, or what there is to say in their place. */
export function InboxList({ inbox, sections, renderItem, emptyTitle, emptyText, color }: InboxListProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { bottom } = useSafeAreaInsets();
  const { status, unreadCount, failure, refresh, reload } = inbox;
  const spinnerColor = color ?? colors.primary;
  const isEmpty = sections.every(({ data }) => data.length === 0);
  const hasFailed = failure !== undefined;

  if (status === 'loading') return <LoadingView color={color} text={t('common.loading')} />;
  const renderNothing = () => {
    if (hasFailed) return <FailedLoad text={failure || t('notifications.loadFailed')} onRetry={reload} />;
    // What the server counts may lie beyond what it lists: then nobody is told that all is read.
    return unreadCount > 0 ? null : <EmptyPage Icon={Bell} title={emptyTitle} text={emptyText} />;
  };
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderItem}
      renderSectionHeader={({ section }) =>
        section.title ? (
          <View style={styles.heading}>
            <AppText role="heading" style={styles.headingText}>
              {section.title}
            </AppText>
            <UnreadPill count={section.unreadCount ?? 0} />
          </View>
        ) : null
      }
      ListHeaderComponent={
        hasFailed && !isEmpty ? (
          <AppText look="body" style={styles.note}>
            {t('notifications.loadFailed')}
          </AppText>
        ) : null
      }
      ListFooterComponent={isEmpty ? renderNothing() : null}
      ListFooterComponentStyle={isEmpty && styles.filling}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + Spacing.lg }]}
      stickySectionHeadersEnabled={false}
      refreshControl={
        <RefreshControl
          refreshing={status === 'refreshing'}
          onRefresh={refresh}
          colors={[spinnerColor]}
          tintColor={spinnerColor}
        />
      }
    />
  );
}

const createStyles = styleFactory((colors) => ({
  content: { flexGrow: 1, paddingTop: Spacing.sm, paddingHorizontal: Spacing.md },
  filling: { flexGrow: 1 },
  note: { paddingVertical: Spacing.sm, textAlign: 'center' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm, paddingTop: Spacing.sm, paddingBottom: 12 },
  headingText: { color: colors.textPrimary, fontFamily: FontFamily.sfProText.bold, fontSize: moderateScale(17) },
}));
