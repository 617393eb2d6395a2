import { StyleSheet, Text, View } from 'react-native';
import { FontFamily, FontWeight } from '@/theme';
import { HeaderButton } from './HeaderButton';
import { NetworkPicture } from './NetworkPicture';

type HeaderAvatarProps = {
  pictureUrl?: string;
  initials: string;
  /** The colour of the bar, in which the initials are drawn. */
  barColor: string;
  label: string;
  hint?: string;
  onPress: () => void;
};

/** The signed-in person, at the end of a tab's bar. */
export const HeaderAvatar = ({ pictureUrl, initials, barColor, label, hint, onPress }: HeaderAvatarProps) => (
  <HeaderButton label={label} hint={hint} onPress={onPress} style={styles.button}>
    <NetworkPicture url={pictureUrl}>
      <View style={styles.disc}>
        <Text style={[styles.initials, { color: barColor }]} maxFontSizeMultiplier={1.3}>
          {initials}
        </Text>
      </View>
    </NetworkPicture>
  </HeaderButton>
);

const styles = StyleSheet.create({
  button: { overflow: 'hidden' },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  initials: { fontFamily: FontFamily.bold, fontWeight: FontWeight.bold, fontSize: 12 },
});
