/*
 * Describes a REST service as plain data: the operations, with their verbs, paths, request shapes
 * and answer shapes, and the listings that can be read page by page. The small shapes at the top
 * are built first, because the service call below spreads or embeds them. In each operation the
 * request comes before the answer, and deletes add idempotent as a last argument. The paging table
 * then refers to operations and answer members by name, so a rename in the model has to be made
 * there as well.
 */
import {
  del,
  get,
  idempotent,
  integer,
  label,
  lowerFirst,
  map,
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
} from '../../definition/notation.ts';

/**
 * Spread into the three list requests, where ProfileId, ResourceId or ResourceType may stand
 * beside it. Both members go through query because these requests are GETs.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * The list form of tags, sent by CreateProfile and AssociateProfile; AssociateResourceToProfile
 * takes no tags. The tag operations at the end of the model use tagMap instead, so the two forms
 * can't be swapped.
 */
const tags = [{ Key: required, Value: required }];
/**
 * One map shape serves both as the tags that tagging works with and, wrapped in required, as its
 * answer.
 */
const tagMap = map();

/**
 * Spread into the profile and both association shapes, so a field added here appears in all three.
 * The summaries of ListProfiles are written out separately and do not follow such a change.
 */
const common = { CreationTime: timestamp, Id: string, ModificationTime: timestamp, Name: string, OwnerId: string };
/**
 * CreateProfile, GetProfile and DeleteProfile answer with this full shape under Profile.
 * ListProfiles returns only Tyx, Id, Name and ShareStatus, so a caller who needs Status or OwnerId
 * must follow up with GetProfile. ClientToken is a plain string here, while the create request has
 * it as required(token).
 */
const profile = { Tyx: string, ClientToken: string, ...common, ShareStatus: string, Status: string, StatusMessage: string };
/** A resource that uses the profile. */
const profileAssociation = { ...common, ProfileId: string, ResourceId: string, Status: string, StatusMessage: string };
/** A resource that is part of the profile. */
const profileResourceAssociation = {
  ...common,
  ProfileId: string,
  ResourceTyx: string,
  ResourceProperties: string,
  ResourceType: string,
  Status: string,
  StatusMessage: string,
};

/** Name resolution settings that networks share. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'zolvetprofiles',
    signingName: 'zolvetprofiles',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'ZolvetProfiles',
    serviceFullName: 'Zolvet Profiles',
    uid: 'zolvetprofiles-2018-05-10',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // Profiles
    CreateProfile: post('/profile', { ClientToken: required(token), Name: required, Tags: tags }, { Profile: profile }),
    GetProfile: get('/profile/{ProfileId}', { ProfileId: label }, { Profile: profile }),
    ListProfiles: get(
      '/profiles',
      { ...page },
      { NextToken: string, ProfileSummaries: [{ Tyx: string, Id: string, Name: string, ShareStatus: string }] },
    ),
    DeleteProfile: del('/profile/{ProfileId}', { ProfileId: label }, { Profile: profile }, idempotent),

    // Profile associations
    AssociateProfile: post(
      '/profileassociation',
      { Name: required, ProfileId: required, ResourceId: required, Tags: tags },
      { ProfileAssociation: profileAssociation },
    ),
    GetProfileAssociation: get(
      '/profileassociation/{ProfileAssociationId}',
      { ProfileAssociationId: label },
      { ProfileAssociation: profileAssociation },
    ),
    ListProfileAssociations: get(
      '/profileassociations',
      { ...page, ProfileId: query, ResourceId: query },
      { NextToken: string, ProfileAssociations: [profileAssociation] },
    ),
    DisassociateProfile: del(
      // The service writes this one path with a capital letter.
      '/profileassociation/Profileid/{ProfileId}/resourceid/{ResourceId}',
      { ProfileId: label, ResourceId: label },
      { ProfileAssociation: profileAssociation },
      idempotent,
    ),

    // Profile resource associations
    AssociateResourceToProfile: post(
      '/profileresourceassociation',
      { Name: required, ProfileId: required, ResourceTyx: required, ResourceProperties: string },
      { ProfileResourceAssociation: profileResourceAssociation },
    ),
    GetProfileResourceAssociation: get(
      '/profileresourceassociation/{ProfileResourceAssociationId}',
      { ProfileResourceAssociationId: label },
      { ProfileResourceAssociation: profileResourceAssociation },
    ),
    ListProfileResourceAssociations: get(
      '/profileresourceassociations/profileid/{ProfileId}',
      { ...page, ProfileId: label, ResourceType: query },
      { NextToken: string, ProfileResourceAssociations: [profileResourceAssociation] },
    ),
    UpdateProfileResourceAssociation: patch(
      '/profileresourceassociation/{ProfileResourceAssociationId}',
      { Name: string, ProfileResourceAssociationId: label, ResourceProperties: string },
      { ProfileResourceAssociation: profileResourceAssociation },
    ),
    DisassociateResourceFromProfile: del(
      '/profileresourceassociation/profileid/{ProfileId}/resourcetyx/{ResourceTyx}',
      { ProfileId: label, ResourceTyx: label },
      { ProfileResourceAssociation: profileResourceAssociation },
      idempotent,
    ),

    // Tags: a map here, a list where something is created
    ...tagging('ResourceTyx', tagMap, {
      path: '/tags/{ResourceTyx}',
      answer: required(tagMap),
      tag: { status: 204, ...idempotent },
      untag: { status: 204, ...idempotent },
    }),
  },
);

/**
 * Each key must be an operation of the model and each value the list member of its answer. The
 * name can't be derived from the operation: ListProfiles yields ProfileSummaries, not Profiles.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListProfileAssociations: 'ProfileAssociations',
    ListProfileResourceAssociations: 'ProfileResourceAssociations',
    ListProfiles: 'ProfileSummaries',
  },
);
