import { StyleSheet } from 'react-native';
import type { IconDrawing } from '@/components/IconDrawing';
import { Touchable } from '@/components/Touchable';
import { moderateScale, Radius } from '@/theme';

type CardButtonProps = {
  label: string;
  Icon: IconDrawing;
  color: string;
  /** On a spot of its colour. */
  isFilled?: boolean;
  onPress: () => void;
};

/** A small round button in the corner of a card. */
export const CardButton = ({ label, Icon, color, isFilled = true, onPress }: CardButtonProps) => (
  <Touchable
    aria-label={label}
    hitSlop={10}
    onPress={onPress}
    style={[styles.button, isFilled && { backgroundColor: `${color}26` }]}
  >
    <Icon size={moderateScale(18)} color={color} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    width: moderateScale(32),
    height: moderateScale(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
});
