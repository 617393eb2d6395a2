import type { ReactElement } from 'react';
import type { ListRenderItem } from 'react-native';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';

type ChatListProps<Row> = {
  load: ListLoad & { failure: string };
  rows: Row[];
  keyOf: (row: Row) => RecordId;
  renderItem: ListRenderItem<Row>;
  emptyText: string;
  emptyHint: string;
  header?: ReactElement;
  /** For a list under the tab bar. */
  paddingBottom?: number;
};

/** Classes, students or children with their unread messages. */
export function ChatList<Row>({ load, rows, keyOf, header, paddingBottom, ...list }: ChatListProps<Row>) {
  const { t } = useAppTranslation();
  return (
    <LoadedList
      {...list}
      load={load}
      data={rows}
      keyExtractor={(row, index) => String(keyOf(row) || index)}
      ListHeaderComponent={header}
      keyboardShouldPersistTaps="handled"
      loadingText={t('common.loading')}
      failedText={load.failure}
      contentContainerStyle={paddingBottom ? { paddingBottom } : undefined}
    />
  );
}
