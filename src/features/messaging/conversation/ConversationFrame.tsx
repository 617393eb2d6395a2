import type { ReactNode } from 'react';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';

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
  const renderNothing = () =>
    failure ? <FailedLoad text={failure} onRetry={onRetry} /> : <LoadingView text={t('common.loading')} />;
  return (
    <Screen>
      <ScreenHeader title={title} subtitle={children ? subtitle : undefined} />
      {children ?? renderNothing()}
    </Screen>
  );
}
