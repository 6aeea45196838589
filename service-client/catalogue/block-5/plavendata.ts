/*
 * Describes the requests and responses of a payment cryptography service as plain data, built once
 * when the module loads. The constants hold groups of members that several operations share, and
 * the `service` call combines them with the operations' paths into `model`. A group is either
 * spread among an operation's own members or set whole as the shape of one member. The groups
 * refer to one another as values, so each must stand above its first use. No encryption happens
 * here; the code states what a call carries, what is required and what is marked secret.
 */
import { integer, label, post, required, secret, service, string, union } from '../../definition/notation.ts';

/**
 * Spread into the outputs that report a single key. EncryptData writes its two members out
 * instead, because its KeyCheckValue is a plain string and not required. GeneratePinData and
 * VerifyPinData also write theirs out, since they report two keys under prefixed names.
 */
const theKey = { KeyTyx: required, KeyCheckValue: required };

/**
 * Optional in each operation that takes it, but a request that does send it must fill
 * WrappedKeyMaterial. The key identifiers beside it stay labels or required members either way.
 */
const wrappedKey = { WrappedKeyMaterial: required(union({ Tr31KeyBlock: secret })), KeyCheckValueAlgorithm: string };

/**
 * Shared by the two attribute unions below, so a change here reaches EncryptData, DecryptData and
 * ReEncryptData together.
 */
const symmetric = { Mode: required, InitializationVector: secret, PaddingType: string };
/**
 * Not interchangeable with `dukptMac` or `translationDukpt`: this one has Mode and
 * InitializationVector, and its DukptKeyVariant is optional where `dukptMac` requires it.
 */
const dukpt = {
  KeySerialNumber: required,
  Mode: string,
  DukptKeyDerivationType: string,
  DukptKeyVariant: string,
  InitializationVector: secret,
};
/**
 * One union serves both EncryptData and DecryptData, so an alternative added here opens to both
 * directions. What must be sent depends on the alternative: Symmetric needs Mode, Dukpt needs
 * KeySerialNumber, Asymmetric needs nothing, and Emv needs four members, with Mode and
 * InitializationVector left optional.
 */
const encryptionAttributes = union({
  Symmetric: symmetric,
  Asymmetric: { PaddingType: string },
  Dukpt: dukpt,
  Emv: {
    MajorKeyDerivationMode: required,
    PrimaryAccountNumber: required(secret),
    PanSequenceNumber: required,
    SessionDerivationData: required(secret),
    Mode: string,
    InitializationVector: secret,
  },
});
/**
 * Narrower than `encryptionAttributes`: re-encryption offers neither Asymmetric nor Emv. The
 * incoming and outgoing sides are separate members of the request, so one call can read with
 * Symmetric attributes and write with Dukpt ones.
 */
const reEncryptionAttributes = union({ Symmetric: symmetric, Dukpt: dukpt });

/**
 * DynamicCardVerificationValue lists its members itself instead of spreading this group, because
 * it takes no UnpredictableNumber.
 */
const counted = { UnpredictableNumber: required, PanSequenceNumber: required, ApplicationTransactionCounter: required };
/**
 * Kept as a plain object, not yet a union, so that VerifyCardValidationData can spread it and add
 * an alternative before it calls `union`. Generation therefore offers these seven alternatives and
 * verification eight. An entry added here appears in both.
 */
const cardValidation = {
  AmexCardSecurityCodeVersion1: { CardExpiryDate: required(secret) },
  AmexCardSecurityCodeVersion2: { CardExpiryDate: required(secret), ServiceCode: required(secret) },
  CardVerificationValue1: { CardExpiryDate: required(secret), ServiceCode: required(secret) },
  CardVerificationValue2: { CardExpiryDate: required(secret) },
  CardHolderVerificationValue: { ...counted },
  DynamicCardVerificationCode: { ...counted, TrackData: required(secret) },
  DynamicCardVerificationValue: {
    PanSequenceNumber: required,
    CardExpiryDate: required(secret),
    ServiceCode: required(secret),
    ApplicationTransactionCounter: required,
  },
};

/**
 * The three Dukpt alternatives of `macAttributes` hold this same object, so an edit changes all of
 * them. The derivation type is named DukptDerivationType here but DukptKeyDerivationType in
 * `dukpt`, which keeps the two from being merged.
 */
const dukptMac = { KeySerialNumber: required, DukptKeyVariant: required, DukptDerivationType: string };
/**
 * Algorithm is a bare string, while the other alternatives are structures. EmvMac nests a second
 * union: its session value is either a secret cryptogram or a plain transaction counter.
 * GenerateMac and VerifyMac share this union, so a code made with one set of attributes can be
 * checked with the same set.
 */
const macAttributes = union({
  Algorithm: string,
  EmvMac: {
    MajorKeyDerivationMode: required,
    PrimaryAccountNumber: required(secret),
    PanSequenceNumber: required,
    SessionKeyDerivationMode: required,
    SessionKeyDerivationValue: required(union({ ApplicationCryptogram: secret, ApplicationTransactionCounter: string })),
  },
  DukptIso9797Algorithm1: dukptMac,
  DukptIso9797Algorithm3: dukptMac,
  DukptCmac: dukptMac,
});

/**
 * Used whole for the natural and random PIN, spread beside EncryptedPinBlock for Ibm3624PinOffset,
 * and extended by `pinWithOffset`. A member added here becomes part of all of these.
 */
const pinValidation = {
  DecimalizationTable: required(secret),
  PinValidationDataPadCharacter: required,
  PinValidationData: required(secret),
};
/**
 * Four required members in total, used both to generate a PIN from an offset and to verify one.
 */
const pinWithOffset = { ...pinValidation, PinOffset: required(secret) };

/**
 * Set whole as the structure of a PIN block format, and spread where the number belongs to the
 * request itself. The Emv and EmvMac alternatives write the member out, so a change here does not
 * reach them.
 */
const accountNumber = { PrimaryAccountNumber: required(secret) };
/**
 * IsoFormat1 is an empty structure because that format takes no account number, yet it must still
 * be named. Translating from format 0 to format 1 sends an IsoFormat0 holding PrimaryAccountNumber
 * and an IsoFormat1 holding nothing.
 */
const translationAttributes = union({ IsoFormat0: accountNumber, IsoFormat1: {}, IsoFormat3: accountNumber, IsoFormat4: accountNumber });
/**
 * Either side of a translation may leave this out; a side that sends it must give KeySerialNumber.
 * VerifyPinData has its own shape, since it requires the derivation type.
 */
const translationDukpt = { KeySerialNumber: required, DukptKeyDerivationType: string, DukptKeyVariant: string };

/**
 * Second step of a chain in which each group adds one required member: `accountNumber` has one,
 * this has two and `transaction` three.
 */
const sequence = { ...accountNumber, PanSequenceNumber: required };
/**
 * Mastercard spreads this and adds UnpredictableNumber, which makes four required members, while
 * EmvCommon and Emv2000 take it as it stands.
 */
const transaction = { ...sequence, ApplicationTransactionCounter: required };

/** Encrypts and checks the data of card payments, each call with the key that it names. */
export const model = service(
  {
    apiVersion: '2022-02-03',
    endpointPrefix: 'data.plaven',
    signingName: 'plaven',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Plaven Data',
    serviceFullName: 'Plaven Payment Card Data',
    uid: 'plaven-data-2022-02-03',
    status: 200,
  },
  {
    // Encryption
    EncryptData: post(
      '/keys/{KeyIdentifier}/encrypt',
      {
        KeyIdentifier: label,
        PlainText: required(secret),
        EncryptionAttributes: required(encryptionAttributes),
        WrappedKey: wrappedKey,
      },
      { KeyTyx: required, KeyCheckValue: string, CipherText: required(secret) },
    ),
    DecryptData: post(
      '/keys/{KeyIdentifier}/decrypt',
      {
        KeyIdentifier: label,
        CipherText: required(secret),
        DecryptionAttributes: required(encryptionAttributes),
        WrappedKey: wrappedKey,
      },
      { ...theKey, PlainText: required(secret) },
    ),
    ReEncryptData: post(
      '/keys/{IncomingKeyIdentifier}/reencrypt',
      {
        IncomingKeyIdentifier: label,
        OutgoingKeyIdentifier: required,
        CipherText: required(secret),
        IncomingEncryptionAttributes: required(reEncryptionAttributes),
        OutgoingEncryptionAttributes: required(reEncryptionAttributes),
        IncomingWrappedKey: wrappedKey,
        OutgoingWrappedKey: wrappedKey,
      },
      { ...theKey, CipherText: required(secret) },
    ),

    // Card validation data
    GenerateCardValidationData: post(
      '/cardvalidationdata/generate',
      {
        KeyIdentifier: required,
        ...accountNumber,
        GenerationAttributes: required(union(cardValidation)),
        ValidationDataLength: integer,
      },
      { ...theKey, ValidationData: required(secret) },
    ),
    VerifyCardValidationData: post(
      '/cardvalidationdata/verify',
      {
        KeyIdentifier: required,
        ...accountNumber,
        VerificationAttributes: required(
          union({
            ...cardValidation,
            DiscoverDynamicCardVerificationCode: {
              CardExpiryDate: required(secret),
              UnpredictableNumber: required,
              ApplicationTransactionCounter: required,
            },
          }),
        ),
        ValidationData: required(secret),
      },
      { ...theKey },
    ),

    // Message authentication codes
    GenerateMac: post(
      '/mac/generate',
      { KeyIdentifier: required, MessageData: required(secret), GenerationAttributes: required(macAttributes), MacLength: integer },
      { ...theKey, Mac: required(secret) },
    ),
    VerifyMac: post(
      '/mac/verify',
      {
        KeyIdentifier: required,
        MessageData: required(secret),
        Mac: required(secret),
        VerificationAttributes: required(macAttributes),
        MacLength: integer,
      },
      { ...theKey },
    ),

    // PIN data
    GeneratePinData: post(
      '/pindata/generate',
      {
        GenerationKeyIdentifier: required,
        EncryptionKeyIdentifier: required,
        GenerationAttributes: required(
          union({
            VisaPin: { PinVerificationKeyIndex: required(integer) },
            VisaPinVerificationValue: { EncryptedPinBlock: required(secret), PinVerificationKeyIndex: required(integer) },
            Ibm3624PinOffset: { EncryptedPinBlock: required(secret), ...pinValidation },
            Ibm3624NaturalPin: pinValidation,
            Ibm3624RandomPin: pinValidation,
            Ibm3624PinFromOffset: pinWithOffset,
          }),
        ),
        PinDataLength: integer,
        ...accountNumber,
        PinBlockFormat: required,
      },
      {
        GenerationKeyTyx: required,
        GenerationKeyCheckValue: required,
        EncryptionKeyTyx: required,
        EncryptionKeyCheckValue: required,
        EncryptedPinBlock: required(secret),
        PinData: required(union({ PinOffset: secret, VerificationValue: secret })),
      },
    ),
    VerifyPinData: post(
      '/pindata/verify',
      {
        VerificationKeyIdentifier: required,
        EncryptionKeyIdentifier: required,
        VerificationAttributes: required(
          union({
            VisaPin: { PinVerificationKeyIndex: required(integer), VerificationValue: required(secret) },
            Ibm3624Pin: pinWithOffset,
          }),
        ),
        EncryptedPinBlock: required(secret),
        ...accountNumber,
        PinBlockFormat: required,
        PinDataLength: integer,
        DukptAttributes: { KeySerialNumber: required, DukptDerivationType: required },
      },
      {
        VerificationKeyTyx: required,
        VerificationKeyCheckValue: required,
        EncryptionKeyTyx: required,
        EncryptionKeyCheckValue: required,
      },
    ),
    TranslatePinData: post(
      '/pindata/translate',
      {
        IncomingKeyIdentifier: required,
        OutgoingKeyIdentifier: required,
        IncomingTranslationAttributes: required(translationAttributes),
        OutgoingTranslationAttributes: required(translationAttributes),
        EncryptedPinBlock: required(secret),
        IncomingDukptAttributes: translationDukpt,
        OutgoingDukptAttributes: translationDukpt,
        IncomingWrappedKey: wrappedKey,
        OutgoingWrappedKey: wrappedKey,
      },
      { PinBlock: required(secret), ...theKey },
    ),

    // Authorization requests
    VerifyAuthRequestCryptogram: post(
      '/cryptogram/verify',
      {
        KeyIdentifier: required,
        TransactionData: required(secret),
        AuthRequestCryptogram: required(secret),
        MajorKeyDerivationMode: required,
        SessionKeyDerivationAttributes: required(
          union({
            EmvCommon: transaction,
            Mastercard: { ...transaction, UnpredictableNumber: required },
            Emv2000: transaction,
            Amex: sequence,
            Visa: sequence,
          }),
        ),
        AuthResponseAttributes: union({
          ArpcMethod1: { AuthResponseCode: required },
          ArpcMethod2: { CardStatusUpdate: required, ProprietaryAuthenticationData: secret },
        }),
      },
      { ...theKey, AuthResponseValue: secret },
    ),
  },
);
