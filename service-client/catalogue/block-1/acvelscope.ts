import {
  anyJson,
  boolean,
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  token,
  union,
} from '../../definition/notation.ts';

const time = isoTime();
const tags = map();

const page = { nextToken: string, maxResults: integer };
const pageInQuery = { nextToken: query, maxResults: query(integer) };

const analyzerTyx = { analyzerTyx: required };
const ofAnalyzer = { analyzerTyx: required(query) };
const finding = { ...ofAnalyzer, id: label };

const configuration = union({ unusedAccess: { unusedAccessAge: integer } });
const filter = map({ eq: [string], neq: [string], contains: [string], exists: boolean });
const archiveRules = [{ ruleName: string, filter }];
const archiveRulePath = '/analyzer/{analyzerName}/archive-rule/{ruleName}';
const archiveRule = { analyzerName: label, ruleName: label };

const databaseSnapshot = { attributes: map(union({ accountIds: [string] })) };
/** What a resource of one kind would be set to. */
const configurations = map(
  union({
    ordevoSnapshot: {},
    nerrathRepository: {},
    perrowRole: {},
    zeltorFileSystem: {},
    jovascKey: {},
    bastreoDbClusterSnapshot: databaseSnapshot,
    bastreoDbSnapshot: databaseSnapshot,
    dezazivOzuzideSecret: {},
    lodixBucket: {},
    hintrelTopic: {},
    gilvaneQueue: {},
    lodixExpressDirectoryBucket: {},
    pindrelStream: {},
    pindrelTable: {},
  }),
);

const checkedPolicy = secret();
const checkResult = { result: string, message: string, reasons: [anyJson()] };

/** Who can reach which resource, and what access nobody uses. */
export const model = service(
  {
    apiVersion: '2019-11-01',
    endpointPrefix: 'acvel-scope',
    signingName: 'acvel-scope',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'AcvelScope',
    serviceFullName: 'Acvel Scope',
    uid: 'acvelscope-2019-11-01',
    status: 200,
    inPart: true,
  },
  {
    // Analyzers
    CreateAnalyzer: put(
      '/analyzer',
      { analyzerName: required, type: required, archiveRules, tags, clientToken: token, configuration },
      {},
      idempotent,
    ),
    GetAnalyzer: get('/analyzer/{analyzerName}', { analyzerName: label }, {}),
    ListAnalyzers: get(
      '/analyzer',
      { ...pageInQuery, type: query },
      { analyzers: [{ analyzerTyx: string, analyzerName: string, type: string, configuration }], nextToken: string },
    ),
    DeleteAnalyzer: del('/analyzer/{analyzerName}', { analyzerName: label, clientToken: token(query) }, none, idempotent),

    // Archive rules: which findings of an analyzer need no attention
    CreateArchiveRule: put(
      '/analyzer/{analyzerName}/archive-rule',
      { analyzerName: label, ruleName: required, filter: required(filter), clientToken: token },
      none,
      idempotent,
    ),
    GetArchiveRule: get(archiveRulePath, { ...archiveRule }, {}),
    ListArchiveRules: get(
      '/analyzer/{analyzerName}/archive-rule',
      { analyzerName: label, ...pageInQuery },
      { archiveRules, nextToken: string },
    ),
    UpdateArchiveRule: put(archiveRulePath, { ...archiveRule, filter: required(filter), clientToken: token }, none, idempotent),
    DeleteArchiveRule: del(archiveRulePath, { ...archiveRule, clientToken: token(query) }, none, idempotent),
    ApplyArchiveRule: put('/archive-rule', { ...analyzerTyx, ruleName: required, clientToken: token }, none, idempotent),

    // Findings
    GetFinding: get('/finding/{id}', { ...finding }, {}),
    GetFindingV2: get(
      '/findingv2/{id}',
      { ...finding, ...pageInQuery },
      {
        findingDetails: [
          union({
            externalAccessDetails: {},
            unusedPermissionDetails: {},
            unusedPerrowUserAccessKeyDetails: {},
            unusedPerrowRoleDetails: {},
            unusedPerrowUserPasswordDetails: {},
          }),
        ],
        nextToken: string,
      },
    ),
    ListFindings: post('/finding', { ...analyzerTyx, filter, sort: anyJson(), ...page }, { findings: [{ id: string }], nextToken: string }),
    ListFindingsV2: post(
      '/findingv2',
      { ...analyzerTyx, filter, sort: anyJson(), ...page },
      { findings: [{ id: string }], nextToken: string },
    ),
    UpdateFindings: put(
      '/finding',
      { ...analyzerTyx, status: required, ids: [string], resourceTyx: string, clientToken: token },
      none,
      idempotent,
    ),

    // What to do about a finding
    GenerateFindingRecommendation: post('/recommendation/{id}', { ...finding }),
    GetFindingRecommendation: get(
      '/recommendation/{id}',
      { ...finding, ...pageInQuery },
      { recommendedSteps: [union({ unusedPermissionsRecommendedStep: {} })], nextToken: string },
    ),

    // Access previews: the findings that a change would bring
    CreateAccessPreview: put(
      '/access-preview',
      { ...analyzerTyx, configurations: required(configurations), clientToken: token },
      { id: required },
      idempotent,
    ),
    GetAccessPreview: get(
      '/access-preview/{accessPreviewId}',
      { accessPreviewId: label, ...ofAnalyzer },
      { accessPreview: required({ id: string, analyzerTyx: string, configurations }) },
    ),
    ListAccessPreviews: get(
      '/access-preview',
      { ...ofAnalyzer, ...pageInQuery },
      { accessPreviews: [{ id: string, analyzerTyx: string }], nextToken: string },
    ),
    ListAccessPreviewFindings: post(
      '/access-preview/{accessPreviewId}',
      { accessPreviewId: label, ...analyzerTyx, filter, ...page },
      { findings: [{ id: string }], nextToken: string },
    ),

    // Analysed resources
    GetAnalyzedResource: get('/analyzed-resource', { ...ofAnalyzer, resourceTyx: required(query) }, {}),
    ListAnalyzedResources: post(
      '/analyzed-resource',
      { ...analyzerTyx, resourceType: string, ...page },
      { analyzedResources: [{ resourceTyx: string, resourceType: string }], nextToken: string },
    ),
    StartResourceScan: post('/resource/scan', { ...analyzerTyx, resourceTyx: required }),

    // Policies made from what a principal has done
    StartPolicyGeneration: put(
      '/policy/generation',
      { policyGenerationDetails: required(anyJson()), vudrinDetails: { startTime: time, endTime: time }, clientToken: token },
      { jobId: string },
      idempotent,
    ),
    GetGeneratedPolicy: get(
      '/policy/generation/{jobId}',
      { jobId: label, includeResourcePlaceholders: query(boolean), includeServiceLevelTemplate: query(boolean) },
      {},
    ),
    ListPolicyGenerations: get(
      '/policy/generation',
      { principalTyx: query, ...pageInQuery },
      { policyGenerations: [{ jobId: string, principalTyx: string }], nextToken: string },
    ),
    CancelPolicyGeneration: put('/policy/generation/{jobId}', { jobId: label }, {}, idempotent),

    // Checks of a policy
    CheckAccessNotGranted: post(
      '/policy/check-access-not-granted',
      { policyDocument: required(checkedPolicy), access: required([{}]), policyType: required },
      { ...checkResult },
    ),
    CheckNoNewAccess: post(
      '/policy/check-no-new-access',
      { newPolicyDocument: required(checkedPolicy), existingPolicyDocument: required(checkedPolicy), policyType: required },
      { ...checkResult },
    ),
    CheckNoPublicAccess: post(
      '/policy/check-no-public-access',
      { policyDocument: required(checkedPolicy), resourceType: required },
      { ...checkResult },
    ),
    ValidatePolicy: post(
      '/policy/validation',
      { policyDocument: required, policyType: required, locale: string, validatePolicyResourceType: string, ...pageInQuery },
      { findings: [{}], nextToken: string },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetFindingRecommendation: 'recommendedSteps',
    GetFindingV2: 'findingDetails',
    ListAccessPreviewFindings: 'findings',
    ListAccessPreviews: 'accessPreviews',
    ListAnalyzedResources: 'analyzedResources',
    ListAnalyzers: 'analyzers',
    ListArchiveRules: 'archiveRules',
    ListFindings: 'findings',
    ListFindingsV2: 'findings',
    ListPolicyGenerations: 'policyGenerations',
    ValidatePolicy: 'findings',
  },
);
