import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

type Destination = { name?: string; params?: object };

/**
 * A stack that is sent to a screen it already holds returns to it and closes what lies above, in place of a second copy.
 * The time tells the open screen that somebody asks for it anew (`ScreenFrame`).
 */
export const returnToOpenRoute = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const { name, params }: Destination = action.payload ?? {};
    if (action.type !== 'NAVIGATE' || !state.routes.some((route) => route.name === name)) {
      return router.getStateForAction(state, action, options);
    }
    // The tabs stay as they are: only the one that is wanted brings a time, among the parameters of its own.
    const isForTab = !!params && 'screen' in params;
    const asked = isForTab ? params : { ...params, refreshTimestamp: Date.now() };
    const payload = { ...action.payload, pop: true, params: asked };
    return router.getStateForAction(state, { ...action, payload }, options);
  },
});
