/*
 * Describes a workspace service's REST-JSON interface as plain data, built by calling notation
 * helpers once when the module loads. Small constants hold the shapes that several operations
 * share; they are spread or referenced in the operation table of `model`, where an entry gives a
 * path, an input shape, an output shape and, for some, response options. The constants build on
 * one another, so each must stand above its first use. `pages` then refers to operations and their
 * output members by string, so a rename in `model` has to be repeated there.
 */
import {
  boolean,
  del,
  get,
  header,
  idempotent,
  integer,
  jsonText,
  label,
  map,
  paging,
  patch,
  post,
  put,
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

/**
 * Passed as the last argument of the workspace create, update and delete calls, the configuration
 * update and both license calls. Create and delete also need `idempotent`, so they merge the two
 * objects by spreading; passing just one would drop the other's settings.
 */
const accepted = { status: 202 };
/**
 * Spread into the input of each list operation. `maxResults` wraps an integer while `nextToken`
 * uses the bare marker, and both names must stay equal to the `limit` and `token` given to `pages`
 * at the end.
 */
const page = { maxResults: query(integer), nextToken: query };
const tags = map();

/**
 * The key has to match the `{workspaceId}` placeholder in the paths. ListVersions is the
 * exception: it has no such placeholder, so it declares its own `workspaceId` as a query value
 * named `workspace-id` instead of spreading this.
 */
const workspaceId = { workspaceId: label };
const serviceAccount = { ...workspaceId, serviceAccountId: label };
/**
 * Carries the same two names as `serviceAccount`, but for answers, where the ids are ordinary
 * required members and not parts of a path. The two objects are not interchangeable: an input
 * built from this one would leave the path placeholders without labels.
 */
const serviceAccountIds = { serviceAccountId: required, workspaceId: required };
const license = { ...workspaceId, licenseType: label };

/**
 * Shared by requests and answers, so the `secret` wrapping is the same in both directions. This
 * value, for example, is `workspaceDescription` in a create request and `description` in the
 * workspace that comes back.
 */
const description = secret(string);
const name = secret(string);
const organizationRoleName = secret(string);
const roleTyx = secret(string);
const organizationalUnits = secret([string]);
/**
 * Left optional here so that each use decides for itself: `changeableSettings` takes the list as
 * it is, while `workspace` wraps it in `required`.
 */
const dataSources = [string];
const notificationDestinations = [string];
const providers = [string];
/**
 * The object may be left out of a request, but once present it needs both lists. UpdateWorkspace
 * has a separate `removeNetworkAccessConfiguration` flag beside it, and `removeVpcConfiguration`
 * does the same for the VPC settings below.
 */
const networkAccessControl = { prefixListIds: required([string]), vpceIds: required([string]) };
const vpcConfiguration = { securityGroupIds: required([string]), subnetIds: required([string]) };

/**
 * Holds what both create and update accept, all of it optional. Members that differ between the
 * two stay outside: `accountAccessType` and `permissionType` are required on create but plain
 * strings on update. Adding a member here changes both requests at once.
 */
const changeableSettings = {
  networkAccessControl,
  organizationRoleName,
  stackSetName: string,
  vpcConfiguration,
  workspaceDataSources: dataSources,
  workspaceDescription: description,
  workspaceName: name,
  workspaceNotificationDestinations: notificationDestinations,
  workspaceOrganizationalUnits: organizationalUnits,
  workspaceRoleTyx: roleTyx,
};

/**
 * This is the list entry of ListWorkspaces and also the base of `workspace`, so a member added
 * here appears in both. Its `authentication` is a short inline form with a flat
 * `samlConfigurationStatus`, not the fuller `authentication` constant declared further down.
 */
const workspaceSummary = {
  authentication: required({ providers: required(providers), samlConfigurationStatus: string }),
  created: required(timestamp),
  description,
  endpoint: required,
  grafanaToken: string,
  grafanaVersion: required,
  id: required,
  licenseType: string,
  modified: required(timestamp),
  name,
  notificationDestinations,
  status: required,
  tags,
};
/**
 * Adds 12 members to the 13 of the summary, with no name in common, so the spread overrides
 * nothing and the full form has 25. A caller who needs `dataSources` or `vpcConfiguration` must
 * describe the workspace, as the list does not carry them.
 */
const workspace = {
  ...workspaceSummary,
  accountAccessType: string,
  dataSources: required(dataSources),
  freeTrialConsumed: boolean,
  freeTrialExpiration: timestamp,
  licenseExpiration: timestamp,
  networkAccessControl,
  organizationRoleName,
  organizationalUnits,
  permissionType: string,
  stackSetName: string,
  vpcConfiguration,
  workspaceRoleTyx: roleTyx,
};
const theWorkspace = { workspace: required(workspace) };

const roleValues = secret([string]);
/**
 * Sent by UpdateWorkspaceAuthentication and returned inside `authentication`. `idpMetadata` is a
 * required union, so it holds either `url` or `xml`. The `name` among the assertion attributes is
 * a plain string, unrelated to the `name` constant above.
 */
const samlConfiguration = {
  allowedOrganizations: [string],
  assertionAttributes: { email: string, groups: string, login: string, name: string, org: string, role: string },
  idpMetadata: required(union({ url: string, xml: string })),
  loginValidityDuration: integer,
  roleValues: { admin: roleValues, editor: roleValues },
};
/**
 * Within `saml` the `status` is required but the `configuration` is not, so code reading an answer
 * must cope with a status that comes without a configuration.
 */
const authentication = {
  brennSso: { ssoClientId: string },
  providers: required(providers),
  saml: { configuration: samlConfiguration, status: required },
};
const theAuthentication = { authentication: required(authentication) };

const user = { id: required, type: required };
/**
 * Used in both directions: as an instruction in the batch of UpdatePermissions and as `causedBy`
 * in its `errors`, which lets a caller match an error to what was sent. One instruction gives a
 * role to a list of users, whereas ListPermissions pairs each role with a single user.
 */
const permissionUpdate = { action: required, role: required, users: required([user]) };

/** Workspaces of the Grafana dashboard product that the vendor hosts. */
export const model = service(
  {
    apiVersion: '2020-08-18',
    endpointPrefix: 'garvona',
    signingName: 'garvona',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'garvona',
    serviceFullName: 'Quellon Garvona Workspaces for Grafana',
    uid: 'garvona-2020-08-18',
    status: 200,
    order: 'sorted',
  },
  {
    // Workspaces
    CreateWorkspace: post(
      '/workspaces',
      {
        ...changeableSettings,
        accountAccessType: required,
        authenticationProviders: required(providers),
        clientToken: token,
        configuration: jsonText,
        grafanaVersion: string,
        permissionType: required,
        tags,
      },
      theWorkspace,
      { ...accepted, ...idempotent },
    ),
    DescribeWorkspace: get('/workspaces/{workspaceId}', { ...workspaceId }, theWorkspace),
    ListWorkspaces: get('/workspaces', { ...page }, { workspaces: required([workspaceSummary]), nextToken: string }),
    UpdateWorkspace: put(
      '/workspaces/{workspaceId}',
      {
        ...workspaceId,
        ...changeableSettings,
        accountAccessType: string,
        permissionType: string,
        removeNetworkAccessConfiguration: boolean,
        removeVpcConfiguration: boolean,
      },
      theWorkspace,
      accepted,
    ),
    DeleteWorkspace: del('/workspaces/{workspaceId}', { ...workspaceId }, theWorkspace, { ...accepted, ...idempotent }),

    // Settings of the dashboards
    DescribeWorkspaceConfiguration: get(
      '/workspaces/{workspaceId}/configuration',
      { ...workspaceId },
      { configuration: required(jsonText), grafanaVersion: string },
    ),
    UpdateWorkspaceConfiguration: put(
      '/workspaces/{workspaceId}/configuration',
      { ...workspaceId, configuration: required(jsonText), grafanaVersion: string },
      {},
      accepted,
    ),
    ListVersions: get('/versions', { ...page, workspaceId: query('workspace-id') }, { grafanaVersions: [string], nextToken: string }),

    // Licenses
    AssociateLicense: post(
      '/workspaces/{workspaceId}/licenses/{licenseType}',
      { ...license, grafanaToken: header('Grafana-Token') },
      theWorkspace,
      accepted,
    ),
    DisassociateLicense: del('/workspaces/{workspaceId}/licenses/{licenseType}', { ...license }, theWorkspace, accepted),

    // Who may sign in, and as what
    DescribeWorkspaceAuthentication: get('/workspaces/{workspaceId}/authentication', { ...workspaceId }, theAuthentication),
    UpdateWorkspaceAuthentication: post(
      '/workspaces/{workspaceId}/authentication',
      { ...workspaceId, authenticationProviders: required(providers), samlConfiguration },
      theAuthentication,
    ),
    ListPermissions: get(
      '/workspaces/{workspaceId}/permissions',
      { ...workspaceId, ...page, groupId: query, userId: query, userType: query },
      { permissions: required([{ role: required, user: required(user) }]), nextToken: string },
    ),
    UpdatePermissions: patch(
      '/workspaces/{workspaceId}/permissions',
      { ...workspaceId, updateInstructionBatch: required([permissionUpdate]) },
      { errors: required([{ causedBy: required(permissionUpdate), code: required(integer), message: required }]) },
    ),

    // Keys and service accounts for programs
    CreateWorkspaceApiKey: post(
      '/workspaces/{workspaceId}/apikeys',
      { ...workspaceId, keyName: required, keyRole: required, secondsToLive: required(integer) },
      { key: required(secret), keyName: required, workspaceId: required },
    ),
    DeleteWorkspaceApiKey: del(
      '/workspaces/{workspaceId}/apikeys/{keyName}',
      { ...workspaceId, keyName: label },
      { keyName: required, workspaceId: required },
    ),
    CreateWorkspaceServiceAccount: post(
      '/workspaces/{workspaceId}/serviceaccounts',
      { ...workspaceId, grafanaRole: required, name: required },
      { grafanaRole: required, id: required, name: required, workspaceId: required },
    ),
    ListWorkspaceServiceAccounts: get(
      '/workspaces/{workspaceId}/serviceaccounts',
      { ...workspaceId, ...page },
      {
        serviceAccounts: required([{ grafanaRole: required, id: required, isDisabled: required, name: required }]),
        workspaceId: required,
        nextToken: string,
      },
    ),
    DeleteWorkspaceServiceAccount: del(
      '/workspaces/{workspaceId}/serviceaccounts/{serviceAccountId}',
      { ...serviceAccount },
      { ...serviceAccountIds },
    ),
    CreateWorkspaceServiceAccountToken: post(
      '/workspaces/{workspaceId}/serviceaccounts/{serviceAccountId}/tokens',
      { ...serviceAccount, name: required, secondsToLive: required(integer) },
      { ...serviceAccountIds, serviceAccountToken: required({ id: required, key: required(secret), name: required }) },
    ),
    ListWorkspaceServiceAccountTokens: get(
      '/workspaces/{workspaceId}/serviceaccounts/{serviceAccountId}/tokens',
      { ...serviceAccount, ...page },
      {
        ...serviceAccountIds,
        serviceAccountTokens: required([
          {
            createdAt: required(timestamp),
            expiresAt: required(timestamp),
            id: required,
            lastUsedAt: timestamp,
            name: required,
          },
        ]),
        nextToken: string,
      },
    ),
    DeleteWorkspaceServiceAccountToken: del(
      '/workspaces/{workspaceId}/serviceaccounts/{serviceAccountId}/tokens/{tokenId}',
      { ...serviceAccount, tokenId: label },
      { ...serviceAccountIds, tokenId: required },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Each key must name an operation in `model`, and each value the output member that holds its
 * list: ListVersions answers with `grafanaVersions`, so that is the string here. A new list
 * operation needs its own entry.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListPermissions: 'permissions',
    ListVersions: 'grafanaVersions',
    ListWorkspaceServiceAccountTokens: 'serviceAccountTokens',
    ListWorkspaceServiceAccounts: 'serviceAccounts',
    ListWorkspaces: 'workspaces',
  },
);
