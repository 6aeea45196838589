import { setTimeout as pause } from 'node:timers/promises';
import { BrowserError } from './end-of-browser.ts';
import { type LaunchOptions, launch, onTarget, type Target } from './launch.ts';
import { type Calls, offerBridge } from './offer-bridge.ts';
import { openNothingElse } from './open-nothing-else.ts';
import type { Session } from './pipe.ts';
import { askWhereToSave } from './save-dialog.ts';
import { origin, serveFiles } from './serve-files.ts';

export interface WindowOptions extends LaunchOptions {
  /** The browser as `launch` starts it with the same options. It is launched again after the page crashed. */
  readonly launching: ReturnType<typeof launch>;
  /** The folder of the page's files. It holds `index.html` and `stopped.html`, which is shown after the page crashed. */
  readonly page: string;
  readonly bridge: Calls;
  /** Told of crashes, and of errors that the page did not catch. */
  readonly onError: (error: Error) => void;
}

export interface Window {
  /** Settles when the operator has closed the window. */
  readonly closed: Promise<void>;
  focus(): Promise<void>;
  close(): void;
  /** Asks the operator where to save a file, in the system's dialog. Leaves an empty file there and gives its path. */
  askWhereToSave(name: string): Promise<string | undefined>;
}

/** Milliseconds in which a browser that ended by itself must not do so again. */
const soon = 60_000;

export async function openWindow(options: WindowOptions): Promise<Window> {
  let shown = await show(options, options.launching, 'index.html');
  // The browser's own reload button leaves a crashed page without its calls, so a new window takes the place of the old.
  const closed = (async () => {
    let lastEnd = Number.NEGATIVE_INFINITY;
    for (let mishap = await shown.end; mishap; mishap = await shown.end) {
      if (mishap instanceof BrowserError) {
        if (performance.now() - lastEnd < soon) throw mishap;
        lastEnd = performance.now();
      }
      options.onError(mishap);
      shown = await show(options, launch(options), 'stopped.html');
    }
  })();
  return {
    closed,
    focus: async () => void (await shown.page.send('Page.bringToFront')),
    close: () => shown.close(),
    askWhereToSave: (name) => askWhereToSave(shown.browser, shown.page, name),
  };
}

async function show(options: WindowOptions, launching: WindowOptions['launching'], file: string) {
  const { browser, page, targetId, close, ended } = await launching;
  let isClosed = false;
  let crash: Error | undefined;
  const closeAll = () => {
    isClosed = true;
    close();
  };
  /** Gives why the window is gone, if nobody closed it. */
  const end = ended.then((error) => crash ?? (error.isMishap && !isClosed ? error : undefined));
  browser.on('Target.targetDestroyed', (gone) => {
    if (gone.targetId === targetId) closeAll();
  });
  browser.on('Target.targetCrashed', (crashed) => {
    if (crashed.targetId !== targetId) return;
    crash = new Error('The page crashed.');
    close();
  });
  // Where the page does not want to be closed yet, it says so itself.
  page.on('Page.javascriptDialogOpening', () => page.send('Page.handleJavaScriptDialog', { accept: false }).catch(() => {}));
  page.on('Runtime.exceptionThrown', ({ exceptionDetails }) => options.onError(errorOf(exceptionDetails)));
  // Or the back key would lead to the empty page with which the window began. A page that is left meanwhile is followed by another load.
  page.on('Page.loadEventFired', () => page.send('Page.resetNavigationHistory').catch(() => {}));
  const load = async () => {
    await Promise.all([preparePage(browser, page, options.page, options.bridge), page.send('Page.navigate', { url: `${origin}/${file}` })]);
    await Promise.race([new Promise((resolve) => page.on('Page.loadEventFired', resolve)), end]);
    // While it starts, the browser would end together with such a page.
    await closeOthers(browser, targetId);
  };
  await load().catch(async (error) => {
    // The operator may close the window while it loads.
    if (await Promise.race([ended, pause(1000)])) return;
    throw error;
  });
  return { browser, page, close: closeAll, end };
}

/** Each page begins as an empty one. The browser's dialog for printing and its tools for developers are pages, too. */
const ownPages = /^($|about:blank$|chrome:\/\/print\/|devtools:)/;

/** Only documents to read have a window beside the application. Whatever else the browser opens is closed. */
async function closeOthers(browser: Session, ours: string) {
  const check = ({ targetId, type, url }: Target) => {
    if (type !== 'page' || targetId === ours || ownPages.test(url) || url.startsWith(`${origin}/docs/`)) return;
    // One that is gone already cannot be closed.
    browser.send('Target.closeTarget', { targetId }).catch(() => {});
  };
  onTarget(browser, check);
  const { targetInfos } = await browser.send('Target.getTargets');
  targetInfos.forEach(check);
}

/** Answers the requests of all pages of a browser, and puts the calls into this one. What the page loads is held back until they are there. */
export async function preparePage(browser: Session, page: Session, folder: string, calls: Calls) {
  const prepared = Promise.all([
    page.send('Page.enable'),
    page.send('Page.addScriptToEvaluateOnNewDocument', { source: `(${openNothingElse})()`, runImmediately: true }),
    offerBridge(page, calls),
  ]);
  await Promise.all([prepared, serveFiles(browser, folder, prepared)]);
}

interface Thrown {
  readonly text: string;
  readonly exception?: { readonly className?: string; readonly description?: string; readonly value?: unknown };
  readonly stackTrace?: { readonly callFrames: readonly { url: string; lineNumber: number; columnNumber: number }[] };
}

/** What the page threw, as an error of the same name and stack. */
export function errorOf({ text, exception, stackTrace }: Thrown) {
  const name = exception?.className ?? 'Error';
  const stack = exception?.description ?? String(exception?.value ?? text);
  const said = stack.replace(`${name}: `, '');
  // A message may have lines that look like frames. The first true one names this place, which the browser counts from 0.
  const [top] = stackTrace?.callFrames ?? [];
  const place = top ? said.indexOf(`${top.url}:${top.lineNumber + 1}:${top.columnNumber + 1}`) : -1;
  const message = place < 0 ? said : said.slice(0, said.lastIndexOf('\n', place));
  return Object.assign(new Error(message), { name, stack });
}
