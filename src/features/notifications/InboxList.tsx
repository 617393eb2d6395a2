import { ActivityIndicator, SectionList, type SectionListRenderItem, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import { RefreshControl } from '@/platform/RefreshControl';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { EmptyNotifications } from './EmptyNotifications';
import { UnreadPill } from './UnreadPill';
import type { Inbox } from './useInbox';

type Section = { title?: string; unreadCount?: number; data: NotificationRecord[] };

type InboxListProps = {
  inbox: Pick<Inbox, 'status' | 'failure' | 'refresh' | 'reload'>;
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
  const { status, failure, refresh, reload } = inbox;
  const spinnerColor = color ?? colors.primary;
  const isEmpty = sections.every(({ data }) => data.length === 0);

  if (status === 'loading') {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator size="large" color={spinnerColor} />
        <AppText style={styles.note}>{t('common.loading')}</AppText>
      </View>
    );
  }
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
        failure !== undefined && !isEmpty ? (
          <AppText style={styles.note}>{t('notifications.loadFailed')}</AppText>
        ) : null
      }
      ListFooterComponent={
        isEmpty ? <EmptyNotifications title={emptyTitle} text={emptyText} failure={failure} onRetry={reload} /> : null
      }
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
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  content: { flexGrow: 1, paddingTop: Spacing.sm, paddingHorizontal: Spacing.md },
  filling: { flexGrow: 1 },
  note: {
    paddingVertical: Spacing.sm,
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
    textAlign: 'center',
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm, paddingTop: Spacing.sm, paddingBottom: 12 },
  headingText: { color: colors.textPrimary, fontFamily: FontFamily.sfProText.bold, fontSize: moderateScale(17) },
}));
