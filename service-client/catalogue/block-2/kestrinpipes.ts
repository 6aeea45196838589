import { boolean, integer, map, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

const pipelineId = { pipelineId: required };
const tags = [{ key: required, value: required }];

const fields = [{ key: required, stringValue: string, refValue: string }];
const pipelineObject = { id: required, name: required, fields: required(fields) };
const pipelineObjects = [pipelineObject];
const parameterObjects = [{ id: required, attributes: required([{ key: required, stringValue: required }]) }];
const parameterValues = [{ id: required, stringValue: required }];

const definition = { ...pipelineId, pipelineObjects: required(pipelineObjects), parameterObjects, parameterValues };
const validation = {
  validationErrors: [{ id: string, errors: [string] }],
  validationWarnings: [{ id: string, warnings: [string] }],
  errored: required(boolean),
};

/** Pipelines that move and process data on a schedule, and the tasks that runners take from them. */
export const model = service(
  {
    apiVersion: '2012-10-29',
    endpointPrefix: 'kestrinpipes',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'KestrinPipes',
    serviceId: 'Kestrin Pipes',
    serviceFullName: 'BRENN Kestrin Pipes',
    uid: 'kestrinpipes-2012-10-29',
  },
  {
    // Pipelines
    CreatePipeline: operation({ name: required, uniqueId: required, description: string, tags }, { pipelineId: required }),
    DescribePipelines: operation(
      { pipelineIds: required([string]) },
      {
        pipelineDescriptionList: [{ pipelineId: required, name: required, fields: required(fields), description: string, tags }],
      },
    ),
    ListPipelines: operation(
      { marker: string },
      { pipelineIdList: required([{ id: string, name: string }]), marker: string, hasMoreResults: boolean },
    ),
    ActivatePipeline: operation({ ...pipelineId, parameterValues, startTimestamp: timestamp }, {}),
    DeactivatePipeline: operation({ ...pipelineId, cancelActive: boolean }, {}),
    DeletePipeline: operation({ ...pipelineId }),
    AddTags: operation({ ...pipelineId, tags: required(tags) }, {}),
    RemoveTags: operation({ ...pipelineId, tagKeys: required([string]) }, {}),

    // Definitions
    PutPipelineDefinition: operation({ ...definition }, { ...validation }),
    ValidatePipelineDefinition: operation({ ...definition }, { ...validation }),
    GetPipelineDefinition: operation({ ...pipelineId, version: string }, { pipelineObjects, parameterObjects, parameterValues }),

    // Objects
    DescribeObjects: operation(
      { ...pipelineId, objectIds: required([string]), evaluateExpressions: boolean, marker: string },
      { pipelineObjects: required(pipelineObjects), marker: string, hasMoreResults: boolean },
    ),
    QueryObjects: operation(
      {
        ...pipelineId,
        query: { selectors: [{ fieldName: string, operator: { type: string, values: [string] } }] },
        sphere: required,
        marker: string,
        limit: integer,
      },
      { ids: [string], marker: string, hasMoreResults: boolean },
    ),
    EvaluateExpression: operation({ ...pipelineId, objectId: required, expression: required }, { evaluatedExpression: required }),
    SetStatus: operation({ ...pipelineId, objectIds: required([string]), status: required }),

    // Task runners
    PollForTask: operation(
      { workerGroup: required, hostname: string, instanceIdentity: { document: string, signature: string } },
      { taskObject: { taskId: string, pipelineId: string, attemptId: string, objects: map(pipelineObject) } },
    ),
    ReportTaskProgress: operation({ taskId: required, fields }, { canceled: required(boolean) }),
    ReportTaskRunnerHeartbeat: operation(
      { taskrunnerId: required, workerGroup: string, hostname: string },
      { terminate: required(boolean) },
    ),
    SetTaskStatus: operation(
      { taskId: required, taskStatus: required, errorId: string, errorMessage: string, errorStackTrace: string },
      {},
    ),
  },
);

export const pages = {
  DescribePipelines: { result_key: 'pipelineDescriptionList' },
  ...paging({ token: 'marker', more: 'hasMoreResults' }, { DescribeObjects: 'pipelineObjects', ListPipelines: 'pipelineIdList' }),
  ...paging({ token: 'marker', limit: 'limit', more: 'hasMoreResults' }, { QueryObjects: 'ids' }),
};
