import { StyleSheet } from 'react-native';
import { AuthColors, FontFamily, getScreenDimensions, moderateScale } from '@/theme';

const { width, height } = getScreenDimensions();

export const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  logo: { width: moderateScale(120), height: moderateScale(120) },
  name: {
    marginTop: moderateScale(20),
    color: AuthColors.textOnGradient,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(36),
    letterSpacing: 1,
    textAlign: 'center',
  },
  tagline: {
    marginTop: moderateScale(8),
    color: 'rgba(255, 255, 255, 0.8)',
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(14),
    textAlign: 'center',
  },
  band: { position: 'absolute', left: 0, right: 0, bottom: 0, height: height * 0.15, overflow: 'hidden' },
  arc: {
    position: 'absolute',
    top: 0,
    left: -width * 0.5,
    width: width * 2,
    height: width * 2,
    borderRadius: width,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
});
