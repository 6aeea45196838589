import { existsSync, readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import type { Session } from './pipe.ts';

/** No such host exists: the shell itself answers under this name. */
export const origin = 'https://tessary.localhost';

const types: { readonly [ending: string]: string } = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
};

const policy = "default-src 'self'; img-src 'self' data: blob:; connect-src 'none'; frame-src 'none'; form-action 'none'";

/** Documents to read open in a window of their own. Nothing runs in them, so the calls of the bridge are out of their reach. */
const documentPolicy = "default-src 'none'; style-src 'self'";

/** Answers the requests of all pages of a browser: with the files of a folder, and with a refusal for whatever else they ask. */
export async function serveFiles(browser: Session, folder: string, prepared: Promise<unknown>) {
  browser.on('Fetch.requestPaused', async ({ requestId, request }) => {
    const { origin: asked, pathname } = new URL(request.url);
    const file = join(folder, pathname);
    const isOurs = asked === origin && /^(\/[\w-]+)*\/[\w.-]+$/.test(pathname) && existsSync(file);
    if (extname(file) !== '.html') await prepared;
    const answering = isOurs
      ? browser.send('Fetch.fulfillRequest', {
          requestId,
          responseCode: 200,
          responseHeaders: Object.entries({
            'content-type': `${types[extname(file)]}; charset=utf-8`,
            'content-security-policy': pathname.startsWith('/docs/') ? documentPolicy : policy,
            'x-content-type-options': 'nosniff',
          }).map(([name, value]) => ({ name, value })),
          body: readFileSync(file, 'base64'),
        })
      : browser.send('Fetch.failRequest', { requestId, errorReason: 'Aborted' });
    // The page that asked may be gone.
    await answering.catch(() => {});
  });
  // The browser's own pages, such as its dialog for printing, have their files from itself.
  await browser.send('Fetch.enable', { patterns: [{ urlPattern: 'http*' }, { urlPattern: 'file:*' }] });
}
