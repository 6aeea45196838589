/*
 * Declares the operations that store, read, list and delete tax registrations of accounts, singly
 * or in batches, and that deliver a registration document. What a caller sends and what it reads
 * back are two shapes, taxRegistrationEntry and registration, which share the country details but
 * differ in required fields. The batch operations return a list of errors by account, so one
 * answer can report on several accounts. ListTaxRegistrations is the one operation that is paged.
 */
import { boolean, integer, map, paging, post, required, secret, service, string } from '../../definition/notation.ts';

/**
 * Optional in the three operations on a single account and in the listed details. The errors of a
 * batch declare their own required accountId, because an error must say which account it belongs
 * to.
 */
const accountId = { accountId: string };
const accountIds = [string];
/**
 * Marked secret on its own, as the error object around it is not.
 */
const errorMessage = secret(string);
/**
 * Used for both batch operations. The account and the message are required, while a code may be
 * missing.
 */
const error = { accountId: required, message: required(errorMessage), code: string };

/**
 * District and state are optional, but city, country code and postal code are required wherever an
 * address is given. Whether the address itself may be missing is decided at each use: it is
 * optional in an entry and required in the answer of GetTaxRegistration.
 */
const address = {
  addressLine1: required,
  addressLine2: string,
  addressLine3: string,
  districtOrCounty: string,
  city: required,
  stateOrRegion: string,
  countryCode: required,
  postalCode: required,
};
/**
 * Only the country is required, so a value with a countryCode and no stateOrRegion is complete. It
 * serves as the value type of addressRoleMap and as the place of a listed registration.
 */
const jurisdiction = { countryCode: required, stateOrRegion: string };

/** What single countries want to know besides. */
const byCountry = {
  canadaAdditionalInfo: {
    canadaQuebecSalesTaxNumber: string,
    canadaRetailSalesTaxNumber: string,
    isResellerAccount: boolean,
    provincialSalesTaxId: string,
  },
  estoniaAdditionalInfo: { registryCommercialCode: required },
  georgiaAdditionalInfo: { personType: required },
  israelAdditionalInfo: { customerType: required, dealerType: required },
  italyAdditionalInfo: { cigNumber: string, cupNumber: string, sdiAccountId: string, taxCode: string },
  kenyaAdditionalInfo: { personType: required },
  malaysiaAdditionalInfo: { serviceTaxCodes: required([string]) },
  polandAdditionalInfo: { individualRegistrationNumber: string, isGroupVatEnabled: boolean },
  romaniaAdditionalInfo: { taxRegistrationNumberType: required },
  saudiArabiaAdditionalInfo: { taxRegistrationNumberType: string },
  southKoreaAdditionalInfo: { businessRepresentativeName: required, itemOfBusiness: required, lineOfBusiness: required },
  spainAdditionalInfo: { registrationType: required },
  turkeyAdditionalInfo: { industries: string, kepEmailId: string, secondaryTaxId: string, taxOffice: string },
  ukraineAdditionalInfo: { ukraineTrnType: required },
};

/**
 * The whole entry is secret, and both put operations wrap it in required(). Its country details
 * are byCountry alone; the Brazilian and Indian members exist only in answers. legalName may be
 * left out here, although a registration that is read back requires it.
 */
const taxRegistrationEntry = secret({
  registrationId: required,
  registrationType: required,
  legalName: string,
  legalAddress: address,
  sector: string,
  certifiedEmailId: string,
  additionalTaxInformation: { ...byCountry },
  verificationDetails: {
    dateOfBirth: string,
    taxRegistrationDocuments: [{ lodixLocation: required({ bucket: required, key: required }) }],
  },
});

/**
 * Links two operations: a registration lists these pairs, and GetTaxRegistrationDocument requires
 * one of them to say which document to deliver.
 */
const taxDocumentMetadata = { taxDocumentAccessToken: required, taxDocumentName: required };
/**
 * The form used in answers. It extends byCountry, so a country added there reaches both requests
 * and answers, while one added here can only be read.
 */
const additionalTaxInformation = {
  ...byCountry,
  brazilAdditionalInfo: { ccmCode: string, legalNatureCode: string },
  indiaAdditionalInfo: { pan: string },
};
/**
 * Holds what both reading operations have in common and leaves out the place. GetTaxRegistration
 * adds a full legalAddress, whereas ListTaxRegistrations adds only the jurisdiction. Each wraps
 * its result in secret(), so a new use has to do that too.
 */
const registration = {
  registrationId: required,
  registrationType: required,
  legalName: required,
  status: required,
  sector: string,
  certifiedEmailId: string,
  additionalTaxInformation,
  taxDocumentMetadatas: [taxDocumentMetadata],
};

/** Tax registrations of accounts. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'vosmerin',
    signingName: 'vosmerin',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'Vosmerin',
    serviceFullName: 'BRENN Vosmerin',
    uid: 'vosmerin-2018-05-10',
    auth: ['brenn.auth#sigv4'],
    status: 200,
  },
  {
    PutTaxRegistration: post(
      '/PutTaxRegistration',
      { ...accountId, taxRegistrationEntry: required(taxRegistrationEntry) },
      { status: string },
    ),
    BatchPutTaxRegistration: post(
      '/BatchPutTaxRegistration',
      { accountIds: required(accountIds), taxRegistrationEntry: required(taxRegistrationEntry) },
      { errors: required([{ ...error }]), status: string },
    ),
    GetTaxRegistration: post(
      '/GetTaxRegistration',
      { ...accountId },
      { taxRegistration: secret({ ...registration, legalAddress: required(address) }) },
    ),
    ListTaxRegistrations: post(
      '/ListTaxRegistrations',
      { maxResults: integer, nextToken: string },
      {
        accountDetails: required([
          secret({
            ...accountId,
            accountMetaData: secret({
              accountName: string,
              address,
              addressRoleMap: map(jurisdiction),
              addressType: string,
              seller: string,
            }),
            taxInheritanceDetails: { inheritanceObtainedReason: string, parentEntityId: string },
            taxRegistration: secret({ ...registration, jurisdiction: required(jurisdiction) }),
          }),
        ]),
        nextToken: string,
      },
    ),
    DeleteTaxRegistration: post('/DeleteTaxRegistration', { ...accountId }, {}),
    BatchDeleteTaxRegistration: post(
      '/BatchDeleteTaxRegistration',
      { accountIds: required(accountIds) },
      { errors: required([{ ...error }]) },
    ),
    GetTaxRegistrationDocument: post(
      '/GetTaxRegistrationDocument',
      { destinationLODIXLocation: required({ bucket: required, prefix: string }), taxDocumentMetadata: required(taxDocumentMetadata) },
      { destinationFilePath: string },
    ),
  },
);

/**
 * The items of a page are in accountDetails, which is required in the answer, unlike nextToken.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListTaxRegistrations: 'accountDetails' });
