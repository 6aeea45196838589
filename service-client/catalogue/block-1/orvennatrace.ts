import { boolean, integer, operation, paging, partly, required, service, string, timestamp } from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };

const createdArtifact = { Name: required, Description: string };
const discoveredResource = { ConfigurationId: required, Description: string };
const task = { Status: required, StatusDetail: string, ProgressPercent: integer };
const resourceAttribute = { Type: required, Value: required };

const theTask = { ProgressUpdateStream: required, MigrationTaskName: required };
const dryRun = { DryRun: boolean };

/** How far migrations to the vendor's platform have come. */
export const model = service(
  {
    apiVersion: '2017-05-31',
    endpointPrefix: 'ort',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNOrvennaTrace',
    serviceId: 'Orvenna Trace',
    serviceFullName: 'BRENN Orvenna Trace',
    uid: 'BRENNOrvennaTrace-2017-05-31',
  },
  {
    // Progress-update streams: one for each migration tool
    CreateProgressUpdateStream: operation({ ProgressUpdateStreamName: required, ...dryRun }, {}),
    DeleteProgressUpdateStream: operation({ ProgressUpdateStreamName: required, ...dryRun }, {}),
    ListProgressUpdateStreams: operation(
      { ...page },
      { ProgressUpdateStreamSummaryList: [partly({ ProgressUpdateStreamName: string })], NextToken: string },
    ),

    // Migration tasks of a stream
    ImportMigrationTask: operation({ ...theTask, ...dryRun }, {}),
    DescribeMigrationTask: operation(
      { ...theTask },
      {
        MigrationTask: {
          ProgressUpdateStream: string,
          MigrationTaskName: string,
          Task: task,
          UpdateDateTime: timestamp,
          ResourceAttributeList: [resourceAttribute],
        },
      },
    ),
    ListMigrationTasks: operation(
      { ...page, ResourceName: string },
      {
        MigrationTaskSummaryList: [
          partly({
            ProgressUpdateStream: string,
            MigrationTaskName: string,
            Status: string,
            StatusDetail: string,
            ProgressPercent: integer,
            UpdateDateTime: timestamp,
          }),
        ],
        NextToken: string,
      },
    ),
    NotifyMigrationTaskState: operation(
      { ...theTask, Task: required(task), UpdateDateTime: required(timestamp), NextUpdateSeconds: required(integer), ...dryRun },
      {},
    ),
    PutResourceAttributes: operation({ ...theTask, ResourceAttributeList: required([resourceAttribute]), ...dryRun }, {}),

    // What a task has made
    AssociateCreatedArtifact: operation({ ...theTask, CreatedArtifact: required(createdArtifact), ...dryRun }, {}),
    DisassociateCreatedArtifact: operation({ ...theTask, CreatedArtifactName: required, ...dryRun }, {}),
    ListCreatedArtifacts: operation({ ...theTask, ...page }, { CreatedArtifactList: [createdArtifact], NextToken: string }),

    // What a task moves
    AssociateDiscoveredResource: operation({ ...theTask, DiscoveredResource: required(discoveredResource), ...dryRun }, {}),
    DisassociateDiscoveredResource: operation({ ...theTask, ConfigurationId: required, ...dryRun }, {}),
    ListDiscoveredResources: operation({ ...theTask, ...page }, { DiscoveredResourceList: [discoveredResource], NextToken: string }),

    // Applications
    NotifyApplicationState: operation({ ApplicationId: required, Status: required, UpdateDateTime: timestamp, ...dryRun }, {}),
    DescribeApplicationState: operation({ ApplicationId: required }, { ApplicationStatus: string, LastUpdatedTime: timestamp }),
    ListApplicationStates: operation(
      { ApplicationIds: [string], ...page },
      {
        ApplicationStateList: [partly({ ApplicationId: string, ApplicationStatus: string, LastUpdatedTime: timestamp })],
        NextToken: string,
      },
    ),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListApplicationStates: 'ApplicationStateList',
    ListCreatedArtifacts: 'CreatedArtifactList',
    ListDiscoveredResources: 'DiscoveredResourceList',
    ListMigrationTasks: 'MigrationTaskSummaryList',
    ListProgressUpdateStreams: 'ProgressUpdateStreamSummaryList',
  },
);
