/**
 * An event stream is a body of frames, one after the other. A frame is
 *
 * - the length of all that follows in it: four bytes, the highest first;
 * - the length of the event's name: one byte;
 * - the event's name in UTF-8, as the service's document has it;
 * - the event's members as a JSON object or, where the document marks a member as `eventpayload`, the bytes of that member.
 *
 * An event that the document marks as `exception` is an error, and ends the stream.
 */
import { type ModelDocument, resolve, type ShapeNode } from './documents.ts';
import { AnswerError, ServiceError } from './errors.ts';
import type { OnMisfit } from './misfit.ts';
import { parseJson, readParsed } from './protocols/json-body.ts';
import { isObject } from './record.ts';

const maxFrameLength = 16 * 1024 * 1024;

/** Gives each event as an object of one member, which has the event's name. */
export async function* readEvents(model: ModelDocument, shape: ShapeNode, body: AsyncIterable<Uint8Array>, onMisfit?: OnMisfit) {
  const events = new Map(Object.entries(resolve(model, shape).members ?? {}));
  for await (const frame of readFrames(body)) {
    const nameEnd = 1 + (frame[0] ?? 0);
    if (nameEnd > frame.length) throw new AnswerError('The answer holds an event without a whole name.');
    const name = textOf(frame.subarray(1, nameEnd));
    yield { [name]: readEvent(model, name, events.get(name), frame.subarray(nameEnd), onMisfit) };
  }
}

async function* readFrames(body: AsyncIterable<Uint8Array>) {
  let part = new Uint8Array(4);
  let filled = 0;
  let isLength = true;
  for await (const chunk of body) {
    let rest = chunk;
    while (rest.length > 0) {
      const piece = rest.subarray(0, part.length - filled);
      part.set(piece, filled);
      filled += piece.length;
      rest = rest.subarray(piece.length);
      if (filled < part.length) break;
      if (!isLength) yield part;
      part = new Uint8Array(isLength ? readLength(part) : 4);
      filled = 0;
      isLength = !isLength;
    }
  }
  if (filled > 0 || !isLength) throw new AnswerError('The answer ends within an event.');
}

function readLength({ buffer }: Uint8Array): number {
  const length = new DataView(buffer).getUint32(0);
  if (length > maxFrameLength) throw new AnswerError(`The answer holds an event of ${length} bytes, more than can be read.`);
  return length;
}

function readEvent(model: ModelDocument, name: string, use: ShapeNode | undefined, content: Uint8Array, onMisfit: OnMisfit): unknown {
  const event = resolve(model, use);
  const [bytesName] = Object.entries(event.members ?? {}).find(([, member]) => resolve(model, member).eventpayload) ?? [];
  if (bytesName !== undefined) return { [bytesName]: content };
  const text = textOf(content);
  const value = parseJson(text);
  if (event.exception) throw errorOf(event, name, value);
  return use ? readParsed(model, use, text, value, onMisfit, true) : value;
}

function errorOf({ error, fault }: ShapeNode, name: string, value: unknown): ServiceError {
  const { httpStatusCode = fault ? 500 : 400 } = (error ?? {}) as { httpStatusCode?: number };
  const { message, Message = message } = isObject(value) ? value : {};
  return new ServiceError(name, typeof Message === 'string' ? Message : name, httpStatusCode);
}

const textOf = (bytes: Uint8Array) => new TextDecoder().decode(bytes);
