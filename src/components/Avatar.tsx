import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { FontFamily, FontWeight, GuardianColors } from '@/theme';
import { NetworkPicture } from './NetworkPicture';

type AvatarProps = { imageUrl?: string | null; name?: string | null; size?: number; style?: StyleProp<ViewStyle> };

/** A person's picture, or the first letter of the name. */
export const Avatar = memo(function Avatar({ imageUrl, name, size = 40, style }: AvatarProps) {
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }, style]}>
      <NetworkPicture url={imageUrl}>
        <Text style={[styles.letter, { fontSize: size * 0.4 }]} allowFontScaling={false}>
          {[...(name ?? '').trim()][0]?.toUpperCase()}
        </Text>
      </NetworkPicture>
    </View>
  );
});

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: GuardianColors.primary },
  letter: { fontFamily: FontFamily.semiBold, fontWeight: FontWeight.semiBold, color: '#FFFFFF' },
});
