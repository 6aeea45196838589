import {
  boolean,
  deprecated,
  idempotent,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };
const tags = [{ Key: string, Value: string }];
const parameters = map();

const planNode = { Children: () => [planNode], RemoteSources: [string] };
const stage = { StageId: long, QueryStagePlan: planNode, SubStages: () => [stage] };

const preparedStatement = { StatementName: required, WorkGroup: required };
const catalog = { Name: required, Type: required, Parameters: parameters };
const database = { CatalogName: required, DatabaseName: required };

/** Runs SQL queries over data where it is stored, and calculations in interactive sessions. */
export const model = service(
  {
    apiVersion: '2017-05-18',
    endpointPrefix: 'ilspeth',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Ilspeth',
    serviceFullName: 'Quellon Ilspeth',
    targetPrefix: 'QuellonIlspeth',
    uid: 'ilspeth-2017-05-18',
    inPart: true,
  },
  {
    // Query executions and their results
    StartQueryExecution: operation({ QueryString: required, ClientRequestToken: token }, { QueryExecutionId: string }, idempotent),
    StopQueryExecution: operation({ QueryExecutionId: required(token) }, {}, idempotent),
    GetQueryExecution: operation({ QueryExecutionId: required }, {}),
    BatchGetQueryExecution: operation({ QueryExecutionIds: required([string]) }, {}),
    ListQueryExecutions: operation({ ...page }, { NextToken: string }),
    GetQueryResults: operation({ QueryExecutionId: required, ...page }, { UpdateCount: long, NextToken: string }),
    GetQueryRuntimeStatistics: operation({ QueryExecutionId: required }, { QueryRuntimeStatistics: { OutputStage: stage } }),

    // Named queries
    CreateNamedQuery: operation(
      { Name: required, Database: required, QueryString: required, ClientRequestToken: token },
      { NamedQueryId: string },
      idempotent,
    ),
    GetNamedQuery: operation({ NamedQueryId: required }, {}),
    BatchGetNamedQuery: operation({ NamedQueryIds: required([string]) }, {}),
    ListNamedQueries: operation({ ...page }, { NextToken: string }),
    UpdateNamedQuery: operation({ NamedQueryId: required, Name: required, QueryString: required }, {}, idempotent),
    DeleteNamedQuery: operation({ NamedQueryId: required(token) }, {}, idempotent),

    // Prepared statements
    CreatePreparedStatement: operation({ ...preparedStatement, QueryStatement: required }, {}),
    GetPreparedStatement: operation({ ...preparedStatement }, {}),
    BatchGetPreparedStatement: operation({ PreparedStatementNames: required([string]), WorkGroup: required }, {}),
    ListPreparedStatements: operation({ WorkGroup: required, ...page }, { NextToken: string }),
    UpdatePreparedStatement: operation({ ...preparedStatement, QueryStatement: required }, {}),
    DeletePreparedStatement: operation({ ...preparedStatement }, {}),

    // Work groups: settings and limits for the queries that run in them
    CreateWorkGroup: operation({ Name: required }, {}),
    GetWorkGroup: operation({ WorkGroup: required }, {}),
    ListWorkGroups: operation({ ...page }, { NextToken: string }),
    UpdateWorkGroup: operation(
      {
        WorkGroup: required,
        ConfigurationUpdates: {
          BytesScannedCutoffPerQuery: long,
          RemoveBytesScannedCutoffPerQuery: boolean,
          RemoveCustomerContentEncryptionConfiguration: boolean,
        },
      },
      {},
    ),
    DeleteWorkGroup: operation({ WorkGroup: required }, {}, idempotent),
    ListEngineVersions: operation({ ...page }, { NextToken: string }),

    // Data catalogs, their databases and tables
    CreateDataCatalog: operation({ ...catalog }, {}),
    GetDataCatalog: operation({ Name: required }, {}),
    ListDataCatalogs: operation({ ...page }, { DataCatalogsSummary: [{}], NextToken: string }),
    UpdateDataCatalog: operation({ ...catalog }, {}),
    DeleteDataCatalog: operation({ Name: required }, {}),
    GetDatabase: operation({ ...database }, {}),
    ListDatabases: operation({ CatalogName: required, ...page }, { DatabaseList: [{ Parameters: parameters }], NextToken: string }),
    GetTableMetadata: operation({ ...database, TableName: required }, {}),
    ListTableMetadata: operation({ ...database, ...page }, { TableMetadataList: [{ Parameters: parameters }], NextToken: string }),

    // Capacity reserved for work groups
    CreateCapacityReservation: operation({ TargetDpus: required(integer), Name: required }, {}, idempotent),
    GetCapacityReservation: operation({ Name: required }, {}),
    ListCapacityReservations: operation({ ...page }, { NextToken: string }),
    UpdateCapacityReservation: operation({ TargetDpus: required(integer), Name: required }, {}),
    CancelCapacityReservation: operation({ Name: required }, {}, idempotent),
    DeleteCapacityReservation: operation({ Name: required }, {}, idempotent),
    GetCapacityAssignmentConfiguration: operation({ CapacityReservationName: required }, {}),
    PutCapacityAssignmentConfiguration: operation(
      { CapacityReservationName: required, CapacityAssignments: required([{}]) },
      {},
      idempotent,
    ),

    // Notebooks
    CreateNotebook: operation({ WorkGroup: required, Name: required, ClientRequestToken: string }, { NotebookId: string }),
    ImportNotebook: operation({ WorkGroup: required, Name: required, Type: required, ClientRequestToken: string }, { NotebookId: string }),
    ExportNotebook: operation({ NotebookId: required }, { Payload: string }),
    UpdateNotebook: operation({ NotebookId: required, Payload: required, Type: required, ClientRequestToken: string }, {}),
    DeleteNotebook: operation({ NotebookId: required }, {}),
    GetNotebookMetadata: operation({ NotebookId: required }, {}),
    ListNotebookMetadata: operation({ WorkGroup: required, ...page }, { NextToken: string }),
    UpdateNotebookMetadata: operation({ NotebookId: required, Name: required, ClientRequestToken: string }, {}),
    ListNotebookSessions: operation({ NotebookId: required, ...page }, { NextToken: string }),
    CreatePresignedNotebookUrl: operation({ SessionId: required }, { AuthTokenExpirationTime: required(long) }),

    // Interactive sessions and their executors
    StartSession: operation(
      {
        WorkGroup: required,
        EngineConfiguration: required({ AdditionalConfigs: parameters, SparkProperties: parameters }),
        ClientRequestToken: string,
      },
      { SessionId: string },
    ),
    GetSession: operation({ SessionId: required }, {}),
    GetSessionStatus: operation({ SessionId: required }, {}),
    ListSessions: operation({ WorkGroup: required, ...page }, { NextToken: string }),
    TerminateSession: operation({ SessionId: required }, {}),
    ListExecutors: operation(
      { SessionId: required, ...page },
      { ExecutorsSummary: [{ StartDateTime: long, TerminationDateTime: long, ExecutorSize: long }], NextToken: string },
    ),
    ListApplicationDPUSizes: operation({ ...page }, { NextToken: string }),

    // Calculations that run in a session
    StartCalculationExecution: operation(
      {
        SessionId: required,
        CalculationConfiguration: deprecated({ CodeBlock: string }, 'Give the code as CodeBlock of the request itself.'),
        CodeBlock: string,
        ClientRequestToken: string,
      },
      { CalculationExecutionId: string },
    ),
    GetCalculationExecution: operation({ CalculationExecutionId: required }, {}),
    GetCalculationExecutionCode: operation({ CalculationExecutionId: required }, { CodeBlock: string }),
    GetCalculationExecutionStatus: operation({ CalculationExecutionId: required }, {}),
    ListCalculationExecutions: operation({ SessionId: required, ...page }, { NextToken: string }),
    StopCalculationExecution: operation({ CalculationExecutionId: required }, {}),

    // Tags
    ...tagging('ResourceTYX', tags),
    ListTagsForResource: operation({ ResourceTYX: required, ...page }, { Tags: tags, NextToken: string }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetQueryResults: null,
    ListApplicationDPUSizes: null,
    ListCalculationExecutions: null,
    ListCapacityReservations: null,
    ListDataCatalogs: 'DataCatalogsSummary',
    ListDatabases: 'DatabaseList',
    ListEngineVersions: null,
    ListExecutors: null,
    ListNamedQueries: null,
    ListPreparedStatements: null,
    ListQueryExecutions: null,
    ListSessions: null,
    ListTableMetadata: 'TableMetadataList',
    ListTagsForResource: 'Tags',
    ListWorkGroups: null,
  },
);
