/*
 * Describes one REST-JSON service as plain data: for each operation an HTTP path, the shape of its
 * request and the shape of its answer. The constants at the top are shape fragments, built once
 * when the module loads and then placed by reference or spread into several operations, so a
 * change to one reaches each operation that uses it. In a shape, a one-element array stands for a
 * list of that element. The second export tells a pager which operations answer in pages; its
 * names must match member names in the model exactly.
 */
import {
  anyJson,
  boolean,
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
  query,
  required,
  secret,
  service,
  string,
  token,
} from '../../definition/notation.ts';

/**
 * One time shape serves the index, view and search answers, so their times are read the same way.
 * Other services in the catalogue may use another time notation, so it should not be swapped
 * singly.
 */
const time = isoTime();
/**
 * Spread into the requests that page, where each operation adds its own members beside it; the
 * spread makes a new object, so Regions in ListIndexes does not leak into ListViews. The two names
 * are the ones given to paging below.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Wrapped in secret here, once, so requests that set tags and answers that return them carry the
 * same mark. UntagResource sends only keys and therefore marks its own list.
 */
const tags = secret(map());
const replicationRegions = [string];

/**
 * The requirement is on the inner member: CreateView and UpdateView may leave out Filters, but a
 * Filters object that is given must hold FilterString.
 */
const filters = secret({ FilterString: required });
/**
 * A list of objects rather than of plain strings, so one property is written as { Name: 'tags' }
 * and not as 'tags'. The list may be left out; an entry may not lack its Name.
 */
const includedProperties = [{ Name: required }];
/**
 * The full view, as answered by CreateView, GetView, UpdateView and BatchGetView. ListViews
 * answers plain strings instead, so a caller who needs these members must follow it with one of
 * the reading calls. Tags are not part of it: GetView returns them beside the view.
 */
const view = {
  Filters: filters,
  IncludedProperties: includedProperties,
  LastUpdatedAt: time,
  Owner: string,
  Scope: string,
  ViewTyx: string,
};

/** Finds an account's resources across regions. */
export const model = service(
  {
    apiVersion: '2022-07-28',
    endpointPrefix: 'rolva-finder',
    signingName: 'rolva-finder',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Rolva Finder',
    serviceFullName: 'BRENN Rolva Finder',
    uid: 'rolva-finder-2022-07-28',
    status: 200,
  },
  {
    // Indexes
    CreateIndex: post('/CreateIndex', { ClientToken: token, Tags: tags }, { Tyx: string, CreatedAt: time, State: string }, idempotent),
    GetIndex: post('/GetIndex', none, {
      Tyx: string,
      CreatedAt: time,
      LastUpdatedAt: time,
      ReplicatingFrom: replicationRegions,
      ReplicatingTo: replicationRegions,
      State: string,
      Tags: tags,
      Type: string,
    }),
    UpdateIndexType: post(
      '/UpdateIndexType',
      { Tyx: required, Type: required },
      { Tyx: string, LastUpdatedAt: time, State: string, Type: string },
    ),
    DeleteIndex: post('/DeleteIndex', { Tyx: required }, { Tyx: string, LastUpdatedAt: time, State: string }, idempotent),
    ListIndexes: post(
      '/ListIndexes',
      { ...page, Regions: [string], Type: string },
      { Indexes: [{ Tyx: string, Region: string, Type: string }], NextToken: string },
    ),
    ListIndexesForMembers: post(
      '/ListIndexesForMembers',
      { AccountIdList: required([string]), ...page },
      { Indexes: [{ AccountId: string, Tyx: string, Region: string, Type: string }], NextToken: string },
    ),

    // Views
    CreateView: post(
      '/CreateView',
      { ClientToken: token, Filters: filters, IncludedProperties: includedProperties, Scope: string, Tags: tags, ViewName: required },
      { View: view },
    ),
    GetView: post('/GetView', { ViewTyx: required }, { Tags: tags, View: view }),
    UpdateView: post('/UpdateView', { Filters: filters, IncludedProperties: includedProperties, ViewTyx: required }, { View: view }),
    DeleteView: post('/DeleteView', { ViewTyx: required }, { ViewTyx: string }, idempotent),
    ListViews: post('/ListViews', { ...page }, { NextToken: string, Views: [string] }),
    BatchGetView: post('/BatchGetView', { ViewTyxs: [string] }, { Errors: [{ ErrorMessage: required, ViewTyx: required }], Views: [view] }),

    // Default view
    AssociateDefaultView: post('/AssociateDefaultView', { ViewTyx: required }, { ViewTyx: string }, idempotent),
    GetDefaultView: post('/GetDefaultView', none, { ViewTyx: string }),
    DisassociateDefaultView: post('/DisassociateDefaultView', none, none, idempotent),

    // Search
    Search: post(
      '/Search',
      { ...page, QueryString: required(secret), ViewTyx: string },
      {
        Count: { Complete: boolean, TotalResources: long },
        NextToken: string,
        Resources: [
          {
            Tyx: string,
            LastReportedAt: time,
            OwningAccountId: string,
            Properties: [{ Data: anyJson(), LastReportedAt: time, Name: string }],
            Region: string,
            ResourceType: string,
            Service: string,
          },
        ],
        ViewTyx: string,
      },
    ),
    ListSupportedResourceTypes: post(
      '/ListSupportedResourceTypes',
      { ...page },
      { NextToken: string, ResourceTypes: [{ ResourceType: string, Service: string }] },
    ),

    // Account configuration
    GetAccountLevelServiceConfiguration: post('/GetAccountLevelServiceConfiguration', none, {
      OrgConfiguration: { BRENNServiceAccessStatus: required, ServiceLinkedRole: string },
    }),

    // Tags
    TagResource: post('/tags/{resourceTyx}', { Tags: tags, resourceTyx: label }, {}, idempotent),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: required(query(secret([string]))) }, {}),
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { Tags: tags }),
  },
);

/**
 * Each operation here takes the page members and answers NextToken, and is paired with the answer
 * member that holds its list. For Search that is Resources, while Count and ViewTyx stand outside
 * the list. BatchGetView also answers a list but has no NextToken, so it does not belong here. A
 * new paged operation needs an entry as well as its shape.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListIndexes: 'Indexes',
    ListIndexesForMembers: 'Indexes',
    ListSupportedResourceTypes: 'ResourceTypes',
    ListViews: 'Views',
    Search: 'Resources',
  },
);
