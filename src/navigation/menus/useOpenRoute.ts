import { CommonActions, useNavigation } from '@react-navigation/native';
import type { AppParams } from '../appRoutes';

/** Opens what a menu's item names, looking in the nearest navigator first. */
export function useOpenRoute() {
  const navigation = useNavigation();
  return (name: keyof AppParams, params?: object) => navigation.dispatch(CommonActions.navigate(name, params));
}
