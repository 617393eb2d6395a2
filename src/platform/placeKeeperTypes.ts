import type { RefObject } from 'react';
import type { FlatList } from 'react-native';

export type PlaceKeeperProps<Row> = { list: RefObject<FlatList<Row> | null>; rows: readonly Row[] };
