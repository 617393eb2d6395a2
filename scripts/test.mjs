import { spawn } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { installBrowser, installPackages } from './install.mjs';
import { SAMPLE_SETTINGS } from './sampleSettings.mjs';

installPackages();
process.env.CHROME_PATH = installBrowser();

const RESULTS = 'test-results';
rmSync(RESULTS, { recursive: true, force: true });
mkdirSync(RESULTS, { recursive: true });

const buildEnv = { ...SAMPLE_SETTINGS, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const readJson = (file) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
};
const countOfJest = () => {
  const { numPassedTests, numFailedTests } = readJson(`${RESULTS}/units.json`) ?? {};
  return { passed: numPassedTests ?? 0, failed: numFailedTests ?? 0 };
};
const countOfPlaywright = () => {
  const { stats } = readJson(`${RESULTS}/journeys.json`) ?? {};
  return { passed: (stats?.expected ?? 0) + (stats?.flaky ?? 0), failed: stats?.unexpected ?? 0 };
};

const total = { passed: 0, failed: 0 };
/** The only journeys to try, if some are named. */
const journeys = process.argv.slice(2).join(' ');

/** Runs a command quietly; what it printed is shown when it fails. */
function run(title, command, { env, count } = {}) {
  const startedAt = Date.now();
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(command, { shell: true, env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'pipe'] });
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('close', (code) => {
      const seconds = Math.round((Date.now() - startedAt) / 1000);
      const { passed, failed } = count?.() ?? { passed: code === 0 ? 1 : 0, failed: 0 };
      total.passed += passed;
      total.failed += code === 0 ? failed : Math.max(1, failed);
      console.log(`${code === 0 ? '✓' : '✗'} ${title} (${seconds} s)`);
      if (code !== 0) console.log(`\n${output}\n${title}: ${command}\n`);
      resolve(code === 0);
    });
  });
}

const bundle = (platform, title, options = '') =>
  run(`bundle for ${title}`, `npx expo export --platform ${platform} --output-dir ${RESULTS}/${platform} ${options}`, {
    env: buildEnv,
  });

async function tryInBrowser() {
  if (await bundle('web', 'the browser')) {
    await run('journeys in the browser', `npx playwright test ${journeys}`, { count: countOfPlaywright });
  }
}

/** The code itself can be run here, and what phones run is made of it. */
async function tryOnPhone() {
  if (!(await bundle('android', 'Android', '--no-bytecode'))) return;
  const folder = `${RESULTS}/android/_expo/static/js/android`;
  const systems = { darwin: 'osx-bin', win32: 'win64-bin' };
  const compiler = `node_modules/hermes-compiler/hermesc/${systems[process.platform] ?? 'linux64-bin'}/hermesc`;
  const code = `${folder}/${readdirSync(folder)[0]}`;
  await Promise.all([
    run("compiled for the phones' engine", `"${resolve(compiler)}" -O -emit-binary -w -out "${code}.hbc" "${code}"`),
    run('every screen on a phone', `node --import tsx tests/phone/everyScreen.mts "${code}"`),
  ]);
}

async function tryEverything() {
  await Promise.all([
    run('types on the phone', 'npx tsc -p tsconfig.phone.json'),
    run('types in the browser', 'npx tsc -p tsconfig.web.json'),
    run('format and lint', 'npx biome ci --error-on-warnings --colors=off'),
    run('Android project', 'node scripts/check-android.mjs', { env: buildEnv }),
  ]);
  await run('unit and component tests', `npx jest --json --outputFile=${RESULTS}/units.json`, { count: countOfJest });
  await Promise.all([tryInBrowser(), tryOnPhone()]);
}

await (journeys ? tryInBrowser() : tryEverything());
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed === 0 ? 0 : 1);
