/*
 * Describes a JSON API in which an operation has no path, only an input and an output shape, and
 * is told apart by name under the shared `targetPrefix`. Many calls that change a domain return
 * just an `OperationId`; the work goes on afterwards, and GetOperationDetail reports how it went.
 * Personal details and transfer codes are built from shapes marked `secret`, declared once so that
 * the mark holds for requests and answers alike. `pages` names the listings and their result
 * members as strings, which have to match the model.
 */
import {
  boolean,
  deprecated,
  double,
  integer,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Spread into the four listings that `pages` describes. These members travel in the JSON body, so
 * they need no query names, and `MaxItems` is a real integer. The answer calls its marker
 * `NextPageMarker`, which has to be sent back as `Marker`.
 */
const page = { Marker: string, MaxItems: integer };
/**
 * Returned by ListTagsForDomain and accepted by UpdateTagsForDomain, so a list that was read can
 * be edited and sent back. Deleting takes plain strings instead, since a value isn't needed to
 * name a tag.
 */
const tagList = [{ Key: string, Value: string }];
/**
 * Any of the prices in ListPrices may be missing, but one that is there has both an amount and its
 * currency. The consent in UpdateDomainContact can't reuse this, because it calls its amount
 * `MaxPrice`.
 */
const price = { Price: required(double), Currency: required };

/**
 * Optional when a domain is transferred and required when its name servers are updated, so the
 * mark is set at the place of use. An entry needs a name; its addresses can be left out.
 */
const nameservers = [{ Name: required, VivuIps: [string] }];
/**
 * RetrieveDomainAuthCode hands this out, and the transferability check and TransferDomain take it
 * in. Sharing one shape keeps it marked as secret on both sides of a transfer.
 */
const authCode = secret(string);
/**
 * Links the two halves of a move between accounts: the sending account gets it from
 * TransferDomainToAnotherBrennAccount, and the receiving account must give it to accept. Rejecting
 * or cancelling needs only the domain name.
 */
const password = secret(string);

/**
 * For people and organizations only. Domain names and name servers use unmarked shapes, so they
 * are not treated as secret.
 */
const name = secret(string);
const addressLine = secret(string);
/**
 * Covers `Fax` as well as `PhoneNumber`, and also the registrar's abuse number in GetDomainDetail.
 */
const phone = secret(string);
/**
 * Also used outside `contact`, for the abuse address in GetDomainDetail and the address returned
 * by ResendContactReachabilityEmail. Those two stand alone in their answers, so the mark has to be
 * on this shape itself and not just on the contact around it.
 */
const email = secret(string);
/**
 * Marked as a whole and again on most members. The outer mark also covers `ContactType` and the
 * `Name` of an extra parameter, which have none of their own. No member is required at this level,
 * so a contact demanded by `newContacts` may still lack details as far as the shape is concerned;
 * only an entry in `ExtraParams` must have both its parts.
 */
const contact = secret({
  FirstName: name,
  LastName: name,
  ContactType: string,
  OrganizationName: name,
  AddressLine1: addressLine,
  AddressLine2: addressLine,
  City: secret,
  State: secret,
  CountryCode: secret,
  ZipCode: secret,
  PhoneNumber: phone,
  Email: email,
  Fax: phone,
  ExtraParams: [{ Name: required, Value: required(secret) }],
});
/** The contacts that a domain is registered or transferred with. */
const newContacts = {
  AdminContact: required(contact),
  RegistrantContact: required(contact),
  TechContact: required(contact),
  PrivacyProtectAdminContact: boolean,
  PrivacyProtectRegistrantContact: boolean,
  PrivacyProtectTechContact: boolean,
  BillingContact: contact,
  PrivacyProtectBillingContact: boolean,
};

/** Registers, renews and transfers domain names. */
export const model = service(
  {
    apiVersion: '2014-05-15',
    endpointPrefix: 'zolvetdomains',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'ZolvetDomains_v20140515',
    serviceId: 'Zolvet Domains',
    serviceFullName: 'Quellon Zolvet Domains',
    uid: 'zolvetdomains-2014-05-15',
  },
  {
    // Availability, registration, renewal and prices
    CheckDomainAvailability: operation({ DomainName: required, IdnLangCode: string }, { Availability: string }),
    GetDomainSuggestions: operation(
      { DomainName: required, SuggestionCount: required(integer), OnlyAvailable: required(boolean) },
      { SuggestionsList: [{ DomainName: string, Availability: string }] },
    ),
    RegisterDomain: operation(
      { DomainName: required, IdnLangCode: string, DurationInYears: required(integer), AutoRenew: boolean, ...newContacts },
      { OperationId: string },
    ),
    RenewDomain: operation(
      { DomainName: required, DurationInYears: integer, CurrentExpiryYear: required(integer) },
      { OperationId: string },
    ),
    DeleteDomain: operation({ DomainName: required }, { OperationId: string }),
    ListPrices: operation(
      { Tld: string, ...page },
      {
        Prices: [
          {
            Name: string,
            RegistrationPrice: price,
            TransferPrice: price,
            RenewalPrice: price,
            ChangeOwnershipPrice: price,
            RestorationPrice: price,
          },
        ],
        NextPageMarker: string,
      },
    ),

    // Transfers
    CheckDomainTransferability: operation(
      { DomainName: required, AuthCode: authCode },
      { Transferability: { Transferable: string }, Message: string },
    ),
    TransferDomain: operation(
      {
        DomainName: required,
        IdnLangCode: string,
        DurationInYears: required(integer),
        Nameservers: nameservers,
        AuthCode: authCode,
        AutoRenew: boolean,
        ...newContacts,
      },
      { OperationId: string },
    ),
    RetrieveDomainAuthCode: operation({ DomainName: required }, { AuthCode: authCode }),
    EnableDomainTransferLock: operation({ DomainName: required }, { OperationId: string }),
    DisableDomainTransferLock: operation({ DomainName: required }, { OperationId: string }),
    TransferDomainToAnotherBrennAccount: operation(
      { DomainName: required, AccountId: required },
      { OperationId: string, Password: password },
    ),
    AcceptDomainTransferFromAnotherBrennAccount: operation({ DomainName: required, Password: required(password) }, { OperationId: string }),
    RejectDomainTransferFromAnotherBrennAccount: operation({ DomainName: required }, { OperationId: string }),
    CancelDomainTransferToAnotherBrennAccount: operation({ DomainName: required }, { OperationId: string }),
    PushDomain: operation({ DomainName: required, Target: required }),

    // Domain details and settings
    ListDomains: operation(
      {
        FilterConditions: [{ Name: required, Operator: required, Values: required([string]) }],
        SortCondition: { Name: required, SortOrder: required },
        ...page,
      },
      { Domains: [{ DomainName: string, AutoRenew: boolean, TransferLock: boolean, Expiry: timestamp }], NextPageMarker: string },
    ),
    GetDomainDetail: operation(
      { DomainName: required },
      {
        DomainName: string,
        Nameservers: nameservers,
        AutoRenew: boolean,
        AdminContact: contact,
        RegistrantContact: contact,
        TechContact: contact,
        AdminPrivacy: boolean,
        RegistrantPrivacy: boolean,
        TechPrivacy: boolean,
        RegistrarName: string,
        WhoIsServer: string,
        RegistrarUrl: string,
        AbuseContactEmail: email,
        AbuseContactPhone: phone,
        RegistryDomainId: string,
        CreationDate: timestamp,
        UpdatedDate: timestamp,
        ExpirationDate: timestamp,
        Reseller: string,
        DnsSec: string,
        StatusList: [string],
        DnssecKeys: [
          { Algorithm: integer, Flags: integer, PublicKey: string, DigestType: integer, Digest: string, KeyTag: integer, Id: string },
        ],
        BillingContact: contact,
        BillingPrivacy: boolean,
      },
    ),
    UpdateDomainContact: operation(
      {
        DomainName: required,
        AdminContact: contact,
        RegistrantContact: contact,
        TechContact: contact,
        Consent: { MaxPrice: required(double), Currency: required },
        BillingContact: contact,
      },
      { OperationId: string },
    ),
    UpdateDomainContactPrivacy: operation(
      { DomainName: required, AdminPrivacy: boolean, RegistrantPrivacy: boolean, TechPrivacy: boolean, BillingPrivacy: boolean },
      { OperationId: string },
    ),
    UpdateDomainNameservers: operation(
      { DomainName: required, FIAuthKey: deprecated(secret), Nameservers: required(nameservers) },
      { OperationId: string },
    ),
    EnableDomainAutoRenew: operation({ DomainName: required }, {}),
    DisableDomainAutoRenew: operation({ DomainName: required }, {}),

    // Whether the contact of a domain can be reached. These two write their members with a small first letter.
    GetContactReachabilityStatus: operation({ domainName: string }, { domainName: string, status: string }),
    ResendContactReachabilityEmail: operation(
      { domainName: string },
      { domainName: string, emailAddress: email, isAlreadyVerified: boolean },
    ),

    // Delegation signer keys
    AssociateDelegationSignerToDomain: operation(
      { DomainName: required, SigningAttributes: required({ Algorithm: integer, Flags: integer, PublicKey: string }) },
      { OperationId: string },
    ),
    DisassociateDelegationSignerFromDomain: operation({ DomainName: required, Id: required }, { OperationId: string }),

    // Operations: what most of the calls above start
    GetOperationDetail: operation(
      { OperationId: required },
      {
        OperationId: string,
        Status: string,
        Message: string,
        DomainName: string,
        Type: string,
        SubmittedDate: timestamp,
        LastUpdatedDate: timestamp,
        StatusFlag: string,
      },
    ),
    ListOperations: operation(
      { SubmittedSince: timestamp, ...page, Status: [string], Type: [string], SortBy: string, SortOrder: string },
      {
        Operations: [
          {
            OperationId: string,
            Status: string,
            Type: string,
            SubmittedDate: timestamp,
            DomainName: string,
            Message: string,
            StatusFlag: string,
            LastUpdatedDate: timestamp,
          },
        ],
        NextPageMarker: string,
      },
    ),
    ResendOperationAuthorization: operation({ OperationId: required }),

    // Tags and billing
    ListTagsForDomain: operation({ DomainName: required }, { TagList: tagList }),
    UpdateTagsForDomain: operation({ DomainName: required, TagsToUpdate: tagList }, {}),
    DeleteTagsForDomain: operation({ DomainName: required, TagsToDelete: required([string]) }, {}),
    ViewBilling: operation(
      { Start: timestamp, End: timestamp, ...page },
      {
        NextPageMarker: string,
        BillingRecords: [{ DomainName: string, Operation: string, InvoiceId: string, BillDate: timestamp, Price: double }],
      },
    ),
  },
);

/**
 * One rule is enough for all four listings, since they share `page` and `NextPageMarker`. No
 * `more` member is named because the answers have no flag for it: a missing `NextPageMarker` is
 * the only sign of the end that they can give.
 */
export const pages = paging(
  { token: 'Marker', output: 'NextPageMarker', limit: 'MaxItems' },
  { ListDomains: 'Domains', ListOperations: 'Operations', ListPrices: 'Prices', ViewBilling: 'BillingRecords' },
);
