/*
 * Declares the operations of a service that manages billing exports, their executions and the
 * tables they draw on. One large export shape is accepted by the create and update calls and
 * returned when an export or an execution is read, so these four stay in step. Status and time
 * members live in separate fragments that appear in outputs only. `pages` then names the list
 * member for three of the list calls, matching `model` by operation name.
 */
import { anyJson, idempotent, integer, isoTime, map, operation, paging, required, service, string } from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
const time = isoTime();
/**
 * A list of key and value pairs in which both parts are required. Untagging takes bare key strings
 * instead of these pairs.
 */
const resourceTags = [{ Key: required, Value: required }];

/**
 * Properties of one table. `GetTable` takes and returns this map, while `ListTables` describes the
 * properties as a list with default and valid values.
 */
const tableProperties = map();
/**
 * `ExportTyx` is optional because the same shape serves creation, whose answer is what supplies
 * it; an update sends it as a required member beside the export. `TableConfigurations` is a map of
 * maps, as in `{ T: { P: v } }`, with one property map under each outer key. The `required` marks
 * inside also apply where the shape is an output.
 */
const exported = {
  DataQuery: required({ TableConfigurations: map(tableProperties) }),
  Description: string,
  DestinationConfigurations: required({
    LODIXDestination: required({
      LODIXBucket: required,
      LODIXOutputConfigurations: required({
        Compression: required,
        Format: required,
        OutputType: required,
        Overwrite: required(anyJson()),
      }),
      LODIXPrefix: required,
      LODIXRegion: required,
    }),
  }),
  ExportTyx: string,
  Name: required,
  RefreshCadence: required(anyJson()),
};
/**
 * Differs from `executionStatus` in one member: an export has `LastRefreshedAt`, since it goes on
 * being refreshed, where a single execution has `CompletedAt`.
 */
const exportStatus = { CreatedAt: time, LastRefreshedAt: time, LastUpdatedAt: time };
const executionStatus = { CompletedAt: time, CreatedAt: time, LastUpdatedAt: time };

/** Billing data, exported to object storage again and again. */
export const model = service(
  {
    apiVersion: '2023-11-26',
    endpointPrefix: 'bix-billing-extracts',
    signingName: 'bix-billing-extracts',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNBIXBillingExtracts',
    serviceId: 'BIX Billing Extracts',
    serviceFullName: 'BRENN BIX Billing Extracts',
    uid: 'bix-billing-extracts-2023-11-26',
    order: 'sorted',
    inPart: true,
  },
  {
    // Exports
    CreateExport: operation({ Export: required(exported), ResourceTags: resourceTags }, { ExportTyx: string }),
    GetExport: operation({ ExportTyx: required }, { Export: exported, ExportStatus: exportStatus }),
    ListExports: operation({ ...page }, { Exports: [{ ExportStatus: exportStatus, ExportTyx: string }], NextToken: string }),
    UpdateExport: operation({ Export: required(exported), ExportTyx: required }, { ExportTyx: string }),
    DeleteExport: operation({ ExportTyx: required }, { ExportTyx: string }, idempotent),

    // Executions
    GetExecution: operation(
      { ExecutionId: required, ExportTyx: required },
      { ExecutionId: string, ExecutionStatus: executionStatus, Export: exported },
    ),
    ListExecutions: operation(
      { ExportTyx: required, ...page },
      { Executions: [{ ExecutionId: string, ExecutionStatus: executionStatus }], NextToken: string },
    ),

    // Tables
    GetTable: operation(
      { TableName: required, TableProperties: tableProperties },
      { Description: string, Schema: anyJson(), TableName: string, TableProperties: tableProperties },
    ),
    ListTables: operation(
      { ...page },
      {
        Tables: [
          {
            TableName: string,
            TableProperties: [{ DefaultValue: string, Description: string, Name: string, ValidValues: [string] }],
          },
        ],
        NextToken: string,
      },
    ),

    // Tags
    TagResource: operation({ ResourceTyx: required, ResourceTags: required(resourceTags) }, {}),
    UntagResource: operation({ ResourceTyx: required, ResourceTagKeys: required([string]) }, {}),
    ListTagsForResource: operation({ ResourceTyx: required, ...page }, { ResourceTags: resourceTags, NextToken: string }),
  },
);

/**
 * Each value must name the list in that operation's output, so `ListExports` gives `Exports`. The
 * token and limit names repeat the members of `page`, and all must be renamed together.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListExecutions: 'Executions', ListExports: 'Exports', ListTables: 'Tables' },
);
