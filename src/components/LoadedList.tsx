import type { ReactNode, Ref } from 'react';
import { type FlatListProps, type FlatList as PlainFlatList, StyleSheet, View } from 'react-native';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { moderateScale, Spacing, useTheme } from '@/theme';
import { EmptyState } from './EmptyState';
import { FailedLoad } from './FailedLoad';
import { LoadingView } from './LoadingView';

/** What a list needs of a `KeyedLoad`. */
export type ListLoad = Pick<KeyedLoad<unknown>, 'data' | 'status' | 'hasFailed' | 'reload' | 'refresh'> & {
  /** Where the load knows better than the list why there is nothing, as for a guardian without a child. */
  failedText?: string;
};

/** Scrolls a list from outside. */
export type ListHandle<Item> = PlainFlatList<Item>;

type LoadedListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'refreshControl' | 'refreshing' | 'onRefresh'> & {
  ref?: Ref<ListHandle<Item>>;
  /** What `useKeyedLoad` gives. */
  load: ListLoad;
  /** The rows, where they are not the loaded data themselves. */
  data?: readonly Item[];
  /** Below the first spinner. */
  loadingText?: string;
  /** Without it, an empty list says nothing. */
  emptyText?: string;
  /** Small, below that text. */
  emptyHint?: string;
  emptyIcon?: ReactNode;
  /** In place of "Could not load the data." */
  failedText?: string;
  /** Colour of the spinners. */
  color?: string;
};

/** In screens: half of the usual. Rows far from sight would only slow down a tap that changes all of them. */
const WINDOW_SIZE = 11;

/** Room between rows must belong to them: with a `gap` in the list's style it draws all rows, however many there are. */
const RowGap = () => <View style={styles.rowGap} />;

const rowsOf = (data: unknown) => (Array.isArray(data) ? data : []);

const keyOf = (item: unknown, index: number) => String((item as { id?: unknown } | null)?.id || index);

/** A list with its spinner, its empty text, its failed load and its pull. What was loaded stays when another load fails. */
export function LoadedList<Item>(props: LoadedListProps<Item>) {
  const {
    load,
    data = rowsOf(load.data),
    emptyText,
    emptyHint,
    emptyIcon,
    loadingText,
    failedText,
    color,
    ...list
  } = props;
  const { colors } = useTheme();
  const hasLoaded = load.data !== undefined;
  const renderNothing = () => {
    if (hasLoaded) return emptyText ? <EmptyState icon={emptyIcon} message={emptyText} hint={emptyHint} /> : null;
    if (load.status === 'loading') return <LoadingView color={color} text={loadingText} />;
    return load.hasFailed ? <FailedLoad load={load} text={failedText} /> : null;
  };
  return (
    <FlatList
      keyExtractor={keyOf}
      showsVerticalScrollIndicator={false}
      windowSize={WINDOW_SIZE}
      ItemSeparatorComponent={RowGap}
      {...list}
      data={data}
      contentContainerStyle={[styles.content, list.contentContainerStyle]}
      ListHeaderComponentStyle={[styles.header, list.ListHeaderComponentStyle]}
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
  content: { flexGrow: 1, padding: Spacing.md },
  header: { marginBottom: moderateScale(10) },
  rowGap: { height: moderateScale(10) },
});
