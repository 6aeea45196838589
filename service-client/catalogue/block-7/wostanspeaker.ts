/*
 * Describes the JSON interface of a service that tells speakers and fraudsters by voice. Nearly
 * everything hangs on a domain: speakers, fraudsters, watchlists and jobs carry its id, and
 * EvaluateSession asks within one domain. The two kinds of batch job share their request, summary
 * and detail shapes and differ only in one configuration object. The constants are combined by
 * spreading, so a change to a small one reaches every operation built on it, in requests and
 * answers alike.
 */
import {
  boolean,
  idempotent,
  integer,
  none,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };
/**
 * Kept apart from the tag list because UntagResource takes a plain list of keys, which must have
 * the same secret mark as the keys of full tags.
 */
const tagKey = secret();
const tags = [{ Key: required(tagKey), Value: required(secret) }];

const domainId = { DomainId: required };
const domainName = secret();
const domainDescription = secret();
/**
 * Required as a whole when a domain is created or updated, optional in the domain that comes back.
 * The key id inside is required in both cases.
 */
const encryption = { JovascKeyId: required };
/**
 * Serves the single answers and the list alike, so list entries declare as much as a described
 * domain. The update details keep the old key's id beside a status, which lets a caller follow a
 * change of key.
 */
const domain = {
  Tyx: string,
  CreatedAt: timestamp,
  Description: domainDescription,
  DomainId: string,
  DomainStatus: string,
  Name: domainName,
  ServerSideEncryptionConfiguration: encryption,
  ServerSideEncryptionUpdateDetails: { Message: string, OldJovascKeyId: string, UpdateStatus: string },
  UpdatedAt: timestamp,
  WatchlistDetails: { DefaultWatchlistId: required },
};
/**
 * Single answers nest the domain under Domain, while the list puts the bare shape into
 * DomainSummaries.
 */
const theDomain = { Domain: domain };

/**
 * Shared by fraudsters, registration and fraud detection, so these hold ids only; the watchlist
 * itself must be looked up.
 */
const watchlistIds = [string];
const watchlist = {
  CreatedAt: timestamp,
  DefaultWatchlist: boolean,
  Description: secret(),
  DomainId: string,
  Name: secret(),
  UpdatedAt: timestamp,
  WatchlistId: string,
};
const theWatchlist = { Watchlist: watchlist };
/**
 * Wrapped once and then spread into describe and delete. Spreading copies own enumerable
 * properties, so whatever partly adds reaches those inputs only if it is kept in that form. The
 * update has its own wrapped shape, with both ids required.
 */
const watchlistId = partly({ DomainId: string, WatchlistId: string });

/**
 * The id a caller sends is marked secret, whereas the generated id in answers is a plain string.
 * Speakers follow the same pattern.
 */
const fraudsterId = { ...domainId, FraudsterId: required(secret()) };
/**
 * Adds the watchlist to the fraudster's two ids; both adding to a list and removing from it need
 * all three.
 */
const listedFraudster = { ...fraudsterId, WatchlistId: required };
const fraudster = { CreatedAt: timestamp, DomainId: string, GeneratedFraudsterId: string, WatchlistIds: watchlistIds };

const speakerId = { ...domainId, SpeakerId: required(secret()) };
/**
 * One constant for the speaker shape and for the authentication result of a session, so the
 * customer's own id has the secret mark in both places.
 */
const customerSpeakerId = secret();
const speaker = {
  CreatedAt: timestamp,
  CustomerSpeakerId: customerSpeakerId,
  DomainId: string,
  GeneratedSpeakerId: string,
  LastAccessedAt: timestamp,
  Status: string,
  UpdatedAt: timestamp,
};

const jobName = secret();
const inputData = { LodixUri: required };
/**
 * The location is required, the key optional. The same object comes back in the job, so both marks
 * hold there too.
 */
const outputData = { JovascKeyId: string, LodixUri: required };
/**
 * Common part of both start operations; enrolment adds EnrollmentConfig and registration adds
 * RegistrationConfig. Domain, role, input and output are required, while the token and the job
 * name may be left out.
 */
const jobRequest = {
  ClientToken: token,
  DataAccessRoleTyx: required,
  ...domainId,
  InputDataConfig: required(inputData),
  JobName: jobName,
  OutputDataConfig: required(outputData),
};
/**
 * What the job lists return. A failed job can be told here from its status and failure details,
 * but its role, locations and configuration need a describe call.
 */
const jobSummary = {
  CreatedAt: timestamp,
  DomainId: string,
  EndedAt: timestamp,
  FailureDetails: { Message: string, StatusCode: integer },
  JobId: string,
  JobName: jobName,
  JobProgress: { PercentComplete: integer },
  JobStatus: string,
};
/**
 * Summary plus the role and both locations. The locations are optional at this level, unlike in
 * the request, though the URI inside each remains required.
 */
const job = { ...jobSummary, DataAccessRoleTyx: string, InputDataConfig: inputData, OutputDataConfig: outputData };
const jobId = partly({ JobId: string });
/**
 * Listing jobs needs a domain; the status is an optional filter and combines with paging.
 */
const jobPage = { ...domainId, JobStatus: string, ...page };

/**
 * Used unchanged in the request and in the returned job, so a caller can compare what was asked
 * with what was recorded.
 */
const registration = { DuplicateRegistrationAction: string, FraudsterSimilarityThreshold: integer, WatchlistIds: watchlistIds };
const registrationJob = { Job: { ...job, RegistrationConfig: registration } };
/**
 * Enrolment can check for fraudsters on the way: the nested object has its own action, threshold
 * and watchlists, separate from the action for speakers already enrolled.
 */
const enrollment = {
  ExistingEnrollmentAction: string,
  FraudDetectionConfig: { FraudDetectionAction: string, RiskThreshold: integer, WatchlistIds: watchlistIds },
};
const enrollmentJob = { Job: { ...job, EnrollmentConfig: enrollment } };

/**
 * Spread separately into the authentication and the fraud result of a session, so each reports the
 * span of audio it rests on and the two spans may differ.
 */
const heard = { AudioAggregationEndedAt: timestamp, AudioAggregationStartedAt: timestamp };

/** Recognises callers by their voice, speakers and known fraudsters alike. */
export const model = service(
  {
    apiVersion: '2021-09-27',
    endpointPrefix: 'wostanspeaker',
    signingName: 'wostanspeaker',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'WostanSpeaker',
    serviceId: 'Wostan Speaker',
    serviceFullName: 'Quellon Wostan Speaker',
    uid: 'wostan-speaker-2021-09-27',
  },
  {
    // Domains
    CreateDomain: operation(
      {
        ClientToken: token,
        Description: domainDescription,
        Name: required(domainName),
        ServerSideEncryptionConfiguration: required(encryption),
        Tags: tags,
      },
      { ...theDomain },
      idempotent,
    ),
    DescribeDomain: operation(partly({ DomainId: string }), { ...theDomain }),
    ListDomains: operation({ ...page }, { DomainSummaries: [{ ...domain }], NextToken: string }),
    UpdateDomain: operation(
      {
        Description: domainDescription,
        ...domainId,
        Name: required(domainName),
        ServerSideEncryptionConfiguration: required(encryption),
      },
      { ...theDomain },
    ),
    DeleteDomain: operation(partly({ DomainId: string }), none, idempotent),

    // Calls
    EvaluateSession: operation(
      { ...domainId, SessionNameOrId: required },
      {
        AuthenticationResult: {
          ...heard,
          AuthenticationResultId: string,
          Configuration: { AcceptanceThreshold: required(integer) },
          CustomerSpeakerId: customerSpeakerId,
          Decision: string,
          GeneratedSpeakerId: string,
          Score: integer,
        },
        DomainId: string,
        FraudDetectionResult: {
          ...heard,
          Configuration: { RiskThreshold: integer, WatchlistId: string },
          Decision: string,
          FraudDetectionResultId: string,
          Reasons: [string],
          RiskDetails: {
            KnownFraudsterRisk: required({ GeneratedFraudsterId: string, RiskScore: required(integer) }),
            VoiceSpoofingRisk: required({ RiskScore: required(integer) }),
          },
        },
        SessionId: string,
        SessionName: string,
        StreamingStatus: string,
      },
    ),

    // Speakers
    DescribeSpeaker: operation({ ...speakerId }, partly({})),
    ListSpeakers: operation({ ...domainId, ...page }, { NextToken: string, SpeakerSummaries: [speaker] }),
    OptOutSpeaker: operation({ ...speakerId }, partly({})),
    DeleteSpeaker: operation({ ...speakerId }, none),
    StartSpeakerEnrollmentJob: operation({ ...jobRequest, EnrollmentConfig: enrollment }, { ...enrollmentJob }, idempotent),
    DescribeSpeakerEnrollmentJob: operation({ ...jobId }, { ...enrollmentJob }),
    ListSpeakerEnrollmentJobs: operation({ ...jobPage }, { JobSummaries: [{ ...jobSummary }], NextToken: string }),

    // Fraudsters
    DescribeFraudster: operation({ ...fraudsterId }, partly({})),
    ListFraudsters: operation({ ...domainId, ...page, WatchlistId: string }, { FraudsterSummaries: [fraudster], NextToken: string }),
    DeleteFraudster: operation({ ...fraudsterId }, none),
    StartFraudsterRegistrationJob: operation({ ...jobRequest, RegistrationConfig: registration }, { ...registrationJob }, idempotent),
    DescribeFraudsterRegistrationJob: operation({ ...jobId }, { ...registrationJob }),
    ListFraudsterRegistrationJobs: operation({ ...jobPage }, { JobSummaries: [{ ...jobSummary }], NextToken: string }),

    // Watchlists of fraudsters
    CreateWatchlist: operation(partly({ ClientToken: token }), { ...theWatchlist }, idempotent),
    DescribeWatchlist: operation({ ...watchlistId }, { ...theWatchlist }),
    ListWatchlists: operation({ ...domainId, ...page }, { NextToken: string, WatchlistSummaries: [{ ...watchlist }] }),
    UpdateWatchlist: operation(partly({ ...domainId, WatchlistId: required }), { ...theWatchlist }),
    DeleteWatchlist: operation({ ...watchlistId }, none),
    AssociateFraudster: operation({ ...listedFraudster }, partly({})),
    DisassociateFraudster: operation({ ...listedFraudster }, partly({})),

    // Tags
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([tagKey]) }, {}),
    ListTagsForResource: operation({ ResourceTyx: required }, { Tags: tags }),
  },
);

/**
 * Each value names the output member holding the items. Both job lists use JobSummaries, which
 * causes no clash because the table is keyed by operation.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDomains: 'DomainSummaries',
    ListFraudsterRegistrationJobs: 'JobSummaries',
    ListFraudsters: 'FraudsterSummaries',
    ListSpeakerEnrollmentJobs: 'JobSummaries',
    ListSpeakers: 'SpeakerSummaries',
    ListWatchlists: 'WatchlistSummaries',
  },
);
