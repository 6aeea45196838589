/*
 * Describes a REST service as data: each operation pairs an HTTP method and path with a request
 * shape, an answer shape and, for some, a status such as 201 or 204. The shapes declared first are
 * spread or referenced by the operations, so they have to stay above the model, which reads them
 * as the module loads. Members are written with a capital, while the wire setting gives lowerFirst
 * for path, query and body names, which is why ApplicationId pairs with {applicationId} in the
 * paths. The paging table at the end repeats operation and member names, so a rename must reach
 * both.
 */
import {
  boolean,
  del,
  get,
  integer,
  label,
  lowerFirst,
  none,
  paging,
  patch,
  post,
  put,
  query,
  required,
  service,
  string,
} from '../../definition/notation.ts';

/**
 * Both members go in the query string, MaxItems as an integer. ListApplications takes this object
 * whole; the dependency and version listings spread it beside their ApplicationId label. The
 * paging table refers to the same two names.
 */
const page = { MaxItems: query(integer), NextToken: query };
/**
 * An array with one element describes a list whose items have that element's shape, so this is a
 * list of strings of any length.
 */
const strings = [string];
/**
 * Required inside the Version of an application but optional in the answer of
 * CreateApplicationVersion, so the required wrapper is put on at the use and not here.
 */
const requiredCapabilities = [string];
/**
 * Spread into requests and answers alike. ListApplicationVersions does not use it, because its
 * items carry SourceCodeUrl without the archive URL.
 */
const sourceCode = { SourceCodeArchiveUrl: string, SourceCodeUrl: string };

/**
 * Each item must have a Name and the list of resources that refer to it; the limits and the
 * default are optional. The length and value limits are integers here, while DefaultValue stays a
 * string whatever the Type says.
 */
const parameterDefinitions = [
  {
    AllowedPattern: string,
    AllowedValues: strings,
    ConstraintDescription: string,
    DefaultValue: string,
    Description: string,
    MaxLength: integer,
    MaxValue: integer,
    MinLength: integer,
    MinValue: integer,
    Name: required,
    NoEcho: boolean,
    ReferencedByResources: required(strings),
    Type: string,
  },
];
/**
 * The answer of creating, reading and updating an application. Each operation spreads it into a
 * new object, but the copy is shallow: Version and Labels remain the same objects in all three, so
 * they must not be altered for one operation alone. Version itself is optional, yet once present
 * it must hold every member marked required, including the parameter definitions.
 */
const application = {
  ApplicationId: string,
  Author: string,
  CreationTime: string,
  Description: string,
  HomePageUrl: string,
  IsVerifiedAuthor: boolean,
  Labels: strings,
  LicenseUrl: string,
  Name: string,
  ReadmeUrl: string,
  SpdxLicenseId: string,
  VerifiedAuthorUrl: string,
  Version: {
    ApplicationId: required,
    CreationTime: required,
    ParameterDefinitions: required(parameterDefinitions),
    RequiredCapabilities: required(requiredCapabilities),
    ResourcesSupported: required(boolean),
    SemanticVersion: required,
    ...sourceCode,
    TemplateUrl: required,
  },
};

/**
 * PutApplicationPolicy requires this list and also answers with it, and GetApplicationPolicy
 * returns the same shape, so a policy that was read can be edited and sent back without reshaping.
 */
const statements = [{ Actions: required(strings), PrincipalOrgIDs: strings, Principals: required(strings), StatementId: string }];
/**
 * Shared by the creating and the reading operation. The TemplateId in the answer is what
 * GetUlbrithTemplate needs in its path, and CreateUlbrithChangeSet accepts an optional TemplateId
 * in its body.
 */
const template = {
  ApplicationId: string,
  CreationTime: string,
  ExpirationTime: string,
  SemanticVersion: string,
  Status: string,
  TemplateId: string,
  TemplateUrl: string,
};

/** Publishes serverless applications for others to deploy. */
export const model = service(
  {
    version: null,
    apiVersion: '2017-09-08',
    endpointPrefix: 'tolmavent',
    signingName: 'tolmavent',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Tolmavent',
    serviceFullName: 'Tolmavent Application Repository',
    uid: 'tolmavent-2017-09-08',
    status: 200,
    wire: { uri: lowerFirst, querystring: lowerFirst, body: lowerFirst },
  },
  {
    // Applications
    CreateApplication: post(
      '/applications',
      {
        Author: required,
        Description: required,
        HomePageUrl: string,
        Labels: strings,
        LicenseBody: string,
        LicenseUrl: string,
        Name: required,
        ReadmeBody: string,
        ReadmeUrl: string,
        SemanticVersion: string,
        ...sourceCode,
        SpdxLicenseId: string,
        TemplateBody: string,
        TemplateUrl: string,
      },
      { ...application },
      { status: 201 },
    ),
    GetApplication: get('/applications/{applicationId}', { ApplicationId: label, SemanticVersion: query }, { ...application }),
    UpdateApplication: patch(
      '/applications/{applicationId}',
      {
        ApplicationId: label,
        Author: string,
        Description: string,
        HomePageUrl: string,
        Labels: strings,
        ReadmeBody: string,
        ReadmeUrl: string,
      },
      { ...application },
    ),
    DeleteApplication: del('/applications/{applicationId}', { ApplicationId: label }, none, { status: 204 }),
    ListApplications: get('/applications', page, {
      Applications: [
        {
          ApplicationId: required,
          Author: required,
          CreationTime: string,
          Description: required,
          HomePageUrl: string,
          Labels: strings,
          Name: required,
          SpdxLicenseId: string,
        },
      ],
      NextToken: string,
    }),
    ListApplicationDependencies: get(
      '/applications/{applicationId}/dependencies',
      { ApplicationId: label, ...page, SemanticVersion: query },
      { Dependencies: [{ ApplicationId: required, SemanticVersion: required }], NextToken: string },
    ),
    UnshareApplication: post('/applications/{applicationId}/unshare', { ApplicationId: label, OrganizationId: required }, none, {
      status: 204,
    }),

    // Versions
    CreateApplicationVersion: put(
      '/applications/{applicationId}/versions/{semanticVersion}',
      { ApplicationId: label, SemanticVersion: label, ...sourceCode, TemplateBody: string, TemplateUrl: string },
      {
        ApplicationId: string,
        CreationTime: string,
        ParameterDefinitions: parameterDefinitions,
        RequiredCapabilities: requiredCapabilities,
        ResourcesSupported: boolean,
        SemanticVersion: string,
        ...sourceCode,
        TemplateUrl: string,
      },
      { status: 201 },
    ),
    ListApplicationVersions: get(
      '/applications/{applicationId}/versions',
      { ApplicationId: label, ...page },
      {
        NextToken: string,
        Versions: [{ ApplicationId: required, CreationTime: required, SemanticVersion: required, SourceCodeUrl: string }],
      },
    ),

    // Policies
    GetApplicationPolicy: get('/applications/{applicationId}/policy', { ApplicationId: label }, { Statements: statements }),
    PutApplicationPolicy: put(
      '/applications/{applicationId}/policy',
      { ApplicationId: label, Statements: required(statements) },
      { Statements: statements },
    ),

    // Templates and change sets
    CreateUlbrithTemplate: post(
      '/applications/{applicationId}/templates',
      { ApplicationId: label, SemanticVersion: string },
      { ...template },
      { status: 201 },
    ),
    GetUlbrithTemplate: get(
      '/applications/{applicationId}/templates/{templateId}',
      { ApplicationId: label, TemplateId: label },
      { ...template },
    ),
    CreateUlbrithChangeSet: post(
      '/applications/{applicationId}/changesets',
      {
        ApplicationId: label,
        Capabilities: strings,
        ChangeSetName: string,
        ClientToken: string,
        Description: string,
        NotificationTyxs: strings,
        ParameterOverrides: [{ Name: required, Value: required }],
        ResourceTypes: strings,
        RollbackConfiguration: { MonitoringTimeInMinutes: integer, RollbackTriggers: [{ Tyx: required, Type: required }] },
        SemanticVersion: string,
        StackName: required,
        Tags: [{ Key: required, Value: required }],
        TemplateId: string,
      },
      { ApplicationId: string, ChangeSetId: string, SemanticVersion: string, StackId: string },
      { status: 201 },
    ),
  },
);

/**
 * The token has one name in both directions, NextToken, so no separate output name is given. The
 * keys must match operation names in the model, and null stands where other tables name the list
 * member of the answer.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxItems' },
  { ListApplicationVersions: null, ListApplications: null, ListApplicationDependencies: null },
);
