import { expect, test } from 'vitest';
import { bodyOf, documentsOf } from '../../test/service.ts';
import type { Client } from '../runtime/client.ts';
import { pages as read } from '../runtime/pages.ts';
import { waitFor } from '../runtime/wait.ts';
import { model, pages, waiters } from './lodix.ts';

/** A client that is given the answers one after the other, and the addresses that it asked for them. */
function startClient(...answers: { status?: number; text?: string }[]) {
  const asked: string[] = [];
  const client: Client<typeof model> = {
    documents: documentsOf({ model, pages, waiters: { BucketExists: { ...waiters.BucketExists, delay: 0 } } }),
    endpoint: new URL('https://lodix.example'),
    send: async ({ url }) => {
      asked.push(url.pathname + url.search);
      const { status = 200, text = '' } = answers.shift() ?? {};
      return { status, headers: {}, body: bodyOf(text) };
    },
  };
  return { client, asked };
}

test('a listing without a marker goes on from its last object', async () => {
  const page = (key: string, isTruncated: boolean) =>
    `<ListObjectsResponse><Contents><Object><Key>${key}</Key></Object></Contents><IsTruncated>${isTruncated}</IsTruncated></ListObjectsResponse>`;
  const { client, asked } = startClient({ text: page('a', true) }, { text: page('b', false) });
  const keys = [];
  for await (const { Contents } of read(client, 'ListObjects', { Bucket: 'films' })) keys.push(Contents?.[0]?.Key);
  expect(keys).toEqual(['a', 'b']);
  expect(asked).toEqual(['/buckets/films/objects', '/buckets/films/objects?marker=a']);
});

test('a listing of uploads hands on both of its markers', async () => {
  const first = '<IsTruncated>true</IsTruncated><NextKeyMarker>a</NextKeyMarker><NextUploadIdMarker>7</NextUploadIdMarker>';
  const answer = (text: string) => ({ text: `<ListMultipartUploadsResponse>${text}</ListMultipartUploadsResponse>` });
  const { client, asked } = startClient(answer(first), answer(''));
  for await (const _ of read(client, 'ListMultipartUploads', { Bucket: 'films' }));
  expect(asked[1]).toBe('/buckets/films/uploads?keyMarker=a&uploadIdMarker=7');
});

test.each([200, 301, 403])('a bucket that answers with %i exists', async (status) => {
  const { client, asked } = startClient({ status: 404 }, { status });
  expect(await waitFor(client, 'BucketExists', { Bucket: 'films' })).toMatchObject({ outcome: 'reached' });
  expect(asked).toHaveLength(2);
});
