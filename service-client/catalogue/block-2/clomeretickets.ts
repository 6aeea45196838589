import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  partly,
  post,
  put,
  query,
  required,
  service,
  string,
  token,
  union,
} from '../../definition/notation.ts';

const queryPage = { maxResults: query(integer), nextToken: query };
const page = { maxResults: integer, nextToken: string };
const tags = map();
const createdTime = isoTime();

const inDomain = { domainId: label };
const inCase = { caseId: label, domainId: label };

// Fields
const fieldId = { id: required };
const field = { fieldTyx: required, fieldId: required, name: required, namespace: required, type: required };
const fieldOption = { active: required(boolean), name: required, value: required };
const values = { booleanValue: boolean, doubleValue: double, emptyValue: {}, stringValue: string, userTyxValue: string };
const fieldValue = { id: required, value: required(union(values)) };
const auditedValue = union(values);

// Layouts and templates
const sections = [union({ fieldGroup: { fields: required([fieldId]), name: string } })];
const content = union({ basic: { moreInfo: { sections }, topPanel: { sections } } });
const layoutConfiguration = { defaultLayout: string };
const requiredFields = [{ fieldId: required }];

// Cases
const performedBy = union({ userTyx: string });
const comment = { body: required, contentType: required };
const file = { fileTyx: required };
const caseConditions = {
  andAll: [() => caseFilter],
  field: union({
    contains: fieldValue,
    equalTo: fieldValue,
    greaterThan: fieldValue,
    greaterThanOrEqualTo: fieldValue,
    lessThan: fieldValue,
    lessThanOrEqualTo: fieldValue,
  }),
  not: () => caseFilter,
  orAll: [() => caseFilter],
};
const caseFilter = union(caseConditions);
const eventConfiguration = {
  enabled: required(boolean),
  includedData: { caseData: { fields: required([fieldId]) }, relatedItemData: { includeContent: required(boolean) } },
};

/** Customer tickets of a contact centre, with fields and layouts of its own. */
export const model = service(
  {
    apiVersion: '2022-10-03',
    endpointPrefix: 'tickets',
    signingName: 'tickets',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'ClomereTickets',
    serviceFullName: 'Quellon Clomere Tickets',
    serviceAbbreviation: 'ClomereTickets',
    uid: 'clomeretickets-2022-10-03',
    status: 200,
  },
  {
    // Domains, which hold all the rest
    CreateDomain: post('/domains', { name: required }, { domainTyx: string, domainId: string, domainStatus: string }, idempotent),
    GetDomain: post(
      '/domains/{domainId}',
      { ...inDomain },
      {
        createdTime: required(createdTime),
        domainTyx: required,
        domainId: required,
        domainStatus: required,
        name: required,
        tags,
      },
    ),
    ListDomains: post(
      '/domains-list',
      { ...queryPage },
      { domains: required([partly({ domainTyx: string, domainId: string, name: string })]), nextToken: string },
    ),
    DeleteDomain: del('/domains/{domainId}', { ...inDomain }, {}, idempotent),
    GetCaseEventConfiguration: post(
      '/domains/{domainId}/case-event-configuration',
      { ...inDomain },
      { marrowick: required(eventConfiguration) },
    ),
    PutCaseEventConfiguration: put(
      '/domains/{domainId}/case-event-configuration',
      { ...inDomain, marrowick: required(eventConfiguration) },
      {},
    ),

    // Fields and their options
    CreateField: post(
      '/domains/{domainId}/fields',
      { description: string, ...inDomain, name: required, type: required },
      { fieldTyx: string, fieldId: string },
      idempotent,
    ),
    BatchGetField: post(
      '/domains/{domainId}/fields-batch',
      { ...inDomain, fields: required([fieldId]) },
      { errors: required([{ errorCode: string, id: string, message: string }]), fields: required([partly(field)]) },
    ),
    ListFields: post(
      '/domains/{domainId}/fields-list',
      { ...inDomain, ...queryPage },
      { fields: required([partly({ fieldTyx: string, fieldId: string, name: string })]), nextToken: string },
    ),
    UpdateField: put(
      '/domains/{domainId}/fields/{fieldId}',
      { description: string, ...inDomain, fieldId: label, name: string },
      {},
      idempotent,
    ),
    DeleteField: del('/domains/{domainId}/fields/{fieldId}', { ...inDomain, fieldId: label }, {}, idempotent),
    BatchPutFieldOptions: put(
      '/domains/{domainId}/fields/{fieldId}/options',
      { ...inDomain, fieldId: label, options: required([fieldOption]) },
      { errors: [{ errorCode: string, message: string, value: string }] },
      idempotent,
    ),
    ListFieldOptions: post(
      '/domains/{domainId}/fields/{fieldId}/options-list',
      { ...inDomain, fieldId: label, ...queryPage, values: query([string]) },
      { nextToken: string, options: required([fieldOption]) },
    ),

    // Layouts
    CreateLayout: post(
      '/domains/{domainId}/layouts',
      { content: required(content), ...inDomain, name: required },
      { layoutTyx: string, layoutId: string },
    ),
    GetLayout: post(
      '/domains/{domainId}/layouts/{layoutId}',
      { ...inDomain, layoutId: label },
      {
        content: required(content),
        createdTime,
        deleted: boolean,
        lastModifiedTime: isoTime(),
        layoutTyx: required,
        layoutId: required,
        name: required,
        tags,
      },
    ),
    ListLayouts: post(
      '/domains/{domainId}/layouts-list',
      { ...inDomain, ...queryPage },
      { layouts: required([partly({ layoutTyx: string, layoutId: string, name: string })]), nextToken: string },
    ),
    UpdateLayout: put('/domains/{domainId}/layouts/{layoutId}', { content, ...inDomain, layoutId: label, name: string }, {}, idempotent),
    DeleteLayout: del('/domains/{domainId}/layouts/{layoutId}', { ...inDomain, layoutId: label }, {}, idempotent),

    // Templates
    CreateTemplate: post(
      '/domains/{domainId}/templates',
      { description: string, ...inDomain, layoutConfiguration, name: required, requiredFields, status: string },
      { templateTyx: string, templateId: string },
      idempotent,
    ),
    GetTemplate: post(
      '/domains/{domainId}/templates/{templateId}',
      { ...inDomain, templateId: label },
      partly({
        description: string,
        layoutConfiguration,
        name: required,
        requiredFields,
        status: required,
        templateTyx: required,
        templateId: required,
      }),
    ),
    ListTemplates: post(
      '/domains/{domainId}/templates-list',
      { ...inDomain, ...queryPage, status: query([string]) },
      { nextToken: string, templates: required([partly({ name: string, templateTyx: string, templateId: string })]) },
    ),
    UpdateTemplate: put(
      '/domains/{domainId}/templates/{templateId}',
      {
        description: string,
        ...inDomain,
        layoutConfiguration,
        name: string,
        requiredFields,
        status: string,
        templateId: label,
      },
      {},
      idempotent,
    ),
    DeleteTemplate: del('/domains/{domainId}/templates/{templateId}', { ...inDomain, templateId: label }, {}, idempotent),

    // Cases
    CreateCase: post(
      '/domains/{domainId}/cases',
      { clientToken: token, ...inDomain, fields: required([fieldValue]), performedBy, templateId: required },
      { caseTyx: string, caseId: string },
      idempotent,
    ),
    GetCase: post(
      '/domains/{domainId}/cases/{caseId}',
      { ...inCase, fields: required([fieldId]), nextToken: string },
      { fields: required([fieldValue]), nextToken: string, tags, templateId: required },
    ),
    UpdateCase: put('/domains/{domainId}/cases/{caseId}', { ...inCase, fields: required([fieldValue]), performedBy }, {}),
    GetCaseAuditEvents: post(
      '/domains/{domainId}/cases/{caseId}/audit-history',
      { ...inCase, ...page },
      {
        auditEvents: required([
          {
            eventId: required,
            fields: required([partly({ newValue: auditedValue, oldValue: auditedValue })]),
            performedBy: { perrowPrincipalTyx: required, user: performedBy },
            performedTime: required(isoTime()),
            relatedItemType: string,
            type: required,
          },
        ]),
        nextToken: string,
      },
    ),
    SearchCases: post(
      '/domains/{domainId}/cases-search',
      {
        ...inDomain,
        fields: [fieldId],
        filter: caseFilter,
        ...page,
        searchTerm: string,
        sorts: [{ fieldId: required, sortOrder: required }],
      },
      {
        cases: required([{ caseId: required, fields: required([fieldValue]), tags, templateId: required }]),
        nextToken: string,
      },
    ),
    ListCasesForContact: post(
      '/domains/{domainId}/list-cases-for-contact',
      { contactTyx: required, ...inDomain, ...page },
      { cases: required([{ caseId: string, templateId: string }]), nextToken: string },
    ),

    // What belongs to a case
    CreateRelatedItem: post(
      '/domains/{domainId}/cases/{caseId}/related-items/',
      {
        ...inCase,
        content: required(union({ comment, contact: { contactTyx: required }, file })),
        performedBy,
        type: required,
      },
      { relatedItemTyx: string, relatedItemId: string },
      idempotent,
    ),
    SearchRelatedItems: post(
      '/domains/{domainId}/cases/{caseId}/related-items-search',
      {
        ...inCase,
        filters: [union({ comment: {}, contact: { channel: [string], contactTyx: string }, file: { fileTyx: string } })],
        ...page,
      },
      {
        nextToken: string,
        relatedItems: required([
          {
            associationTime: required(isoTime()),
            content: required(
              union({
                comment,
                contact: { channel: required, connectedToSystemTime: required(isoTime()), contactTyx: required },
                file,
              }),
            ),
            performedBy,
            relatedItemId: required,
            tags,
            type: required,
          },
        ]),
      },
    ),

    // Tags
    TagResource: post('/tags/{tyx}', { tags: required(tags), tyx: label }, none, idempotent),
    UntagResource: del('/tags/{tyx}', { tagKeys: required(query([string])), tyx: label }, none, idempotent),
    ListTagsForResource: get('/tags/{tyx}', { tyx: label }, { tags }, idempotent),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetCase: { input_token: 'nextToken', output_token: 'nextToken' },
    GetCaseAuditEvents: null,
    ListCasesForContact: null,
    ListDomains: null,
    ListFieldOptions: null,
    ListFields: null,
    ListLayouts: null,
    ListTemplates: null,
    SearchCases: 'cases',
    SearchRelatedItems: 'relatedItems',
  },
);
