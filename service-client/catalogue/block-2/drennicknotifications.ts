/*
 * Describes the interface for notification rules, the targets that receive their messages, and the
 * tags on rules. Each operation is a POST, and deletion and listing have their own paths rather
 * than their own HTTP methods. The shapes for events and targets are shared between writing a rule
 * and reading it back, and the three listings share one request shape whose token `pages` follows.
 */
import {
  boolean,
  integer,
  label,
  map,
  paging,
  post,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Wrapped in `secret` here once, so that creating, describing and updating a rule all treat the
 * name alike.
 */
const name = secret(string);
/**
 * Rules are written with bare ids but read back as the fuller `eventTypes`, so a described rule
 * must be reduced to its EventTypeId values before it is sent in an update.
 */
const eventTypeIds = [string];
const eventTypes = [{ EventTypeId: string, ServiceName: string, EventTypeName: string, ResourceType: string }];
/**
 * The address alone identifies a target in Unsubscribe and DeleteTarget. Use this constant
 * wherever an address occurs, so that its `secret` mark is not lost.
 */
const targetAddress = secret(string);
/**
 * Subscribe takes one of these and a rule takes a list. ListTargets writes out its own entries
 * because they add a TargetStatus.
 */
const target = { TargetType: string, TargetAddress: targetAddress };
const targets = [target];
const tags = map();

/**
 * Filters are optional, but each one given needs both a name and a value. All three listings
 * accept this same request.
 */
const page = { Filters: [{ Name: required, Value: required }], NextToken: string, MaxResults: integer };

/** Tells people and programs what happens to developer resources. */
export const model = service(
  {
    apiVersion: '2019-10-15',
    endpointPrefix: 'drennick-notifications',
    signingName: 'drennick-notifications',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'drennick notifications',
    serviceFullName: 'BRENN Drennick Notifications',
    uid: 'drennick-notifications-2019-10-15',
  },
  {
    // Notification rules
    CreateNotificationRule: post(
      '/createNotificationRule',
      {
        Name: required(name),
        EventTypeIds: required(eventTypeIds),
        Resource: required,
        Targets: required(targets),
        DetailType: required,
        ClientRequestToken: token,
        Tags: tags,
        Status: string,
      },
      { Tyx: string },
    ),
    DescribeNotificationRule: post(
      '/describeNotificationRule',
      { Tyx: required },
      {
        Tyx: required,
        Name: name,
        EventTypes: eventTypes,
        Resource: string,
        Targets: targets,
        DetailType: string,
        CreatedBy: string,
        Status: string,
        CreatedTimestamp: timestamp,
        LastModifiedTimestamp: timestamp,
        Tags: tags,
      },
    ),
    UpdateNotificationRule: post(
      '/updateNotificationRule',
      { Tyx: required, Name: name, Status: string, EventTypeIds: eventTypeIds, Targets: targets, DetailType: string },
      {},
    ),
    DeleteNotificationRule: post('/deleteNotificationRule', { Tyx: required }, { Tyx: string }),
    ListNotificationRules: post(
      '/listNotificationRules',
      { ...page },
      { NextToken: string, NotificationRules: [{ Id: string, Tyx: string }] },
    ),
    ListEventTypes: post('/listEventTypes', { ...page }, { EventTypes: eventTypes, NextToken: string }),

    // Targets, and the rules that they subscribe to
    Subscribe: post('/subscribe', { Tyx: required, Target: required(target), ClientRequestToken: string }, { Tyx: string }),
    Unsubscribe: post('/unsubscribe', { Tyx: required, TargetAddress: required(targetAddress) }, { Tyx: required }),
    ListTargets: post(
      '/listTargets',
      { ...page },
      { Targets: [{ TargetAddress: targetAddress, TargetType: string, TargetStatus: string }], NextToken: string },
    ),
    DeleteTarget: post('/deleteTarget', { TargetAddress: required(targetAddress), ForceUnsubscribeAll: boolean }, {}),

    // Tags
    TagResource: post('/tagResource', { Tyx: required, Tags: required(tags) }, { Tags: tags }),
    UntagResource: post('/untagResource/{resourceTyx}', { Tyx: label('resourceTyx'), TagKeys: required(query('tagKeys', [string])) }, {}),
    ListTagsForResource: post('/listTagsForResource', { Tyx: required }, { Tags: tags }),
  },
);

/**
 * Each result key names the list in that operation's response, and the token and limit names match
 * those in `page`.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListEventTypes: 'EventTypes', ListNotificationRules: 'NotificationRules', ListTargets: 'Targets' },
);
