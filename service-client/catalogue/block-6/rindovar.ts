/*
 * Declares the operations of a REST-JSON service that assesses applications, as one table handed
 * to service(). Small shapes are built first and composed into larger ones, so a change to a
 * shared constant reaches every request and response that uses it. Because they are const values
 * read while the module loads, each must stand above its first use. Most operations are POST calls
 * with their input in the body, deletes and describes included; several lists use GET with query
 * parameters instead. Creates and deletes of the main entities carry a clientToken member, and
 * pages at the end covers the lists that return a nextToken.
 */
import {
  boolean,
  del,
  deprecated,
  double,
  get,
  integer,
  label,
  long,
  type Members,
  map,
  paging,
  post,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
  without,
} from '../../definition/notation.ts';

/**
 * Paging members for lists sent as POST, where they travel in the body. The findings helper
 * spreads them next to assessmentTyx and adds nextToken to the results it is given, so its callers
 * pass only their own result list.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * The same two members for lists sent as GET, placed in the query string. Choose by the HTTP
 * method of the operation; the names must stay equal to those in page, since the paging table uses
 * one token name and one limit name for both kinds.
 */
const queryPage = { maxResults: query(integer), nextToken: query };
/**
 * Optional on the four requests that create an app, a policy, an assessment or a template, and
 * required in TagResource. The update requests have no tags member, so the tags of an existing
 * resource are changed through TagResource and UntagResource.
 */
const tags = secret(map());
/**
 * Both members are required, so spread this only where the version is certain to be present.
 * Requests that edit the draft take appTyx alone, and many of them report the version in the
 * response. PutDraftAppVersionTemplate and RemoveDraftAppVersionResourceMappings spell the two out
 * as optional strings in their responses, which is why they do not use this constant.
 */
const version = { appTyx: required, appVersion: required };
/**
 * Spread flat into the resource requests but nested inside physicalResourceId in responses. A
 * caller that copies a returned resource into an update has to lift these two members up one
 * level.
 */
const accountAndRegion = { brennAccountId: string, brennRegion: string };
const strings = [string];

/**
 * Used unchanged for creating, updating and reading an app. An entry needs eventType and name,
 * while the topic may be left out: { eventType, name } is complete, and { name, hintrelTopicTyx }
 * is not.
 */
const eventSubscriptions = [{ eventType: required, name: required, hintrelTopicTyx: string }];
/**
 * The model as a whole is optional wherever it appears, but once it is given, type has to be there
 * too.
 */
const permissionModel = { crossAccountRoleTyxs: [string], invokerRoleName: string, type: required };
/**
 * The full record returned by CreateApp, DescribeApp and UpdateApp. Only appTyx, creationTime and
 * name are required, so readers must cope with a missing status, score or compliance value.
 * UpdateApp takes no name, so that operation cannot rename an app.
 */
const app = {
  appTyx: required,
  assessmentSchedule: string,
  complianceStatus: string,
  creationTime: required(timestamp),
  description: string,
  driftStatus: string,
  eventSubscriptions,
  lastAppComplianceEvaluationTime: timestamp,
  lastDriftEvaluationTime: timestamp,
  lastResiliencyScoreEvaluationTime: timestamp,
  name: required,
  permissionModel,
  policyTyx: string,
  resiliencyScore: double,
  rpoInSecs: integer,
  rtoInSecs: integer,
  status: string,
  tags,
};
/**
 * The entry type of ListApps: 18 members less these six leaves 12. As it is made by exclusion, a
 * new member of app joins the list response as well unless it is added here. Code that needs
 * policyTyx or permissionModel has to follow a listing with DescribeApp for that app.
 */
const appSummary = without(
  app,
  'eventSubscriptions',
  'lastDriftEvaluationTime',
  'lastResiliencyScoreEvaluationTime',
  'permissionModel',
  'policyTyx',
  'tags',
);

/**
 * Each value is a list of strings, even when there is only one: { key: ['a'] }, not { key: 'a' }.
 * App versions, components and resources share this shape.
 */
const additionalInfo = map([string]);
/**
 * The id is optional here although the describe, update and delete requests for a component
 * require it, so code that passes on an id from a response must first check that it is present.
 */
const appComponent = { additionalInfo, id: string, name: required, type: required };
/**
 * Full component objects, as found in responses. Requests that take a member called appComponents
 * want names instead.
 */
const appComponents = [appComponent];
/**
 * Sent under the member name appComponents when a resource is created or updated, while
 * physicalResource returns objects under that same name. To send a returned value back, map it
 * first: [{ id: '1', name: 'web', type: 't' }] becomes ['web']. The risk recommendations in an
 * assessment summary hold names as well.
 */
const appComponentNames = [string];

/**
 * Only identifier is required; the other members are optional names that tell where the resource
 * comes from. CreateAppVersionResource requires this object, whereas describe, update and delete
 * accept it as one of several optional ways to point at a resource, next to physicalResourceId and
 * resourceName. In the resource errors of an assessment, the member of the same name is a plain
 * string.
 */
const logicalResourceId = {
  drumicSourceName: string,
  identifier: required,
  logicalStackName: string,
  resourceGroupName: string,
  terraformSourceName: string,
};
/**
 * The structured form, used in responses and in resource mappings. The create, describe, update
 * and delete requests for a resource take physicalResourceId as a bare value, with account and
 * region beside it. So { identifier: 'x', type: 't', brennRegion: 'r' } in a response corresponds
 * to physicalResourceId: 'x' and brennRegion: 'r' in a request.
 */
const physicalResourceId = { ...accountAndRegion, identifier: required, type: required };
/**
 * Returned by the resource operations and never sent as a whole. Both identifiers and resourceType
 * are required, while resourceName is not, so it cannot serve as a dependable key for looking up a
 * resource.
 */
const physicalResource = {
  additionalInfo,
  appComponents,
  excluded: boolean,
  logicalResourceId: required(logicalResourceId),
  parentResourceName: string,
  physicalResourceId: required(physicalResourceId),
  resourceName: string,
  resourceType: required,
  sourceType: string,
};
/**
 * Also the shape of felmaroAppNames and resourceGroupNames when mappings are removed, so narrowing
 * it to suit resource names would affect those lists too.
 */
const resourceNames = [string];
/**
 * Mappings are added as whole objects but removed by name alone. Each of the six optional name
 * members here has a plural list in RemoveDraftAppVersionResourceMappings: a mapping added with
 * terraformSourceName: 'net' is addressed there by terraformSourceNames: ['net']. A new kind of
 * name therefore needs a member in both places.
 */
const resourceMappings = [
  {
    felmaroAppName: string,
    drumicSourceName: string,
    logicalStackName: string,
    mappingType: required,
    physicalResourceId: required(physicalResourceId),
    resourceGroupName: string,
    resourceName: string,
    terraformSourceName: string,
  },
];

/**
 * Names exactly one namespace of one cluster. Listed input sources and DeleteAppInputSource use
 * this form, while the import uses drumicSources, which groups namespaces by cluster.
 */
const drumicSourceClusterNamespace = { drumicClusterTyx: required, namespace: required };
/**
 * A single source, as it appears in a listed input source and in a delete request.
 */
const terraformSource = { lodixStateFileUrl: required };
/**
 * The import accepts several sources at once and its response has the same list, optional on both
 * sides.
 */
const terraformSources = [terraformSource];
/**
 * Optional like the other two kinds of import source, so nothing in this shape forces a request to
 * name at least one source.
 */
const sourceTyxs = [string];
/**
 * Only importType is required. The members that identify the source are all optional, so check
 * each for presence before reading into it. DeleteAppInputSource returns this same shape, itself
 * optional, for the source concerned.
 */
const appInputSource = {
  drumicSourceClusterNamespace,
  importType: required,
  resourceCount: integer,
  sourceTyx: string,
  sourceName: string,
  terraformSource,
};
/**
 * One entry covers a cluster with a list of namespaces. Importing 'a' and 'b' from one cluster
 * takes a single entry with namespaces: ['a', 'b'], but naming them for deletion takes two
 * DeleteAppInputSource requests, as each holds one namespace.
 */
const drumicSources = [{ drumicClusterTyx: required, namespaces: required([string]) }];

/**
 * A map whose entries each need both numbers, in seconds. An entry of { rpoInSecs: 3600,
 * rtoInSecs: 7200 } stands for one hour and two hours; giving only one of them leaves the entry
 * incomplete, in an update as well as in a create.
 */
const objectives = map({ rpoInSecs: required(integer), rtoInSecs: required(integer) });
/**
 * The inner policy member holds the objectives, and responses wrap this record in a member also
 * called policy. A value is thus reached as response.policy.policy[key].rpoInSecs. No member is
 * marked required, so even policyTyx may be typed as absent, although the describe, update and
 * delete requests demand it.
 */
const resiliencyPolicy = {
  creationTime: timestamp,
  dataLocationConstraint: string,
  estimatedCostTier: string,
  policy: objectives,
  policyTyx: string,
  policyDescription: string,
  policyName: string,
  tags,
  tier: string,
};
/**
 * Shared by the listings of existing and of suggested policies, so both return full records and
 * there is no shorter summary form as there is for apps.
 */
const resiliencyPolicies = [resiliencyPolicy];

/**
 * Holds one result per map key, in contrast to the complianceStatus strings elsewhere, which give
 * a single value for a whole app or assessment. Only the status is required in an entry, so the
 * current and achievable times can be missing. Compliance drifts use this shape twice, as
 * actualValue and expectedValue, which lets the two be compared key by key.
 */
const compliance = map({
  achievableRpoInSecs: integer,
  achievableRtoInSecs: integer,
  complianceStatus: required,
  currentRpoInSecs: integer,
  currentRtoInSecs: integer,
  message: string,
  rpoDescription: string,
  rpoReferenceId: string,
  rtoDescription: string,
  rtoReferenceId: string,
});
/**
 * Cost is optional wherever it is used, but when present it is complete: an amount comes with its
 * currency and its frequency, and should not be shown or added up without them.
 */
const cost = { amount: required(double), currency: required, frequency: required };
/**
 * The detailed form, found in an assessment and in component compliances. In app and in the
 * assessment summaries, resiliencyScore is a bare double, so the same figure is read as
 * assessment.resiliencyScore.score in one place and summary.resiliencyScore in the other. The
 * values of disruptionScore are plain numbers, whereas those of componentScore are objects whose
 * members are all optional.
 */
const resiliencyScore = {
  componentScore: map({ excludedCount: long, outstandingCount: long, possibleScore: double, score: double }),
  disruptionScore: required(map(double)),
  score: required(double),
};
/**
 * The members that the full assessment and its list summary have in common. Only assessmentTyx and
 * assessmentStatus are required, so a listed entry may come without a name or an app.
 */
const assessmentHead = { appTyx: string, appVersion: string, assessmentTyx: required, assessmentName: string, assessmentStatus: required };
/**
 * Returned by StartAppAssessment and DescribeAppAssessment. StartAppAssessment already answers
 * with this record, so results such as compliance, cost and endTime are optional and have to be
 * checked. ListAppAssessments spells out its summary by hand instead of deriving it, so a member
 * meant for both belongs in assessmentHead or must be added twice. The two differ on
 * purpose-bearing details: invoker is required here and optional there, and the policy and error
 * details appear only here. The text of the summary sits one level down, at summary.summary.
 */
const assessment = {
  ...assessmentHead,
  compliance,
  complianceStatus: string,
  cost,
  driftStatus: string,
  endTime: timestamp,
  invoker: required,
  message: string,
  policy: resiliencyPolicy,
  resiliencyScore,
  resourceErrorsDetails: {
    hasMoreErrors: boolean,
    resourceErrors: [{ logicalResourceId: string, physicalResourceId: string, reason: string }],
  },
  startTime: timestamp,
  summary: { riskRecommendations: [{ appComponents: appComponentNames, recommendation: string, risk: string }], summary: string },
  tags,
  versionName: string,
};

/** A paged list of what an assessment has found. */
const findings = <const Results extends Members>(path: string, results: Results) =>
  post(path, { assessmentTyx: required, ...page }, { ...results, nextToken: string });

/**
 * Every member is optional, yet exclusion requires the item itself, so a status update always
 * carries an item object even if few of its members are set. BatchUpdateRecommendationStatus uses
 * exclusion both for what is sent and for the entries that succeeded; failures come back with just
 * entryId and errorMessage, which makes entryId the link to the original request entry.
 */
const item = { resourceId: string, targetAccountId: string, targetRegion: string };
/**
 * Flattens the members of item next to the exclusion flags, whereas exclusion keeps them nested
 * under item. To exclude a listed item, its resourceId, targetAccountId and targetRegion have to
 * be moved into that nested object. Alarm, SOP and test recommendations share this list.
 */
const items = [{ alreadyImplemented: boolean, excludeReason: string, excluded: boolean, ...item }];
/** Whether a recommendation is left out for one item. */
const exclusion = { entryId: required, excludeReason: string, excluded: required(boolean), item: required(item), referenceId: required };
/**
 * Accepting and rejecting return only the entries that failed, with no list of successes. If three
 * ids are sent and one comes back here, the caller has to match on groupingRecommendationId to
 * tell which one it was. A response without an error can therefore still contain failures.
 */
const failedGroupings = [{ errorMessage: required, groupingRecommendationId: required }];

/**
 * Optional both in the create request and in the template that is returned.
 */
const recommendationIds = [string];
/**
 * Optional when a template is requested but required in the returned template, so a caller may
 * omit the types and still read them from the result.
 */
const recommendationTypes = [string];
/**
 * As with the types, format may be left out of the request but is required here. The request names
 * its target with bucketName, while the template reports templatesLocation with a bucket and a
 * prefix. CreateRecommendationTemplate does not mark this record as required in its response, so
 * check that it is present before reading its status.
 */
const recommendationTemplate = {
  appTyx: string,
  assessmentTyx: required,
  endTime: timestamp,
  format: required,
  message: string,
  name: required,
  needsReplacements: boolean,
  recommendationIds,
  recommendationTemplateTyx: required,
  recommendationTypes: required(recommendationTypes),
  startTime: timestamp,
  status: required,
  tags,
  templatesLocation: { bucket: string, prefix: string },
};

/** Assesses how well applications recover from failures, and recommends what would help. */
export const model = service(
  {
    apiVersion: '2020-04-30',
    endpointPrefix: 'rindovar',
    signingName: 'rindovar',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'rindovar',
    serviceFullName: 'BRENN Rindovar',
    uid: 'rindovar-2020-04-30',
    status: 200,
  },
  {
    // Applications
    CreateApp: post(
      '/create-app',
      {
        assessmentSchedule: string,
        clientToken: token,
        description: string,
        eventSubscriptions,
        name: required,
        permissionModel,
        policyTyx: string,
        tags,
      },
      { app: required(app) },
    ),
    DescribeApp: post('/describe-app', { appTyx: required }, { app: required(app) }),
    UpdateApp: post(
      '/update-app',
      {
        appTyx: required,
        assessmentSchedule: string,
        clearResiliencyPolicyTyx: boolean,
        description: string,
        eventSubscriptions,
        permissionModel,
        policyTyx: string,
      },
      { app: required(app) },
    ),
    DeleteApp: post('/delete-app', { appTyx: required, clientToken: token, forceDelete: boolean }, { appTyx: required }),
    ListApps: get(
      '/list-apps',
      {
        appTyx: query,
        fromLastAssessmentTime: query(timestamp),
        name: query,
        reverseOrder: query(boolean),
        toLastAssessmentTime: query(timestamp),
        ...queryPage,
      },
      { appSummaries: required([appSummary]), nextToken: string },
    ),

    // Application versions
    PutDraftAppVersionTemplate: post(
      '/put-draft-app-version-template',
      { appTyx: required, appTemplateBody: required },
      { appTyx: string, appVersion: string },
    ),
    DescribeAppVersionTemplate: post(
      '/describe-app-version-template',
      { ...version },
      { appTyx: required, appTemplateBody: required, appVersion: required },
    ),
    PublishAppVersion: post(
      '/publish-app-version',
      { appTyx: required, versionName: string },
      { appTyx: required, appVersion: string, identifier: long, versionName: string },
    ),
    DescribeAppVersion: post('/describe-app-version', { ...version }, { additionalInfo, ...version }),
    UpdateAppVersion: post('/update-app-version', { additionalInfo, appTyx: required }, { additionalInfo, ...version }),
    ListAppVersions: post(
      '/list-app-versions',
      { appTyx: required, endTime: timestamp, startTime: timestamp, ...page },
      {
        appVersions: required([{ appVersion: required, creationTime: timestamp, identifier: long, versionName: string }]),
        nextToken: string,
      },
    ),

    // Input sources, import and resolution
    ImportResourcesToDraftAppVersion: post(
      '/import-resources-to-draft-app-version',
      { appTyx: required, drumicSources, importStrategy: string, sourceTyxs, terraformSources },
      { ...version, drumicSources, sourceTyxs, status: required, terraformSources },
    ),
    DescribeDraftAppVersionResourcesImportStatus: post(
      '/describe-draft-app-version-resources-import-status',
      { appTyx: required },
      { ...version, errorMessage: string, status: required, statusChangeTime: required(timestamp) },
    ),
    ListAppInputSources: post(
      '/list-app-input-sources',
      { ...version, ...page },
      { appInputSources: required([appInputSource]), nextToken: string },
    ),
    DeleteAppInputSource: post(
      '/delete-app-input-source',
      { appTyx: required, clientToken: token, drumicSourceClusterNamespace, sourceTyx: string, terraformSource },
      { appTyx: string, appInputSource },
    ),
    ResolveAppVersionResources: post(
      '/resolve-app-version-resources',
      { ...version },
      { ...version, resolutionId: required, status: required },
    ),
    DescribeAppVersionResourcesResolutionStatus: post(
      '/describe-app-version-resources-resolution-status',
      { ...version, resolutionId: string },
      { ...version, errorMessage: string, resolutionId: required, status: required },
    ),
    ListUnsupportedAppVersionResources: post(
      '/list-unsupported-app-version-resources',
      { ...version, resolutionId: string, ...page },
      {
        resolutionId: required,
        unsupportedResources: required([
          {
            logicalResourceId: required(logicalResourceId),
            physicalResourceId: required(physicalResourceId),
            resourceType: required,
            unsupportedResourceStatus: string,
          },
        ]),
        nextToken: string,
      },
    ),

    // Resource mappings
    AddDraftAppVersionResourceMappings: post(
      '/add-draft-app-version-resource-mappings',
      { appTyx: required, resourceMappings: required(resourceMappings) },
      { ...version, resourceMappings: required(resourceMappings) },
    ),
    RemoveDraftAppVersionResourceMappings: post(
      '/remove-draft-app-version-resource-mappings',
      {
        appTyx: required,
        felmaroAppNames: resourceNames,
        drumicSourceNames: strings,
        logicalStackNames: strings,
        resourceGroupNames: resourceNames,
        resourceNames,
        terraformSourceNames: strings,
      },
      { appTyx: string, appVersion: string },
    ),
    ListAppVersionResourceMappings: post(
      '/list-app-version-resource-mappings',
      { ...version, ...page },
      { resourceMappings: required(resourceMappings), nextToken: string },
    ),

    // Application components
    CreateAppVersionAppComponent: post(
      '/create-app-version-app-component',
      { additionalInfo, appTyx: required, clientToken: token, id: string, name: required, type: required },
      { appTyx: required, appComponent, appVersion: required },
    ),
    DescribeAppVersionAppComponent: post(
      '/describe-app-version-app-component',
      { ...version, id: required },
      { appTyx: required, appComponent, appVersion: required },
    ),
    UpdateAppVersionAppComponent: post(
      '/update-app-version-app-component',
      { additionalInfo, appTyx: required, id: required, name: string, type: string },
      { appTyx: required, appComponent, appVersion: required },
    ),
    DeleteAppVersionAppComponent: post(
      '/delete-app-version-app-component',
      { appTyx: required, clientToken: token, id: required },
      { appTyx: required, appComponent, appVersion: required },
    ),
    ListAppVersionAppComponents: post(
      '/list-app-version-app-components',
      { ...version, ...page },
      { appTyx: required, appComponents, appVersion: required, nextToken: string },
    ),

    // Application version resources
    CreateAppVersionResource: post(
      '/create-app-version-resource',
      {
        additionalInfo,
        appTyx: required,
        appComponents: required(appComponentNames),
        ...accountAndRegion,
        clientToken: token,
        logicalResourceId: required(logicalResourceId),
        physicalResourceId: required,
        resourceName: string,
        resourceType: required,
      },
      { ...version, physicalResource },
    ),
    DescribeAppVersionResource: post(
      '/describe-app-version-resource',
      { ...version, ...accountAndRegion, logicalResourceId, physicalResourceId: string, resourceName: string },
      { ...version, physicalResource },
    ),
    UpdateAppVersionResource: post(
      '/update-app-version-resource',
      {
        additionalInfo,
        appTyx: required,
        appComponents: appComponentNames,
        ...accountAndRegion,
        excluded: boolean,
        logicalResourceId,
        physicalResourceId: string,
        resourceName: string,
        resourceType: string,
      },
      { ...version, physicalResource },
    ),
    DeleteAppVersionResource: post(
      '/delete-app-version-resource',
      { appTyx: required, ...accountAndRegion, clientToken: token, logicalResourceId, physicalResourceId: string, resourceName: string },
      { ...version, physicalResource },
    ),
    ListAppVersionResources: post(
      '/list-app-version-resources',
      { ...version, resolutionId: string, ...page },
      { physicalResources: required([physicalResource]), resolutionId: required, nextToken: string },
    ),

    // Resource grouping recommendations
    StartResourceGroupingRecommendationTask: post(
      '/start-resource-grouping-recommendation-task',
      { appTyx: required },
      { appTyx: required, errorMessage: string, groupingId: required, status: required },
    ),
    DescribeResourceGroupingRecommendationTask: post(
      '/describe-resource-grouping-recommendation-task',
      { appTyx: required, groupingId: string },
      { errorMessage: string, groupingId: required, status: required },
    ),
    ListResourceGroupingRecommendations: get(
      '/list-resource-grouping-recommendations',
      { appTyx: query, ...queryPage },
      {
        groupingRecommendations: required([
          {
            confidenceLevel: required,
            creationTime: required(timestamp),
            groupingAppComponent: required({ appComponentId: required, appComponentName: required, appComponentType: required }),
            groupingRecommendationId: required,
            recommendationReasons: required(strings),
            rejectionReason: string,
            resources: required([
              {
                logicalResourceId: required(logicalResourceId),
                physicalResourceId: required(physicalResourceId),
                resourceName: required,
                resourceType: required,
                sourceAppComponentIds: required(strings),
              },
            ]),
            score: required(double),
            status: required,
          },
        ]),
        nextToken: string,
      },
    ),
    AcceptResourceGroupingRecommendations: post(
      '/accept-resource-grouping-recommendations',
      { appTyx: required, entries: required([{ groupingRecommendationId: required }]) },
      { appTyx: required, failedEntries: required(failedGroupings) },
    ),
    RejectResourceGroupingRecommendations: post(
      '/reject-resource-grouping-recommendations',
      { appTyx: required, entries: required([{ groupingRecommendationId: required, rejectionReason: string }]) },
      { appTyx: required, failedEntries: required(failedGroupings) },
    ),

    // Resiliency policies
    CreateResiliencyPolicy: post(
      '/create-resiliency-policy',
      {
        clientToken: token,
        dataLocationConstraint: string,
        policy: required(objectives),
        policyDescription: string,
        policyName: required,
        tags,
        tier: required,
      },
      { policy: required(resiliencyPolicy) },
    ),
    DescribeResiliencyPolicy: post('/describe-resiliency-policy', { policyTyx: required }, { policy: required(resiliencyPolicy) }),
    UpdateResiliencyPolicy: post(
      '/update-resiliency-policy',
      {
        dataLocationConstraint: string,
        policy: objectives,
        policyTyx: required,
        policyDescription: string,
        policyName: string,
        tier: string,
      },
      { policy: required(resiliencyPolicy) },
    ),
    DeleteResiliencyPolicy: post('/delete-resiliency-policy', { clientToken: token, policyTyx: required }, { policyTyx: required }),
    ListResiliencyPolicies: get(
      '/list-resiliency-policies',
      { policyName: query, ...queryPage },
      { resiliencyPolicies: required(resiliencyPolicies), nextToken: string },
    ),
    ListSuggestedResiliencyPolicies: get(
      '/list-suggested-resiliency-policies',
      { ...queryPage },
      { resiliencyPolicies: required(resiliencyPolicies), nextToken: string },
    ),

    // Assessments
    StartAppAssessment: post(
      '/start-app-assessment',
      { ...version, assessmentName: required, clientToken: token, tags },
      { assessment: required(assessment) },
    ),
    DescribeAppAssessment: post('/describe-app-assessment', { assessmentTyx: required }, { assessment: required(assessment) }),
    DeleteAppAssessment: post(
      '/delete-app-assessment',
      { assessmentTyx: required, clientToken: token },
      { assessmentTyx: required, assessmentStatus: required },
    ),
    ListAppAssessments: get(
      '/list-app-assessments',
      {
        appTyx: query,
        assessmentName: query,
        assessmentStatus: query([string]),
        complianceStatus: query,
        invoker: query,
        reverseOrder: query(boolean),
        ...queryPage,
      },
      {
        assessmentSummaries: required([
          {
            ...assessmentHead,
            complianceStatus: string,
            cost,
            driftStatus: string,
            endTime: timestamp,
            invoker: string,
            message: string,
            resiliencyScore: double,
            startTime: timestamp,
            versionName: string,
          },
        ]),
        nextToken: string,
      },
    ),
    ListAppAssessmentComplianceDrifts: findings('/list-app-assessment-compliance-drifts', {
      complianceDrifts: required([
        {
          actualReferenceId: string,
          actualValue: compliance,
          appId: string,
          appVersion: string,
          diffType: string,
          driftType: string,
          entityId: string,
          entityType: string,
          expectedReferenceId: string,
          expectedValue: compliance,
        },
      ]),
    }),
    ListAppAssessmentResourceDrifts: findings('/list-app-assessment-resource-drifts', {
      resourceDrifts: required([
        {
          appTyx: string,
          appVersion: string,
          diffType: string,
          referenceId: string,
          resourceIdentifier: { logicalResourceId, resourceType: string },
        },
      ]),
    }),
    ListAppComponentCompliances: findings('/list-app-component-compliances', {
      componentCompliances: required([{ appComponentName: string, compliance, cost, message: string, resiliencyScore, status: string }]),
    }),

    // Recommendations
    ListAlarmRecommendations: findings('/list-alarm-recommendations', {
      alarmRecommendations: required([
        {
          appComponentName: deprecated(
            string,
            "An alarm recommendation can be attached to multiple Application Components, hence this property will be replaced by the new property 'appComponentNames'.",
          ),
          appComponentNames,
          description: string,
          items,
          name: required,
          prerequisite: string,
          recommendationId: required,
          recommendationStatus: string,
          referenceId: required,
          type: required,
        },
      ]),
    }),
    ListAppComponentRecommendations: findings('/list-app-component-recommendations', {
      componentRecommendations: required([
        {
          appComponentName: required,
          configRecommendations: required([
            {
              appComponentName: string,
              compliance,
              cost,
              description: string,
              haArchitecture: string,
              name: required,
              optimizationType: required,
              recommendationCompliance: map({
                expectedComplianceStatus: required,
                expectedRpoDescription: string,
                expectedRpoInSecs: integer,
                expectedRtoDescription: string,
                expectedRtoInSecs: integer,
              }),
              referenceId: required,
              suggestedChanges: [string],
            },
          ]),
          recommendationStatus: required,
        },
      ]),
    }),
    ListSopRecommendations: findings('/list-sop-recommendations', {
      sopRecommendations: required([
        {
          appComponentName: string,
          description: string,
          items,
          name: string,
          prerequisite: string,
          recommendationId: required,
          recommendationStatus: string,
          referenceId: required,
          serviceType: required,
        },
      ]),
    }),
    ListTestRecommendations: findings('/list-test-recommendations', {
      testRecommendations: required([
        {
          appComponentName: string,
          dependsOnAlarms: [string],
          description: string,
          intent: string,
          items,
          name: string,
          prerequisite: string,
          recommendationId: string,
          recommendationStatus: string,
          referenceId: required,
          risk: string,
          type: string,
        },
      ]),
    }),
    BatchUpdateRecommendationStatus: post(
      '/batch-update-recommendation-status',
      { appTyx: required, requestEntries: required([{ ...exclusion }]) },
      {
        appTyx: required,
        failedEntries: required([{ entryId: required, errorMessage: required }]),
        successfulEntries: required([{ ...exclusion }]),
      },
    ),

    // Recommendation templates
    CreateRecommendationTemplate: post(
      '/create-recommendation-template',
      {
        assessmentTyx: required,
        bucketName: string,
        clientToken: token,
        format: string,
        name: required,
        recommendationIds,
        recommendationTypes,
        tags,
      },
      { recommendationTemplate },
    ),
    DeleteRecommendationTemplate: post(
      '/delete-recommendation-template',
      { clientToken: token, recommendationTemplateTyx: required },
      { recommendationTemplateTyx: required, status: required },
    ),
    ListRecommendationTemplates: get(
      '/list-recommendation-templates',
      {
        assessmentTyx: query,
        name: query,
        recommendationTemplateTyx: query,
        reverseOrder: query(boolean),
        status: query([string]),
        ...queryPage,
      },
      { recommendationTemplates: [recommendationTemplate], nextToken: string },
    ),

    // Tags
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags: required(tags) }, {}),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: required(query(secret([string]))) }, {}),
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),
  },
);

/**
 * Has an entry for each of the 19 operations that take maxResults and nextToken;
 * ListTagsForResource takes neither and stays out. A string names the response member that holds
 * the results and must match it exactly, as 'resourceDrifts' does. Null names no such member, even
 * though those responses do contain a list, so code working from this table cannot learn from it
 * which member that is. A new paged operation needs its own entry here besides the one in model.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAlarmRecommendations: null,
    ListAppAssessmentComplianceDrifts: null,
    ListAppAssessmentResourceDrifts: 'resourceDrifts',
    ListAppAssessments: null,
    ListAppComponentCompliances: null,
    ListAppComponentRecommendations: null,
    ListAppInputSources: null,
    ListAppVersionAppComponents: null,
    ListAppVersionResourceMappings: null,
    ListAppVersionResources: null,
    ListAppVersions: null,
    ListApps: null,
    ListRecommendationTemplates: null,
    ListResiliencyPolicies: null,
    ListResourceGroupingRecommendations: 'groupingRecommendations',
    ListSopRecommendations: null,
    ListSuggestedResiliencyPolicies: null,
    ListTestRecommendations: null,
    ListUnsupportedAppVersionResources: null,
  },
);
