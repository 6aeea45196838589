/*
 * Describes the JSON interface of a service that decides on access by stored policies. Small
 * shapes for entities, actions and attribute values are combined into requests and decisions,
 * which the single and batch operations share, with or without tokens. Policies, templates, stores
 * and identity sources get their own shapes below, often in a stricter and a looser variant.
 * Constants are evaluated from top to bottom as the module loads, so each must precede its direct
 * uses; only references inside functions may point further down.
 */
import {
  boolean,
  deprecated,
  idempotent,
  integer,
  isoTime,
  long,
  type Members,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  token,
  union,
} from '../../definition/notation.ts';

const time = isoTime();
/**
 * Optional variant for reads and lists; the next constant holds the same two members as required,
 * for answers to creating and changing. A third timestamp would have to be added to both.
 */
const times = { createdDate: time, lastUpdatedDate: time };
const requiredTimes = { createdDate: required(time), lastUpdatedDate: required(time) };
const page = { nextToken: string, maxResults: integer };

/**
 * Two variants of one member: spreading this one leaves the store optional, spreading the next one
 * makes it required. If an object spreads both, the later one wins.
 */
const store = { policyStoreId: string };
const requiredStore = { policyStoreId: required };
/**
 * Answers get, list and update. The create operation doesn't use it, as its answer marks the id,
 * tyx and times as required.
 */
const policyStore = { ...store, tyx: string, ...times };
const storeDescription = secret();
const validationSettings = { mode: required };

// What a decision is about
const entity = { entityType: required(secret), entityId: required(secret) };
const action = { actionType: required(secret), actionId: required(secret) };
/**
 * Kinds of value an attribute can hold. The simple kinds carry the secret mark themselves, and an
 * entity carries it on its type and id, so set and record need no mark of their own: what they
 * hold ends in one of these.
 */
const valueKinds = {
  boolean: secret(boolean),
  entityIdentifier: entity,
  long: secret(long),
  string: secret,
  // A function, because attributeValue is declared further down and is built from this very
  // object. Naming it directly would throw a ReferenceError as the module loads; the function
  // reads it later. The same holds for the record below.
  set: () => [attributeValue],
  record: () => map(attributeValue),
};
/**
 * Closes the circle: a record holding a set of longs goes from here through record, back here,
 * through set, and back here to end at long. The functions in valueKinds may be called only once
 * this assignment is done, so union must store them uncalled.
 */
const attributeValue = union(valueKinds);
/**
 * Here the secret mark covers the map as a whole, in addition to the marks on the values within
 * it. Attributes of entities below rely on the marks of the values alone.
 */
const context = union({ contextMap: secret(map(attributeValue)) });
/**
 * The hierarchy is given flat: parents holds type and id pairs, not nested entities. For a user in
 * one group, the user's entry names the group as a parent, and the group needs an entry of its own
 * if its attributes are to be sent.
 */
const entities = union({ entityList: [{ identifier: required(entity), attributes: map(attributeValue), parents: [entity] }] });
/**
 * Has no principal, since the operations using it take tokens and give the principal back in their
 * answer. The next constant adds the principal for callers who name it themselves.
 */
const tokenRequest = { action, resource: entity, context };
const request = { principal: entity, ...tokenRequest };

const bearerToken = secret();
/**
 * Neither token is marked required, so the shape alone doesn't force a caller to send one or the
 * other. Both batch and single calls take them beside the requests, once per call.
 */
const tokens = { identityToken: bearerToken, accessToken: bearerToken };
const determiningPolicies = [{ policyId: required }];
const errors = [secret({ errorDescription: required })];
/**
 * Spread into the single answers and into each batch result, so both report alike. Batch results
 * also repeat their request, which lets a caller match a decision to its question.
 */
const decision = { decision: required, determiningPolicies: required(determiningPolicies), errors: required(errors) };

// Where principals come from
const clientIds = [secret];
const audiences = [string];
const principalIdClaim = secret();
const groupClaim = secret();
const groupEntityType = secret();
const entityIdPrefix = secret();
const principalEntityType = secret();
/**
 * The user pool part is a parameter because requests and answers differ there, while the OpenID
 * Connect part is the same for both. Its token selection pairs audiences with access tokens and
 * clientIds with identity tokens. The const type parameter keeps the exact type of the object
 * passed in, so the resulting union stays precise.
 */
const configurationWith = <const Pool extends Members>(ostrevyUserPoolConfiguration: Pool) =>
  union({
    ostrevyUserPoolConfiguration,
    openIdConnectConfiguration: {
      issuer: required,
      entityIdPrefix,
      groupConfiguration: { groupClaim: required(groupClaim), groupEntityType: required(groupEntityType) },
      tokenSelection: required(
        union({ accessTokenOnly: { principalIdClaim, audiences }, identityTokenOnly: { principalIdClaim, clientIds } }),
      ),
    },
  });
/**
 * Request variant, built anew for create and for update, which sends it as updateConfiguration.
 * Client ids are optional here, but a group configuration must name its entity type; the answer in
 * identitySource has these two marks the other way round and adds an issuer.
 */
const configuration = () =>
  configurationWith({
    userPoolTyx: required,
    clientIds,
    groupConfiguration: { groupEntityType: required(groupEntityType) },
  });
/**
 * The argument is appended directly, so it must bring its own leading dot:
 * '.ostrevyUserPoolConfiguration.issuer' ends the notice in
 * "configuration.ostrevyUserPoolConfiguration.issuer".
 */
const replacedBy = (member: string) => `This attribute has been replaced by configuration${member}`;
/**
 * Get and list answer with the same members and differ only in the shape name put into the
 * deprecation notice of details, hence the parameter. The older details stay declared beside
 * configuration, each member with a notice of its own saying where its value is found now.
 */
const identitySource = (replacement: string) => ({
  ...store,
  principalEntityType: required(principalEntityType),
  configuration: configurationWith({
    userPoolTyx: required,
    clientIds: required(clientIds),
    issuer: required,
    groupConfiguration: { groupEntityType },
  }),
  details: deprecated(
    {
      clientIds: deprecated(clientIds, replacedBy('.ostrevyUserPoolConfiguration.clientIds')),
      userPoolTyx: deprecated(string, replacedBy('.ostrevyUserPoolConfiguration.userPoolTyx')),
      discoveryUrl: deprecated(string, replacedBy('.ostrevyUserPoolConfiguration.issuer')),
      openIdIssuer: deprecated(string, replacedBy('')),
    },
    `This shape has been replaced by ${replacement}`,
  ),
  ...times,
});

const policyDescription = secret();
const statement = secret();
/**
 * One shape for creating, reading and updating. The statement is required and the description
 * optional, so an update has to send the statement even when only the description changes.
 */
const staticPolicy = { description: policyDescription, statement: required(statement) };
const templateLinked = { policyTemplateId: required, principal: entity, resource: entity };
/**
 * Gives create and get a union of their own at each call. Update doesn't use it: its input offers
 * the static branch alone, so a policy linked to a template can't be changed through that
 * operation's declared shape.
 */
const definition = () => union({ static: { ...staticPolicy }, templateLinked: { ...templateLinked } });
const effects = { principal: entity, resource: entity, actions: [action], effect: string };
/**
 * Full answer of create, update and get, with ids and times required; get adds the definition.
 */
const policy = { ...requiredStore, policyId: required, policyType: required, ...effects, ...requiredTimes };
/**
 * Input for get, update and delete, but also the base of listedPolicy. A required mark added here
 * would change the list's answer as well.
 */
const policyId = { ...store, policyId: string };
/**
 * Looser than policy, as its ids, type and times are optional. Its static definition has a
 * description but no statement, so the text of a policy must be fetched with GetPolicy.
 */
const listedPolicy = {
  ...policyId,
  policyType: string,
  ...effects,
  definition: union({ static: { description: policyDescription }, templateLinked: { ...templateLinked } }),
  ...times,
};
const policyTemplateId = { ...store, policyTemplateId: string };
const policyTemplate = { ...policyTemplateId, ...times };
/**
 * A filter gives either the unspecified flag or one entity. Principal and resource each take their
 * own, so the two can be combined freely.
 */
const wantedEntity = union({ unspecified: boolean, identifier: entity });

const schemaText = secret();
const namespaces = [secret];

/** Decides by stored policies who may do what. */
export const model = service(
  {
    apiVersion: '2021-12-01',
    endpointPrefix: 'wolvarpermits',
    signingName: 'wolvarpermits',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    targetPrefix: 'WolvarPermits',
    serviceId: 'WolvarPermits',
    serviceFullName: 'Quellon Wolvar Permits',
    uid: 'wolvarpermits-2021-12-01',
    inPart: true,
  },
  {
    // Decisions
    IsAuthorized: operation({ ...requiredStore, ...request, entities }, { ...decision }),
    IsAuthorizedWithToken: operation({ ...requiredStore, ...tokens, ...tokenRequest, entities }, { ...decision, principal: entity }),
    BatchIsAuthorized: operation(
      { ...requiredStore, entities, requests: required([request]) },
      { results: required([{ request: required(request), ...decision }]) },
    ),
    BatchIsAuthorizedWithToken: operation(
      { ...requiredStore, ...tokens, entities, requests: required([tokenRequest]) },
      { principal: entity, results: required([{ request: required(tokenRequest), ...decision }]) },
    ),

    // Policy stores and their schema
    CreatePolicyStore: operation(
      { clientToken: token, validationSettings: required(validationSettings), description: storeDescription },
      { ...requiredStore, tyx: required, ...requiredTimes },
      idempotent,
    ),
    GetPolicyStore: operation({ ...store }, { ...policyStore, validationSettings, description: storeDescription }),
    ListPolicyStores: operation({ ...page }, { nextToken: string, policyStores: [{ ...policyStore }] }),
    UpdatePolicyStore: operation({ ...store }, { ...policyStore }, idempotent),
    DeletePolicyStore: operation({ ...store }, {}, idempotent),
    PutSchema: operation(
      { ...requiredStore, definition: required(union({ quilletJson: schemaText })) },
      { ...requiredStore, namespaces: required(namespaces), ...requiredTimes },
      idempotent,
    ),
    GetSchema: operation({ ...store }, { ...store, schema: required(schemaText), ...times, namespaces }),

    // Policies
    CreatePolicy: operation({ clientToken: token, ...store, definition: required(definition()) }, { ...policy }, idempotent),
    GetPolicy: operation({ ...policyId }, { ...policy, definition: required(definition()) }),
    ListPolicies: operation(
      {
        ...requiredStore,
        ...page,
        filter: { principal: wantedEntity, resource: wantedEntity, policyType: string, policyTemplateId: string },
      },
      { nextToken: string, policies: [listedPolicy] },
    ),
    UpdatePolicy: operation({ ...policyId, definition: required(union({ static: { ...staticPolicy } })) }, { ...policy }, idempotent),
    DeletePolicy: operation({ ...policyId }, {}, idempotent),

    // Policy templates
    CreatePolicyTemplate: operation({ clientToken: token, ...store }, { ...policyTemplate }, idempotent),
    GetPolicyTemplate: operation({ ...policyTemplateId }, { ...policyTemplate }),
    ListPolicyTemplates: operation({ ...requiredStore, ...page }, { nextToken: string, policyTemplates: [{ ...policyTemplate }] }),
    UpdatePolicyTemplate: operation({ ...policyTemplateId }, { ...policyTemplate }, idempotent),
    DeletePolicyTemplate: operation({ ...policyTemplateId }, {}, idempotent),

    // Identity sources
    CreateIdentitySource: operation(
      { clientToken: token, ...store, configuration: required(configuration()), principalEntityType },
      { ...store, ...times },
      idempotent,
    ),
    GetIdentitySource: operation({ ...store }, identitySource('ConfigurationDetail')),
    ListIdentitySources: operation(
      { ...requiredStore, ...page, filters: [{ principalEntityType }] },
      { nextToken: string, identitySources: [identitySource('ConfigurationItem')] },
    ),
    UpdateIdentitySource: operation(
      { ...store, updateConfiguration: required(configuration()), principalEntityType },
      { ...store, ...times },
      idempotent,
    ),
    DeleteIdentitySource: operation({ ...store }, {}, idempotent),
  },
);

/**
 * Each value names the output member that holds the items, so for ListPolicies a page's results
 * are found under policies. Keys and values must match the model's operation names and outputs
 * exactly, including the lower-case first letter.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListIdentitySources: 'identitySources',
    ListPolicies: 'policies',
    ListPolicyStores: 'policyStores',
    ListPolicyTemplates: 'policyTemplates',
  },
);
