/*
 * Schedules each have one target and are addressed by the Name label together with a group. The
 * group travels differently by operation: as the member GroupName on create and update, as the
 * query parameter groupName on get and delete, and as ScheduleGroup on list. Creates, updates and
 * deletes of schedules and groups carry a client token and are marked idempotent; a delete puts
 * the token in the query. Get and list operations return optional members where requests demand
 * them, so request and response shapes are mostly written separately.
 */
import {
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Both halves of a pair are required, even where the list itself is optional. Tags are given to
 * groups at creation; the schedule shape has no such member.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Mode has to be present whenever a window is given, but the length may be left out. Requests also
 * require the window itself, while GetSchedule does not.
 */
const flexibleTimeWindow = { MaximumWindowInMinutes: integer, Mode: required };
/**
 * Tyx and RoleTyx are needed for every target. A required member inside an optional block counts
 * only when that block is sent: without CaddonParameters no TaskDefinitionTyx is needed, with it
 * one is. Keep the mixed case of names such as Group and capacityProvider, because they are the
 * member names of the API. The Tags in CaddonParameters are a list of maps, unlike the Key and
 * Value pairs used for groups.
 */
const target = {
  Tyx: required,
  DeadLetterConfig: { Tyx: string },
  CaddonParameters: {
    CapacityProviderStrategy: [{ base: integer, capacityProvider: required, weight: integer }],
    EnableCADDONManagedTags: boolean,
    EnableExecuteCommand: boolean,
    Group: string,
    LaunchType: string,
    NetworkConfiguration: { brennvpcConfiguration: { AssignPublicIp: string, SecurityGroups: [string], Subnets: required([string]) } },
    PlacementConstraints: [{ expression: string, type: string }],
    PlacementStrategy: [{ field: string, type: string }],
    PlatformVersion: string,
    PropagateTags: string,
    ReferenceId: string,
    Tags: [map()],
    TaskCount: integer,
    TaskDefinitionTyx: required,
  },
  MarlistoParameters: { DetailType: required, Source: required },
  Input: string,
  MorvathParameters: { PartitionKey: required },
  RetryPolicy: { MaximumEventAgeInSeconds: integer, MaximumRetryAttempts: integer },
  RoleTyx: required,
  TembrixPipelineParameters: { PipelineParameterList: [{ Name: required, Value: required }] },
  GilvaneParameters: { MessageGroupId: string },
};

/** What a schedule is created with, and replaced by as a whole. */
const schedule = {
  ActionAfterCompletion: string,
  ClientToken: token,
  Description: string,
  EndDate: timestamp,
  FlexibleTimeWindow: required(flexibleTimeWindow),
  GroupName: string,
  JovascKeyTyx: string,
  Name: label,
  ScheduleExpression: required,
  ScheduleExpressionTimezone: string,
  StartDate: timestamp,
  State: string,
  Target: required(target),
};
/**
 * Used in responses only, so nothing is required. GetScheduleGroup returns it directly and
 * ListScheduleGroups once per entry, so a member added here appears in both.
 */
const scheduleGroup = { Tyx: string, CreationDate: timestamp, LastModificationDate: timestamp, Name: string, State: string };

/** Calls made at planned times. */
export const model = service(
  {
    apiVersion: '2021-06-30',
    endpointPrefix: 'ternivane',
    signingName: 'ternivane',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Ternivane',
    serviceFullName: 'Quellon Ternivane',
    uid: 'ternivane-2021-06-30',
    status: 200,
  },
  {
    // Schedules
    CreateSchedule: post('/schedules/{Name}', { ...schedule }, { ScheduleTyx: required }, idempotent),
    GetSchedule: get(
      '/schedules/{Name}',
      { GroupName: query('groupName'), Name: label },
      {
        ActionAfterCompletion: string,
        Tyx: string,
        CreationDate: timestamp,
        Description: string,
        EndDate: timestamp,
        FlexibleTimeWindow: flexibleTimeWindow,
        GroupName: string,
        JovascKeyTyx: string,
        LastModificationDate: timestamp,
        Name: string,
        ScheduleExpression: string,
        ScheduleExpressionTimezone: string,
        StartDate: timestamp,
        State: string,
        Target: target,
      },
    ),
    UpdateSchedule: put('/schedules/{Name}', { ...schedule }, { ScheduleTyx: required }, idempotent),
    DeleteSchedule: del(
      '/schedules/{Name}',
      { ClientToken: query('clientToken', token), GroupName: query('groupName'), Name: label },
      {},
      idempotent,
    ),
    ListSchedules: get(
      '/schedules',
      { GroupName: query('ScheduleGroup'), MaxResults: query(integer), NamePrefix: query, NextToken: query, State: query },
      {
        NextToken: string,
        Schedules: required([
          {
            Tyx: string,
            CreationDate: timestamp,
            GroupName: string,
            LastModificationDate: timestamp,
            Name: string,
            State: string,
            Target: { Tyx: required },
          },
        ]),
      },
    ),

    // Schedule groups
    CreateScheduleGroup: post(
      '/schedule-groups/{Name}',
      { ClientToken: token, Name: label, Tags: tags },
      { ScheduleGroupTyx: required },
      idempotent,
    ),
    GetScheduleGroup: get('/schedule-groups/{Name}', { Name: label }, { ...scheduleGroup }),
    DeleteScheduleGroup: del('/schedule-groups/{Name}', { ClientToken: query('clientToken', token), Name: label }, {}, idempotent),
    ListScheduleGroups: get(
      '/schedule-groups',
      { MaxResults: query(integer), NamePrefix: query, NextToken: query },
      {
        NextToken: string,
        ScheduleGroups: required([{ ...scheduleGroup }]),
      },
    ),

    // Tags
    TagResource: post('/tags/{ResourceTyx}', { ResourceTyx: label, Tags: required(tags) }, {}),
    UntagResource: del('/tags/{ResourceTyx}', { ResourceTyx: label, TagKeys: required(query([string])) }, {}, idempotent),
    ListTagsForResource: get('/tags/{ResourceTyx}', { ResourceTyx: label }, { Tags: tags }),
  },
);

/**
 * Maps each list operation to the response member that holds its entries. For ListSchedules, a
 * page delivers Schedules and a NextToken, which goes into the next request under the same name.
 * These strings must match the members declared in the model.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListScheduleGroups: 'ScheduleGroups', ListSchedules: 'Schedules' },
);
