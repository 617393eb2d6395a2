import { closedTab } from '@/platform/closedTab';

type Tab = {
  route: { key: string };
  navigation: { getState: () => { index: number; routes: { key: string }[] } };
};

/** For the `sceneStyle` of a tab. The open tab counts as open below a card, too. */
export function tabPageStyle({ route, navigation }: Tab) {
  const { index, routes } = navigation.getState();
  return routes[index]?.key === route.key ? undefined : closedTab;
}
