import { ComingSoonScreen } from '@/navigation/ComingSoonScreen';
import { defineRoutes } from '@/navigation/defineRoutes';
import { RouteStack } from '@/navigation/RouteStack';

const publicRoutes = defineRoutes<{ PublicHome: undefined }>({
  PublicHome: { getComponent: () => ComingSoonScreen },
});

/** The face for people without an account: the directory of schools. */
export const PublicNavigator = () => <RouteStack routes={publicRoutes} initialRouteName="PublicHome" />;
