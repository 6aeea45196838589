/*
 * Checks `sign` against the worked example in README.md, so that description and code cannot drift
 * apart unnoticed. The expected signature is computed here from the text in the README, without
 * the signer's own code.
 */
import { createHmac } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { sign } from './sign.ts';

/**
 * Split at the fences, the pieces at odd positions are the contents of the blocks. The first three
 * are the request, the text to sign and the headers that are added.
 */
const [request = '', text = '', sent = ''] = readFileSync(new URL('README.md', import.meta.url), 'utf8')
  .split('\n```')
  .filter((_, index) => index % 2 === 1)
  .map((block) => block.slice(block.indexOf('\n') + 1));

test('the example of the description is signed as described, byte for byte', async () => {
  const [head = '', body] = request.split('\n\n');
  const [, method = '', target, host, type = ''] = /^(\S+) (\S+)\nhost: (.*)\ncontent-type: (.*)$/.exec(head) ?? [];
  const { headers } = await sign(
    { method, url: new URL(`https://${host}${target}`), headers: { 'content-type': type }, body },
    {
      credentials: { accessKeyId: 'EXAMPLEKEY', secretAccessKey: 'example/secret', sessionToken: 'example/session' },
      region: 'us-west-2',
      name: 'korrin',
      time: new Date('2026-12-22T09:30:00Z'),
    },
  );
  // What a peer does that follows the description.
  const [, , scope = ''] = text.split('\n');
  // The scope is the third line of the text; each of its parts is hashed under the digest of the
  // one before.
  const key = scope
    .split('/')
    .reduce<Buffer | string>((before, part) => createHmac('sha256', before).update(part).digest(), 'BRENN4example/secret');
  expect(headers.authorization).toContain(`Signature=${createHmac('sha256', key).update(text).digest('hex')}`);

  const { 'content-type': _, ...added } = headers;
  expect(Object.entries(added).map(([name, value]) => `${name}: ${value}`)).toEqual(sent.split('\n'));
});
