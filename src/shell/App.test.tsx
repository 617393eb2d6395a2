import { render, waitFor } from '@testing-library/react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { store } from '@/platform/store';
import { useTheme } from '@/theme';
import { App } from './App';

const drawn = new Set<string>();
function MockScreen() {
  drawn.add(`${useAppTranslation().language} ${useTheme().theme}`);
  return null;
}
jest.mock('@/navigation/RootNavigator', () => ({ RootNavigator: () => <MockScreen /> }));

it('draws everything in the stored language and colours from the first frame on, and then offers an update', async () => {
  await store.multiSet([
    ['app_language', 'my'],
    ['app_theme', 'dark'],
  ]);
  school.settings.update.needs_update = true;
  render(<App />);
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect([...drawn]).toEqual(['mm dark']);
});
