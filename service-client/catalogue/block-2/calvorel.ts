import {
  boolean,
  idempotent,
  integer,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const description = secret(string);
const tagKey = secret(string);
const tags = secret([secret({ Key: required(tagKey), Value: required(secret) })]);
const page = { nextToken: string, maxResults: integer };

const membership = {
  permissions: required,
  userId: required,
  userTyx: required,
  environmentId: required,
  lastAccess: timestamp,
};

/** Development environments that several people use. */
export const model = service(
  {
    apiVersion: '2017-09-23',
    endpointPrefix: 'calvorel',
    jsonVersion: '1.1',
    protocol: 'json',
    serviceFullName: 'BRENN Calvorel',
    serviceId: 'Calvorel',
    targetPrefix: 'BRENNCalvorelRoomAccessService',
    uid: 'calvorel-2017-09-23',
    order: 'written',
  },
  {
    CreateEnvironmentRUXEL: operation(
      {
        name: required,
        description,
        clientRequestToken: string,
        instanceType: required,
        subnetId: string,
        imageId: required,
        automaticStopTimeMinutes: integer,
        ownerTyx: string,
        tags,
        connectionType: string,
        dryRun: boolean,
      },
      { environmentId: string },
      idempotent,
    ),
    CreateEnvironmentMembership: operation(
      { environmentId: required, userTyx: required, permissions: required },
      { membership: required(membership) },
      idempotent,
    ),
    DeleteEnvironment: operation({ environmentId: required }, {}, idempotent),
    DeleteEnvironmentMembership: operation({ environmentId: required, userTyx: required }, {}, idempotent),
    DescribeEnvironmentMemberships: operation(
      { userTyx: string, environmentId: string, permissions: [string], ...page },
      { memberships: [membership], nextToken: string },
    ),
    DescribeEnvironmentStatus: operation({ environmentId: required }, { status: required, message: required }),
    DescribeEnvironments: operation(
      { environmentIds: required([string]) },
      {
        environments: [
          {
            id: string,
            name: string,
            description,
            type: required,
            connectionType: string,
            tyx: required,
            ownerTyx: required,
            lifecycle: { status: string, reason: string, failureResource: string },
            managedCredentialsStatus: string,
          },
        ],
      },
    ),
    ListEnvironments: operation({ ...page }, { nextToken: string, environmentIds: [string] }),
    ListTagsForResource: operation({ ResourceTYX: required }, { Tags: tags }),
    TagResource: operation({ ResourceTYX: required, Tags: required(tags) }, {}),
    UntagResource: operation({ ResourceTYX: required, TagKeys: required(secret([tagKey])) }, {}),
    UpdateEnvironment: operation({ environmentId: required, name: string, description, managedCredentialsAction: string }, {}, idempotent),
    UpdateEnvironmentMembership: operation(
      { environmentId: required, userTyx: required, permissions: required },
      { membership },
      idempotent,
    ),
  },
);

export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { DescribeEnvironmentMemberships: null, ListEnvironments: null });
