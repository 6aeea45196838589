import { setMaxListeners } from 'node:events';
import type { Service } from '../definition/notation.ts';
import type { Input, OperationName, Output } from '../definition/values.ts';
import { compress, decompress } from './compress.ts';
import { isInputTooDeep, mostLevels } from './depth.ts';
import type { ModelDocument, OperationNode, ServiceDocuments } from './documents.ts';
import { ConnectionError, InputError, OutageError, ServiceError, statusOf } from './errors.ts';
import type { HttpAnswer, HttpHandler, HttpRequest, SendOptions } from './http.ts';
import { type Endpoint, forgetAddresses, locate } from './locate.ts';
import { type Logger, warn } from './logger.ts';
import { serialisationPlugin } from './middleware/serialisation-plugin.ts';
import { type CallContext, MiddlewareStack, type UserAgentSection } from './middleware/stack.ts';
import type { OnMisfit } from './misfit.ts';
import { prepareInput } from './prepare-input.ts';
import { streamedMember } from './protocols/body.ts';
import * as json from './protocols/json.ts';
import * as query from './protocols/query.ts';
import { readRefusal } from './protocols/refusal.ts';
import * as restJson from './protocols/rest-json.ts';
import * as restXml from './protocols/rest-xml.ts';
import type { CallRequest } from './request-setup.ts';
import { hasEffect } from './retry/has-effect.ts';
import { retryPlugin } from './retry/retry-plugin.ts';
import { createRetryStrategy, usualAttempts } from './retry/retry-strategy.ts';
import { masked, withoutSecrets } from './sensitive.ts';
import type { Identity } from './signing/identity.ts';
import { proofOf } from './signing/proof-of.ts';
import { signingPlugin } from './signing/signing-plugin.ts';
import { userAgentPlugin } from './user-agent.ts';
import type { AnswerRules, XmlRules } from './xml-values.ts';

/** What it takes to call a service. `Of` is the type of its definition, which gives the calls their types. */
export interface Client<Of extends Service = Service> {
  readonly documents: ServiceDocuments;
  readonly endpoint: Endpoint;
  readonly send: HttpHandler;
  /** Who calls. Without one, calls are not signed. */
  readonly identity?: Identity | undefined;
  readonly xmlRules?: XmlRules;
  /** Whether an answer is an error when a value in it is not what the document says. Else such a value is passed on as it came. */
  readonly isStrict?: boolean;
  /** May change how a call is sent. */
  readonly setupRequestListeners?: (request: CallRequest) => SendOptions;
  /** What the header "user-agent" says. */
  readonly userAgent?: () => Promise<readonly UserAgentSection[]>;
  /** Gets warnings; without one, the console does. */
  readonly logger?: Logger | undefined;
  /** Told of each call that ended, by the HTTP status of its answer, if one came that can be read. */
  readonly onEnd?: ((status: number | undefined) => void) | undefined;
  /** Told of each attempt after which the service asks to wait, with the milliseconds if it says them. */
  readonly onAskedToWait?: CallContext['onAskedToWait'];
  /** Told of each call that failed, with the input as it may be logged. */
  readonly onFailure?: (operation: string, input: unknown, error: unknown) => void;
  /** For the type checker only. */
  readonly service?: Of;
}

const maxAttempts = async () => usualAttempts;
const retryStrategy = createRetryStrategy(maxAttempts);

/** What the calls of all clients pass. */
const road = new MiddlewareStack().with(retryPlugin({ retryStrategy: async () => retryStrategy, maxAttempts }), signingPlugin);

interface Protocol {
  buildRequest(model: ModelDocument, operation: string, input: Record<string, unknown>, endpoint: URL): HttpRequest;
  readAnswer(model: ModelDocument, operation: string, answer: HttpAnswer, rules: AnswerRules): Promise<object>;
}

const protocols: { readonly [name: string]: Protocol } = { json, query, 'rest-json': restJson, 'rest-xml': restXml };

function protocolOf({ metadata: { protocol } }: ModelDocument): Protocol {
  const found = protocols[protocol];
  if (!found) throw new Error(`Nothing speaks the protocol ${protocol}.`);
  return found;
}

export async function call<Of extends Service, Name extends OperationName<Of>>(
  client: Client<Of>,
  operation: Name,
  input: Input<Of, Name>,
  options?: SendOptions,
): Promise<Output<Of, Name>> {
  const { output } = await exchange(client, operation, input as object, options);
  return output as Output<Of, Name>;
}

/** The road of every call. Gives the answer with what is known of the call. */
export async function exchange(client: Client, operation: string, input: object, given: SendOptions = {}) {
  const options = client.setupRequestListeners?.({ operation, options: given }) ?? given;
  const model = await client.documents.model();
  const definition = model.operations[operation];
  if (!definition) throw new Error(`The service has no operation ${operation}.`);
  if (isInputTooDeep(input)) throw new InputError(`Input: it is nested more than ${mostLevels} levels deep.`);

  // One signal may end many calls at once.
  if (options.signal) setMaxListeners(0, options.signal);
  const secrets = new Set<string>();
  /** Reports a failure and gives the error as the caller may see it. */
  const fail = (error: unknown) => {
    if (options.signal?.aborted) return error;
    if (error instanceof ConnectionError && definition.endpointdiscovery) forgetAddresses(model);
    const shown = masked(model, definition.input ?? { type: 'structure' }, input, (secret) => secrets.add(secret));
    const safe = error instanceof ServiceError && !(error instanceof OutageError) ? withoutRepeated(error, secrets) : error;
    client.onFailure?.(operation, shown, safe);
    return safe;
  };

  const { logger, onAskedToWait } = client;
  const context = { options, secrets, logger, onAskedToWait, hasEffect: hasEffect(model, operation, definition) };
  const userAgent = client.userAgent ? [userAgentPlugin(client.userAgent)] : [];
  const stack = road.with(documentPlugin(client, model, operation, definition), ...userAgent);
  try {
    const { $metadata, ...output } = (await stack.resolve(client.send, context)({ input })).output;
    client.onEnd?.($metadata.httpStatusCode);
    return { $metadata, output: withStreams(output, fail) };
  } catch (error) {
    const status = Number(statusOf(error));
    if (!options.signal?.aborted && !(error instanceof InputError)) client.onEnd?.(status >= 300 ? status : undefined);
    throw fail(error);
  }
}

/** What the service's document says of an operation: how its request is made and proven, and how its answer is read. */
const documentPlugin = (client: Client, model: ModelDocument, operation: string, definition: OperationNode) =>
  serialisationPlugin(
    async (input, context) => {
      const { request, region } = await buildRequest(client, model, operation, input, context.options);
      context.partition_id = request.url.host;
      context.proof = await proofOf(client.identity, model, definition, region);
      return request;
    },
    async (received) => {
      const answer = decompress(model, definition, received);
      if (answer.status < 200 || answer.status > 299) throw await readRefusal(answer);
      return protocolOf(model).readAnswer(model, operation, answer, {
        ...client.xmlRules,
        onMisfit: client.isStrict ? undefined : warnOnce(client, operation),
      });
    },
  );

/** An answer of many pieces, like a stream, may have many that are not what they should be. */
function warnOnce({ logger }: Client, operation: string): OnMisfit {
  let isTold = false;
  return (problem) => {
    if (!isTold) warn(logger, `The answer to ${operation} is not quite what its document says, and is passed on as it came: ${problem}`);
    isTold = true;
  };
}

/** A call as it is before it is signed, and the region to sign it for. */
export async function buildRequest(client: Client, model: ModelDocument, operation: string, input: object, { timeout }: SendOptions = {}) {
  const definition = model.operations[operation] as OperationNode;
  const prepared = prepareInput(model, definition.input ?? { type: 'structure' }, input);
  const { url, region } = await locate(client.endpoint, model, definition, prepared, () => askForAddresses(client, model), timeout);
  const built = protocolOf(model).buildRequest(model, operation, prepared, url);
  return { request: { needsHttp2: needsHttp2(model, definition), ...(await compress(definition, built)) }, region };
}

/** The error as a caller may see it: a service may repeat in its code and its message what it was given. */
const withoutRepeated = ({ name, message, $metadata }: ServiceError, secrets: Iterable<string>) =>
  Object.assign(new ServiceError(withoutSecrets(name, secrets, { onlyWords: true }), withoutSecrets(message, secrets), undefined), {
    $metadata,
  });

/** A stream in an answer may fail when the call is long over: that is a failure of the call all the same. */
function withStreams(output: object, fail: (error: unknown) => unknown): object {
  async function* watched(stream: AsyncIterable<unknown>) {
    try {
      yield* stream;
    } catch (error) {
      throw fail(error);
    }
  }
  const streams = Object.entries(output).filter(([, value]) => Symbol.asyncIterator in Object(value));
  return streams.length === 0 ? output : { ...output, ...Object.fromEntries(streams.map(([name, stream]) => [name, watched(stream)])) };
}

const needsHttp2 = (model: ModelDocument, { output }: OperationNode) =>
  model.metadata.protocolSettings?.h2 === 'eventstream' && streamedMember(model, output)?.isOfEvents === true;

async function askForAddresses(client: Client, { operations }: ModelDocument) {
  const [name = ''] = Object.entries(operations).find(([, { endpointoperation }]) => endpointoperation) ?? [];
  return (await exchange(client, name, {})).output;
}
