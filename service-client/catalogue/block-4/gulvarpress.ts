/*
 * Describes the calls of an image building service as data: for each operation a path, the shape
 * of its input and the shape of its answer. Small shapes come first and are nested or spread into
 * larger ones, which the operations in `model` then combine, so one edit near the top can alter
 * many calls. Inputs mark what must be given with `required`, while the shapes that are only read
 * back mostly use plain types. The constants are evaluated from top to bottom, so a shape has to
 * stand above its first use. The paging table at the end repeats list operations and answer fields
 * by name and must be kept in step with `model`.
 */
import {
  anyJson,
  boolean,
  del,
  double,
  get,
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
} from '../../definition/notation.ts';

/**
 * A one-element array stands for a list, and its element is the shape of each item. The same
 * notation is used for lists of objects further down.
 */
const strings = [string];
/**
 * Used for the tags of a resource and also for other maps, such as `resourceTags`, `hulmTags` and
 * the `tagMap` of lifecycle rules.
 */
const tags = map();
/**
 * For the identifiers of `get` and `del` calls, which are marked with `query`. Operations made
 * with `post` and `put` use plain `required` for theirs, so moving an operation from one kind to
 * the other means changing this marker too.
 */
const asked = required(query);

/**
 * The input half of paging. Answers don't spread this; they declare `nextToken` on their own,
 * since `maxResults` is only sent.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * One name with several values. Most lists take an array of these through `filteredPage`, but the
 * scan finding aggregations take a single one under `filter`.
 */
const nameFilter = { name: string, values: strings };
/**
 * Spreads to `filters`, `maxResults` and `nextToken`. Lists that offer no filters, such as the
 * build versions of a component or the packages of an image, spread `page` instead.
 */
const filteredPage = { filters: [nameFilter], ...page };

/**
 * Wrapped in an object so that it can be spread into inputs. Creating, updating, starting and
 * cancelling calls carry it; deletions and the calls that put a policy do not. `content` and
 * `lifecyclePolicyInput` already include it, so operations that spread those must not be expected
 * to list it again.
 */
const clientToken = { clientToken: required(token) };
/**
 * Goes into answers, in spite of its name. The operations on workflows themselves and those on
 * lifecycles answer without it, so it can't be added to every answer blindly.
 */
const request = { requestId: string };
/**
 * The common answer to a change that carried a client token: the request's id and the token given
 * back, here as a plain string. Each operation adds the identifier of what it touched.
 */
const answer = { ...request, clientToken: string };

/**
 * Shared by components, images, workflows, lifecycle executions and their resources, and used for
 * an image's `scanState` too. A field added here shows up in all of them. The input of
 * `StartResourceStateUpdate` declares its own `state` instead, where only `status` can be given.
 */
const state = { status: string, reason: string };
/**
 * Values handed to a component or workflow when it is used. `value` is a list even for a single
 * setting, so one value is written as a list of one. Both fields are needed in each entry.
 */
const setParameters = [{ name: required, value: required(strings) }];
/**
 * The other side of `setParameters`: what a component or workflow declares that it accepts. The
 * name and type are marked required although this shape is only read back, and the default is a
 * list, to match the values that may be set.
 */
const parameters = [{ name: required, type: required, defaultValue: strings, description: string }];

// Components and workflows are made alike
const newVersion = { name: required, semanticVersion: required, description: string, changeDescription: string };
/**
 * The second half of the input that creates a component or workflow. The body can come as `data`
 * or through `uri`, and neither is marked required. Because the client token is spread in here,
 * `CreateComponent`, `ImportComponent` and `CreateWorkflow` get it without naming it.
 */
const content = { data: string, uri: string, jovascKeyId: string, tags, ...clientToken };

// What a list shows of each item
const named = partly({ tyx: string, name: string });
/**
 * For things that exist in several versions: components, images and workflows. Recipes,
 * configurations and lifecycle policies are listed with `named`, which leaves the version out.
 * Pipelines, scan findings and lifecycle executions are listed in their full shape instead.
 */
const versioned = partly({ tyx: string, name: string, version: string });

/**
 * What `GetComponent` gives back. It isn't the mirror of the creating input: `uri` is only sent,
 * `semanticVersion` comes back as `version`, and `owner`, `encrypted` or `publisher` are only
 * read. `type` is asked for by `ImportComponent` but not by `CreateComponent`.
 */
const component = {
  tyx: string,
  name: string,
  version: string,
  description: string,
  changeDescription: string,
  type: string,
  platform: string,
  supportedOsVersions: strings,
  state,
  parameters,
  owner: string,
  data: string,
  jovascKeyId: string,
  encrypted: boolean,
  dateCreated: string,
  tags,
  publisher: string,
  obfuscate: boolean,
};
/**
 * The components a recipe is made of, shared by both kinds of recipe and by inputs and answers
 * alike. The creating calls wrap the whole list in `required`, while the read shapes leave it
 * bare. Inside an entry only the identifier is marked required, so a component without settings is
 * just `{ componentTyx }`.
 */
const components = [{ componentTyx: required, parameters: setParameters }];

/**
 * Used directly by image recipes, and by container recipes only inside `instanceConfiguration`. No
 * field is marked required, so the shape itself does not tell which combinations make sense.
 */
const blockDeviceMappings = [
  {
    deviceName: string,
    ordevo: {
      encrypted: boolean,
      deleteOnTermination: boolean,
      iops: integer,
      jovascKeyId: string,
      snapshotId: string,
      volumeSize: integer,
      volumeType: string,
      throughput: integer,
    },
    virtualName: string,
    noDevice: string,
  },
];
/**
 * Image recipes take this both when created and when read. Container recipes have
 * `instanceConfiguration` in that role.
 */
const additionalInstanceConfiguration = partly({ userDataOverride: string });
/**
 * Returned by `GetImageRecipe` and also nested whole inside `image`, so a change here alters
 * `GetImage` as well. The creating call writes its own list of fields, because there `name`,
 * `semanticVersion`, `components` and `parentImage` are required. A field that can be both set and
 * read therefore has to be added in two places.
 */
const imageRecipe = {
  tyx: string,
  type: string,
  name: string,
  description: string,
  platform: string,
  owner: string,
  version: string,
  components,
  parentImage: string,
  blockDeviceMappings,
  dateCreated: string,
  tags,
  workingDirectory: string,
  additionalInstanceConfiguration,
};
/**
 * Belongs to container recipes only, where it brings together an image and the device mappings
 * that an image recipe holds at its top level.
 */
const instanceConfiguration = { image: string, blockDeviceMappings };
/**
 * Both parts are needed whenever a repository is given. Whether one must be given is decided by
 * the user of the shape: `CreateContainerRecipe` and the container part of a distribution wrap it
 * in `required`, while the recipe read back does not.
 */
const targetRepository = { service: required, repositoryName: required };
/**
 * Like `imageRecipe`, this is both an answer of its own and a part of `image`. Some inputs of
 * `CreateContainerRecipe` have no counterpart here: `dockerfileTemplateUri`, `platformOverride`
 * and `imageOsVersionOverride` can be sent but are not declared as read back.
 */
const containerRecipe = {
  tyx: string,
  containerType: string,
  name: string,
  description: string,
  platform: string,
  owner: string,
  version: string,
  components,
  instanceConfiguration,
  dockerfileTemplateData: string,
  jovascKeyId: string,
  encrypted: boolean,
  parentImage: string,
  dateCreated: string,
  tags,
  workingDirectory: string,
  targetRepository,
};

/**
 * Spread into the creating and updating inputs and into the shape that is read. In both inputs
 * `instanceProfileName: required` follows the spread and so replaces the plain string from here;
 * placed before the spread, it would be overwritten and the field would become optional.
 * `resourceTags` is one of the settings and can be updated, whereas `tags`, the configuration's
 * own, is accepted only on creation.
 */
const infrastructureSettings = {
  description: string,
  instanceTypes: strings,
  instanceProfileName: string,
  securityGroupIds: strings,
  subnetId: string,
  logging: { lodixLogs: { lodixBucketName: string, lodixKeyPrefix: string } },
  keyPair: string,
  terminateInstanceOnFailure: boolean,
  hintrelTopicTyx: string,
  resourceTags: tags,
  instanceMetadataOptions: { httpTokens: string, httpPutResponseHopLimit: integer },
};
/**
 * Adds identity, dates and own tags to the shared settings. Here `instanceProfileName` keeps its
 * plain string, as nothing overrides it. The whole shape is nested in `image` too, while pipelines
 * refer to it by identifier only.
 */
const infrastructureConfiguration = {
  tyx: string,
  name: string,
  ...infrastructureSettings,
  dateCreated: string,
  dateUpdated: string,
  tags,
};

/**
 * One entry for each region, and `region` is the only field an entry must have. The other parts
 * are optional, but some make demands once present: a container part needs its `targetRepository`,
 * a launch template its `launchTemplateId`, an export its role, format and bucket, and a fast
 * launch its `enabled` flag. The list serves both inputs and answers, so a marker changed here
 * affects creating, updating and reading.
 */
const distributions = [
  {
    region: required,
    hulmDistributionConfiguration: {
      name: string,
      description: string,
      targetAccountIds: strings,
      hulmTags: tags,
      jovascKeyId: string,
      launchPermission: { userIds: strings, userGroups: strings, organizationTyxs: strings, organizationalUnitTyxs: strings },
    },
    containerDistributionConfiguration: { description: string, containerTags: strings, targetRepository: required(targetRepository) },
    licenseConfigurationTyxs: strings,
    launchTemplateConfigurations: [{ launchTemplateId: required, accountId: string, setDefaultVersion: boolean }],
    lodixExportConfiguration: { roleName: required, diskImageFormat: required, lodixBucket: required, lodixPrefix: string },
    fastLaunchConfigurations: [
      {
        enabled: required(boolean),
        snapshotConfiguration: { targetResourceCount: integer },
        maxParallelLaunches: integer,
        launchTemplate: { launchTemplateId: string, launchTemplateName: string, launchTemplateVersion: string },
        accountId: string,
      },
    ],
  },
];
/**
 * The shape read back, on its own or within `image`. `timeoutMinutes` is marked required here
 * although neither the creating nor the updating input has such a field, so it is a promise about
 * the answer and not something a caller sends.
 */
const distributionConfiguration = {
  tyx: string,
  name: string,
  description: string,
  distributions,
  timeoutMinutes: required(integer),
  dateCreated: string,
  dateUpdated: string,
  tags,
};

/**
 * Set through `buildSettings` and read back on pipelines and images. This `timeoutMinutes`
 * concerns the tests and is optional, unlike the field of the same name on a distribution
 * configuration.
 */
const imageTestsConfiguration = { imageTestsEnabled: boolean, timeoutMinutes: integer };
/**
 * Reaches pipelines and the creation of images through `buildSettings`, and is listed separately
 * in `image`.
 */
const imageScanningConfiguration = {
  imageScanningEnabled: boolean,
  nerrathConfiguration: { repositoryName: string, containerTags: strings },
};
/**
 * The workflows to run for a build, each referred to by identifier and given settings in the same
 * form as the components of a recipe. An entry with only `workflowTyx` satisfies the shape.
 * `image` returns this same list.
 */
const workflows = [{ workflowTyx: required, parameters: setParameters, parallelGroup: string, onFailure: string }];
/**
 * What a single build and a pipeline have in common. Both recipe identifiers are plain strings, so
 * the shape neither demands one nor rules out giving both. The infrastructure is left out on
 * purpose of sharing: inputs mark `infrastructureConfigurationTyx` as required, while
 * `imagePipeline` reads it as a plain string. With it, `tags` and the client token, `CreateImage`
 * takes eleven fields.
 */
const buildSettings = {
  imageRecipeTyx: string,
  containerRecipeTyx: string,
  distributionConfigurationTyx: string,
  imageTestsConfiguration,
  enhancedImageMetadataEnabled: boolean,
  imageScanningConfiguration,
  workflows,
  executionRole: string,
};
/**
 * Part of a pipeline only. `CreateImage` spreads `buildSettings` directly and so takes no
 * schedule.
 */
const schedule = { scheduleExpression: string, timezone: string, pipelineExecutionStartCondition: string };
/**
 * Layers the pipeline's own fields over the eight of `buildSettings`, eleven in all. A setting
 * added to `buildSettings` thereby reaches `CreateImage`, `CreateImagePipeline`,
 * `UpdateImagePipeline` and the pipeline read back, with no further edit.
 */
const pipelineSettings = { description: string, ...buildSettings, schedule, status: string };
/**
 * Used by `GetImagePipeline` and, unlike most listed things, in full by `ListImagePipelines`.
 * Recipes, distribution and infrastructure appear as identifiers, so a caller who needs their
 * contents has to fetch them separately.
 */
const imagePipeline = {
  tyx: string,
  name: string,
  platform: string,
  ...pipelineSettings,
  infrastructureConfigurationTyx: string,
  dateCreated: string,
  dateUpdated: string,
  dateLastRun: string,
  dateNextRun: string,
  tags,
};

/**
 * Where a pipeline holds identifiers, an image holds the recipe, infrastructure and distribution
 * as whole nested shapes. There is room for both kinds of recipe, and neither is marked required.
 * `state` and `scanState` share one shape but are separate, and each entry of
 * `outputResources.hulms` has a state of its own. `dateCreated` is a string while
 * `deprecationTime` is a timestamp, so the two can't be handled alike.
 */
const image = {
  tyx: string,
  type: string,
  name: string,
  version: string,
  platform: string,
  enhancedImageMetadataEnabled: boolean,
  osVersion: string,
  state,
  imageRecipe,
  containerRecipe,
  sourcePipelineName: string,
  sourcePipelineTyx: string,
  infrastructureConfiguration,
  distributionConfiguration,
  imageTestsConfiguration,
  dateCreated: string,
  outputResources: {
    hulms: [{ region: string, image: string, name: string, description: string, state, accountId: string }],
    containers: [{ region: string, imageUris: strings }],
  },
  tags,
  buildType: string,
  imageSource: string,
  scanState: state,
  imageScanningConfiguration,
  deprecationTime: timestamp,
  lifecycleExecutionId: string,
  executionRole: string,
  workflows,
};

/**
 * Returned in full by `ListImageScanFindings`; there is no call here that gets a single finding.
 * Scores are doubles and dates are timestamps, unlike the string dates on images and recipes.
 * `relatedVulnerabilities` and `referenceUrls` are declared with `anyJson()`, so their contents
 * are not described any further. Within the package details only `vulnerabilityId` is marked
 * required.
 */
const scanFinding = {
  brennAccountId: string,
  imageBuildVersionTyx: string,
  imagePipelineTyx: string,
  type: string,
  description: string,
  title: string,
  remediation: { recommendation: { text: string, url: string } },
  severity: string,
  firstObservedAt: timestamp,
  updatedAt: timestamp,
  inspectorScore: double,
  inspectorScoreDetails: {
    adjustedCvss: {
      scoreSource: string,
      cvssSource: string,
      version: string,
      score: double,
      scoringVector: string,
      adjustments: [{ metric: string, reason: string }],
    },
  },
  packageVulnerabilityDetails: {
    vulnerabilityId: required,
    vulnerablePackages: [
      {
        name: string,
        version: string,
        sourceLayerHash: string,
        epoch: integer,
        release: string,
        arch: string,
        packageManager: string,
        filePath: string,
        fixedInVersion: string,
        remediation: string,
      },
    ],
    source: string,
    cvss: [{ baseScore: double, scoringVector: string, version: string, source: string }],
    relatedVulnerabilities: anyJson(),
    sourceUrl: string,
    vendorSeverity: string,
    vendorCreatedAt: timestamp,
    vendorUpdatedAt: timestamp,
    referenceUrls: anyJson(),
  },
  fixAvailable: string,
};
/**
 * Counts, not scores, hence `long`. The same four numbers accompany each way of grouping findings:
 * by account, image, pipeline or vulnerability.
 */
const severityCounts = { all: long, critical: long, high: long, medium: long };

/**
 * What `GetWorkflow` returns. As with components, the `uri` that may be sent on creation is not
 * declared here and the semantic version comes back as `version`. `CreateWorkflow` demands a
 * `type`, which it adds itself because `newVersion` doesn't have one.
 */
const workflow = {
  tyx: string,
  name: string,
  version: string,
  description: string,
  changeDescription: string,
  type: string,
  state,
  owner: string,
  data: string,
  jovascKeyId: string,
  dateCreated: string,
  tags,
  parameters,
};
/**
 * Ties a run to its workflow and to the image being built. In the list of step executions it is
 * spread next to `steps`, so the run is given once for the whole page. `ListWaitingWorkflowSteps`
 * takes no run as input, so there the same three identifiers are written into each step.
 */
const workflowRun = { workflowBuildVersionTyx: string, workflowExecutionId: string, imageBuildVersionTyx: string };

/**
 * Switches for the kinds of resource that a lifecycle action covers. Used by the actions of a
 * policy and by `StartResourceStateUpdate`, which acts without a policy in its input.
 */
const includeResources = { hulms: boolean, snapshots: boolean, containers: boolean };
/**
 * Exceptions placed under `exclusionRules.hulms`, both in a policy and in
 * `StartResourceStateUpdate`. `lastLaunched` may be left out, but if it is given it needs both
 * number and unit, as in `{ value: 30, unit: ... }`. Its `tagMap` is separate from the one that a
 * policy holds directly under `exclusionRules`.
 */
const excludedHulms = {
  isPublic: boolean,
  regions: strings,
  sharedAccounts: strings,
  lastLaunched: { value: required(integer), unit: required },
  tagMap: tags,
};
/**
 * Each entry pairs an action with the filter that selects what it applies to, and both are
 * required along with their `type`. The filter also needs an integer `value`, while `unit` is
 * optional here, in contrast to `lastLaunched`. `exclusionRules` may be omitted. The list is used
 * for sending and for reading.
 */
const policyDetails = [
  {
    action: required({ type: required, includeResources }),
    filter: required({ type: required, value: required(integer), unit: string, retainAtLeast: integer }),
    exclusionRules: { tagMap: tags, hulms: excludedHulms },
  },
];
/**
 * Names the resources a policy covers, by recipe or by tag. A recipe is given by name and semantic
 * version together and not by its identifier. The selection as a whole is required on input,
 * though neither of its two parts is.
 */
const resourceSelection = { recipes: [{ name: required, semanticVersion: required }], tagMap: tags };
/**
 * Shared by creating and updating, so an update has to send the role, resource type, details and
 * selection again, even if only the description changes. Creation adds a name and tags, an update
 * the identifier. The client token is already included, and so neither operation spreads it a
 * second time.
 */
const lifecyclePolicyInput = {
  description: string,
  status: string,
  executionRole: required,
  resourceType: required,
  policyDetails: required(policyDetails),
  resourceSelection: required(resourceSelection),
  ...clientToken,
};
/**
 * The stored policy as it is read back, with the inputs' required markers at the top level
 * replaced by plain types. Those inside `policyDetails` and `resourceSelection` remain, because
 * the nested shapes are the same objects. Dates are timestamps here, whereas pipelines declare
 * theirs as strings.
 */
const lifecyclePolicy = {
  tyx: string,
  name: string,
  description: string,
  status: string,
  executionRole: string,
  resourceType: string,
  policyDetails,
  resourceSelection,
  dateCreated: timestamp,
  dateUpdated: timestamp,
  dateLastRun: timestamp,
  tags,
};
/**
 * One run of lifecycle work. `StartResourceStateUpdate` returns the identifier of such a run,
 * which can then be fetched, have its resources listed, or be cancelled with that same identifier.
 * `ListLifecycleExecutions` uses this full shape, not a shortened one.
 */
const lifecycleExecution = {
  lifecycleExecutionId: string,
  lifecyclePolicyTyx: string,
  resourcesImpactedSummary: { hasImpactedResources: boolean },
  state,
  startTime: timestamp,
  endTime: timestamp,
};
/**
 * What a run did to one resource. The resource, its `action` and each of its `snapshots` are
 * reported apart: a snapshot carries its own state, which may differ from that of the resource.
 * The call that lists these also accepts a `parentResourceId`.
 */
const lifecycleResource = {
  accountId: string,
  resourceId: string,
  state,
  action: { name: string, reason: string },
  region: string,
  snapshots: [{ snapshotId: string, state }],
  imageUris: strings,
  startTime: timestamp,
  endTime: timestamp,
};

/** Pipelines that build machine and container images. */
export const model = service(
  {
    apiVersion: '2019-12-02',
    endpointPrefix: 'gulvarpress',
    signingName: 'gulvarpress',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceAbbreviation: 'gulvarpress',
    serviceFullName: 'RUXEL Gulvar Press',
    serviceId: 'gulvarpress',
    uid: 'gulvarpress-2019-12-02',
  },
  {
    // Components
    CreateComponent: put(
      '/CreateComponent',
      { ...newVersion, platform: required, supportedOsVersions: strings, ...content },
      { ...answer, componentBuildVersionTyx: string },
    ),
    ImportComponent: put(
      '/ImportComponent',
      { ...newVersion, type: required, format: required, platform: required, ...content },
      { ...answer, componentBuildVersionTyx: string },
    ),
    GetComponent: get('/GetComponent', { componentBuildVersionTyx: asked }, { ...request, component }),
    ListComponents: post(
      '/ListComponents',
      { owner: string, ...filteredPage, byName: boolean },
      { ...request, componentVersionList: [versioned], nextToken: string },
    ),
    ListComponentBuildVersions: post(
      '/ListComponentBuildVersions',
      { componentVersionTyx: required, ...page },
      { ...request, componentSummaryList: [versioned], nextToken: string },
    ),
    DeleteComponent: del('/DeleteComponent', { componentBuildVersionTyx: asked }, { ...request, componentBuildVersionTyx: string }),
    GetComponentPolicy: get('/GetComponentPolicy', { componentTyx: asked }, { ...request, policy: string }),
    PutComponentPolicy: put('/PutComponentPolicy', { componentTyx: required, policy: required }, { ...request, componentTyx: string }),

    // Recipes of machine images
    CreateImageRecipe: put(
      '/CreateImageRecipe',
      {
        name: required,
        description: string,
        semanticVersion: required,
        components: required(components),
        parentImage: required,
        blockDeviceMappings,
        tags,
        workingDirectory: string,
        additionalInstanceConfiguration,
        ...clientToken,
      },
      { ...answer, imageRecipeTyx: string },
    ),
    GetImageRecipe: get('/GetImageRecipe', { imageRecipeTyx: asked }, { ...request, imageRecipe }),
    ListImageRecipes: post(
      '/ListImageRecipes',
      { owner: string, ...filteredPage },
      { ...request, imageRecipeSummaryList: [named], nextToken: string },
    ),
    DeleteImageRecipe: del('/DeleteImageRecipe', { imageRecipeTyx: asked }, { ...request, imageRecipeTyx: string }),
    GetImageRecipePolicy: get('/GetImageRecipePolicy', { imageRecipeTyx: asked }, { ...request, policy: string }),
    PutImageRecipePolicy: put(
      '/PutImageRecipePolicy',
      { imageRecipeTyx: required, policy: required },
      { ...request, imageRecipeTyx: string },
    ),

    // Recipes of container images
    CreateContainerRecipe: put(
      '/CreateContainerRecipe',
      {
        containerType: required,
        name: required,
        description: string,
        semanticVersion: required,
        components: required(components),
        instanceConfiguration,
        dockerfileTemplateData: string,
        dockerfileTemplateUri: string,
        platformOverride: string,
        imageOsVersionOverride: string,
        parentImage: required,
        tags,
        workingDirectory: string,
        targetRepository: required(targetRepository),
        jovascKeyId: string,
        ...clientToken,
      },
      { ...answer, containerRecipeTyx: string },
    ),
    GetContainerRecipe: get('/GetContainerRecipe', { containerRecipeTyx: asked }, { ...request, containerRecipe }),
    ListContainerRecipes: post(
      '/ListContainerRecipes',
      { owner: string, ...filteredPage },
      { ...request, containerRecipeSummaryList: [named], nextToken: string },
    ),
    DeleteContainerRecipe: del('/DeleteContainerRecipe', { containerRecipeTyx: asked }, { ...request, containerRecipeTyx: string }),
    GetContainerRecipePolicy: get('/GetContainerRecipePolicy', { containerRecipeTyx: asked }, { ...request, policy: string }),
    PutContainerRecipePolicy: put(
      '/PutContainerRecipePolicy',
      { containerRecipeTyx: required, policy: required },
      { ...request, containerRecipeTyx: string },
    ),

    // Infrastructure: what the images are built on
    CreateInfrastructureConfiguration: put(
      '/CreateInfrastructureConfiguration',
      { name: required, ...infrastructureSettings, instanceProfileName: required, tags, ...clientToken },
      { ...answer, infrastructureConfigurationTyx: string },
    ),
    GetInfrastructureConfiguration: get(
      '/GetInfrastructureConfiguration',
      { infrastructureConfigurationTyx: asked },
      { ...request, infrastructureConfiguration },
    ),
    ListInfrastructureConfigurations: post(
      '/ListInfrastructureConfigurations',
      { ...filteredPage },
      { ...request, infrastructureConfigurationSummaryList: [named], nextToken: string },
    ),
    UpdateInfrastructureConfiguration: put(
      '/UpdateInfrastructureConfiguration',
      { infrastructureConfigurationTyx: required, ...infrastructureSettings, instanceProfileName: required, ...clientToken },
      { ...answer, infrastructureConfigurationTyx: string },
    ),
    DeleteInfrastructureConfiguration: del(
      '/DeleteInfrastructureConfiguration',
      { infrastructureConfigurationTyx: asked },
      { ...request, infrastructureConfigurationTyx: string },
    ),

    // Distribution: where the images go
    CreateDistributionConfiguration: put(
      '/CreateDistributionConfiguration',
      { name: required, description: string, distributions: required(distributions), tags, ...clientToken },
      { ...answer, distributionConfigurationTyx: string },
    ),
    GetDistributionConfiguration: get(
      '/GetDistributionConfiguration',
      { distributionConfigurationTyx: asked },
      { ...request, distributionConfiguration },
    ),
    ListDistributionConfigurations: post(
      '/ListDistributionConfigurations',
      { ...filteredPage },
      { ...request, distributionConfigurationSummaryList: [named], nextToken: string },
    ),
    UpdateDistributionConfiguration: put(
      '/UpdateDistributionConfiguration',
      { distributionConfigurationTyx: required, description: string, distributions: required(distributions), ...clientToken },
      { ...answer, distributionConfigurationTyx: string },
    ),
    DeleteDistributionConfiguration: del(
      '/DeleteDistributionConfiguration',
      { distributionConfigurationTyx: asked },
      { ...request, distributionConfigurationTyx: string },
    ),

    // Pipelines
    CreateImagePipeline: put(
      '/CreateImagePipeline',
      { name: required, ...pipelineSettings, infrastructureConfigurationTyx: required, tags, ...clientToken },
      { ...answer, imagePipelineTyx: string },
    ),
    GetImagePipeline: get('/GetImagePipeline', { imagePipelineTyx: asked }, { ...request, imagePipeline }),
    ListImagePipelines: post(
      '/ListImagePipelines',
      { ...filteredPage },
      { ...request, imagePipelineList: [imagePipeline], nextToken: string },
    ),
    ListImagePipelineImages: post(
      '/ListImagePipelineImages',
      { imagePipelineTyx: required, ...filteredPage },
      { ...request, imageSummaryList: [versioned], nextToken: string },
    ),
    UpdateImagePipeline: put(
      '/UpdateImagePipeline',
      { imagePipelineTyx: required, ...pipelineSettings, infrastructureConfigurationTyx: required, ...clientToken },
      { ...answer, imagePipelineTyx: string },
    ),
    DeleteImagePipeline: del('/DeleteImagePipeline', { imagePipelineTyx: asked }, { ...request, imagePipelineTyx: string }),
    StartImagePipelineExecution: put(
      '/StartImagePipelineExecution',
      { imagePipelineTyx: required, ...clientToken },
      { ...answer, imageBuildVersionTyx: string },
    ),

    // Images
    CreateImage: put(
      '/CreateImage',
      { ...buildSettings, infrastructureConfigurationTyx: required, tags, ...clientToken },
      { ...answer, imageBuildVersionTyx: string },
    ),
    ImportVmImage: put(
      '/ImportVmImage',
      {
        name: required,
        semanticVersion: required,
        description: string,
        platform: required,
        osVersion: string,
        vmImportTaskId: required,
        tags,
        ...clientToken,
      },
      { ...answer, imageTyx: string },
    ),
    CancelImageCreation: put(
      '/CancelImageCreation',
      { imageBuildVersionTyx: required, ...clientToken },
      { ...answer, imageBuildVersionTyx: string },
    ),
    GetImage: get('/GetImage', { imageBuildVersionTyx: asked }, { ...request, image }),
    ListImages: post(
      '/ListImages',
      { owner: string, ...filteredPage, byName: boolean, includeDeprecated: boolean },
      { ...request, imageVersionList: [versioned], nextToken: string },
    ),
    ListImageBuildVersions: post(
      '/ListImageBuildVersions',
      { imageVersionTyx: required, ...filteredPage },
      { ...request, imageSummaryList: [versioned], nextToken: string },
    ),
    ListImagePackages: post(
      '/ListImagePackages',
      { imageBuildVersionTyx: required, ...page },
      { ...request, imagePackageList: [{ packageName: string, packageVersion: string }], nextToken: string },
    ),
    DeleteImage: del('/DeleteImage', { imageBuildVersionTyx: asked }, { ...request, imageBuildVersionTyx: string }),
    GetImagePolicy: get('/GetImagePolicy', { imageTyx: asked }, { ...request, policy: string }),
    PutImagePolicy: put('/PutImagePolicy', { imageTyx: required, policy: required }, { ...request, imageTyx: string }),

    // What scans of the images found
    ListImageScanFindings: post('/ListImageScanFindings', { ...filteredPage }, { ...request, findings: [scanFinding], nextToken: string }),
    ListImageScanFindingAggregations: post(
      '/ListImageScanFindingAggregations',
      { filter: nameFilter, nextToken: string },
      {
        ...request,
        aggregationType: string,
        responses: [
          {
            accountAggregation: { accountId: string, severityCounts },
            imageAggregation: { imageBuildVersionTyx: string, severityCounts },
            imagePipelineAggregation: { imagePipelineTyx: string, severityCounts },
            vulnerabilityIdAggregation: { vulnerabilityId: string, severityCounts },
          },
        ],
        nextToken: string,
      },
    ),

    // Workflows
    CreateWorkflow: put(
      '/CreateWorkflow',
      { ...newVersion, ...content, type: required },
      { clientToken: string, workflowBuildVersionTyx: string },
    ),
    GetWorkflow: get('/GetWorkflow', { workflowBuildVersionTyx: asked }, { workflow }),
    ListWorkflows: post(
      '/ListWorkflows',
      { owner: string, ...filteredPage, byName: boolean },
      { workflowVersionList: [versioned], nextToken: string },
    ),
    ListWorkflowBuildVersions: post(
      '/ListWorkflowBuildVersions',
      { workflowVersionTyx: required, ...page },
      { workflowSummaryList: [versioned], nextToken: string },
    ),
    DeleteWorkflow: del('/DeleteWorkflow', { workflowBuildVersionTyx: asked }, { workflowBuildVersionTyx: string }),

    // Runs of workflows, and their steps
    GetWorkflowExecution: get(
      '/GetWorkflowExecution',
      { workflowExecutionId: asked },
      {
        ...request,
        ...workflowRun,
        type: string,
        status: string,
        message: string,
        totalStepCount: integer,
        totalStepsSucceeded: integer,
        totalStepsFailed: integer,
        totalStepsSkipped: integer,
        startTime: string,
        endTime: string,
        parallelGroup: string,
      },
    ),
    ListWorkflowExecutions: post(
      '/ListWorkflowExecutions',
      { imageBuildVersionTyx: required, ...page },
      {
        ...request,
        workflowExecutions: [partly({ workflowExecutionId: string })],
        imageBuildVersionTyx: string,
        message: string,
        nextToken: string,
      },
    ),
    GetWorkflowStepExecution: get(
      '/GetWorkflowStepExecution',
      { stepExecutionId: asked },
      {
        ...request,
        stepExecutionId: string,
        ...workflowRun,
        name: string,
        description: string,
        action: string,
        status: string,
        rollbackStatus: string,
        message: string,
        inputs: anyJson(),
        outputs: anyJson(),
        startTime: string,
        endTime: string,
        onFailure: string,
        timeoutSeconds: integer,
      },
    ),
    ListWorkflowStepExecutions: post(
      '/ListWorkflowStepExecutions',
      { workflowExecutionId: required, ...page },
      { ...request, steps: [partly({ stepExecutionId: string })], ...workflowRun, message: string, nextToken: string },
    ),
    ListWaitingWorkflowSteps: post(
      '/ListWaitingWorkflowSteps',
      { ...page },
      {
        steps: [
          {
            stepExecutionId: string,
            imageBuildVersionTyx: string,
            workflowExecutionId: string,
            workflowBuildVersionTyx: string,
            name: string,
            action: string,
            startTime: string,
          },
        ],
        nextToken: string,
      },
    ),
    SendWorkflowStepAction: put(
      '/SendWorkflowStepAction',
      { stepExecutionId: required, imageBuildVersionTyx: required, action: required, reason: string, ...clientToken },
      { stepExecutionId: string, imageBuildVersionTyx: string, clientToken: string },
    ),

    // Lifecycle: what becomes of old images
    CreateLifecyclePolicy: put(
      '/CreateLifecyclePolicy',
      { name: required, ...lifecyclePolicyInput, tags },
      { clientToken: string, lifecyclePolicyTyx: string },
    ),
    GetLifecyclePolicy: get('/GetLifecyclePolicy', { lifecyclePolicyTyx: asked }, { lifecyclePolicy }),
    ListLifecyclePolicies: post('/ListLifecyclePolicies', { ...filteredPage }, { lifecyclePolicySummaryList: [named], nextToken: string }),
    UpdateLifecyclePolicy: put(
      '/UpdateLifecyclePolicy',
      { lifecyclePolicyTyx: required, ...lifecyclePolicyInput },
      { lifecyclePolicyTyx: string },
    ),
    DeleteLifecyclePolicy: del('/DeleteLifecyclePolicy', { lifecyclePolicyTyx: asked }, { lifecyclePolicyTyx: string }),
    StartResourceStateUpdate: put(
      '/StartResourceStateUpdate',
      {
        resourceTyx: required,
        state: required({ status: string }),
        executionRole: string,
        includeResources,
        exclusionRules: { hulms: excludedHulms },
        updateAt: timestamp,
        ...clientToken,
      },
      { lifecycleExecutionId: string, resourceTyx: string },
    ),
    GetLifecycleExecution: get('/GetLifecycleExecution', { lifecycleExecutionId: asked }, { lifecycleExecution }),
    ListLifecycleExecutions: post(
      '/ListLifecycleExecutions',
      { ...page, resourceTyx: required },
      { lifecycleExecutions: [lifecycleExecution], nextToken: string },
    ),
    ListLifecycleExecutionResources: post(
      '/ListLifecycleExecutionResources',
      { lifecycleExecutionId: required, parentResourceId: string, ...page },
      { lifecycleExecutionId: string, lifecycleExecutionState: state, resources: [lifecycleResource], nextToken: string },
    ),
    CancelLifecycleExecution: put(
      '/CancelLifecycleExecution',
      { lifecycleExecutionId: required, ...clientToken },
      { lifecycleExecutionId: string },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * Each value must be the name of the answer field that holds the items in `model` above; for
 * instance `ListWorkflows` answers with `workflowVersionList`, not `workflows`. Nothing in `model`
 * is derived from this table, so a new list operation needs an entry in both places.
 * `ListImageScanFindingAggregations` is written out in full because its input has no `maxResults`,
 * and the shared `limit` would name a field it does not take.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListComponentBuildVersions: 'componentSummaryList',
    ListComponents: 'componentVersionList',
    ListContainerRecipes: 'containerRecipeSummaryList',
    ListDistributionConfigurations: 'distributionConfigurationSummaryList',
    ListImageBuildVersions: 'imageSummaryList',
    ListImagePackages: 'imagePackageList',
    ListImagePipelineImages: 'imageSummaryList',
    ListImagePipelines: 'imagePipelineList',
    ListImageRecipes: 'imageRecipeSummaryList',
    ListImageScanFindingAggregations: { input_token: 'nextToken', output_token: 'nextToken', result_key: 'responses' },
    ListImageScanFindings: 'findings',
    ListImages: 'imageVersionList',
    ListInfrastructureConfigurations: 'infrastructureConfigurationSummaryList',
    ListLifecycleExecutionResources: 'resources',
    ListLifecycleExecutions: 'lifecycleExecutions',
    ListLifecyclePolicies: 'lifecyclePolicySummaryList',
    ListWaitingWorkflowSteps: 'steps',
    ListWorkflowBuildVersions: 'workflowSummaryList',
    ListWorkflowExecutions: 'workflowExecutions',
    ListWorkflowStepExecutions: 'steps',
    ListWorkflows: 'workflowVersionList',
  },
);
