import { type ReactNode, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { FormBody } from '@/components/FormBody';
import { SheetHeader } from '@/components/SheetHeader';
import { TextField } from '@/components/TextField';
import { useFieldInSight } from '@/components/useFieldInSight';
import { closingKeyboardOnDrag } from '@/platform/keyboard';
import { Spacing, styleFactory, useTheme } from '@/theme';

type ReasonField = {
  label: string;
  isRequired?: boolean;
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
  error?: string;
};

type LeaveFormProps = {
  visible: boolean;
  title: string;
  isSending: boolean;
  onClose: () => void;
  /** Throws away what was entered: by a button beside the title, where the form has none of its own. */
  onCancel?: () => void;
  /** What is asked before the reason. */
  children: ReactNode;
  /** The form's only text field: it stays in sight when the keyboard takes its part of the screen. */
  reason: ReasonField;
  /** Asks for a file, where one may be of use. */
  file: ReactNode;
  /** The buttons. */
  footer: ReactNode;
};

/** The sheet in which somebody asks for leave. What was typed must be kept outside: it makes way for other screens. */
export function LeaveForm(props: LeaveFormProps) {
  const { visible, title, isSending, onClose, onCancel, children, reason, file, footer } = props;
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const scrollRef = useRef<ScrollView>(null);
  const field = useFieldInSight(scrollRef)('reason');
  return (
    <BottomSheet isForm visible={visible} onClose={onClose}>
      <SheetHeader title={title} onClose={onCancel} />
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom }]}
        {...closingKeyboardOnDrag}
      >
        <FormBody isSending={isSending} style={styles.body}>
          {children}
          <View {...field.group}>
            <TextField multiline {...reason} {...field.input} />
          </View>
          {file}
        </FormBody>
        {footer}
      </ScrollView>
    </BottomSheet>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.md, padding: Spacing.md },
  body: { gap: Spacing.md },
}));
