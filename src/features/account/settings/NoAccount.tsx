import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { extractApiErrorMessage, isUnanswered } from '@/core/http/apiErrors';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';

type NoAccountProps = { failure?: unknown; onRetry: () => void; onLogoutPress: () => void };

/** Stands in for the guardian's page while nothing of the account is known: who cannot get in can still sign out. */
export function NoAccount({ failure, onRetry, onLogoutPress }: NoAccountProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const title = failure ? extractApiErrorMessage(failure) || 'Failed to load profile' : t('auth.login.loginError');
  return (
    <View style={styles.column}>
      <AppText role="heading" look="heading" style={styles.title}>
        {title}
      </AppText>
      {/* Whom no answer reaches need not sign in again. */}
      {isUnanswered(failure) ? null : (
        <AppText look="body" style={styles.text}>
          {t('auth.login.pleaseLogin')}
        </AppText>
      )}
      <View style={styles.buttons}>
        <Button label={t('common.retry')} onPress={onRetry} />
        <Button label={t('common.logout')} variant="outlined" color={colors.error} onPress={onLogoutPress} />
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.sm, padding: Spacing.xl },
  title: { color: colors.error, textAlign: 'center' },
  text: { textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: 12, marginTop: Spacing.md },
}));
