import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { beginInteraction } from '@/platform/interactions';
import type { Routes } from './defineRoutes';
import { returnToOpenRoute } from './returnToOpenRoute';
import { ScreenFrame } from './ScreenFrame';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

let endTransition: (() => void) | undefined;
const endRunningTransition = () => {
  endTransition?.();
  endTransition = undefined;
};
/** Alerts and pictures wait until a card has come to rest. */
const announceTransitions = {
  transitionStart: () => {
    endRunningTransition();
    endTransition = beginInteraction();
  },
  transitionEnd: endRunningTransition,
};

type RouteStackProps = {
  routes: Routes;
  initialRouteName: string;
  screenOptions?: NativeStackNavigationOptions;
};

/** A stack of a feature's routes; every screen draws its own header. */
export function RouteStack({ routes, initialRouteName, screenOptions }: RouteStackProps) {
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={{ headerShown: false, ...screenOptions }}
      screenLayout={({ children, navigation, route }) => (
        <ScreenFrame canGoBack={navigation.canGoBack()} isOfOneThing={!!routes[route.name]?.getId}>
          {children}
        </ScreenFrame>
      )}
      screenListeners={announceTransitions}
      UNSTABLE_router={returnToOpenRoute}
    >
      {Object.entries(routes).map(([name, { getComponent, getId, cardColor, keepsKeyboard }]) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={getComponent}
          getId={getId && (({ params }) => getId(params))}
          options={{
            ...(cardColor && { contentStyle: { backgroundColor: cardColor } }),
            ...(keepsKeyboard && { keyboardHandlingEnabled: false }),
          }}
        />
      ))}
    </Stack.Navigator>
  );
}
