/*
 * Checks when bodies of requests are compressed and those of answers decompressed, and that both
 * are otherwise left alone. The operations are minimal objects with just the members that decide
 * this.
 */
import { gunzipSync, gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { compress, decompress } from './compress.ts';
import type { ModelDocument } from './documents.ts';
import { readBodyText } from './http.ts';

const request = { url: new URL('https://crate.example'), method: 'POST', headers: { 'content-type': 'text/plain' } };
const long = 'a'.repeat(20_000);

// One reason in each row: the body is too short, the encoding is another one, or the operation
// names none.
test.each([
  [['gzip'], 'short'],
  [['other'], long],
  [undefined, long],
])('with the encodings %j a body stays as it is that is short or not taken otherwise', async (encodings, body) => {
  expect(await compress(encodings ? { requestcompression: { encodings } } : {}, { ...request, body })).toEqual({ ...request, body });
});

test('a long body is compressed where the operation takes it so', async () => {
  const { headers, body } = await compress({ requestcompression: { encodings: ['gzip'] } }, { ...request, body: long });
  expect(headers).toEqual({ ...request.headers, 'content-encoding': 'gzip' });
  expect(gunzipSync(body as Uint8Array).toString()).toBe(long);
});

test('an answer is decompressed where the caller could ask for it', async () => {
  const model = { shapes: {} } as unknown as ModelDocument;
  const asking = { input: { type: 'structure', members: { encoding: { location: 'header', locationName: 'Accept-Encoding' } } } };
  const answerOf = (body: Uint8Array) => ({
    status: 200,
    headers: { 'content-encoding': 'gzip' },
    body: (async function* () {
      // Can be read once, so each check below makes a new answer.
      yield body;
    })(),
  });
  const zipped = gzipSync(long);
  expect(await readBodyText(decompress(model, asking, answerOf(zipped)))).toBe(long);
  // Kept aside to compare by identity: without a member for Accept-Encoding, the very same stream
  // must come back.
  const { body } = answerOf(zipped);
  expect(decompress(model, {}, { ...answerOf(zipped), body }).body).toBe(body);
  // Cut off after 20 bytes, the data fails while it is read, not when `decompress` is called.
  await expect(readBodyText(decompress(model, asking, answerOf(zipped.subarray(0, 20))))).rejects.toMatchObject({ name: 'AnswerError' });
});
