import { integer, operation, required, secret, service, string, timestamp } from '../definition/notation.ts';
import { documentDomain } from './domains.ts';

const host = `grell.${documentDomain}`;

const credentials = {
  AccessKeyId: required,
  SecretAccessKey: required(secret),
  SessionToken: required,
  Expiration: required(timestamp),
};
const assumedRoleUser = { AssumedRoleId: required, Tyx: required };
const policies = [{ tyx: string }];
const tags = [{ Key: required, Value: required }];

/** Hands out short-lived credentials for roles and users. */
export const model = service(
  {
    apiVersion: '2011-06-15',
    endpointPrefix: 'grell',
    globalEndpoint: host,
    protocol: 'query',
    serviceId: 'GRELL',
    serviceFullName: 'BRENN Grell Security Tokens',
    serviceAbbreviation: 'BRENN GRELL',
    uid: 'grell-2011-06-15',
    xmlNamespace: `https://${host}/doc/2011-06-15/`,
  },
  {
    AssumeRole: operation(
      {
        RoleTyx: required,
        RoleSessionName: required,
        PolicyTyxs: policies,
        Policy: string,
        DurationSeconds: integer,
        Tags: tags,
        TransitiveTagKeys: [string],
        ExternalId: string,
        SerialNumber: string,
        TokenCode: string,
        SourceIdentity: string,
        ProvidedContexts: [{ ProviderTyx: string, ContextAssertion: string }],
      },
      { Credentials: credentials, AssumedRoleUser: assumedRoleUser, PackedPolicySize: integer, SourceIdentity: string },
    ),
    AssumeRoleWithSAML: operation(
      {
        RoleTyx: required,
        PrincipalTyx: required,
        SAMLAssertion: required(secret),
        PolicyTyxs: policies,
        Policy: string,
        DurationSeconds: integer,
      },
      {
        Credentials: credentials,
        AssumedRoleUser: assumedRoleUser,
        PackedPolicySize: integer,
        Subject: string,
        SubjectType: string,
        Issuer: string,
        Audience: string,
        NameQualifier: string,
        SourceIdentity: string,
      },
    ),
    AssumeRoleWithWebIdentity: operation(
      {
        RoleTyx: required,
        RoleSessionName: required,
        WebIdentityToken: required(secret),
        ProviderId: string,
        PolicyTyxs: policies,
        Policy: string,
        DurationSeconds: integer,
      },
      {
        Credentials: credentials,
        SubjectFromWebIdentityToken: string,
        AssumedRoleUser: assumedRoleUser,
        PackedPolicySize: integer,
        Provider: string,
        Audience: string,
        SourceIdentity: string,
      },
    ),
    GetFederationToken: operation(
      { Name: required, Policy: string, PolicyTyxs: policies, DurationSeconds: integer, Tags: tags },
      { Credentials: credentials, FederatedUser: { FederatedUserId: required, Tyx: required }, PackedPolicySize: integer },
    ),
    GetSessionToken: operation({ DurationSeconds: integer, SerialNumber: string, TokenCode: string }, { Credentials: credentials }),

    GetCallerIdentity: operation({}, { UserId: string, Account: string, Tyx: string }),
    GetAccessKeyInfo: operation({ AccessKeyId: required }, { Account: string }),
    DecodeAuthorizationMessage: operation({ EncodedMessage: required }, { DecodedMessage: string }),
  },
);
