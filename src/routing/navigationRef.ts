import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';

const container = createNavigationContainerRef();

/**
 * Opens screens from outside of any screen: push messages do. Speaks for the container that is on screen.
 * It starts at the root of the tree; from the focused navigator, one further in could answer to the same name first.
 */
export const navigationRef = Object.assign(container, {
  navigate(name: string, params?: object) {
    const root = container.getRootState();
    const target = root?.routeNames.includes(name) ? root.key : undefined;
    container.dispatch({ ...CommonActions.navigate(name, params), target });
  },
});
