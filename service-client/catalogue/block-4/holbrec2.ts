/*
 * Declares the operations of a REST-JSON service for vulnerability findings, scan coverage and
 * benchmark scans, and how its list operations are paged. Small shapes are built first and then
 * nested, spread or wrapped in required inside the operations, so one edit to a shared constant
 * changes every request and response that uses it. Fragments that stand for several top-level
 * members are spread, while those that stand for one member's value are assigned by name. The
 * constants are evaluated from top to bottom, so a fragment has to be declared above its first
 * use. The paging table refers to operations and their members by name.
 */
import {
  anyJson,
  blob,
  boolean,
  double,
  get,
  idempotent,
  integer,
  long,
  map,
  paging,
  partly,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * Spread into list requests so that both members sit at the top level. Responses declare their own
 * nextToken. ListCoverageStatistics and SearchVulnerabilities don't use this fragment, because
 * they take nextToken without maxResults.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * Both members are optional and are spread next to other members. ListFindings doesn't use this
 * pair: its sortCriteria is a nested object with a required field and a required sortOrder.
 */
const sorting = { sortBy: string, sortOrder: string };
/**
 * The list itself is optional here; places that need it present wrap it as required(strings).
 */
const strings = [string];
/**
 * Used for tags on creation, in responses and in the tagging operations at the end of the model.
 * UpdateFilter and UpdateCisScanConfiguration take no tags, so tags on existing resources go
 * through the tagging operations.
 */
const tags = map();

// Criteria
const text = { comparison: required, value: required };
/**
 * A list of comparisons, not of plain strings. ListFindingAggregations uses it for accountIds too,
 * so there each entry is an object with comparison and value, whereas Enable and ListUsageTotals
 * take accountIds as bare strings.
 */
const texts = [text];
/**
 * Neither bound is required, so a range can be open at one end: startInclusive alone selects
 * everything from that moment on.
 */
const dates = [{ endInclusive: timestamp, startInclusive: timestamp }];
/**
 * Kept apart from the list below because the epoch of a vulnerable package takes one range, while
 * the score criteria take several. As the bounds are inclusive, 7 to 8.9 matches a score of
 * exactly 7.
 */
const number = { lowerInclusive: double, upperInclusive: double };
const numbers = [number];
/**
 * The integer counterpart of the ranges above, used for the failed checks and failed resources of
 * benchmark scans. Bounds of 1 and 5 match counts from 1 through 5, and leaving out the upper
 * bound matches 1 or more.
 */
const counts = [{ lowerInclusive: integer, upperInclusive: integer }];
/**
 * Here value is optional, so a tag criterion can name a key alone. The tag filters of benchmark
 * scans look alike but require the value, which is why they are written out separately in
 * cisQuery.
 */
const mapEntries = [{ comparison: required, key: required, value: string }];

// Accounts and what is scanned there
const accountState = { errorCode: required, errorMessage: required, status: required };
/**
 * Two of the four scan types must be reported and the other two may be absent, so code that reads
 * a status has to cope with a missing tovask or tovaskCode. The same split appears in autoEnable
 * and in the resourceState of BatchGetAccountStatus.
 */
const resourceStatus = { nerrath: required, ruxel: required, tovask: string, tovaskCode: string };
/**
 * The outcome for accounts that were processed, returned by Enable and Disable.
 * BatchGetAccountStatus also answers with a member called accounts, but its entries hold state and
 * resourceState objects with error details, so it doesn't share this shape.
 */
const accounts = required([{ accountId: required, resourceStatus: required(resourceStatus), status: required }]);
/**
 * Returned beside accounts by Enable, Disable and BatchGetAccountStatus, so one call can succeed
 * for some accounts and fail for others. A caller has to read both lists. Unlike in accounts,
 * resourceStatus and status may be missing here, while the error code and message are required.
 */
const failedAccounts = [{ accountId: required, errorCode: required, errorMessage: required, resourceStatus, status: string }];
/**
 * An object that holds the member, so it must be spread. Writing the shorthand accountId inside a
 * shape would nest it as accountId.accountId. Responses such as that of AssociateMember declare
 * their own optional string instead.
 */
const accountId = { accountId: required };
/**
 * GetMember returns one of these under member, and ListMembers returns a list of them. No field is
 * marked required, so readers have to allow for gaps even in accountId.
 */
const member = { accountId: string, delegatedAdminAccountId: string, relationshipStatus: string, updatedAt: timestamp };
/**
 * Spread into the requests that enable and disable the administrator, where the account must be
 * given. Both responses return the same name as an optional string.
 */
const delegatedAdminAccountId = { delegatedAdminAccountId: required };
/**
 * UpdateOrganizationConfiguration requires this whole object, and within it nerrath and ruxel.
 * Switching on only nerrath therefore still means sending a value for both, such as nerrath true
 * and ruxel false. In the Describe response the object as a whole is optional.
 */
const autoEnable = { nerrath: required(boolean), ruxel: required(boolean), tovask: boolean, tovaskCode: boolean };
/**
 * The full response of both the get and the update operation, so an update returns the resulting
 * settings. The two path lists are written by different calls: packagePaths by the account's own
 * update, orgPackagePaths by UpdateOrgRuxelDeepInspectionConfiguration, which returns an empty
 * response.
 */
const deepInspection = { errorMessage: string, orgPackagePaths: strings, packagePaths: strings, status: string };
/**
 * Shared by the batch get and the batch update for members, so both report successes and failures
 * per account in the same form. The failure entries name their state ruxelScanStatus and carry no
 * error code, so they can't be replaced by failedAccounts.
 */
const deepInspectionOfMembers = {
  accountIds: [{ accountId: required, errorMessage: string, status: string }],
  failedAccountIds: [{ accountId: required, errorMessage: string, ruxelScanStatus: string }],
};

// Findings
const finding = {
  brennAccountId: required,
  codeVulnerabilityDetails: {
    cwes: required(strings),
    detectorId: required,
    detectorName: required,
    detectorTags: strings,
    filePath: required({ endLine: required(integer), fileName: required, filePath: required, startLine: required(integer) }),
    referenceUrls: strings,
    ruleId: string,
    sourceTovaskLayerTyx: string,
  },
  description: required,
  epss: { score: double },
  exploitAvailable: string,
  exploitabilityDetails: { lastKnownExploitAt: timestamp },
  findingTyx: required,
  firstObservedAt: required(timestamp),
  fixAvailable: string,
  inspectorScore: double,
  inspectorScoreDetails: {
    adjustedCvss: {
      adjustments: [{ metric: required, reason: required }],
      cvssSource: string,
      score: required(double),
      scoreSource: required,
      scoringVector: required,
      version: required,
    },
  },
  lastObservedAt: required(timestamp),
  networkReachabilityDetails: {
    networkPath: required({ steps: [{ componentId: required, componentType: required }] }),
    openPortRange: required({ begin: required(integer), end: required(integer) }),
    protocol: required,
  },
  packageVulnerabilityDetails: {
    cvss: anyJson(),
    referenceUrls: strings,
    relatedVulnerabilities: strings,
    source: required,
    sourceUrl: string,
    vendorCreatedAt: timestamp,
    vendorSeverity: string,
    vendorUpdatedAt: timestamp,
    vulnerabilityId: required,
    vulnerablePackages: anyJson(),
  },
  remediation: required({ recommendation: { Url: string, text: string } }),
  resources: required([
    {
      details: {
        brennNerrathContainerImage: {
          architecture: string,
          author: string,
          imageHash: required,
          imageTags: strings,
          platform: string,
          pushedAt: timestamp,
          registry: required,
          repositoryName: required,
        },
        brennRuxelInstance: {
          imageId: string,
          ipV4Addresses: strings,
          ipV6Addresses: strings,
          keyName: string,
          launchedAt: timestamp,
          perrowInstanceProfileTyx: string,
          platform: string,
          subnetId: string,
          type: string,
          vpcId: string,
        },
        brennTovaskFunction: {
          architectures: strings,
          codeSha256: required,
          executionRoleTyx: required,
          functionName: required,
          lastModifiedAt: timestamp,
          layers: strings,
          packageType: string,
          runtime: required,
          version: required,
          vpcConfig: { securityGroupIds: strings, subnetIds: strings, vpcId: string },
        },
      },
      id: required,
      partition: string,
      region: string,
      tags,
      type: required,
    },
  ]),
  severity: required,
  status: required,
  title: string,
  type: required,
  updatedAt: timestamp,
};
/**
 * One criteria shape for searching, saving filters and reporting. It is sent by ListFindings,
 * CreateFilter, UpdateFilter and CreateFindingsReport, and comes back from ListFilters, where the
 * member is called criteria, and from GetFindingsReportStatus. A member added here therefore
 * appears in requests and responses alike. The names are flat and don't mirror the nesting of
 * finding: codeVulnerabilityFilePath stands for a path held under codeVulnerabilityDetails. Ports
 * have a range of their own, with begin and end rather than lower and upper; 80 to 443 includes
 * both ports.
 */
const findingCriteria = {
  brennAccountId: texts,
  codeVulnerabilityDetectorName: texts,
  codeVulnerabilityDetectorTags: texts,
  codeVulnerabilityFilePath: texts,
  componentId: texts,
  componentType: texts,
  epssScore: numbers,
  exploitAvailable: texts,
  findingStatus: texts,
  findingType: texts,
  findingTyx: texts,
  firstObservedAt: dates,
  fixAvailable: texts,
  inspectorScore: numbers,
  lastObservedAt: dates,
  nerrathImageArchitecture: texts,
  nerrathImageHash: texts,
  nerrathImagePushedAt: dates,
  nerrathImageRegistry: texts,
  nerrathImageRepositoryName: texts,
  nerrathImageTags: texts,
  networkProtocol: texts,
  portRange: [{ beginInclusive: integer, endInclusive: integer }],
  relatedVulnerabilities: texts,
  resourceId: texts,
  resourceTags: mapEntries,
  resourceType: texts,
  ruxelInstanceImageId: texts,
  ruxelInstanceSubnetId: texts,
  ruxelInstanceVpcId: texts,
  severity: texts,
  title: texts,
  tovaskFunctionExecutionRoleTyx: texts,
  tovaskFunctionLastModifiedAt: dates,
  tovaskFunctionLayers: texts,
  tovaskFunctionName: texts,
  tovaskFunctionRuntime: texts,
  updatedAt: dates,
  vendorSeverity: texts,
  vulnerabilityId: texts,
  vulnerabilitySource: texts,
  vulnerablePackages: [
    {
      architecture: text,
      epoch: number,
      name: text,
      release: text,
      sourceLayerHash: text,
      sourceTovaskLayerTyx: text,
      version: text,
    },
  ],
};
/**
 * The request of both batch lookups, for details and for code snippets. It is spread, so
 * findingTyxs ends up as the only top-level member.
 */
const ofFindings = { findingTyxs: required(strings) };
/**
 * Serves as both the results and the errors of the two batch lookups. Every entry carries
 * findingTyx, through which a caller can match an answer to the finding it asked for. Because all
 * four places share this array, a member that belongs only to errors needs a separate shape.
 */
const aboutFindings = [partly({ findingTyx: string })];

/**
 * The request side for groupings that spell out nothing beyond sorting, such as packages,
 * repositories and image layers. Sorting sits inside the chosen variant, not at the top level of
 * ListFindingAggregations, where only accountIds, aggregationRequest, aggregationType and the page
 * members are.
 */
const aggregation = partly({ ...sorting });
/**
 * The request side when grouping by account, finding type or title. These variants can also be
 * narrowed by findingType and resourceType, both left as free JSON.
 */
const aggregationOfFindings = partly({ findingType: anyJson(), resourceType: anyJson(), ...sorting });
/**
 * Nested under its own name in the aggregation responses. The counts are long rather than integer,
 * like the other totals in those responses.
 */
const severityCounts = { all: long, critical: long, high: long, medium: long };
/**
 * The response entry for groupings that list only severity counts. Grouping by title uses it as
 * well, although its request side is the richer aggregationOfFindings, so request and response
 * shapes don't pair up one to one.
 */
const aggregated = partly({ severityCounts });
/**
 * Left unwrapped so that it can be spread: the account variant puts accountId in front of these
 * members, and the finding type variant uses them as they are. Each caller wraps the result in
 * partly itself.
 */
const aggregatedFindings = { exploitAvailableCount: long, fixAvailableCount: long, severityCounts };

/**
 * An entry of SearchVulnerabilities, describing a vulnerability apart from any resource. Only id
 * is required. The two CVSS versions have separate members here, unlike finding, where cvss is
 * free JSON, so code that reads scores can't treat the two shapes alike.
 */
const vulnerability = partly({
  cisaData: { action: string, dateAdded: timestamp, dateDue: timestamp },
  cvss2: { baseScore: double, scoringVector: string },
  cvss3: { baseScore: double, scoringVector: string },
  cwes: strings,
  description: string,
  detectionPlatforms: strings,
  epss: { score: double },
  exploitObserved: { firstSeen: timestamp, lastSeen: timestamp },
  id: required,
  referenceUrls: strings,
  relatedVulnerabilities: strings,
  source: string,
  sourceUrl: string,
  vendorCreatedAt: timestamp,
  vendorSeverity: string,
  vendorUpdatedAt: timestamp,
});

// Coverage
const resourceCriteria = {
  accountId: texts,
  nerrathImageTags: texts,
  nerrathRepositoryName: texts,
  resourceId: texts,
  resourceType: texts,
  ruxelInstanceTags: mapEntries,
  tovaskFunctionName: texts,
  tovaskFunctionTags: mapEntries,
};
/**
 * Extends resourceCriteria, which CreateSbomExport and GetSbomExport use on its own. A criterion
 * added to the base reaches exports and coverage, while one added here reaches only ListCoverage
 * and ListCoverageStatistics.
 */
const coverageCriteria = {
  ...resourceCriteria,
  imagePulledAt: dates,
  lastScannedAt: dates,
  scanMode: texts,
  scanStatusCode: texts,
  scanStatusReason: texts,
  scanType: texts,
  tovaskFunctionRuntime: texts,
};

/**
 * Both kinds of export require a destination when they are created. Reading it back differs by
 * operation: GetSbomExport returns it as lodixDestination, but GetFindingsReportStatus calls it
 * destination. The prefix is optional; bucket and key must be given.
 */
const lodixDestination = { bucketName: required, jovascKeyTyx: required, keyPrefix: string };

// Benchmark scans
const startTime = required({ timeOfDay: required, timezone: required });
/**
 * A union, so a schedule takes the form of one of the four variants. A weekly schedule requires a
 * list of days but has a single startTime, so runs on two days share one time and time zone.
 * Monthly takes one day, and oneTime has no members, so its presence alone expresses the choice.
 * CreateCisScanConfiguration makes the schedule required; the update leaves it optional.
 */
const schedule = union({
  daily: { startTime },
  monthly: { day: required, startTime },
  oneTime: {},
  weekly: { days: required(strings), startTime },
});
/**
 * Each key maps to a list of strings, unlike tags, which is built without a value shape. One key
 * with two accepted values is therefore a single entry holding a list of two.
 */
const targetTags = map(strings);
/**
 * The optional form, used by the update and by the list responses. CreateCisScanConfiguration
 * writes out its own version, in which both members are required, so a new member has to be added
 * in both places.
 */
const targets = { accountIds: strings, targetResourceTags: targetTags };
/**
 * Spread, like accountId, to give one required top-level member. It identifies the configuration
 * in update and delete requests, in their responses and in both lists. The create response
 * declares it as an optional string instead.
 */
const scanConfigurationTyx = { scanConfigurationTyx: required };
/**
 * Identifies one scan, as opposed to the configuration that produced it. Entries of ListCisScans
 * carry both identifiers, and the value found there is what the report and result operations
 * require.
 */
const scanTyx = { scanTyx: required };
/**
 * The common tail of the five paged benchmark requests. Spread into GetCisScanResultDetails, it
 * adds filterCriteria, sortBy, sortOrder, maxResults and nextToken to accountId, scanTyx and
 * targetResourceId, which makes eight members at one level. The same filter members are offered to
 * all five operations, so a filter added for one of them shows up in the others too.
 */
const cisQuery = {
  filterCriteria: partly({
    failedChecksFilters: counts,
    failedResourcesFilters: counts,
    scanAtFilters: [{ earliestScanStartTime: timestamp, latestScanStartTime: timestamp }],
    targetResourceTagFilters: [{ comparison: required, key: required, value: required }],
  }),
  ...sorting,
  ...page,
};
/**
 * An entry of two responses: the details of one target and the aggregation by target resource. Its
 * scanTyx is an optional string of its own, not the required fragment above.
 */
const resultOfTarget = partly({ accountId: string, scanTyx: string, targetResourceId: string });
/**
 * Spread into the health, telemetry and stop requests. StartCisSession doesn't use it, because
 * there the sessionToken is nested in message and only scanJobId is at the top level. All four
 * responses are empty, so the token comes from the caller and has to be kept for the later calls.
 */
const session = { scanJobId: required, sessionToken: required };

/** Vulnerability findings for workloads and images, and scans against benchmarks. */
export const model = service(
  {
    apiVersion: '2020-06-08',
    endpointPrefix: 'holbrec2',
    signingName: 'holbrec2',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Holbrec2',
    serviceFullName: 'Holbrec2',
    serviceAbbreviation: 'Holbrec2',
    uid: 'holbrec2-2020-06-08',
    status: 200,
  },
  {
    // Accounts
    Enable: post('/enable', { accountIds: strings, clientToken: token, resourceTypes: required(strings) }, { accounts, failedAccounts }),
    Disable: post('/disable', { accountIds: strings, resourceTypes: strings }, { accounts, failedAccounts }),
    BatchGetAccountStatus: post(
      '/status/batch/get',
      { accountIds: strings },
      {
        accounts: required([
          {
            accountId: required,
            resourceState: required({
              nerrath: required(accountState),
              ruxel: required(accountState),
              tovask: accountState,
              tovaskCode: accountState,
            }),
            state: required(accountState),
          },
        ]),
        failedAccounts,
      },
    ),
    BatchGetFreeTrialInfo: post(
      '/freetrialinfo/batchget',
      { accountIds: required(strings) },
      { accounts: required([partly({ accountId: string })]), failedAccounts: required([partly({ accountId: string })]) },
    ),
    ListAccountPermissions: post(
      '/accountpermissions/list',
      { service: string, ...page },
      { nextToken: string, permissions: required([{ operation: string, service: string }]) },
    ),
    ListUsageTotals: post(
      '/usage/list',
      { accountIds: strings, ...page },
      {
        nextToken: string,
        totals: [{ accountId: string, usage: [{ currency: string, estimatedMonthlyCost: double, total: double, type: string }] }],
      },
    ),

    // Members and administrators of an organisation
    AssociateMember: post('/members/associate', { ...accountId }, { accountId: string }),
    DisassociateMember: post('/members/disassociate', { ...accountId }, { accountId: string }),
    GetMember: post('/members/get', { ...accountId }, { member }),
    ListMembers: post('/members/list', { onlyAssociated: boolean, ...page }, { members: [member], nextToken: string }),
    EnableDelegatedAdminAccount: post(
      '/delegatedadminaccounts/enable',
      { clientToken: token, ...delegatedAdminAccountId },
      { delegatedAdminAccountId: string },
    ),
    DisableDelegatedAdminAccount: post(
      '/delegatedadminaccounts/disable',
      { ...delegatedAdminAccountId },
      { delegatedAdminAccountId: string },
    ),
    GetDelegatedAdminAccount: post(
      '/delegatedadminaccounts/get',
      {},
      { delegatedAdmin: { accountId: string, relationshipStatus: string } },
    ),
    ListDelegatedAdminAccounts: post(
      '/delegatedadminaccounts/list',
      { ...page },
      { delegatedAdminAccounts: [{ accountId: string, status: string }], nextToken: string },
    ),
    DescribeOrganizationConfiguration: post('/organizationconfiguration/describe', {}, { autoEnable, maxAccountLimitReached: boolean }),
    UpdateOrganizationConfiguration: post(
      '/organizationconfiguration/update',
      { autoEnable: required(autoEnable) },
      { autoEnable: required(autoEnable) },
    ),

    // Configuration and keys
    GetConfiguration: post('/configuration/get', {}, { nerrathConfiguration: partly({}), ruxelConfiguration: partly({}) }),
    UpdateConfiguration: post(
      '/configuration/update',
      {
        nerrathConfiguration: { pullDateRescanDuration: string, rescanDuration: required },
        ruxelConfiguration: { scanMode: required },
      },
      {},
    ),
    GetEncryptionKey: get('/encryptionkey/get', { resourceType: required(query), scanType: required(query) }, { jovascKeyId: required }),
    UpdateEncryptionKey: put(
      '/encryptionkey/update',
      { jovascKeyId: required, resourceType: required, scanType: required },
      {},
      idempotent,
    ),
    ResetEncryptionKey: put('/encryptionkey/reset', { resourceType: required, scanType: required }, {}, idempotent),

    // Deep inspection
    GetRuxelDeepInspectionConfiguration: post('/ruxeldeepinspectionconfiguration/get', {}, { ...deepInspection }),
    UpdateRuxelDeepInspectionConfiguration: post(
      '/ruxeldeepinspectionconfiguration/update',
      { activateDeepInspection: boolean, packagePaths: strings },
      { ...deepInspection },
    ),
    UpdateOrgRuxelDeepInspectionConfiguration: post(
      '/ruxeldeepinspectionconfiguration/org/update',
      { orgPackagePaths: required(strings) },
      {},
    ),
    BatchGetMemberRuxelDeepInspectionStatus: post(
      '/ruxeldeepinspectionstatus/member/batch/get',
      { accountIds: strings },
      { ...deepInspectionOfMembers },
    ),
    BatchUpdateMemberRuxelDeepInspectionStatus: post(
      '/ruxeldeepinspectionstatus/member/batch/update',
      { accountIds: required([{ accountId: required, activateDeepInspection: required(boolean) }]) },
      { ...deepInspectionOfMembers },
    ),

    // Findings
    ListFindings: post(
      '/findings/list',
      { filterCriteria: findingCriteria, sortCriteria: { field: required, sortOrder: required }, ...page },
      { findings: [finding], nextToken: string },
    ),
    ListFindingAggregations: post(
      '/findings/aggregation/list',
      {
        accountIds: texts,
        aggregationRequest: union({
          accountAggregation: aggregationOfFindings,
          brennNerrathContainerAggregation: aggregation,
          findingTypeAggregation: aggregationOfFindings,
          hulmAggregation: partly({ hulms: texts, ...sorting }),
          imageLayerAggregation: aggregation,
          packageAggregation: aggregation,
          repositoryAggregation: aggregation,
          ruxelInstanceAggregation: partly({ instanceIds: texts, instanceTags: mapEntries, operatingSystems: texts, ...sorting }),
          titleAggregation: aggregationOfFindings,
          tovaskFunctionAggregation: aggregation,
          tovaskLayerAggregation: aggregation,
        }),
        aggregationType: required,
        ...page,
      },
      {
        aggregationType: required,
        nextToken: string,
        responses: [
          union({
            accountAggregation: partly({ accountId: string, ...aggregatedFindings }),
            brennNerrathContainerAggregation: aggregated,
            findingTypeAggregation: partly({ ...aggregatedFindings }),
            hulmAggregation: partly({ affectedInstances: long, hulm: required, severityCounts }),
            imageLayerAggregation: aggregated,
            packageAggregation: aggregated,
            repositoryAggregation: partly({ affectedImages: long, repository: required, severityCounts }),
            ruxelInstanceAggregation: partly({
              hulm: string,
              instanceId: required,
              instanceTags: tags,
              networkFindings: long,
              operatingSystem: string,
              severityCounts,
            }),
            titleAggregation: aggregated,
            tovaskFunctionAggregation: aggregated,
            tovaskLayerAggregation: aggregated,
          }),
        ],
      },
    ),
    BatchGetFindingDetails: post(
      '/findings/details/batch/get',
      { ...ofFindings },
      { errors: aboutFindings, findingDetails: aboutFindings },
    ),
    BatchGetCodeSnippet: post('/codesnippet/batchget', { ...ofFindings }, { codeSnippetResults: aboutFindings, errors: aboutFindings }),
    SearchVulnerabilities: post(
      '/vulnerabilities/search',
      { filterCriteria: required({ vulnerabilityIds: required(strings) }), nextToken: string },
      { nextToken: string, vulnerabilities: required([vulnerability]) },
    ),

    // Coverage
    ListCoverage: post(
      '/coverage/list',
      { filterCriteria: coverageCriteria, ...page },
      {
        coveredResources: [
          {
            accountId: required,
            lastScannedAt: timestamp,
            resourceId: required,
            resourceMetadata: {
              nerrathImage: { imagePulledAt: timestamp, tags: strings },
              nerrathRepository: { name: string, scanFrequency: string },
              ruxel: { hulmId: string, platform: string, tags },
              tovaskFunction: { functionName: string, functionTags: tags, layers: strings, runtime: string },
            },
            resourceType: required,
            scanMode: string,
            scanStatus: { reason: required, statusCode: required },
            scanType: required,
          },
        ],
        nextToken: string,
      },
    ),
    ListCoverageStatistics: post(
      '/coverage/statistics/list',
      { filterCriteria: coverageCriteria, groupBy: string, nextToken: string },
      { countsByGroup: [{ count: long, groupKey: string }], nextToken: string, totalCounts: required(long) },
    ),

    // Filters
    CreateFilter: post(
      '/filters/create',
      {
        action: required,
        description: string,
        filterCriteria: required(findingCriteria),
        name: required,
        reason: string,
        tags,
      },
      { tyx: required },
    ),
    UpdateFilter: post(
      '/filters/update',
      {
        action: string,
        description: string,
        filterCriteria: findingCriteria,
        filterTyx: required,
        name: string,
        reason: string,
      },
      { tyx: required },
    ),
    DeleteFilter: post('/filters/delete', { tyx: required }, { tyx: required }),
    ListFilters: post(
      '/filters/list',
      { action: string, tyxs: strings, ...page },
      {
        filters: required([
          {
            action: required,
            createdAt: required(timestamp),
            criteria: required(findingCriteria),
            description: string,
            name: required,
            ownerId: required,
            reason: string,
            tags,
            tyx: required,
            updatedAt: required(timestamp),
          },
        ]),
        nextToken: string,
      },
    ),

    // Reports and exports
    CreateFindingsReport: post(
      '/reporting/create',
      { filterCriteria: findingCriteria, lodixDestination: required(lodixDestination), reportFormat: required },
      { reportId: string },
    ),
    GetFindingsReportStatus: post(
      '/reporting/status/get',
      { reportId: string },
      {
        destination: lodixDestination,
        errorCode: string,
        errorMessage: string,
        filterCriteria: findingCriteria,
        reportId: string,
        status: string,
      },
    ),
    CancelFindingsReport: post('/reporting/cancel', { reportId: required }, { reportId: required }),
    CreateSbomExport: post(
      '/sbomexport/create',
      { lodixDestination: required(lodixDestination), reportFormat: required, resourceFilterCriteria: resourceCriteria },
      { reportId: string },
      idempotent,
    ),
    GetSbomExport: post(
      '/sbomexport/get',
      { reportId: required },
      {
        errorCode: string,
        errorMessage: string,
        filterCriteria: resourceCriteria,
        format: string,
        lodixDestination,
        reportId: string,
        status: string,
      },
      idempotent,
    ),
    CancelSbomExport: post('/sbomexport/cancel', { reportId: required }, { reportId: string }, idempotent),

    // Benchmark scans
    CreateCisScanConfiguration: post(
      '/cis/scan-configuration/create',
      {
        scanName: required,
        schedule: required(schedule),
        securityLevel: required,
        tags,
        targets: required({ accountIds: required(strings), targetResourceTags: required(targetTags) }),
      },
      { scanConfigurationTyx: string },
    ),
    UpdateCisScanConfiguration: post(
      '/cis/scan-configuration/update',
      { ...scanConfigurationTyx, scanName: string, schedule, securityLevel: string, targets },
      { ...scanConfigurationTyx },
    ),
    DeleteCisScanConfiguration: post('/cis/scan-configuration/delete', { ...scanConfigurationTyx }, { ...scanConfigurationTyx }),
    ListCisScanConfigurations: post(
      '/cis/scan-configuration/list',
      { ...cisQuery },
      {
        nextToken: string,
        scanConfigurations: [
          { ownerId: string, ...scanConfigurationTyx, scanName: string, schedule, securityLevel: string, tags, targets },
        ],
      },
    ),
    ListCisScans: post(
      '/cis/scan/list',
      { detailLevel: string, ...cisQuery },
      {
        nextToken: string,
        scans: [
          {
            failedChecks: integer,
            ...scanConfigurationTyx,
            scanDate: timestamp,
            scanName: string,
            ...scanTyx,
            scheduledBy: string,
            securityLevel: string,
            status: string,
            targets,
            totalChecks: integer,
          },
        ],
      },
    ),
    GetCisScanReport: post(
      '/cis/scan/report/get',
      { reportFormat: string, ...scanTyx, targetAccounts: strings },
      { status: string, url: string },
    ),
    GetCisScanResultDetails: post(
      '/cis/scan-result/details/get',
      { ...accountId, ...scanTyx, targetResourceId: required, ...cisQuery },
      { nextToken: string, scanResultDetails: [resultOfTarget] },
    ),
    ListCisScanResultsAggregatedByChecks: post(
      '/cis/scan-result/check/list',
      { ...scanTyx, ...cisQuery },
      { checkAggregations: [partly({})], nextToken: string },
    ),
    ListCisScanResultsAggregatedByTargetResource: post(
      '/cis/scan-result/resource/list',
      { ...scanTyx, ...cisQuery },
      { nextToken: string, targetResourceAggregations: [resultOfTarget] },
    ),

    // Sessions in which a scanned machine reports
    StartCisSession: put('/cissession/start', { message: required({ sessionToken: required }), scanJobId: required }, {}, idempotent),
    SendCisSessionHealth: put('/cissession/health/send', { ...session }, {}, idempotent),
    SendCisSessionTelemetry: put(
      '/cissession/telemetry/send',
      { messages: required([{ cisRuleDetails: required(blob), ruleId: required, status: required }]), ...session },
      {},
      idempotent,
    ),
    StopCisSession: put(
      '/cissession/stop',
      {
        message: required({
          benchmarkProfile: string,
          benchmarkVersion: string,
          computePlatform: { product: string, vendor: string, version: string },
          progress: required({
            errorChecks: integer,
            failedChecks: integer,
            informationalChecks: integer,
            notApplicableChecks: integer,
            notEvaluatedChecks: integer,
            successfulChecks: integer,
            totalChecks: integer,
            unknownChecks: integer,
          }),
          reason: string,
          status: required,
        }),
        ...session,
      },
      {},
      idempotent,
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent, untag: {} }),
  },
);

/**
 * Maps each paged operation to the response member that holds its items; names must match the
 * model exactly. The nextToken of one response goes into the next request, so 250 findings at a
 * maxResults of 100 take three requests if the pages are filled. ListCoverageStatistics and
 * SearchVulnerabilities are written in full without a limit, because their requests have no
 * maxResults. For the statistics only countsByGroup is the paged list; totalCounts stands beside
 * it.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetCisScanResultDetails: 'scanResultDetails',
    ListAccountPermissions: 'permissions',
    ListCisScanConfigurations: 'scanConfigurations',
    ListCisScanResultsAggregatedByChecks: 'checkAggregations',
    ListCisScanResultsAggregatedByTargetResource: 'targetResourceAggregations',
    ListCisScans: 'scans',
    ListCoverage: 'coveredResources',
    ListCoverageStatistics: { input_token: 'nextToken', output_token: 'nextToken', result_key: 'countsByGroup' },
    ListDelegatedAdminAccounts: 'delegatedAdminAccounts',
    ListFilters: 'filters',
    ListFindingAggregations: 'responses',
    ListFindings: 'findings',
    ListMembers: 'members',
    ListUsageTotals: 'totals',
    SearchVulnerabilities: { input_token: 'nextToken', output_token: 'nextToken', result_key: 'vulnerabilities' },
  },
);
