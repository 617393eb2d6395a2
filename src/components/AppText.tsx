import { type ComponentPropsWithRef, useMemo } from 'react';
import { Text } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { wholeTexts } from '@/platform/wholeTexts';
import { createTextLooks, type TextLook, useTheme } from '@/theme';
import { isMyanmarLanguage, localizeTextStyleProp } from '@/theme/localeText';

type AppTextProps = ComponentPropsWithRef<typeof Text> & {
  /** One of the common looks; `style` says in what this text differs from it. */
  look?: TextLook;
};

/** The toolkit's text, with the taller lines that Myanmar needs. */
export function AppText({ look, style, children, ...props }: AppTextProps) {
  const { language } = useAppTranslation();
  const { colors } = useTheme();
  const localizedStyle = useMemo(() => {
    const ownStyle = look ? [createTextLooks(colors)[look], style] : style;
    return localizeTextStyleProp(ownStyle, isMyanmarLanguage(language));
  }, [look, style, language, colors]);
  return (
    <Text {...props} style={localizedStyle}>
      {wholeTexts(children)}
    </Text>
  );
}
