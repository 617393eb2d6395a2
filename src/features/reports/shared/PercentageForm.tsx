import { type ReactElement, useCallback, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ListHandle } from '@/components/LoadedList';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { closingKeyboardOnDrag, useKeyboardHeight } from '@/platform/keyboard';
import { PercentageHeading, type PercentageItem, type PercentageLook, PercentageRow } from './PercentageRow';

type PercentageSection = { title: string; items: PercentageItem[] };

type PercentageFormProps = PercentageLook & {
  sections: PercentageSection[];
  /** Above the percentages. */
  columnTitle: string;
  /** What is on its way to the school must not change. */
  isFrozen?: boolean;
  onChange: (id: RecordId, text: string) => void;
  /** Below the rows. */
  footer?: ReactElement;
};

type Row = PercentageItem | { heading: string };

const toRows = (sections: PercentageSection[]): Row[] =>
  sections.flatMap(({ title, items }) => [{ heading: title }, ...items]);

/** Rows with a percentage each, as many as a class has students. */
export function PercentageForm({
  sections,
  columnTitle,
  isFrozen = false,
  onChange,
  footer,
  ...look
}: PercentageFormProps) {
  const { t } = useAppTranslation();
  const keyboardHeight = useKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<ListHandle<Row>>(null);
  const focusedId = useRef<RecordId>(undefined);
  const onFocus = useCallback((id: RecordId) => {
    focusedId.current = id;
  }, []);
  const rows = toRows(sections);
  const latestRows = useRef(rows);
  latestRows.current = rows;

  // The keyboard may have come over the field that called it.
  useEffect(() => {
    const index = latestRows.current.findIndex((row) => 'id' in row && row.id === focusedId.current);
    if (keyboardHeight > 0 && index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5 });
  }, [keyboardHeight]);

  // Fields that cannot be touched any more could still be typed into.
  useEffect(() => {
    if (isFrozen) Keyboard.dismiss();
  }, [isFrozen]);

  const renderRow = ({ item }: { item: Row }) =>
    'heading' in item ? (
      <PercentageHeading
        title={item.heading}
        color={look.color}
        percentage={columnTitle}
        grade={look.grades && t('reportCard.grade')}
      />
    ) : (
      <PercentageRow {...item} {...look} onChange={onChange} onFocus={onFocus} />
    );
  return (
    <FlatList
      ref={list}
      data={rows}
      renderItem={renderRow}
      keyExtractor={(row, index) => ('id' in row ? `row ${row.id}` : `heading ${index}`)}
      ListFooterComponent={footer}
      // Most forms show whole at once.
      initialNumToRender={20}
      windowSize={11}
      style={isFrozen && styles.frozen}
      // A report that can only be read has no button below it.
      contentContainerStyle={{ paddingBottom: bottom }}
      keyboardShouldPersistTaps="handled"
      {...closingKeyboardOnDrag}
    />
  );
}

const styles = StyleSheet.create({ frozen: { pointerEvents: 'none' } });
