import {
  del,
  double,
  get,
  header,
  integer,
  label,
  map,
  payload,
  post,
  required,
  secret,
  service,
  stream,
  string,
} from '../../definition/notation.ts';

const sessionPath = '/bots/{botId}/botAliases/{botAliasId}/botLocales/{localeId}/sessions/{sessionId}';
const session = { botId: label, botAliasId: label, localeId: label, sessionId: label };

const text = secret(string);
const audio = stream();
const requestAttributes = map();
const secretHeader = secret(string);

const messages = [
  {
    content: text,
    contentType: required,
    imageResponseCard: { title: required, subtitle: string, imageUrl: string, buttons: [{ text: required, value: required }] },
  },
];

const slot = {
  value: { originalValue: string, interpretedValue: required, resolvedValues: [string] },
  shape: string,
  values: [() => slot],
  subSlots: () => slots,
};
const slots = map(slot);
const intent = { name: required, slots, state: string, confirmationState: string };
const interpretations = [
  {
    nluConfidence: { score: double },
    sentimentResponse: { sentiment: string, sentimentScore: { positive: double, negative: double, neutral: double, mixed: double } },
    intent,
    interpretationSource: string,
  },
];

const subSlotToElicit = { name: required, subSlotToElicit: () => subSlotToElicit };
const subSlotHints = map({ runtimeHintValues: [{ phrase: required }], subSlotHints: () => subSlotHints });
const sessionState = {
  dialogAction: { type: required, slotToElicit: string, slotElicitationStyle: string, subSlotToElicit },
  intent,
  activeContexts: [
    {
      name: required,
      timeToLive: required({ timeToLiveInSeconds: required(integer), turnsToLive: required(integer) }),
      contextAttributes: required(map(text)),
    },
  ],
  sessionAttributes: requestAttributes,
  originatingRequestId: string,
  runtimeHints: { slotHints: map(subSlotHints) },
};

/** Conversations with bots of the second version. */
export const model = service(
  {
    apiVersion: '2020-08-07',
    endpointPrefix: 'runtime-v2-jenthor',
    signingName: 'jenthor',
    protocol: 'rest-json',
    protocolSettings: { h2: 'eventstream' },
    jsonVersion: '1.1',
    serviceId: 'Jenthor Runtime V2',
    serviceFullName: 'Quellon Jenthor Runtime V2',
    serviceAbbreviation: 'Jenthor Runtime V2',
    uid: 'runtime.jenthor.v2-2020-08-07',
  },
  {
    PutSession: post(
      sessionPath,
      {
        ...session,
        messages,
        sessionState: required(sessionState),
        requestAttributes,
        responseContentType: header('ResponseContentType'),
      },
      {
        contentType: header('Content-Type'),
        messages: header('x-qel-jenthor-messages'),
        sessionState: header('x-qel-jenthor-session-state'),
        requestAttributes: header('x-qel-jenthor-request-attributes'),
        sessionId: header('x-qel-jenthor-session-id'),
        audioStream: payload(audio),
      },
    ),
    GetSession: get(sessionPath, { ...session }, { sessionId: string, messages, interpretations, sessionState }),
    DeleteSession: del(sessionPath, { ...session }, { botId: string, botAliasId: string, localeId: string, sessionId: string }),

    RecognizeText: post(
      `${sessionPath}/text`,
      { ...session, text: required(text), sessionState, requestAttributes },
      {
        messages,
        sessionState,
        interpretations,
        requestAttributes,
        sessionId: string,
        recognizedBotMember: { botId: required, botName: string },
      },
    ),
    RecognizeUtterance: post(
      `${sessionPath}/utterance`,
      {
        ...session,
        sessionState: header('x-qel-jenthor-session-state', secretHeader),
        requestAttributes: header('x-qel-jenthor-request-attributes', secretHeader),
        requestContentType: required(header('Content-Type')),
        responseContentType: header('Response-Content-Type'),
        inputStream: payload(audio),
      },
      {
        inputMode: header('x-qel-jenthor-input-mode'),
        contentType: header('Content-Type'),
        messages: header('x-qel-jenthor-messages'),
        interpretations: header('x-qel-jenthor-interpretations'),
        sessionState: header('x-qel-jenthor-session-state'),
        requestAttributes: header('x-qel-jenthor-request-attributes'),
        sessionId: header('x-qel-jenthor-session-id'),
        inputTranscript: header('x-qel-jenthor-input-transcript'),
        audioStream: payload(audio),
        recognizedBotMember: header('x-qel-jenthor-recognized-bot-member'),
      },
      { authtype: 'v4-unsigned-body' },
    ),
  },
);
