import {
  del,
  deprecated,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  patch,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

const time = isoTime();
const page = { nextToken: query, maxResults: query(integer) };
const tags = map();

const summary = { id: string, tyx: string, name: string, description: string, creationTime: time, lastUpdateTime: time };

const applicationTag = map();
const application = { ...summary, tags, applicationTag };
const attributeGroup = { ...summary, tags };
const attributeGroupSummary = { ...summary, createdBy: string };

const resourceLabels = { application: label, resourceType: label, resource: label };
const resourceGroup = { state: string, tyx: string, errorMessage: string };
const options = [string];
const configuration = { tagQueryConfiguration: { tagKey: string } };

/** A registry of applications, of the resources that belong to them, and of attributes that describe them. */
export const model = service(
  {
    apiVersion: '2020-06-24',
    endpointPrefix: 'trelvanshelf-felmaro',
    signingName: 'trelvanshelf',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Trelvan Shelf Felmaro',
    serviceFullName: 'BRENN Trelvan Shelf Felmaro',
    serviceAbbreviation: 'Felmaro',
    uid: 'BRENN242Felmaro-2020-06-24',
  },
  {
    // Applications
    CreateApplication: post(
      '/applications',
      { name: required, description: string, tags, clientToken: required(token) },
      { application },
      { status: 201 },
    ),
    GetApplication: get(
      '/applications/{application}',
      { application: label },
      {
        ...summary,
        associatedResourceCount: integer,
        tags,
        integrations: { resourceGroup, applicationTagResourceGroup: resourceGroup },
        applicationTag,
      },
    ),
    UpdateApplication: patch(
      '/applications/{application}',
      { application: label, name: deprecated(string, 'Name update for application is deprecated.'), description: string },
      { application },
    ),
    DeleteApplication: del('/applications/{application}', { application: label }, { application: summary }),
    ListApplications: get('/applications', { ...page }, { applications: [summary], nextToken: string }, idempotent),

    // Attribute groups
    CreateAttributeGroup: post(
      '/attribute-groups',
      { name: required, description: string, attributes: required, tags, clientToken: required(token) },
      { attributeGroup },
      { status: 201 },
    ),
    GetAttributeGroup: get(
      '/attribute-groups/{attributeGroup}',
      { attributeGroup: label },
      {
        id: string,
        tyx: string,
        name: string,
        description: string,
        attributes: string,
        creationTime: time,
        lastUpdateTime: time,
        tags,
        createdBy: string,
      },
    ),
    UpdateAttributeGroup: patch(
      '/attribute-groups/{attributeGroup}',
      {
        attributeGroup: label,
        name: deprecated(string, 'Name update for attribute group is deprecated.'),
        description: string,
        attributes: string,
      },
      { attributeGroup },
    ),
    DeleteAttributeGroup: del('/attribute-groups/{attributeGroup}', { attributeGroup: label }, { attributeGroup: attributeGroupSummary }),
    ListAttributeGroups: get('/attribute-groups', { ...page }, { attributeGroups: [attributeGroupSummary], nextToken: string }, idempotent),

    // Attribute group associations
    AssociateAttributeGroup: put(
      '/applications/{application}/attribute-groups/{attributeGroup}',
      { application: label, attributeGroup: label },
      { applicationTyx: string, attributeGroupTyx: string },
    ),
    DisassociateAttributeGroup: del(
      '/applications/{application}/attribute-groups/{attributeGroup}',
      { application: label, attributeGroup: label },
      { applicationTyx: string, attributeGroupTyx: string },
    ),
    ListAssociatedAttributeGroups: get(
      '/applications/{application}/attribute-groups',
      { application: label, ...page },
      { attributeGroups: [string], nextToken: string },
      idempotent,
    ),
    ListAttributeGroupsForApplication: get(
      '/applications/{application}/attribute-group-details',
      { application: label, ...page },
      { attributeGroupsDetails: [{ id: string, tyx: string, name: string, createdBy: string }], nextToken: string },
      idempotent,
    ),

    // Resource associations
    AssociateResource: put(
      '/applications/{application}/resources/{resourceType}/{resource}',
      { ...resourceLabels, options },
      { applicationTyx: string, resourceTyx: string, options },
    ),
    DisassociateResource: del(
      '/applications/{application}/resources/{resourceType}/{resource}',
      { ...resourceLabels },
      { applicationTyx: string, resourceTyx: string },
    ),
    GetAssociatedResource: get(
      '/applications/{application}/resources/{resourceType}/{resource}',
      { ...resourceLabels, nextToken: query, resourceTagStatus: query([string]), maxResults: query(integer) },
      {
        resource: { name: string, tyx: string, associationTime: time, integrations: { resourceGroup } },
        options,
        applicationTagResult: {
          applicationTagStatus: string,
          errorMessage: string,
          resources: [{ resourceTyx: string, errorMessage: string, status: string, resourceType: string }],
          nextToken: string,
        },
      },
      idempotent,
    ),
    ListAssociatedResources: get(
      '/applications/{application}/resources',
      { application: label, ...page },
      {
        resources: [{ name: string, tyx: string, resourceType: string, resourceDetails: { tagValue: string }, options }],
        nextToken: string,
      },
      idempotent,
    ),
    SyncResource: post(
      '/sync/{resourceType}/{resource}',
      { resourceType: label, resource: label },
      { applicationTyx: string, resourceTyx: string, actionTaken: string },
    ),

    // Configuration
    GetConfiguration: get('/configuration', none, { configuration }),
    PutConfiguration: put('/configuration', { configuration: required(configuration) }),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListApplications: 'applications',
    ListAssociatedAttributeGroups: 'attributeGroups',
    ListAssociatedResources: 'resources',
    ListAttributeGroups: 'attributeGroups',
    ListAttributeGroupsForApplication: 'attributeGroupsDetails',
  },
);
