/*
 * Describes a message-queue service as plain data: its settings, a table of operations with the
 * input shape first and the output shape second, and the way its lists are paged. The constants
 * ahead of the model are shape fragments that several operations share, spread in where an
 * operation adds members of its own. The shapes are built from top to bottom when the module
 * loads, so a fragment has to stand above the first shape that reads it. Changing a fragment
 * changes the requests and answers of the operations that use it.
 */
import {
  blob,
  boolean,
  define,
  deprecated,
  integer,
  long,
  type Member,
  map,
  none,
  operation,
  paging,
  required,
  service,
  string,
  use,
} from '../../definition/notation.ts';

/**
 * One object serves both define, in the helper below, and use, for the value lists inside message
 * attributes, so the two ways of setting the trait cannot drift apart.
 */
const flat = { flattened: true };
/**
 * The const type parameter keeps the exact type of the argument: [string] stays a tuple of one
 * element, where an ordinary type parameter could widen it to an array.
 */
const flattened = <const Of extends Member>(member: Of) => define(member, flat);

/**
 * For inputs only. The outputs of the two operations that spread this write NextToken by itself,
 * because the limit is not sent back.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * QueueUrl is not marked required here. SendMessage and ReceiveMessage do mark it and write it out
 * themselves; spreading this fragment after their own entry would turn required back into string,
 * because the later key wins.
 */
const queue = { QueueUrl: string };
const queueUrls = flattened([string]);
const queueAttributes = flattened(map());
const attributeNames = flattened([string]);
/**
 * CreateQueue takes this by shorthand, so there the name of the constant is also the name of the
 * member, tags. Renaming the constant would change that request, while TagQueue and ListQueueTags
 * spell out Tags.
 */
const tags = flattened(map());

const texts = [string];
const binaries = [blob];
/** Attributes and system attributes of a message have the same form, and the service keeps them apart. */
const attributesOfMessage = () =>
  flattened(
    map({
      StringValue: string,
      BinaryValue: blob,
      StringListValues: use(texts, flat),
      BinaryListValues: use(binaries, flat),
      DataType: required,
    }),
  );
/**
 * Two calls give two separate shapes, not two names for one. This one also describes the
 * attributes on received messages, whereas the system attributes below occur only on messages
 * being sent.
 */
const messageAttributes = attributesOfMessage();
const messageSystemAttributes = attributesOfMessage();

/**
 * SendMessage spreads this next to QueueUrl, and SendMessageBatch spreads it into its entries next
 * to Id. A member added here is therefore accepted in both places, and MessageBody is required in
 * both.
 */
const newMessage = {
  MessageBody: required,
  DelaySeconds: integer,
  MessageAttributes: messageAttributes,
  MessageSystemAttributes: messageSystemAttributes,
  MessageDeduplicationId: string,
  MessageGroupId: string,
};
/**
 * Shared by the three batch operations. Id repeats the Id of an entry in the request: with entries
 * a and b, where b fails, Successful lists a and Failed lists b. Successful is required in those
 * answers but Failed is not, so a reader has to allow for its absence.
 */
const failures = flattened([{ Id: required, SenderFault: required(boolean), Code: required, Message: string }]);

/** Message queues between applications. */
export const model = service(
  {
    apiVersion: '2012-11-05',
    endpointPrefix: 'gilvane',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    brennQueryCompatible: {},
    targetPrefix: 'QuellonGILVANE',
    serviceId: 'GILVANE',
    serviceFullName: 'Quellon Gilvane Queues',
    serviceAbbreviation: 'Quellon GILVANE',
    uid: 'gilvane-2012-11-05',
    inPart: true,
  },
  {
    // Queues
    CreateQueue: operation({ Attributes: queueAttributes, tags }, { ...queue }),
    GetQueueUrl: operation({}, { ...queue }),
    GetQueueAttributes: operation({ ...queue, AttributeNames: attributeNames }, { Attributes: queueAttributes }),
    SetQueueAttributes: operation({ ...queue, Attributes: queueAttributes }, none),
    ListQueues: operation({ ...page }, { QueueUrls: queueUrls, NextToken: string }),
    ListDeadLetterSourceQueues: operation({ ...queue, ...page }, { queueUrls: required(queueUrls), NextToken: string }),
    PurgeQueue: operation({ ...queue }, none),
    DeleteQueue: operation({ ...queue }, none),
    AddPermission: operation({ ...queue, BRENNAccountIds: required(flattened([string])), Actions: required(flattened([string])) }, none),
    RemovePermission: operation({ ...queue }, none),

    // Messages
    SendMessage: operation(
      { QueueUrl: required, ...newMessage },
      {
        MD5OfMessageBody: string,
        MD5OfMessageAttributes: string,
        MD5OfMessageSystemAttributes: string,
        MessageId: string,
        SequenceNumber: string,
      },
    ),
    SendMessageBatch: operation(
      { ...queue, Entries: required(flattened([{ Id: required, ...newMessage }])) },
      {
        Successful: required(
          flattened([
            {
              Id: required,
              MessageId: required,
              MD5OfMessageBody: required,
              MD5OfMessageAttributes: string,
              MD5OfMessageSystemAttributes: string,
              SequenceNumber: string,
            },
          ]),
        ),
        Failed: failures,
      },
    ),
    ReceiveMessage: operation(
      {
        QueueUrl: required,
        AttributeNames: deprecated(attributeNames, 'AttributeNames has been replaced by MessageSystemAttributeNames'),
        MessageSystemAttributeNames: flattened([string]),
        MessageAttributeNames: flattened([string]),
        MaxNumberOfMessages: integer,
        VisibilityTimeout: integer,
        WaitTimeSeconds: integer,
        ReceiveRequestAttemptId: string,
      },
      {
        Messages: flattened([
          {
            MessageId: string,
            ReceiptHandle: string,
            MD5OfBody: string,
            Body: string,
            Attributes: flattened(map()),
            MD5OfMessageAttributes: string,
            MessageAttributes: messageAttributes,
          },
        ]),
      },
    ),
    ChangeMessageVisibility: operation({ ...queue, ReceiptHandle: string }, none),
    ChangeMessageVisibilityBatch: operation(
      { ...queue, Entries: required(flattened([{ Id: required, ReceiptHandle: required, VisibilityTimeout: integer }])) },
      { Successful: required(flattened([{ Id: string }])), Failed: failures },
    ),
    DeleteMessage: operation({ ...queue, ReceiptHandle: string }, none),
    DeleteMessageBatch: operation(
      { ...queue, Entries: required(flattened([{ Id: required, ReceiptHandle: required }])) },
      { Successful: required(flattened([{ Id: string }])), Failed: failures },
    ),

    // Moving messages from one queue to another
    StartMessageMoveTask: operation({ SourceTyx: string }, { TaskHandle: string }),
    ListMessageMoveTasks: operation(
      { SourceTyx: required, MaxResults: integer },
      {
        Results: flattened([
          {
            TaskHandle: string,
            Status: string,
            SourceTyx: string,
            DestinationTyx: string,
            MaxNumberOfMessagesPerSecond: integer,
            ApproximateNumberOfMessagesMoved: long,
            ApproximateNumberOfMessagesToMove: long,
            FailureReason: string,
            StartedTimestamp: long,
          },
        ]),
      },
    ),
    CancelMessageMoveTask: operation({ TaskHandle: string }, { ApproximateNumberOfMessagesMoved: long }),

    // Tags
    TagQueue: operation({ ...queue, Tags: tags }, none),
    UntagQueue: operation({ ...queue, TagKeys: required(flattened([string])) }, none),
    ListQueueTags: operation({ ...queue }, { Tags: tags }),
  },
);

/**
 * The values name the output member that holds the list, and case matters: queueUrls in one
 * operation, QueueUrls in the other. ListMessageMoveTasks accepts MaxResults but has no NextToken
 * in its input or output, so there is nothing to continue from.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListDeadLetterSourceQueues: 'queueUrls', ListQueues: 'QueueUrls' },
);
