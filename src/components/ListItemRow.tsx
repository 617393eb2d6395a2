import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { FontFamily, FontSize, moderateScale, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';
import { Touchable } from './Touchable';

export type ListItemProps = {
  icon: IconDrawing;
  title: string;
  subtitle: string;
  iconColor: string;
  iconBgColor: string;
  onPress?: () => void;
};

type ListItemRowProps = ListItemProps & {
  label?: string;
  hint?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  /** Stands at the end of the row. */
  children?: ReactNode;
};

/** What `ListItemCard` and `ListItemCardWithBadge` have in common. */
export function ListItemRow({
  icon: Icon,
  title,
  subtitle,
  iconColor,
  iconBgColor,
  onPress,
  label,
  hint,
  titleStyle,
  subtitleStyle,
  children,
}: ListItemRowProps) {
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  return (
    <Touchable aria-label={label} accessibilityHint={hint} onPress={onPress} style={styles.row}>
      <View style={[styles.icon, { backgroundColor: isDark ? colors.backgroundTertiary : iconBgColor }]}>
        <Icon size={24} color={iconColor} />
      </View>
      <View style={styles.texts}>
        <AppText style={[styles.title, titleStyle]}>{title}</AppText>
        <AppText style={[styles.subtitle, subtitleStyle]}>{subtitle}</AppText>
      </View>
      {children}
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(Spacing.md),
    marginBottom: moderateScale(8),
    padding: moderateScale(Spacing.md),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: moderateScale(Radius.lg),
    backgroundColor: colors.cardBackground,
    ...Shadows.level1,
  },
  icon: {
    width: moderateScale(48),
    height: moderateScale(48),
    borderRadius: moderateScale(12),
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm), color: colors.textPrimary },
  subtitle: { fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.xs), color: colors.textSecondary },
}));
