import Funnel from 'lucide-react-native/icons/funnel';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, styleFactory, TeacherColors, useTheme } from '@/theme';

export type FilterButtonProps = {
  /** The list is narrowed by a filter. */
  isActive: boolean;
  onPress: () => void;
};

/** Stands beside a search field and is as high as that. */
export function FilterButton({ isActive, onPress }: FilterButtonProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Touchable
      aria-label={t('public.filters.accessibility.open')}
      onPress={onPress}
      style={[styles.button, isActive && styles.active]}
    >
      <Funnel
        size={moderateScale(20)}
        color={isActive ? inkOf(TeacherColors.headerBackground, colors) : colors.textSecondary}
      />
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  button: {
    width: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  active: { borderColor: TeacherColors.headerBackground, backgroundColor: `${TeacherColors.headerBackground}20` },
}));
