/*
 * Describes a JSON protocol service for flow templates, system templates, system instances,
 * entities and namespaces as plain data: for every operation the shape of its input and then the
 * shape of its output. The small constants come first because the model reads them while the
 * module loads, and one object may stand in many operations, so changing a constant changes each
 * place that uses it. The whole set of operations passes through one flagged call that marks it
 * deprecated. The pages table repeats operation names and output fields as strings, so both
 * exports have to be changed together.
 */
import { boolean, flagged, integer, long, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Demands an id when spread into an input. DeploySystemInstance, UndeploySystemInstance and
 * DeleteSystemInstance don't use it: they write an optional id of their own, so a change here
 * doesn't reach them.
 */
const id = { id: required };
/**
 * Goes into inputs only. The paged outputs write nextToken themselves and have no maxResults. Both
 * names are repeated as strings in the pages table and must stay equal to them.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * Shared by the outputs that report on a namespace. DescribeNamespace takes only namespaceName as
 * input, so it writes that field itself instead of spreading this pair.
 */
const namespace = { namespaceTyx: string, namespaceName: string };
/**
 * A list of key and value pairs in which neither half may be missing. The list as a whole is
 * optional in CreateSystemInstance, while TagResource wraps it in required. UntagResource needs
 * only keys and therefore takes a list of strings.
 */
const tags = [{ key: required, value: required }];

/**
 * Both fields are required within a definition, but whether the definition itself must be present
 * is decided where it is used: required(definition) when a template or system instance is created,
 * the bare shape in outputs and in the document of UploadEntityDefinitions.
 */
const definition = { language: required, text: required };
/**
 * Serves creation and update of both flow and system templates. An update is this shape plus the
 * id, so it has to send the full definition again and can't change compatibleNamespaceVersion
 * alone.
 */
const newTemplate = { definition: required(definition), compatibleNamespaceVersion: long };
/**
 * The answer to creating or updating a template, and also the head of the full template below. A
 * field added here shows up in all of those outputs at once.
 */
const templateSummary = { id: string, tyx: string, revisionNumber: long, createdAt: timestamp };
/**
 * One shape in brackets means a list of such entries. Searches and revision listings return it
 * under summaries, the field name that the pages table gives for them.
 */
const templateSummaries = [templateSummary];
/**
 * Returned under description by GetFlowTemplate and GetSystemTemplate. Their inputs take an
 * optional revisionNumber next to the id, and the summary in here tells which revision came back.
 */
const template = { summary: templateSummary, definition, validatedNamespaceVersion: long };

/**
 * Sent when a system instance is created and returned by GetSystemInstance, so a new field would
 * appear in the request as well as in the answer.
 */
const metricsConfiguration = { cloudMetricEnabled: boolean, metricRuleRoleTyx: string };
/**
 * Common to the create, get, search, deploy and undeploy answers. Only DeploySystemInstance wraps
 * it in required. The definition and the metrics settings are not part of it; GetSystemInstance
 * adds those beside the summary.
 */
const systemInstanceSummary = {
  id: string,
  tyx: string,
  status: string,
  target: string,
  sumbrelGroupName: string,
  createdAt: timestamp,
  updatedAt: timestamp,
  sumbrelGroupId: string,
  sumbrelGroupVersionId: string,
};

/**
 * Already a list, so GetEntities and SearchEntities use it without further brackets. GetEntities
 * looks up given ids and has no paging fields, whereas SearchEntities returns the same list page
 * by page.
 */
const entityDescriptions = [{ id: string, tyx: string, type: string, createdAt: timestamp, definition }];

/**
 * For SearchSystemInstances and SearchEntities, where name and value are both optional. One filter
 * can carry several values, for example a name with the value list A, B.
 */
const filters = [{ name: string, value: [string] }];
/**
 * The stricter form for the two template searches: a filter entry without its name or its value
 * list is not valid there. Keep it apart from the looser filters above, because merging them would
 * change what one of the two groups accepts.
 */
const templateFilters = [{ name: required, value: required([string]) }];

/** Models of device flows and systems. */
export const model = service(
  {
    apiVersion: '2018-09-06',
    endpointPrefix: 'vadpatchwork',
    signingName: 'vadpatchwork',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'VadPatchworkFrontEndService',
    serviceId: 'VaDPatchwork',
    serviceFullName: 'BRENN VaD Patchwork',
    uid: 'vadpatchwork-2018-09-06',
    marksDeprecated: false,
  },
  flagged(
    { deprecated: true, deprecatedMessage: 'since: 2022-08-30' },
    {
      // Flow templates
      CreateFlowTemplate: operation({ ...newTemplate }, { summary: templateSummary }),
      GetFlowTemplate: operation({ ...id, revisionNumber: long }, { description: template }),
      GetFlowTemplateRevisions: operation({ ...id, ...page }, { summaries: templateSummaries, nextToken: string }),
      SearchFlowTemplates: operation({ filters: templateFilters, ...page }, { summaries: templateSummaries, nextToken: string }),
      UpdateFlowTemplate: operation({ ...id, ...newTemplate }, { summary: templateSummary }),
      DeprecateFlowTemplate: operation({ ...id }, {}),
      DeleteFlowTemplate: operation({ ...id }, {}),

      // Flow executions
      SearchFlowExecutions: operation(
        { systemInstanceId: required, flowExecutionId: string, startTime: timestamp, endTime: timestamp, ...page },
        {
          summaries: [
            {
              flowExecutionId: string,
              status: string,
              systemInstanceId: string,
              flowTemplateId: string,
              createdAt: timestamp,
              updatedAt: timestamp,
            },
          ],
          nextToken: string,
        },
      ),
      ListFlowExecutionMessages: operation(
        { flowExecutionId: required, ...page },
        { messages: [{ messageId: string, eventType: string, timestamp, payload: string }], nextToken: string },
      ),

      // System templates
      CreateSystemTemplate: operation({ ...newTemplate }, { summary: templateSummary }),
      GetSystemTemplate: operation({ ...id, revisionNumber: long }, { description: template }),
      GetSystemTemplateRevisions: operation({ ...id, ...page }, { summaries: templateSummaries, nextToken: string }),
      SearchSystemTemplates: operation({ filters: templateFilters, ...page }, { summaries: templateSummaries, nextToken: string }),
      UpdateSystemTemplate: operation({ ...id, ...newTemplate }, { summary: templateSummary }),
      DeprecateSystemTemplate: operation({ ...id }, {}),
      DeleteSystemTemplate: operation({ ...id }, {}),

      // System instances
      CreateSystemInstance: operation(
        {
          tags,
          definition: required(definition),
          target: required,
          sumbrelGroupName: string,
          lodixBucketName: string,
          metricsConfiguration,
          flowActionsRoleTyx: string,
        },
        { summary: systemInstanceSummary },
      ),
      GetSystemInstance: operation(
        { ...id },
        {
          description: {
            summary: systemInstanceSummary,
            definition,
            lodixBucketName: string,
            metricsConfiguration,
            validatedNamespaceVersion: long,
            validatedDependencyRevisions: [{ id: string, revisionNumber: long }],
            flowActionsRoleTyx: string,
          },
        },
      ),
      SearchSystemInstances: operation({ filters, ...page }, { summaries: [systemInstanceSummary], nextToken: string }),
      DeploySystemInstance: operation({ id: string }, { summary: required(systemInstanceSummary), sumbrelDeploymentId: string }),
      UndeploySystemInstance: operation({ id: string }, { summary: systemInstanceSummary }),
      DeleteSystemInstance: operation({ id: string }, {}),

      // Entities and things
      GetEntities: operation({ ids: required([string]), namespaceVersion: long }, { descriptions: entityDescriptions }),
      SearchEntities: operation(
        { entityTypes: required([string]), filters, ...page, namespaceVersion: long },
        { descriptions: entityDescriptions, nextToken: string },
      ),
      AssociateEntityToThing: operation({ thingName: required, entityId: required, namespaceVersion: long }, {}),
      DissociateEntityFromThing: operation({ thingName: required, entityType: required }, {}),
      SearchThings: operation(
        { entityId: required, ...page, namespaceVersion: long },
        { things: [{ thingTyx: string, thingName: string }], nextToken: string },
      ),

      // Namespace
      UploadEntityDefinitions: operation(
        { document: definition, syncWithPublicNamespace: boolean, deprecateExistingEntities: boolean },
        { uploadId: required },
      ),
      GetUploadStatus: operation(
        { uploadId: required },
        {
          uploadId: required,
          uploadStatus: required,
          ...namespace,
          namespaceVersion: long,
          failureReason: [string],
          createdDate: required(timestamp),
        },
      ),
      DescribeNamespace: operation(
        { namespaceName: string },
        { ...namespace, trackingNamespaceName: string, trackingNamespaceVersion: long, namespaceVersion: long },
      ),
      DeleteNamespace: operation({}, { ...namespace }),
      GetNamespaceDeletionStatus: operation({}, { ...namespace, status: string, errorCode: string, errorMessage: string }),

      // Tags
      ListTagsForResource: operation({ resourceTyx: required, ...page }, { tags, nextToken: string }),
      TagResource: operation({ resourceTyx: required, tags: required(tags) }, {}),
      UntagResource: operation({ resourceTyx: required, tagKeys: required([string]) }, {}),
    },
  ),
);

/**
 * Maps each operation that spreads page to the output field holding its entries. For SearchThings,
 * a caller sends nextToken and maxResults, reads the entries from things, and passes the returned
 * nextToken into the next call. The values are plain strings, so renaming an output field in the
 * model without changing it here leaves the table pointing at a field that no longer exists.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetFlowTemplateRevisions: 'summaries',
    GetSystemTemplateRevisions: 'summaries',
    ListFlowExecutionMessages: 'messages',
    ListTagsForResource: 'tags',
    SearchEntities: 'descriptions',
    SearchFlowExecutions: 'summaries',
    SearchFlowTemplates: 'summaries',
    SearchSystemInstances: 'summaries',
    SearchSystemTemplates: 'summaries',
    SearchThings: 'things',
  },
);
