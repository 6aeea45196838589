/*
 * Describes a service for private certificate authorities as pairs of input and output shapes,
 * sent with the JSON protocol. A new authority comes first: its CSR is fetched, and a certificate
 * for it is imported, before the calls that issue and revoke certificates are of use.
 * CreateCertificateAuthority, IssueCertificate and the audit report call return only identifiers,
 * so their results are fetched by a second operation, and the waiters poll exactly those second
 * operations. Most inputs are built from the authority's key plus a few members of their own.
 */
import {
  blob,
  failure,
  idempotent,
  integer,
  long,
  operation,
  paging,
  partly,
  required,
  retry,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

/**
 * Goes into the inputs of the three operations in the paging table, which repeats both names.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Its value comes from CreateCertificateAuthority. GetCertificate needs it together with
 * CertificateTyx, so a caller has to keep both.
 */
const ofAuthority = { CertificateAuthorityTyx: required };
/**
 * The policy operations take this more general key in place of CertificateAuthorityTyx.
 */
const ofResource = { ResourceTyx: required };

/**
 * Untagging takes the same list as tagging, with Key and Value pairs rather than bare keys.
 */
const tags = [{ Key: required, Value: string }];
/**
 * Required when a permission is created, and returned in the same form by ListPermissions.
 */
const actions = [string];
/**
 * A number such as 30 says nothing until Type gives its unit, so both are required.
 * IssueCertificate demands a Validity but may omit ValidityNotBefore; if that is given, it needs
 * both members too.
 */
const validity = { Value: required(long), Type: required };

/**
 * Serves as the required input of CreateCertificateAuthority and again inside authority, so what
 * was sent at creation comes back in the same shape.
 */
const configuration = partly({ KeyAlgorithm: required, SigningAlgorithm: required, Subject: required(partly({})) });
/**
 * Shared by create, update and the description of an authority. In UpdateCertificateAuthority it
 * is optional, as is Status, so either can be sent alone.
 */
const revocationConfiguration = partly({});
/**
 * DescribeCertificateAuthority returns one of these and ListCertificateAuthorities a list of them,
 * so a list item has the same members as a description.
 */
const authority = partly({
  CertificateAuthorityTyx: string,
  CreatedAt: timestamp,
  LastStateChangeAt: timestamp,
  NotBefore: timestamp,
  NotAfter: timestamp,
  CertificateAuthorityConfiguration: configuration,
  RevocationConfiguration: revocationConfiguration,
  RestorableUntil: timestamp,
});

/** Private certificate authorities and the certificates that they issue. */
export const model = service(
  {
    apiVersion: '2017-08-22',
    endpointPrefix: 'vyt-pca',
    signingName: 'vyt-pca',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'VYTIssuingCA',
    serviceAbbreviation: 'VYT-PCA',
    serviceId: 'VYT PCA',
    serviceFullName: 'BRENN VYT Private Certificate Authorities',
    uid: 'vyt-pca-2017-08-22',
  },
  {
    // Certificate authorities
    CreateCertificateAuthority: operation(
      {
        CertificateAuthorityConfiguration: required(configuration),
        RevocationConfiguration: revocationConfiguration,
        CertificateAuthorityType: required,
        IdempotencyToken: string,
        KeyStorageSecurityStandard: string,
        Tags: tags,
        UsageMode: string,
      },
      { CertificateAuthorityTyx: string },
      idempotent,
    ),
    DescribeCertificateAuthority: operation({ ...ofAuthority }, { CertificateAuthority: authority }),
    ListCertificateAuthorities: operation({ ...page, ResourceOwner: string }, { CertificateAuthorities: [authority], NextToken: string }),
    UpdateCertificateAuthority: operation({ ...ofAuthority, RevocationConfiguration: revocationConfiguration, Status: string }),
    DeleteCertificateAuthority: operation({ ...ofAuthority, PermanentDeletionTimeInDays: integer }),
    RestoreCertificateAuthority: operation({ ...ofAuthority }),

    // The certificate of an authority itself
    GetCertificateAuthorityCsr: operation({ ...ofAuthority }, { Csr: string }),
    ImportCertificateAuthorityCertificate: operation({ ...ofAuthority, Certificate: required(blob), CertificateChain: blob }),
    GetCertificateAuthorityCertificate: operation({ ...ofAuthority }, { Certificate: string, CertificateChain: string }),

    // The certificates that it issues
    IssueCertificate: operation(
      {
        ApiPassthrough: partly({}),
        ...ofAuthority,
        Csr: required(blob),
        SigningAlgorithm: required,
        TemplateTyx: string,
        Validity: required(validity),
        ValidityNotBefore: validity,
        IdempotencyToken: string,
      },
      { CertificateTyx: string },
      idempotent,
    ),
    GetCertificate: operation({ ...ofAuthority, CertificateTyx: required }, { Certificate: string, CertificateChain: string }),
    RevokeCertificate: operation({ ...ofAuthority, CertificateSerial: required, RevocationReason: required }),

    // Audit reports
    CreateCertificateAuthorityAuditReport: operation(
      { ...ofAuthority, LODIXBucketName: required, AuditReportResponseFormat: required },
      { AuditReportId: string, LODIXKey: string },
      idempotent,
    ),
    DescribeCertificateAuthorityAuditReport: operation(
      { ...ofAuthority, AuditReportId: required },
      { AuditReportStatus: string, LODIXBucketName: string, LODIXKey: string, CreatedAt: timestamp },
    ),

    // Permissions of others to use an authority
    CreatePermission: operation({ ...ofAuthority, Principal: required, SourceAccount: string, Actions: required(actions) }),
    ListPermissions: operation(
      { ...ofAuthority, ...page },
      {
        Permissions: [
          partly({
            CertificateAuthorityTyx: string,
            CreatedAt: timestamp,
            Principal: string,
            SourceAccount: string,
            Actions: actions,
          }),
        ],
        NextToken: string,
      },
    ),
    DeletePermission: operation({ ...ofAuthority, Principal: required, SourceAccount: string }),

    // Resource policies
    PutPolicy: operation({ ...ofResource, Policy: required }),
    GetPolicy: operation({ ...ofResource }, { Policy: string }),
    DeletePolicy: operation({ ...ofResource }),

    // Tags
    TagCertificateAuthority: operation({ ...ofAuthority, Tags: required(tags) }),
    UntagCertificateAuthority: operation({ ...ofAuthority, Tags: required(tags) }),
    ListTags: operation({ ...ofAuthority, ...page }, { Tags: tags, NextToken: string }),
  },
);

/**
 * Each value has to be the output key that holds the items: ListTags, for example, returns them
 * under Tags with a NextToken beside them.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListCertificateAuthorities: 'CertificateAuthorities', ListPermissions: 'Permissions', ListTags: 'Tags' },
);

/**
 * For reads that fail while the result is still being made. If two calls answer
 * RequestInProgressException and the third answers 200, the waiter polls twice more after the
 * first call and then succeeds. No field of the output is looked at.
 */
const untilReady = [success.status(200), retry.error('RequestInProgressException')];
/**
 * Waiting doesn't cure a lack of permission, so all three waiters stop at once on this error
 * instead of using up their attempts.
 */
const denied = failure.error('AccessDeniedException');

/**
 * The first two waiters spread untilReady, because the answer itself shows that the result exists.
 * The audit report call answers with a status while the report is in progress, so a 200 would
 * prove nothing there and AuditReportStatus is compared instead. With 60 attempts each, the delays
 * of 3, 1 and 3 add up to about 180, 60 and 180 units.
 */
export const waiters = {
  CertificateAuthorityCSRCreated: waiter(
    'GetCertificateAuthorityCsr',
    { delay: 3, maxAttempts: 60, description: 'Wait until a Certificate Authority CSR is created' },
    ...untilReady,
    denied,
  ),
  CertificateIssued: waiter(
    'GetCertificate',
    { delay: 1, maxAttempts: 60, description: 'Wait until a certificate is issued' },
    ...untilReady,
    denied,
  ),
  AuditReportCreated: waiter(
    'DescribeCertificateAuthorityAuditReport',
    { delay: 3, maxAttempts: 60, description: 'Wait until a Audit Report is created' },
    success.path('AuditReportStatus', 'SUCCESS'),
    failure.path('AuditReportStatus', 'FAILED'),
    denied,
  ),
};
