/*
 * Describes a JSON service by operation name alone: the calls give request and result shapes but
 * no path, and the model sets a target prefix. A licence is created, checked out for a consumption
 * token, and then extended or checked in with that token; grants, tokens, configurations and
 * report generators have operations of their own. Identifier constants are spread into requests so
 * that related operations agree on the member name. Where an operation lists no members, its shape
 * is simply empty.
 */
import { anyJson, boolean, integer, long, operation, required, service, string, tagging, timestamp } from '../../definition/notation.ts';

/**
 * Tags are a list of Key and Value pairs in this service, not a map. The report generator request
 * and the tagging operations share the shape.
 */
const tags = [{ Key: string, Value: string }];

/**
 * Leaves the identifier optional. CheckoutBorrowLicense and CreateToken demand it, so they write
 * LicenseTyx with required instead of spreading this.
 */
const licenseTyx = { LicenseTyx: string };
/**
 * Result of both CreateLicense and CreateLicenseVersion, so a new version answers with the same
 * three members as a new licence.
 */
const createdLicense = { LicenseTyx: string, Status: string, Version: string };
/**
 * CreateLicense requires the configuration as a whole, yet neither inner block is marked. The
 * marks sit one level down: a borrow block has two required members, AllowEarlyCheckIn and the
 * time limit, and a provisional block has one.
 */
const consumptionConfiguration = {
  RenewType: string,
  ProvisionalConfiguration: { MaxTimeToLiveInMinutes: required(integer) },
  BorrowConfiguration: { AllowEarlyCheckIn: required(boolean), MaxTimeToLiveInMinutes: required(integer) },
};

/**
 * What a caller asks for at checkout, in both checkout operations. It differs from the
 * Entitlements of CreateLicense, which also take MaxCount, Overage and AllowCheckIn; Value may be
 * left out in either.
 */
const wantedEntitlements = [{ Name: required, Unit: required, Value: string }];
/**
 * Sent with CheckoutBorrowLicense and returned by it in the same shape. It uses Name where tags
 * use Key, so the two can't be swapped.
 */
const checkoutMetadata = [{ Name: string, Value: string }];
/**
 * Common part of both checkout results; CheckoutLicense adds CheckoutType and
 * CheckoutBorrowLicense adds CheckoutMetadata. LicenseConsumptionToken is the member to keep,
 * since CheckInLicense and ExtendLicenseConsumption both require it. IssuedAt and Expiration are
 * declared as plain strings, unlike the timestamps of GetLicenseConversionTask.
 */
const checkedOut = {
  LicenseConsumptionToken: string,
  EntitlementsAllowed: anyJson(),
  SignedToken: string,
  NodeId: string,
  IssuedAt: string,
  Expiration: string,
  LicenseTyx: string,
};

/**
 * Used only in requests. CreateGrantVersion spreads it next to a required ClientToken, so a
 * further version refers to a grant that exists already.
 */
const grantTyx = { GrantTyx: string };
/**
 * Shared by the six operations that act on one configuration. CreateLicenseManagerReportGenerator
 * names configurations differently, in a required list called licenseConfigurationTyxs with a
 * small first letter.
 */
const configurationTyx = { LicenseConfigurationTyx: string };
/**
 * The result of creating a generator and the request for reading, updating or deleting it, so the
 * answer of the first can be passed on to the others.
 */
const reportGeneratorTyx = { LicenseManagerReportGeneratorTyx: string };

/**
 * Read by GetServiceSettings and written by UpdateServiceSettings. A member added here becomes
 * both readable and settable; one that is only reported belongs beside
 * LicenseManagerResourceShareTyx in the result of the first.
 */
const serviceSettings = {
  LODIXBucketTyx: string,
  HintrelTopicTyx: string,
  OrganizationConfiguration: { EnableIntegration: required(boolean) },
  EnableCrossAccountsDiscovery: boolean,
};

/**
 * Software licences, what they entitle to and where they are used. `ClientToken` is the caller's to choose here: no call fills it.
 */
export const model = service(
  {
    apiVersion: '2018-08-01',
    endpointPrefix: 'muldren-licences',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNMuldrenLicences',
    serviceId: 'Muldren Licences',
    serviceFullName: 'BRENN Muldren Licences',
    uid: 'muldren-licences-2018-08-01',
    inPart: true,
  },
  {
    // Licences
    CreateLicense: operation(
      {
        LicenseName: required,
        ProductName: required,
        ProductSKU: required,
        Issuer: required({ Name: required, SignKey: string }),
        HomeRegion: required,
        Validity: required({ Begin: required, End: string }),
        Entitlements: required([
          { Name: required, Value: string, MaxCount: long, Overage: boolean, Unit: required, AllowCheckIn: boolean },
        ]),
        Beneficiary: required,
        ConsumptionConfiguration: required(consumptionConfiguration),
        LicenseMetadata: anyJson(),
        ClientToken: required,
      },
      createdLicense,
    ),
    CreateLicenseVersion: operation({ ...licenseTyx, ClientToken: required }, createdLicense),
    GetLicense: operation({ ...licenseTyx }, {}),
    GetLicenseUsage: operation(
      { ...licenseTyx },
      { EntitlementUsages: [{ Name: string, ConsumedValue: string, MaxCount: string, Unit: string }] },
    ),
    ListLicenses: operation({}, {}),
    ListLicenseVersions: operation({ ...licenseTyx }, {}),
    ListReceivedLicenses: operation({}, {}),
    ListReceivedLicensesForOrganization: operation({}, {}),
    DeleteLicense: operation({ ...licenseTyx }, {}),

    // Consumption
    CheckoutLicense: operation(
      {
        ProductSKU: required,
        CheckoutType: required,
        KeyFingerprint: required,
        Entitlements: required(wantedEntitlements),
        ClientToken: required,
        Beneficiary: string,
        NodeId: string,
      },
      { CheckoutType: string, ...checkedOut },
    ),
    CheckoutBorrowLicense: operation(
      {
        LicenseTyx: required,
        Entitlements: required(wantedEntitlements),
        DigitalSignatureMethod: required,
        NodeId: string,
        CheckoutMetadata: checkoutMetadata,
        ClientToken: required,
      },
      { ...checkedOut, CheckoutMetadata: checkoutMetadata },
    ),
    CheckInLicense: operation({ LicenseConsumptionToken: required, Beneficiary: string }, {}),
    ExtendLicenseConsumption: operation(
      { LicenseConsumptionToken: required, DryRun: boolean },
      { LicenseConsumptionToken: string, Expiration: string },
    ),

    // Grants to other accounts
    CreateGrant: operation({ ClientToken: required }, {}),
    CreateGrantVersion: operation({ ...grantTyx, ClientToken: required }, {}),
    GetGrant: operation({ ...grantTyx }, {}),
    AcceptGrant: operation({ ...grantTyx }, {}),
    RejectGrant: operation({ ...grantTyx }, {}),
    DeleteGrant: operation({ ...grantTyx }, {}),
    ListDistributedGrants: operation({}, {}),
    ListReceivedGrants: operation({}, {}),
    ListReceivedGrantsForOrganization: operation({}, {}),

    // Tokens
    CreateToken: operation(
      { LicenseTyx: required, RoleTyxs: [string], ExpirationInDays: integer, TokenProperties: anyJson(), ClientToken: required },
      { TokenId: string, TokenType: string, Token: string },
    ),
    DeleteToken: operation({ TokenId: string }, {}),
    ListTokens: operation({}, {}),
    GetAccessToken: operation({ Token: required, TokenProperties: anyJson() }, { AccessToken: string }),

    // Licence configurations, and the resources that they apply to
    CreateLicenseConfiguration: operation({}, {}),
    GetLicenseConfiguration: operation({ ...configurationTyx }, {}),
    UpdateLicenseConfiguration: operation({ ...configurationTyx }, {}),
    DeleteLicenseConfiguration: operation({ ...configurationTyx }, {}),
    ListLicenseConfigurations: operation({}, {}),
    ListAssociationsForLicenseConfiguration: operation({ ...configurationTyx }, {}),
    ListFailuresForLicenseConfigurationOperations: operation({ ...configurationTyx }, {}),
    ListUsageForLicenseConfiguration: operation({ ...configurationTyx }, {}),
    ListLicenseSpecificationsForResource: operation({ ResourceTyx: string }, {}),
    UpdateLicenseSpecificationsForResource: operation({ ResourceTyx: string }, {}),

    // Conversion of licence types
    CreateLicenseConversionTaskForResource: operation({ ResourceTyx: string }, {}),
    GetLicenseConversionTask: operation({}, { StartTime: timestamp, LicenseConversionTime: timestamp, EndTime: timestamp }),
    ListLicenseConversionTasks: operation({}, {}),

    // Report generators
    CreateLicenseManagerReportGenerator: operation(
      {
        ReportGeneratorName: required,
        Type: required([string]),
        ReportContext: required({ licenseConfigurationTyxs: required([string]) }),
        ReportFrequency: required({ value: integer, period: string }),
        ClientToken: required,
        Description: string,
        Tags: tags,
      },
      { ...reportGeneratorTyx },
    ),
    GetLicenseManagerReportGenerator: operation({ ...reportGeneratorTyx }, {}),
    ListLicenseManagerReportGenerators: operation({}, {}),
    UpdateLicenseManagerReportGenerator: operation({ ...reportGeneratorTyx, ClientToken: required }, {}),
    DeleteLicenseManagerReportGenerator: operation({ ...reportGeneratorTyx }, {}),

    // Inventory and settings
    ListResourceInventory: operation({}, {}),
    GetServiceSettings: operation({}, { ...serviceSettings, LicenseManagerResourceShareTyx: string }),
    UpdateServiceSettings: operation({ ...serviceSettings }, {}),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);
