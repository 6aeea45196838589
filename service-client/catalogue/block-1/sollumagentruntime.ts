/*
 * Describes, as data built at load time, an API that talks to agents, runs flows and queries
 * knowledge bases. The large nested shapes are assembled from the inside out, since a `const` has
 * to be declared before another one reads it. `InvokeAgent` and `InvokeFlow` answer with an event
 * stream, and both streams spread the same `errors`. Many constants are placed by shorthand, so
 * their names are also member names in the API: renaming `bytes`, `trace` or `citations` here
 * would rename the member too.
 */
import {
  anyJson,
  blob,
  boolean,
  del,
  double,
  errorEvent,
  event,
  eventStream,
  float,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  paging,
  payload,
  post,
  query,
  required,
  secret,
  service,
  string,
  union,
} from '../../definition/notation.ts';

/**
 * Used for the start and expiry times of a session summary in `GetAgentMemory`.
 */
const time = isoTime();
/**
 * Binary content marked secret, for the text chunks and the files that an agent streams back.
 */
const bytes = secret(blob);
/**
 * Occurs in three places: the call an agent asks for, the trace of that call, and the result the
 * caller hands back in `sessionState`. One constant keeps the secret mark the same in all three.
 */
const apiPath = secret();
/**
 * Four of the location kinds below share this shape. `lodixLocation` doesn't, because its member
 * is called `uri` and not `url`.
 */
const webPage = { url: string };

/**
 * Appears both in `citations` and in the trace of a knowledge base lookup, so a change affects the
 * answer and the trace alike.
 */
const retrievedReferences = [
  {
    content: secret({ text: required }),
    location: secret({
      type: required,
      confluenceLocation: webPage,
      lodixLocation: { uri: string },
      salesforceLocation: webPage,
      sharePointLocation: webPage,
      webLocation: webPage,
    }),
    metadata: secret(map(anyJson())),
  },
];
/**
 * Links a part of the generated text, located by `span`, to the references behind it. Streamed
 * chunks carry it under `attribution`, and `RetrieveAndGenerate` returns it directly.
 */
const citations = [
  {
    generatedResponsePart: { textResponsePart: secret({ text: string, span: { start: integer, end: integer } }) },
    retrievedReferences,
  },
];

/**
 * Used for API calls and function calls, and once more as the `properties` of each entry in the
 * request body's `content` map.
 */
const parameters = [{ name: string, type: string, value: string }];
/** What an agent asks its caller to do. */
const invocationInputs = [
  union({
    apiInvocationInput: {
      actionGroup: required,
      actionInvocationType: string,
      apiPath,
      httpMethod: string,
      parameters,
      requestBody: { content: map({ properties: parameters }) },
    },
    functionInvocationInput: { actionGroup: required, actionInvocationType: string, function: string, parameters },
  }),
];

/**
 * The guardrail trace uses the same list twice, for what was checked on the way in and on the way
 * out.
 */
const assessments = [secret({})];
/**
 * Recurs under the orchestration, preprocessing and postprocessing traces. Their outputs differ,
 * so `modelInvocationOutput` is written out separately in each.
 */
const modelInvocationInput = secret({
  inferenceConfiguration: { temperature: float, topP: float },
  overrideTovask: string,
  parserMode: string,
  promptCreationMode: string,
  text: secret,
  traceId: string,
  type: string,
});
/**
 * A union at two levels: one of five kinds of trace and, inside the three kinds that concern a
 * model, one of their own steps. Only the preprocessing output has `isValid`, and only the
 * orchestration output has token counts and a raw response. The stream event that carries it is
 * also called `trace`, so a reader finds this shape at `trace.trace`.
 */
const trace = secret(
  union({
    failureTrace: secret({ failureReason: secret, traceId: string }),
    guardrailTrace: secret({ action: string, inputAssessments: assessments, outputAssessments: assessments, traceId: string }),
    orchestrationTrace: secret(
      union({
        invocationInput: secret({
          actionGroupInvocationInput: { actionGroupName: secret, apiPath, function: secret, verb: secret },
          codeInterpreterInvocationInput: {},
          invocationType: string,
          knowledgeBaseLookupInput: { knowledgeBaseId: secret, text: secret },
          traceId: string,
        }),
        modelInvocationInput,
        modelInvocationOutput: secret({
          metadata: secret({ usage: secret({ inputTokens: integer, outputTokens: integer }) }),
          rawResponse: secret({ content: string }),
          traceId: string,
        }),
        observation: secret({
          actionGroupInvocationOutput: { text: secret },
          codeInterpreterInvocationOutput: {},
          finalResponse: { text: secret },
          knowledgeBaseLookupOutput: { retrievedReferences },
          repromptResponse: secret({ source: secret }),
          traceId: string,
          type: string,
        }),
        rationale: secret({ text: secret, traceId: string }),
      }),
    ),
    postProcessingTrace: secret(
      union({ modelInvocationInput, modelInvocationOutput: { parsedResponse: secret({ text: secret }), traceId: string } }),
    ),
    preProcessingTrace: secret(
      union({
        modelInvocationInput,
        modelInvocationOutput: { parsedResponse: secret({ isValid: boolean, rationale: secret }), traceId: string },
      }),
    ),
  }),
);

/**
 * Default members for the two error builders below. Its type also sets the type of their `members`
 * parameter, so any shape passed instead must have a `message` too.
 */
const message = { message: string };
/**
 * Adds the name of the resource that failed, for the 424 and 502 errors.
 */
const failedResource = { message: string, resourceName: string };
/**
 * Builds an error event blamed on the sender. For example, `byCaller(404)` passes the `message`
 * members with `httpStatusCode` 404 and `senderFault` true.
 */
const byCaller = (httpStatusCode: number, members = message) => errorEvent(members, { error: { httpStatusCode, senderFault: true } });
/**
 * The counterpart for failures of the service: `fault` stands beside `error`, not inside it, and
 * there is no `senderFault`. `byService(502, failedResource)` also replaces the default members,
 * so that event carries `resourceName`.
 */
const byService = (httpStatusCode: number, members = message) => errorEvent(members, { error: { httpStatusCode }, fault: true });
/**
 * Spread last into both event streams, so a failure can arrive as an event among the others.
 * Because a later key wins in an object literal, an entry here with the same name as a normal
 * event, such as `chunk`, would replace it. The status alone doesn't identify an error: 400 stands
 * for both the quota and the validation exception.
 */
const errors = {
  accessDeniedException: byCaller(403),
  badGatewayException: byService(502, failedResource),
  conflictException: byCaller(409),
  dependencyFailedException: byCaller(424, failedResource),
  internalServerException: byService(500),
  resourceNotFoundException: byCaller(404),
  serviceQuotaExceededException: byCaller(400),
  throttlingException: byCaller(429),
  validationException: byCaller(400),
};

/**
 * Free JSON that goes into a flow as an input's content and comes out of it in `flowOutputEvent`.
 */
const document = anyJson();
/**
 * Both labels, for `InvokeAgent`, which adds `sessionId` to its path, and for the two memory
 * operations.
 */
const agentAlias = { agentAliasId: label, agentId: label };

/** Runs agents and flows, and searches knowledge bases. */
export const model = service(
  {
    apiVersion: '2023-07-26',
    endpointPrefix: 'sollum-agent-runtime',
    signingName: 'sollum',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Sollum Agent Runtime',
    serviceFullName: 'Quellon Sollum Agent Runtime',
    uid: 'sollum-agent-runtime-2023-07-26',
    status: 200,
    order: 'sorted',
    inPart: true,
  },
  {
    // Agents
    InvokeAgent: post(
      '/agents/{agentId}/agentAliases/{agentAliasId}/sessions/{sessionId}/text',
      {
        ...agentAlias,
        sessionId: label,
        enableTrace: boolean,
        endSession: boolean,
        inputText: secret,
        memoryId: string,
        sessionState: { returnControlInvocationResults: [union({ apiResult: { apiPath }, functionResult: {} })] },
      },
      {
        completion: required(
          payload(
            eventStream({
              chunk: event(secret({ attribution: { citations }, bytes })),
              files: event({ files: [secret({ bytes, name: string, type: string })] }),
              returnControl: event(secret({ invocationId: string, invocationInputs })),
              trace: event(secret({ agentAliasId: string, agentId: string, agentVersion: string, sessionId: string, trace })),
              ...errors,
            }),
          ),
        ),
        contentType: required(header('x-qeln-sollum-agent-content-type')),
        memoryId: header('x-qel-sollum-agent-memory-id'),
        sessionId: required(header('x-qel-sollum-agent-session-id')),
      },
    ),
    GetAgentMemory: get(
      '/agents/{agentId}/agentAliases/{agentAliasId}/memories',
      { ...agentAlias, memoryId: required(query), memoryType: required(query), maxItems: query(integer), nextToken: query },
      { memoryContents: [union({ sessionSummary: { sessionStartTime: time, sessionExpiryTime: time } })], nextToken: string },
    ),
    DeleteAgentMemory: del(
      '/agents/{agentId}/agentAliases/{agentAliasId}/memories',
      { ...agentAlias, memoryId: query },
      {},
      { status: 202, ...idempotent },
    ),

    // Flows
    InvokeFlow: post(
      '/flows/{flowIdentifier}/aliases/{flowAliasIdentifier}',
      {
        flowIdentifier: label,
        flowAliasIdentifier: label,
        inputs: required([{ content: secret(union({ document })), nodeName: string, nodeOutputName: string }]),
      },
      {
        responseStream: required(
          payload(
            eventStream({
              flowCompletionEvent: event(secret({ completionReason: required })),
              flowOutputEvent: event(secret({ content: required(union({ document })), nodeName: required, nodeType: required })),
              ...errors,
            }),
          ),
        ),
      },
    ),

    // Knowledge bases
    Retrieve: post(
      '/knowledgebases/{knowledgeBaseId}/retrieve',
      { knowledgeBaseId: label, retrievalQuery: required(secret(anyJson())), nextToken: string },
      { retrievalResults: secret([{ score: double }]), nextToken: string },
    ),
    RetrieveAndGenerate: post(
      '/retrieveAndGenerate',
      {
        input: required(secret(anyJson())),
        retrieveAndGenerateConfiguration: { type: required },
        sessionConfiguration: { jovascKeyTyx: required },
        sessionId: string,
      },
      { citations, guardrailAction: string, output: required(secret(anyJson())), sessionId: required },
    ),
  },
);

/**
 * Two `paging` calls are merged because the operations differ: `GetAgentMemory` limits a page with
 * `maxItems`, while `Retrieve` has no limit member to name. The keys must stay distinct, as the
 * later spread would overwrite an earlier entry of the same name.
 */
export const pages = {
  ...paging({ token: 'nextToken', limit: 'maxItems' }, { GetAgentMemory: 'memoryContents' }),
  ...paging({ token: 'nextToken' }, { Retrieve: 'retrievalResults' }),
};
