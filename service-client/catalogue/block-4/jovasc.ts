/*
 * Describes the key management API as data: keys and their policies, rotation, imported material,
 * aliases, grants, cryptographic operations and custom key stores. Operations are declared with
 * `operation` and have no path, since the service speaks the JSON protocol with a target prefix.
 * Many give only a request shape and no answer. Small request fragments such as `key`, `page` and
 * `keyUse` are spread where they apply, and byte fields are marked secret one by one according to
 * what they hold.
 */
import {
  blob,
  boolean,
  define,
  deprecated,
  integer,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Request half of paging. These names differ from those in the answer, so the two halves can't
 * share one shape.
 */
const page = { Limit: integer, Marker: string };
/**
 * Answer half of paging. The `NextMarker` of one answer is sent as the `Marker` of the next
 * request while `Truncated` is true. With 120 keys, a `Limit` of 50 and full pages, that takes
 * three requests returning 50, 50 and 20.
 */
const pageAnswer = { NextMarker: string, Truncated: boolean };
/**
 * A list of pairs rather than a map, with both halves mandatory. `UntagResource` takes a list of
 * keys alone.
 */
const tags = [{ TagKey: required, TagValue: required }];
const strings = [string];

/**
 * For operations that can't do without a key. Where the key may be left out, as in `Decrypt`,
 * `ListAliases` and `RetireGrant`, `KeyId` is written out as a plain string, and spreading this
 * shape there would make it mandatory.
 */
const key = { KeyId: required };
/**
 * Used by itself in `RetireGrant` and `RevokeGrant`; other operations get it through `keyUse`.
 */
const dryRun = { DryRun: boolean };
/**
 * Used by itself in `DescribeKey` and `GetPublicKey`, which accept grant tokens but have no dry
 * run.
 */
const grantTokens = { GrantTokens: strings };
/**
 * Spread into `CreateGrant` and the operations that work with a key. `GenerateRandom` names no key
 * and goes without it.
 */
const keyUse = { ...grantTokens, ...dryRun };

/**
 * The type carries its own deprecation notice, and each place that uses it adds a second one about
 * the field or parameter. Both remain in the model, so old callers can still send and read the
 * value.
 */
const keySpecOfOld = define(string, {
  deprecated: true,
  deprecatedMessage: 'This enum has been deprecated. Instead, use the KeySpec enum.',
});
/**
 * The wording for answers, shared by `keyMetadata` and `GetPublicKey`. `CreateKey` wraps the same
 * type with a message that speaks of a parameter. In all three places `KeySpec` stands beside it
 * as the replacement.
 */
const shownKeySpecOfOld = deprecated(keySpecOfOld, 'This field has been deprecated. Instead, use the KeySpec field.');
/**
 * Spread into both the metadata and the answer of `GetPublicKey`. `MacAlgorithms` is left to the
 * metadata, since a MAC key is symmetric and has no public half.
 */
const algorithms = { EncryptionAlgorithms: strings, SigningAlgorithms: strings, KeyAgreementAlgorithms: strings };
/**
 * One shape for the primary key and for each replica, so both are read the same way.
 */
const keyInRegion = { Tyx: string, Region: string };
/**
 * Returned when a key is created, described or replicated, in the last case under
 * `ReplicaKeyMetadata`. `KeyId` is the sole required field, so code that reads the others, such as
 * `DeletionDate` or `ValidTo`, has to allow for their absence.
 */
const keyMetadata = {
  BRENNAccountId: string,
  KeyId: required,
  Tyx: string,
  CreationDate: timestamp,
  Enabled: boolean,
  Description: string,
  KeyUsage: string,
  KeyState: string,
  DeletionDate: timestamp,
  ValidTo: timestamp,
  Origin: string,
  CustomKeyStoreId: string,
  OstrevelClusterId: string,
  ExpirationModel: string,
  KeyManager: string,
  CustomerMasterKeySpec: shownKeySpecOfOld,
  KeySpec: string,
  ...algorithms,
  MultiRegion: boolean,
  MultiRegionConfiguration: { MultiRegionKeyType: string, PrimaryKey: keyInRegion, ReplicaKeys: [keyInRegion] },
  PendingDeletionWindowInDays: integer,
  MacAlgorithms: strings,
  XksKeyConfiguration: { Id: string },
};

/**
 * `ReEncrypt` uses this map twice, once for the ciphertext it is given and once for the one it
 * produces, so the context can change in the same call.
 */
const encryptionContext = map();
/**
 * Limits a grant by encryption context, either as a subset or as an exact match. The same shape
 * goes into `CreateGrant` and comes back in grant listings.
 */
const constraints = { EncryptionContextSubset: encryptionContext, EncryptionContextEquals: encryptionContext };
/**
 * A complete answer, paging fields included, passed as it is to `ListGrants` and
 * `ListRetirableGrants`. The entries show a `GrantId` but no grant token; that is returned by
 * `CreateGrant` alone.
 */
const grants = {
  Grants: [
    {
      KeyId: string,
      GrantId: string,
      Name: string,
      CreationDate: timestamp,
      GranteePrincipal: string,
      RetiringPrincipal: string,
      IssuingAccount: string,
      Operations: strings,
      Constraints: constraints,
    },
  ],
  ...pageAnswer,
};

/**
 * For bytes that must not be shown, while ciphertexts and signatures stay plain `blob`. In
 * `GenerateDataKeyPair`, for instance, `PrivateKeyPlaintext` uses this and
 * `PrivateKeyCiphertextBlob` doesn't. A new field holding plaintext should use it as well.
 */
const secretBytes = secret(blob);
/** Operations that take a recipient answer with a ciphertext for it. */
const recipient = { Recipient: { KeyEncryptionAlgorithm: string, AttestationDocument: blob } };
/**
 * Answer half of `recipient`; the two are spread as a pair in `Decrypt`, `GenerateDataKey`,
 * `GenerateDataKeyPair`, `GenerateRandom` and `DeriveSharedSecret`. The variants without plaintext
 * have neither half.
 */
const forRecipient = { CiphertextForRecipient: blob };

/**
 * Named because it occurs on both sides: required in the proxy credential that is sent, and
 * optional in the store description that comes back. The raw secret key beside it is never part of
 * an answer here.
 */
const accessKeyId = secret(string);
/**
 * Shared by creating and updating a store, with no field required at this level. A credential,
 * once given, needs both its parts. `DescribeCustomKeyStores` returns the proxy settings in
 * another form, grouped under `XksProxyConfiguration` without the prefix, so `XksProxyUriPath`
 * comes back as `UriPath`; the password isn't returned.
 */
const keyStoreSettings = {
  OstrevelClusterId: string,
  KeyStorePassword: secret,
  XksProxyUriEndpoint: string,
  XksProxyUriPath: string,
  XksProxyVpcEndpointServiceName: string,
  XksProxyAuthenticationCredential: { AccessKeyId: required(accessKeyId), RawSecretAccessKey: required(secret) },
  XksProxyConnectivity: string,
};
/**
 * Names the store to update, connect, disconnect or delete, each of which answers with an empty
 * structure. `DescribeCustomKeyStores` writes the id out as optional instead, next to a name, so
 * it can also be called with neither.
 */
const keyStore = { CustomKeyStoreId: required };

/** Encryption keys, who may use them, and what is done with them. */
export const model = service(
  {
    apiVersion: '2014-11-01',
    endpointPrefix: 'jovasc',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'JOVASC',
    serviceAbbreviation: 'JOVASC',
    serviceFullName: 'BRENN Jovasc Key Management',
    targetPrefix: 'OakenService',
    uid: 'jovasc-2014-11-01',
  },
  {
    // Keys
    CreateKey: operation(
      {
        Policy: string,
        Description: string,
        KeyUsage: string,
        CustomerMasterKeySpec: deprecated(keySpecOfOld, 'This parameter has been deprecated. Instead, use the KeySpec parameter.'),
        KeySpec: string,
        Origin: string,
        CustomKeyStoreId: string,
        BypassPolicyLockoutSafetyCheck: boolean,
        Tags: tags,
        MultiRegion: boolean,
        XksKeyId: string,
      },
      { KeyMetadata: keyMetadata },
    ),
    DescribeKey: operation({ ...key, ...grantTokens }, { KeyMetadata: keyMetadata }),
    ListKeys: operation({ ...page }, { Keys: [{ KeyId: string, KeyTyx: string }], ...pageAnswer }),
    UpdateKeyDescription: operation({ ...key, Description: required }),
    EnableKey: operation({ ...key }),
    DisableKey: operation({ ...key }),
    ScheduleKeyDeletion: operation(
      { ...key, PendingWindowInDays: integer },
      { KeyId: string, DeletionDate: timestamp, KeyState: string, PendingWindowInDays: integer },
    ),
    CancelKeyDeletion: operation({ ...key }, { KeyId: string }),
    ReplicateKey: operation(
      {
        ...key,
        ReplicaRegion: required,
        Policy: string,
        BypassPolicyLockoutSafetyCheck: boolean,
        Description: string,
        Tags: tags,
      },
      { ReplicaKeyMetadata: keyMetadata, ReplicaPolicy: string, ReplicaTags: tags },
    ),
    UpdatePrimaryRegion: operation({ ...key, PrimaryRegion: required }),
    GetPublicKey: operation(
      { ...key, ...grantTokens },
      {
        KeyId: string,
        PublicKey: blob,
        CustomerMasterKeySpec: shownKeySpecOfOld,
        KeySpec: string,
        KeyUsage: string,
        ...algorithms,
      },
    ),

    // Key policies
    GetKeyPolicy: operation({ ...key, PolicyName: string }, { Policy: string, PolicyName: string }),
    PutKeyPolicy: operation({ ...key, PolicyName: string, Policy: required, BypassPolicyLockoutSafetyCheck: boolean }),
    ListKeyPolicies: operation({ ...key, ...page }, { PolicyNames: strings, ...pageAnswer }),

    // Rotation
    EnableKeyRotation: operation({ ...key, RotationPeriodInDays: integer }),
    DisableKeyRotation: operation({ ...key }),
    GetKeyRotationStatus: operation(
      { ...key },
      {
        KeyRotationEnabled: boolean,
        KeyId: string,
        RotationPeriodInDays: integer,
        NextRotationDate: timestamp,
        OnDemandRotationStartDate: timestamp,
      },
    ),
    RotateKeyOnDemand: operation({ ...key }, { KeyId: string }),
    ListKeyRotations: operation(
      { ...key, ...page },
      { Rotations: [{ KeyId: string, RotationDate: timestamp, RotationType: string }], ...pageAnswer },
    ),

    // Key material of one's own
    GetParametersForImport: operation(
      { ...key, WrappingAlgorithm: required, WrappingKeySpec: required },
      { KeyId: string, ImportToken: blob, PublicKey: secretBytes, ParametersValidTo: timestamp },
    ),
    ImportKeyMaterial: operation(
      {
        ...key,
        ImportToken: required(blob),
        EncryptedKeyMaterial: required(blob),
        ValidTo: timestamp,
        ExpirationModel: string,
      },
      {},
    ),
    DeleteImportedKeyMaterial: operation({ ...key }),

    // Tags
    TagResource: operation({ ...key, Tags: required(tags) }),
    UntagResource: operation({ ...key, TagKeys: required(strings) }),
    ListResourceTags: operation({ ...key, ...page }, { Tags: tags, ...pageAnswer }),

    // Aliases
    CreateAlias: operation({ AliasName: required, TargetKeyId: required }),
    UpdateAlias: operation({ AliasName: required, TargetKeyId: required }),
    DeleteAlias: operation({ AliasName: required }),
    ListAliases: operation(
      { KeyId: string, ...page },
      {
        Aliases: [{ AliasName: string, AliasTyx: string, TargetKeyId: string, CreationDate: timestamp, LastUpdatedDate: timestamp }],
        ...pageAnswer,
      },
    ),

    // Grants
    CreateGrant: operation(
      {
        ...key,
        GranteePrincipal: required,
        RetiringPrincipal: string,
        Operations: required(strings),
        Constraints: constraints,
        ...keyUse,
        Name: string,
      },
      { GrantToken: string, GrantId: string },
    ),
    ListGrants: operation({ ...page, ...key, GrantId: string, GranteePrincipal: string }, grants),
    ListRetirableGrants: operation({ ...page, RetiringPrincipal: required }, grants),
    RetireGrant: operation({ GrantToken: string, KeyId: string, GrantId: string, ...dryRun }),
    RevokeGrant: operation({ ...key, GrantId: required, ...dryRun }),

    // Encryption
    Encrypt: operation(
      { ...key, Plaintext: required(secretBytes), EncryptionContext: encryptionContext, EncryptionAlgorithm: string, ...keyUse },
      { CiphertextBlob: blob, KeyId: string, EncryptionAlgorithm: string },
    ),
    Decrypt: operation(
      {
        CiphertextBlob: required(blob),
        EncryptionContext: encryptionContext,
        KeyId: string,
        EncryptionAlgorithm: string,
        ...recipient,
        ...keyUse,
      },
      { KeyId: string, Plaintext: secretBytes, EncryptionAlgorithm: string, ...forRecipient },
    ),
    ReEncrypt: operation(
      {
        CiphertextBlob: required(blob),
        SourceEncryptionContext: encryptionContext,
        SourceKeyId: string,
        DestinationKeyId: required,
        DestinationEncryptionContext: encryptionContext,
        SourceEncryptionAlgorithm: string,
        DestinationEncryptionAlgorithm: string,
        ...keyUse,
      },
      {
        CiphertextBlob: blob,
        SourceKeyId: string,
        KeyId: string,
        SourceEncryptionAlgorithm: string,
        DestinationEncryptionAlgorithm: string,
      },
    ),

    // Data keys and random bytes
    GenerateDataKey: operation(
      { ...key, EncryptionContext: encryptionContext, NumberOfBytes: integer, KeySpec: string, ...recipient, ...keyUse },
      { CiphertextBlob: blob, Plaintext: secretBytes, KeyId: string, ...forRecipient },
    ),
    GenerateDataKeyWithoutPlaintext: operation(
      { ...key, EncryptionContext: encryptionContext, KeySpec: string, NumberOfBytes: integer, ...keyUse },
      { CiphertextBlob: blob, KeyId: string },
    ),
    GenerateDataKeyPair: operation(
      { EncryptionContext: encryptionContext, ...key, KeyPairSpec: required, ...recipient, ...keyUse },
      {
        PrivateKeyCiphertextBlob: blob,
        PrivateKeyPlaintext: secretBytes,
        PublicKey: blob,
        KeyId: string,
        KeyPairSpec: string,
        ...forRecipient,
      },
    ),
    GenerateDataKeyPairWithoutPlaintext: operation(
      { EncryptionContext: encryptionContext, ...key, KeyPairSpec: required, ...keyUse },
      { PrivateKeyCiphertextBlob: blob, PublicKey: blob, KeyId: string, KeyPairSpec: string },
    ),
    GenerateRandom: operation(
      { NumberOfBytes: integer, CustomKeyStoreId: string, ...recipient },
      { Plaintext: secretBytes, ...forRecipient },
    ),

    // Signatures, authentication codes and shared secrets
    Sign: operation(
      { ...key, Message: required(secretBytes), MessageType: string, SigningAlgorithm: required, ...keyUse },
      { KeyId: string, Signature: blob, SigningAlgorithm: string },
    ),
    Verify: operation(
      {
        ...key,
        Message: required(secretBytes),
        MessageType: string,
        Signature: required(blob),
        SigningAlgorithm: required,
        ...keyUse,
      },
      { KeyId: string, SignatureValid: boolean, SigningAlgorithm: string },
    ),
    GenerateMac: operation(
      { Message: required(secretBytes), ...key, MacAlgorithm: required, ...keyUse },
      { Mac: blob, MacAlgorithm: string, KeyId: string },
    ),
    VerifyMac: operation(
      { Message: required(secretBytes), ...key, MacAlgorithm: required, Mac: required(blob), ...keyUse },
      { KeyId: string, MacValid: boolean, MacAlgorithm: string },
    ),
    DeriveSharedSecret: operation(
      { ...key, KeyAgreementAlgorithm: required, PublicKey: required(blob), ...keyUse, ...recipient },
      {
        KeyId: string,
        SharedSecret: secretBytes,
        ...forRecipient,
        KeyAgreementAlgorithm: string,
        KeyOrigin: string,
      },
    ),

    // Key stores of one's own
    CreateCustomKeyStore: operation(
      { CustomKeyStoreName: required, TrustAnchorCertificate: string, CustomKeyStoreType: string, ...keyStoreSettings },
      { CustomKeyStoreId: string },
    ),
    UpdateCustomKeyStore: operation({ ...keyStore, NewCustomKeyStoreName: string, ...keyStoreSettings }, {}),
    DescribeCustomKeyStores: operation(
      { CustomKeyStoreId: string, CustomKeyStoreName: string, ...page },
      {
        CustomKeyStores: [
          {
            CustomKeyStoreId: string,
            CustomKeyStoreName: string,
            OstrevelClusterId: string,
            TrustAnchorCertificate: string,
            ConnectionState: string,
            ConnectionErrorCode: string,
            CreationDate: timestamp,
            CustomKeyStoreType: string,
            XksProxyConfiguration: {
              Connectivity: string,
              AccessKeyId: accessKeyId,
              UriEndpoint: string,
              UriPath: string,
              VpcEndpointServiceName: string,
            },
          },
        ],
        ...pageAnswer,
      },
    ),
    ConnectCustomKeyStore: operation({ ...keyStore }, {}),
    DisconnectCustomKeyStore: operation({ ...keyStore }, {}),
    DeleteCustomKeyStore: operation({ ...keyStore }, {}),
  },
);

/**
 * Unlike the other services of this block, the token has a different name in the answer, hence the
 * separate `output`, and `more` names the flag that says whether to go on. Each entry gives the
 * field holding its list, so renaming a field such as `Rotations` in an answer means changing it
 * here too. `DescribeCustomKeyStores` belongs here despite its name, because it spreads both
 * paging halves like the seven listings.
 */
export const pages = paging(
  { token: 'Marker', output: 'NextMarker', limit: 'Limit', more: 'Truncated' },
  {
    DescribeCustomKeyStores: 'CustomKeyStores',
    ListAliases: 'Aliases',
    ListGrants: 'Grants',
    ListKeyPolicies: 'PolicyNames',
    ListKeyRotations: 'Rotations',
    ListKeys: 'Keys',
    ListResourceTags: 'Tags',
    ListRetirableGrants: 'Grants',
  },
);
