/*
 * Checks the digest for each kind of body, with Node's own SHA-256 behind the `Hash` interface.
 * Bodies with the same bytes must give the same digest, however they are held.
 */
import { createHash } from 'node:crypto';
import { Readable } from 'node:stream';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { computePayloadDigest } from './payload-digest.ts';

class Sha256 {
  private readonly hash = createHash('sha256');
  update(bytes: Uint8Array) {
    this.hash.update(bytes);
  }
  async digest() {
    return this.hash.digest();
  }
}

const empty = 'e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855';
const ofAbc = 'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad';
const abc = new Uint8Array([97, 98, 99]);

// The part of a buffer has a zero on either side, which would change the digest if the whole
// buffer were hashed. The buffer of another context fails `instanceof ArrayBuffer` here.
test.each<[string, unknown, string]>([
  ['no body', undefined, empty],
  ['an empty text', '', empty],
  ['a text', 'abc', ofAbc],
  ['a text beyond ASCII', 'ä', createHash('sha256').update('ä').digest('hex')],
  ['a part of a buffer', new Uint8Array([0, ...abc, 0]).subarray(1, 4), ofAbc],
  ['a buffer', abc.buffer, ofAbc],
  ['a buffer of another context', runInNewContext('new Uint8Array([97, 98, 99]).buffer'), ofAbc],
  ['a stream', Readable.from(['abc']), 'UNSIGNED-PAYLOAD'],
])('the digest of %s', async (_, body, digest) => {
  expect(await computePayloadDigest({ headers: {}, body }, Sha256)).toBe(digest);
});

test('a digest that the request already has stays', async () => {
  // The name is found whatever its case, and its value comes back unhashed and unaltered.
  expect(await computePayloadDigest({ headers: { 'X-Brenn-Content-SHA256': 'Given' }, body: 'abc' }, Sha256)).toBe('Given');
});
