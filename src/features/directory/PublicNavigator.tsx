import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ComingSoonScreen } from '@/navigation/ComingSoonScreen';
import { defineRoutes } from '@/navigation/defineRoutes';
import { RouteStack } from '@/navigation/RouteStack';

function PublicHomeScreen() {
  const { t } = useAppTranslation();
  return <ComingSoonScreen header={<ScreenHeader title={t('auth.login.schoolName')} showBackButton={false} />} />;
}

const publicRoutes = defineRoutes<{ PublicHome: undefined }>({
  PublicHome: { getComponent: () => PublicHomeScreen },
});

/** The face for people without an account: the directory of schools. */
export const PublicNavigator = () => <RouteStack routes={publicRoutes} initialRouteName="PublicHome" />;
