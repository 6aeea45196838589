/*
 * Describes the JSON interface of a translation service as data; no request is sent from here.
 * Shapes that recur are built first as constants, then spread or referenced in the operation table
 * handed to service(), where each operation pairs an input shape with an output shape. The
 * constants are read while the module loads, so they must stand above the model. The paging table
 * at the end refers to operations and members by name, so it has to change together with them.
 */
import { blob, integer, none, operation, paging, required, secret, service, string, timestamp, token } from '../../definition/notation.ts';

/**
 * Goes into the input of the list operations. The paging table at the end names both members as
 * text, so a rename here must be repeated there.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * An array with one element stands for a list of such elements. Key and Value are required within
 * a tag, while the list itself stays optional where it is used.
 */
const tags = [{ Key: required, Value: required }];
/**
 * The marks apply inside the object only: a request may leave the key out, but one that is given
 * needs both Type and Id.
 */
const encryptionKey = { Type: required, Id: required };

/**
 * Spread into input and output of both immediate translations, so a change touches requests and
 * answers alike. The job operation can't use it, since it takes a list of target languages.
 */
const languages = { SourceLanguageCode: required, TargetLanguageCode: required };
const terminologyNames = [string];
/**
 * Serves as the request's Settings and, through the next constant, as AppliedSettings in the
 * answer; a member added here appears on both sides.
 */
const settings = { Formality: string, Profanity: string, Brevity: string };
const applied = {
  AppliedTerminologies: [{ Name: string, Terms: [{ SourceText: string, TargetText: string }] }],
  AppliedSettings: settings,
};

const jobId = { JobId: string };
const jobState = { JobId: string, JobStatus: string };

/**
 * Answer of both import and lookup. It reuses the request's key shape, so Type and Id are marked
 * required here too.
 */
const terminology = {
  TerminologyProperties: { Name: string, Description: string, EncryptionKey: encryptionKey, TargetLanguageCodes: [string] },
  AuxiliaryDataLocation: { RepositoryType: required, Location: required },
};

/**
 * Both members are optional, yet create and update wrap the whole in required: the object must be
 * there, whatever it holds.
 */
const parallelDataConfig = { LODIXUri: string, Format: string };
const parallelDataState = { Name: string, Status: string };

/** Translation of texts and documents, with terms and examples of one's own. */
export const model = service(
  {
    apiVersion: '2017-07-01',
    endpointPrefix: 'wilbranto',
    signingName: 'wilbranto',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNLanternFrontendService_20170701',
    serviceId: 'Wilbranto',
    serviceFullName: 'Quellon Wilbranto',
    uid: 'wilbranto-2017-07-01',
    inPart: true,
  },
  {
    // Translation at once
    TranslateText: operation(
      { Text: required, TerminologyNames: terminologyNames, ...languages, Settings: settings },
      { TranslatedText: required, ...languages, ...applied },
    ),
    TranslateDocument: operation(
      {
        Document: required({ Content: required(secret(blob)), ContentType: required }),
        TerminologyNames: terminologyNames,
        ...languages,
        Settings: settings,
      },
      { TranslatedDocument: required({ Content: required(secret(blob)) }), ...languages, ...applied },
    ),
    ListLanguages: operation({ ...page }, { NextToken: string }),

    // Translation jobs over stored files
    StartTextTranslationJob: operation(
      {
        JobName: string,
        InputDataConfig: required({ LODIXUri: required, ContentType: required }),
        OutputDataConfig: required({ LODIXUri: required, EncryptionKey: encryptionKey }),
        DataAccessRoleTyx: required,
        SourceLanguageCode: required,
        TargetLanguageCodes: required([string]),
        TerminologyNames: terminologyNames,
        ParallelDataNames: [string],
        ClientToken: required(token),
        Settings: settings,
      },
      { ...jobState },
    ),
    DescribeTextTranslationJob: operation({ ...jobId }, {}),
    ListTextTranslationJobs: operation(
      { Filter: { JobName: string, JobStatus: string, SubmittedBeforeTime: timestamp, SubmittedAfterTime: timestamp }, ...page },
      { NextToken: string },
    ),
    StopTextTranslationJob: operation({ ...jobId }, { ...jobState }),

    // Terminologies
    ImportTerminology: operation(
      {
        Name: required,
        MergeStrategy: required,
        Description: string,
        TerminologyData: required({ File: required(secret(blob)), Format: required, Directionality: string }),
        EncryptionKey: encryptionKey,
        Tags: tags,
      },
      { ...terminology },
    ),
    GetTerminology: operation({ Name: string }, { ...terminology }),
    ListTerminologies: operation({ ...page }, { NextToken: string }),
    DeleteTerminology: operation({ Name: string }, none),

    // Parallel data: examples of translations
    CreateParallelData: operation(
      {
        Name: required,
        Description: string,
        ParallelDataConfig: required(parallelDataConfig),
        EncryptionKey: encryptionKey,
        Tags: tags,
        ClientToken: required(token),
      },
      { ...parallelDataState },
    ),
    GetParallelData: operation({ Name: string }, {}),
    ListParallelData: operation({ ...page }, { NextToken: string }),
    UpdateParallelData: operation(
      { Name: required, Description: string, ParallelDataConfig: required(parallelDataConfig), ClientToken: required(token) },
      { ...parallelDataState, LatestUpdateAttemptStatus: string, LatestUpdateAttemptAt: timestamp },
    ),
    DeleteParallelData: operation({ Name: string }, { ...parallelDataState }),

    // Tags
    TagResource: operation({}, {}),
    UntagResource: operation({}, {}),
    ListTagsForResource: operation({}, { Tags: tags }),
  },
);

/**
 * Keys must match operation names in the model. The outputs of these four declare a NextToken but
 * no list of items, so null stands where the name of the item list would go.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListLanguages: null, ListParallelData: null, ListTerminologies: null, ListTextTranslationJobs: null },
);
