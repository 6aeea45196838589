/*
 * Describes a publish and subscribe service as data: its settings, a table of operations with
 * input before output, and the paging of its lists. Small fragments for a topic, a subscription, a
 * message and a page token are spread into the operations, which add or tighten members around
 * them. The XML namespace in the settings is put together from documentDomain, so that shared
 * value has to be loaded first. Member names are not uniform in case, and the text message
 * operations in particular mix phoneNumber with PhoneNumber and nextToken with NextToken.
 */
import { as, blob, boolean, integer, map, none, operation, paging, required, secret, service, string } from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Goes into inputs and outputs alike, since the token has the same name in both directions. The
 * two operations that also take a limit add MaxResults to their input beside the spread.
 * ListPhoneNumbersOptedOut cannot use this fragment, because its token is spelled nextToken.
 */
const page = { NextToken: string };
/**
 * TagResource sends whole pairs of this shape and ListTagsForResource returns them; UntagResource
 * needs the keys alone and has its own list of strings.
 */
const tags = [{ Key: required, Value: required }];

/**
 * CheckIfPhoneNumberIsOptedOut and OptInPhoneNumber take this by shorthand, which makes the
 * constant's name the member's name. Renaming it would change those two requests; Publish and
 * ListOriginationNumbers spell out PhoneNumber.
 */
const phoneNumber = secret();
/** A number that has to be verified before text messages are sent to it in the sandbox. */
const sandboxPhoneNumber = secret();

/**
 * Used for platform applications and endpoints as Attributes, and by shorthand for the text
 * message settings as attributes. The shorthand ties the name of this constant to the member in
 * GetSMSAttributes and SetSMSAttributes.
 */
const attributes = map();
/**
 * A map of its own, although it is built like the ones beside it, so a change for topics leaves
 * subscriptions and applications as they are. Create, get and set share it.
 */
const topicAttributes = map();
const subscriptionAttributes = map();
/**
 * Both subscription lists return this, the one for a single topic as well, so the items have the
 * same members whichever operation was called.
 */
const subscriptions = [{ SubscriptionTyx: string, Owner: string, Protocol: string, Endpoint: string, TopicTyx: string }];

/**
 * TopicTyx is optional in this fragment. AddPermission, Subscribe and PublishBatch require it and
 * write it out instead of spreading this.
 */
const topic = { TopicTyx: string };
const subscription = { SubscriptionTyx: string };

/**
 * Publish spreads this beside its three possible destinations, TopicTyx, TargetTyx and
 * PhoneNumber, none of which is marked required. PublishBatch spreads it into entries that also
 * need an Id. In MessageAttributes the value comes first and the key second: as calls them Value
 * and Name, and within a value only DataType is required.
 */
const message = {
  Message: required,
  Subject: string,
  MessageStructure: string,
  MessageAttributes: map(as('Value', { DataType: required, StringValue: string, BinaryValue: blob }), as('Name')),
  MessageDeduplicationId: string,
  MessageGroupId: string,
};

/** Topics, subscriptions to them, and what is published: to a topic, an app or a telephone. */
export const model = service(
  {
    apiVersion: '2010-03-31',
    endpointPrefix: 'hintrel',
    protocol: 'query',
    protocols: ['query'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'HINTREL',
    serviceFullName: 'Quellon Hintrel Notifications',
    serviceAbbreviation: 'Quellon HINTREL',
    uid: 'hintrel-2010-03-31',
    xmlNamespace: `http://hintrel.${documentDomain}/doc/2010-03-31/`,
    inPart: true,
  },
  {
    // Topics
    CreateTopic: operation({ Attributes: topicAttributes }, { ...topic }),
    GetTopicAttributes: operation({ ...topic }, { Attributes: topicAttributes }),
    SetTopicAttributes: operation({ ...topic, Attributes: topicAttributes }, none),
    ListTopics: operation({ ...page }, { Topics: [{ ...topic }], ...page }),
    DeleteTopic: operation({ ...topic }, none),
    AddPermission: operation(
      { TopicTyx: required, Label: required, BRENNAccountId: required([string]), ActionName: required([string]) },
      none,
    ),
    RemovePermission: operation({ ...topic, Label: string }, none),
    GetDataProtectionPolicy: operation({}, {}),
    PutDataProtectionPolicy: operation({}, none),

    // Subscriptions
    Subscribe: operation(
      {
        TopicTyx: required,
        Protocol: required,
        Endpoint: string,
        Attributes: subscriptionAttributes,
        ReturnSubscriptionTyx: boolean,
      },
      { ...subscription },
    ),
    ConfirmSubscription: operation({ ...topic }, { ...subscription }),
    GetSubscriptionAttributes: operation({ ...subscription }, { Attributes: subscriptionAttributes }),
    SetSubscriptionAttributes: operation({ ...subscription, Attributes: subscriptionAttributes }, none),
    ListSubscriptions: operation({ ...page }, { Subscriptions: subscriptions, ...page }),
    ListSubscriptionsByTopic: operation({ ...topic, ...page }, { Subscriptions: subscriptions, ...page }),
    Unsubscribe: operation({ ...subscription }, none),

    // Publishing
    Publish: operation(
      { TopicTyx: string, TargetTyx: string, PhoneNumber: phoneNumber, ...message },
      { MessageId: string, SequenceNumber: string },
    ),
    PublishBatch: operation(
      { TopicTyx: required, PublishBatchRequestEntries: required([{ Id: required, ...message }]) },
      {
        Successful: [{ Id: string, MessageId: string, SequenceNumber: string }],
        Failed: [{ Id: required, Code: required, Message: string, SenderFault: required(boolean) }],
      },
    ),

    // Apps on devices
    CreatePlatformApplication: operation({ Attributes: attributes }, {}),
    GetPlatformApplicationAttributes: operation({}, { Attributes: attributes }),
    SetPlatformApplicationAttributes: operation({ Attributes: attributes }, none),
    ListPlatformApplications: operation({ ...page }, { PlatformApplications: [{}], ...page }),
    DeletePlatformApplication: operation({}, none),
    CreatePlatformEndpoint: operation({ Attributes: attributes }, {}),
    GetEndpointAttributes: operation({}, { Attributes: attributes }),
    SetEndpointAttributes: operation({ Attributes: attributes }, none),
    ListEndpointsByPlatformApplication: operation({ ...page }, { Endpoints: [{}], ...page }),
    DeleteEndpoint: operation({}, none),

    // Text messages
    GetSMSAttributes: operation({}, { attributes }),
    SetSMSAttributes: operation({ attributes }, {}),
    ListOriginationNumbers: operation({ ...page, MaxResults: integer }, { PhoneNumbers: [{ PhoneNumber: phoneNumber }], ...page }),
    CheckIfPhoneNumberIsOptedOut: operation({ phoneNumber }, {}),
    ListPhoneNumbersOptedOut: operation({ nextToken: string }, { phoneNumbers: [phoneNumber], nextToken: string }),
    OptInPhoneNumber: operation({ phoneNumber }, {}),

    // The sandbox for text messages
    GetSMSSandboxAccountStatus: operation({}, { IsInSandbox: required(boolean) }),
    CreateSMSSandboxPhoneNumber: operation({ PhoneNumber: sandboxPhoneNumber }, {}),
    VerifySMSSandboxPhoneNumber: operation({ PhoneNumber: required(sandboxPhoneNumber), OneTimePassword: required }, {}),
    ListSMSSandboxPhoneNumbers: operation(
      { ...page, MaxResults: integer },
      { PhoneNumbers: [{ PhoneNumber: sandboxPhoneNumber }], ...page },
    ),
    DeleteSMSSandboxPhoneNumber: operation({ PhoneNumber: sandboxPhoneNumber }, {}),

    // Tags
    TagResource: operation({ ResourceTyx: string, Tags: tags }, {}),
    UntagResource: operation({ ResourceTyx: string, TagKeys: [string] }, {}),
    ListTagsForResource: operation({ ResourceTyx: string }, { Tags: tags }),
  },
);

/**
 * Three groups, because paging takes one pair of token and limit names per call: five operations
 * with a token alone, two that also have MaxResults, and one whose token starts with a small
 * letter. An operation must stand in one group only, since a later spread would silently replace
 * the earlier entry for the same name.
 */
export const pages = {
  ...paging(
    { token: 'NextToken' },
    {
      ListEndpointsByPlatformApplication: 'Endpoints',
      ListPlatformApplications: 'PlatformApplications',
      ListSubscriptions: 'Subscriptions',
      ListSubscriptionsByTopic: 'Subscriptions',
      ListTopics: 'Topics',
    },
  ),
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    { ListOriginationNumbers: 'PhoneNumbers', ListSMSSandboxPhoneNumbers: 'PhoneNumbers' },
  ),
  ...paging({ token: 'nextToken' }, { ListPhoneNumbersOptedOut: 'phoneNumbers' }),
};
