import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, useTheme } from '@/theme';

type ConversationFrameProps = {
  title: string;
  subtitle?: string;
  /** Why there is no conversation. */
  failure?: string;
  onRetry?: () => void;
  /** The conversation, once it has loaded. */
  children?: ReactNode;
};

export function ConversationFrame({ title, subtitle, failure, onRetry, children }: ConversationFrameProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const renderNothing = () =>
    failure ? <FailedLoad text={failure} onRetry={onRetry} /> : <LoadingView text={t('common.loading')} />;
  return (
    <View style={styles.screen}>
      <ScreenHeader title={title} subtitle={children ? subtitle : undefined} />
      {children ?? renderNothing()}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
