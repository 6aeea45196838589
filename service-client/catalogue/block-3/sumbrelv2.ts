/*
 * Describes a REST-style JSON service as plain data: the notation helpers mark where a member
 * travels and what type it has, and service and paging turn the result into two exports when the
 * module loads. Small shape constants come first and are spread or referenced inside the
 * operations, so an edit to one reaches its users, requests and responses alike. Constants must
 * stand above their first use, because they are read while the module is being evaluated. Names
 * tie the parts together: a label key has to match the placeholder in its path, and the paging
 * table repeats operation names and output keys from the model.
 */
import {
  as,
  blob,
  boolean,
  del,
  double,
  flagged,
  get,
  header,
  integer,
  label,
  long,
  map,
  none,
  paging,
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
 * Spread into the inputs of the seven list operations, the same seven that the paging table names.
 * Both members are marked as query members, so the outputs cannot reuse this shape and write their
 * own nextToken as a plain string.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * One map shape serves the create requests, the describing responses and the tagging operations at
 * the end of the model, so tags look the same wherever they appear.
 */
const tags = map();

/**
 * ResolveComponentCandidates takes a single one of these, while other operations use the list
 * below. The platform member returned by GetCoreDevice is a plain string and has nothing to do
 * with this shape.
 */
const platform = { name: string, attributes: map() };
/**
 * An array with one element is the notation for a list whose items have that shape. The constant's
 * name is also the member name wherever it is used in shorthand, as in DescribeComponent.
 */
const platforms = [platform];
/**
 * The key fills {tyx} in the component paths, so key and placeholder must change together.
 * Responses declare tyx as a string instead, because a label belongs to a request path. The
 * artifact path adds a second label, whose key is artifactName without the plus sign of the
 * placeholder.
 */
const component = { tyx: label };
/**
 * Carries no required marker itself. CreateComponentVersion wraps it in required and
 * DescribeComponent uses it bare, so whether a status must be present is decided at the place of
 * use.
 */
const componentStatus = {
  componentState: string,
  message: string,
  errors: map(),
  vendorGuidance: string,
  vendorGuidanceMessage: string,
};
/**
 * Spread into both volumes and devices, which puts the two members next to the paths and not under
 * a key of their own. A member added here appears in both lists.
 */
const resourceAccess = { permission: string, addGroupOwner: boolean };
/**
 * A required marker counts within its own object. The shape { tovaskTyx } is complete by itself
 * since the parameters are optional, but an event source, once listed, needs both topic and type,
 * and a volume needs both of its paths.
 */
const tovaskFunction = {
  tovaskTyx: required,
  componentName: string,
  componentVersion: string,
  componentPlatforms: platforms,
  componentDependencies: map({ versionRequirement: string, dependencyType: string }),
  componentTovaskParameters: {
    eventSources: [{ topic: required, type: required }],
    maxQueueSize: integer,
    maxInstancesCount: integer,
    maxIdleTimeInSeconds: integer,
    timeoutInSeconds: integer,
    statusTimeoutInSeconds: integer,
    pinned: boolean,
    inputPayloadEncodingType: string,
    execArgs: [string],
    environmentVariables: map(),
    linuxProcessParams: {
      isolationMode: string,
      containerParams: {
        memorySizeInKB: integer,
        mountROSysfs: boolean,
        volumes: [{ sourcePath: required, destinationPath: required, ...resourceAccess }],
        devices: [{ path: required, ...resourceAccess }],
      },
    },
  },
};

/**
 * Fills {deploymentId} for reading, cancelling and deleting. CancelDeployment is a post, yet this
 * label is its whole input, so the id travels in the path and no body member is declared.
 */
const deployment = { deploymentId: label };
/**
 * Shared by the CreateDeployment request and the GetDeployment response, so what was sent reads
 * back in the same form. An entry needs a componentVersion and may leave out the rest. The cpus
 * limit is a double, so 0.5 fits, while memory takes whole numbers.
 */
const deployedComponents = map({
  componentVersion: required,
  configurationUpdate: { merge: string, reset: [string] },
  runWith: { posixUser: string, systemResourceLimits: { memory: long, cpus: double }, windowsUser: string },
});
/**
 * Optional groups with strict contents: { maximumPerMinute: 100 } is a complete rollout config,
 * but an exponentialRate holding just baseRatePerMinute is not, since incrementFactor and
 * rateIncreaseCriteria are required beside it. In the same way abortConfig may be absent, but
 * needs a criteriaList when given. Both deployment operations attach this shape under the key
 * vadJobConfiguration.
 */
const jobConfiguration = {
  jobExecutionsRolloutConfig: {
    exponentialRate: {
      baseRatePerMinute: required(integer),
      incrementFactor: required(double),
      rateIncreaseCriteria: required({ numberOfNotifiedThings: integer, numberOfSucceededThings: integer }),
    },
    maximumPerMinute: integer,
  },
  abortConfig: {
    criteriaList: required([
      {
        failureType: required,
        action: required,
        thresholdPercentage: required(double),
        minNumberOfExecutedThings: required(integer),
      },
    ]),
  },
  timeoutConfig: { inProgressTimeoutInMinutes: long },
};
/**
 * Used in shorthand by CreateDeployment and GetDeployment, so the name of this constant is the
 * member name in the request and the response. Renaming it would rename that member unless an
 * explicit key is written at both places.
 */
const deploymentPolicies = {
  failureHandlingPolicy: string,
  componentUpdatePolicy: { timeoutInSeconds: integer, action: string },
  configurationValidationPolicy: { timeoutInSeconds: integer },
};

/**
 * Fills {coreDeviceThingName} in the paths below coreDevices. It must stay above clientDevices,
 * whose spread reads it at once; a const read before its declaration throws a ReferenceError.
 */
const coreDevice = { coreDeviceThingName: label };
/**
 * Joins a list of things with the label of the core device they belong to. The two batch
 * operations take the same input and differ by path, one associating the entries and the other
 * disassociating them.
 */
const clientDevices = { entries: [{ thingName: required }], ...coreDevice };
/**
 * Gives a code and a message per thing, so the answer to a batch call can report on single
 * entries. As the shape is used in shorthand, its name is the output key too.
 */
const errorEntries = [{ thingName: string, code: string, message: string }];
/**
 * Fills {thingName} in the two connectivity paths. The thingName inside clientDevices is a body
 * member with the same spelling, which is why it is declared there as required and not taken from
 * here.
 */
const thing = { thingName: label };
/**
 * The string given to as is the wire name and the key is the name used in code, at both levels: {
 * id: 'a', portNumber: 8883 } travels as { Id: 'a', PortNumber: 8883 } inside ConnectivityInfo. An
 * optional second argument gives the type, as for the port number. UpdateConnectivityInfo wraps
 * the whole list in required, while GetConnectivityInfo returns it bare.
 */
const connectivityInfo = as('ConnectivityInfo', [
  { id: as('Id'), hostAddress: as('HostAddress'), portNumber: as('PortNumber', integer), metadata: as('Metadata') },
]);

/** Software components on connected devices. The generation before is a service of its own. */
export const model = service(
  {
    apiVersion: '2020-11-30',
    endpointPrefix: 'sumbrel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceAbbreviation: 'BRENN SumbrelV2',
    serviceFullName: 'BRENN VaD Sumbrel V2',
    serviceId: 'SumbrelV2',
    uid: 'sumbrelv2-2020-11-30',
  },
  {
    // Components
    CreateComponentVersion: post(
      '/sumbrel/v2/createComponentVersion',
      { inlineRecipe: blob, tovaskFunction, tags, clientToken: token },
      {
        tyx: string,
        componentName: required,
        componentVersion: required,
        creationTimestamp: required(timestamp),
        status: required(componentStatus),
      },
      { status: 201 },
    ),
    DescribeComponent: get(
      '/sumbrel/v2/components/{tyx}/metadata',
      { ...component },
      {
        tyx: string,
        componentName: string,
        componentVersion: string,
        creationTimestamp: timestamp,
        publisher: string,
        description: string,
        status: componentStatus,
        platforms,
        tags,
      },
    ),
    GetComponent: get(
      '/sumbrel/v2/components/{tyx}',
      { recipeOutputFormat: query, ...component },
      { recipeOutputFormat: required, recipe: required(blob), tags },
    ),
    GetComponentVersionArtifact: get(
      '/sumbrel/v2/components/{tyx}/artifacts/{artifactName+}',
      {
        ...component,
        artifactName: label,
        lodixEndpointType: query,
        vadEndpointType: header('x-qel-iot-endpoint-type'),
      },
      { preSignedUrl: required },
    ),
    ListComponents: get(
      '/sumbrel/v2/components',
      { scope: query, ...page },
      {
        components: [
          {
            tyx: string,
            componentName: string,
            latestVersion: {
              tyx: string,
              componentVersion: string,
              creationTimestamp: timestamp,
              description: string,
              publisher: string,
              platforms,
            },
          },
        ],
        nextToken: string,
      },
    ),
    ListComponentVersions: get(
      '/sumbrel/v2/components/{tyx}/versions',
      { ...component, ...page },
      { componentVersions: [{ componentName: string, componentVersion: string, tyx: string }], nextToken: string },
    ),
    ResolveComponentCandidates: post(
      '/sumbrel/v2/resolveComponentCandidates',
      {
        platform,
        componentCandidates: [{ componentName: string, componentVersion: string, versionRequirements: map() }],
      },
      {
        resolvedComponentVersions: [
          {
            tyx: string,
            componentName: string,
            componentVersion: string,
            recipe: blob,
            vendorGuidance: string,
            message: string,
          },
        ],
      },
    ),
    DeleteComponent: del('/sumbrel/v2/components/{tyx}', { ...component }, none, { status: 204 }),

    // Deployments
    CreateDeployment: post(
      '/sumbrel/v2/deployments',
      {
        targetTyx: required,
        deploymentName: string,
        components: deployedComponents,
        vadJobConfiguration: jobConfiguration,
        deploymentPolicies,
        parentTargetTyx: string,
        tags,
        clientToken: token,
      },
      { deploymentId: string, vadJobId: string, vadJobTyx: string },
      { status: 201 },
    ),
    GetDeployment: get(
      '/sumbrel/v2/deployments/{deploymentId}',
      { ...deployment },
      {
        targetTyx: string,
        revisionId: string,
        deploymentId: string,
        deploymentName: string,
        deploymentStatus: string,
        vadJobId: string,
        vadJobTyx: string,
        components: deployedComponents,
        deploymentPolicies,
        vadJobConfiguration: jobConfiguration,
        creationTimestamp: timestamp,
        isLatestForTarget: boolean,
        parentTargetTyx: string,
        tags,
      },
    ),
    ListDeployments: get(
      '/sumbrel/v2/deployments',
      { targetTyx: query, historyFilter: query, parentTargetTyx: query, ...page },
      {
        deployments: [
          {
            targetTyx: string,
            revisionId: string,
            deploymentId: string,
            deploymentName: string,
            creationTimestamp: timestamp,
            deploymentStatus: string,
            isLatestForTarget: boolean,
            parentTargetTyx: string,
          },
        ],
        nextToken: string,
      },
    ),
    CancelDeployment: post('/sumbrel/v2/deployments/{deploymentId}/cancel', { ...deployment }, { message: string }),
    DeleteDeployment: del('/sumbrel/v2/deployments/{deploymentId}', { ...deployment }, none, { status: 204 }),

    // Core devices: what runs the components
    GetCoreDevice: get(
      '/sumbrel/v2/coreDevices/{coreDeviceThingName}',
      { ...coreDevice },
      {
        coreDeviceThingName: string,
        coreVersion: string,
        platform: string,
        architecture: string,
        status: string,
        lastStatusUpdateTimestamp: timestamp,
        tags,
      },
    ),
    ListCoreDevices: get(
      '/sumbrel/v2/coreDevices',
      { thingGroupTyx: query, status: query, ...page },
      {
        coreDevices: [{ coreDeviceThingName: string, status: string, lastStatusUpdateTimestamp: timestamp }],
        nextToken: string,
      },
    ),
    ListEffectiveDeployments: get(
      '/sumbrel/v2/coreDevices/{coreDeviceThingName}/effectiveDeployments',
      { ...coreDevice, ...page },
      {
        effectiveDeployments: [
          {
            deploymentId: required,
            deploymentName: required,
            vadJobId: string,
            vadJobTyx: string,
            description: string,
            targetTyx: required,
            coreDeviceExecutionStatus: required,
            reason: string,
            creationTimestamp: required(timestamp),
            modifiedTimestamp: required(timestamp),
            statusDetails: { errorStack: [string], errorTypes: [string] },
          },
        ],
        nextToken: string,
      },
    ),
    ListInstalledComponents: get(
      '/sumbrel/v2/coreDevices/{coreDeviceThingName}/installedComponents',
      { ...coreDevice, ...page, topologyFilter: query },
      {
        installedComponents: [
          {
            componentName: string,
            componentVersion: string,
            lifecycleState: string,
            lifecycleStateDetails: string,
            isRoot: boolean,
            lastStatusChangeTimestamp: timestamp,
            lastReportedTimestamp: timestamp,
            lastInstallationSource: string,
            lifecycleStatusCodes: [string],
          },
        ],
        nextToken: string,
      },
    ),
    DeleteCoreDevice: del('/sumbrel/v2/coreDevices/{coreDeviceThingName}', { ...coreDevice }, none, { status: 204 }),

    ...flagged(
      { status: 200 },
      {
        // Client devices: what speaks through a core device
        BatchAssociateClientDeviceWithCoreDevice: post(
          '/sumbrel/v2/coreDevices/{coreDeviceThingName}/associateClientDevices',
          { ...clientDevices },
          { errorEntries },
        ),
        BatchDisassociateClientDeviceFromCoreDevice: post(
          '/sumbrel/v2/coreDevices/{coreDeviceThingName}/disassociateClientDevices',
          { ...clientDevices },
          { errorEntries },
        ),
        ListClientDevicesAssociatedWithCoreDevice: get(
          '/sumbrel/v2/coreDevices/{coreDeviceThingName}/associatedClientDevices',
          { ...coreDevice, ...page },
          { associatedClientDevices: [{ thingName: string, associationTimestamp: timestamp }], nextToken: string },
        ),

        // Shared with the generation before, wire names included
        AssociateServiceRoleToAccount: put(
          '/sumbrel/servicerole',
          { roleTyx: required(as('RoleTyx')) },
          { associatedAt: as('AssociatedAt') },
        ),
        GetServiceRoleForAccount: get('/sumbrel/servicerole', {}, { associatedAt: as('AssociatedAt'), roleTyx: as('RoleTyx') }),
        DisassociateServiceRoleFromAccount: del('/sumbrel/servicerole', {}, { disassociatedAt: as('DisassociatedAt') }),
        GetConnectivityInfo: get(
          '/sumbrel/things/{thingName}/connectivityInfo',
          { ...thing },
          { connectivityInfo, message: as('Message') },
        ),
        UpdateConnectivityInfo: put(
          '/sumbrel/things/{thingName}/connectivityInfo',
          { ...thing, connectivityInfo: required(connectivityInfo) },
          { version: as('Version'), message: as('Message') },
        ),
      },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * Links a list operation to the output member that holds its items. For ListComponents, a page is
 * read from components, and the nextToken that comes with it goes into the next request. The
 * shared names must match the page fragment, and the strings on the right must match the output
 * keys in the model, so renaming a member means editing both places.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListClientDevicesAssociatedWithCoreDevice: 'associatedClientDevices',
    ListComponentVersions: 'componentVersions',
    ListComponents: 'components',
    ListCoreDevices: 'coreDevices',
    ListDeployments: 'deployments',
    ListEffectiveDeployments: 'effectiveDeployments',
    ListInstalledComponents: 'installedComponents',
  },
);
