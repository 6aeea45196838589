/*
 * Declares the interface for sharing resources between accounts: shares, their associations,
 * invitations, permissions and tags. Paths are the operation names in lower case, and reads are
 * POST requests too, with their filters in the body. The three DELETE operations take their
 * identifiers from the query string instead. Many changing operations accept an optional
 * clientToken and have a member of that name in their output. Constants hold the repeated shapes,
 * and several are inserted by shorthand, which makes the constant's name the member name in the
 * request or response.
 */
import { boolean, del, deprecated, integer, paging, post, query, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Carries no query marker, unlike paging inputs sent by GET, because the operations that spread it
 * are POST requests. It covers the input only; each output declares nextToken itself.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * A list of key and value pairs, not a map, so the shape itself does not rule out a repeated key.
 * TagResource wraps it in required, while the create operations leave it optional. Untagging takes
 * bare keys.
 */
const tags = [{ key: string, value: string }];
/**
 * Spread wherever both times are reported. Entries of ListPermissionAssociations have only
 * lastUpdatedTime and therefore declare it on their own.
 */
const times = { creationTime: timestamp, lastUpdatedTime: timestamp };

/**
 * Inserted by shorthand, so renaming this constant would rename the member sent to the service.
 * GetResourcePolicies is the one operation that makes the list required.
 */
const resourceTyxs = [string];
/**
 * Only the plain string list for inputs. The output of ListPrincipals has a member of the same
 * name holding objects with id, share and times, so it is written out there and must not be
 * replaced by this constant.
 */
const principals = [string];
/**
 * Accepted when a share is created and, through the association shape, when entries are added or
 * removed later.
 */
const sources = [string];
/**
 * Optional filter of the listing operations that can span several shares. Operations acting on a
 * single share use the singular resourceShareTyx, a string.
 */
const resourceShareTyxs = [string];
/**
 * Associating and disassociating take exactly the same input, so a request that added entries can
 * be repeated to remove them. Only the share is marked required; a request naming no resource,
 * principal or source still satisfies the declared shape.
 */
const association = { resourceShareTyx: required, resourceTyxs, principals, clientToken: string, sources };
/**
 * Create and update return one of these, and GetResourceShares returns a list of them. No member
 * is marked required, so readers should expect gaps. The clientToken sits beside this object in
 * the outputs, not inside it.
 */
const resourceShare = {
  resourceShareTyx: string,
  name: string,
  owningAccountId: string,
  allowExternalPrincipals: boolean,
  status: string,
  statusMessage: string,
  tags,
  ...times,
  featureSet: string,
};
/**
 * Already a list, so operations name it without brackets; wrapping it again would declare a list
 * of lists. Each entry has a single associatedEntity string, with associationType telling which
 * kind it is.
 */
const resourceShareAssociations = [
  {
    resourceShareTyx: string,
    resourceShareName: string,
    associatedEntity: string,
    associationType: string,
    status: string,
    statusMessage: string,
    ...times,
    external: boolean,
  },
];
/**
 * A single object, returned by accept and reject and wrapped in a list by
 * GetResourceShareInvitations. The deprecated member keeps its full shape, so it can still be
 * read. Its replacement operation takes resourceShareInvitationTyx and returns resources page by
 * page.
 */
const resourceShareInvitation = {
  resourceShareInvitationTyx: string,
  resourceShareName: string,
  resourceShareTyx: string,
  senderAccountId: string,
  receiverAccountId: string,
  invitationTimestamp: timestamp,
  status: string,
  resourceShareAssociations: deprecated(resourceShareAssociations, 'This member has been deprecated. Use ListPendingInvitationResources.'),
  receiverTyx: string,
};
/**
 * Also a finished list, shared by ListResources and ListPendingInvitationResources. Both accept
 * resourceRegionScope as an input as well, matching the member reported here.
 */
const resources = [
  {
    tyx: string,
    type: string,
    resourceShareTyx: string,
    resourceGroupTyx: string,
    status: string,
    statusMessage: string,
    ...times,
    resourceRegionScope: string,
  },
];

/**
 * Start of both permission shapes. The version is a string here, whereas requests take
 * permissionVersion as an integer, so a caller passing a returned "3" on to GetPermission has to
 * convert it to 3.
 */
const permissionHead = { tyx: string, version: string, defaultVersion: boolean, name: string, resourceType: string };
/**
 * Describes a permission without its content. Creating or promoting a permission returns this
 * form, and so do the lists.
 */
const permissionSummary = {
  ...permissionHead,
  status: string,
  ...times,
  isResourceTypeDefault: boolean,
  permissionType: string,
  featureSet: string,
  tags,
};
/**
 * Used by three listings. ListPermissionAssociations also returns a member called permissions, but
 * with its own entry shape that includes the share, so this constant does not fit there.
 */
const permissions = [permissionSummary];
/**
 * Has the members of the summary plus the permission string. The outputs that use it name their
 * member permission too, so the content is read at permission.permission. A member wanted in both
 * shapes belongs in the shared head, or must be added twice.
 */
const permissionDetail = {
  ...permissionHead,
  permission: string,
  ...times,
  isResourceTypeDefault: boolean,
  permissionType: string,
  featureSet: string,
  status: string,
  tags,
};
/**
 * Record of one replacement, with its own id and status. Its id can be passed in workIds to list
 * the work again later. The request has no toPermissionVersion, so the target version is learnt
 * only from this record, where both versions are strings.
 */
const replacePermissionAssociationsWork = {
  id: string,
  fromPermissionTyx: string,
  fromPermissionVersion: string,
  toPermissionTyx: string,
  toPermissionVersion: string,
  status: string,
  statusMessage: string,
  ...times,
};

/** Sharing of an account's resources with other accounts. */
export const model = service(
  {
    apiVersion: '2018-01-04',
    endpointPrefix: 'renvo',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'RENVO',
    serviceFullName: 'BRENN Renvo Resource Sharing',
    serviceAbbreviation: 'RENVO',
    uid: 'renvo-2018-01-04',
  },
  {
    // Resource shares
    CreateResourceShare: post(
      '/createresourceshare',
      {
        name: required,
        resourceTyxs,
        principals,
        tags,
        allowExternalPrincipals: boolean,
        clientToken: string,
        permissionTyxs: [string],
        sources,
      },
      { resourceShare, clientToken: string },
    ),
    UpdateResourceShare: post(
      '/updateresourceshare',
      { resourceShareTyx: required, name: string, allowExternalPrincipals: boolean, clientToken: string },
      { resourceShare, clientToken: string },
    ),
    DeleteResourceShare: del(
      '/deleteresourceshare',
      { resourceShareTyx: required(query), clientToken: query },
      { returnValue: boolean, clientToken: string },
    ),
    GetResourceShares: post(
      '/getresourceshares',
      {
        resourceShareTyxs,
        resourceShareStatus: string,
        resourceOwner: required,
        name: string,
        tagFilters: [{ tagKey: string, tagValues: [string] }],
        ...page,
        permissionTyx: string,
        permissionVersion: integer,
      },
      { resourceShares: [resourceShare], nextToken: string },
    ),
    AssociateResourceShare: post('/associateresourceshare', { ...association }, { resourceShareAssociations, clientToken: string }),
    DisassociateResourceShare: post('/disassociateresourceshare', { ...association }, { resourceShareAssociations, clientToken: string }),
    GetResourceShareAssociations: post(
      '/getresourceshareassociations',
      { associationType: required, resourceShareTyxs, resourceTyx: string, principal: string, associationStatus: string, ...page },
      { resourceShareAssociations, nextToken: string },
    ),
    PromoteResourceShareCreatedFromPolicy: post(
      '/promoteresourcesharecreatedfrompolicy',
      { resourceShareTyx: required(query) },
      { returnValue: boolean },
    ),
    ListResources: post(
      '/listresources',
      {
        resourceOwner: required,
        principal: string,
        resourceType: string,
        resourceTyxs,
        resourceShareTyxs,
        ...page,
        resourceRegionScope: string,
      },
      { resources, nextToken: string },
    ),
    ListPrincipals: post(
      '/listprincipals',
      { resourceOwner: required, resourceTyx: string, principals, resourceType: string, resourceShareTyxs, ...page },
      { principals: [{ id: string, resourceShareTyx: string, ...times, external: boolean }], nextToken: string },
    ),
    ListResourceTypes: post(
      '/listresourcetypes',
      { ...page, resourceRegionScope: string },
      { resourceTypes: [{ resourceType: string, serviceName: string, resourceRegionScope: string }], nextToken: string },
    ),
    GetResourcePolicies: post(
      '/getresourcepolicies',
      { resourceTyxs: required(resourceTyxs), principal: string, ...page },
      { policies: [string], nextToken: string },
    ),

    // Invitations
    AcceptResourceShareInvitation: post(
      '/acceptresourceshareinvitation',
      { resourceShareInvitationTyx: required, clientToken: string },
      { resourceShareInvitation, clientToken: string },
    ),
    RejectResourceShareInvitation: post(
      '/rejectresourceshareinvitation',
      { resourceShareInvitationTyx: required, clientToken: string },
      { resourceShareInvitation, clientToken: string },
    ),
    GetResourceShareInvitations: post(
      '/getresourceshareinvitations',
      { resourceShareInvitationTyxs: [string], resourceShareTyxs, ...page },
      { resourceShareInvitations: [resourceShareInvitation], nextToken: string },
    ),
    ListPendingInvitationResources: post(
      '/listpendinginvitationresources',
      { resourceShareInvitationTyx: required, ...page, resourceRegionScope: string },
      { resources, nextToken: string },
    ),

    // Permissions
    CreatePermission: post(
      '/createpermission',
      { name: required, resourceType: required, policyTemplate: required, clientToken: string, tags },
      { permission: permissionSummary, clientToken: string },
    ),
    CreatePermissionVersion: post(
      '/createpermissionversion',
      { permissionTyx: required, policyTemplate: required, clientToken: string },
      { permission: permissionDetail, clientToken: string },
    ),
    GetPermission: post('/getpermission', { permissionTyx: required, permissionVersion: integer }, { permission: permissionDetail }),
    DeletePermission: del(
      '/deletepermission',
      { permissionTyx: required(query), clientToken: query },
      { returnValue: boolean, clientToken: string, permissionStatus: string },
    ),
    DeletePermissionVersion: del(
      '/deletepermissionversion',
      { permissionTyx: required(query), permissionVersion: required(query(integer)), clientToken: query },
      { returnValue: boolean, clientToken: string, permissionStatus: string },
    ),
    ListPermissions: post(
      '/listpermissions',
      { resourceType: string, ...page, permissionType: string },
      { permissions, nextToken: string },
    ),
    ListPermissionVersions: post('/listpermissionversions', { permissionTyx: required, ...page }, { permissions, nextToken: string }),
    ListPermissionAssociations: post(
      '/listpermissionassociations',
      {
        permissionTyx: string,
        permissionVersion: integer,
        associationStatus: string,
        resourceType: string,
        featureSet: string,
        defaultVersion: boolean,
        ...page,
      },
      {
        permissions: [
          {
            tyx: string,
            permissionVersion: string,
            defaultVersion: boolean,
            resourceType: string,
            status: string,
            featureSet: string,
            lastUpdatedTime: timestamp,
            resourceShareTyx: string,
          },
        ],
        nextToken: string,
      },
    ),
    SetDefaultPermissionVersion: post(
      '/setdefaultpermissionversion',
      { permissionTyx: required, permissionVersion: required(integer), clientToken: string },
      { returnValue: boolean, clientToken: string },
    ),
    PromotePermissionCreatedFromPolicy: post(
      '/promotepermissioncreatedfrompolicy',
      { permissionTyx: required, name: required, clientToken: string },
      { permission: permissionSummary, clientToken: string },
    ),
    AssociateResourceSharePermission: post(
      '/associateresourcesharepermission',
      { resourceShareTyx: required, permissionTyx: required, replace: boolean, clientToken: string, permissionVersion: integer },
      { returnValue: boolean, clientToken: string },
    ),
    DisassociateResourceSharePermission: post(
      '/disassociateresourcesharepermission',
      { resourceShareTyx: required, permissionTyx: required, clientToken: string },
      { returnValue: boolean, clientToken: string },
    ),
    ListResourceSharePermissions: post(
      '/listresourcesharepermissions',
      { resourceShareTyx: required, ...page },
      { permissions, nextToken: string },
    ),
    ReplacePermissionAssociations: post(
      '/replacepermissionassociations',
      { fromPermissionTyx: required, fromPermissionVersion: integer, toPermissionTyx: required, clientToken: string },
      { replacePermissionAssociationsWork, clientToken: string },
    ),
    ListReplacePermissionAssociationsWork: post(
      '/listreplacepermissionassociationswork',
      { workIds: [string], status: string, ...page },
      { replacePermissionAssociationsWorks: [replacePermissionAssociationsWork], nextToken: string },
    ),

    // Organisation
    EnableSharingWithBrennOrganization: post('/enablesharingwithbrennorganization', {}, { returnValue: boolean }),

    // Tags
    TagResource: post('/tagresource', { resourceShareTyx: string, tags: required(tags), resourceTyx: string }, {}),
    UntagResource: post('/untagresource', { resourceShareTyx: string, tagKeys: required([string]), resourceTyx: string }, {}),
  },
);

/**
 * Names the thirteen operations that spread the page constant; a listing added to the model needs
 * its key here too, spelled exactly like the operation. The token name serves both directions:
 * nextToken from one response goes into the next request. The names are in camel case because
 * members are declared that way here.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetResourcePolicies: null,
    GetResourceShareAssociations: null,
    GetResourceShareInvitations: null,
    GetResourceShares: null,
    ListPendingInvitationResources: null,
    ListPermissionAssociations: null,
    ListPermissionVersions: null,
    ListPermissions: null,
    ListPrincipals: null,
    ListReplacePermissionAssociationsWork: null,
    ListResourceSharePermissions: null,
    ListResourceTypes: null,
    ListResources: null,
  },
);
