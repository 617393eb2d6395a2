import { Pressable, View } from 'react-native';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { waitForModalDismiss } from './attachments/waitForModalDismiss';
import { BottomSheet, useSheetClearance } from './BottomSheet';
import { Button } from './Button';
import type { IconDrawing } from './IconDrawing';

export type SheetChoice = {
  label: string;
  Icon: IconDrawing;
  color?: string;
  disabled?: boolean;
  /** The sheet stays until it is closed, for a choice that is to be confirmed first. */
  staysOpen?: boolean;
  onChoose: () => void;
};

type ChoiceSheetProps = {
  visible: boolean;
  title?: string;
  /** Under the title. */
  hint?: string;
  choices: SheetChoice[];
  /** Puts the choices side by side, with a button below them that closes the sheet. */
  cancelLabel?: string;
  onClose: () => void;
};

/**
 * Asks which of a few things to do, such as from where a picture comes. What was chosen begins when the sheet has gone:
 * the system's own camera and pickers may never appear over it.
 */
export function ChoiceSheet({ visible, title, hint, choices, cancelLabel, onClose }: ChoiceSheetProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const look = cancelLabel
    ? { choices: styles.tiles, choice: styles.tile, icon: styles.disc, label: styles.tileLabel }
    : { choices: undefined, choice: styles.row, icon: styles.square, label: styles.label };
  const choose = ({ staysOpen, onChoose }: SheetChoice) => {
    if (staysOpen) return onChoose();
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
        {hint ? (
          <AppText look="detail" style={styles.hint}>
            {hint}
          </AppText>
        ) : null}
        <View style={look.choices}>
          {choices.map((choice) => (
            <Pressable
              key={choice.label}
              role="button"
              disabled={choice.disabled}
              onPress={() => choose(choice)}
              style={({ pressed }) => [look.choice, pressed && styles.pressed, choice.disabled && styles.off]}
            >
              <View style={[styles.icon, look.icon, { backgroundColor: `${choice.color ?? colors.primary}1F` }]}>
                <choice.Icon size={moderateScale(22)} color={choice.color ?? colors.primary} />
              </View>
              <AppText look="label" style={[look.label, !!choice.color && { color: choice.color }]}>
                {choice.label}
              </AppText>
            </Pressable>
          ))}
        </View>
        {cancelLabel ? <Button label={cancelLabel} variant="outlined" onPress={onClose} style={styles.cancel} /> : null}
      </View>
    </BottomSheet>
  );
}

const createStyles = styleFactory((colors) => ({
  content: { paddingTop: Spacing.sm },
  title: { paddingHorizontal: Spacing.md, paddingBottom: Spacing.sm },
  hint: { paddingHorizontal: Spacing.md, paddingBottom: Spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    minHeight: moderateScale(60),
    paddingHorizontal: Spacing.md,
    paddingVertical: Spacing.sm,
  },
  pressed: { backgroundColor: colors.backgroundTertiary },
  off: { opacity: 0.5 },
  icon: { alignItems: 'center', justifyContent: 'center' },
  square: { width: moderateScale(44), height: moderateScale(44), borderRadius: Radius.md },
  label: { flex: 1 },
  tiles: { flexDirection: 'row', justifyContent: 'space-evenly', paddingHorizontal: Spacing.sm },
  tile: {
    flex: 1,
    maxWidth: moderateScale(140),
    alignItems: 'center',
    gap: Spacing.sm,
    padding: Spacing.sm,
    borderRadius: Radius.md,
  },
  disc: { width: moderateScale(56), height: moderateScale(56), borderRadius: Radius.full },
  tileLabel: { textAlign: 'center' },
  cancel: { marginHorizontal: Spacing.md, marginTop: Spacing.md },
}));
