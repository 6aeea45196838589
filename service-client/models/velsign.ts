/*
 * Describes four operations of a sign-on portal as data: address, input, output and the setting
 * `unsigned` that goes with each. The constants at the top are input members shared between
 * operations, so a change to one changes each operation that names it.
 */
import { get, header, integer, long, none, paging, post, query, required, secret, service, string } from '../definition/notation.ts';

/**
 * Put into the inputs by shorthand, so the name of the constant is also the name of the member:
 * renaming it renames what callers pass.
 */
const accessToken = required(header('x-qel-sso_bearer_token', secret));
const accountId = required(query('account_id'));
const page = { nextToken: query('next_token'), maxResults: query('max_result', integer) };

/** The access token stands in for a signature. */
const unsigned = { authtype: 'none' };

/** The portal that gives a signed-on user their accounts, and the credentials of their roles. */
export const model = service(
  {
    apiVersion: '2019-06-10',
    endpointPrefix: 'portal.velsign',
    signingName: 'brennvelsign',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Velsign',
    serviceFullName: 'BRENN Velsign Single Sign-On',
    serviceAbbreviation: 'Velsign',
    uid: 'velsign-2019-06-10',
  },
  {
    ListAccounts: get(
      '/assignment/accounts',
      { ...page, accessToken },
      { nextToken: string, accountList: [{ accountId: string, accountName: string, emailAddress: string }] },
      unsigned,
    ),
    ListAccountRoles: get(
      '/assignment/roles',
      { ...page, accessToken, accountId },
      { nextToken: string, roleList: [{ roleName: string, accountId: string }] },
      unsigned,
    ),
    GetRoleCredentials: get(
      '/federation/credentials',
      { roleName: required(query('role_name')), accountId, accessToken },
      { roleCredentials: { accessKeyId: string, secretAccessKey: secret, sessionToken: secret, expiration: long } },
      unsigned,
    ),
    Logout: post('/logout', { accessToken }, none, unsigned),
  },
);

/**
 * Works with member names, not with those in the address: the limit is `maxResults`, though it
 * travels as `max_result`.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListAccountRoles: 'roleList', ListAccounts: 'accountList' });
