/*
 * Declares a key management API as data: shapes for keys and aliases, the operations that use
 * them, and a paging table. Transfers can take two calls. `GetParametersForImport` yields the
 * `ImportToken` that the `Tr34KeyBlock` and `KeyCryptogram` forms of `ImportKey` require, and
 * `GetParametersForExport` yields the `ExportToken` for the `Tr34KeyBlock` form of `ExportKey`;
 * both replies state until when the parameters are valid. `DeleteKey`, `CreateAlias` and
 * `DeleteAlias` are marked `idempotent`, whereas `CreateKey` and `ImportKey` are not.
 */
import {
  boolean,
  idempotent,
  integer,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
  union,
} from '../../definition/notation.ts';

/**
 * Holds the names that the paging table at the end relies on, and is spread into the input of each
 * list operation.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * The key is required but the value is not, so code that reads tags must accept an entry with a
 * key alone.
 */
const tags = [{ Key: required, Value: string }];

/**
 * Independent flags, each of them optional, so an absent flag has to be handled as well as a false
 * one. An object with no flags at all still satisfies the `required` mark in `keyAttributes`.
 */
const keyModesOfUse = {
  Encrypt: boolean,
  Decrypt: boolean,
  Wrap: boolean,
  Unwrap: boolean,
  Generate: boolean,
  Sign: boolean,
  Verify: boolean,
  DeriveKey: boolean,
  NoRestrictions: boolean,
};
/**
 * All four parts must be given together. `ImportKey` asks for them with certificates and
 * cryptograms but not with the two key block forms; a TR-31 block states usage, algorithm and mode
 * of use in its own header.
 */
const keyAttributes = { KeyUsage: required, KeyClass: required, KeyAlgorithm: required, KeyModesOfUse: required(keyModesOfUse) };
/**
 * The full record of a key. The required fields can be relied on in a reply, while the usage and
 * deletion times may be missing. `ListKeys` spells out a smaller shape without origin, check value
 * algorithm or times, so a caller who needs those must call `GetKey`.
 */
const key = {
  KeyTyx: required,
  KeyAttributes: required(keyAttributes),
  KeyCheckValue: required,
  KeyCheckValueAlgorithm: required,
  Enabled: required(boolean),
  Exportable: required(boolean),
  KeyState: required,
  KeyOrigin: required,
  CreateTimestamp: required(timestamp),
  UsageStartTimestamp: timestamp,
  UsageStopTimestamp: timestamp,
  DeletePendingTimestamp: timestamp,
  DeleteTimestamp: timestamp,
};
/**
 * Passed directly, not copied, to the operations that need nothing more, so a field added here
 * would reach all of them. `DeleteKey` spreads it because it adds `DeleteKeyInDays`.
 */
const keyIdentifier = { KeyIdentifier: required };
/**
 * The reply wrapper for each operation that creates, imports or changes a key. `DeleteKey` returns
 * it too, so the caller can read the key's state and `DeletePendingTimestamp` after the call.
 */
const theKey = { Key: key };

/**
 * Used for export only, in the two key block forms; a cryptogram has no such header and does not
 * take it. Both the keys and the values of `OptionalBlocks` are marked secret.
 */
const keyBlockHeaders = {
  KeyModesOfUse: keyModesOfUse,
  KeyExportability: string,
  KeyVersion: string,
  OptionalBlocks: map(secret, secret),
};

/**
 * Input of `CreateAlias` and `UpdateAlias` as well as the shape that comes back. `KeyTyx` is
 * optional, so an alias may exist without pointing to a key, and readers must check for that.
 * Making it required would change requests and replies at once.
 */
const alias = { AliasName: required, KeyTyx: string };
/**
 * Enough to read or delete an alias. Deleting one returns an empty object, unlike deleting a key.
 */
const aliasName = { AliasName: required };
/**
 * Puts the alias under `Alias`, in the same way that `theKey` puts a key under `Key`.
 * `ListAliases` uses the bare shape in its array instead.
 */
const theAlias = { Alias: alias };

/** Keys for the cryptographic work of card payments. */
export const model = service(
  {
    apiVersion: '2021-09-14',
    endpointPrefix: 'control.plaven',
    signingName: 'plaven',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.0',
    targetPrefix: 'Plaven',
    serviceId: 'Plaven',
    serviceFullName: 'Plaven Payment Card Keys',
    uid: 'plaven-2021-09-14',
  },
  {
    // Keys
    CreateKey: operation(
      {
        KeyAttributes: required(keyAttributes),
        KeyCheckValueAlgorithm: string,
        Exportable: required(boolean),
        Enabled: boolean,
        Tags: tags,
      },
      theKey,
    ),
    GetKey: operation(keyIdentifier, theKey),
    ListKeys: operation(
      { KeyState: string, ...page },
      {
        Keys: required([
          {
            KeyTyx: required,
            KeyState: required,
            KeyAttributes: required(keyAttributes),
            KeyCheckValue: required,
            Exportable: required(boolean),
            Enabled: required(boolean),
          },
        ]),
        NextToken: string,
      },
    ),
    DeleteKey: operation({ ...keyIdentifier, DeleteKeyInDays: integer }, theKey, idempotent),
    RestoreKey: operation(keyIdentifier, theKey),
    StartKeyUsage: operation(keyIdentifier, theKey),
    StopKeyUsage: operation(keyIdentifier, theKey),
    GetPublicKeyCertificate: operation(keyIdentifier, { KeyCertificate: secret, KeyCertificateChain: secret }),

    // Import and export
    GetParametersForImport: operation(
      { KeyMaterialType: required, WrappingKeyAlgorithm: required },
      {
        WrappingKeyCertificate: required(secret),
        WrappingKeyCertificateChain: required(secret),
        WrappingKeyAlgorithm: required,
        ImportToken: required,
        ParametersValidUntilTimestamp: required(timestamp),
      },
    ),
    ImportKey: operation(
      {
        KeyMaterial: required(
          union({
            RootCertificatePublicKey: { KeyAttributes: required(keyAttributes), PublicKeyCertificate: required(secret) },
            TrustedCertificatePublicKey: {
              KeyAttributes: required(keyAttributes),
              PublicKeyCertificate: required(secret),
              CertificateAuthorityPublicKeyIdentifier: required,
            },
            Tr31KeyBlock: { WrappingKeyIdentifier: required, WrappedKeyBlock: required(secret) },
            Tr34KeyBlock: {
              CertificateAuthorityPublicKeyIdentifier: required,
              SigningKeyCertificate: required(secret),
              ImportToken: required,
              WrappedKeyBlock: required,
              KeyBlockFormat: required,
              RandomNonce: string,
            },
            KeyCryptogram: {
              KeyAttributes: required(keyAttributes),
              Exportable: required(boolean),
              WrappedKeyCryptogram: required,
              ImportToken: required,
              WrappingSpec: string,
            },
          }),
        ),
        KeyCheckValueAlgorithm: string,
        Enabled: boolean,
        Tags: tags,
      },
      theKey,
    ),
    GetParametersForExport: operation(
      { KeyMaterialType: required, SigningKeyAlgorithm: required },
      {
        SigningKeyCertificate: required(secret),
        SigningKeyCertificateChain: required(secret),
        SigningKeyAlgorithm: required,
        ExportToken: required,
        ParametersValidUntilTimestamp: required(timestamp),
      },
    ),
    ExportKey: operation(
      {
        KeyMaterial: required(
          union({
            Tr31KeyBlock: { WrappingKeyIdentifier: required, KeyBlockHeaders: keyBlockHeaders },
            Tr34KeyBlock: {
              CertificateAuthorityPublicKeyIdentifier: required,
              WrappingKeyCertificate: required(secret),
              ExportToken: required,
              KeyBlockFormat: required,
              RandomNonce: string,
              KeyBlockHeaders: keyBlockHeaders,
            },
            KeyCryptogram: {
              CertificateAuthorityPublicKeyIdentifier: required,
              WrappingKeyCertificate: required(secret),
              WrappingSpec: string,
            },
          }),
        ),
        ExportKeyIdentifier: required,
        ExportAttributes: { ExportDukptInitialKey: { KeySerialNumber: required }, KeyCheckValueAlgorithm: string },
      },
      {
        WrappedKey: {
          WrappingKeyTyx: required,
          WrappedKeyMaterialFormat: required,
          KeyMaterial: required(secret),
          KeyCheckValue: string,
          KeyCheckValueAlgorithm: string,
        },
      },
    ),

    // Aliases
    CreateAlias: operation(alias, theAlias, idempotent),
    GetAlias: operation(aliasName, theAlias),
    UpdateAlias: operation(alias, theAlias),
    DeleteAlias: operation(aliasName, {}, idempotent),
    ListAliases: operation({ ...page }, { Aliases: required([alias]), NextToken: string }),

    // Tags
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }, {}),
    ListTagsForResource: operation({ ResourceTyx: required, ...page }, { Tags: required(tags), NextToken: string }),
  },
);

/**
 * Each operation names the member with its items, so a page of `ListKeys` is read from `Keys` and
 * continued with its `NextToken`. The three lists are marked required in their outputs, while
 * `NextToken` is not and may be absent.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListAliases: 'Aliases', ListKeys: 'Keys', ListTagsForResource: 'Tags' },
);
