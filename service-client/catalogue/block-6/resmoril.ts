/*
 * Declares the service as plain data: an operation pairs an HTTP verb and a path with an input
 * shape, an output shape and, where given, a success status. The constants at the top are
 * fragments shared by several operations, so an edit to one reaches the requests and the responses
 * that name it. Path placeholders such as {identifier} are filled from the input member marked
 * with label. The exported paging table refers to operations and members of the model by name, so
 * renames must be made in both places.
 */
import {
  del,
  get,
  integer,
  label,
  lowerFirst,
  paging,
  patch,
  post,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * A one-element array stands for a list of items of that shape. CreateRule takes and returns this
 * list, and the tagging operations share it.
 */
const tags = [{ Key: required, Value: required }];

/**
 * Value and unit are both required within the period, but whether the period itself must be sent
 * is decided where it is used. CreateRule wraps it in required, while UpdateRule leaves it
 * optional.
 */
const retentionPeriod = { RetentionPeriodValue: required(integer), RetentionPeriodUnit: required };
/**
 * Unlike in tags, the value is optional here, so a key can stand alone.
 */
const resourceTags = [{ ResourceTagKey: required, ResourceTagValue: string }];
/**
 * CreateRule may omit the lock, whereas LockRule demands it. Once given, it needs a delay with
 * both value and unit.
 */
const lockConfiguration = { UnlockDelay: required({ UnlockDelayValue: required(integer), UnlockDelayUnit: required }) };
/**
 * Spread into the outputs of GetRule, LockRule and UnlockRule, which then add RuleTyx and, except
 * for LockRule, LockEndTime. CreateRule and UpdateRule spell out their own outputs, so a member
 * added here does not reach them.
 */
const rule = {
  Identifier: string,
  Description: string,
  ResourceType: string,
  RetentionPeriod: retentionPeriod,
  ResourceTags: resourceTags,
  Status: string,
  LockConfiguration: lockConfiguration,
  LockState: string,
};

/** Rules that keep deleted resources for a while. */
export const model = service(
  {
    apiVersion: '2021-06-15',
    endpointPrefix: 'resmoril',
    signingName: 'resmoril',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'resmoril',
    serviceFullName: 'Quellon Resmoril',
    uid: 'resmoril-2021-06-15',
    status: 200,
    wire: { uri: lowerFirst },
  },
  {
    // Rules
    CreateRule: post(
      '/rules',
      {
        RetentionPeriod: required(retentionPeriod),
        Description: string,
        Tags: tags,
        ResourceType: required,
        ResourceTags: resourceTags,
        LockConfiguration: lockConfiguration,
      },
      {
        Identifier: string,
        RetentionPeriod: retentionPeriod,
        Description: string,
        Tags: tags,
        ResourceType: string,
        ResourceTags: resourceTags,
        Status: string,
        LockConfiguration: lockConfiguration,
        LockState: string,
        RuleTyx: string,
      },
      { status: 201 },
    ),
    GetRule: get('/rules/{identifier}', { Identifier: label }, { ...rule, LockEndTime: timestamp, RuleTyx: string }),
    ListRules: post(
      '/list-rules',
      { MaxResults: integer, NextToken: string, ResourceType: required, ResourceTags: resourceTags, LockState: string },
      {
        Rules: [{ Identifier: string, Description: string, RetentionPeriod: retentionPeriod, LockState: string, RuleTyx: string }],
        NextToken: string,
      },
    ),
    UpdateRule: patch(
      '/rules/{identifier}',
      { Identifier: label, RetentionPeriod: retentionPeriod, Description: string, ResourceType: string, ResourceTags: resourceTags },
      {
        Identifier: string,
        RetentionPeriod: retentionPeriod,
        Description: string,
        ResourceType: string,
        ResourceTags: resourceTags,
        Status: string,
        LockState: string,
        LockEndTime: timestamp,
        RuleTyx: string,
      },
    ),
    DeleteRule: del('/rules/{identifier}', { Identifier: label }, {}, { status: 204 }),
    LockRule: patch(
      '/rules/{identifier}/lock',
      { Identifier: label, LockConfiguration: required(lockConfiguration) },
      { ...rule, RuleTyx: string },
    ),
    UnlockRule: patch('/rules/{identifier}/unlock', { Identifier: label }, { ...rule, LockEndTime: timestamp, RuleTyx: string }),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{resourceTyx}', tag: { status: 201 }, untag: { status: 204 } }),
  },
);

/**
 * ListRules is a POST, so its token and limit are ordinary input members. The value 'Rules' names
 * the output list that holds a page's items.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListRules: 'Rules' });
