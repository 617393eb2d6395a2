import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { Pressable, StyleSheet } from 'react-native';

type BackButtonProps = { onPress?: () => void; iconColor?: string; size?: number };

export const BackButton = ({ onPress, iconColor = '#000000', size = 24 }: BackButtonProps) => (
  <Pressable role="button" aria-label="Go back" hitSlop={4} onPress={onPress} style={styles.button}>
    <ChevronLeft size={size} color={iconColor} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
