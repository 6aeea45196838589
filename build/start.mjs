// Opens the application; with --demo beside a simulated device.
import { spawn } from 'node:child_process';
import { buildApplication, setUp } from './set-up.mjs';

const env = { ...process.env, TESSARY_BROWSER: setUp() };
buildApplication();
const start = (...args) => spawn(process.execPath, args, { stdio: 'inherit', env });
const device = process.argv.includes('--demo') && start('--import', 'tsx', 'test/device/run.ts');
start('dist/main/main.js').on('exit', (code) => {
  if (device) device.kill();
  process.exitCode = code ?? 1;
});
