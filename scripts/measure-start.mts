// Prints how much processor time the app takes until its first text stands, and the ratio to an empty app with the same
// navigator. To be run by hand while the machine is quiet: node --import tsx scripts/measure-start.mts
// A build made before is measured when TAVENOR_WEB_BUILD names its folder.
import { execSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { type BrowserContextOptions, chromium } from '@playwright/test';
import { serveSchool } from '../school/serve';
import { serveApp } from '../tests/appServer';
import { signIn, skipOnboarding } from '../tests/browser';
import { findBrowser } from './install.mjs';
import { SAMPLE_SETTINGS } from './sampleSettings.mjs';

const ROUNDS = 15;
const BUILD = process.env.TAVENOR_WEB_BUILD ?? 'test-results/web';
const EMPTY_BUILD = 'test-results/empty';

type Session = BrowserContextOptions['storageState'];

const expo = (command: string) => {
  const env = { ...process.env, ...SAMPLE_SETTINGS, EXPO_OFFLINE: '1' };
  execSync(`npx expo ${command}`, { stdio: ['ignore', 'ignore', 'inherit'], env });
};
if (!process.env.TAVENOR_WEB_BUILD) expo(`export --platform web --output-dir ${BUILD}`);
const emptyEntry = `--entry-file scripts/emptyApp.tsx --bundle-output ${EMPTY_BUILD}/app.js`;
expo(`export:embed --platform web --dev false ${emptyEntry}`);
const html = readFileSync(`${BUILD}/index.html`, 'utf8');
writeFileSync(`${EMPTY_BUILD}/index.html`, html.replace(/src="[^"]+\.js"/, 'src="./app.js"'));

const { ports, close } = await serveSchool();
const controlPlane = `http://127.0.0.1:${ports.controlPlane}/`;
const [app, emptyApp] = await Promise.all([serveApp(controlPlane, BUILD), serveApp(controlPlane, EMPTY_BUILD)]);
const browser = await chromium.launch({ executablePath: findBrowser() });

const openPage = async (storageState?: Session) =>
  (await browser.newContext({ viewport: { width: 390, height: 844 }, storageState })).newPage();

async function signInOnce(): Promise<Session> {
  const page = await openPage();
  await skipOnboarding(page);
  await page.goto(app.address);
  await signIn(page, 'guardian@sample.school');
  await page.getByRole('tablist').waitFor();
  return page.context().storageState();
}

/** Gives milliseconds of the page's own thread, whatever else the machine does. */
async function measure(address: string, session?: Session): Promise<number> {
  const page = await openPage(session);
  await page.addInitScript(() => {
    performance.mark('begins');
    new MutationObserver((_changes, observer) => {
      if (!document.getElementById('root')?.textContent) return;
      performance.mark('stands');
      observer.disconnect();
    }).observe(document, { childList: true, subtree: true });
  });
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  await page.goto(address);
  await page.waitForFunction(() => performance.getEntriesByName('stands').length > 0);
  const { traceEvents } = JSON.parse(String(await browser.stopTracing()));
  await page.context().close();
  const timeOf = (mark: string) => traceEvents.find(({ name }: { name: string }) => name === mark).tts;
  return (timeOf('stands') - timeOf('begins')) / 1000;
}

const session = await signInOnce();
const starts = [
  { name: 'empty app', address: emptyApp.address, times: [] as number[] },
  { name: 'sign-in', address: app.address, times: [] as number[] },
  { name: 'signed-in tabs', address: app.address, session, times: [] as number[] },
];
// In turn, so that a busy moment slows down all of them.
for (let round = 0; round < ROUNDS; round++) {
  for (const start of starts) start.times.push(await measure(start.address, start.session));
}
const medians = starts.map(({ times }) => times.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)] ?? 0);
for (const [index, median] of medians.entries()) {
  const ratio = median / (medians[0] ?? 1);
  console.log(`${starts[index]?.name.padEnd(16)}${median.toFixed(0).padStart(4)} ms${ratio.toFixed(2).padStart(7)}`);
}
await Promise.all([browser.close(), close(), app.close(), emptyApp.close()]);
