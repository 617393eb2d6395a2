import { type FlatListProps, FlatList as PlainFlatList } from 'react-native';
import { RefreshControl } from './RefreshControl';

/** A list that can be pulled down in the browser too. */
export function FlatList<Item>({ onRefresh, refreshing, ...props }: FlatListProps<Item>) {
  const refreshControl = onRefresh ? (
    <RefreshControl refreshing={!!refreshing} onRefresh={onRefresh} />
  ) : (
    props.refreshControl
  );
  return <PlainFlatList {...props} refreshControl={refreshControl} />;
}
