import type { ErrorRecord } from '../errors.ts';
import type { HttpAnswer, HttpRequest } from '../http.ts';
import type { Plugin } from './stack.ts';

export const serialiserName = 'serialiser';

/** Makes the request of a call's input, and its output of the answer. */
export const serialisationPlugin = (
  serialise: (input: object) => Promise<HttpRequest>,
  /** Throws what an answer says that is no success. */
  deserialise: (response: HttpAnswer) => Promise<object>,
): Plugin => ({
  applyToStack(stack) {
    stack.add((next) => async (call) => next({ ...call, request: await serialise(call.input) }), {
      name: serialiserName,
      step: 'serialize',
    });
    stack.add(
      (next) => async (call) => {
        const { response, output } = await next(call);
        try {
          return { response, output: { ...(await deserialise(response)), ...output } };
        } catch (error) {
          throw Object.assign(error as ErrorRecord, { $metadata: output.$metadata, $retryable: askedDelay(response) });
        }
      },
      { name: 'deserialiser', step: 'deserialize' },
    );
  },
});

/** What a service says of when to come again: in seconds, or as a date. */
function askedDelay({ headers: { 'retry-after': asked } }: HttpAnswer): ErrorRecord['$retryable'] {
  if (asked === undefined) return undefined;
  const delay = /^\d+$/.test(String(asked)) ? Number(asked) * 1000 : Date.parse(String(asked)) - Date.now();
  return delay > 0 ? { delay } : undefined;
}
