import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { SecondaryLanguage } from '@/i18n/secondary';
import { AuthColors, FontFamily, FontSize, moderateScale, Radius } from '@/theme';
import { SHADE, TOUCH_SIZE } from './authLook';

const LANGUAGES: [SecondaryLanguage, string][] = [
  ['en', 'EN'],
  ['my', 'MM'],
  ['zh', '中文'],
];

type LanguageSwitchProps = { language: SecondaryLanguage; onLanguageChosen: (language: SecondaryLanguage) => void };

export const LanguageSwitch = ({ language, onLanguageChosen }: LanguageSwitchProps) => (
  <View style={styles.row}>
    {LANGUAGES.map(([code, name]) => (
      <Pressable
        key={code}
        role="button"
        aria-selected={code === language}
        // What a browser reads out of a button.
        aria-pressed={code === language}
        onPress={() => onLanguageChosen(code)}
        style={[styles.button, code === language && styles.chosen]}
      >
        <AppText style={[styles.name, code === language && styles.chosenName]}>{name}</AppText>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderRadius: Radius.full,
    borderWidth: 1,
    borderColor: AuthColors.glassBorder,
    backgroundColor: SHADE,
  },
  button: {
    minWidth: moderateScale(48),
    minHeight: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: moderateScale(8),
    borderRadius: Radius.full,
  },
  chosen: { backgroundColor: AuthColors.inputBackground },
  name: {
    color: AuthColors.textOnGradient,
    fontFamily: FontFamily.robotoCondensed.bold,
    fontSize: moderateScale(FontSize.base),
  },
  chosenName: { color: AuthColors.gradientMiddle },
});
