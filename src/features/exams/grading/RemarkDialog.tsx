import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { TextField } from '@/components/TextField';
import { useDraft } from '@/core/session/useDraft';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { GradeEntryRow } from './gradeRules';

type RemarkFormProps = {
  /** Names the class's marks in the subject. */
  sheetKey: string;
  row: GradeEntryRow;
  onSave: (remark: string) => void;
  onClose: () => void;
};

type RemarkDialogProps = Omit<RemarkFormProps, 'row'> & { visible: boolean; row?: GradeEntryRow };

/** What the teacher has to say about a student's exam. */
export const RemarkDialog = ({ visible, row, ...form }: RemarkDialogProps) => (
  <Dialog visible={visible} title="Exam Remark" closedBy="closeButton" onClose={form.onClose}>
    {row ? <RemarkForm key={row.student.id} row={row} {...form} /> : null}
  </Dialog>
);

function RemarkForm({ sheetKey, row, onSave, onClose }: RemarkFormProps) {
  const styles = createStyles(useTheme().colors);
  const [remark, setRemark, forget] = useDraft(`${sheetKey}/remarks/${row.student.id}`, row.remark);
  const leaveBy = (leave: () => void) => () => {
    forget();
    leave();
  };
  return (
    <View style={styles.column}>
      <View>
        <AppText look="label">{row.student.name}</AppText>
        <AppText look="detail">{`Marks: ${row.marks || '-'} | Grade: ${row.grade}`}</AppText>
      </View>
      <TextField
        aria-label="Exam Remark"
        value={remark}
        onChangeText={setRemark}
        placeholder="Enter remark for this student's exam performance..."
        multiline
        numberOfLines={4}
        autoFocus
      />
      <View style={styles.buttons}>
        <Button variant="outlined" label="Cancel" onPress={leaveBy(onClose)} style={styles.button} />
        <Button label="Save Remark" onPress={leaveBy(() => onSave(remark))} style={styles.button} />
      </View>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  column: { gap: Spacing.md },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
}));
