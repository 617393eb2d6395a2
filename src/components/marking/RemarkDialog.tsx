import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { TextField } from '@/components/TextField';
import { useDraft } from '@/core/session/useDraft';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { StudentMarks } from './GradeRow';

type RemarkFormProps = {
  title: string;
  placeholder: string;
  /** Names what the class is marked for. */
  sheetKey: string;
  student: StudentMarks;
  onSave: (remark: string) => void;
  onClose: () => void;
};

type RemarkDialogProps = Omit<RemarkFormProps, 'student'> & { visible: boolean; student?: StudentMarks };

/** What the teacher has to say about a student's work. */
export const RemarkDialog = ({ visible, student, ...form }: RemarkDialogProps) => (
  <Dialog visible={visible} title={form.title} closedBy="closeButton" onClose={form.onClose}>
    {student ? <RemarkForm key={student.id} student={student} {...form} /> : null}
  </Dialog>
);

function RemarkForm({ title, placeholder, sheetKey, student, onSave, onClose }: RemarkFormProps) {
  const styles = createStyles(useTheme().colors);
  const [remark, setRemark, forget] = useDraft(`${sheetKey}/remarks/${student.id}`, student.remark);
  const leaveBy = (leave: () => void) => () => {
    forget();
    leave();
  };
  return (
    <View style={styles.column}>
      <View>
        <AppText look="label">{student.name}</AppText>
        <AppText look="detail">{`Marks: ${student.marks || '-'} | Grade: ${student.grade}`}</AppText>
      </View>
      {student.isLocked ? (
        <AppText look="body">{student.remark}</AppText>
      ) : (
        <>
          <TextField
            aria-label={title}
            value={remark}
            onChangeText={setRemark}
            placeholder={placeholder}
            multiline
            numberOfLines={4}
            autoFocus
          />
          <View style={styles.buttons}>
            <Button variant="outlined" label="Cancel" onPress={leaveBy(onClose)} style={styles.button} />
            <Button label="Save Remark" onPress={leaveBy(() => onSave(remark))} style={styles.button} />
          </View>
        </>
      )}
    </View>
  );
}

const createStyles = styleFactory(() => ({
  column: { gap: Spacing.md },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
}));
