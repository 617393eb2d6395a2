import type { ReactElement } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { CountsCard } from '@/components/CountsCard';
import { LoadedList } from '@/components/LoadedList';
import { LoadingView } from '@/components/LoadingView';
import { PillTabs } from '@/components/PillTabs';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { LeaveRequestCounts, LeaveStatus } from '../leaveTypes';
import { LEAVE_STATUSES } from './leaveStatuses';

export type LeaveListData<Request> = { requests: Request[]; counts: LeaveRequestCounts };

type LeaveListProps<Request> = {
  title: string;
  /** Colour of the active tab and the spinners. */
  color: string;
  load: KeyedLoad<LeaveListData<Request>>;
  tab: LeaveStatus;
  onTabPress: (tab: LeaveStatus) => void;
  renderRequest: (request: Request) => ReactElement;
  loadingText?: string;
  emptyText: string;
  /** Above the counts. */
  countsTitle?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Requests by their status, under the counts of the server. */
export function LeaveList<Request extends { status: string }>(props: LeaveListProps<Request>) {
  const { title, color, load, tab, onTabPress, renderRequest, countsTitle, ...texts } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <>
      <ScreenHeader title={title} backgroundColor={TeacherColors.headerBackground} />
      <LoadedList
        load={load}
        // The server may write a status in other ways: such a request is counted, but stands under no tab.
        data={load.data?.requests.filter(({ status }) => status === tab)}
        renderItem={({ item }) => renderRequest(item)}
        ListHeaderComponent={
          <>
            {countsTitle ? (
              <AppText look="label" style={styles.countsTitle}>
                {countsTitle}
              </AppText>
            ) : null}
            <CountsCard marks={LEAVE_STATUSES} counts={load.data?.counts} />
            <View style={styles.tabs}>
              <PillTabs
                tabs={LEAVE_STATUSES.map(({ name, labelKey }) => ({ id: name, label: t(labelKey) }))}
                activeTab={tab}
                onTabPress={onTabPress}
                activeColor={color}
              />
            </View>
          </>
        }
        // Others are on their way behind the first ones.
        ListFooterComponent={load.data && load.status === 'loading' ? <LoadingView isSmall color={color} /> : null}
        {...texts}
        // The server may count more than it lists.
        emptyText={load.data?.counts[tab] ? undefined : texts.emptyText}
        failedText={t('leave.loadFailed')}
        color={color}
      />
    </>
  );
}

const createStyles = styleFactory(() => ({
  countsTitle: { marginBottom: Spacing.sm, textAlign: 'center' },
  // The tabs have room of their own at their sides.
  tabs: { marginHorizontal: -Spacing.md },
}));
