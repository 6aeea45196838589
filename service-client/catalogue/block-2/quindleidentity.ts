/*
 * Describes, as data, an API that keeps pools of identities and hands those identities tokens and
 * temporary credentials. Shared shapes come first, and the operations spread or nest them.
 * Requests are signed by the service-wide setting unless an operation passes the unsigned flags as
 * its third argument. Callers typically obtain an IdentityId from GetId and pass it on to
 * GetOpenIdToken or GetCredentialsForIdentity.
 */
import {
  boolean,
  integer,
  long,
  map,
  none,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * One map serves both the tags inside a pool's settings and the tagging operations added at the
 * end of the model.
 */
const tags = map();

/**
 * Leaves out the pool's id, because CreateIdentityPool spreads these settings into a request for a
 * pool that has none yet. The name and the choice on unauthenticated identities are required
 * wherever the settings are used, answers included.
 */
const poolSettings = {
  IdentityPoolName: required,
  AllowUnauthenticatedIdentities: required(boolean),
  AllowClassicFlow: boolean,
  SupportedLoginProviders: map(),
  DeveloperProviderName: string,
  OpenIdConnectProviderTYXs: [string],
  QuindleIdentityProviders: [{ ProviderName: string, ClientId: string, ServerSideTokenCheck: boolean }],
  SamlProviderTYXs: [string],
  IdentityPoolTags: tags,
};
/**
 * UpdateIdentityPool uses this as both request and answer, so an update must carry the required
 * settings as well as the id.
 */
const identityPool = { IdentityPoolId: required, ...poolSettings };

/**
 * Logins is a list of strings here, unlike the secret map that requests send under the same member
 * name.
 */
const identity = { IdentityId: string, Logins: [string], CreationDate: timestamp, LastModifiedDate: timestamp };
/** The identity's token at each login provider. */
const logins = secret(map());
/**
 * Marked secret once for the two operations that return a token.
 */
const openIdToken = secret(string);

/**
 * Optional when read but required when set, so SetIdentityPoolRoles must be sent a roles map even
 * if only the mappings change.
 */
const roles = map();
/**
 * RulesConfiguration may be left out of a mapping. Once present, it must contain Rules, and each
 * rule needs all four of its members.
 */
const roleMappings = map({
  Type: required,
  AmbiguousRoleResolution: string,
  RulesConfiguration: { Rules: required([{ Claim: required, MatchType: required, Value: required, RoleTYX: required }]) },
});
/**
 * Shared with GetOpenIdTokenForDeveloperIdentity, which accepts the same map directly in its
 * request.
 */
const principalTags = map();
/**
 * As an answer, no member is required. SetPrincipalTagAttributeMap spreads this and then repeats
 * the two identifiers as required. The later keys win, so placing the spread last would make both
 * optional again.
 */
const principalTagMap = { IdentityPoolId: string, IdentityProviderName: string, UseDefaults: boolean, PrincipalTags: principalTags };

/**
 * Replaces the service's signing for GetId, UnlinkIdentity, GetCredentialsForIdentity and
 * GetOpenIdToken, which are used before a caller has credentials. UnlinkIdentity passes none as
 * its output to keep these flags in third position.
 */
const unsigned = { authtype: 'none', auth: ['wrenfold.api#noAuth'] };

/** Gives app users an identity, and temporary credentials with it. */
export const model = service(
  {
    apiVersion: '2014-06-30',
    endpointPrefix: 'quindle-identity',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNQuindleIdentityService',
    serviceId: 'Quindle Identity',
    serviceFullName: 'Quellon Quindle Identity',
    uid: 'quindle-identity-2014-06-30',
  },
  {
    // Identity pools
    CreateIdentityPool: operation({ ...poolSettings }, identityPool),
    DescribeIdentityPool: operation({ IdentityPoolId: required }, identityPool),
    UpdateIdentityPool: operation(identityPool, identityPool),
    DeleteIdentityPool: operation({ IdentityPoolId: required }),
    ListIdentityPools: operation(
      { MaxResults: required(integer), NextToken: string },
      { IdentityPools: [{ IdentityPoolId: string, IdentityPoolName: string }], NextToken: string },
    ),

    // Identities
    GetId: operation({ AccountId: string, IdentityPoolId: required, Logins: logins }, { IdentityId: string }, unsigned),
    DescribeIdentity: operation({ IdentityId: required }, identity),
    ListIdentities: operation(
      { IdentityPoolId: required, MaxResults: required(integer), NextToken: string, HideDisabled: boolean },
      { IdentityPoolId: string, Identities: [identity], NextToken: string },
    ),
    DeleteIdentities: operation(
      { IdentityIdsToDelete: required([string]) },
      { UnprocessedIdentityIds: [{ IdentityId: string, ErrorCode: string }] },
    ),
    UnlinkIdentity: operation({ IdentityId: required, Logins: required(logins), LoginsToRemove: required([string]) }, none, unsigned),

    // Credentials and tokens
    GetCredentialsForIdentity: operation(
      { IdentityId: required, Logins: logins, CustomRoleTyx: string },
      {
        IdentityId: string,
        Credentials: { AccessKeyId: string, SecretKey: secret, SessionToken: secret, Expiration: timestamp },
      },
      unsigned,
    ),
    GetOpenIdToken: operation({ IdentityId: required, Logins: logins }, { IdentityId: string, Token: openIdToken }, unsigned),

    // Identities that the developer's own login vouches for
    GetOpenIdTokenForDeveloperIdentity: operation(
      {
        IdentityPoolId: required,
        IdentityId: string,
        Logins: required(logins),
        PrincipalTags: principalTags,
        TokenDuration: long,
      },
      { IdentityId: string, Token: openIdToken },
    ),
    LookupDeveloperIdentity: operation(
      { IdentityPoolId: required, IdentityId: string, DeveloperUserIdentifier: string, MaxResults: integer, NextToken: string },
      { IdentityId: string, DeveloperUserIdentifierList: [string], NextToken: string },
    ),
    MergeDeveloperIdentities: operation(
      { SourceUserIdentifier: required, DestinationUserIdentifier: required, DeveloperProviderName: required, IdentityPoolId: required },
      { IdentityId: string },
    ),
    UnlinkDeveloperIdentity: operation({
      IdentityId: required,
      IdentityPoolId: required,
      DeveloperProviderName: required,
      DeveloperUserIdentifier: required,
    }),

    // Roles
    GetIdentityPoolRoles: operation({ IdentityPoolId: required }, { IdentityPoolId: string, Roles: roles, RoleMappings: roleMappings }),
    SetIdentityPoolRoles: operation({ IdentityPoolId: required, Roles: required(roles), RoleMappings: roleMappings }),

    // Tags of the sessions that identities get
    GetPrincipalTagAttributeMap: operation({ IdentityPoolId: required, IdentityProviderName: required }, { ...principalTagMap }),
    SetPrincipalTagAttributeMap: operation(
      { ...principalTagMap, IdentityPoolId: required, IdentityProviderName: required },
      { ...principalTagMap },
    ),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

/**
 * The token keeps the name NextToken in request and answer, and IdentityPools is the output member
 * that holds each page's items.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListIdentityPools: 'IdentityPools' });
