import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormBody } from '@/components/FormBody';
import { useFieldRows } from '@/components/useFieldRows';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { closingKeyboardOnDrag } from '@/platform/keyboard';
import { PercentageHeading, type PercentageItem, type PercentageLook, PercentageRow } from './PercentageRow';

type PercentageSection = { title: string; items: PercentageItem[] };

type PercentageFormProps = PercentageLook & {
  sections: PercentageSection[];
  /** Above the percentages. */
  columnTitle: string;
  isSending?: boolean;
  onChange: (id: RecordId, text: string) => void;
  /** Below the rows. */
  footer?: ReactElement;
};

type Row = PercentageItem | { heading: string };

const toRows = (sections: PercentageSection[]): Row[] =>
  sections.flatMap(({ title, items }) => [{ heading: title }, ...items]);

const hasField = (row: Row) => 'id' in row && !row.isFixed;

/** Rows with a percentage each, as many as a class has students. */
export function PercentageForm({
  sections,
  columnTitle,
  isSending = false,
  onChange,
  footer,
  ...look
}: PercentageFormProps) {
  const { t } = useAppTranslation();
  const { bottom } = useSafeAreaInsets();
  const { list, ...fields } = useFieldRows<Row>();
  const rows = toRows(sections);
  const lastPlace = rows.map(hasField).lastIndexOf(true);

  const renderRow = ({ item, index }: { item: Row; index: number }) =>
    'heading' in item ? (
      <PercentageHeading
        title={item.heading}
        color={look.color}
        percentage={columnTitle}
        grade={look.grades && t('reportCard.grade')}
      />
    ) : (
      <PercentageRow {...item} {...look} {...fields} place={index} isLast={index === lastPlace} onChange={onChange} />
    );
  return (
    <FormBody isSending={isSending} style={styles.body}>
      <FlatList
        ref={list}
        data={rows}
        renderItem={renderRow}
        keyExtractor={(row, index) => ('id' in row ? `row ${row.id}` : `heading ${index}`)}
        ListFooterComponent={footer}
        // Most forms show whole at once.
        initialNumToRender={20}
        windowSize={11}
        // A report that can only be read has no button below it.
        contentContainerStyle={{ paddingBottom: bottom }}
        // A row that is out of sight could not take the focus.
        removeClippedSubviews={false}
        keyboardShouldPersistTaps="handled"
        {...closingKeyboardOnDrag}
      />
    </FormBody>
  );
}

const styles = StyleSheet.create({ body: { flexGrow: 1, flexShrink: 1 } });
