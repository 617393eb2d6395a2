import Info from 'lucide-react-native/icons/info';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

/** Says why the marks can only be looked at. */
export function Notice({ text }: { text: string }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.strip}>
      <Info size={moderateScale(18)} color={colors.info} />
      <AppText look="detail" style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    padding: moderateScale(12),
    borderRadius: Radius.md,
    backgroundColor: colors.infoBg,
  },
  text: { flex: 1, color: colors.textPrimary },
}));
