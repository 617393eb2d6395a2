import ChevronRight from 'lucide-react-native/icons/chevron-right';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import { ActivityIndicator, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

const ICON_COLOR = '#06B6D4';

type RoleSwitchProps = {
  title: string;
  subtitle: string;
  switchingText: string;
  isSwitching: boolean;
  onPress: () => void;
};

/** Leads whoever is both teacher and parent to the other side of the app. */
export function RoleSwitch({ title, subtitle, switchingText, isSwitching, onPress }: RoleSwitchProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Touchable aria-label={title} aria-busy={isSwitching} disabled={isSwitching} onPress={onPress} style={styles.card}>
      <View style={styles.icon}>
        {isSwitching ? (
          <ActivityIndicator size="small" color={ICON_COLOR} />
        ) : (
          <RefreshCw size={moderateScale(20)} color={ICON_COLOR} />
        )}
      </View>
      <View style={styles.texts}>
        <AppText look="label">{title}</AppText>
        <AppText look="detail">{isSwitching ? switchingText : subtitle}</AppText>
      </View>
      {isSwitching ? null : <ChevronRight size={moderateScale(20)} color={colors.textMuted} />}
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    padding: Spacing.md,
    borderRadius: Radius.lg,
    borderWidth: 2,
    borderColor: ICON_COLOR,
    backgroundColor: colors.surface,
  },
  icon: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: `${ICON_COLOR}26`,
  },
  texts: { flex: 1, gap: 2 },
}));
