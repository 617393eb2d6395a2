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

async function untilItAnswers(address: string) {
  for (;;) {
    const reply = await fetch(address).catch(() => undefined);
    if (reply?.ok) return;
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
}

// A phone on the same network reaches this machine by its address there.
const networkAddress = Object.values(networkInterfaces())
  .flat()
  .find((one) => one?.family === 'IPv4' && !one.internal)?.address;
const host = networkAddress ?? 'localhost';

const { school, ports } = await serveSchool({ controlPlane: 4010, api: 4011 });
const appPort = await freePort(8081);
const app = spawn('npx', ['expo', 'start', '--port', String(appPort)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  shell: process.platform === 'win32',
  env: {
    ...process.env,
    API_BASE_URL: process.env.API_BASE_URL ?? `http://${host}:${ports.controlPlane}/api/v1`,
    // Without this it looks for updates of its own on the network.
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  },
});
app.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill(signal));

await untilItAnswers(`http://localhost:${appPort}`);
console.log(`
Tavenor is open:  http://localhost:${appPort}
On a phone:       open a development build and enter http://${host}:${appPort}

Sign in as (password of all: ${SAMPLE_PASSWORD})
${school.people.accounts
  .map(
    ({ email, name, memberships, mustChangePassword }) =>
      `  ${email.padEnd(26)}${name}, ${memberships.map(({ role }) => role).join(' and ')}${mustChangePassword ? ' (must change the password first)' : ''}`,
  )
  .join('\n')}
  ${'09123456789'.padEnd(26)}the guardian's phone number, same account
`);
