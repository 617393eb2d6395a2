import Navigation from 'lucide-react-native/icons/navigation';
import { ActivityIndicator, Pressable } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Radius, styleFactory, TeacherColors, useTheme } from '@/theme';
import { overMap } from './overMap';

type RecenterButtonProps = { isLocating: boolean; onPress: () => void };

/** Looks for the visitor again. */
export function RecenterButton({ isLocating, onPress }: RecenterButtonProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const color = inkOf(TeacherColors.headerBackground, colors);
  return (
    <Pressable
      role="button"
      aria-label={t('public.map.recenter')}
      aria-busy={isLocating}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {isLocating ? <ActivityIndicator size="small" color={color} /> : <Navigation size={22} color={color} />}
    </Pressable>
  );
}

const createStyles = styleFactory((colors) => ({
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    ...overMap(colors),
  },
  pressed: { backgroundColor: colors.backgroundTertiary },
}));
