import { existsSync, readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import type { Session } from './pipe.ts';

/** No such host exists: the shell itself answers under this name. */
export const origin = 'https://tessary.localhost';

const types: { readonly [ending: string]: string } = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webm': 'video/webm',
};

const policy = "default-src 'self'; img-src 'self' data: blob:; connect-src 'none'; frame-src 'none'; form-action 'none'";

/** Documents to read open in a window of their own, which has no calls of the bridge. */
const documentPolicy = "default-src 'none'; style-src 'self'; script-src 'self'; img-src 'self'; media-src 'self'";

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
          ...answer(readFileSync(file), request.headers.Range, {
            'content-type': `${types[extname(file)]}; charset=utf-8`,
            'content-security-policy': pathname.startsWith('/docs/') ? documentPolicy : policy,
            'x-content-type-options': 'nosniff',
          }),
        })
      : browser.send('Fetch.failRequest', { requestId, errorReason: 'Aborted' });
    // The page that asked may be gone.
    await answering.catch(() => {});
  });
  // The browser's own pages, such as its dialog for printing, have their files from itself.
  await browser.send('Fetch.enable', { patterns: [{ urlPattern: 'http*' }, { urlPattern: 'file:*' }] });
}

/** `range`: films are asked for from some byte on, or they could not be wound. */
function answer(content: Buffer, range: string | undefined, headers: { readonly [name: string]: string }) {
  const [, start] = range?.match(/^bytes=(\d+)-$/) ?? [];
  const part = start && { 'content-range': `bytes ${start}-${content.length - 1}/${content.length}` };
  return {
    responseCode: part ? 206 : 200,
    responseHeaders: Object.entries({ ...headers, ...part }).map(([name, value]) => ({ name, value })),
    body: content.subarray(Number(start ?? 0)).toString('base64'),
  };
}
