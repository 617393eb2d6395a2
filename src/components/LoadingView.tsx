import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { AppText } from './AppText';

type LoadingViewProps = {
  color?: string;
  text?: string;
  /** Stands on a card, among others that may have loaded. */
  isSmall?: boolean;
};

/** Takes the place of what a screen shows until its data are there. */
export function LoadingView({ color, text, isSmall = false }: LoadingViewProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <View style={[styles.space, isSmall && styles.small]}>
      <ActivityIndicator
        size={isSmall ? 'small' : 'large'}
        color={color ?? colors.primary}
        aria-label={t('common.loading')}
      />
      {text ? <AppText look="body">{text}</AppText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  small: { padding: 16 },
});
