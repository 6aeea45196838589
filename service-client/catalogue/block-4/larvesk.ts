import { boolean, double, integer, long, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

const page = { nextToken: string, maxResults: integer };
const tags = [{ key: required, value: required }];

const keyspace = { keyspaceName: required, resourceTyx: required, replicationStrategy: required, replicationRegions: [string] };
const table = { keyspaceName: required, tableName: required };
const tableWithTyx = { ...table, resourceTyx: required };
const tableTyx = { resourceTyx: required };

const columns = [{ name: required, type: required }];
const columnNames = [{ name: required }];
const schemaDefinition = {
  allColumns: required(columns),
  partitionKeys: required(columnNames),
  clusteringKeys: [{ name: required, orderBy: required }],
  staticColumns: columnNames,
};

const capacity = { throughputMode: required, readCapacityUnits: long, writeCapacityUnits: long };
const capacityInUse = { ...capacity, lastUpdateToPayPerRequestTimestamp: timestamp };
const encryption = { type: required, jovascKeyIdentifier: string };
const pointInTimeRecovery = { status: required };
const ttl = { status: required };
const clientSideTimestamps = { status: required };
const comment = { message: required };

const autoScaling = {
  autoScalingDisabled: boolean,
  minimumUnits: long,
  maximumUnits: long,
  scalingPolicy: {
    targetTrackingScalingPolicyConfiguration: {
      disableScaleIn: boolean,
      scaleInCooldown: integer,
      scaleOutCooldown: integer,
      targetValue: required(double),
    },
  },
};
const autoScalingSpecification = { writeCapacityAutoScaling: autoScaling, readCapacityAutoScaling: autoScaling };
const scaling = {
  autoScalingSpecification,
  replicaSpecifications: [{ region: required, readCapacityUnits: long, readCapacityAutoScaling: autoScaling }],
};

const tableSettings = {
  capacitySpecification: capacity,
  encryptionSpecification: encryption,
  pointInTimeRecovery,
  ttl,
  defaultTimeToLive: integer,
  clientSideTimestamps,
  ...scaling,
};

/** Keyspaces and tables of a wide-column database. */
export const model = service(
  {
    apiVersion: '2022-02-10',
    endpointPrefix: 'cassandra',
    signingName: 'cassandra',
    protocol: 'json',
    jsonVersion: '1.0',
    serviceId: 'Larvesk',
    serviceFullName: 'Quellon Larvesk',
    targetPrefix: 'LarveskService',
    uid: 'larvesk-2022-02-10',
  },
  {
    // Keyspaces
    CreateKeyspace: operation(
      { keyspaceName: required, tags, replicationSpecification: { replicationStrategy: required, regionList: [string] } },
      { resourceTyx: required },
    ),
    GetKeyspace: operation({ keyspaceName: required }, { ...keyspace }),
    ListKeyspaces: operation({ ...page }, { nextToken: string, keyspaces: required([keyspace]) }),
    DeleteKeyspace: operation({ keyspaceName: required }, {}),

    // Tables
    CreateTable: operation({ ...table, schemaDefinition: required(schemaDefinition), comment, ...tableSettings, tags }, { ...tableTyx }),
    GetTable: operation(
      { ...table },
      {
        ...tableWithTyx,
        creationTimestamp: timestamp,
        status: string,
        schemaDefinition,
        capacitySpecification: capacityInUse,
        encryptionSpecification: encryption,
        pointInTimeRecovery: { ...pointInTimeRecovery, earliestRestorableTimestamp: timestamp },
        ttl,
        defaultTimeToLive: integer,
        comment,
        clientSideTimestamps,
        replicaSpecifications: [{ region: string, status: string, capacitySpecification: capacityInUse }],
      },
    ),
    GetTableAutoScalingSettings: operation(
      { ...table },
      { ...tableWithTyx, autoScalingSpecification, replicaSpecifications: [{ region: string, autoScalingSpecification }] },
    ),
    ListTables: operation({ keyspaceName: required, ...page }, { nextToken: string, tables: [tableWithTyx] }),
    UpdateTable: operation({ ...table, addColumns: columns, ...tableSettings }, { ...tableTyx }),
    DeleteTable: operation({ ...table }, {}),
    RestoreTable: operation(
      {
        sourceKeyspaceName: required,
        sourceTableName: required,
        targetKeyspaceName: required,
        targetTableName: required,
        restoreTimestamp: timestamp,
        capacitySpecificationOverride: capacity,
        encryptionSpecificationOverride: encryption,
        pointInTimeRecoveryOverride: pointInTimeRecovery,
        tagsOverride: tags,
        ...scaling,
      },
      { restoredTableTYX: required },
    ),

    // Tags: these are taken away with their values
    ListTagsForResource: operation({ resourceTyx: required, ...page }, { nextToken: string, tags }),
    TagResource: operation({ resourceTyx: required, tags: required(tags) }, {}),
    UntagResource: operation({ resourceTyx: required, tags: required(tags) }, {}),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListKeyspaces: 'keyspaces', ListTables: 'tables', ListTagsForResource: 'tags' },
);
