import Bell from 'lucide-react-native/icons/bell';
import { EmptyPage } from '@/components/EmptyPage';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { PublicHeader } from '../PublicHeader';

/** Whoever has no account is sent no notifications. */
export function PublicNotificationsScreen() {
  const { t } = useAppTranslation();
  return (
    <Screen>
      <PublicHeader title={t('drawer.notifications')} />
      <EmptyPage
        Icon={Bell}
        title={t('public.notifications.emptyTitle')}
        text={t('public.notifications.emptyDescription')}
      />
    </Screen>
  );
}
