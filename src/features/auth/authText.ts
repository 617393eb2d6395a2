import { StyleSheet } from 'react-native';
import { AuthColors, FontFamily, FontSize, FontWeight, moderateScale } from '@/theme';

/** The page's colours end in a light blue; the shadow keeps white letters readable there. */
const onGradient = {
  color: AuthColors.textOnGradient,
  textShadowColor: 'rgba(8, 47, 104, 0.8)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

/** The kinds of text that stand on the coloured page and its panels. */
export const authText = StyleSheet.create({
  title: {
    ...onGradient,
    fontFamily: FontFamily.recoleta.regular,
    fontSize: moderateScale(FontSize['2xl']),
    textAlign: 'center',
  },
  paragraph: {
    ...onGradient,
    fontFamily: FontFamily.robotoCondensed.regular,
    fontSize: moderateScale(FontSize.base),
    textAlign: 'center',
  },
  label: {
    ...onGradient,
    fontFamily: FontFamily.robotoCondensed.medium,
    fontWeight: FontWeight.medium,
    fontSize: moderateScale(FontSize.base),
  },
  error: {
    ...onGradient,
    color: AuthColors.errorText,
    fontFamily: FontFamily.robotoCondensed.medium,
    fontWeight: FontWeight.medium,
    fontSize: moderateScale(FontSize.sm),
  },
});
