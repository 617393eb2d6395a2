import { Text, View } from 'react-native';
import { NetworkPicture } from '@/components/NetworkPicture';
import { FontFamily, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type InitialTileProps = {
  name?: string | null;
  /** As #RRGGBB. */
  color: string;
  logoUrl?: string | null;
};

/** The first letter of a name on a tinted square, or the logo in its place. */
export function InitialTile({ name, color, logoUrl }: InitialTileProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={[styles.tile, { backgroundColor: `${color}${colors.isDark ? '33' : '1F'}` }]}>
      <NetworkPicture url={logoUrl} contentFit="contain">
        <Text allowFontScaling={false} style={[styles.letter, { color: inkOf(color, colors) }]}>
          {[...(name ?? '').trim()][0]}
        </Text>
      </NetworkPicture>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  tile: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.md,
  },
  letter: { fontFamily: FontFamily.bold, fontSize: moderateScale(18) },
}));
