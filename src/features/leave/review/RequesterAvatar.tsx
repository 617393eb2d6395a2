import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { isPicture } from '@/components/fullUrl';
import { NetworkPicture } from '@/components/NetworkPicture';
import { FontFamily, FontSize, moderateScale, Radius } from '@/theme';

/** In place of a picture's address, servers may send the letters to show; of anything longer, `otherwise` is shown. */
export function RequesterAvatar({ avatar, otherwise }: { avatar?: string | null; otherwise: string }) {
  const pictureUrl = avatar && isPicture(avatar) ? avatar : null;
  const letters = !pictureUrl && avatar && avatar.length <= 3 ? avatar : otherwise;
  return (
    <View style={styles.disc}>
      <NetworkPicture url={pictureUrl}>
        <AppText style={styles.letters} allowFontScaling={false}>
          {letters}
        </AppText>
      </NetworkPicture>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.full,
    backgroundColor: '#3B82F6',
  },
  letters: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
});
