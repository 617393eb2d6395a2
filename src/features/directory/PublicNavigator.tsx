import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import MapPin from 'lucide-react-native/icons/map-pin';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IconDrawing } from '@/components/IconDrawing';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { RouteStack } from '@/routing/RouteStack';
import { tabPageStyle } from '@/routing/tabPageStyle';
import { FontFamily, inkOf, styleFactory, TeacherColors, useTheme } from '@/theme';
import { isMyanmarLanguage } from '@/theme/localeText';
import { CompareIcon } from './CompareIcon';
import { type PublicTab, publicStacks } from './routes';

const BAR_HEIGHT = 65;

const TABS: { name: PublicTab; labelKey: string; icon: IconDrawing }[] = [
  { name: 'HomeTab', labelKey: 'public.tabs.home', icon: House },
  { name: 'MapTab', labelKey: 'public.tabs.map', icon: MapPin },
  { name: 'CompareTab', labelKey: 'public.tabs.compare', icon: CompareIcon },
  { name: 'FavoriteTab', labelKey: 'public.tabs.favorites', icon: Heart },
];

const Tab = createBottomTabNavigator<Record<PublicTab, undefined>>();

const firstRouteOf = (tab: PublicTab) => Object.keys(publicStacks[tab])[0] ?? '';

/** The face for people without an account: the directory of schools. Only the first page of each tab shows the bar. */
export function PublicNavigator() {
  const { t, language } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { bottom } = useSafeAreaInsets();
  return (
    <Tab.Navigator
      screenOptions={(tab) => {
        const { route } = tab;
        const page = getFocusedRouteNameFromRoute(route) ?? firstRouteOf(route.name);
        const isFirst = page === firstRouteOf(route.name);
        return {
          headerShown: false,
          sceneStyle: tabPageStyle(tab),
          tabBarActiveTintColor: inkOf(TeacherColors.headerBackground, colors),
          tabBarInactiveTintColor: colors.textSecondary,
          tabBarLabelStyle: styles.label,
          // The bar would cut off the lower parts of larger Myanmar letters.
          tabBarAllowFontScaling: !isMyanmarLanguage(language),
          tabBarStyle: isFirst ? [styles.bar, { height: BAR_HEIGHT + bottom }] : styles.noBar,
        };
      }}
    >
      {TABS.map(({ name, labelKey, icon: Icon }) => (
        <Tab.Screen
          key={name}
          name={name}
          options={{ title: t(labelKey), tabBarIcon: ({ size, color }) => <Icon size={size} color={color} /> }}
        >
          {() => <RouteStack routes={publicStacks[name]} initialRouteName={firstRouteOf(name)} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

const createStyles = styleFactory((colors) => ({
  bar: { borderTopWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  noBar: { display: 'none' },
  label: { fontFamily: FontFamily.semiBold, fontSize: 12 },
}));
