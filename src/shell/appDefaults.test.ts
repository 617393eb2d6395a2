import { i18n } from '@/i18n/i18n';
import { store } from '@/platform/store';
import { getAppPreferences, initializeAppDefaults, resetAppDefaults } from './appDefaults';

it('gives a new installation its defaults once, and never takes a choice back', async () => {
  await initializeAppDefaults();
  expect(await getAppPreferences()).toEqual({ language: 'en', theme: 'light', isFirstLaunch: false });

  await store.multiSet([
    ['app_language', 'mm'],
    ['app_theme', 'dark'],
  ]);
  await initializeAppDefaults();
  // As if the first launch had been cut short.
  await store.removeItem('app_first_launch');
  await initializeAppDefaults();
  expect(await getAppPreferences()).toEqual({ language: 'mm', theme: 'dark', isFirstLaunch: false });

  await resetAppDefaults();
  expect([await store.getItem('app_theme'), i18n.language]).toEqual(['light', 'en']);
});
