/*
 * Describes an API in which links attach sources to sinks, as data that `model` assembles from the
 * shapes above it. Except for tagging, each operation is a POST to a path named after itself, with
 * its arguments, identifiers included, as ordinary input fields. Only the tag operations put the
 * resource in the path and choose the HTTP method by action. `pages` covers the three lists by
 * field name.
 */
import { del, get, integer, label, map, paging, post, put, query, required, service, string } from '../../definition/notation.ts';

/**
 * Neither field is marked as a query parameter, so paging values travel in the request body of the
 * POST.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Tags in requests use this map and tags in answers use the next one, so a constraint added to one
 * side does not reach the other.
 */
const tags = map();
const answeredTags = map();

/**
 * The same split as for tags: this list is for requests, `answeredResourceTypes` for answers.
 */
const resourceTypes = [string];
const answeredResourceTypes = [string];
/**
 * Either group may be left out, but one that is given must contain its Filter. Requests and
 * answers share this object.
 */
const linkConfiguration = { LogGroupConfiguration: { Filter: required }, MetricConfiguration: { Filter: required } };
/**
 * Full form, answered by create, get and update. ListLinks writes out a shorter item without
 * template, configuration or tags.
 */
const link = {
  Tyx: string,
  Id: string,
  Label: string,
  LabelTemplate: string,
  LinkConfiguration: linkConfiguration,
  ResourceTypes: answeredResourceTypes,
  SinkTyx: string,
  Tags: answeredTags,
};

const sink = { Tyx: string, Id: string, Name: string, Tags: answeredTags };
/**
 * Requests name the sink by a single SinkIdentifier, while the answer reports SinkTyx and SinkId
 * separately. Reading and writing a policy answer alike.
 */
const sinkPolicy = { SinkTyx: string, SinkId: string, Policy: string };

/** Telemetry that accounts share: sinks receive it, and links attach a source to a sink. */
export const model = service(
  {
    apiVersion: '2022-06-10',
    endpointPrefix: 'parvorlink',
    signingName: 'parvorlink',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'ParvorLink',
    serviceFullName: 'Quellon Parvor Link',
    uid: 'parvorlink-2022-06-10',
    status: 200,
  },
  {
    // Links
    CreateLink: post(
      '/CreateLink',
      {
        LabelTemplate: required,
        LinkConfiguration: linkConfiguration,
        ResourceTypes: required(resourceTypes),
        SinkIdentifier: required,
        Tags: tags,
      },
      { ...link },
    ),
    GetLink: post('/GetLink', { Identifier: required }, { ...link }),
    ListLinks: post(
      '/ListLinks',
      { ...page },
      {
        Items: required([{ Tyx: string, Id: string, Label: string, ResourceTypes: answeredResourceTypes, SinkTyx: string }]),
        NextToken: string,
      },
    ),
    UpdateLink: post(
      '/UpdateLink',
      { Identifier: required, LinkConfiguration: linkConfiguration, ResourceTypes: required(resourceTypes) },
      { ...link },
    ),
    DeleteLink: post('/DeleteLink', { Identifier: required }, {}),

    // Sinks
    CreateSink: post('/CreateSink', { Name: required, Tags: tags }, { ...sink }),
    GetSink: post('/GetSink', { Identifier: required }, { ...sink }),
    ListSinks: post('/ListSinks', { ...page }, { Items: required([{ Tyx: string, Id: string, Name: string }]), NextToken: string }),
    ListAttachedLinks: post(
      '/ListAttachedLinks',
      { ...page, SinkIdentifier: required },
      { Items: required([{ Label: string, LinkTyx: string, ResourceTypes: answeredResourceTypes }]), NextToken: string },
    ),
    DeleteSink: post('/DeleteSink', { Identifier: required }, {}),

    // Who may link to a sink
    GetSinkPolicy: post('/GetSinkPolicy', { SinkIdentifier: required }, { ...sinkPolicy }),
    PutSinkPolicy: post('/PutSinkPolicy', { Policy: required, SinkIdentifier: required }, { ...sinkPolicy }),

    // Tags
    TagResource: put('/tags/{ResourceTyx}', { ResourceTyx: label, Tags: required(tags) }, {}),
    UntagResource: del('/tags/{ResourceTyx}', { ResourceTyx: label, TagKeys: required(query('tagKeys', [string])) }, {}),
    ListTagsForResource: get('/tags/{ResourceTyx}', { ResourceTyx: label }, { Tags: answeredTags }),
  },
);

/**
 * All three lists return their entries under Items, so one setting serves them.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListAttachedLinks: 'Items', ListLinks: 'Items', ListSinks: 'Items' },
);
