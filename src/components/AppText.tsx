import { type ComponentPropsWithRef, useMemo } from 'react';
import { Text } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { isMyanmarLanguage, localizeTextStyleProp } from '@/theme/localeText';

/** The toolkit's text, with the taller lines that Myanmar needs. */
export function AppText({ style, ...props }: ComponentPropsWithRef<typeof Text>) {
  const { language } = useAppTranslation();
  const localizedStyle = useMemo(() => localizeTextStyleProp(style, isMyanmarLanguage(language)), [style, language]);
  return <Text {...props} style={localizedStyle} />;
}
