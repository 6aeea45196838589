import { abortable } from '../abortable.ts';
import type { CallMetadata } from '../errors.ts';
import type { HttpAnswer, HttpHandler, SendOptions } from '../http.ts';
import type { Logger } from '../logger.ts';
import type { Proof } from '../signing/identity.ts';

export type UserAgentSection = readonly [name: string, value?: string];

export interface Call {
  readonly input: object;
  /** Absent until the serialiser has made it. */
  readonly request?: unknown;
}

export interface Answer {
  readonly response: HttpAnswer;
  readonly output: { $metadata: CallMetadata };
}

/** What the middleware of one call shares. */
export interface CallContext {
  /** What is called, where a command calls it. */
  readonly command?: { readonly service: string; readonly client: string; readonly operation: string; readonly command: string };
  readonly logger?: Logger | undefined;
  readonly options?: SendOptions | undefined;
  /** Calls of one partition share their budget of retries. */
  partition_id?: string;
  /** What the user agent says beside the client's own sections. */
  userAgent?: UserAgentSection[];
  /** Whether the call may only be made again when the service has surely not taken it. */
  hasEffect?: boolean;
  /** Told of each attempt after which the service asks to wait, with the milliseconds if it says them. */
  readonly onAskedToWait?: ((delay: number | undefined) => void) | undefined;
  /** What no error may show. */
  readonly secrets?: Set<string>;
  /** How the call proves who makes it; absent where nobody asks. */
  proof?: Proof | undefined;
}

export type Handler = (call: Call) => Promise<Answer>;

export type Middleware = (next: Handler, context: CallContext) => Handler;

/** In the order in which a call passes them. After "finalizeRequest" a call may pass the others several times. */
const steps = ['serialize', 'finalizeRequest', 'deserialize', 'send'] as const;
const priorities = ['high', 'normal', 'low'] as const;

export interface Entry {
  readonly name: string;
  readonly step: (typeof steps)[number];
  readonly tags?: readonly string[];
  readonly priority?: (typeof priorities)[number];
  /** Takes the place of an entry of the same name. */
  readonly override?: boolean;
  /** The name of the entry right before which this one stands, whatever its priority. */
  readonly before?: string;
}

export interface Plugin {
  applyToStack(stack: MiddlewareStack): void;
}

/** The stations of a call on its way to the service; the answer passes them in reverse. */
export class MiddlewareStack {
  private entries: readonly (Entry & { readonly middleware: Middleware })[] = [];

  add(middleware: Middleware, entry: Entry) {
    const others = this.entries.filter(({ name }) => name !== entry.name);
    if (others.length < this.entries.length && !entry.override) throw new Error(`There are two middlewares ${entry.name}.`);
    this.entries = [...others, { ...entry, middleware }];
  }

  /** A stack with these plugins more. */
  with(...plugins: readonly Plugin[]): MiddlewareStack {
    const stack = new MiddlewareStack();
    stack.entries = this.entries;
    for (const plugin of plugins) plugin.applyToStack(stack);
    return stack;
  }

  /** The entries in the order in which a call passes them. */
  list() {
    const ordered = this.entries.filter(({ before }) => before === undefined).sort((one, other) => rankOf(one) - rankOf(other));
    for (const entry of this.entries.filter(({ before }) => before !== undefined)) {
      const place = ordered.findIndex(({ name }) => name === entry.before);
      if (place === -1) throw new Error(`${entry.name} stands before ${entry.before}, which is not there.`);
      ordered.splice(place, 0, entry);
    }
    return ordered;
  }

  /** Gives the way of one call; it ends with `send`. */
  resolve(send: HttpHandler, context: CallContext): Handler {
    const last: Handler = async ({ request }) => {
      const response = await send(request as Parameters<HttpHandler>[0], context.options);
      return { response, output: { $metadata: metadataOf(response) } };
    };
    const first = this.list().reduceRight((next, { middleware }) => middleware(next, context), last);
    return (call) => abortable(first(call), context.options?.signal);
  }
}

const rankOf = ({ step, priority = 'normal' }: Entry) => steps.indexOf(step) * priorities.length + priorities.indexOf(priority);

function metadataOf({ status, headers }: HttpAnswer): CallMetadata {
  const requestId = headers['x-qeln-requestid'] ?? headers['x-qeln-request-id'] ?? headers['x-qel-request-id'];
  return {
    httpStatusCode: status,
    requestId: textOf(requestId),
    extendedRequestId: textOf(headers['x-qel-id-2']),
    cfId: textOf(headers['x-qel-cf-id']),
  };
}

const textOf = (header: string | string[] | undefined) => header && String(header);
