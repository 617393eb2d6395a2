import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** A stack that is sent to a screen it already holds returns to it and closes what lies above, in place of a second copy. */
export const returnToOpenRoute = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) =>
    router.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    ),
});
