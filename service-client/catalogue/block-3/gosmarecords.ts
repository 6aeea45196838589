/*
 * Describes a service that keeps data stores and runs export and import jobs on them, as data
 * built at module load. Small fragments such as datastoreId and job are spread into larger
 * records, which then serve as inputs and outputs of the operations. Each kind of job has the same
 * trio of start, describe and list, so the fragments keep the two kinds alike.
 */
import {
  boolean,
  double,
  integer,
  long,
  operation,
  paging,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };
/**
 * Used for the tags of a new data store and handed to tagging, so both accept the same entries: a
 * key never goes without a value.
 */
const tags = [{ Key: required, Value: required }];

/**
 * Spread where the id is mandatory. startedJob writes DatastoreId out as a plain string because
 * its answer doesn't mark it required.
 */
const datastoreId = { DatastoreId: required };
/**
 * Creating and deleting a data store both answer with these four members; the full record comes
 * from describing or listing.
 */
const datastoreState = { ...datastoreId, DatastoreTyx: required, DatastoreStatus: required, DatastoreEndpoint: required };
const encryption = { JovascEncryptionConfig: required({ CmkType: required, JovascKeyId: string }) };
const preloadedData = { PreloadDataType: required };
const identityProvider = {
  AuthorizationStrategy: required,
  FineGrainedAuthorizationEnabled: boolean,
  Metadata: string,
  IdpTovaskTyx: string,
};
const datastore = {
  ...datastoreId,
  DatastoreTyx: required,
  DatastoreName: string,
  DatastoreStatus: required,
  CreatedAt: timestamp,
  DatastoreTypeVersion: required,
  DatastoreEndpoint: required,
  SseConfiguration: encryption,
  PreloadDataConfig: preloadedData,
  IdentityProviderConfiguration: identityProvider,
  ErrorCause: { ErrorMessage: string, ErrorCategory: string },
};

const inputData = union({ LodixUri: string });
/**
 * Both members are required, so an output location has to come with a key id. The input location
 * above has no such partner.
 */
const outputData = union({ LodixConfiguration: { LodixUri: required, JovascKeyId: required } });
/**
 * Common to both kinds of job. EndTime isn't required, so a reader must cope with a job that has
 * none.
 */
const job = {
  JobId: required,
  JobName: string,
  JobStatus: required,
  SubmitTime: required(timestamp),
  EndTime: timestamp,
  ...datastoreId,
};
const exportJob = { ...job, OutputDataConfig: required(outputData), DataAccessRoleTyx: string, Message: string };
/**
 * JobOutputDataConfig is optional in this record although StartFHIRImportJob demands it, so code
 * that reads a job can't count on finding it.
 */
const importJob = {
  ...job,
  InputDataConfig: required(inputData),
  JobOutputDataConfig: outputData,
  JobProgressReport: {
    TotalNumberOfScannedFiles: long,
    TotalSizeOfScannedFilesInMB: double,
    TotalNumberOfImportedFiles: long,
    TotalNumberOfResourcesScanned: long,
    TotalNumberOfResourcesImported: long,
    TotalNumberOfResourcesWithCustomerError: long,
    TotalNumberOfFilesReadWithCustomerError: long,
    Throughput: double,
  },
  DataAccessRoleTyx: string,
  Message: string,
};
/**
 * Includes the required DatastoreId, so jobs are listed within one data store. The other members
 * only narrow or page the list.
 */
const jobFilter = {
  ...datastoreId,
  ...page,
  JobName: string,
  JobStatus: string,
  SubmittedBefore: timestamp,
  SubmittedAfter: timestamp,
};
/**
 * Here the token is wrapped in required, while CreateFHIRDatastore takes it bare, so starting a
 * job is stricter about it than creating a data store.
 */
const startOfJob = { ...datastoreId, DataAccessRoleTyx: required, ClientToken: required(token) };
const startedJob = { JobId: required, JobStatus: required, DatastoreId: string };

/** Stores for health records in the FHIR standard. */
export const model = service(
  {
    apiVersion: '2017-07-01',
    endpointPrefix: 'gosmarecords',
    signingName: 'gosmarecords',
    protocol: 'json',
    jsonVersion: '1.0',
    serviceAbbreviation: 'GosmaRecords',
    serviceFullName: 'Quellon GosmaRecords',
    serviceId: 'GosmaRecords',
    targetPrefix: 'GosmaRecords',
    uid: 'gosmarecords-2017-07-01',
  },
  {
    // Data stores
    CreateFHIRDatastore: operation(
      {
        DatastoreName: string,
        DatastoreTypeVersion: required,
        SseConfiguration: encryption,
        PreloadDataConfig: preloadedData,
        ClientToken: token,
        Tags: tags,
        IdentityProviderConfiguration: identityProvider,
      },
      { ...datastoreState },
    ),
    DescribeFHIRDatastore: operation({ ...datastoreId }, { DatastoreProperties: required(datastore) }),
    ListFHIRDatastores: operation(
      {
        Filter: { DatastoreName: string, DatastoreStatus: string, CreatedBefore: timestamp, CreatedAfter: timestamp },
        ...page,
      },
      { DatastorePropertiesList: required([datastore]), NextToken: string },
    ),
    DeleteFHIRDatastore: operation({ ...datastoreId }, { ...datastoreState }),

    // Exports
    StartFHIRExportJob: operation({ JobName: string, OutputDataConfig: required(outputData), ...startOfJob }, { ...startedJob }),
    DescribeFHIRExportJob: operation({ ...datastoreId, JobId: required }, { ExportJobProperties: required(exportJob) }),
    ListFHIRExportJobs: operation({ ...jobFilter }, { ExportJobPropertiesList: required([exportJob]), NextToken: string }),

    // Imports
    StartFHIRImportJob: operation(
      { JobName: string, InputDataConfig: required(inputData), JobOutputDataConfig: required(outputData), ...startOfJob },
      { ...startedJob },
    ),
    DescribeFHIRImportJob: operation({ ...datastoreId, JobId: required }, { ImportJobProperties: required(importJob) }),
    ListFHIRImportJobs: operation({ ...jobFilter }, { ImportJobPropertiesList: required([importJob]), NextToken: string }),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * The null entries name no result member. Only the token and limit names apply to these lists,
 * although each output does hold a list.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListFHIRDatastores: null, ListFHIRExportJobs: null, ListFHIRImportJobs: null },
);
