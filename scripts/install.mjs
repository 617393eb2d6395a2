import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { accessSync, constants, existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const INSTALLED_MARK = 'node_modules/.tavenor-installed';
const BROWSER_NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];
const BROWSER_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/**
 * Ends with what is missing and what to do about it.
 * @returns {never}
 */
export function stop(message) {
  console.error(`\n${message}\n`);
  process.exit(1);
}

/** Installs the packages that the lock file names, unless exactly these are there already. */
export function installPackages() {
  const [major] = process.versions.node.split('.').map(Number);
  if (major < 20) stop(`Tavenor needs Node.js 20 or later; this is ${process.version}. Get it from https://nodejs.org`);
  const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(INSTALLED_MARK) && readFileSync(INSTALLED_MARK, 'utf8') === wanted) return;
  console.log('Installing packages…');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) stop('The packages could not be installed. Is the npm registry reachable? Then run this again.');
  writeFileSync(INSTALLED_MARK, wanted);
}

const isRunnable = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

export function findBrowser() {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => BROWSER_NAMES.flatMap((name) => [join(folder, name), join(folder, `${name}.exe`)]));
  return [process.env.CHROME_PATH, ...onPath, ...BROWSER_PLACES].find((file) => file && isRunnable(file));
}

/** Finds Chromium or Chrome, and installs Chromium where that can be done without asking anybody. */
export function installBrowser() {
  const isDebianRoot = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (!findBrowser() && isDebianRoot) {
    console.log('Installing Chromium…');
    const options = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
    try {
      execFileSync('apt-get', ['update'], options);
      execFileSync('apt-get', ['install', '-y', 'chromium'], options);
    } catch {
      // Said below.
    }
  }
  return (
    findBrowser() ??
    stop('The browser tests need Chromium or Chrome. Install one of them, or name its program in CHROME_PATH.')
  );
}
