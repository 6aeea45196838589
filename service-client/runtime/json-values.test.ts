import { expect, test } from 'vitest';
import {
  blob,
  boolean,
  integer,
  isoTime,
  type Member,
  type Members,
  map,
  operation,
  required,
  service,
  timestamp,
} from '../definition/notation.ts';
import { writeModel } from '../definition/write-model.ts';
import { readJson, writeJson } from './json-values.ts';

const box: Members = { Label: required, Boxes: () => [box] };
const input = { At: timestamp, Since: isoTime(), Bytes: blob, Count: integer, Flags: map(boolean), Boxes: [box] } satisfies Member;
const model = writeModel(
  service({ protocol: 'json', apiVersion: '2020-01-02', endpointPrefix: 'crate' }, { Pack: operation(input, input) }),
);
const shape = model.operations.Pack?.input ?? {};

test('values travel in their JSON form, and members that nobody named unchanged', () => {
  const at = new Date('2026-05-12T14:32:07.250Z');
  const value = {
    At: at,
    Since: at,
    Bytes: new Uint8Array([1, 2, 255]),
    Count: 3,
    Flags: { a: true },
    Boxes: [{ Label: 'x' }],
    New: { a: [1] },
  };
  const written = { ...value, At: at.getTime() / 1000, Since: '2026-05-12T14:32:07.250Z', Bytes: 'AQL/' };
  expect(writeJson(model, shape, { ...value, Absent: undefined })).toEqual(written);
  expect(readJson(model, shape, JSON.parse(JSON.stringify(written)))).toEqual(value);
});

test.each([
  [{ Boxes: [{ Label: 'x', Boxes: [{}] }] }, 'Boxes[0].Boxes[0].Label is missing'],
  [{ Boxes: {} }, 'Boxes is not of type list'],
  [{ Count: 1.5 }, 'Count is not of type integer'],
  [{ Flags: { a: 'yes' } }, 'Flags.a is not of type boolean'],
  [{ At: new Date('never') }, 'At is not of type timestamp'],
])('%o is refused: %s', (value, problem) => {
  expect(() => writeJson(model, shape, value)).toThrow(problem);
});

test('an answer of another type is an error, one that leaves something out is not', () => {
  expect(() => readJson(model, shape, { Boxes: 'none' })).toThrow('Boxes is not of type list');
  expect(readJson(model, shape, { Boxes: [{ Label: null }] })).toEqual({ Boxes: [{}] });
});
