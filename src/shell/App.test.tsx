import { render, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { useEffect } from 'react';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { store } from '@/platform/store';
import { useTheme } from '@/theme';
import { App } from './App';

const drawn = new Set<string>();
function MockScreen({ onReady }: { onReady: () => void }) {
  drawn.add(`${useAppTranslation().language} ${useTheme().theme}`);
  useEffect(onReady, [onReady]);
  return null;
}
jest.mock('@/navigation/RootNavigator', () => ({ RootNavigator: MockScreen }));

it('draws everything in the stored language and colours from the first frame on, and then offers an update', async () => {
  await store.multiSet([
    ['app_language', 'my'],
    ['app_theme', 'dark'],
  ]);
  school.settings.update.latest_version = '99.0';
  render(<App />);
  await waitFor(() => expect(alerts()).toHaveLength(1));
  expect([...drawn]).toEqual(['mm dark']);
});
