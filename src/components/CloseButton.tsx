import X from 'lucide-react-native/icons/x';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { Touchable } from './Touchable';

/** The round button at the top of a sheet. */
export function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Touchable aria-label={t('common.close')} hitSlop={6} onPress={onPress} style={styles.button}>
      <X size={moderateScale(18)} color={colors.textSecondary} />
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  button: {
    alignSelf: 'flex-start',
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
}));
