/*
 * Checks that an input which does not fit is refused before anything is sent, and that the error
 * names the place of the misfit. Every case goes through `call`, so it covers the checks against
 * the shapes as well as those made when members are bound to the path, the headers or a payload.
 */
import { expect, test } from 'vitest';
import { documentsOf } from '../../test/service.ts';
import {
  anyJson,
  blob,
  boolean,
  get,
  header,
  headers,
  integer,
  type Keys,
  label,
  type Members,
  map,
  payload,
  post,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
  union,
} from '../definition/notation.ts';
import { call } from './client.ts';

/**
 * The inner list stands in a function because `box` does not exist yet while its own members are
 * written down.
 */
const box: Members = { Label: required, Boxes: () => [box] };
const crate = {
  At: timestamp,
  Bytes: blob,
  Count: integer,
  Flags: map(boolean),
  Codes: map(boolean, secret),
  Hidden: secret(map(boolean)),
  Notes: headers('X-Note-', map()),
  Boxes: [box],
  Kind: union({ Box: {}, Bag: {} }),
  Any: anyJson(),
  Since: query(timestamp),
  Note: header('X-Note', string),
  Labels: header('X-Labels', [string]),
};
const documents = documentsOf({
  model: service(
    { protocol: 'rest-json', apiVersion: '2020-01-02', endpointPrefix: 'crate' },
    {
      Pack: post('/crates', crate),
      Find: get('/crates/{Id}', { Id: label }),
      Read: get('/files/{Path+}', { Path: label }),
      Send: post('/crates/one', { Crate: payload({}) }),
      Stop: post('/orders/stop', { OrderId: required(token), RequestTyx: required(token) }),
    },
  ),
});

/**
 * JSON has no text for a value that holds itself, and a walk through its members would not end.
 */
const loop: Record<string, unknown> = {};
loop.self = loop;

// Two cases guard secrets: `Codes` has secret keys, so its place reads `***`, while `Hidden` is
// secret as a whole and even the kind of misfit is left out. In `Stop`, the missing `OrderId` is
// an error although it is a token, because its name has neither "token" nor "request" in it.
// `constructor` must count as a name that the document does not know, not as something inherited.
test.each<[operation: string, input: object, problem: string]>([
  ['Pack', { Boxes: [{ Label: 'x', Boxes: [{}] }] }, 'Boxes[0].Boxes[0].Label is missing.'],
  ['Pack', { Boxes: {} }, 'Boxes is not of type list.'],
  ['Pack', { Count: 1.5 }, 'Count is not of type integer.'],
  ['Pack', { Flags: { a: 'yes' } }, 'Flags.a is not of type boolean.'],
  ['Pack', { Codes: { 4711: 'yes' } }, 'Codes.*** is not of type boolean.'],
  ['Pack', { At: new Date('never') }, 'At is not of type timestamp.'],
  ['Pack', { Bytes: 'text' }, 'Bytes is not of type blob.'],
  ['Pack', { Since: '2026' }, 'Since is not of type timestamp.'],
  ['Pack', { Kind: {} }, 'Kind takes exactly one of Box, Bag.'],
  ['Pack', { Kind: { Box: {}, Bag: {} } }, 'Kind takes exactly one of Box, Bag.'],
  ['Pack', { Any: loop }, 'it is nested more than 100 levels deep.'],
  ['Pack', { Any: () => 1 }, 'Any is not of type JSON.'],
  ['Pack', { Note: 'a\r\nb' }, 'Note travels in a header'],
  ['Pack', { Labels: ['a', 'b,c'] }, 'Labels travels in a header, where no item can hold a comma.'],
  ['Stop', {}, 'OrderId is missing.'],
  ['Find', {}, 'Id is missing.'],
  ['Find', { Id: '' }, 'Id is missing.'],
  ['Find', { Id: '..' }, 'Id has a part'],
  ['Read', { Path: 'a/../../b' }, 'Path has a part'],
  ['Send', { Crate: {}, Other: 1 }, 'Other has no place'],
  ['Pack', { Count: 1e21 }, 'Count is not of type integer.'],
  ['Pack', { Hidden: { 4711: 1 } }, 'Hidden does not fit its description.'],
  ['Pack', { New: { self: () => 1 } }, 'New is not of type JSON.'],
  ['Pack', { constructor: () => 1 }, 'constructor is not of type JSON.'],
  ['Pack', { Notes: { 'a b': 'x' } }, 'Notes has a name that no header can have.'],
  ['Pack', { Notes: { a: 'x', A: 'y' } }, 'Notes has names that differ only'],
])('%s is not sent with %o: %s', async (operation, input, problem) => {
  // If a request did go out, this would throw an error that is no `InputError`, and the case would
  // fail.
  const send = async () => expect.unreachable();
  const sending = call({ documents, endpoint: new URL('http://crate.example'), send }, operation, input as Keys);
  // The expected text may be just the start of the problem, but as "Input: " comes before it, the
  // place is compared from its beginning.
  await expect(sending).rejects.toMatchObject({ name: 'InputError', message: expect.stringContaining(`Input: ${problem}`) });
});
