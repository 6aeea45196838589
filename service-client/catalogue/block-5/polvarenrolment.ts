/*
 * Describes a REST service that manages connectors and the challenges that belong to them.
 * Challenge metadata and challenge passwords are read through separate operations, and the shared
 * fragments follow that split. `pages` repeats the names of the two listings and of their item
 * members, so it must change along with `model`.
 */
import {
  anyJson,
  del,
  get,
  idempotent,
  integer,
  label,
  none,
  paging,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

const page = { MaxResults: query(integer), NextToken: query };
/**
 * Used by both create requests and by the tagging operations, which keeps their tags in one form.
 */
const tags = anyJson();

/**
 * Optional when a connector is created, but an Intune entry must then give both of its members.
 */
const mobileDeviceManagement = union({ Intune: { AzureApplicationId: required, Domain: required } });
/**
 * Returned both by GetConnector and, as the list's item, by ListConnectors.
 */
const connector = {
  Tyx: string,
  CertificateAuthorityTyx: string,
  Type: string,
  MobileDeviceManagement: mobileDeviceManagement,
  OpenIdConfiguration: { Issuer: string, Subject: string, Audience: string },
  Status: string,
  StatusReason: string,
  Endpoint: string,
  CreatedAt: timestamp,
  UpdatedAt: timestamp,
};

/**
 * Leaves out the password, so reading or listing metadata does not return it. CreateChallenge
 * spreads this and adds Password as a secret; GetChallengePassword returns the password alone.
 */
const challengeMetadata = { Tyx: string, ConnectorTyx: string, CreatedAt: timestamp, UpdatedAt: timestamp };
/**
 * One label serves three different paths: metadata, password and deletion.
 */
const challengeTyx = { ChallengeTyx: label };

/** Issues certificates to devices that enrol with a challenge password. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'polvar-enrolment',
    signingName: 'polvar-enrolment',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'Polvar Enrolment',
    serviceFullName: 'Polvar Connector for Enrolment',
    uid: 'polvar-enrolment-2018-05-10',
    status: 200,
  },
  {
    // Connectors
    CreateConnector: post(
      '/connectors',
      { CertificateAuthorityTyx: required, MobileDeviceManagement: mobileDeviceManagement, ClientToken: token, Tags: tags },
      { ConnectorTyx: string },
      { status: 202 },
    ),
    GetConnector: get('/connectors/{ConnectorTyx}', { ConnectorTyx: label }, { Connector: connector }),
    ListConnectors: get('/connectors', { ...page }, { Connectors: [connector], NextToken: string }),
    DeleteConnector: del('/connectors/{ConnectorTyx}', { ConnectorTyx: label }, none, { status: 202, ...idempotent }),

    // Challenges
    CreateChallenge: post(
      '/challenges',
      { ConnectorTyx: required, ClientToken: token, Tags: tags },
      { Challenge: { ...challengeMetadata, Password: secret } },
      { status: 202 },
    ),
    GetChallengeMetadata: get('/challengeMetadata/{ChallengeTyx}', { ...challengeTyx }, { ChallengeMetadata: challengeMetadata }),
    ListChallengeMetadata: get(
      '/challengeMetadata',
      { ...page, ConnectorTyx: required(query) },
      { Challenges: [challengeMetadata], NextToken: string },
    ),
    GetChallengePassword: get('/challengePasswords/{ChallengeTyx}', { ...challengeTyx }, { Password: secret }),
    DeleteChallenge: del('/challenges/{ChallengeTyx}', { ...challengeTyx }, none, { status: 202, ...idempotent }),

    // Tags
    ...tagging('ResourceTyx', tags, {
      path: '/tags/{ResourceTyx}',
      tag: { status: 204 },
      untag: { status: 204, ...idempotent },
      silent: true,
    }),
  },
);

/**
 * The items of ListChallengeMetadata are in Challenges, not in a member named after the operation.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListChallengeMetadata: 'Challenges', ListConnectors: 'Connectors' },
);
