/*
 * Measures how far resident memory rises while the client lists many pages, and while it streams a
 * gigabyte each way. Both jobs talk to servers started here, so the figures include what the
 * servers use. The jobs run one after the other with the same sender, and each server is closed
 * when its job is done.
 */
import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';
import { operation, payload, post, required, service, stream, string } from '../../service-client/definition/notation.ts';
import { type Client, call } from '../../service-client/runtime/client.ts';
import { createHttpHandler } from '../../service-client/runtime/http.ts';
import { pages } from '../../service-client/runtime/pages.ts';
import { documentsOf, open } from '../service.ts';

const megabyte = 1024 * 1024;

/** By how many megabytes this process, service and client in one, grows while the work is done. */
async function growth(name: string, work: () => Promise<unknown>) {
  const before = process.memoryUsage.rss();
  let peak = before;
  // Memory is sampled every 5 ms, so a spike between two samples, or while the event loop is
  // blocked, goes unseen.
  const watching = setInterval(() => {
    peak = Math.max(peak, process.memoryUsage.rss());
  }, 5);
  const start = performance.now();
  await work();
  clearInterval(watching);
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${name.padEnd(34)}${Math.round((peak - before) / megabyte)} MB more memory at the peak, ${seconds} s`);
}

async function serve(listener: RequestListener) {
  const server = createServer(listener);
  return { server, endpoint: new URL(`http://${await open(server)}`) };
}

/**
 * The same 64 KB buffer is yielded 16,384 times, which makes 1 GB without the source itself taking
 * up more memory.
 */
const piece = Buffer.alloc(64 * 1024, 'x');
async function* gigabyte() {
  for (let count = 0; count < 16 * 1024; count++) yield piece;
}

export async function measureMemory() {
  const send = createHttpHandler();
  const head = { apiVersion: '2020-01-02', endpointPrefix: 'bench' } as const;

  let page = 0;
  const listing = await serve((request, response) => {
    request.resume();
    page++;
    // Pages 1 to 9,999 carry a token. On page 10,000 it is undefined, which JSON leaves out, and
    // so the listing ends after a million names.
    response.end(JSON.stringify({ Names: Array(100).fill(`name ${page}`), Token: page < 10_000 ? `${page}` : undefined }));
  });
  const model = service(
    { ...head, protocol: 'json', jsonVersion: '1.1', targetPrefix: 'Bench' },
    { List: operation({ Token: string }, { Names: [string], Token: string }) },
  );
  const documents = documentsOf({ model, pages: { List: { input_token: 'Token', output_token: 'Token', result_key: 'Names' } } });
  const client: Client = { documents, endpoint: listing.endpoint, send };
  await growth('Listing 10,000 pages', async () => {
    // The pages are dropped as they come, so growth shows what the client and server hold on to,
    // not the result.
    for await (const _ of pages(client, 'List', {}));
  });
  listing.server.close();

  const files = await serve(async (request, response) => {
    // The upload is read to its end before the answer starts, so the two streams do not overlap.
    for await (const _ of request);
    // When write returns false its buffer is full. Without the wait for "drain", unsent pieces
    // would queue up and count as growth.
    for await (const bytes of gigabyte()) if (!response.write(bytes)) await once(response, 'drain');
    response.end();
  });
  const storage = service(
    { ...head, protocol: 'rest-json' },
    { Swap: post('/', { File: required(payload(stream)) }, { File: payload(stream) }) },
  );
  await growth('Sending and getting 1 GB each', async () => {
    const { File } = await call({ documents: documentsOf({ model: storage }), endpoint: files.endpoint, send }, 'Swap', {
      File: gigabyte(),
    });
    let size = 0;
    for await (const bytes of File as AsyncIterable<Uint8Array>) size += bytes.length;
    // A stream cut short would look cheap, so the size must be exactly 16,384 times 65,536 bytes.
    if (size !== 1024 * megabyte) throw new Error(`${size} bytes came.`);
  });
  files.server.close();
}
