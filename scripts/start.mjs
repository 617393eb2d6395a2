import { spawn } from 'node:child_process';
import { installPackages } from './install.mjs';

const { ppid } = process;
installPackages();
const child = spawn(process.execPath, ['--import', 'tsx', 'scripts/open.mts', ...process.argv.slice(2)], {
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
// Where npm is ended by its id, its shell ends as well, and passes nothing on.
setInterval(() => process.ppid !== ppid && child.kill(), 1000).unref();
child.on('exit', (code) => process.exit(code ?? 0));
