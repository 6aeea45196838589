import { type ModelDocument, resolve, type ShapeNode } from '../documents.ts';
import { readEvents } from '../event-stream.ts';
import type { HttpAnswer } from '../http.ts';

export async function readBytes({ body }: HttpAnswer): Promise<Buffer> {
  const chunks: Uint8Array[] = [];
  for await (const chunk of body) chunks.push(chunk);
  return Buffer.concat(chunks);
}

export const readBodyText = async (answer: HttpAnswer) => (await readBytes(answer)).toString('utf8');

/** The member of an input or output that travels as a stream of bytes or of events. */
export function streamedMember(model: ModelDocument, use: ShapeNode | undefined) {
  for (const [name, member] of Object.entries((use && resolve(model, use).members) ?? {})) {
    const shape = resolve(model, member);
    if (shape.streaming) return { name, isOfEvents: false, read: ({ body }: HttpAnswer) => body };
    if (shape.eventstream) return { name, isOfEvents: true, read: ({ body }: HttpAnswer) => readEvents(model, shape, body) };
  }
  return undefined;
}
