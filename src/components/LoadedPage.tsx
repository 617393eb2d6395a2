import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { Spacing } from '@/theme';
import { useSheetClearance } from './BottomSheet';
import { LoadedList } from './LoadedList';

type LoadedPageProps<Data> = {
  load: KeyedLoad<Data>;
  /** In place of "Could not load the data." */
  failedText?: string;
  /** Colour of the spinners. */
  color?: string;
  /** Draws what has loaded. */
  children: (data: Data) => ReactElement;
};

/** A page that scrolls, with the spinner, the failed load and the pull of a `LoadedList`. */
export const LoadedPage = <Data,>({ load, failedText, color, children }: LoadedPageProps<Data>) => (
  <LoadedList
    load={load}
    data={[]}
    ListHeaderComponent={load.data === undefined ? null : children(load.data)}
    ListHeaderComponentStyle={styles.column}
    contentContainerStyle={{ paddingBottom: useSheetClearance() }}
    renderItem={null}
    failedText={failedText}
    color={color}
  />
);

const styles = StyleSheet.create({ column: { gap: Spacing.md } });
