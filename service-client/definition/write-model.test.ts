import { expect, test } from 'vitest';
import { checkModel } from './check-model.ts';
import {
  anyJson,
  as,
  del,
  deprecated,
  get,
  header,
  label,
  type Members,
  map,
  operation,
  payload,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  token,
} from './notation.ts';
import { writeModel } from './write-model.ts';

const head = { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Crate', endpointPrefix: 'crate' } as const;

test('a shape used twice is shared, one used once and a bare scalar stand inline', () => {
  const crate = { Name: required, Code: secret };
  const model = writeModel(
    service(head, {
      PutCrate: operation({ Crate: required(crate), Note: string }, {}, { idempotent: true }),
      GetCrate: operation({ Name: required }, { Crate: crate }),
      Ping: operation(),
    }),
  );
  expect(model).toEqual({
    version: '2.0',
    metadata: { signatureVersion: 'v4', ...head },
    operations: {
      GetCrate: {
        input: { type: 'structure', required: ['Name'], members: { Name: {} } },
        output: { type: 'structure', members: { Crate: { shape: 'S2' } } },
      },
      Ping: {},
      PutCrate: {
        input: { type: 'structure', required: ['Crate'], members: { Crate: { shape: 'S2' }, Note: {} } },
        output: { type: 'structure', members: {} },
        idempotent: true,
      },
    },
    shapes: { S2: { type: 'structure', required: ['Name'], members: { Name: {}, Code: { type: 'string', sensitive: true } } } },
  });
  expect(Object.keys(model.operations)).toEqual(['GetCrate', 'Ping', 'PutCrate']);
  expect(checkModel(model)).toEqual([]);
});

test('a shape that holds itself is a shared shape that refers to itself', () => {
  const folder: Members = { Folders: () => [folder], Marks: map(), Extra: anyJson() };
  const model = writeModel(service(head, { Walk: operation(folder) }));
  expect(model.operations.Walk?.input).toEqual({ shape: 'S2' });
  expect(model.shapes.S2?.members?.Folders).toEqual({ type: 'list', member: { shape: 'S2' } });
  expect(checkModel(model)).toEqual([]);
});

test.each([
  [undefined, ['GetCrate', 'PutCrate'], ['Size', 'Name']],
  ['written', ['PutCrate', 'GetCrate'], ['Size', 'Name']],
  ['sorted', ['GetCrate', 'PutCrate'], ['Name', 'Size']],
] as const)('order %s: the operations are %j, the members %j', (order, names, members) => {
  const { operations } = writeModel(
    service({ ...head, ...(order && { order }) }, { PutCrate: operation({ Size: required, Name: required }), GetCrate: operation() }),
  );
  expect(Object.keys(operations)).toEqual(names);
  expect(Object.keys(operations.PutCrate?.input?.members ?? {})).toEqual(members);
  expect(operations.PutCrate?.input?.required).toEqual(members);
});

const rest = { protocol: 'rest-json', apiVersion: '2020-01-02', endpointPrefix: 'crate', status: 200 } as const;

test('HTTP bindings carry places and wire names', () => {
  const model = writeModel(
    service(rest, {
      GetCrate: get('/crates/{crate-id}', { id: label('crate-id'), depth: query('d'), trace: header('x-trace'), clientToken: token }),
      DeleteCrate: del('/crates/{id}', { id: label }, undefined, { status: 204 }),
      ...tagging('resourceArn', map(), { path: '/tags/{resourceArn}' }),
    }),
  );
  expect(model.operations.GetCrate).toEqual({
    http: { method: 'GET', requestUri: '/crates/{crate-id}', responseCode: 200 },
    input: {
      type: 'structure',
      required: ['id'],
      members: {
        id: { location: 'uri', locationName: 'crate-id' },
        depth: { location: 'querystring', locationName: 'd' },
        trace: { location: 'header', locationName: 'x-trace' },
        clientToken: { idempotencyToken: true },
      },
    },
  });
  expect(model.operations.DeleteCrate?.http?.responseCode).toBe(204);
  expect(checkModel(model)).toEqual([]);
});

const crate = { id: label };
const box = { Size: string };

test.each([
  ['a label without its member', rest, { Get: get('/crates/{id}', {}) }, 'Get: the path has the labels [id], the input the members []'],
  [
    'a label in a part of a segment',
    rest,
    { Get: get('/crates/x{id}', { id: label }) },
    'Get: the label in x{id} does not fill its segment',
  ],
  [
    'a place deep inside',
    rest,
    { Put: post('/c', { a: { b: query } }) },
    'Put input.a.b: a location stands on members of an input or output only',
  ],
  [
    'a place that comes with a shared shape',
    rest,
    { Get: get('/c/{id}', crate), Put: post('/c', { a: crate }) },
    'Put input.a.id: a location stands on members of an input or output only',
  ],
  [
    'a token on the second use of a structure',
    head,
    { Put: operation({ a: box, b: token(box) }) },
    'Put input.b: idempotencyToken stands on a structure',
  ],
  ['a wire name in a json service', head, { Put: operation({ a: as('b') }) }, 'Put input.a: a json service has no wire names'],
  ['a place in a json service', head, { Put: operation({ a: query }) }, 'Put input.a: only the REST protocols have locations'],
  ['a token that is a number', head, { Put: operation({ a: token({}) }) }, 'Put input.a: idempotencyToken stands on a structure'],
  ['an element that is required', head, { Put: operation({ a: [required] }) }, 'Put input.a: requires member, which is no member'],
  ['a second payload', rest, { Put: post('/c', { a: payload(box), b: payload }) }, 'Put input: its payload a and b is no member'],
  ['no target', { ...head, targetPrefix: null }, { Put: operation() }, 'metadata: a json service has targetPrefix and jsonVersion'],
])('the check names the place of %s', (_fault, faultyHead, operations, problem) => {
  expect(checkModel(writeModel(service(faultyHead, operations)))).toEqual([problem]);
});

test.each([
  [undefined, [{ deprecated: true, deprecatedMessage: 'Gone.' }, { deprecated: true }]],
  [false, [{}, { deprecated: true }]],
])('where marksDeprecated is %s, input and output of a deprecated operation are marked with %j', (marksDeprecated, [input, output]) => {
  const Go = operation({}, deprecated({}), { deprecated: true, deprecatedMessage: 'Gone.' });
  const { operations } = writeModel(service({ ...head, ...(marksDeprecated === false && { marksDeprecated }) }, { Go }));
  const empty = { type: 'structure', members: {} };
  expect(operations.Go).toMatchObject({ input: { ...empty, ...input }, output: { ...empty, ...output } });
  expect(operations.Go?.input?.deprecated).toBe(input?.deprecated);
  expect(operations.Go?.output?.deprecatedMessage).toBeUndefined();
});
