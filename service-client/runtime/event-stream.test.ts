import { expect, test, vi } from 'vitest';
import type { ModelDocument, ShapeNode } from './documents.ts';
import { readEvents } from './event-stream.ts';

const shape: ShapeNode = {
  type: 'structure',
  eventstream: true,
  members: {
    moved: { type: 'structure', event: true, members: { at: { type: 'timestamp' } } },
    picture: { type: 'structure', event: true, members: { bytes: { type: 'blob', eventpayload: true } } },
    full: { shape: 'S2' },
    cut: { type: 'structure', exception: true, synthetic: true, members: { Message: {} } },
    broken: { type: 'structure', exception: true, fault: true, members: {} },
  },
};
const full = { type: 'structure', exception: true, error: { httpStatusCode: 409, senderFault: true }, members: { message: {} } };
const model = { shapes: { S2: full } } as unknown as ModelDocument;

const moved = '\0\0\0\x10\x05moved{"at":1.5}';
const picture = '\0\0\0\x0B\x07picture\0\xFF\x01';

async function* inPieces(text: string, size = text.length) {
  for (let start = 0; start < text.length; start += size) yield Buffer.from(text.slice(start, start + size), 'latin1');
}

async function readAll(text: string, size?: number) {
  const events: object[] = [];
  for await (const event of readEvents(model, shape, inPieces(text, size))) events.push(event);
  return events;
}

test('events are read wherever the body is cut', async () => {
  const text = `${moved}${picture}\0\0\0\x0D\x09__proto__[1]${moved}`;
  const at = new Date(1500);
  for (let size = 1; size <= text.length; size++) {
    const [first, second, third, ...rest] = await readAll(text, size);
    expect([first, second, ...rest]).toEqual([{ moved: { at } }, { picture: { bytes: new Uint8Array([0, 255, 1]) } }, { moved: { at } }]);
    expect(Object.entries(third ?? {})).toEqual([['__proto__', [1]]]);
  }
  expect(await readAll('')).toEqual([]);
});

test.each([
  ['full', '\0\0\0\x18\x04full{"message":"Full."}', { message: 'Full.', $metadata: { httpStatusCode: 409 } }],
  ['cut', '\0\0\0\x16\x03cut{"Message":"Cut."}', { message: 'Cut.', $metadata: { httpStatusCode: 400 } }],
  ['broken', '\0\0\0\x09\x06broken{}', { message: 'broken', $metadata: { httpStatusCode: 500 } }],
])('the error event %s ends the stream', async (name, text, error) => {
  const events = readEvents(model, shape, inPieces(moved + text + moved));
  expect(await events.next()).toMatchObject({ done: false });
  await expect(events.next()).rejects.toMatchObject({ name, ...error });
  expect(await events.next()).toMatchObject({ done: true });
});

test.each<[string, string, string?]>([
  ['ends within a length', `${moved}\0\0`],
  ['ends after a length', `${moved}\0\0\0\x10`],
  ['ends within an event', moved.slice(0, -1)],
  ['has a frame of more than 16 MiB', '\x01\0\0\x01\x05moved', 'more than can be read'],
  ['has an empty frame', `\0\0\0\0${moved}`],
  ['has a name that is longer than its frame', '\0\0\0\x02\x05moved', 'without a whole name'],
  ['has a payload that is no JSON', '\0\0\0\x0C\x05movedsecret'],
  ['has a payload of another type', '\0\0\0\x15\x05moved{"at":"secret"}'],
])('a body that %s is an error that repeats nothing of it', async (_, text, problem = '') => {
  const error = await readAll(text).catch((reason) => reason);
  expect(error).toMatchObject({ name: 'AnswerError', message: expect.stringContaining(problem) });
  expect(error.message).not.toContain('secret');
});

test('a reader that stops early ends the body', async () => {
  const onEnd = vi.fn();
  async function* endless() {
    try {
      for (;;) yield* inPieces(moved);
    } finally {
      onEnd();
    }
  }
  for await (const _ of readEvents(model, shape, endless())) break;
  expect(onEnd).toHaveBeenCalled();
});
