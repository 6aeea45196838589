import { gunzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { compress } from './compress.ts';

const request = { url: new URL('https://crate.example'), method: 'POST', headers: { 'content-type': 'text/plain' } };
const long = 'a'.repeat(20_000);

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
