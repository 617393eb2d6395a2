import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { NetworkPicture } from '@/components/NetworkPicture';
import { FontFamily } from '@/theme';
import { inkOnPale } from './classColors';

type PaleDiscProps = {
  size: number;
  /** Colour of the letters, as "#RRGGBB". */
  color: string;
  backgroundColor: string;
  text?: string;
  imageUrl?: string | null;
  /** Stands there in place of the text. */
  icon?: ReactNode;
};

/** So many have room. */
const MOST_LETTERS = 3;

/** A round spot in the colour of a class or a teacher, with a picture, an icon or a few letters. */
export const PaleDisc = ({ size, color, backgroundColor, text, imageUrl, icon }: PaleDiscProps) => (
  // The name stands beside it.
  <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}>
    <NetworkPicture url={imageUrl}>
      {icon ?? (
        <AppText
          numberOfLines={1}
          allowFontScaling={false}
          style={[styles.text, { color: inkOnPale(color), fontSize: size * 0.36 }]}
        >
          {[...(text ?? '')].slice(0, MOST_LETTERS)}
        </AppText>
      )}
    </NetworkPicture>
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  text: { fontFamily: FontFamily.bold },
});
