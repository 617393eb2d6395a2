import { execFileSync, spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

/** What a family is asked for, or finds among the app's rights. A new library must not add to it unseen. */
const PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'RECEIVE_BOOT_COMPLETED',
  'VIBRATE',
  'WRITE_EXTERNAL_STORAGE',
];

const isWindows = process.platform === 'win32';

/** The libraries that a build takes in, each with a manifest of its own. */
function listLibraries() {
  const list = (command) => {
    const args = ['expo-modules-autolinking', command, '--json', '--platform', 'android'];
    return JSON.parse(execFileSync('npx', args, { encoding: 'utf8', shell: isWindows }));
  };
  const { modules } = list('resolve');
  // Nothing else would tell that it is missing, until a payment has gone out twice.
  if (!modules.some(({ packageName }) => packageName === 'send-once')) throw new Error('The build lacks send-once');
  return [
    ...Object.values(list('react-native-config').dependencies).map(({ platforms }) => platforms.android),
    ...modules.flatMap(({ projects }) => projects),
  ].map(({ sourceDir }) => join(sourceDir, 'src/main/AndroidManifest.xml'));
}

function checkPermissions(manifest) {
  const manifests = [
    manifest,
    ...listLibraries()
      .filter(existsSync)
      .map((file) => readFileSync(file, 'utf8')),
  ];
  const tags = manifests.flatMap((text) => text.match(/<uses-permission[^>]*>/g) ?? []);
  const nameOf = (tag) => /name="android\.permission\.(\w+)"/.exec(tag)?.[1] ?? tag;
  const blocked = tags.filter((tag) => tag.includes('tools:node="remove"')).map(nameOf);
  const asked = new Set(tags.map(nameOf).filter((name) => !blocked.includes(name)));
  const list = [...asked].sort().join(', ');
  if (list !== PERMISSIONS.join(', '))
    throw new Error(`The app would ask for ${list}, not for ${PERMISSIONS.join(', ')}`);
}

// Gradle looks for this one in android/app, and it would go with the next project that is made.
const env = { ...process.env, ANDROID_KEYSTORE: 'release.jks' };
if (spawnSync('npx', ['expo', 'config'], { env, stdio: 'ignore', shell: isWindows }).status === 0) {
  throw new Error('A signing key in android/ is not refused');
}

// Generated beside the project, whose own android/ may be that of a release.
const copy = mkdtempSync(join(tmpdir(), 'tavenor-android-'));
try {
  for (const name of ['package.json', 'app.config.ts', 'index.ts', 'modules', 'plugins', 'src/assets', 'src/core']) {
    cpSync(name, join(copy, name), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
  execFileSync('npx', ['expo', 'prebuild', '--platform', 'android', '--no-install'], {
    cwd: copy,
    stdio: 'inherit',
    shell: isWindows,
  });

  const manifest = readFileSync(join(copy, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
  // The launcher icon is switched among these entries by name.
  for (const entry of ['.AppLauncher', '.DefaultSchoolIconActivity']) {
    if (!manifest.includes(`android:name="${entry}"`)) throw new Error(`The Android manifest lacks the entry ${entry}`);
  }
  checkPermissions(manifest);
} finally {
  rmSync(copy, { recursive: true, force: true });
}
