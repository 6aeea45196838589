import type { Service } from '../definition/notation.ts';
import type { Input, OperationName, Output } from '../definition/values.ts';
import type { ModelDocument, ServiceDocuments } from './documents.ts';
import { AnswerError, ServiceError } from './errors.ts';
import type { HttpAnswer, HttpHandler, HttpRequest, SendOptions } from './http.ts';
import * as json from './protocols/json.ts';
import { masked, withoutSecrets } from './sensitive.ts';

/** What it takes to call a service. `Of` is the type of its definition, which gives the calls their types. */
export interface Client<Of extends Service = Service> {
  readonly documents: ServiceDocuments;
  readonly endpoint: URL;
  readonly send: HttpHandler;
  /** Told of each call that failed, with the input as it may be logged. */
  readonly onFailure?: (operation: string, input: unknown, error: unknown) => void;
  /** For the type checker only. */
  readonly service?: Of;
}

interface Protocol {
  buildRequest(model: ModelDocument, operation: string, input: object, endpoint: URL): HttpRequest;
  readAnswer(model: ModelDocument, operation: string, answer: HttpAnswer): Promise<object>;
}

const protocols: { readonly [name: string]: Protocol } = { json };

export async function call<Of extends Service, Name extends OperationName<Of>>(
  client: Client<Of>,
  operation: Name,
  input: Input<Of, Name>,
  options?: SendOptions,
): Promise<Output<Of, Name>> {
  const { output } = await exchange(client, operation, input as object, options);
  return output as Output<Of, Name>;
}

/** The road of every call. Gives the answer with its HTTP status. */
export async function exchange(client: Client, operation: string, input: object, options?: SendOptions) {
  const model = await client.documents.model();
  if (!model.operations[operation]) throw new Error(`The service has no operation ${operation}.`);
  const protocol = protocols[model.metadata.protocol];
  if (!protocol) throw new Error(`Nothing speaks the protocol ${model.metadata.protocol}.`);
  let status: number | undefined;
  try {
    const request = protocol.buildRequest(model, operation, input, client.endpoint);
    const answer = await client.send(request, options);
    status = answer.status;
    return { status, output: await protocol.readAnswer(model, operation, answer) };
  } catch (error) {
    if (options?.signal?.aborted) throw error;
    if (error instanceof AnswerError && status) error.status = status;
    const secrets = new Set<string>();
    const shown = masked(model, model.operations[operation].input ?? { type: 'structure' }, input, (secret) => secrets.add(secret));
    const safe = error instanceof ServiceError ? new ServiceError(error.name, withoutSecrets(error.message, secrets), error.status) : error;
    client.onFailure?.(operation, shown, safe);
    throw safe;
  }
}
