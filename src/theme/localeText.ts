import { useMemo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { isMyanmarLocale } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';

/** Myanmar letters carry signs above and below: a line is this many times as tall as its font size. */
export const MYANMAR_LINE_HEIGHT_MULTIPLIER = 1.8;
const LARGEST_SMALL_TEXT = 12;

/** For a text in a row that should shrink rather than push its neighbours out. */
export const localeFlexText = { flexShrink: 1, minWidth: 0 } as const;

/** Without a code: whether the app is in Myanmar now. */
export const isMyanmarLanguage = (code?: string | null) => isMyanmarLocale(code);

/** Gives a text the taller lines of Myanmar. `AppText` does this by itself; plain texts need it. */
export function withLocaleTextStyle(style: TextStyle, isMyanmar?: boolean | null): TextStyle {
  const { fontSize, paddingVertical } = style;
  if (!(isMyanmar ?? isMyanmarLanguage()) || typeof fontSize !== 'number') return style;
  return {
    ...style,
    lineHeight: Math.round(fontSize * MYANMAR_LINE_HEIGHT_MULTIPLIER),
    includeFontPadding: false,
    ...(fontSize <= LARGEST_SMALL_TEXT && {
      paddingVertical: Math.max(2, typeof paddingVertical === 'number' ? paddingVertical : 0),
    }),
  };
}

/** Does so for what a component takes as its `style`. A style that fits already is given back as it is. */
export function localizeTextStyleProp(style: StyleProp<TextStyle>, isMyanmar?: boolean | null): StyleProp<TextStyle> {
  if (!style || !(isMyanmar ?? isMyanmarLanguage())) return style;
  const flat = StyleSheet.flatten(style);
  const localized = withLocaleTextStyle(flat, true);
  return localized.lineHeight === flat.lineHeight ? style : [style, localized];
}

/** Both functions, for the language in force. */
export function useLocaleTypography() {
  const isMyanmar = isMyanmarLanguage(useAppTranslation().language);
  return useMemo(
    () => ({
      isMyanmar,
      text: (style: TextStyle) => withLocaleTextStyle(style, isMyanmar),
      style: (style: StyleProp<TextStyle>) => localizeTextStyleProp(style, isMyanmar),
    }),
    [isMyanmar],
  );
}
