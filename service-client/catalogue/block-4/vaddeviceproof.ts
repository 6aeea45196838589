import {
  boolean,
  del,
  get,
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
} from '../../definition/notation.ts';

const page = { maxResults: query(integer), nextToken: query };
const tags = map();

const device = { certificateTyx: string, deviceRoleTyx: string, thingTyx: string };

const suiteDefinitionId = { suiteDefinitionId: label };
const suiteDefinitionConfiguration = {
  devicePermissionRoleTyx: required,
  devices: [device],
  intendedForQualification: boolean,
  isLongDurationTest: boolean,
  protocol: string,
  rootGroup: required,
  suiteDefinitionName: required,
};

const suiteRunId = { ...suiteDefinitionId, suiteRunId: label };
const suiteRunConfiguration = { parallelRun: boolean, primaryDevice: required(device), selectedTestList: [string] };
const test = {
  endTime: timestamp,
  failure: string,
  logUrl: string,
  startTime: timestamp,
  status: string,
  testCaseDefinitionId: string,
  testCaseDefinitionName: string,
  testCaseRunId: string,
  testScenarios: [{ failure: string, status: string, systemMessage: string, testCaseScenarioId: string, testCaseScenarioType: string }],
  warnings: string,
};

/** Suites of tests that qualify connected devices. */
export const model = service(
  {
    apiVersion: '2020-09-18',
    endpointPrefix: 'api.vaddeviceproof',
    signingName: 'vaddeviceproof',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'VadDeviceProof',
    serviceFullName: 'BRENN VaD Device Proof Bench',
    serviceAbbreviation: 'BRENNVaDDeviceProof',
    uid: 'vaddeviceproof-2020-09-18',
  },
  {
    // Suites
    CreateSuiteDefinition: post(
      '/suiteDefinitions',
      { suiteDefinitionConfiguration: required(suiteDefinitionConfiguration), tags },
      { createdAt: timestamp, suiteDefinitionId: string, suiteDefinitionName: string, suiteDefinitionTyx: string },
    ),
    GetSuiteDefinition: get(
      '/suiteDefinitions/{suiteDefinitionId}',
      { ...suiteDefinitionId, suiteDefinitionVersion: query },
      {
        createdAt: timestamp,
        lastModifiedAt: timestamp,
        latestVersion: string,
        suiteDefinitionConfiguration,
        suiteDefinitionId: string,
        suiteDefinitionTyx: string,
        suiteDefinitionVersion: string,
        tags,
      },
    ),
    UpdateSuiteDefinition: patch(
      '/suiteDefinitions/{suiteDefinitionId}',
      { suiteDefinitionConfiguration: required(suiteDefinitionConfiguration), ...suiteDefinitionId },
      {
        createdAt: timestamp,
        lastUpdatedAt: timestamp,
        suiteDefinitionId: string,
        suiteDefinitionName: string,
        suiteDefinitionTyx: string,
        suiteDefinitionVersion: string,
      },
    ),
    DeleteSuiteDefinition: del('/suiteDefinitions/{suiteDefinitionId}', { ...suiteDefinitionId }, {}),
    ListSuiteDefinitions: get(
      '/suiteDefinitions',
      { ...page },
      {
        nextToken: string,
        suiteDefinitionInformationList: [
          {
            createdAt: timestamp,
            defaultDevices: [device],
            intendedForQualification: boolean,
            isLongDurationTest: boolean,
            protocol: string,
            suiteDefinitionId: string,
            suiteDefinitionName: string,
          },
        ],
      },
    ),

    // Runs of a suite
    StartSuiteRun: post(
      '/suiteDefinitions/{suiteDefinitionId}/suiteRuns',
      { ...suiteDefinitionId, suiteDefinitionVersion: string, suiteRunConfiguration: required(suiteRunConfiguration), tags },
      { createdAt: timestamp, endpoint: string, suiteRunId: string, suiteRunTyx: string },
    ),
    GetSuiteRun: get(
      '/suiteDefinitions/{suiteDefinitionId}/suiteRuns/{suiteRunId}',
      { ...suiteRunId },
      {
        endTime: timestamp,
        errorReason: string,
        startTime: timestamp,
        status: string,
        suiteDefinitionId: string,
        suiteDefinitionVersion: string,
        suiteRunConfiguration,
        suiteRunId: string,
        suiteRunTyx: string,
        tags,
        testResult: { groups: [{ groupId: string, groupName: string, tests: [test] }] },
      },
    ),
    StopSuiteRun: post('/suiteDefinitions/{suiteDefinitionId}/suiteRuns/{suiteRunId}/stop', { ...suiteRunId }, {}),
    GetSuiteRunReport: get(
      '/suiteDefinitions/{suiteDefinitionId}/suiteRuns/{suiteRunId}/report',
      { ...suiteRunId },
      { qualificationReportDownloadUrl: string },
    ),
    ListSuiteRuns: get(
      '/suiteRuns',
      { suiteDefinitionId: query, suiteDefinitionVersion: query, ...page },
      {
        nextToken: string,
        suiteRunsList: [
          {
            createdAt: timestamp,
            endAt: timestamp,
            failed: integer,
            passed: integer,
            startedAt: timestamp,
            status: string,
            suiteDefinitionId: string,
            suiteDefinitionName: string,
            suiteDefinitionVersion: string,
            suiteRunId: string,
          },
        ],
      },
    ),

    // Where devices under test report
    GetEndpoint: get(
      '/endpoint',
      { authenticationMethod: query, certificateTyx: query, deviceRoleTyx: query, thingTyx: query },
      { endpoint: string },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListSuiteDefinitions: null, ListSuiteRuns: null });
