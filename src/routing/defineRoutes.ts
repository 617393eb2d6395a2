import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

/** What a screen is given by its stack; `Params` are those of its feature's routes. */
export type ScreenProps<Params extends ParamListBase, Name extends keyof Params> = NativeStackScreenProps<Params, Name>;

type RouteDefinition<Props, Params> = {
  /** Reads the screen's module when the route is first opened, so that a screen costs nothing before. */
  getComponent: () => (props: Props) => ReactNode;
  /**
   * What makes two pages of this route different, such as the class that is marked: another one opens above, and the
   * same one is returned to as it was left. Without it the page begins anew whenever somebody asks for it.
   */
  getId?: (params: Params) => string;
  /** The colour behind the screen while its card moves in. */
  cardColor?: string;
  /** Conversations keep the keyboard open while a card moves. */
  keepsKeyboard?: boolean;
};

// biome-ignore lint/suspicious/noExplicitAny: `defineRoutes` has checked each screen against its route.
export type Routes = Record<string, RouteDefinition<any, any>>;

// The colours behind most cards.
export const LIGHT_BLUE = '#E8F4F8';
export const DARK = '#121212';

/** Lists a feature's routes; `Params` names the same routes with what each of them takes. */
export const defineRoutes = <Params extends ParamListBase>(
  routes: {
    [Name in keyof Params]: RouteDefinition<ScreenProps<Params, Name>, Params[Name]>;
  },
) => routes;
