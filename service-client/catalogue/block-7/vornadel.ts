/*
 * Declares canaries, their runs, groups and tags as a REST service, followed by the paging of
 * seven operations. Members are written with a capital first letter, while placeholders in paths
 * start with a small one; the lowerFirst entries under `wire` bridge the two. Requests and answers
 * mostly have separate shapes, because what is required when sending is optional when reading. The
 * small constants are therefore combined differently for CreateCanary, UpdateCanary and the canary
 * that is returned.
 */
import {
  blob,
  boolean,
  del,
  get,
  integer,
  label,
  long,
  lowerFirst,
  map,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * These names are repeated as the token and limit in paging() at the end, so both places must
 * change together.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Fills `{name}` in a path: with lowerFirst, `Name` becomes `name`. A placeholder written as
 * `{Name}` would no longer match. CreateCanary has no such placeholder and declares Name as
 * required instead.
 */
const name = { Name: label };
/**
 * Follows the same rule as Name: `GroupIdentifier` is matched to `{groupIdentifier}`.
 */
const groupIdentifier = { GroupIdentifier: label };
/**
 * One map descriptor serves canaries, groups and the operations added by tagging().
 */
const tags = map();

/**
 * Handler is required wherever a code object is sent. UpdateCanary may leave out Code entirely,
 * but if it sends Code, Handler must be in it.
 */
const code = { LODIXBucket: string, LODIXKey: string, LODIXVersion: string, ZipFile: blob, Handler: required };
/**
 * For requests only. The returned canary spells out its own Schedule, in which Expression is
 * optional.
 */
const schedule = { Expression: required, DurationInSeconds: long };
/**
 * Kept apart from runConfig because a returned canary shows these settings without
 * EnvironmentVariables.
 */
const runSettings = { TimeoutInSeconds: integer, MemoryInMB: integer, ActiveTracing: boolean };
/**
 * The form used in requests: the three run settings plus the environment variables.
 */
const runConfig = { ...runSettings, EnvironmentVariables: map() };
/**
 * The returned canary adds a VpcId to these two lists; requests name only subnets and security
 * groups.
 */
const vpcConfig = { SubnetIds: [string], SecurityGroupIds: [string] };
const encryption = { EncryptionMode: string, JovascKeyTyx: string };
const artifactConfig = { LODIXEncryption: encryption };
/**
 * Shared by UpdateCanary and the returned canary. The surrounding VisualReference is written
 * twice, since BaseCanaryRunId is required in the update but optional in the answer.
 */
const baseScreenshots = [{ ScreenshotName: required, IgnoreCoordinates: [string] }];

/**
 * The answer of CreateCanary and GetCanary. Its Code holds only a source location and the handler,
 * so the bucket, key or ZipFile that was sent does not come back under those names. Status and
 * Timeline occur only here, as no request sets them.
 */
const canary = {
  Id: string,
  Name: string,
  Code: { SourceLocationTyx: string, Handler: string },
  ArtifactLODIXLocation: string,
  ExecutionRoleTyx: string,
  Schedule: { Expression: string, DurationInSeconds: long },
  RuntimeVersion: string,
  RunConfig: runSettings,
  SuccessRetentionPeriodInDays: integer,
  FailureRetentionPeriodInDays: integer,
  VpcConfig: { VpcId: string, ...vpcConfig },
  Tags: tags,
  ArtifactConfig: { LODIXEncryption: encryption },
  Status: { State: string, StateReason: string, StateReasonCode: string },
  Timeline: { Created: timestamp, LastModified: timestamp, LastStarted: timestamp, LastStopped: timestamp },
  EngineTyx: string,
  VisualReference: { BaseScreenshots: baseScreenshots, BaseCanaryRunId: string },
};

/**
 * Spread into the answers of ListGroups and ListAssociatedGroups, so both return groups in one
 * form together with the token for the next page.
 */
const groups = { Groups: [{ Id: string, Name: string, Tyx: string }], NextToken: string };

/** Canaries: scripts that check web pages and interfaces on a schedule. */
export const model = service(
  {
    apiVersion: '2017-10-11',
    endpointPrefix: 'vornadel',
    signingName: 'vornadel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'vornadel',
    serviceFullName: 'Vornadel',
    serviceAbbreviation: 'Vornadel',
    uid: 'vornadel-2017-10-11',
    wire: { uri: lowerFirst, querystring: lowerFirst },
    inPart: true,
  },
  {
    // Canaries
    CreateCanary: post(
      '/canary',
      {
        Name: required,
        Code: required(code),
        ArtifactLODIXLocation: required,
        ExecutionRoleTyx: required,
        Schedule: required(schedule),
        RuntimeVersion: required,
        RunConfig: runConfig,
        SuccessRetentionPeriodInDays: integer,
        FailureRetentionPeriodInDays: integer,
        VpcConfig: vpcConfig,
        Tags: tags,
        ArtifactConfig: artifactConfig,
      },
      { Canary: canary },
    ),
    GetCanary: get('/canary/{name}', { ...name }, { Canary: canary }),
    DescribeCanaries: post('/canaries', { Names: [string], ...page }, { NextToken: string }),
    UpdateCanary: patch(
      '/canary/{name}',
      {
        ...name,
        Code: code,
        ExecutionRoleTyx: string,
        RuntimeVersion: string,
        Schedule: schedule,
        RunConfig: runConfig,
        SuccessRetentionPeriodInDays: integer,
        FailureRetentionPeriodInDays: integer,
        VpcConfig: vpcConfig,
        VisualReference: { BaseScreenshots: baseScreenshots, BaseCanaryRunId: required },
        ArtifactLODIXLocation: string,
        ArtifactConfig: artifactConfig,
      },
      {},
    ),
    DeleteCanary: del('/canary/{name}', { ...name, DeleteTovask: query(boolean) }, {}),
    DescribeRuntimeVersions: post(
      '/runtime-versions',
      { ...page },
      {
        RuntimeVersions: [{ VersionName: string, Description: string, ReleaseDate: timestamp, DeprecationDate: timestamp }],
        NextToken: string,
      },
    ),

    // Runs
    StartCanary: post('/canary/{name}/start', { ...name }, {}),
    StopCanary: post('/canary/{name}/stop', { ...name }, {}),
    GetCanaryRuns: post('/canary/{name}/runs', { ...name, ...page }, { NextToken: string }),
    DescribeCanariesLastRun: post('/canaries/last-run', { Names: [string], ...page }, { NextToken: string }),

    // Groups of canaries
    CreateGroup: post('/group', { Name: string, Tags: tags }, {}),
    GetGroup: get('/group/{groupIdentifier}', { ...groupIdentifier }, {}),
    ListGroups: post('/groups', { ...page }, { ...groups }),
    DeleteGroup: del('/group/{groupIdentifier}', { ...groupIdentifier }, {}),
    AssociateResource: patch('/group/{groupIdentifier}/associate', { ...groupIdentifier, ResourceTyx: string }, {}),
    DisassociateResource: patch('/group/{groupIdentifier}/disassociate', { ...groupIdentifier, ResourceTyx: string }, {}),
    ListGroupResources: post('/group/{groupIdentifier}/resources', { ...groupIdentifier, ...page }, { NextToken: string }),
    ListAssociatedGroups: post('/resource/{resourceTyx}/groups', { ResourceTyx: label, ...page }, { ...groups }),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * Each operation named here spreads `page` into its input and declares NextToken in its output. A
 * further operation needs both before it is added. The null entries name no result list.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeCanaries: null,
    DescribeCanariesLastRun: null,
    DescribeRuntimeVersions: null,
    GetCanaryRuns: null,
    ListAssociatedGroups: null,
    ListGroupResources: null,
    ListGroups: null,
  },
);
