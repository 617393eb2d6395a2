import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';

const container = createNavigationContainerRef();

/**
 * Opens screens from outside of any screen: push messages do. Speaks for the container that is on screen.
 * It starts at the root of the tree; from the focused navigator, a tab's stack could answer to the same name first.
 */
export const navigationRef = Object.assign(container, {
  navigate(name: string, params?: object) {
    container.dispatch({ ...CommonActions.navigate(name, params), target: container.getRootState()?.key });
  },
});
