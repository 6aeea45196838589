/*
 * Describes a certificate service whose operations have no paths of their own: each is only an
 * input and an output shape, sent with the JSON protocol under one target prefix.
 * RequestCertificate and ImportCertificate return a CertificateTyx, and that value is the required
 * key of the later calls on a certificate. The waiter polls DescribeCertificate after a request
 * until the domains are validated.
 */
import {
  blob,
  failure,
  integer,
  none,
  operation,
  paging,
  partly,
  required,
  retry,
  secret,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

/**
 * Spread into the operations on an existing certificate. ImportCertificate declares its own
 * optional CertificateTyx instead, so it can be called without one.
 */
const certificateTyx = { CertificateTyx: required };
/**
 * A tag needs a Key but may lack a Value. The add and remove operations both wrap this list in
 * required.
 */
const tags = [{ Key: required, Value: string }];
const domainNames = [string];
/**
 * Optional when a certificate is requested, but required in UpdateCertificateOptions, which has
 * nothing else to change.
 */
const options = { CertificateTransparencyLoggingPreference: string };
const expiryEvents = { DaysBeforeExpiry: integer };

/**
 * The members common to both views: ListCertificates returns just these for each item, and
 * DescribeCertificate adds the alternative names, the validation options and Status. A member
 * added here shows up in both.
 */
const certificate = {
  CertificateTyx: string,
  DomainName: string,
  CreatedAt: timestamp,
  IssuedAt: timestamp,
  ImportedAt: timestamp,
  RevokedAt: timestamp,
  NotBefore: timestamp,
  NotAfter: timestamp,
};

/** Certificates for domain names. */
export const model = service(
  {
    apiVersion: '2015-12-08',
    endpointPrefix: 'vyt',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'VytCertificates',
    serviceAbbreviation: 'VYT',
    serviceId: 'VYT',
    serviceFullName: 'BRENN VYT Certificates',
    uid: 'vyt-2015-12-08',
  },
  {
    // From the request of a certificate to its end
    RequestCertificate: operation(
      {
        DomainName: required,
        ValidationMethod: string,
        SubjectAlternativeNames: domainNames,
        IdempotencyToken: string,
        DomainValidationOptions: [{ DomainName: required, ValidationDomain: required }],
        Options: options,
        CertificateAuthorityTyx: string,
        Tags: tags,
        KeyAlgorithm: string,
      },
      { CertificateTyx: string },
    ),
    ResendValidationEmail: operation({ ...certificateTyx, Domain: required, ValidationDomain: required }),
    ImportCertificate: operation(
      { CertificateTyx: string, Certificate: required(blob), PrivateKey: required(secret(blob)), CertificateChain: blob, Tags: tags },
      { CertificateTyx: string },
    ),
    DescribeCertificate: operation(
      { ...certificateTyx },
      {
        Certificate: partly({
          ...certificate,
          SubjectAlternativeNames: domainNames,
          DomainValidationOptions: [partly({ DomainName: string, ValidationDomain: string, ValidationStatus: string })],
          Status: string,
        }),
      },
    ),
    ListCertificates: operation(
      {
        CertificateStatuses: [string],
        Includes: { extendedKeyUsage: [string], keyUsage: [string], keyTypes: [string] },
        NextToken: string,
        MaxItems: integer,
        SortBy: string,
        SortOrder: string,
      },
      { NextToken: string, CertificateSummaryList: [partly(certificate)] },
    ),
    GetCertificate: operation({ ...certificateTyx }, { Certificate: string, CertificateChain: string }),
    ExportCertificate: operation(
      { ...certificateTyx, Passphrase: required(secret(blob)) },
      { Certificate: string, CertificateChain: string, PrivateKey: secret },
    ),
    RenewCertificate: operation({ ...certificateTyx }),
    UpdateCertificateOptions: operation({ ...certificateTyx, Options: required(options) }),
    DeleteCertificate: operation({ ...certificateTyx }),

    // Tags
    AddTagsToCertificate: operation({ ...certificateTyx, Tags: required(tags) }),
    RemoveTagsFromCertificate: operation({ ...certificateTyx, Tags: required(tags) }),
    ListTagsForCertificate: operation({ ...certificateTyx }, { Tags: tags }),

    // The account's settings
    GetAccountConfiguration: operation(none, { ExpiryEvents: expiryEvents }),
    PutAccountConfiguration: operation({ ExpiryEvents: expiryEvents, IdempotencyToken: required }),
  },
);

/**
 * The limit is called MaxItems here, and the key has to match the input of ListCertificates.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxItems' }, { ListCertificates: 'CertificateSummaryList' });

/**
 * The brackets run over the whole list, so the path yields one status for each domain and needs a
 * condition on all or any of them.
 */
const validationStatus = 'Certificate.DomainValidationOptions[].ValidationStatus';

/**
 * With two domains at SUCCESS and PENDING_VALIDATION, the all condition doesn't hold but the any
 * condition does, so polling goes on; it succeeds once both read SUCCESS. A certificate that can't
 * be found ends the wait as a failure. Forty attempts at a delay of 60 allow about 2400 units of
 * delay.
 */
export const waiters = {
  CertificateValidated: waiter(
    'DescribeCertificate',
    { delay: 60, maxAttempts: 40 },
    success.all(validationStatus, 'SUCCESS'),
    retry.any(validationStatus, 'PENDING_VALIDATION'),
    failure.path('Certificate.Status', 'FAILED'),
    failure.error('ResourceNotFoundException'),
  ),
};
