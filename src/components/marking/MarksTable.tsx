import { type ComponentProps, type ReactNode, useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormBody } from '@/components/FormBody';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { SaveButton } from '@/components/SaveButton';
import { useFieldRows } from '@/components/useFieldRows';
import { useIsTight } from '@/components/useIsTight';
import type { RecordId } from '@/core/session/types';
import { closingKeyboardOnDrag } from '@/platform/keyboard';
import { Spacing, TeacherColors } from '@/theme';
import { GradeFigures } from './GradeFigures';
import { GradeHeading, GradeRow, type StudentMarks } from './GradeRow';
import { RemarkDialog } from './RemarkDialog';
import { SmoothHeight } from './SmoothHeight';
import { useIsCompact } from './useIsCompact';

const keyOf = ({ id }: StudentMarks) => String(id);

type MarksTableProps = {
  /** Names what the class is marked for. */
  sheetKey: string;
  load: ListLoad;
  failedText?: string;
  students: StudentMarks[];
  maxMarks: number;
  figures: ComponentProps<typeof GradeFigures>['figures'];
  remarkTitle: string;
  remarkPlaceholder: string;
  saveLabel: string;
  isSaving: boolean;
  onMarksChange: (id: RecordId, text: string) => void;
  onRemarkChange: (id: RecordId, remark: string) => void;
  onSave: () => void;
  /** Stands above the table. */
  children?: ReactNode;
};

/** A teacher enters the marks of a class, each with a remark, and saves them together. */
export function MarksTable(props: MarksTableProps) {
  const { sheetKey, load, students, isSaving } = props;
  const isCompact = useIsCompact();
  const isTight = useIsTight();
  const { list, ...fields } = useFieldRows<StudentMarks>();
  const lastOpenPlace = students.map(({ isLocked }) => isLocked).lastIndexOf(false);
  const [remarked, setRemarked] = useState<{ id?: RecordId; isOpen: boolean }>({ isOpen: false });
  const openRemark = useCallback((id: RecordId) => setRemarked({ id, isOpen: true }), []);
  const closeRemark = () => setRemarked((last) => ({ ...last, isOpen: false }));
  const remarkedStudent = students.find(({ id }) => id === remarked.id);
  const hasLoaded = load.data !== undefined;

  const renderRow = ({ item, index }: { item: StudentMarks; index: number }) => (
    <GradeRow
      {...item}
      place={index}
      isLast={index === lastOpenPlace}
      maxMarks={props.maxMarks}
      onMarksChange={props.onMarksChange}
      onRemarkPress={openRemark}
      {...fields}
    />
  );
  const top = hasLoaded ? (
    <>
      <SmoothHeight>
        {/* In the list they scroll away by themselves. */}
        <GradeFigures figures={props.figures} isCompact={isCompact && !isTight} />
        {props.children}
      </SmoothHeight>
      <GradeHeading />
    </>
  ) : null;
  return (
    <>
      {isTight ? null : top}
      <FormBody isSending={isSaving} style={styles.body}>
        <LoadedList
          ref={list}
          load={load}
          data={students}
          keyExtractor={keyOf}
          renderItem={renderRow}
          ListHeaderComponent={isTight ? top : null}
          ListHeaderComponentStyle={styles.top}
          ItemSeparatorComponent={null}
          contentContainerStyle={[styles.content, { paddingBottom: isCompact ? Spacing.xl : Spacing.xxxl }]}
          keyboardShouldPersistTaps="handled"
          {...closingKeyboardOnDrag}
          // A row that is out of sight could not take the focus.
          removeClippedSubviews={false}
          failedText={props.failedText}
          color={TeacherColors.headerBackground}
        />
      </FormBody>
      {hasLoaded ? <SaveButton label={props.saveLabel} onPress={props.onSave} loading={isSaving} /> : null}
      <RemarkDialog
        sheetKey={sheetKey}
        title={props.remarkTitle}
        placeholder={props.remarkPlaceholder}
        visible={remarked.isOpen}
        student={remarkedStudent}
        onSave={(remark) => {
          if (remarkedStudent) props.onRemarkChange(remarkedStudent.id, remark);
          closeRemark();
        }}
        onClose={closeRemark}
      />
    </>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 }, content: { padding: 0 }, top: { marginBottom: 0 } });
