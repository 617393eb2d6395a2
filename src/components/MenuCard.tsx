import { View } from 'react-native';
import { FontFamily, FontSize, getScreenDimensions, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { GradientFill } from './GradientFill';
import type { IconDrawing } from './IconDrawing';
import { Touchable } from './Touchable';

// Three to a row, between the margins of the screen and with two gaps.
const TILE_WIDTH = Math.floor((getScreenDimensions().width - 2 * Spacing.md - 2 * Spacing.sm) / 3);

type MenuCardProps = {
  icon: IconDrawing;
  label: string;
  /** From top to bottom. Without them the tile is plain, with the icon in a ring. */
  gradientColors?: readonly string[];
  /** The ring and the icon of a plain tile. */
  iconBgColor?: string;
  onPress?: () => void;
};

/** A square tile of a menu. It grows when its label needs more lines or the font is enlarged. */
export function MenuCard({ icon: Icon, label, gradientColors, iconBgColor, onPress }: MenuCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const hasGradient = !!gradientColors?.length;
  const iconColor = hasGradient ? colors.white : (iconBgColor ?? colors.primary);
  return (
    <Touchable onPress={onPress} style={styles.tile}>
      {hasGradient ? (
        <View style={styles.gradient}>
          <GradientFill colors={gradientColors} />
        </View>
      ) : null}
      <View style={[styles.ring, hasGradient && styles.ringOnGradient, { borderColor: iconColor }]}>
        <Icon size={28} color={iconColor} />
      </View>
      <View style={styles.labelSpace}>
        <AppText style={[styles.label, hasGradient && styles.labelOnGradient]} numberOfLines={2}>
          {label}
        </AppText>
      </View>
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  tile: {
    width: TILE_WIDTH,
    minHeight: TILE_WIDTH,
    alignItems: 'center',
    paddingTop: 12,
    paddingHorizontal: Spacing.sm,
    borderRadius: Radius.lg,
    backgroundColor: colors.cardBackground,
    ...Shadows.level1,
  },
  gradient: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, borderRadius: Radius.lg, overflow: 'hidden' },
  ring: {
    width: 56,
    height: 56,
    borderRadius: 28,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.cardBackground,
  },
  // Takes what the ring leaves, so that the icons of a row stand level whether a label needs one line or two.
  labelSpace: { flexGrow: 1, justifyContent: 'center', paddingTop: Spacing.xs, paddingBottom: Spacing.sm },
  ringOnGradient: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  label: {
    fontFamily: FontFamily.medium,
    fontSize: FontSize.xs,
    lineHeight: 20,
    color: colors.textSecondary,
    textAlign: 'center',
  },
  labelOnGradient: { color: colors.white },
}));
