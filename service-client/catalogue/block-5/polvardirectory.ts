/*
 * Describes a REST service that manages connectors, directory registrations, service principal
 * names, certificate templates and the access of groups to those templates. Small fragments for
 * path labels, paging, status and times are spread into the operations and resource shapes. The
 * template definition is built in layers, from common settings up to three versioned alternatives.
 * `model` joins these shapes to paths and methods, and `pages` then names the listings by
 * operation and output member, so the two must be changed together.
 */
import {
  anyJson,
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  none,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * Both members go in the query string because the listings are GET requests. ListTemplates marks
 * its ConnectorTyx with `query` as well.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * The create requests and the tagging operations share this one value, so tags have the same shape
 * wherever they are sent or returned.
 */
const tags = map();
/**
 * Passed by calls that answer 202 instead of the 200 set for the service. Where a call is also
 * idempotent, the two option objects are spread together. CreateTemplate and the access control
 * calls do not use it.
 */
const accepted = { status: 202 };
/**
 * Spread rather than nested, so the two times are members of the resource itself.
 */
const times = { CreatedAt: timestamp, UpdatedAt: timestamp };
/**
 * For resources that report a reason beside their status. `template` has a Status but no
 * StatusReason, so it spreads `times` directly.
 */
const progress = { Status: string, StatusReason: string, ...times };

/**
 * The list is required inside the structure, but whether the structure is required is left to its
 * user: CreateConnector demands it, and the returned connector does not.
 */
const vpcInformation = { SecurityGroupIds: required([string]) };
/**
 * GetConnector and ListConnectors return this same shape, so a listed connector carries as much as
 * one fetched alone.
 */
const connector = {
  Tyx: string,
  CertificateAuthorityTyx: string,
  CertificateEnrollmentPolicyServerEndpoint: string,
  DirectoryId: string,
  ...progress,
  VpcInformation: vpcInformation,
};
const directoryRegistration = { Tyx: string, DirectoryId: string, ...progress };
/**
 * Has no Tyx of its own; the connector and the directory registration together identify it, as the
 * paths of its operations show.
 */
const servicePrincipalName = { ConnectorTyx: string, DirectoryRegistrationTyx: string, ...progress };

/**
 * The key must match the {ConnectorTyx} placeholder in the path. The template operations carry
 * ConnectorTyx in the body or the query, so they cannot use this label.
 */
const connectorTyx = { ConnectorTyx: label };
const registrationTyx = { DirectoryRegistrationTyx: label };
/**
 * Both labels are needed to reach one service principal name. Listing the names takes only the
 * registration, since its path stops before the connector.
 */
const nameTyxs = { ...connectorTyx, ...registrationTyx };

/**
 * The number has no meaning without its unit, so both are required. RenewalPeriod and
 * ValidityPeriod each hold a period of their own and may use different units.
 */
const period = { Period: required(long), PeriodType: required };
/**
 * Spread into each template version, so a setting added here appears in all three. The flag groups
 * are required but the booleans in them are not: GeneralFlags may be sent as an empty object, yet
 * may not be left out. ApplicationPolicies is optional, but once present it must have Policies.
 */
const commonSettings = {
  CertificateValidity: required({ RenewalPeriod: required(period), ValidityPeriod: required(period) }),
  EnrollmentFlags: required({
    EnableKeyReuseOnNtTokenKeysetStorageFull: boolean,
    IncludeSymmetricAlgorithms: boolean,
    NoSecurityExtension: boolean,
    RemoveInvalidCertificateFromPersonalStore: boolean,
    UserInteractionRequired: boolean,
  }),
  Extensions: required({
    ApplicationPolicies: { Critical: boolean, Policies: required([union({ PolicyObjectIdentifier: string, PolicyType: string })]) },
    KeyUsage: required({
      Critical: boolean,
      UsageFlags: required({
        DataEncipherment: boolean,
        DigitalSignature: boolean,
        KeyAgreement: boolean,
        KeyEncipherment: boolean,
        NonRepudiation: boolean,
      }),
    }),
  }),
  GeneralFlags: required({ AutoEnrollment: boolean, MachineType: anyJson() }),
  SubjectNameFlags: required({
    RequireCommonName: boolean,
    RequireDirectoryPath: boolean,
    RequireDnsAsCn: boolean,
    RequireEmail: boolean,
    SanRequireDirectoryGuid: boolean,
    SanRequireDns: boolean,
    SanRequireDomainDns: boolean,
    SanRequireEmail: boolean,
    SanRequireSpn: boolean,
    SanRequireUpn: boolean,
  }),
  SupersededTemplates: [string],
};
/**
 * TemplateV2 uses this as it stands; the later versions spread it and add Algorithm and
 * KeyUsageProperty.
 */
const keyAttributes = { CryptoProviders: [string], KeySpec: required, MinimalKeyLength: required(integer) };
/**
 * The versions build on this by spreading: TemplateV2 adds nothing, TemplateV3 one flag and
 * TemplateV4 three.
 */
const keyFlags = { ClientVersion: required, ExportableKey: boolean, StrongKeyProtectionRequired: boolean };
/**
 * Either a set of flags or a single string. TemplateV3 requires it, while TemplateV4 lets it be
 * left out.
 */
const keyUsageProperty = union({ PropertyFlags: { Decrypt: boolean, KeyAgreement: boolean, Sign: boolean }, PropertyType: string });

/**
 * The versions differ in what they demand as well as in what they offer: TemplateV3 requires
 * HashAlgorithm, Algorithm and KeyUsageProperty, and TemplateV4 makes all three optional. Each
 * version spreads the shared groups into new objects, so a member added to one does not leak into
 * another. CreateTemplate requires this union, and UpdateTemplate may omit it, for example to send
 * ReenrollAllCertificateHolders alone.
 */
const definition = union({
  TemplateV2: { ...commonSettings, PrivateKeyAttributes: required(keyAttributes), PrivateKeyFlags: required(keyFlags) },
  TemplateV3: {
    ...commonSettings,
    HashAlgorithm: required,
    PrivateKeyAttributes: required({ ...keyAttributes, Algorithm: required, KeyUsageProperty: required(keyUsageProperty) }),
    PrivateKeyFlags: required({ ...keyFlags, RequireAlternateSignatureAlgorithm: boolean }),
  },
  TemplateV4: {
    ...commonSettings,
    HashAlgorithm: string,
    PrivateKeyAttributes: required({ ...keyAttributes, Algorithm: string, KeyUsageProperty: keyUsageProperty }),
    PrivateKeyFlags: required({
      ...keyFlags,
      RequireAlternateSignatureAlgorithm: boolean,
      RequireSameKeyRenewal: boolean,
      UseLegacyProvider: boolean,
    }),
  },
});
/**
 * The Definition that comes back is the same union that was sent, so a new template version needs
 * adding in one place only. Revision may be absent, but when present it has both numbers.
 */
const template = {
  Tyx: string,
  ConnectorTyx: string,
  Definition: definition,
  Name: string,
  ObjectIdentifier: string,
  PolicySchema: integer,
  Revision: { MajorRevision: required(integer), MinorRevision: required(integer) },
  Status: string,
  ...times,
};
/**
 * Also the first half of the key of an access control entry, whose paths lie under the template.
 */
const templateTyx = { TemplateTyx: label };

/**
 * The rights are strings, not booleans, and either may be absent. The structure itself is required
 * when an entry is created and optional when it is updated.
 */
const accessRights = { Enroll: string, AutoEnroll: string };
const accessControlEntry = {
  AccessRights: accessRights,
  GroupDisplayName: string,
  GroupSecurityIdentifier: string,
  TemplateTyx: string,
  ...times,
};
/**
 * Identifies one entry by template and group, both in the path. Creating an entry posts to the
 * collection instead, so there the group's identifier is a required body member and only
 * `templateTyx` is spread.
 */
const groupInTemplate = { ...templateTyx, GroupSecurityIdentifier: label };

/** Issues certificates to the members of a directory. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'polvar-directory',
    signingName: 'polvar-directory',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Polvar Directory',
    serviceFullName: 'Polvar Connector for Directories',
    uid: 'polvar-directory-2018-05-10',
    status: 200,
  },
  {
    // Connectors
    CreateConnector: post(
      '/connectors',
      {
        CertificateAuthorityTyx: required,
        ClientToken: token,
        DirectoryId: required,
        Tags: tags,
        VpcInformation: required(vpcInformation),
      },
      { ConnectorTyx: string },
      accepted,
    ),
    GetConnector: get('/connectors/{ConnectorTyx}', { ...connectorTyx }, { Connector: connector }),
    ListConnectors: get('/connectors', { ...page }, { Connectors: [connector], NextToken: string }),
    DeleteConnector: del('/connectors/{ConnectorTyx}', { ...connectorTyx }, none, { ...accepted, ...idempotent }),

    // Directory registrations
    CreateDirectoryRegistration: post(
      '/directoryRegistrations',
      { ClientToken: token, DirectoryId: required, Tags: tags },
      { DirectoryRegistrationTyx: string },
      accepted,
    ),
    GetDirectoryRegistration: get(
      '/directoryRegistrations/{DirectoryRegistrationTyx}',
      { ...registrationTyx },
      { DirectoryRegistration: directoryRegistration },
    ),
    ListDirectoryRegistrations: get(
      '/directoryRegistrations',
      { ...page },
      { DirectoryRegistrations: [directoryRegistration], NextToken: string },
    ),
    DeleteDirectoryRegistration: del('/directoryRegistrations/{DirectoryRegistrationTyx}', { ...registrationTyx }, none, {
      ...accepted,
      ...idempotent,
    }),

    // Service principal names
    CreateServicePrincipalName: post(
      '/directoryRegistrations/{DirectoryRegistrationTyx}/servicePrincipalNames/{ConnectorTyx}',
      { ClientToken: token, ...nameTyxs },
      none,
      { ...accepted, ...idempotent },
    ),
    GetServicePrincipalName: get(
      '/directoryRegistrations/{DirectoryRegistrationTyx}/servicePrincipalNames/{ConnectorTyx}',
      { ...nameTyxs },
      { ServicePrincipalName: servicePrincipalName },
    ),
    ListServicePrincipalNames: get(
      '/directoryRegistrations/{DirectoryRegistrationTyx}/servicePrincipalNames',
      { ...registrationTyx, ...page },
      { NextToken: string, ServicePrincipalNames: [servicePrincipalName] },
    ),
    DeleteServicePrincipalName: del(
      '/directoryRegistrations/{DirectoryRegistrationTyx}/servicePrincipalNames/{ConnectorTyx}',
      { ...nameTyxs },
      none,
      { ...accepted, ...idempotent },
    ),

    // Templates
    CreateTemplate: post(
      '/templates',
      { ClientToken: token, ConnectorTyx: required, Definition: required(definition), Name: required, Tags: tags },
      { TemplateTyx: string },
    ),
    GetTemplate: get('/templates/{TemplateTyx}', { ...templateTyx }, { Template: template }),
    ListTemplates: get('/templates', { ConnectorTyx: required(query), ...page }, { NextToken: string, Templates: [template] }),
    UpdateTemplate: patch('/templates/{TemplateTyx}', {
      Definition: definition,
      ReenrollAllCertificateHolders: boolean,
      ...templateTyx,
    }),
    DeleteTemplate: del('/templates/{TemplateTyx}', { ...templateTyx }, none, { ...accepted, ...idempotent }),

    // The groups that may use a template
    CreateTemplateGroupAccessControlEntry: post(
      '/templates/{TemplateTyx}/accessControlEntries',
      {
        AccessRights: required(accessRights),
        ClientToken: token,
        GroupDisplayName: required,
        GroupSecurityIdentifier: required,
        ...templateTyx,
      },
      none,
      idempotent,
    ),
    GetTemplateGroupAccessControlEntry: get(
      '/templates/{TemplateTyx}/accessControlEntries/{GroupSecurityIdentifier}',
      { ...groupInTemplate },
      { AccessControlEntry: accessControlEntry },
    ),
    ListTemplateGroupAccessControlEntries: get(
      '/templates/{TemplateTyx}/accessControlEntries',
      { ...templateTyx, ...page },
      { AccessControlEntries: [accessControlEntry], NextToken: string },
    ),
    UpdateTemplateGroupAccessControlEntry: patch('/templates/{TemplateTyx}/accessControlEntries/{GroupSecurityIdentifier}', {
      AccessRights: accessRights,
      GroupDisplayName: string,
      ...groupInTemplate,
    }),
    DeleteTemplateGroupAccessControlEntry: del(
      '/templates/{TemplateTyx}/accessControlEntries/{GroupSecurityIdentifier}',
      { ...groupInTemplate },
      none,
      idempotent,
    ),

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
 * Each key must be the name of a listing in `model`, and each value the output member that holds
 * its items. That member can be shorter than the operation suggests: the access control listing
 * returns its items in AccessControlEntries. The token and limit names are those of `page`.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListConnectors: 'Connectors',
    ListDirectoryRegistrations: 'DirectoryRegistrations',
    ListServicePrincipalNames: 'ServicePrincipalNames',
    ListTemplateGroupAccessControlEntries: 'AccessControlEntries',
    ListTemplates: 'Templates',
  },
);
