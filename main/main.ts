import { release, type } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Log } from '../bridge/log.ts';
import { version } from '../package.json' with { type: 'json' };
import { openLog } from './log.ts';
import { ownFolder } from './own-folder.ts';
import { readSettings, type Settings } from './settings.ts';
import { BrowserError } from './shell/end-of-browser.ts';
import { launch } from './shell/launch.ts';
import { showFolder } from './shell/show-folder.ts';
import { openWindow, type Window } from './shell/window.ts';
import { lockFolder } from './single-instance.ts';
import { MetricName, Unit } from './telemetry/values.ts';

/** Where there was something to build, this process has done that before. */
const startedAt = performance.now();

const built = (folder: string) => fileURLToPath(new URL(`../${folder}`, import.meta.url));

async function runApplication({ browser, data, profile, telemetryFile = built('../ondri.config.json'), telemetryKey }: Settings) {
  const log = openLog(join(data, 'logs'));
  try {
    ownFolder(data);
  } catch (error) {
    log('The data folder could not be closed to other users of this computer', { error });
  }
  let window: Window | undefined;
  const releaseFolder = await lockFolder(data, () => window?.focus());
  if (!releaseFolder) {
    console.error('Tessary is open already. Its window comes to the front.');
    return;
  }
  log('Tessary starts', { version, system: `${type()} ${release()}`, node: process.version });

  const launchOptions = {
    title: 'BRENN Tessary for Virra Family',
    browser,
    profile,
    onUnusableProfile: (error: unknown) => log('The browser cannot start with its own data and gets a temporary folder', { error }),
  };
  // The browser takes a while to start. What answers its page is loaded meanwhile.
  const launching = launch(launchOptions);
  // Whoever opens the window is told.
  launching.catch(() => {});
  const [{ openBridge }, { openReporter }] = await Promise.all([import('../bridge/bridge.ts'), import('./reporter.ts')]);

  const documents = built('documents');
  const reporter = openReporter({ file: telemetryFile, key: telemetryKey, documents, log });
  const logFault: Log = (event, details) => {
    log(event, details);
    reporter.noteError(details?.error);
  };
  process.on('unhandledRejection', (error) => logFault('Something failed', { error }));
  process.on('uncaughtException', async (error) => {
    console.error(error);
    logFault('Tessary crashes', { error });
    await reporter.close();
    process.exit(1);
  });

  // Who ends Tessary closes its window, and what is under way comes to an end. A second Ctrl+C ends it at once.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
    process.once(signal, () => {
      if (!window) process.exit();
      setTimeout(() => process.exit(), 3000).unref();
      window.close();
    });
  }

  const bridge = openBridge({
    data,
    documents,
    desktop: { askWhereToSave: async (name) => window?.askWhereToSave(name), showFolder, closeWindow: async () => window?.close() },
    log,
    logFault,
    onDeviceCallEnd: reporter.countDeviceCall,
    onServiceCallEnd: reporter.countServiceCall,
  });
  try {
    window = await openWindow({
      ...launchOptions,
      launching,
      page: built('page'),
      bridge: bridge.calls,
      onError: (error) => logFault('Something failed in the window', { error }),
    });
    reporter.measure(MetricName.VIRRA_STARTTIME, Unit.MILLISECONDS, Math.round(performance.now() - startedAt));
    await window.closed;
    // From now on, calls that are still under way fail, because their answers reach no page.
    process.removeAllListeners('unhandledRejection').on('unhandledRejection', () => {});
  } catch (error) {
    logFault('Tessary cannot run', { error });
    throw error;
  } finally {
    // Who opens Tessary again now gets a window.
    releaseFolder();
    await bridge.close();
    reporter.measure(MetricName.VIRRA_RUNTIME, Unit.SECONDS, Math.round((performance.now() - startedAt) / 1000));
    await reporter.close();
  }
  log('Tessary ends');
}

try {
  const settings = readSettings(process.env);
  // What Tessary starts itself need not know it.
  delete process.env.TESSARY_TELEMETRY_KEY;
  await runApplication(settings);
  process.exit();
} catch (error) {
  console.error('Tessary cannot run.', error instanceof BrowserError ? error.message : error);
  process.exit(1);
}
