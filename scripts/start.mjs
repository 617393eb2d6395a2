import { spawn } from 'node:child_process';
import { installPackages } from './install.mjs';

installPackages();
const child = spawn(process.execPath, ['--import', 'tsx', 'scripts/open.mts', ...process.argv.slice(2)], {
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code) => process.exit(code ?? 0));
