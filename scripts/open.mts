import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { SAMPLE_PASSWORD } from '../school/people';
import { serveSchool } from '../school/serve';

/** The port, or the next free one after it. */
async function freePort(port: number): Promise<number> {
  const isFree = await new Promise<boolean>((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)))
      .listen(port);
  });
  return isFree ? port : freePort(port + 1);
}

/** Waits for the page and for the code that it loads, so that the first visitor does not wait before a white page. */
async function untilItIsReady(address: string) {
  for (;;) {
    const page = await fetch(address).catch(() => undefined);
    const code = page?.ok && /<script src="([^"]+)"/.exec(await page.text())?.[1];
    if (code) return fetch(new URL(code.replaceAll('&amp;', '&'), address)).then((reply) => reply.text());
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
}

// A phone on the same network reaches this machine by its address there.
const networkAddress = Object.values(networkInterfaces())
  .flat()
  .find((one) => one?.family === 'IPv4' && !one.internal)?.address;
const host = networkAddress ?? 'localhost';

const { school, ports } = await serveSchool(
  { controlPlane: 4010, api: 4011 },
  process.argv.includes('large') ? 'large' : 'small',
);
if (process.argv.includes('public')) school.settings.isSignInRequired = false;
const controlPlane = `http://${host}:${ports.controlPlane}`;
const appPort = await freePort(8081);
// Not by npx, which would end alone and leave it running.
const app = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', String(appPort)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: {
    ...process.env,
    API_BASE_URL: process.env.API_BASE_URL ?? `${controlPlane}/api/v1`,
    GEOCODER_URL: process.env.GEOCODER_URL ?? `${controlPlane}/search`,
    MAP_TILE_URL: process.env.MAP_TILE_URL ?? `${controlPlane}/tiles/{z}/{x}/{y}.png`,
    // Without this it looks for updates of its own on the network.
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  },
});
app.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill(signal));

await untilItIsReady(`http://localhost:${appPort}`);
console.log(`
Tavenor is open:  http://localhost:${appPort}
On a phone:       http://${host}:${appPort}

${school.settings.isSignInRequired ? 'Sign in as' : 'Shows the directory of schools to whoever is signed out. With a plain "npm start" sign in as'} (password of all: ${SAMPLE_PASSWORD})
${school.people.accounts
  .map(
    ({ email, name, memberships, mustChangePassword }) =>
      `  ${email.padEnd(26)}${name}, ${memberships.map(({ role }) => role).join(' and ')}${mustChangePassword ? ' (must change the password first)' : ''}`,
  )
  .join('\n')}
  ${'09123456789'.padEnd(26)}the guardian's phone number, same account

For a school with thousands of students: npm start large
`);
