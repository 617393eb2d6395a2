import type { Ref } from 'react';
import { type FlatListProps, FlatList as PlainFlatList } from 'react-native';
import { RefreshControl } from './RefreshControl';

type Props<Item> = FlatListProps<Item> & { ref?: Ref<PlainFlatList<Item>> };

/** A list that can be pulled down in the browser too. */
export function FlatList<Item>({ onRefresh, refreshing, ...props }: Props<Item>) {
  const refreshControl = onRefresh ? (
    <RefreshControl refreshing={!!refreshing} onRefresh={onRefresh} />
  ) : (
    props.refreshControl
  );
  return <PlainFlatList {...props} refreshControl={refreshControl} />;
}
