import { render, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { useEffect } from 'react';
import { useProfile } from '@/core/account/useProfile';
import { STORAGE_KEYS } from '@/core/session/config';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { store } from '@/platform/store';
import { storeMemory } from '@/platform/storeMemory';
import { useTheme } from '@/theme';
import { App } from './App';

const drawn = new Set<string>();
function MockScreen({ onReady }: { onReady: () => void }) {
  drawn.add(`${useAppTranslation().language} ${useTheme().theme} ${useProfile().school?.name}`);
  useEffect(onReady, [onReady]);
  return null;
}
jest.mock('@/navigation/RootNavigator', () => ({ RootNavigator: MockScreen }));

it('draws everything in the stored language and colours, and names the school, from the first frame on, and then offers an update', async () => {
  await store.multiSet([
    ['app_language', 'my'],
    ['app_theme', 'dark'],
    [STORAGE_KEYS.SCHOOL_BRANDING, '{"name":"Lotus"}'],
  ]);
  storeMemory.clear();
  school.settings.update.latest_version = '99.0';
  render(<App />);
  await waitFor(() => expect(alerts()).toHaveLength(1));
  expect([...drawn]).toEqual(['mm dark Lotus']);
});
