import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { AppText } from './AppText';

/** Takes the place of what a screen shows until its data are there. */
export function LoadingView({ color, text }: { color?: string; text?: string }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.space}>
      <ActivityIndicator size="large" color={color ?? colors.primary} aria-label={t('common.loading')} />
      {text ? <AppText look="body">{text}</AppText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
});
