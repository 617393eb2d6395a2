import type { NavigationState, PartialState } from '@react-navigation/native';
import { navigationRef } from './navigationRef';

type AnyState = NavigationState | PartialState<NavigationState>;

/** How many times somebody can go back. */
function depthOf(state?: AnyState): number {
  if (!state) return 0;
  const { index = 0, type, history = [], routes } = state;
  if (type === 'tab') return Math.max(0, history.length - 1) + depthOf(routes[index]?.state);
  // The pages below the newest may hold others of their own.
  return routes.slice(0, index + 1).reduce((depth, route) => depth + depthOf(route.state), index);
}

let openSheets = 0;
const steps = () => depthOf(navigationRef.getRootState()) + openSheets - (window.history.state?.depth ?? 0);
let isMoving = false;

/**
 * Keeps as many entries in the browser's history as there are pages and sheets to go back from, so that its Back closes
 * the newest: it would leave the app else.
 */
export function matchBrowserHistory() {
  if (isMoving) return;
  const missing = steps();
  if (missing < 0) {
    isMoving = true;
    window.history.go(missing);
  }
  const depth = window.history.state?.depth ?? 0;
  for (let added = 1; added <= missing; added++) window.history.pushState({ depth: depth + added }, '');
}

/** The returned function says that it has closed. */
export function countSheet() {
  openSheets += 1;
  matchBrowserHistory();
  return () => {
    openSheets -= 1;
    matchBrowserHistory();
  };
}

window.addEventListener('popstate', () => {
  const isOwnMove = isMoving;
  isMoving = false;
  if (!isOwnMove && steps() > 0) {
    const isCovered = document.querySelector('[aria-modal=true]');
    // A sheet or a dialog closes first, as it does by this key.
    if (isCovered) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
    else navigationRef.goBack();
  }
  // A form may have stayed to ask whether it is to be given up.
  matchBrowserHistory();
});
