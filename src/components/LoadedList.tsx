import type { ReactNode } from 'react';
import { type FlatListProps, StyleSheet } from 'react-native';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { moderateScale, Spacing, useTheme } from '@/theme';
import { EmptyState } from './EmptyState';
import { FailedLoad } from './FailedLoad';
import { LoadingView } from './LoadingView';

type Load = Pick<KeyedLoad<unknown>, 'data' | 'status' | 'hasFailed' | 'reload' | 'refresh'>;

type LoadedListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'refreshControl' | 'refreshing' | 'onRefresh'> & {
  /** What `useKeyedLoad` gives. */
  load: Load;
  /** The rows, where they are not the loaded data themselves. */
  data?: readonly Item[];
  emptyText: string;
  emptyIcon?: ReactNode;
  /** In place of "Could not load the data." */
  failedText?: string;
  /** Of the spinners. */
  color?: string;
};

const rowsOf = (data: unknown) => (Array.isArray(data) ? data : []);

const keyOf = (item: unknown, index: number) => String((item as { id?: unknown } | null)?.id ?? index);

/** A list with its spinner, its empty text, its failed load and its pull. What was loaded stays when another load fails. */
export function LoadedList<Item>(props: LoadedListProps<Item>) {
  const { load, data = rowsOf(load.data), emptyText, emptyIcon, failedText, color, ...list } = props;
  const { colors } = useTheme();
  const hasLoaded = load.data !== undefined;
  const renderNothing = () => {
    if (hasLoaded) return <EmptyState icon={emptyIcon} message={emptyText} />;
    if (load.status === 'loading') return <LoadingView color={color} />;
    return load.hasFailed ? <FailedLoad text={failedText} onRetry={load.reload} /> : null;
  };
  return (
    <FlatList
      keyExtractor={keyOf}
      showsVerticalScrollIndicator={false}
      {...list}
      data={data}
      contentContainerStyle={[styles.content, list.contentContainerStyle]}
      ListEmptyComponent={renderNothing()}
      refreshControl={
        <RefreshControl
          refreshing={load.status === 'refreshing'}
          onRefresh={load.refresh}
          colors={[color ?? colors.primary]}
          tintColor={color ?? colors.primary}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: moderateScale(10), padding: Spacing.md },
});
