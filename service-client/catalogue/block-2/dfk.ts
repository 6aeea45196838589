/*
 * Describes the interface for lifecycle policies that create, keep, copy and expire disk snapshots
 * and images. A policy's rules are built from small interval shapes into `schedule`, then into
 * `policyDetails`, which the create, read and update operations share. The `wire` option applies
 * `lowerFirst` to path and query names, which is why `PolicyId: label` fills `{policyId}` in the
 * path. DefaultPolicy is a string when a policy is created but a boolean when one is returned, so
 * the two cannot share one shape. The list of policies carries no continuation token, and
 * accordingly there is no paging table.
 */
import {
  boolean,
  del,
  get,
  integer,
  isoTime,
  label,
  lowerFirst,
  map,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

const time = isoTime();
/**
 * A map from key to value, for the tags on the policy itself. Tags inside the policy's rules are
 * lists of `tag` pairs, so the two forms are not interchangeable.
 */
const tags = map();
const tag = { Key: required, Value: required };

/**
 * For rules of cross-region copies, which go by age alone and offer no Count.
 */
const interval = { Interval: integer, IntervalUnit: string };
/**
 * Allows a limit by number or by age, for example `{ Count: 5 }` or an Interval of 2 with its
 * unit. All members are optional, so the shape does not stop a caller from giving both or neither.
 */
const countOrInterval = { Count: integer, Interval: integer, IntervalUnit: string };

/**
 * Sent in the body as part of `policyDetails`, and in the query string when GetLifecyclePolicies
 * filters by type.
 */
const resourceTypes = [string];
/**
 * Spread at the top level of the create and update requests and also inside `policyDetails`, so
 * the same names exist at two depths. A member added here shows up in all three places.
 */
const settings = {
  CreateInterval: integer,
  RetainInterval: integer,
  CopyTags: boolean,
  ExtendDeletion: boolean,
  CrossRegionCopyTargets: [{ TargetRegion: string }],
  Exclusions: { ExcludeBootVolumes: boolean, ExcludeVolumeTypes: [string], ExcludeTags: [tag] },
};

/**
 * One schedule of a policy: when to create, then how long to keep, share, copy, deprecate or
 * archive. Nested `required` marks bind only once their parent is given: ArchiveRule may be
 * absent, but if present it must hold RetainRule and, within that, RetentionArchiveTier.
 */
const schedule = {
  Name: string,
  CopyTags: boolean,
  TagsToAdd: [tag],
  VariableTags: [tag],
  CreateRule: {
    Location: string,
    Interval: integer,
    IntervalUnit: string,
    Times: [string],
    CronExpression: string,
    Scripts: [
      {
        Stages: [string],
        ExecutionHandlerService: string,
        ExecutionHandler: required,
        ExecuteOperationOnScriptFailure: boolean,
        ExecutionTimeout: integer,
        MaximumRetryCount: integer,
      },
    ],
  },
  RetainRule: { ...countOrInterval },
  FastRestoreRule: { ...countOrInterval, AvailabilityZones: required([string]) },
  CrossRegionCopyRules: [
    {
      TargetRegion: string,
      Target: string,
      Encrypted: required(boolean),
      CmkTyx: string,
      CopyTags: boolean,
      RetainRule: interval,
      DeprecateRule: interval,
    },
  ],
  ShareRules: [{ TargetAccounts: required([string]), UnshareInterval: integer, UnshareIntervalUnit: string }],
  DeprecateRule: { ...countOrInterval },
  ArchiveRule: { RetainRule: required({ RetentionArchiveTier: required({ ...countOrInterval }) }) },
};

/**
 * Covers policies driven by Schedules as well as those driven by an EventSource with its Actions;
 * nothing at this level is required, so the shape does not tie a PolicyType to its members.
 * `settings` is spread last and would win if a name ever occurred twice.
 */
const policyDetails = {
  PolicyType: string,
  ResourceTypes: resourceTypes,
  ResourceLocations: [string],
  TargetTags: [tag],
  Schedules: [schedule],
  Parameters: { ExcludeBootVolume: boolean, NoReboot: boolean, ExcludeDataVolumeTags: [tag] },
  EventSource: {
    Type: required,
    Parameters: { EventType: required, SnapshotOwner: required([string]), DescriptionRegex: required },
  },
  Actions: [
    {
      Name: required,
      CrossRegionCopy: required([
        {
          Target: required,
          EncryptionConfiguration: required({ Encrypted: required(boolean), CmkTyx: string }),
          RetainRule: interval,
        },
      ]),
    },
  ],
  PolicyLanguage: string,
  ResourceType: string,
  ...settings,
};

/** Lifecycle policies for disk snapshots and images. */
export const model = service(
  {
    apiVersion: '2018-01-12',
    endpointPrefix: 'dfk',
    signingName: 'dfk',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'DFK',
    serviceFullName: 'Quellon Disk Freeze Keeper',
    serviceAbbreviation: 'Quellon DFK',
    uid: 'dfk-2018-01-12',
    wire: { uri: lowerFirst, querystring: lowerFirst },
  },
  {
    // Policies
    CreateLifecyclePolicy: post(
      '/policies',
      {
        ExecutionRoleTyx: required,
        Description: required,
        State: required,
        PolicyDetails: policyDetails,
        Tags: tags,
        DefaultPolicy: string,
        ...settings,
      },
      { PolicyId: string },
    ),
    GetLifecyclePolicy: get(
      '/policies/{policyId}',
      { PolicyId: label },
      {
        Policy: {
          PolicyId: string,
          Description: string,
          State: string,
          StatusMessage: string,
          ExecutionRoleTyx: string,
          DateCreated: time,
          DateModified: time,
          PolicyDetails: policyDetails,
          Tags: tags,
          PolicyTyx: string,
          DefaultPolicy: boolean,
        },
      },
    ),
    GetLifecyclePolicies: get(
      '/policies',
      {
        PolicyIds: query([string]),
        State: query,
        ResourceTypes: query(resourceTypes),
        TargetTags: query([string]),
        TagsToAdd: query([string]),
        DefaultPolicyType: query,
      },
      {
        Policies: [{ PolicyId: string, Description: string, State: string, Tags: tags, PolicyType: string, DefaultPolicy: boolean }],
      },
    ),
    UpdateLifecyclePolicy: patch(
      '/policies/{policyId}',
      {
        PolicyId: label,
        ExecutionRoleTyx: string,
        State: string,
        Description: string,
        PolicyDetails: policyDetails,
        ...settings,
      },
      {},
    ),
    DeleteLifecyclePolicy: del('/policies/{policyId}', { PolicyId: label }, {}),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);
