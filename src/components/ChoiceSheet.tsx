import { Pressable, View } from 'react-native';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { waitForModalDismiss } from './attachments/waitForModalDismiss';
import { BottomSheet, useSheetClearance } from './BottomSheet';
import type { IconDrawing } from './IconDrawing';

export type SheetChoice = { label: string; Icon: IconDrawing; color?: string; onChoose: () => void };

type ChoiceSheetProps = { visible: boolean; title?: string; choices: SheetChoice[]; onClose: () => void };

/**
 * Asks which of a few things to do, such as from where a picture comes. What was chosen begins when the sheet has gone:
 * the system's own camera and pickers may never appear over it.
 */
export function ChoiceSheet({ visible, title, choices, onClose }: ChoiceSheetProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const choose = ({ onChoose }: SheetChoice) => {
    onClose();
    waitForModalDismiss(onChoose);
  };
  return (
    <BottomSheet visible={visible} onClose={onClose}>
      <View style={[styles.content, { paddingBottom }]}>
        {title ? (
          <AppText role="heading" look="heading" style={styles.title}>
            {title}
          </AppText>
        ) : null}
        {choices.map((choice) => (
          <Pressable
            key={choice.label}
            role="button"
            onPress={() => choose(choice)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <View style={[styles.icon, { backgroundColor: `${choice.color ?? colors.primary}1F` }]}>
              <choice.Icon size={moderateScale(22)} color={choice.color ?? colors.primary} />
            </View>
            <AppText look="label" style={styles.label}>
              {choice.label}
            </AppText>
          </Pressable>
        ))}
      </View>
    </BottomSheet>
  );
}

const createStyles = styleFactory((colors) => ({
  content: { paddingTop: Spacing.sm },
  title: { paddingHorizontal: Spacing.md, paddingBottom: Spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    minHeight: moderateScale(60),
    paddingHorizontal: Spacing.md,
    paddingVertical: Spacing.sm,
  },
  pressed: { backgroundColor: colors.backgroundTertiary },
  icon: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  label: { flex: 1 },
}));
