import type { ErrorRecord } from '../errors.ts';
import type { HttpAnswer, HttpRequest } from '../http.ts';
import type { CallContext, Plugin } from './stack.ts';

export const serialiserName = 'serialiser';

/** Makes the request of a call's input, and its output of the answer. */
export const serialisationPlugin = (
  serialise: (input: object, context: CallContext) => Promise<HttpRequest>,
  /** Throws what an answer says that is no success. */
  deserialise: (response: HttpAnswer, context: CallContext) => Promise<object>,
): Plugin => ({
  applyToStack(stack) {
    stack.add((next, context) => async (call) => next({ ...call, request: await serialise(call.input, context) }), {
      name: serialiserName,
      step: 'serialize',
    });
    stack.add(
      (next, context) => async (call) => {
        const { response, output } = await next(call);
        try {
          return { response, output: { ...(await deserialise(response, context)), ...output } };
        } catch (error) {
          // It is the reason for which the caller gave up, and belongs to the caller.
          if (context.options?.signal?.aborted) throw error;
          throw Object.assign(error as ErrorRecord, { $metadata: output.$metadata, $retryable: askedDelay(response) });
        }
      },
      { name: 'deserialiser', step: 'deserialize' },
    );
  },
});

/** What a service says of when to come again: in seconds, or as a date. */
function askedDelay({ headers: { 'retry-after': asked, date } }: HttpAnswer): ErrorRecord['$retryable'] {
  if (asked === undefined) return undefined;
  // The clock of this machine may be off.
  const now = Date.parse(String(date)) || Date.now();
  const delay = /^\d+$/.test(String(asked)) ? Number(asked) * 1000 : Date.parse(String(asked)) - now;
  return delay > 0 ? { delay } : undefined;
}
