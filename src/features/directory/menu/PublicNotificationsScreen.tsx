import Bell from 'lucide-react-native/icons/bell';
import { View } from 'react-native';
import { EmptyPage } from '@/components/EmptyPage';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, useTheme } from '@/theme';
import { PublicHeader } from '../PublicHeader';

/** Whoever has no account is sent no notifications. */
export function PublicNotificationsScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.screen}>
      <PublicHeader title={t('drawer.notifications')} />
      <EmptyPage
        Icon={Bell}
        title={t('public.notifications.emptyTitle')}
        text={t('public.notifications.emptyDescription')}
      />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
