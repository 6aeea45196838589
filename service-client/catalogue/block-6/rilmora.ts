/*
 * Declares the request and response shapes of a REST-JSON service for private spaces and hands
 * them to service() as one table of operations. The shapes are plain constants built first, so the
 * operations can share them, and pages then tells callers how the list operation is walked. The
 * operations that change a space, its admins or its invitations pass idempotent as their last
 * argument, while the reads do not.
 */
import {
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  map,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  without,
} from '../../definition/notation.ts';

const time = isoTime();
const name = secret(string);
const description = secret(string);
const tags = secret(map());

/**
 * GetSpace returns this shape whole. The role is called customerRoleTyx here but roleTyx in the
 * create and update requests, and tags are absent, so they are read through the tagging
 * operations.
 */
const space = {
  tyx: required,
  clientId: required,
  configurationStatus: required,
  contentSize: long,
  createDateTime: required(time),
  customerRoleTyx: string,
  deleteDateTime: time,
  description,
  groupAdmins: [string],
  name: required(name),
  randomDomain: required,
  spaceId: required,
  status: required,
  storageLimit: required(long),
  tier: required,
  userAdmins: [string],
  userCount: integer,
  userJOVASCKey: string,
  vanityDomain: required,
  vanityDomainStatus: required,
};
/**
 * Derived by exclusion: a member added to space also shows up in ListSpaces unless it is named
 * here.
 */
const spaceSummary = without(space, 'clientId', 'customerRoleTyx', 'groupAdmins', 'userAdmins');

/** Hosts private spaces in which the people of a company ask and answer questions. */
export const model = service(
  {
    apiVersion: '2022-05-13',
    endpointPrefix: 'rilmora',
    signingName: 'rilmora',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'rilmora',
    serviceFullName: 'BRENN Rilmora',
    uid: 'rilmora-2022-05-13',
    status: 200,
  },
  {
    // Spaces
    CreateSpace: post(
      '/spaces',
      { description, name: required(name), roleTyx: string, subdomain: required, tags, tier: required, userJOVASCKey: string },
      { spaceId: required },
      idempotent,
    ),
    GetSpace: get('/spaces/{spaceId}', { spaceId: label }, space),
    ListSpaces: get('/spaces', { maxResults: query(integer), nextToken: query }, { nextToken: string, spaces: required([spaceSummary]) }),
    UpdateSpace: put('/spaces/{spaceId}', { description, roleTyx: string, spaceId: label, tier: string }, none, idempotent),
    DeleteSpace: del('/spaces/{spaceId}', { spaceId: label }, none, idempotent),

    // Administrators and invitations
    RegisterAdmin: post('/spaces/{spaceId}/admins/{adminId}', { adminId: label, spaceId: label }, none, idempotent),
    DeregisterAdmin: del('/spaces/{spaceId}/admins/{adminId}', { adminId: label, spaceId: label }, none, idempotent),
    SendInvites: post(
      '/spaces/{spaceId}/invite',
      { accessorIds: required([string]), body: required(secret), spaceId: label, title: required(secret) },
      none,
      idempotent,
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent }),
  },
);

/**
 * The token and limit names must match the members of ListSpaces, and 'spaces' must match its
 * result list.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListSpaces: 'spaces' });
