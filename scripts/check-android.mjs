import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

// Generated beside the project: generating it inside would change package.json.
const copy = mkdtempSync(join(tmpdir(), 'tavenor-android-'));
try {
  for (const name of ['package.json', 'app.config.ts', 'index.ts', 'modules', 'plugins', 'src/assets', 'src/core']) {
    cpSync(name, join(copy, name), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
  execFileSync('npx', ['expo', 'prebuild', '--platform', 'android', '--no-install'], {
    cwd: copy,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });

  const manifest = readFileSync(join(copy, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
  // The launcher icon is switched among these entries by name.
  for (const entry of ['.AppLauncher', '.DefaultSchoolIconActivity']) {
    if (!manifest.includes(`android:name="${entry}"`)) throw new Error(`The Android manifest lacks the entry ${entry}`);
  }
} finally {
  rmSync(copy, { recursive: true, force: true });
}
