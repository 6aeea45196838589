import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createBridge } from '../bridge/bridge.ts';
import { openLog } from './log.ts';
import { readSettings, type Settings } from './settings.ts';
import { openWindow, type Window } from './shell/window.ts';
import { isFirstInstance } from './single-instance.ts';

const built = (folder: string) => fileURLToPath(new URL(`../${folder}`, import.meta.url));

async function runApplication({ browser, data }: Settings) {
  const log = openLog(join(data, 'tessary.log'));
  let window: Window | undefined;
  if (!(await isFirstInstance(data, () => window?.focus()))) return;
  log('Tessary starts');
  process.on('unhandledRejection', (error) => log('Something failed', { error }));
  window = await openWindow({
    title: 'BRENN Tessary for Virra Family',
    page: built('page'),
    bridge: createBridge({ data, documents: built('documents'), log }),
    browser,
    profile: join(data, 'window'),
    onError: (error) => log('The page failed', { error }),
  });
  await window.closed;
  log('Tessary ends');
}

try {
  await runApplication(readSettings(process.env));
  process.exit();
} catch (error) {
  console.error('Tessary cannot run.', error);
  process.exit(1);
}
