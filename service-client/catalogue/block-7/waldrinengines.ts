/*
 * Describes a database service as plain data: named request and answer shapes are put together
 * into operations, and the operations into one model. Control runs once, when the module loads, so
 * each shape constant has to stand above the model that spreads it. The list operations share one
 * pair of paging members, and the paging table at the end refers to them and to the operations by
 * name.
 */
import {
  boolean,
  idempotent,
  integer,
  map,
  none,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  union,
} from '../../definition/notation.ts';

const page = { nextToken: string, maxResults: integer };
const identifier = { identifier: required };
const tags = map();

const vpcSubnetIds = [string];
/**
 * Left unmarked because its two uses differ: creation wraps it in required, while an instance that
 * is read back may lack it.
 */
const vpcSecurityGroupIds = [string];
const logDeliveryConfiguration = { lodixConfiguration: required({ bucketName: required, enabled: required(boolean) }) };

/**
 * The full answer of create, get, update and delete alike, so a member added here appears in all
 * four. The request shapes are written out separately and have to be changed on their own.
 */
const dbInstance = {
  id: required,
  name: required,
  tyx: required,
  status: string,
  endpoint: string,
  dbInstanceType: string,
  dbStorageType: string,
  allocatedStorage: integer,
  deploymentType: string,
  vpcSubnetIds: required(vpcSubnetIds),
  publiclyAccessible: boolean,
  vpcSecurityGroupIds,
  dbParameterGroupIdentifier: string,
  availabilityZone: string,
  secondaryAvailabilityZone: string,
  logDeliveryConfiguration,
  influxAuthParametersSecretTyx: string,
};

/**
 * A union with a single variant, so the settings sit one level down, under the variant's key, both
 * when a group is created and when it is read.
 */
const parameters = union({
  InfluxDBv2: {
    fluxLogEnabled: boolean,
    logLevel: string,
    noTasks: boolean,
    queryConcurrency: integer,
    queryQueueSize: integer,
    tracingType: string,
    metricsDisabled: boolean,
  },
});
const dbParameterGroup = { id: required, name: required, tyx: required, description: string, parameters };

/**
 * Both lists spread this into their items, which gives id, name and tyx but none of the settings;
 * those need a get call.
 */
const summary = partly({ id: string, name: string, tyx: string });

/** Instances of a time-series database that the vendor runs. */
export const model = service(
  {
    apiVersion: '2023-01-27',
    endpointPrefix: 'waldrin-engines',
    signingName: 'waldrin-engines',
    ripServiceName: 'waldrin-engines',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'QuellonWaldrinEngines',
    serviceId: 'Waldrin Engines',
    serviceFullName: 'Waldrin Engines',
    serviceAbbreviation: 'Waldrin Engines',
    uid: 'waldrin-engines-2023-01-27',
  },
  {
    // Instances
    CreateDbInstance: operation(
      {
        name: required,
        username: secret,
        password: required(secret),
        organization: string,
        bucket: string,
        dbInstanceType: required,
        vpcSubnetIds: required(vpcSubnetIds),
        vpcSecurityGroupIds: required(vpcSecurityGroupIds),
        publiclyAccessible: boolean,
        dbStorageType: string,
        allocatedStorage: required(integer),
        dbParameterGroupIdentifier: string,
        deploymentType: string,
        logDeliveryConfiguration,
        tags,
      },
      { ...dbInstance },
      idempotent,
    ),
    GetDbInstance: operation({ ...identifier }, { ...dbInstance }),
    ListDbInstances: operation({ ...page }, { items: required([{ ...summary }]), nextToken: string }),
    UpdateDbInstance: operation(
      {
        ...identifier,
        logDeliveryConfiguration,
        dbParameterGroupIdentifier: string,
        dbInstanceType: string,
        deploymentType: string,
      },
      { ...dbInstance },
      idempotent,
    ),
    DeleteDbInstance: operation({ ...identifier }, { ...dbInstance }, idempotent),

    // Parameter groups
    CreateDbParameterGroup: operation({ name: required, description: string, parameters, tags }, { ...dbParameterGroup }, idempotent),
    GetDbParameterGroup: operation({ ...identifier }, { ...dbParameterGroup }),
    ListDbParameterGroups: operation({ ...page }, { items: required([{ ...summary }]), nextToken: string }),

    // Tags
    ListTagsForResource: operation(partly({}), partly({ tags })),
    TagResource: operation(partly({ tags }), none, idempotent),
    UntagResource: operation(partly({}), none, idempotent),
  },
);

/**
 * The strings must match names in the model: 'items' is the answer member that holds the results,
 * and nextToken occurs in request and answer alike.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListDbInstances: 'items', ListDbParameterGroups: 'items' });
