import { copyFileSync, existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';
import schoolIcons from '../src/core/account/schoolIcons.json';

type Manifest = AndroidConfig.Manifest.AndroidManifest;
type LauncherEntry = { name: string; icon?: string };

const LAUNCHER = 'android.intent.category.LAUNCHER';
const launcherFilter = {
  action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
  category: [{ $: { 'android:name': LAUNCHER } }],
};

/**
 * Moves the app's place on the home screen from the main activity to aliases of it, of which one is shown at a time.
 * So the activity stays reachable for notifications and links, whichever icon is shown.
 */
export function addLauncherEntries(manifest: Manifest, schoolEntries: LauncherEntry[]): Manifest {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
  const mainActivity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest);
  mainActivity['intent-filter'] = mainActivity['intent-filter']?.filter(
    ({ category }) => !category?.some(({ $ }) => $['android:name'] === LAUNCHER),
  );

  // modules/launcher-icon knows the app's own entry by this name.
  const entries: LauncherEntry[] = [{ name: '.AppLauncher' }, ...schoolEntries];
  const others = application['activity-alias']?.filter(
    ({ $ }) => !entries.some(({ name }) => name === $?.['android:name']),
  );
  application['activity-alias'] = [
    ...(others ?? []),
    ...entries.map(({ name, icon }, index) => ({
      $: {
        'android:name': name,
        'android:targetActivity': '.MainActivity',
        'android:enabled': index === 0 ? ('true' as const) : ('false' as const),
        'android:exported': 'true' as const,
        ...(icon && { 'android:icon': `@mipmap/${icon}` }),
      },
      'intent-filter': [launcherFilter],
    })),
  ];
  return manifest;
}

/** Launchers cut the outer sixth of each side of an adaptive icon away. */
const adaptiveIcon = (picture: string) => `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
    <background android:drawable="@color/iconBackground"/>
    <foreground><inset android:drawable="@drawable/${picture}" android:inset="16.67%"/></foreground>
</adaptive-icon>
`;

/** A plain picture would stand shrunk in a white frame, except on phones that know no other icons. */
function writeIcon(resources: string, name: string, picture: string) {
  for (const folder of ['mipmap-xxxhdpi', 'drawable-xxxhdpi', 'mipmap-anydpi-v26']) {
    mkdirSync(join(resources, folder), { recursive: true });
  }
  copyFileSync(picture, join(resources, `mipmap-xxxhdpi/${name}.png`));
  copyFileSync(picture, join(resources, `drawable-xxxhdpi/${name}_picture.png`));
  writeFileSync(join(resources, `mipmap-anydpi-v26/${name}.xml`), adaptiveIcon(`${name}_picture`));
}

/**
 * Declares the launcher entries of src/core/account/schoolIcons.json, each with the picture src/assets/images/<icon>.png or,
 * without one, the app's own icon. An entry that was once published must stay in the table: a phone that shows it would
 * lose the app's icon with the update.
 */
const withLauncherEntries: ConfigPlugin = (config) => {
  const pictureOf = (iconName: string) => join('src/assets/images', `${iconName}.png`);
  const resourceOf = (iconName: string) => iconName.replaceAll('-', '_');
  const icons = Object.entries(schoolIcons.launcherEntries);

  const withEntries = withAndroidManifest(config, (manifest) => {
    const { projectRoot } = manifest.modRequest;
    const entries = icons.map(([icon, name]) => ({
      name,
      icon: existsSync(join(projectRoot, pictureOf(icon))) ? resourceOf(icon) : undefined,
    }));
    manifest.modResults = addLauncherEntries(manifest.modResults, entries);
    return manifest;
  });

  return withDangerousMod(withEntries, [
    'android',
    (android) => {
      const { projectRoot, platformProjectRoot } = android.modRequest;
      const resources = join(platformProjectRoot, 'app/src/main/res');
      for (const [icon] of icons) {
        const picture = join(projectRoot, pictureOf(icon));
        if (existsSync(picture)) writeIcon(resources, resourceOf(icon), picture);
      }
      return android;
    },
  ]);
};

export default withLauncherEntries;
