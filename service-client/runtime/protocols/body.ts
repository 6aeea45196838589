import { type ModelDocument, resolve, type ShapeNode } from '../documents.ts';
import { InputError } from '../errors.ts';
import { readEvents } from '../event-stream.ts';
import type { HttpAnswer } from '../http.ts';
import type { OnMisfit } from '../misfit.ts';

/** Where one member is the whole body, there is no place for another. */
export function expectNothingBeside(name: string, values: object) {
  const other = Object.keys(values).find((member) => member !== name);
  if (other) throw new InputError(`Input: ${other} has no place in the request beside ${name}.`);
}

/** The member of an input or output that travels as a stream of bytes or of events. */
export function streamedMember(model: ModelDocument, use: ShapeNode | undefined) {
  for (const [name, member] of Object.entries(resolve(model, use).members ?? {})) {
    const shape = resolve(model, member);
    if (shape.streaming) return { name, isOfEvents: false, read: ({ body }: HttpAnswer) => body };
    if (shape.eventstream)
      return { name, isOfEvents: true, read: ({ body }: HttpAnswer, onMisfit: OnMisfit) => readEvents(model, shape, body, onMisfit) };
  }
  return undefined;
}
