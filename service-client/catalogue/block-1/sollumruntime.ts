import {
  anyJson,
  blob,
  errorEvent,
  event,
  eventStream,
  float,
  header,
  integer,
  label,
  long,
  map,
  partly,
  payload,
  post,
  required,
  secret,
  service,
  string,
  union,
} from '../../definition/notation.ts';

const json = anyJson();

const source = union({ bytes: blob });
const image = partly({ source });
const document = partly({ source });
const guardContent = union({ text: { text: required, qualifiers: [string] } });
const message = partly({
  role: string,
  content: [
    union({
      text: string,
      image,
      document,
      toolUse: partly({ toolUseId: string, name: string, input: json }),
      toolResult: partly({ content: [union({ json, text: string, image, document })] }),
      guardContent,
    }),
  ],
});

const guardrail = { guardrailIdentifier: required, guardrailVersion: required, trace: string };
const conversation = {
  modelId: label,
  messages: required([message]),
  system: [union({ text: string, guardContent })],
  inferenceConfig: partly({ temperature: float, topP: float }),
  toolConfig: partly({
    tools: [union({ toolSpec: partly({ inputSchema: union({ json }) }) })],
    toolChoice: union({ auto: {}, any: {}, tool: { name: required } }),
  }),
  additionalModelRequestFields: json,
  additionalModelResponseFieldPaths: [string],
};

const usage = { inputTokens: required(integer), outputTokens: required(integer), totalTokens: required(integer) };
const metrics = { latencyMs: required(long) };
const assessment = partly({});
const assessments = [assessment];
const trace = { guardrail: { modelOutput: [string], inputAssessment: map(assessment), outputAssessments: map(assessments) } };

const modelBody = secret(blob);
const invocation = {
  body: payload(required(modelBody)),
  contentType: header('Content-Type'),
  modelId: label,
  trace: header('X-Qeln-Sollum-Trace'),
  guardrailIdentifier: header('X-Qeln-Sollum-GuardrailIdentifier'),
  guardrailVersion: header('X-Qeln-Sollum-GuardrailVersion'),
};

const fault = (httpStatusCode: number) => errorEvent({ message: string }, { error: { httpStatusCode }, fault: true });
const refusal = (httpStatusCode: number, members = {}) =>
  errorEvent({ message: string, ...members }, { error: { httpStatusCode, senderFault: true } });
const failures = {
  internalServerException: fault(500),
  modelStreamErrorException: refusal(424, { originalStatusCode: integer, originalMessage: string }),
  validationException: refusal(400),
  throttlingException: refusal(429),
};
const serviceUnavailableException = fault(503);

/** Calls of generative models and conversations with them, plain and streamed. */
export const model = service(
  {
    apiVersion: '2023-09-30',
    endpointPrefix: 'sollum-runtime',
    signingName: 'sollum',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Sollum Runtime',
    serviceFullName: 'Quellon Sollum Model Runtime',
    uid: 'sollum-runtime-2023-09-30',
    status: 200,
  },
  {
    // Requests in the model's own format
    InvokeModel: post(
      '/model/{modelId}/invoke',
      { ...invocation, accept: header('Accept') },
      { body: payload(required(modelBody)), contentType: required(header('Content-Type')) },
    ),
    InvokeModelWithResponseStream: post(
      '/model/{modelId}/invoke-with-response-stream',
      { ...invocation, accept: header('X-Qeln-Sollum-Accept') },
      {
        body: payload(
          required(
            eventStream({
              chunk: event(secret({ bytes: secret(blob) })),
              ...failures,
              modelTimeoutException: refusal(408),
              serviceUnavailableException,
            }),
          ),
        ),
        contentType: required(header('X-Qeln-Sollum-Content-Type')),
      },
    ),

    // Conversations
    Converse: post(
      '/model/{modelId}/converse',
      { ...conversation, guardrailConfig: guardrail },
      {
        output: required(union({ message })),
        stopReason: required,
        usage: required(usage),
        metrics: required(metrics),
        additionalModelResponseFields: json,
        trace,
      },
    ),
    ConverseStream: post(
      '/model/{modelId}/converse-stream',
      { ...conversation, guardrailConfig: { ...guardrail, streamProcessingMode: string } },
      {
        stream: payload(
          eventStream({
            messageStart: event({ role: required }),
            contentBlockStart: event({
              start: required(union({ toolUse: { toolUseId: required, name: required } })),
              contentBlockIndex: required(integer),
            }),
            contentBlockDelta: event({
              delta: required(union({ text: string, toolUse: { input: required } })),
              contentBlockIndex: required(integer),
            }),
            contentBlockStop: event({ contentBlockIndex: required(integer) }),
            messageStop: event({ stopReason: required, additionalModelResponseFields: json }),
            metadata: event({ usage: required(usage), metrics: required(metrics), trace }),
            ...failures,
            serviceUnavailableException,
          }),
        ),
      },
    ),

    // Guardrails alone
    ApplyGuardrail: post(
      '/guardrail/{guardrailIdentifier}/version/{guardrailVersion}/apply',
      {
        guardrailIdentifier: label,
        guardrailVersion: label,
        source: required,
        content: required([guardContent]),
      },
      {
        usage: required({
          topicPolicyUnits: required(integer),
          contentPolicyUnits: required(integer),
          wordPolicyUnits: required(integer),
          sensitiveInformationPolicyUnits: required(integer),
          sensitiveInformationPolicyFreeUnits: required(integer),
          contextualGroundingPolicyUnits: required(integer),
        }),
        action: required,
        outputs: required(json),
        assessments: required(assessments),
      },
    ),
  },
);
