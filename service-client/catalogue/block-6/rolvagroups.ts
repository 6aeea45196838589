/*
 * Describes a REST-JSON service that keeps groups of resources, as data that a client can be built
 * from. Shape fragments come first, since the model reads them while the module loads; the
 * operations then combine them into requests and answers. Several answers carry an older and a
 * newer member side by side, with the older marked deprecated and its message naming the
 * replacement. The paging table at the end refers to operations and members by name, so a rename
 * in the model must be repeated there.
 */
import {
  deprecated,
  get,
  integer,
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
} from '../../definition/notation.ts';

/**
 * The same map shape is used when tags are sent and when they are answered; only the Tag request
 * wraps it in required.
 */
const tags = map();
/**
 * Untag sends this list as Keys and gets a list of the same shape back under the same name.
 */
const tagKeys = [string];

/**
 * Two ways to name a group, spread into the requests that still accept the older one. Neither is
 * marked required, so the shape accepts a request with both or with none. GroupResources,
 * UngroupResources and the configuration operations take Group alone and do not use this fragment.
 */
const groupName = { GroupName: deprecated(string, 'This field is deprecated, use Group instead.'), Group: string };
/**
 * Answered whole by the create, get, update and delete operations, and as the entries of the
 * deprecated Groups list. ListGroups also offers GroupIdentifiers, which has no Description.
 */
const group = { GroupTyx: required, Name: required, Description: string };
/**
 * Type and Query go together: once a query is given, both must be there. CreateGroup may omit the
 * query altogether, while UpdateGroupQuery and SearchResources demand it.
 */
const resourceQuery = { Type: required, Query: required };
/**
 * Ties a query to the name of its group, for the two group query operations. Here the name is
 * GroupName without a deprecation; the deprecated mark belongs to the request member only.
 */
const groupQuery = { GroupName: required, ResourceQuery: required(resourceQuery) };
/**
 * A list of typed entries, each with optional parameters. A parameter must have a Name but may
 * come without Values, so code reading an answer has to allow for a missing list.
 */
const configuration = [{ Type: required, Parameters: [{ Name: required, Values: [string] }] }];
/**
 * Holds the same shape twice, as the configuration and as a proposed one, with a status and a
 * failure reason. PutGroupConfiguration declares status 202 and an empty answer, so its result has
 * to be looked up with GetGroupConfiguration.
 */
const groupConfiguration = { Configuration: configuration, ProposedConfiguration: configuration, Status: string, FailureReason: string };

/**
 * Shared by the two requests that change membership and by the Succeeded list of their answer, so
 * what was sent can be compared directly with what succeeded.
 */
const resourceTyxs = [string];
/**
 * One call can end differently for different resources. With three sent, one may stand in
 * Succeeded, one in Failed with its error and one in Pending; an answer without an exception
 * therefore does not mean that the whole list went through. Succeeded holds plain strings, the
 * other two hold objects.
 */
const outcome = {
  Succeeded: resourceTyxs,
  Failed: [{ ResourceTyx: string, ErrorMessage: string, ErrorCode: string }],
  Pending: [{ ResourceTyx: string }],
};
/**
 * Kept apart from the list below because ListGroupResources also nests it as Identifier, next to a
 * Status that the flat list cannot carry.
 */
const identifier = { ResourceTyx: string, ResourceType: string };
/**
 * The flat form is the only list SearchResources answers, but in ListGroupResources it is the
 * deprecated twin of Resources.
 */
const resourceIdentifiers = [identifier];
/**
 * Errors of the query arrive inside the answer, next to the resources, so a caller should look
 * here before taking a short or empty list as complete.
 */
const queryErrors = [{ ErrorCode: string, Message: string }];

/**
 * The desired status and the actual status are separate members. An update sends only the desired
 * one and gets all three back, so the two can be compared.
 */
const accountSettings = {
  GroupLifecycleEventsDesiredStatus: string,
  GroupLifecycleEventsStatus: string,
  GroupLifecycleEventsStatusMessage: string,
};

/** Gathers resources into groups, by hand or by what a query finds. */
export const model = service(
  {
    apiVersion: '2017-11-27',
    endpointPrefix: 'rolva-groups',
    signingName: 'rolva-groups',
    protocol: 'rest-json',
    serviceId: 'Rolva Groups',
    serviceFullName: 'BRENN Rolva Groups',
    serviceAbbreviation: 'Rolva Groups',
    uid: 'rolva-groups-2017-11-27',
  },
  {
    // Groups
    CreateGroup: post(
      '/groups',
      { Name: required, Description: string, ResourceQuery: resourceQuery, Tags: tags, Configuration: configuration },
      { Group: group, ResourceQuery: resourceQuery, Tags: tags, GroupConfiguration: groupConfiguration },
    ),
    GetGroup: post('/get-group', { ...groupName }, { Group: group }),
    UpdateGroup: post('/update-group', { ...groupName, Description: string }, { Group: group }),
    DeleteGroup: post('/delete-group', { ...groupName }, { Group: group }),
    ListGroups: post(
      '/groups-list',
      {
        Filters: [{ Name: required, Values: required([string]) }],
        MaxResults: query('maxResults', integer),
        NextToken: query('nextToken'),
      },
      {
        GroupIdentifiers: [{ GroupName: string, GroupTyx: string }],
        Groups: deprecated([group], 'This field is deprecated, use GroupIdentifiers instead.'),
        NextToken: string,
      },
    ),

    // Group queries
    GetGroupQuery: post('/get-group-query', { ...groupName }, { GroupQuery: groupQuery }),
    UpdateGroupQuery: post('/update-group-query', { ...groupName, ResourceQuery: required(resourceQuery) }, { GroupQuery: groupQuery }),

    // Group configuration
    GetGroupConfiguration: post('/get-group-configuration', { Group: string }, { GroupConfiguration: groupConfiguration }),
    PutGroupConfiguration: post('/put-group-configuration', { Group: string, Configuration: configuration }, {}, { status: 202 }),

    // Group resources and search
    GroupResources: post('/group-resources', { Group: required, ResourceTyxs: required(resourceTyxs) }, { ...outcome }),
    UngroupResources: post('/ungroup-resources', { Group: required, ResourceTyxs: required(resourceTyxs) }, { ...outcome }),
    ListGroupResources: post(
      '/list-group-resources',
      { ...groupName, Filters: [{ Name: required, Values: required([string]) }], MaxResults: integer, NextToken: string },
      {
        Resources: [{ Identifier: identifier, Status: { Name: string } }],
        ResourceIdentifiers: deprecated(resourceIdentifiers, 'This field is deprecated, use Resources instead.'),
        NextToken: string,
        QueryErrors: queryErrors,
      },
    ),
    SearchResources: post(
      '/resources/search',
      { ResourceQuery: required(resourceQuery), MaxResults: integer, NextToken: string },
      { ResourceIdentifiers: resourceIdentifiers, NextToken: string, QueryErrors: queryErrors },
    ),

    // Tags
    GetTags: get('/resources/{Tyx}/tags', { Tyx: label }, { Tyx: string, Tags: tags }),
    Tag: put('/resources/{Tyx}/tags', { Tyx: label, Tags: required(tags) }, { Tyx: string, Tags: tags }),
    Untag: patch('/resources/{Tyx}/tags', { Tyx: label, Keys: required(tagKeys) }, { Tyx: string, Keys: tagKeys }),

    // Account settings
    GetAccountSettings: post('/get-account-settings', none, { AccountSettings: accountSettings }),
    UpdateAccountSettings: post(
      '/update-account-settings',
      { GroupLifecycleEventsDesiredStatus: string },
      { AccountSettings: accountSettings },
    ),
  },
);

/**
 * ListGroupResources names two lists because its answer carries the same page in an old and a new
 * form. ListGroups names only GroupIdentifiers and leaves out the deprecated Groups. Its
 * MaxResults and NextToken travel in the query string as maxResults and nextToken, but this table
 * uses the member names.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListGroupResources: ['ResourceIdentifiers', 'Resources'], ListGroups: 'GroupIdentifiers', SearchResources: 'ResourceIdentifiers' },
);
