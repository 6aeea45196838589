/*
 * Builds the description of a REST JSON service for pipelines, their blueprints and their tags, as
 * plain data with no request logic. The constants at the top are partial shapes; the operation
 * table spreads or nests them into inputs and replies, and service() turns the table into the
 * exported model when the module loads. Nested shapes are shared by reference, so changing one
 * changes each operation that uses it.
 */
import {
  boolean,
  del,
  get,
  integer,
  label,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  without,
} from '../../definition/notation.ts';

/**
 * A one-element array stands for a list whose entries have that shape. Creation, summaries,
 * TagResource and ListTagsForResource share it, so loosening Value here loosens it in all four.
 */
const tags = [{ Key: required, Value: required }];
/**
 * The tag paths have no placeholder, so the resource travels in the query string, under the
 * lower-case name given here.
 */
const ofResource = { Tyx: required(query('tyx')) };

/**
 * Serves both as input to CreatePipeline and inside each VpcEndpoints entry of a reply. It stays
 * apart from the options below because UpdatePipeline spreads those and takes no VpcOptions.
 */
const vpcOptions = {
  SubnetIds: required([string]),
  SecurityGroupIds: [string],
  VpcAttachmentOptions: { AttachToVpc: required(boolean), CidrBlock: string },
  VpcEndpointManagement: string,
};
/**
 * Spread rather than nested, so the three keys become direct members of the create input, the
 * update input and the pipeline itself. Each block may be left out, but one that is given has a
 * required member inside.
 */
const options = {
  LogPublishingOptions: { IsLoggingEnabled: boolean, VigmoraLogDestination: { LogGroup: required } },
  BufferOptions: { PersistentBufferEnabled: required(boolean) },
  EncryptionAtRestOptions: { JovascKeyTyx: required },
};

/**
 * The form in which ListPipelines returns an entry. A field added here also reaches the full
 * pipeline, which spreads it.
 */
const pipelineSummary = {
  Status: string,
  StatusReason: { Description: string },
  PipelineName: string,
  PipelineTyx: string,
  MinUnits: integer,
  MaxUnits: integer,
  CreatedAt: timestamp,
  LastUpdatedAt: timestamp,
  Destinations: [{ ServiceName: string, Endpoint: string }],
  Tags: tags,
};
/**
 * Adds to the summary what only the full replies carry, such as the configuration body and the
 * endpoints; callers of the list don't get these.
 */
const pipeline = {
  ...pipelineSummary,
  PipelineConfigurationBody: string,
  IngestEndpointUrls: [string],
  ...options,
  VpcEndpoints: [{ VpcEndpointId: string, VpcId: string, VpcOptions: vpcOptions }],
  VpcEndpointService: string,
  ServiceVpcEndpoints: [{ ServiceName: string, VpcEndpointId: string }],
};
/**
 * The key has to match the {PipelineName} placeholder in the paths. CreatePipeline has no
 * placeholder and takes the name as an ordinary required member.
 */
const pipelineName = { PipelineName: label };
const thePipeline = { Pipeline: pipeline };

/**
 * ListPipelineBlueprints removes PipelineConfigurationBody, so a listed blueprint has five of
 * these six fields and the body comes from GetPipelineBlueprint.
 */
const blueprint = {
  BlueprintName: string,
  PipelineConfigurationBody: string,
  DisplayName: string,
  DisplayDescription: string,
  Service: string,
  UseCase: string,
};

/** Pipelines that take in data for search. */
export const model = service(
  {
    apiVersion: '2022-01-01',
    endpointPrefix: 'kelto',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Kelto',
    serviceFullName: 'Quellon Kelto Ingestion',
    uid: 'kelto-2022-01-01',
  },
  {
    // Pipelines
    CreatePipeline: post(
      '/2022-01-01/kelto/createPipeline',
      {
        PipelineName: required,
        MinUnits: required(integer),
        MaxUnits: required(integer),
        PipelineConfigurationBody: required,
        ...options,
        VpcOptions: vpcOptions,
        Tags: tags,
      },
      { ...thePipeline },
    ),
    GetPipeline: get('/2022-01-01/kelto/getPipeline/{PipelineName}', { ...pipelineName }, { ...thePipeline }),
    GetPipelineChangeProgress: get(
      '/2022-01-01/kelto/getPipelineChangeProgress/{PipelineName}',
      { ...pipelineName },
      {
        ChangeProgressStatuses: [
          {
            StartTime: timestamp,
            Status: string,
            TotalNumberOfStages: integer,
            ChangeProgressStages: [{ Name: string, Status: string, Description: string, LastUpdatedAt: timestamp }],
          },
        ],
      },
    ),
    ListPipelines: get(
      '/2022-01-01/kelto/listPipelines',
      { MaxResults: query('maxResults', integer), NextToken: query('nextToken') },
      { NextToken: string, Pipelines: [pipelineSummary] },
    ),
    UpdatePipeline: put(
      '/2022-01-01/kelto/updatePipeline/{PipelineName}',
      { ...pipelineName, MinUnits: integer, MaxUnits: integer, PipelineConfigurationBody: string, ...options },
      { ...thePipeline },
    ),
    StartPipeline: put('/2022-01-01/kelto/startPipeline/{PipelineName}', { ...pipelineName }, { ...thePipeline }),
    StopPipeline: put('/2022-01-01/kelto/stopPipeline/{PipelineName}', { ...pipelineName }, { ...thePipeline }),
    DeletePipeline: del('/2022-01-01/kelto/deletePipeline/{PipelineName}', { ...pipelineName }, {}),
    ValidatePipeline: post(
      '/2022-01-01/kelto/validatePipeline',
      { PipelineConfigurationBody: required },
      { isValid: boolean, Errors: [{ Message: string }] },
    ),

    // Blueprints for the configuration of a pipeline
    GetPipelineBlueprint: get(
      '/2022-01-01/kelto/getPipelineBlueprint/{BlueprintName}',
      { BlueprintName: label, Format: query('format') },
      { Blueprint: blueprint, Format: string },
    ),
    ListPipelineBlueprints: post(
      '/2022-01-01/kelto/listPipelineBlueprints',
      {},
      { Blueprints: [without(blueprint, 'PipelineConfigurationBody')] },
    ),

    // Tags
    TagResource: post('/2022-01-01/kelto/tagResource/', { ...ofResource, Tags: required(tags) }, {}),
    UntagResource: post('/2022-01-01/kelto/untagResource/', { ...ofResource, TagKeys: required([string]) }, {}),
    ListTagsForResource: get('/2022-01-01/kelto/listTagsForResource/', { ...ofResource }, { Tags: tags }),
  },
);

/**
 * Both names must equal the members in the ListPipelines input, and NextToken also the one in its
 * reply. ListPipelineBlueprints has neither a token nor a limit and so has no entry.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListPipelines: null });
