import { AndroidConfig } from 'expo/config-plugins';
import { addLauncherEntries } from './withLauncherEntries';

const { getMainActivityOrThrow, getMainApplicationOrThrow, getRunnableActivity } = AndroidConfig.Manifest;

const filter = (action: string, category: string) => ({
  action: [{ $: { 'android:name': `android.intent.action.${action}` } }],
  category: [{ $: { 'android:name': `android.intent.category.${category}` } }],
});

it('leaves one place on the home screen, and the activity open to links', () => {
  const links = filter('VIEW', 'BROWSABLE');
  const manifest: AndroidConfig.Manifest.AndroidManifest = {
    manifest: {
      $: { 'xmlns:android': '' },
      queries: [],
      application: [
        {
          $: { 'android:name': '.MainApplication' },
          activity: [{ $: { 'android:name': '.MainActivity' }, 'intent-filter': [filter('MAIN', 'LAUNCHER'), links] }],
        },
      ],
    },
  };
  const entries = [{ name: '.DefaultSchoolIconActivity', icon: 'default_school_icon' }, { name: '.Lotus' }];
  // An existing native project is prepared again and again.
  addLauncherEntries(addLauncherEntries(manifest, entries), entries);

  const mainActivity = getMainActivityOrThrow(manifest);
  expect(mainActivity['intent-filter']).toEqual([links]);
  expect(getRunnableActivity(manifest)).toBe(mainActivity);
  const aliases = getMainApplicationOrThrow(manifest)['activity-alias']?.map(({ $ }) => [
    $?.['android:name'],
    $?.['android:enabled'],
    $?.['android:icon'],
  ]);
  expect(aliases).toEqual([
    ['.AppLauncher', 'true', undefined],
    ['.DefaultSchoolIconActivity', 'false', '@mipmap/default_school_icon'],
    ['.Lotus', 'false', undefined],
  ]);
});
