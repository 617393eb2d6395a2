import type { FlatListProps } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { LoadingView } from '@/components/LoadingView';
import type { LoadStatus } from '@/core/http/useKeyedLoad';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';

type RosterListProps<Item> = Pick<
  FlatListProps<Item>,
  'data' | 'keyExtractor' | 'renderItem' | 'ListHeaderComponent' | 'keyboardShouldPersistTaps'
> & {
  status: LoadStatus;
  onPullDown: () => void;
  emptyMessage?: string;
};

/** The list of a roster, with room at its end for the bar that sends marks. */
export function RosterList<Item>({ status, onPullDown, emptyMessage, ...list }: RosterListProps<Item>) {
  const styles = createStyles(useTheme().colors);
  const empty = emptyMessage ? <EmptyState message={emptyMessage} /> : null;
  return (
    <FlatList
      {...list}
      contentContainerStyle={styles.content}
      ListEmptyComponent={status === 'loading' ? <LoadingView color={ATTENDANCE_GREEN} /> : empty}
      refreshControl={
        <RefreshControl
          refreshing={status === 'refreshing'}
          onRefresh={onPullDown}
          colors={[ATTENDANCE_GREEN]}
          tintColor={ATTENDANCE_GREEN}
        />
      }
    />
  );
}

const createStyles = styleFactory(() => ({
  content: { flexGrow: 1, gap: moderateScale(8), padding: Spacing.md, paddingBottom: 110 },
}));
