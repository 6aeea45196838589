/*
 * Carries a command through the middleware stack to the HTTP handler and gives back its output.
 * Each command knows how to write its request and read its answer; the client adds those two steps
 * to the stack for every call, next to a context of its own. One abort controller is shared by all
 * calls of a client.
 */
import type { HttpAnswer, HttpRequest, SendOptions } from '../../service-client/runtime/http.ts';
import { serialisationPlugin } from '../../service-client/runtime/middleware/serialisation-plugin.ts';
import type { Answer, CallContext, MiddlewareStack } from '../../service-client/runtime/middleware/stack.ts';
import type { TelemetryConfig } from './configuration.ts';

/** One call that a client can make. */
export abstract class $Command<Input extends object = object> {
  constructor(readonly input: Input) {}

  abstract readonly metadata: NonNullable<CallContext['command']>;
  abstract serialise(endpoint: URL): HttpRequest;
  /** Throws what an answer says that is no success. */
  abstract deserialise(answer: HttpAnswer, context: CallContext): Promise<object>;
}

export class __Client {
  private readonly end = new AbortController();

  constructor(
    readonly config: TelemetryConfig,
    readonly middlewareStack: MiddlewareStack,
  ) {}

  async send(command: $Command, { signal, ...options }: SendOptions = {}): Promise<Answer['output']> {
    const { endpoint, httpHandler, logger } = this.config;
    // The caller's signal ends this call alone, that of the client ends all of them.
    const signals = signal ? [signal, this.end.signal] : [this.end.signal];
    // The context is new for each call, so secrets collected for one do not mix with those of
    // another.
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

  /** Gives a method that makes and sends commands of one kind. */
  protected methodFor<Input extends object>(Command: new (input: Input) => $Command) {
    return (input: Input, options?: SendOptions) => this.send(new Command(input), options);
  }

  /** Ends the calls that are under way. */
  destroy() {
    // This is final: a call sent afterwards starts with a signal that is already aborted.
    this.end.abort();
  }
}
