import Lock from 'lucide-react-native/icons/lock';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { AuthColors, moderateScale, Radius } from '@/theme';
import { authText } from './authText';

type AuthHeadingProps = { title: string; text: string; isLarge?: boolean };

/** Says under a framed lock what a password screen is for. */
export const AuthHeading = ({ title, text, isLarge }: AuthHeadingProps) => (
  <View style={styles.heading}>
    <View style={[styles.frame, isLarge && styles.largeFrame]}>
      <Lock size={moderateScale(isLarge ? 36 : 26)} color={AuthColors.textOnGradient} />
    </View>
    <AppText role="heading" style={[authText.title, styles.title]}>
      {title}
    </AppText>
    <AppText style={[authText.paragraph, styles.text]}>{text}</AppText>
  </View>
);

const FRAME = moderateScale(60);
const LARGE_FRAME = moderateScale(80);

const styles = StyleSheet.create({
  heading: { alignItems: 'center', marginVertical: moderateScale(16) },
  frame: {
    width: FRAME,
    height: FRAME,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: FRAME / 2,
    borderWidth: 1,
    borderColor: AuthColors.iconContainerBorder,
    backgroundColor: AuthColors.iconContainerBg,
  },
  largeFrame: { width: LARGE_FRAME, height: LARGE_FRAME, borderRadius: Radius.xxl },
  title: { marginTop: moderateScale(12) },
  text: { marginTop: moderateScale(4) },
});
