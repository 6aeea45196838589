/*
 * Describes a REST API for testing mainframe workloads: each operation has a method, a path, an
 * input whose members go into path, query or body, and an answer. Test cases hold steps,
 * configurations hold resources, suites combine steps with test cases, and a run is started from a
 * suite and then read back step by step. Creating and starting use singular paths such as
 * `/testcase`, while the other calls use the plural. Several constants enter the model through
 * shorthand properties, so their names are member names of the API, and renaming one changes the
 * requests.
 */
import {
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  patch,
  post,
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
 * Both members travel in the query string, as they are used only by GET operations. `maxResults`
 * states its type because a bare `query` carries none.
 */
const page = { nextToken: query, maxResults: query(integer) };
/**
 * Spread into the answers that return one whole test case, configuration or suite. The list
 * answers carry only id and name, so these times need a separate get.
 */
const times = { creationTime: timestamp, lastUpdateTime: timestamp };
/**
 * Both times are optional, so a reader of a run, or of a test case or step within it, must allow
 * for either being absent.
 */
const runTimes = { runStartTime: timestamp, runEndTime: timestamp };

/**
 * Exactly one of the three members is set, and its key tells what kind of resource is acted on.
 * `actionType` is mandatory for both application kinds but optional for `ulbrithAction`, and only
 * the managed application takes `properties`.
 */
const resourceAction = union({
  yembrilManagedApplicationAction: {
    resource: required,
    actionType: required,
    properties: { forceStop: boolean, importDataSetLocation: string },
  },
  yembrilNonManagedApplicationAction: { resource: required, actionType: required },
  ulbrithAction: { resource: required, actionType: string },
});
/**
 * Here `actionType` is itself a union, not a string as in `resourceAction`. A batch job is given
 * as `actionType: { batch: { batchJobName } }`, a terminal script as `actionType: { tn3270: {
 * script } }`.
 */
const mainframeAction = {
  resource: required,
  actionType: required(
    union({
      batch: { batchJobName: required, batchJobParameters: map(), exportDataSetNames: [string] },
      tn3270: { script: required({ scriptLocation: required, type: required }), exportDataSetNames: [string] },
    }),
  ),
  properties: {},
};
const captureMetadata = { type: required, captureTool: required };
/**
 * Compares a source file with a target file. The metadata says how to read them: either a list of
 * data sets, each with its format and length, or one capture description for each side. `output`
 * may be left out, but `input` may not.
 */
const compareAction = {
  input: required(
    union({
      file: {
        sourceLocation: required,
        targetLocation: required,
        fileMetadata: required(
          union({
            dataSets: [{ type: required, name: required, ccsid: required, format: required, length: required(integer) }],
            databaseCDC: { sourceMetadata: required(captureMetadata), targetMetadata: required(captureMetadata) },
          }),
        ),
      },
    }),
  ),
  output: union({ file: { fileLocation: string } }),
};
/**
 * The shorthand keys in the union make the names of the three action constants part of the API.
 * The list is required when a test case is created, but optional in its update and as the steps
 * before and after a suite.
 */
const steps = [{ name: required, description: string, action: required(union({ resourceAction, mainframeAction, compareAction })) }];

/**
 * The kind of resource decides what is mandatory: a non-managed application must give its endpoint
 * service and port, while a managed one needs an `applicationId` and may omit both. In either case
 * the port is a string.
 */
const resources = [
  {
    name: required,
    type: required(
      union({
        ulbrith: { templateLocation: required, parameters: map() },
        yembrilManagedApplication: {
          applicationId: required,
          runtime: required,
          vpcEndpointServiceName: string,
          listenerPort: string,
        },
        yembrilNonManagedApplication: {
          vpcEndpointServiceName: required,
          listenerPort: required,
          runtime: required,
          webAppName: string,
        },
      }),
    ),
  },
];
const properties = map();

/**
 * A union with a single member, so the list of test cases is wrapped: `{ sequential: ['a', 'b']
 * }`, not a bare array. The `testCases` member in the answer of `ListTestCases` is an unrelated
 * list of ids and names.
 */
const testCases = union({ sequential: [string] });

/** What a step was given when it ran, and what came out of it. Unlike in a test configuration, ports are numbers here. */
const stepRun = { stepInput: required({}), stepOutput: {} };
const application = { listenerPort: integer };
/**
 * Holds the application directly in `stepInput`. The mainframe variant below puts it one level
 * deeper, under `resource` and the key of its kind, so code reading a port needs a separate path
 * for each.
 */
const applicationStepRun = { stepInput: required(application), stepOutput: {} };
const mainframeStepRun = {
  stepInput: required({ resource: union({ yembrilManagedApplication: application, yembrilNonManagedApplication: application }) }),
  stepOutput: {},
};
/**
 * Mirrors the three kinds of action, but not key for key: `ulbrithAction` becomes `ulbrith`, and
 * `dataSets` becomes `datasets`. A data set comparison is found at
 * `compareAction.type.fileType.datasets`, a batch job at `mainframeAction.batch`, without an
 * `actionType` in between.
 */
const stepRunSummary = union({
  mainframeAction: union({ batch: mainframeStepRun, tn3270: mainframeStepRun }),
  compareAction: { type: required(union({ fileType: union({ datasets: stepRun, databaseCDC: stepRun }) })) },
  resourceAction: union({
    ulbrith: union({ createUlbrith: stepRun, deleteUlbrith: stepRun }),
    yembrilManagedApplication: applicationStepRun,
    yembrilNonManagedApplication: applicationStepRun,
  }),
});

/**
 * Overrides the status 200 set for the whole model. The create operations also take a
 * `clientToken`, which belongs with the idempotent mark: a repeated request can be recognised by
 * it.
 */
const created = { status: 201, ...idempotent };
/**
 * Used by every delete of a test resource or run. Their answers are declared as `{}`, which fits
 * status 204, a response without a body.
 */
const deleted = { status: 204, ...idempotent };

/** Tests mainframe workloads. */
export const model = service(
  {
    apiVersion: '2022-12-06',
    endpointPrefix: 'azelrade',
    signingName: 'azelrade',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Azelrade',
    serviceFullName: 'BRENN Azelrade',
    uid: 'azelrade-2022-12-06',
    status: 200,
    inPart: true,
  },
  {
    // Test cases
    CreateTestCase: post(
      '/testcase',
      { name: required, steps: required(steps), clientToken: token },
      { testCaseId: required, testCaseVersion: required(integer) },
      created,
    ),
    GetTestCase: get(
      '/testcases/{testCaseId}',
      { testCaseId: label, testCaseVersion: query(integer) },
      { testCaseId: required, testCaseVersion: required(integer), name: required, ...times, steps: required(steps) },
    ),
    ListTestCases: get(
      '/testcases',
      { testCaseIds: query([string]), ...page },
      { testCases: required([{ testCaseId: string, name: string }]), nextToken: string },
    ),
    UpdateTestCase: patch(
      '/testcases/{testCaseId}',
      { testCaseId: label, steps },
      { testCaseId: required, testCaseVersion: required(integer) },
    ),
    DeleteTestCase: del('/testcases/{testCaseId}', { testCaseId: label }, {}, deleted),

    // Test configurations: the resources under test
    CreateTestConfiguration: post(
      '/testconfiguration',
      { name: required, resources: required(resources), properties, clientToken: token },
      { testConfigurationId: required, testConfigurationVersion: required(integer) },
      created,
    ),
    GetTestConfiguration: get(
      '/testconfigurations/{testConfigurationId}',
      { testConfigurationId: label, testConfigurationVersion: query(integer) },
      {
        testConfigurationId: required,
        testConfigurationVersion: required(integer),
        name: required,
        ...times,
        resources: required(resources),
        properties,
      },
    ),
    ListTestConfigurations: get(
      '/testconfigurations',
      { testConfigurationIds: query([string]), ...page },
      { testConfigurations: required([{ testConfigurationId: string, name: string }]), nextToken: string },
    ),
    UpdateTestConfiguration: patch(
      '/testconfigurations/{testConfigurationId}',
      { testConfigurationId: label, resources, properties },
      { testConfigurationId: required, testConfigurationVersion: required(integer) },
    ),
    DeleteTestConfiguration: del('/testconfigurations/{testConfigurationId}', { testConfigurationId: label }, {}, deleted),

    // Test suites
    CreateTestSuite: post(
      '/testsuite',
      { name: required, beforeSteps: steps, afterSteps: steps, testCases: required(testCases), clientToken: token },
      { testSuiteId: required, testSuiteVersion: required(integer) },
      created,
    ),
    GetTestSuite: get(
      '/testsuites/{testSuiteId}',
      { testSuiteId: label, testSuiteVersion: query(integer) },
      {
        testSuiteId: required,
        testSuiteVersion: required(integer),
        name: required,
        ...times,
        beforeSteps: steps,
        afterSteps: steps,
        testCases: required(testCases),
      },
    ),
    ListTestSuites: get(
      '/testsuites',
      { testSuiteIds: query([string]), ...page },
      { testSuites: required([{ testSuiteId: string, name: string }]), nextToken: string },
    ),
    UpdateTestSuite: patch(
      '/testsuites/{testSuiteId}',
      { testSuiteId: label, beforeSteps: steps, afterSteps: steps, testCases },
      { testSuiteId: required, testSuiteVersion: integer },
    ),
    DeleteTestSuite: del('/testsuites/{testSuiteId}', { testSuiteId: label }, {}, deleted),

    // Test runs
    StartTestRun: post('/testrun', { testSuiteId: required, clientToken: token }, { testRunId: string }),
    ListTestRuns: get(
      '/testruns',
      { testSuiteId: query, testRunIds: query('testrunIds', [string]), ...page },
      { testRuns: required([{ testRunId: string, testSuiteId: string, ...runTimes }]), nextToken: string },
    ),
    ListTestRunTestCases: get(
      '/testruns/{testRunId}/testcases',
      { testRunId: label, ...page },
      { testRunTestCases: required([{ testRunId: string, testCaseId: string, ...runTimes }]), nextToken: string },
    ),
    ListTestRunSteps: get(
      '/testruns/{testRunId}/steps',
      { testRunId: label, testCaseId: query, testSuiteId: query, ...page },
      { testRunSteps: required([{ testRunId: string, stepName: string, ...runTimes }]), nextToken: string },
    ),
    GetTestRunStep: get(
      '/testruns/{testRunId}/steps/{stepName}',
      { testRunId: label, stepName: label, testCaseId: query, testSuiteId: query },
      { testRunId: string, stepName: string, ...runTimes, stepRunSummary },
    ),
    DeleteTestRun: del('/testruns/{testRunId}', { testRunId: label }, {}, deleted),

    // Tags
    ...tagging('resourceTyx', map(), { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Each value names the answer member that holds the items, so it must match the model exactly.
 * `ListTestRunSteps`, for example, gives its items under `testRunSteps`, and a misspelt name here
 * would point at nothing.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListTestCases: 'testCases',
    ListTestConfigurations: 'testConfigurations',
    ListTestRunSteps: 'testRunSteps',
    ListTestRunTestCases: 'testRunTestCases',
    ListTestRuns: 'testRuns',
    ListTestSuites: 'testSuites',
  },
);
