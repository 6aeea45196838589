// Opens the application; with --demo beside a simulated device.
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildApplication, setUp } from './set-up.mjs';

process.env.TESSARY_BROWSER = setUp();
buildApplication();
if (process.argv.includes('--demo')) prepareDemo();
await import('../dist/main/main.js');

/** Each begins anew: its device has another certificate. The operator's own devices are not in its list. */
function prepareDemo() {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-demo-'));
  process.env.TESSARY_DATA = join(folder, 'data');
  const device = spawn(process.execPath, ['--import', 'tsx', 'test/device/run.ts', folder], { stdio: 'inherit' });
  process.on('exit', () => {
    device.kill();
    // The browser may still be writing.
    rmSync(folder, { recursive: true, force: true, maxRetries: 10 });
  });
}
