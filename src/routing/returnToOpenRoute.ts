import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

type Destination = { name?: string; params?: object };

/**
 * A stack that is sent to a screen it already holds returns to it and closes what lies above, in place of a second copy.
 * The time tells the open screen that somebody asks for it anew: `useKeyedLoad` then loads again.
 */
export const returnToOpenRoute = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const { name, params }: Destination = action.payload ?? {};
    if (action.type !== 'NAVIGATE' || !state.routes.some((route) => route.name === name)) {
      return router.getStateForAction(state, action, options);
    }
    const payload = { ...action.payload, pop: true, params: { ...params, refreshTimestamp: Date.now() } };
    return router.getStateForAction(state, { ...action, payload }, options);
  },
});
