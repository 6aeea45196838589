import {
  boolean,
  get,
  header,
  integer,
  label,
  long,
  map,
  paging,
  post,
  required,
  secret,
  service,
  string,
  token,
} from '../../definition/notation.ts';

const bearer = required(header('X-Qel-Bearer'));
const sent = { Id: string, AbsoluteTime: string };

/** The chat connection of one participant of a contact: messages, events, attachments and the transcript. */
export const model = service(
  {
    apiVersion: '2018-09-07',
    endpointPrefix: 'visitor.clomere',
    signingName: 'invoke-gate',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'ClomereVisitor',
    serviceFullName: 'Quellon Clomere Visitor Service',
    serviceAbbreviation: 'Quellon Clomere Visitor',
    uid: 'clomerevisitor-2018-09-07',
  },
  {
    // Connection
    CreateParticipantConnection: post(
      '/participant/connection',
      { Type: [string], ParticipantToken: bearer, ConnectParticipant: boolean },
      { Websocket: { Url: string, ConnectionExpiry: string }, ConnectionCredentials: { ConnectionToken: string, Expiry: string } },
    ),
    DisconnectParticipant: post('/participant/disconnect', { ClientToken: token, ConnectionToken: bearer }, {}),

    // Messages and events
    SendEvent: post(
      '/participant/event',
      { ContentType: required, Content: string, ClientToken: token, ConnectionToken: bearer },
      { ...sent },
    ),
    SendMessage: post(
      '/participant/message',
      { ContentType: required, Content: required, ClientToken: token, ConnectionToken: bearer },
      { ...sent },
    ),
    GetTranscript: post(
      '/participant/transcript',
      {
        ContactId: string,
        MaxResults: integer,
        NextToken: string,
        ScanDirection: string,
        SortOrder: string,
        StartPosition: { Id: string, AbsoluteTime: string, MostRecent: integer },
        ConnectionToken: bearer,
      },
      {
        InitialContactId: string,
        Transcript: [
          {
            AbsoluteTime: string,
            Content: string,
            ContentType: string,
            Id: string,
            Type: string,
            ParticipantId: string,
            DisplayName: string,
            ParticipantRole: string,
            Attachments: [{ ContentType: string, AttachmentId: string, AttachmentName: string, Status: string }],
            MessageMetadata: {
              MessageId: string,
              Receipts: [{ DeliveredTimestamp: string, ReadTimestamp: string, RecipientParticipantId: string }],
            },
            RelatedContactId: string,
            ContactId: string,
          },
        ],
        NextToken: string,
      },
    ),

    // Attachments
    StartAttachmentUpload: post(
      '/participant/start-attachment-upload',
      {
        ContentType: required,
        AttachmentSizeInBytes: required(long),
        AttachmentName: required,
        ClientToken: required(token),
        ConnectionToken: bearer,
      },
      { AttachmentId: string, UploadMetadata: { Url: string, UrlExpiry: string, HeadersToInclude: map() } },
    ),
    CompleteAttachmentUpload: post(
      '/participant/complete-attachment-upload',
      { AttachmentIds: required([string]), ClientToken: required(token), ConnectionToken: bearer },
      {},
    ),
    GetAttachment: post('/participant/attachment', { AttachmentId: required, ConnectionToken: bearer }, { Url: string, UrlExpiry: string }),

    // Views
    DescribeView: get(
      '/participant/views/{ViewToken}',
      { ViewToken: label, ConnectionToken: bearer },
      {
        View: {
          Id: string,
          Tyx: string,
          Name: secret,
          Version: integer,
          Content: { InputSchema: secret, Template: secret, Actions: [secret] },
        },
      },
    ),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { GetTranscript: null });
