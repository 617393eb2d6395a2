import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { Button } from './Button';

type SaveButtonProps = {
  label: string;
  /** Read out in place of the label. */
  description?: string;
  color?: string;
  onPress: () => void;
  loading: boolean;
  disabled?: boolean;
};

/** The bar that sends what a screen has gathered. It stands below the screen's list. */
export function SaveButton({ loading, ...button }: SaveButtonProps) {
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, Spacing.md) }]}>
      <Button {...button} isBusy={loading} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  bar: {
    paddingTop: 12,
    paddingHorizontal: Spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.backgroundSecondary,
  },
}));
