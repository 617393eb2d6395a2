import { fontFace } from '@/platform/fonts';

export const FontSize = {
  xxs: 10,
  xs: 10,
  sm: 12,
  base: 14,
  md: 16,
  lg: 18,
  xl: 20,
  '2xl': 24,
  '3xl': 28,
  '4xl': 32,
  '5xl': 36,
  '6xl': 48,
  xsmall: 10,
  small: 12,
  medium: 16,
  large: 18,
  xlarge: 20,
  xxl: 24,
} as const;

export const FontWeight = {
  light: '300',
  regular: '400',
  medium: '500',
  semiBold: '600',
  bold: '700',
  extraBold: '800',
} as const;

const displayRegular = fontFace('SF-Pro-Display-Regular');
const displayMedium = fontFace('SF-Pro-Display-Medium');
const displayBold = fontFace('SF-Pro-Display-Bold');
const textRegular = fontFace('SF-Pro-Text-Regular');
const textBold = fontFace('SF-Pro-Text-Bold');

/**
 * The names under which the font files are registered: those of the design's own fonts, for which free ones stand in
 * (see plugins/fontFaces.ts). There is no semibold file: bold stands in for it.
 */
export const FontFamily = {
  sfProDisplay: {
    regular: displayRegular,
    medium: displayMedium,
    bold: displayBold,
    semibold: displayBold,
    semiBold: displayBold,
    heavy: displayBold,
  },
  sfProText: {
    regular: textRegular,
    medium: fontFace('SF-Pro-Text-Medium'),
    bold: textBold,
    semibold: textBold,
    semiBold: textBold,
    heavy: textBold,
    light: textRegular,
  },
  robotoCondensed: {
    regular: fontFace('Roboto_Condensed-Regular'),
    medium: fontFace('Roboto_Condensed-Medium'),
    bold: fontFace('Roboto_Condensed-Bold'),
    semibold: fontFace('Roboto_Condensed-Bold'),
  },
  recoleta: { regular: fontFace('Recoleta-RegularDEMO') },
  regular: displayRegular,
  light: displayRegular,
  medium: displayMedium,
  bold: displayBold,
  semibold: displayBold,
  semiBold: displayBold,
  heavy: displayBold,
  sfProDisplayRegular: displayRegular,
  sfProDisplayMedium: displayMedium,
  sfProDisplayBold: displayBold,
  sfProDisplaySemibold: displayBold,
} as const;

export const defaultFontFamily = displayRegular;

export function getFontFamily(family: keyof typeof FontFamily = 'sfProDisplay', weight = 'regular'): string {
  const entry: string | Record<string, string> = FontFamily[family];
  if (typeof entry === 'string') return entry;
  return entry[weight] ?? entry.regular ?? defaultFontFamily;
}
