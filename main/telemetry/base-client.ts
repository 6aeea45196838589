import type { HttpAnswer, HttpHandler, HttpRequest, SendOptions } from '../../service-client/runtime/http.ts';
import type { Logger } from '../../service-client/runtime/logger.ts';
import { serialisationPlugin } from '../../service-client/runtime/middleware/serialisation-plugin.ts';
import { type Answer, type CallContext, MiddlewareStack } from '../../service-client/runtime/middleware/stack.ts';

interface Config {
  readonly endpoint: () => Promise<URL>;
  readonly httpHandler: HttpHandler;
  readonly logger: Logger;
}

/** One call that a client can make. */
export abstract class $Command<Input extends object = object> {
  constructor(readonly input: Input) {}

  abstract readonly metadata: NonNullable<CallContext['command']>;
  abstract serialise(endpoint: URL): HttpRequest;
  /** Throws what an answer says that is no success. */
  abstract deserialise(answer: HttpAnswer, context: CallContext): Promise<object>;
}

export class __Client<ClientConfig extends Config> {
  readonly middlewareStack = new MiddlewareStack();
  private readonly end = new AbortController();

  constructor(readonly config: ClientConfig) {}

  async send(command: $Command, { signal, ...options }: SendOptions = {}): Promise<Answer['output']> {
    const { endpoint, httpHandler, logger } = this.config;
    const signals = signal ? [signal, this.end.signal] : [this.end.signal];
    const context = {
      command: command.metadata,
      secrets: new Set<string>(),
      logger,
      options: { ...options, signal: AbortSignal.any(signals) },
    };
    const stack = this.middlewareStack.with(
      serialisationPlugin(
        async () => command.serialise(await endpoint()),
        (answer, context) => command.deserialise(answer, context),
      ),
    );
    const { output } = await stack.resolve(httpHandler, context)({ input: command.input });
    return output;
  }

  /** Ends the calls that are under way. */
  destroy() {
    this.end.abort();
  }
}

/** Gives a client one method for each command: `postMetrics(input)` for `PostMetricsCommand`. */
export function addCommandMethods(
  commands: { readonly [name: string]: new (input: never) => $Command },
  { prototype }: { readonly prototype: object },
) {
  for (const [name, Command] of Object.entries(commands)) {
    const method = name.charAt(0).toLowerCase() + name.slice(1).replace(/Command$/, '');
    const send = function (this: { send: (command: $Command, options?: SendOptions) => unknown }, input: never, options?: SendOptions) {
      return this.send(new Command(input), options);
    };
    Object.defineProperty(prototype, method, { value: send });
  }
}
