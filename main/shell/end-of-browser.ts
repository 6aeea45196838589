import type { ChildProcess } from 'node:child_process';
import type { Readable } from 'node:stream';

/** Milliseconds in which a browser has to answer. */
const answerTimeout = 30_000;

/** Tells the operator why the browser draws no window, and what to do. */
export class BrowserError extends Error {
  constructor(
    reason: string,
    /** It would do no better with another folder for its data. */
    readonly isRefusal: boolean,
    said = '',
    /** It was not closed: something ended it. When the operator logs out, it ends as if it was closed. */
    readonly isMishap = false,
  ) {
    // Where a line comes from, as in "[4614:4614:1224/133746.749:ERROR:env.cc:253]", tells the operator nothing.
    const lines = said.trim().split('\n').slice(-2);
    const lastWords = lines.map((line) => line.replace(/^\[.*?\] /, '')).join('; ');
    const advice = isRefusal && 'To use another browser, set TESSARY_BROWSER to its path.';
    super([lastWords && `The browser says: ${lastWords}`, reason, advice].filter(Boolean).join(' '));
  }
}

/**
 * Gives why a browser has ended. One that has answered ends when the pipe to it does. Until then it is ended here: together with Tessary,
 * or when it refuses to speak.
 */
export function endOfBrowser(browser: string, child: ChildProcess): Promise<BrowserError> {
  const [, , messages, , answers] = child.stdio as unknown as [null, null, Readable, unknown, Readable];
  let said = '';
  let refusal: string | undefined;
  const end = () => {
    try {
      // With all that it has started.
      process.kill(process.platform === 'win32' ? Number(child.pid) : -Number(child.pid), 'SIGKILL');
    } catch {
      // It has ended by itself.
    }
  };
  const refuse = (reason: string) => {
    refusal ??= reason;
    end();
  };

  messages.setEncoding('utf8').on('data', (text) => {
    said = (said + text).slice(-2000);
    if (said.includes('remote debugging is disallowed')) {
      refuse(`This computer's policy RemoteDebuggingAllowed forbids ${browser} to draw the window of Tessary.`);
    }
  });
  const timer = setTimeout(() => {
    refuse(`${browser} does not answer Tessary. It may be that this computer's policy RemoteDebuggingAllowed forbids it to.`);
  }, answerTimeout);
  process.once('exit', end);
  const stopWatching = () => {
    clearTimeout(timer);
    process.off('exit', end);
  };
  answers.once('data', stopWatching);
  return new Promise((resolve) => {
    child.on('error', ({ message }) => resolve(new BrowserError(`The browser cannot be started: ${message}.`, true)));
    child.on('exit', (code, signal) => {
      const reason = refusal ?? `${browser} has ended with ${signal ?? `the code ${code}`}.`;
      resolve(new BrowserError(reason, refusal !== undefined, said, code !== 0));
    });
    child.on('close', stopWatching);
  });
}
