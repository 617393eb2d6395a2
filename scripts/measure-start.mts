// Prints how much processor time the app takes until its first text stands, and the ratio to an empty app with the same
// navigator. To be run by hand while the machine is quiet: node --import tsx scripts/measure-start.mts
// A build made before is measured when TAVENOR_WEB_BUILD names its folder.
import { execSync, spawn } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { chromium } from '@playwright/test';
import { serveSchool } from '../school/serve';
import { serveApp } from '../tests/appServer';
import { signIn, skipOnboarding } from '../tests/browser';
import { findBrowser, installBrowser } from './install.mjs';
import { SAMPLE_SETTINGS } from './sampleSettings.mjs';

const ROUNDS = 15;
const SECONDS = 45;
const BUILD = process.env.TAVENOR_WEB_BUILD ?? 'test-results/web';
const EMPTY_BUILD = 'test-results/empty';

const expo = (command: string) => {
  const env = { ...process.env, ...SAMPLE_SETTINGS, EXPO_OFFLINE: '1' };
  execSync(`npx expo ${command}`, { stdio: ['ignore', 'ignore', 'inherit'], env });
};
if (!process.env.TAVENOR_WEB_BUILD) expo(`export --platform web --output-dir ${BUILD}`);
const emptyEntry = `--entry-file scripts/emptyApp.tsx --bundle-output ${EMPTY_BUILD}/app.js`;
expo(`export:embed --platform web --dev false ${emptyEntry}`);
const html = readFileSync(`${BUILD}/index.html`, 'utf8');

const { ports, close } = await serveSchool();
const serve = (build: string) => serveApp(`http://127.0.0.1:${ports.controlPlane}/`, build);
// The app twice, since a session belongs to an address.
const [emptyApp, signedOut, signedIn] = await Promise.all([serve(EMPTY_BUILD), serve(BUILD), serve(BUILD)]);
const starts = [
  { name: 'empty app', address: emptyApp.address, times: [] as number[] },
  { name: 'sign-in', address: signedOut.address, times: [] as number[] },
  { name: 'signed-in tabs', address: signedIn.address, times: [] as number[] },
];
// In turn, so that a busy moment slows down all of them.
const order = Array.from({ length: ROUNDS }, () => starts).flat();

// Opens one page after the other, each in a process of its own.
let opened = 0;
let continueWithNext: (() => void) | undefined;
const conductor = createServer(async (request, response) => {
  if (request.url === '/stands') continueWithNext?.();
  if (request.url !== '/next') {
    const openAll = `for (let next; (next = await (await fetch('/next')).text()); ) open(next, '', 'noopener')`;
    response.setHeader('Content-Type', 'text/html').end(`<script type="module">${openAll}</script>`);
    return;
  }
  if (opened > 0) await new Promise<void>((resolve) => (continueWithNext = resolve));
  const next = order[opened++];
  response.end(next && `${next.address}/measured.html`);
});
await new Promise<void>((resolve) => conductor.listen(0, '127.0.0.1', resolve));
const conductorAddress = `http://127.0.0.1:${(conductor.address() as AddressInfo).port}`;

const watchForText = `<script>
  performance.mark('begins');
  new MutationObserver((_changes, observer) => {
    if (!document.getElementById('root')?.textContent) return;
    performance.mark('stands');
    observer.disconnect();
    setTimeout(() => fetch('${conductorAddress}/stands', { mode: 'no-cors' }).finally(close), 300);
  }).observe(document, { childList: true, subtree: true });
</script>`;
const measured = html.replace('<head>', `<head>${watchForText}`);
writeFileSync(`${BUILD}/measured.html`, measured);
writeFileSync(`${EMPTY_BUILD}/measured.html`, measured.replace(/src="[^"]+\.js"/, 'src="./app.js"'));

const folder = mkdtempSync(join(tmpdir(), 'start-'));
const profile = join(folder, 'profile');
const context = await chromium.launchPersistentContext(profile, {
  executablePath: findBrowser(),
  viewport: { width: 390, height: 844 },
});
const page = await context.newPage();
await skipOnboarding(page);
await page.goto(signedIn.address);
await signIn(page, 'guardian@sample.school');
await page.getByRole('tablist').waitFor();
// Until the browser has written the session to its disk.
await pause(3000);
await context.close();

// Nobody watches this one: in a watched browser each caught error costs another reading of the whole bundle.
const trace = join(folder, 'trace.json');
const browser = spawn(installBrowser(), [
  '--headless=new',
  '--no-sandbox',
  '--disable-popup-blocking',
  '--window-size=390,844',
  `--user-data-dir=${profile}`,
  '--trace-startup=blink.user_timing',
  '--trace-startup-format=json',
  `--trace-startup-file=${trace}`,
  `--trace-startup-duration=${SECONDS}`,
  conductorAddress,
]);
while (!existsSync(trace) && browser.exitCode === null) await pause(500);
await pause(1000);
browser.kill('SIGKILL');

type Mark = { name: string; pid: number; ts: number; tts: number };
const marks: Mark[] = JSON.parse(readFileSync(trace, 'utf8')).traceEvents.sort((a: Mark, b: Mark) => a.ts - b.ts);
const begins = marks.filter(({ name }) => name === 'begins');
for (const [index, { pid, tts }] of begins.entries()) {
  const stands = marks.find((mark) => mark.name === 'stands' && mark.pid === pid);
  if (stands) order[index]?.times.push((stands.tts - tts) / 1000);
}
const medians = starts.map(({ times }) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0);
for (const [index, median] of medians.entries()) {
  const ratio = median / (medians[0] ?? 1);
  console.log(`${starts[index]?.name.padEnd(16)}${median.toFixed(0).padStart(4)} ms${ratio.toFixed(2).padStart(7)}`);
}
await Promise.all([close(), emptyApp.close(), signedOut.close(), signedIn.close()]);
for (const path of [folder, `${BUILD}/measured.html`]) rmSync(path, { recursive: true, force: true });
process.exit();
