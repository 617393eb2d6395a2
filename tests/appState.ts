import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { noteChange } from '@/core/http/freshness';

/** To be called before anything is drawn. What it gives sends the app to the background and back. */
export function watchAppState() {
  const listeners = new Set<(state: AppStateStatus) => void>();
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  return (state: AppStateStatus) =>
    act(async () => {
      // They were away for long enough: what was loaded before is not fresh any more.
      noteChange();
      AppState.currentState = state;
      for (const listener of listeners) listener(state);
    });
}
