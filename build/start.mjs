// Opens the application; with --demo beside a simulated device.
import { spawn } from 'node:child_process';
import { buildApplication, setUp } from './set-up.mjs';

process.env.TESSARY_BROWSER = setUp();
buildApplication();
if (process.argv.includes('--demo')) {
  const device = spawn(process.execPath, ['--import', 'tsx', 'test/device/run.ts'], { stdio: 'inherit' });
  process.on('exit', () => device.kill());
}
await import('../dist/main/main.js');
