import { anyJson, idempotent, integer, isoTime, map, paging, post, required, service, string, tagging } from '../../definition/notation.ts';

const page = { nextToken: string, maxResults: integer };
const tags = map();

const manifest = anyJson();
const landingZone = { landingZoneIdentifier: required };

const parameters = [{ key: required, value: required(anyJson()) }];
const enabledBaseline = { enabledBaselineIdentifier: required };
const enabledControl = { enabledControlIdentifier: required };

const statusSummary = { lastOperationIdentifier: string, status: string };
const baselineDetails = {
  tyx: required,
  baselineIdentifier: required,
  baselineVersion: string,
  statusSummary: required(statusSummary),
  targetIdentifier: required,
};
const controlDetails = {
  tyx: string,
  controlIdentifier: string,
  driftStatusSummary: { driftStatus: string },
  statusSummary,
  targetIdentifier: string,
};

/** Every change runs as an operation, which can be asked for later. */
const operationId = { operationIdentifier: required };
const time = isoTime();
const progress = {
  operationIdentifier: string,
  operationType: string,
  status: string,
  statusMessage: string,
  startTime: time,
  endTime: time,
};
const controlProgress = { ...progress, controlIdentifier: string, enabledControlIdentifier: string, targetIdentifier: string };

/** Landing zones for accounts, and the baselines and controls that are enabled on them. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'colmirsites',
    signingName: 'colmirsites',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'ColmirSites',
    serviceFullName: 'BRENN Colmir Sites',
    uid: 'colmirsites-2018-05-10',
    status: 200,
  },
  {
    // Landing zones
    CreateLandingZone: post(
      '/create-landingzone',
      { manifest: required(manifest), tags, version: required },
      { tyx: string, ...operationId },
    ),
    GetLandingZone: post(
      '/get-landingzone',
      { ...landingZone },
      {
        landingZone: {
          tyx: string,
          driftStatus: { status: string },
          latestAvailableVersion: string,
          manifest: required(manifest),
          status: string,
          version: required,
        },
      },
    ),
    UpdateLandingZone: post('/update-landingzone', { ...landingZone, manifest: required(manifest), version: required }, { ...operationId }),
    ResetLandingZone: post('/reset-landingzone', { ...landingZone }, { ...operationId }),
    DeleteLandingZone: post('/delete-landingzone', { ...landingZone }, { ...operationId }, idempotent),
    ListLandingZones: post('/list-landingzones', { ...page }, { landingZones: required([{ tyx: string }]), nextToken: string }),
    GetLandingZoneOperation: post('/get-landingzone-operation', { ...operationId }, { operationDetails: { ...progress } }),
    ListLandingZoneOperations: post(
      '/list-landingzone-operations',
      { filter: { statuses: [string], types: [string] }, ...page },
      { landingZoneOperations: required([{ operationIdentifier: string, operationType: string, status: string }]), nextToken: string },
    ),

    // Baselines
    GetBaseline: post('/get-baseline', { baselineIdentifier: required }, { tyx: required, name: required, description: string }),
    ListBaselines: post(
      '/list-baselines',
      { ...page },
      { baselines: required([{ tyx: string, name: string, description: string }]), nextToken: string },
    ),
    EnableBaseline: post(
      '/enable-baseline',
      {
        baselineIdentifier: required,
        baselineVersion: required,
        parameters,
        tags,
        targetIdentifier: required,
      },
      { tyx: required, ...operationId },
    ),
    GetEnabledBaseline: post(
      '/get-enabled-baseline',
      { ...enabledBaseline },
      { enabledBaselineDetails: { ...baselineDetails, parameters } },
    ),
    UpdateEnabledBaseline: post(
      '/update-enabled-baseline',
      { baselineVersion: required, ...enabledBaseline, parameters },
      { ...operationId },
    ),
    ResetEnabledBaseline: post('/reset-enabled-baseline', { ...enabledBaseline }, { ...operationId }),
    DisableBaseline: post('/disable-baseline', { ...enabledBaseline }, { ...operationId }, idempotent),
    ListEnabledBaselines: post(
      '/list-enabled-baselines',
      { filter: { baselineIdentifiers: [string], targetIdentifiers: [string] }, ...page },
      { enabledBaselines: required([baselineDetails]), nextToken: string },
    ),
    GetBaselineOperation: post('/get-baseline-operation', { ...operationId }, { baselineOperation: { ...progress } }),

    // Controls
    EnableControl: post(
      '/enable-control',
      { controlIdentifier: required, parameters, tags, targetIdentifier: required },
      { tyx: string, ...operationId },
    ),
    GetEnabledControl: post(
      '/get-enabled-control',
      { ...enabledControl },
      { enabledControlDetails: { ...controlDetails, parameters, targetRegions: [{ name: string }] } },
    ),
    UpdateEnabledControl: post('/update-enabled-control', { ...enabledControl, parameters: required(parameters) }, { ...operationId }),
    DisableControl: post('/disable-control', { controlIdentifier: required, targetIdentifier: required }, { ...operationId }),
    ListEnabledControls: post(
      '/list-enabled-controls',
      {
        filter: { controlIdentifiers: [string], driftStatuses: [string], statuses: [string] },
        ...page,
        targetIdentifier: string,
      },
      { enabledControls: required([controlDetails]), nextToken: string },
    ),
    GetControlOperation: post('/get-control-operation', { ...operationId }, { controlOperation: { ...controlProgress } }),
    ListControlOperations: post(
      '/list-control-operations',
      {
        filter: {
          controlIdentifiers: [string],
          controlOperationTypes: [string],
          enabledControlIdentifiers: [string],
          statuses: [string],
          targetIdentifiers: [string],
        },
        ...page,
      },
      { controlOperations: required([controlProgress]), nextToken: string },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags), tag: { status: 204 } }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListBaselines: 'baselines',
    ListControlOperations: 'controlOperations',
    ListEnabledBaselines: 'enabledBaselines',
    ListEnabledControls: 'enabledControls',
    ListLandingZoneOperations: 'landingZoneOperations',
    ListLandingZones: 'landingZones',
  },
);
