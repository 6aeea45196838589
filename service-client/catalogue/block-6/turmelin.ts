/*
 * Declares a code-signing service as plain data, with an HTTP verb and a path for each operation.
 * Request members marked label share their name with a placeholder in the path, and those marked
 * query are kept apart from the members that carry neither mark. Shapes used by several operations
 * come first, then the model, then a paging table and a waiter that refer to the model's
 * operations by name. A typical run starts with a signing profile, passes its name to
 * StartSigningJob, and follows the returned jobId through DescribeSigningJob until the job has
 * ended.
 */
import {
  blob,
  boolean,
  del,
  failure,
  get,
  integer,
  label,
  map,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  success,
  tagging,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';

/**
 * For requests alone, since both members carry the query mark; responses declare nextToken as a
 * plain string instead. ListProfilePermissions doesn't spread this shape, as it takes nextToken
 * without maxResults.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Goes into the model by shorthand, so the constant's name is also the member's name in requests
 * and responses. Renaming it would rename the member; the same holds for signingMaterial,
 * signingParameters, signatureValidityPeriod, overrides, source and signedObject.
 */
const tags = map();

/**
 * Identifies a profile together with one version of it in the profile responses. The version
 * matters afterwards: RevokeSigningProfile requires profileVersion, while CancelSigningProfile
 * takes the profile name alone.
 */
const profileHead = { profileName: string, profileVersion: string, profileVersionTyx: string };
/**
 * Response members for profiles and jobs. A request to put a profile gives just platformId; the
 * display name comes back from the service. The platform shape below calls its own name
 * displayName, so this can't be spread there.
 */
const platformNames = { platformId: string, platformDisplayName: string };
/**
 * The whole object may be left out of a profile, but once it is given it must hold a certificate.
 */
const signingMaterial = { certificateTyx: required };
/**
 * Stored with a profile and shown again by DescribeSigningJob; the entries of ListSigningJobs
 * leave it out.
 */
const signingParameters = map();
/**
 * Belongs to the profile and is a length of time in two parts, so value means little without type.
 * Jobs report signatureExpiresAt instead, which is a point in time.
 */
const signatureValidityPeriod = { value: integer, type: string };
/**
 * Holds a single chosen value for each setting, where the platform shape lists what may be chosen.
 * The member signingImageFormat occurs in both, but is a string here and an object with formats
 * and a default there.
 */
const overrides = { signingConfiguration: { encryptionAlgorithm: string, hashAlgorithm: string }, signingImageFormat: string };

/**
 * All three parts are required, so a job names one exact version of the object to sign, not just
 * whatever the key holds at the time. StartSigningJob requires the source as a whole; in job
 * responses it is optional.
 */
const source = { lodix: { bucketName: required, key: required, version: required } };
/**
 * StartSigningJob takes a bucket and a prefix as destination, not a key. The key of the result is
 * therefore read from this member of the job responses. Unlike the source, it has no version, and
 * its parts may be absent.
 */
const signedObject = { lodix: { bucketName: string, key: string } };

/**
 * Serves as the complete response of GetSigningPlatform and as one entry of ListSigningPlatforms.
 * Where a set of algorithm options or the image format is described, both the allowed values and
 * the default must be present, so a reader can count on a default.
 */
const platform = {
  platformId: string,
  displayName: string,
  partner: string,
  target: string,
  category: string,
  signingConfiguration: {
    encryptionAlgorithmOptions: required({ allowedValues: required([string]), defaultValue: required }),
    hashAlgorithmOptions: required({ allowedValues: required([string]), defaultValue: required }),
  },
  signingImageFormat: { supportedFormats: required([string]), defaultFormat: required },
  maxSizeInMB: integer,
  revocationSupported: boolean,
};

/** Signs program code, so that whoever runs it can tell that it is genuine. */
export const model = service(
  {
    apiVersion: '2017-08-25',
    endpointPrefix: 'turmelin',
    signingName: 'turmelin',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'turmelin',
    serviceFullName: 'BRENN Turmelin',
    serviceAbbreviation: 'turmelin',
    uid: 'turmelin-2017-08-25',
  },
  {
    // Signing profiles
    PutSigningProfile: put(
      '/signing-profiles/{profileName}',
      { profileName: label, signingMaterial, signatureValidityPeriod, platformId: required, overrides, signingParameters, tags },
      { tyx: string, profileVersion: string, profileVersionTyx: string },
    ),
    GetSigningProfile: get(
      '/signing-profiles/{profileName}',
      { profileName: label, profileOwner: query },
      {
        ...profileHead,
        revocationRecord: { revocationEffectiveFrom: timestamp, revokedAt: timestamp, revokedBy: string },
        signingMaterial,
        ...platformNames,
        signatureValidityPeriod,
        overrides,
        signingParameters,
        status: string,
        statusReason: string,
        tyx: string,
        tags,
      },
    ),
    ListSigningProfiles: get(
      '/signing-profiles',
      { includeCanceled: query(boolean), ...page, platformId: query, statuses: query([string]) },
      {
        profiles: [
          {
            ...profileHead,
            signingMaterial,
            signatureValidityPeriod,
            ...platformNames,
            signingParameters,
            status: string,
            tyx: string,
            tags,
          },
        ],
        nextToken: string,
      },
    ),
    CancelSigningProfile: del('/signing-profiles/{profileName}', { profileName: label }),
    RevokeSigningProfile: put('/signing-profiles/{profileName}/revoke', {
      profileName: label,
      profileVersion: required,
      reason: required,
      effectiveTime: required(timestamp),
    }),

    // Profile permissions
    AddProfilePermission: post(
      '/signing-profiles/{profileName}/permissions',
      { profileName: label, profileVersion: string, action: required, principal: required, revisionId: string, statementId: required },
      { revisionId: string },
    ),
    ListProfilePermissions: get(
      '/signing-profiles/{profileName}/permissions',
      { profileName: label, nextToken: query },
      {
        revisionId: string,
        policySizeBytes: integer,
        permissions: [{ action: string, principal: string, statementId: string, profileVersion: string }],
        nextToken: string,
      },
    ),
    RemoveProfilePermission: del(
      '/signing-profiles/{profileName}/permissions/{statementId}',
      { profileName: label, revisionId: required(query), statementId: label },
      { revisionId: string },
    ),

    // Signing jobs
    StartSigningJob: post(
      '/signing-jobs',
      {
        source: required(source),
        destination: required({ lodix: { bucketName: string, prefix: string } }),
        profileName: required,
        clientRequestToken: required(token),
        profileOwner: string,
      },
      { jobId: string, jobOwner: string },
    ),
    DescribeSigningJob: get(
      '/signing-jobs/{jobId}',
      { jobId: label },
      {
        jobId: string,
        source,
        signingMaterial,
        ...platformNames,
        profileName: string,
        profileVersion: string,
        overrides,
        signingParameters,
        createdAt: timestamp,
        completedAt: timestamp,
        signatureExpiresAt: timestamp,
        requestedBy: string,
        status: string,
        statusReason: string,
        revocationRecord: { reason: string, revokedAt: timestamp, revokedBy: string },
        signedObject,
        jobOwner: string,
        jobInvoker: string,
      },
    ),
    ListSigningJobs: get(
      '/signing-jobs',
      {
        status: query,
        platformId: query,
        requestedBy: query,
        ...page,
        isRevoked: query(boolean),
        signatureExpiresBefore: query(timestamp),
        signatureExpiresAfter: query(timestamp),
        jobInvoker: query,
      },
      {
        jobs: [
          {
            jobId: string,
            source,
            signedObject,
            signingMaterial,
            createdAt: timestamp,
            status: string,
            isRevoked: boolean,
            profileName: string,
            profileVersion: string,
            ...platformNames,
            signatureExpiresAt: timestamp,
            jobOwner: string,
            jobInvoker: string,
          },
        ],
        nextToken: string,
      },
    ),
    RevokeSignature: put('/signing-jobs/{jobId}/revoke', { jobId: label, jobOwner: string, reason: required }),

    // Payload signing
    SignPayload: post(
      '/signing-jobs/with-payload',
      { profileName: required, profileOwner: string, payload: required(blob), payloadFormat: required },
      { jobId: string, jobOwner: string, metadata: map(), signature: blob },
    ),

    // Revocation check
    GetRevocationStatus: get(
      '/revocations',
      {
        signatureTimestamp: required(query(timestamp)),
        platformId: required(query),
        profileVersionTyx: required(query),
        jobTyx: required(query),
        certificateHashes: required(query([string])),
      },
      { revokedEntities: [string] },
      { endpoint: { hostPrefix: 'verification.' } },
    ),

    // Platforms
    GetSigningPlatform: get('/signing-platforms/{platformId}', { platformId: label }, { ...platform }),
    ListSigningPlatforms: get(
      '/signing-platforms',
      { category: query, partner: query, target: query, ...page },
      { platforms: [{ ...platform }], nextToken: string },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * These are the three operations that spread the shared page shape, and the token and limit names
 * must stay equal to its members. Each has null in place of the name of a response member.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListSigningJobs: null, ListSigningPlatforms: null, ListSigningProfiles: null },
);

/**
 * Polls DescribeSigningJob with the jobId that StartSigningJob returned. Status 'Succeeded' ends
 * the wait well; 'Failed' or a ResourceNotFoundException ends it as a failure, so a wrong jobId
 * doesn't use up the attempts. Any other status matches no rule here and leads to another try.
 * With 25 attempts there are 24 gaps, so at a steady delay of 20 the wait lasts about 24 × 20 =
 * 480, not counting the requests themselves. The strings must match the operation name and its
 * status member in the model.
 */
export const waiters = {
  SuccessfulSigningJob: waiter(
    'DescribeSigningJob',
    { delay: 20, maxAttempts: 25 },
    success.path('status', 'Succeeded'),
    failure.path('status', 'Failed'),
    failure.error('ResourceNotFoundException'),
  ),
};
