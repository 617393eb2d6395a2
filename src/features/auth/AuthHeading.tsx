import Lock from 'lucide-react-native/icons/lock';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { AuthColors, FontSize, moderateScale } from '@/theme';
import { authText } from './authText';

type AuthHeadingProps = { title: string; text: string };

/** Says under a framed lock what a password screen is for. */
export const AuthHeading = ({ title, text }: AuthHeadingProps) => (
  <View style={styles.heading}>
    <View style={styles.frame}>
      <Lock size={moderateScale(26)} color={AuthColors.textOnGradient} />
    </View>
    <AppText role="heading" style={[authText.title, styles.title]}>
      {title}
    </AppText>
    <AppText style={[authText.paragraph, styles.text]}>{text}</AppText>
  </View>
);

const FRAME = moderateScale(60);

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
  title: { marginTop: moderateScale(12), fontSize: moderateScale(FontSize.xl) },
  text: { marginTop: moderateScale(4) },
});
