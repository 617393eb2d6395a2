import CloudOff from 'lucide-react-native/icons/cloud-off';
import { View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Button } from './Button';

type FailedLoadProps = {
  onRetry?: () => void;
  /** What is tried again, in place of `onRetry`. It may know better than the page why there is nothing. */
  load?: { reload: () => unknown; failedText?: string };
  /** In place of "Could not load the data." */
  text?: string;
  /** Stands on a card, among others that may have loaded. */
  isSmall?: boolean;
  /** The text gives the reason, which need not be the connection. */
  isExplained?: boolean;
};

/** Stands where nothing could be loaded: a failure must never read like an empty list. */
export function FailedLoad(props: FailedLoadProps) {
  const { load, onRetry = load?.reload, text, isSmall = false, isExplained = !!load?.failedText } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={[styles.column, isSmall && styles.small]}>
      {isSmall ? null : (
        <View style={styles.disc}>
          {isExplained ? (
            <AppText style={styles.glyph}>⚠️</AppText>
          ) : (
            <CloudOff size={moderateScale(32)} color={colors.textMuted} />
          )}
        </View>
      )}
      <AppText look="body" style={styles.text}>
        {load?.failedText || text || t('common.loadFailed')}
      </AppText>
      {onRetry ? (
        <Button variant={isSmall ? 'outlined' : 'filled'} label={t('common.retry')} onPress={() => void onRetry()} />
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.md, padding: Spacing.xl },
  small: { gap: 12, padding: Spacing.sm },
  disc: {
    width: moderateScale(72),
    height: moderateScale(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  glyph: { fontSize: moderateScale(32) },
  text: { maxWidth: 300, textAlign: 'center' },
}));
