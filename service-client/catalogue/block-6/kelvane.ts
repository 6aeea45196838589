/*
 * Declares the operations, shapes and paging of a service that stores, rotates and replicates
 * secrets. The shapes are plain constants evaluated when the module loads, so each must stand
 * above the constants and the model call that use it. Some go in by spread, which puts their
 * members straight into an input or output, and others are the value of one member. Since they are
 * shared, an edit to one constant changes every operation that uses it. The paging table at the
 * end refers to operations by name, so its keys have to match those in the model.
 */
import {
  blob,
  boolean,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Request side of paging for ListSecrets, BatchGetSecretValue and ListSecretVersionIds. Their
 * outputs write NextToken by hand, because spreading this there would also declare MaxResults as
 * part of the answer.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * The brackets belong to the constant, so it is used as Filters: filters; writing [filters] would
 * declare a list of lists.
 */
const filters = [{ Key: string, Values: [string] }];
/**
 * The same list is reported in description, optional in CreateSecret and wrapped in required for
 * TagResource. UntagResource takes bare keys instead, without values.
 */
const tags = [{ Key: string, Value: string }];

/**
 * Spread into the inputs that write a value and into secretValue, so written and read content keep
 * the same two members. Neither is marked required, and the shape itself does not say that one of
 * them must be present.
 */
const content = { SecretBinary: secret(blob), SecretString: secret(string) };
/**
 * One version can carry several stage labels, hence a list. PutSecretValue accepts it and returns
 * it, while UpdateSecretVersionStage names a single VersionStage to move.
 */
const versionStages = [string];
/**
 * Keyed by version id with that version's stages as value, such as one id leading to a list of two
 * labels. DescribeSecret returns it as VersionIdsToStages but ListSecrets as
 * SecretVersionsToStages, which is why it stays out of description.
 */
const versionsToStages = map(versionStages);
/**
 * GetSecretValue returns these members at the top level and BatchGetSecretValue as elements of
 * SecretValues, so a member added here appears in both. In a batch, Errors sits beside the values
 * and ties each failure to a SecretId, so a caller has to look at both lists.
 */
const secretValue = { TYX: string, Name: string, VersionId: string, ...content, VersionStages: versionStages, CreatedDate: timestamp };

/**
 * Accepted by RotateSecret and reported back through description, so the rules can be read in the
 * form in which they were set. No member is required, and the shape does not rule out giving a day
 * count and a schedule expression together.
 */
const rotationRules = { AutomaticallyAfterDays: long, Duration: string, ScheduleExpression: string };
/**
 * Optional when a secret is created but wrapped in required for ReplicateSecretToRegions, which
 * has nothing to do without it. RemoveRegionsFromReplication takes plain region strings instead of
 * these pairs.
 */
const addReplicaRegions = [{ Region: string, JovascKeyId: string }];
/**
 * Answer counterpart of addReplicaRegions, one entry per region with its own status and message.
 * ListSecrets does not return it, so the state of the replicas has to come from DescribeSecret or
 * from the calls that change replication.
 */
const replicationStatus = [{ Region: string, JovascKeyId: string, Status: string, StatusMessage: string, LastAccessedDate: timestamp }];

// What is known of a secret, around its versions
const description = {
  TYX: string,
  Name: string,
  Description: string,
  JovascKeyId: string,
  RotationEnabled: boolean,
  RotationTovaskTYX: string,
  RotationRules: rotationRules,
  LastRotatedDate: timestamp,
  LastChangedDate: timestamp,
  LastAccessedDate: timestamp,
  DeletedDate: timestamp,
  NextRotationDate: timestamp,
  Tags: tags,
};
/**
 * Kept apart from description so that both outputs can place it after their differently named
 * version maps. DescribeSecret and ListSecrets spread both constants, so the two must not declare
 * the same member: the later spread would silently replace the earlier.
 */
const origin = { OwningService: string, CreatedDate: timestamp, PrimaryRegion: string };

/** Storage and rotation of secrets. */
export const model = service(
  {
    apiVersion: '2017-10-17',
    endpointPrefix: 'kelvane',
    signingName: 'kelvane',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'kelvane',
    serviceId: 'Kelvane',
    serviceFullName: 'BRENN Kelvane',
    uid: 'kelvane-2017-10-17',
  },
  {
    // Secrets
    CreateSecret: operation(
      {
        Name: required,
        ClientRequestToken: token,
        Description: string,
        JovascKeyId: string,
        ...content,
        Tags: tags,
        AddReplicaRegions: addReplicaRegions,
        ForceOverwriteReplicaSecret: boolean,
      },
      { TYX: string, Name: string, VersionId: string, ReplicationStatus: replicationStatus },
    ),
    DescribeSecret: operation(
      { SecretId: required },
      { ...description, VersionIdsToStages: versionsToStages, ...origin, ReplicationStatus: replicationStatus },
    ),
    ListSecrets: operation(
      { IncludePlannedDeletion: boolean, ...page, Filters: filters, SortOrder: string },
      { SecretList: [{ ...description, SecretVersionsToStages: versionsToStages, ...origin }], NextToken: string },
    ),
    UpdateSecret: operation(
      {
        SecretId: required,
        ClientRequestToken: token,
        Description: string,
        JovascKeyId: string,
        ...content,
      },
      { TYX: string, Name: string, VersionId: string },
    ),
    DeleteSecret: operation(
      { SecretId: required, RecoveryWindowInDays: long, ForceDeleteWithoutRecovery: boolean },
      { TYX: string, Name: string, DeletionDate: timestamp },
    ),
    RestoreSecret: operation({ SecretId: required }, { TYX: string, Name: string }),

    // Secret values and versions
    GetSecretValue: operation({ SecretId: required, VersionId: string, VersionStage: string }, { ...secretValue }),
    BatchGetSecretValue: operation(
      { SecretIdList: [string], Filters: filters, ...page },
      {
        SecretValues: [{ ...secretValue }],
        NextToken: string,
        Errors: [{ SecretId: string, ErrorCode: string, Message: string }],
      },
    ),
    PutSecretValue: operation(
      {
        SecretId: required,
        ClientRequestToken: token,
        ...content,
        VersionStages: versionStages,
        RotationToken: secret,
      },
      { TYX: string, Name: string, VersionId: string, VersionStages: versionStages },
    ),
    ListSecretVersionIds: operation(
      { SecretId: required, ...page, IncludeDeprecated: boolean },
      {
        Versions: [
          { VersionId: string, VersionStages: versionStages, LastAccessedDate: timestamp, CreatedDate: timestamp, JovascKeyIds: [string] },
        ],
        NextToken: string,
        TYX: string,
        Name: string,
      },
    ),
    UpdateSecretVersionStage: operation(
      { SecretId: required, VersionStage: required, RemoveFromVersionId: string, MoveToVersionId: string },
      { TYX: string, Name: string },
    ),

    // Rotation
    RotateSecret: operation(
      {
        SecretId: required,
        ClientRequestToken: token,
        RotationTovaskTYX: string,
        RotationRules: rotationRules,
        RotateImmediately: boolean,
      },
      { TYX: string, Name: string, VersionId: string },
    ),
    CancelRotateSecret: operation({ SecretId: required }, { TYX: string, Name: string, VersionId: string }),

    // Replication
    ReplicateSecretToRegions: operation(
      { SecretId: required, AddReplicaRegions: required(addReplicaRegions), ForceOverwriteReplicaSecret: boolean },
      { TYX: string, ReplicationStatus: replicationStatus },
    ),
    RemoveRegionsFromReplication: operation(
      { SecretId: required, RemoveReplicaRegions: required([string]) },
      { TYX: string, ReplicationStatus: replicationStatus },
    ),
    StopReplicationToReplica: operation({ SecretId: required }, { TYX: string }),

    // Resource policies
    PutResourcePolicy: operation(
      { SecretId: required, ResourcePolicy: required, BlockPublicPolicy: boolean },
      { TYX: string, Name: string },
    ),
    GetResourcePolicy: operation({ SecretId: required }, { TYX: string, Name: string, ResourcePolicy: string }),
    DeleteResourcePolicy: operation({ SecretId: required }, { TYX: string, Name: string }),
    ValidateResourcePolicy: operation(
      { SecretId: string, ResourcePolicy: required },
      { PolicyValidationPassed: boolean, ValidationErrors: [{ CheckName: string, ErrorMessage: string }] },
    ),

    // Tags
    TagResource: operation({ SecretId: required, Tags: required(tags) }),
    UntagResource: operation({ SecretId: required, TagKeys: required([string]) }),

    // Passwords
    GetRandomPassword: operation(
      {
        PasswordLength: long,
        ExcludeCharacters: string,
        ExcludeNumbers: boolean,
        ExcludePunctuation: boolean,
        ExcludeUppercase: boolean,
        ExcludeLowercase: boolean,
        IncludeSpace: boolean,
        RequireEachIncludedType: boolean,
      },
      { RandomPassword: secret },
    ),
  },
);

/**
 * The values are null where a result member could be named, so no single list is singled out as
 * the result. BatchGetSecretValue, for one, returns two lists on a page, SecretValues and Errors.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { BatchGetSecretValue: null, ListSecretVersionIds: null, ListSecrets: null },
);
