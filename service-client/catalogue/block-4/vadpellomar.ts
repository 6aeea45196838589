/*
 * Describes a REST service for workspaces, component types, entities, scenes, sync and transfer
 * jobs, and property values as plain data: method, path, input shape and output shape per
 * operation. Fields marked label share their names with the placeholders in the paths. The
 * operations fall into two flagged groups that differ in host prefix, "api." for management and
 * "data." for property values, and both are spread into one object, so an operation name must not
 * occur in both. Shapes for requests and for answers are often kept apart, since answers promise
 * more fields. The constants are read while the module loads, so their order matters, and shapes
 * that contain themselves do so through arrow functions.
 */
import {
  anyJson,
  boolean,
  del,
  deprecated,
  double,
  flagged,
  get,
  integer,
  label,
  long,
  map,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  union,
} from '../../definition/notation.ts';

/**
 * Mostly the answer to a create call, with neither field promised. ListSyncJobs also spreads it
 * into its summaries and adds updateDateTime there.
 */
const created = { tyx: string, creationDateTime: timestamp };
/**
 * The stricter counterpart for reading something that exists: the same two fields and the update
 * time, all required. Spreading it where created stands would promise an updateDateTime that the
 * create answers don't declare.
 */
const known = { tyx: required, creationDateTime: required(timestamp), updateDateTime: required(timestamp) };
/**
 * Spread into list and query inputs. ListComponentTypes spreads it into its output too, so that
 * answer declares maxResults besides the token; the other paged outputs write nextToken alone.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * Tags are a map here, not a list of key and value pairs. Creation inputs take it as optional,
 * TagResource requires it, and UntagResource sends only the keys, in the query string.
 */
const tags = map();

/**
 * Fills {workspaceId} in a path. Outputs write workspaceId: required instead, because there it is
 * an ordinary field of the answer. ExecuteQuery has no such placeholder and sends the workspace as
 * an ordinary required field.
 */
const workspaceId = { workspaceId: label };
/**
 * Spreading the workspace label first gives both labels that
 * /workspaces/{workspaceId}/component-types/{componentTypeId} needs. The next three constants are
 * built the same way for their own paths.
 */
const componentTypeId = { ...workspaceId, componentTypeId: label };
/**
 * Only for paths that contain {entityId}. CreateEntity and ListProperties have paths with the
 * workspace alone, so they spread workspaceId and declare entityId as an ordinary field, optional
 * in the first and required in the second.
 */
const entityId = { ...workspaceId, entityId: label };
/**
 * For reading, changing and deleting one scene. CreateScene posts to the collection path, which
 * has no {sceneId}, and so takes the id as a required ordinary field.
 */
const sceneId = { ...workspaceId, sceneId: label };
/**
 * Used where the workspace and the sync source are both in the path. GetSyncJob is the exception:
 * its path is /sync-jobs/{syncSource} and the workspace travels as the query parameter named
 * workspace, so it declares both fields itself.
 */
const syncSource = { ...workspaceId, syncSource: label };
/**
 * Stands without a workspace, because transfer jobs live under a path of their own. Get and cancel
 * use it; creation takes the id as an optional ordinary field, and its answer returns the id.
 */
const metadataTransferJobId = { metadataTransferJobId: label };

/**
 * Part of the status below, and also used directly by GetScene, which reports an error without a
 * state.
 */
const error = { code: string, message: string };
/**
 * Both fields are optional even where the status itself is required, so a reader has to cope with
 * a status that has no error, or one without a state.
 */
const status = { state: string, error };

/**
 * A value of one of several kinds, with one field per kind. No field is required and the shape
 * isn't wrapped in union, so nothing in this declaration says that exactly one is set. Lists and
 * maps hold further values of this same shape to any depth: a list with one map with one number is
 * { listValue: [{ mapValue: { a: { doubleValue: 1.5 } } }] }.
 */
const dataValue = {
  booleanValue: boolean,
  doubleValue: double,
  integerValue: integer,
  longValue: long,
  stringValue: string,
  listValue: [() => dataValue],
  // The arrow has to enclose the whole map call. Without it, map(dataValue) would run while
  // dataValue is still being initialised, and reading a const at that point throws a
  // ReferenceError when the module loads. In listValue it is enough to wrap the name itself, since
  // the brackets around it call nothing.
  mapValue: () => map(dataValue),
  relationshipValue: { targetEntityId: string, targetComponentName: string },
  expression: string,
};
/**
 * Only type is required. allowedValues can refer to dataValue directly because that constant is
 * complete by now; moving this declaration above it would make the module fail to load.
 */
const dataType = {
  type: required,
  // Refers to the shape that is still being built, so it must stay an arrow function. It lets a
  // type describe its elements: a list of lists of numbers needs two levels of nestedType.
  nestedType: () => dataType,
  allowedValues: [dataValue],
  unitOfMeasure: string,
  relationship: { targetComponentTypeId: string, relationshipType: string },
};

/**
 * The request form, in which everything may be left out. It is used for component types and,
 * inside propertyRequests, for properties set directly on an entity's component.
 */
const newPropertyDefinition = {
  dataType,
  isRequiredInEntity: boolean,
  isExternalId: boolean,
  isStoredExternally: boolean,
  isTimeSeries: boolean,
  defaultValue: dataValue,
  configuration: map(),
  displayName: string,
};
/**
 * The answer form of the definition above. The data type and the flags are required here, and
 * isImported, isFinal and isInherited exist only on this side, so a definition that was read has
 * fields which the request form doesn't declare.
 */
const propertyDefinition = {
  dataType: required(dataType),
  isTimeSeries: required(boolean),
  isRequiredInEntity: required(boolean),
  isExternalId: required(boolean),
  isStoredExternally: required(boolean),
  isImported: required(boolean),
  isFinal: required(boolean),
  isInherited: required(boolean),
  defaultValue: dataValue,
  configuration: map(),
  displayName: string,
};
/**
 * A definition together with its current value. GetEntity returns these in a map, while
 * ListProperties returns them in a list and therefore adds a required propertyName to each entry.
 */
const property = { definition: propertyDefinition, value: dataValue, areAllPropertyValuesReturned: boolean };

/**
 * Shared by the request shape of a component type and the answer of GetComponentType. The filter
 * of the same name in ListComponentTypes is separate and accepts any JSON.
 */
const extendsFrom = [string];
/**
 * Within implementedBy, tyx is required as soon as tovask is given, though tovask itself may be
 * missing. GetComponentType spreads this shape and adds isInherited, which requests don't have.
 */
const propertyFunction = {
  requiredProperties: [string],
  scope: string,
  implementedBy: { tovask: { tyx: required }, isNative: boolean },
};
/**
 * The body shared by CreateComponentType and UpdateComponentType, spread after the two path
 * labels. Creation adds tags; an update has no tags field, so those go through TagResource and
 * UntagResource. No field at this level is required.
 */
const componentType = {
  isSingleton: boolean,
  description: string,
  propertyDefinitions: map(newPropertyDefinition),
  extendsFrom,
  functions: map(propertyFunction),
  propertyGroups: map({ groupType: string, propertyNames: [string] }),
  componentTypeName: string,
  compositeComponentTypes: map({ componentTypeId: string }),
};

/**
 * Serves both directions of change: as properties when an entity is created and as propertyUpdates
 * when it is updated. That is why updateType is present in the creation input as well.
 */
const propertyRequests = map({ definition: newPropertyDefinition, value: dataValue, updateType: string });
/**
 * The group counterpart, shared by creation and update in the same way. The groups of a component
 * type are declared separately in componentType and have no updateType.
 */
const propertyGroupRequests = map({ groupType: string, propertyNames: [string], updateType: string });
/**
 * CreateEntity uses it twice: with componentTypeId added for components, and unchanged for
 * compositeComponents, where no type can be given.
 */
const newComponent = { description: string, properties: propertyRequests, propertyGroups: propertyGroupRequests };
/**
 * Mirrors newComponent under the field names of an update and adds an updateType for the component
 * as a whole. Three levels can thus carry their own updateType: the component, a property and a
 * property group. UpdateEntity adds componentTypeId for components but not for composite ones.
 */
const componentUpdate = {
  updateType: string,
  description: string,
  propertyUpdates: propertyRequests,
  propertyGroupUpdates: propertyGroupRequests,
};

/**
 * The form for answers, with every field required and isInherited added. Don't use it in a
 * request: callers would then have to send isInherited.
 */
const propertyGroups = map({ groupType: required, propertyNames: required([string]), isInherited: required(boolean) });
/**
 * Describes a component without its properties. ListComponents returns a list of these, and a full
 * component holds them for its composite parts.
 */
const componentSummary = {
  componentName: required,
  componentTypeId: required,
  status: required(status),
  definedIn: string,
  description: string,
  propertyGroups,
  syncSource: string,
  componentPath: string,
};
/**
 * The full form that GetEntity returns. Its composite parts are summaries and not components
 * again, so nesting ends after one level and no arrow function is needed. The two areAll flags
 * tell whether properties and compositeComponents are complete; ListProperties and ListComponents
 * offer paged access to such data.
 */
const component = {
  componentName: string,
  description: string,
  componentTypeId: string,
  status,
  definedIn: string,
  properties: map(property),
  propertyGroups,
  syncSource: string,
  areAllPropertiesReturned: boolean,
  compositeComponents: map(componentSummary),
  areAllCompositeComponentsReturned: boolean,
};

/**
 * Keeps an old timestamp field in the shape but marks it deprecated, with a message naming its
 * replacement. outdatedTime('startTime') yields a message ending in "Use startTime instead." The
 * name is only text, so the replacement must be declared separately, as a string field in the same
 * shape.
 */
const outdatedTime = (successor: string) =>
  deprecated(timestamp, `This field is deprecated and will throw an error in the future. Use ${successor} instead.`);

/**
 * Only propertyName is required. The entity can be named by entityId or described through the
 * externalIdProperty map, and the declaration demands neither.
 */
const entityPropertyReference = {
  componentName: string,
  componentPath: string,
  externalIdProperty: map(),
  entityId: string,
  propertyName: required,
};
/**
 * A list of measured values. Each needs a value, while the old timestamp and its replacement time
 * are both optional, so this shape alone doesn't guarantee that a value has a time.
 */
const propertyValues = [{ timestamp: outdatedTime('time'), value: required(dataValue), time: string }];
/**
 * Ties a list of values to one property. BatchPutPropertyValues takes these entries and returns
 * the same shape inside its errors, so a caller can see which entry failed and send it again.
 */
const propertyValueEntry = { entityPropertyReference: required(entityPropertyReference), propertyValues };
/**
 * Already a list. GetPropertyValue takes it inside tabularConditions, GetPropertyValueHistory at
 * the top level of its input.
 */
const propertyFilters = [{ propertyName: string, operator: string, value: dataValue }];
/**
 * Selects the component whose values are read. Here entityId is an ordinary field, because the two
 * paths that use this contain only {workspaceId}; the label constant entityId would not fit them.
 */
const ofComponent = { entityId: string, componentName: string, componentPath: string, componentTypeId: string };

/**
 * Spreading status puts state and error side by side with queuedPosition on one level: { state,
 * error, queuedPosition }. A field added to status therefore reaches transfer jobs too.
 */
const transferJobStatus = { ...status, queuedPosition: integer };
/**
 * Reported when a job is read, listed or cancelled, but not in the answer to its creation.
 */
const progress = { totalCount: integer, succeededCount: integer, skippedCount: integer, failedCount: integer };
/**
 * A job has a list of sources, each with a required type and optional settings per kind. Nothing
 * in the shape ties the type to the matching settings block, so a mismatch isn't visible here.
 * Each filter is a union, meaning one alternative per entry: to select by component type and by
 * entity, use two entries. The same constant describes the request and the answer of
 * GetMetadataTransferJob.
 */
const transferSources = [
  {
    type: required,
    lodixConfiguration: { location: required },
    vadMarnoviConfiguration: {
      filters: [
        union({
          filterByAssetModel: {
            assetModelId: string,
            assetModelExternalId: string,
            includeOffspring: boolean,
            includeAssets: boolean,
          },
          filterByAsset: { assetId: string, assetExternalId: string, includeOffspring: boolean, includeAssetModel: boolean },
        }),
      ],
    },
    vadPellomarConfiguration: {
      workspace: required,
      filters: [union({ filterByComponentType: { componentTypeId: required }, filterByEntity: { entityId: required } })],
    },
  },
];
/**
 * A single object, unlike the list of sources, and it has no vadMarnoviConfiguration, so that kind
 * can be described as a source but not as a destination. Workspaces are given here without
 * filters.
 */
const transferDestination = {
  type: required,
  lodixConfiguration: { location: required },
  vadPellomarConfiguration: { workspace: required },
};

/**
 * Returned only. UpdatePricingPlan takes bundleNames directly at the top level, while a plan holds
 * them inside bundleInformation, so an answer can't be sent back unchanged.
 */
const pricingPlan = {
  billableEntityCount: long,
  bundleInformation: { bundleNames: required([string]), pricingTier: string },
  effectiveDateTime: required(timestamp),
  pricingMode: required,
  updateDateTime: required(timestamp),
  updateReason: required,
};
/**
 * The answer to reading as well as to changing the plan. The pending plan may be absent, so check
 * for it before reading its fields.
 */
const pricingPlans = { currentPricingPlan: required(pricingPlan), pendingPricingPlan: pricingPlan };

/** Digital twins with scenes and entities. */
export const model = service(
  {
    apiVersion: '2021-11-29',
    endpointPrefix: 'iotpellomar',
    signingName: 'iotpellomar',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'VaDPellomar',
    serviceFullName: 'BRENN VaD Pellomar',
    uid: 'iotpellomar-2021-11-29',
    status: 200,
  },
  {
    ...flagged(
      { endpoint: { hostPrefix: 'api.' } },
      {
        // Workspaces
        CreateWorkspace: post(
          '/workspaces/{workspaceId}',
          { ...workspaceId, description: string, lodixLocation: string, role: string, tags },
          { ...created },
        ),
        GetWorkspace: get(
          '/workspaces/{workspaceId}',
          { ...workspaceId },
          { workspaceId: required, ...known, description: string, linkedServices: [string], lodixLocation: string, role: string },
        ),
        ListWorkspaces: post(
          '/workspaces-list',
          { ...page },
          {
            workspaceSummaries: [{ workspaceId: required, ...known, description: string, linkedServices: [string] }],
            nextToken: string,
          },
        ),
        UpdateWorkspace: put(
          '/workspaces/{workspaceId}',
          { ...workspaceId, description: string, role: string, lodixLocation: string },
          { updateDateTime: timestamp },
        ),
        DeleteWorkspace: del('/workspaces/{workspaceId}', { ...workspaceId }, { message: string }),

        // Component types
        CreateComponentType: post(
          '/workspaces/{workspaceId}/component-types/{componentTypeId}',
          { ...componentTypeId, ...componentType, tags },
          { ...created, state: string },
        ),
        GetComponentType: get(
          '/workspaces/{workspaceId}/component-types/{componentTypeId}',
          { ...componentTypeId },
          {
            workspaceId: required,
            componentTypeId: required,
            ...known,
            isSingleton: boolean,
            description: string,
            propertyDefinitions: map(propertyDefinition),
            extendsFrom,
            functions: map({ ...propertyFunction, isInherited: boolean }),
            isAbstract: boolean,
            isSchemaInitialized: boolean,
            status,
            propertyGroups,
            syncSource: string,
            componentTypeName: string,
            compositeComponentTypes: map({ componentTypeId: string, isInherited: boolean }),
          },
        ),
        ListComponentTypes: post(
          '/workspaces/{workspaceId}/component-types-list',
          { ...workspaceId, filters: [union({ extendsFrom: anyJson(), namespace: string, isAbstract: boolean })], ...page },
          {
            workspaceId: required,
            componentTypeSummaries: required([
              { componentTypeId: required, ...known, description: string, status, componentTypeName: string },
            ]),
            ...page,
          },
        ),
        UpdateComponentType: put(
          '/workspaces/{workspaceId}/component-types/{componentTypeId}',
          { ...componentTypeId, ...componentType },
          { workspaceId: required, tyx: required, componentTypeId: required, state: required },
        ),
        DeleteComponentType: del('/workspaces/{workspaceId}/component-types/{componentTypeId}', { ...componentTypeId }, { state: string }),

        // Entities
        CreateEntity: post(
          '/workspaces/{workspaceId}/entities',
          {
            ...workspaceId,
            entityId: string,
            entityName: required,
            description: string,
            components: map({ ...newComponent, componentTypeId: string }),
            compositeComponents: map(newComponent),
            parentEntityId: string,
            tags,
          },
          { entityId: string, ...created, state: string },
        ),
        GetEntity: get(
          '/workspaces/{workspaceId}/entities/{entityId}',
          { ...entityId },
          {
            entityId: required,
            entityName: required,
            ...known,
            status: required(status),
            workspaceId: required,
            description: string,
            components: map(component),
            parentEntityId: required,
            hasChildEntities: required(boolean),
            syncSource: string,
            areAllComponentsReturned: boolean,
          },
        ),
        ListEntities: post(
          '/workspaces/{workspaceId}/entities-list',
          { ...workspaceId, filters: [union({ parentEntityId: string, componentTypeId: string, externalId: string })], ...page },
          {
            entitySummaries: [
              {
                entityId: required,
                entityName: required,
                ...known,
                status: required(status),
                parentEntityId: string,
                description: string,
                hasChildEntities: boolean,
              },
            ],
            nextToken: string,
          },
        ),
        UpdateEntity: put(
          '/workspaces/{workspaceId}/entities/{entityId}',
          {
            ...entityId,
            entityName: string,
            description: string,
            componentUpdates: map({ ...componentUpdate, componentTypeId: string }),
            compositeComponentUpdates: map(componentUpdate),
            parentEntityUpdate: { updateType: required, parentEntityId: string },
          },
          { updateDateTime: timestamp, state: string },
        ),
        DeleteEntity: del('/workspaces/{workspaceId}/entities/{entityId}', { ...entityId, isRecursive: query(boolean) }, { state: string }),
        ListComponents: post(
          '/workspaces/{workspaceId}/entities/{entityId}/components-list',
          { ...entityId, componentPath: string, ...page },
          { componentSummaries: required([componentSummary]), nextToken: string },
        ),
        ListProperties: post(
          '/workspaces/{workspaceId}/properties-list',
          { ...workspaceId, entityId: required, componentName: string, componentPath: string, ...page },
          { propertySummaries: required([{ ...property, propertyName: required }]), nextToken: string },
        ),

        // Scenes
        CreateScene: post(
          '/workspaces/{workspaceId}/scenes',
          {
            ...workspaceId,
            sceneId: required,
            contentLocation: required,
            description: string,
            capabilities: [string],
            tags,
            sceneMetadata: map(),
          },
          { ...created },
        ),
        GetScene: get(
          '/workspaces/{workspaceId}/scenes/{sceneId}',
          { ...sceneId },
          {
            workspaceId: required,
            sceneId: required,
            contentLocation: required,
            ...known,
            description: string,
            capabilities: [string],
            sceneMetadata: map(),
            generatedSceneMetadata: map(),
            error,
          },
        ),
        ListScenes: post(
          '/workspaces/{workspaceId}/scenes-list',
          { ...workspaceId, ...page },
          {
            sceneSummaries: [{ sceneId: required, contentLocation: required, ...known, description: string }],
            nextToken: string,
          },
        ),
        UpdateScene: put(
          '/workspaces/{workspaceId}/scenes/{sceneId}',
          { ...sceneId, contentLocation: string, description: string, capabilities: [string], sceneMetadata: map() },
          { updateDateTime: timestamp },
        ),
        DeleteScene: del('/workspaces/{workspaceId}/scenes/{sceneId}', { ...sceneId }, {}),

        // Queries over a whole workspace
        ExecuteQuery: post(
          '/queries/execution',
          { workspaceId: required, queryStatement: required, ...page },
          { columnDescriptions: [{ name: string, type: string }], rows: [{ rowData: [anyJson()] }], nextToken: string },
        ),

        // Sync jobs
        CreateSyncJob: post(
          '/workspaces/{workspaceId}/sync-jobs/{syncSource}',
          { ...syncSource, syncRole: required, tags },
          { ...created, state: string },
        ),
        GetSyncJob: get(
          '/sync-jobs/{syncSource}',
          { syncSource: label, workspaceId: query('workspace') },
          { ...known, workspaceId: required, syncSource: required, syncRole: required, status: required(status) },
        ),
        ListSyncJobs: post(
          '/workspaces/{workspaceId}/sync-jobs-list',
          { ...workspaceId, ...page },
          {
            syncJobSummaries: [{ ...created, workspaceId: string, syncSource: string, status, updateDateTime: timestamp }],
            nextToken: string,
          },
        ),
        ListSyncResources: post(
          '/workspaces/{workspaceId}/sync-jobs/{syncSource}/resources-list',
          {
            ...syncSource,
            filters: [union({ state: string, resourceType: string, resourceId: string, externalId: string })],
            ...page,
          },
          {
            syncResources: [{ resourceType: string, externalId: string, resourceId: string, status, updateDateTime: timestamp }],
            nextToken: string,
          },
        ),
        DeleteSyncJob: del('/workspaces/{workspaceId}/sync-jobs/{syncSource}', { ...syncSource }, { state: string }),

        // Metadata transfer jobs
        CreateMetadataTransferJob: post(
          '/metadata-transfer-jobs',
          {
            metadataTransferJobId: string,
            description: string,
            sources: required(transferSources),
            destination: required(transferDestination),
          },
          { metadataTransferJobId: string, ...created, status: transferJobStatus },
        ),
        GetMetadataTransferJob: get(
          '/metadata-transfer-jobs/{metadataTransferJobId}',
          { ...metadataTransferJobId },
          {
            metadataTransferJobId: required,
            ...known,
            description: string,
            sources: required(transferSources),
            destination: required(transferDestination),
            metadataTransferJobRole: required,
            reportUrl: string,
            status: required(transferJobStatus),
            progress,
          },
        ),
        ListMetadataTransferJobs: post(
          '/metadata-transfer-jobs-list',
          { sourceType: required, destinationType: required, filters: [union({ workspaceId: string, state: string })], ...page },
          {
            metadataTransferJobSummaries: required([
              { metadataTransferJobId: required, ...known, status: required(transferJobStatus), progress },
            ]),
            nextToken: string,
          },
        ),
        CancelMetadataTransferJob: put(
          '/metadata-transfer-jobs/{metadataTransferJobId}/cancel',
          { ...metadataTransferJobId },
          { metadataTransferJobId: string, tyx: string, updateDateTime: timestamp, status: transferJobStatus, progress },
        ),

        // Pricing plan
        GetPricingPlan: get('/pricingplan', {}, { ...pricingPlans }),
        UpdatePricingPlan: post('/pricingplan', { pricingMode: required, bundleNames: [string] }, { ...pricingPlans }),

        // Tags
        ListTagsForResource: post('/tags-list', { resourceTYX: required, ...page }, { tags, nextToken: string }),
        TagResource: post('/tags', { resourceTYX: required, tags: required(tags) }, {}),
        UntagResource: del('/tags', { resourceTYX: required(query), tagKeys: required(query([string])) }, {}),
      },
    ),
    ...flagged(
      { endpoint: { hostPrefix: 'data.' } },
      {
        // Property values
        BatchPutPropertyValues: post(
          '/workspaces/{workspaceId}/entity-properties',
          { ...workspaceId, entries: required([propertyValueEntry]) },
          {
            errorEntries: required([{ errors: [{ errorCode: required, errorMessage: required, entry: required(propertyValueEntry) }] }]),
          },
        ),
        GetPropertyValue: post(
          '/workspaces/{workspaceId}/entity-properties/value',
          {
            ...workspaceId,
            ...ofComponent,
            selectedProperties: required([string]),
            propertyGroupName: string,
            tabularConditions: { orderBy: [{ order: string, propertyName: required }], propertyFilters },
            ...page,
          },
          {
            propertyValues: map({ propertyReference: required(entityPropertyReference), propertyValue: dataValue }),
            nextToken: string,
            tabularPropertyValues: [[map(dataValue)]],
          },
        ),
        GetPropertyValueHistory: post(
          '/workspaces/{workspaceId}/entity-properties/history',
          {
            ...workspaceId,
            ...ofComponent,
            selectedProperties: required([string]),
            propertyFilters,
            startDateTime: outdatedTime('startTime'),
            endDateTime: outdatedTime('endTime'),
            interpolation: { interpolationType: string, intervalInSeconds: long },
            ...page,
            orderByTime: string,
            startTime: string,
            endTime: string,
          },
          {
            propertyValues: required([{ entityPropertyReference: required(entityPropertyReference), values: propertyValues }]),
            nextToken: string,
          },
        ),
      },
    ),
  },
);

/**
 * The null entries name no result field, so the table gives only the token and limit names for
 * these operations. GetPropertyValue shows why one field may not be enough: its answer has both
 * propertyValues and tabularPropertyValues. A caller picks the entries out of each page and
 * repeats the call with the returned nextToken.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ExecuteQuery: null,
    GetPropertyValue: null,
    GetPropertyValueHistory: null,
    ListComponentTypes: null,
    ListComponents: null,
    ListEntities: null,
    ListMetadataTransferJobs: null,
    ListProperties: null,
    ListScenes: null,
    ListSyncJobs: null,
    ListSyncResources: null,
    ListWorkspaces: null,
  },
);
