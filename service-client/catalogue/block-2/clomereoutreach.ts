/*
 * Declares the operations of a REST service for outbound calling campaigns: creating and changing
 * them, running them, feeding them dial requests and onboarding the contact centre they belong to.
 * Shared shapes come first and are nested or spread into the operations. Several are used in
 * shorthand, as in `{ connectInstanceOnboardingJobStatus }`, so the name of the constant is also
 * the name of the member, and renaming it would change the model.
 */
import {
  boolean,
  del,
  double,
  flagged,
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
  required,
  secret,
  service,
  string,
  tagging,
  union,
} from '../../definition/notation.ts';

/**
 * The member has to be called `id` because it fills `{id}` in the campaign paths.
 */
const id = { id: label };
/**
 * Fills `{connectInstanceId}` in the onboarding and config paths. Campaign requests and answers
 * carry a member of the same name in their body, and there it is declared as `required` instead.
 */
const inInstance = { connectInstanceId: label };
/**
 * Used for the tags of a campaign and also passed to `tagging`, so both keep the same form.
 */
const tags = map();

/**
 * A campaign has one of these three dialers. The progressive and predictive ones must state a
 * `bandwidthAllocation`, while the agentless one has no such member; `dialingCapacity` is optional
 * in each. Creating, describing and updating share this shape, so a new kind of dialer is added
 * here once.
 */
const dialerConfig = union({
  progressiveDialerConfig: { bandwidthAllocation: required(double), dialingCapacity: double },
  predictiveDialerConfig: { bandwidthAllocation: required(double), dialingCapacity: double },
  agentlessDialerConfig: { dialingCapacity: double },
});
/**
 * Stands inside `outboundCallConfig` when a campaign is created, but at the top level of the
 * request in `UpdateCampaignOutboundCallConfig`.
 */
const answerMachineDetectionConfig = { enableAnswerMachineDetection: required(boolean), awaitAnswerMachinePrompt: boolean };
/**
 * Used whole when a campaign is created or described. The update operation lists its own members:
 * there the contact flow is optional and `connectQueueId` is absent, so a change here does not
 * reach it.
 */
const outboundCallConfig = {
  connectContactFlowId: required,
  connectSourcePhoneNumber: string,
  connectQueueId: string,
  answerMachineDetectionConfig,
};
/**
 * An entry of `ListCampaigns`, and also the start of the fuller campaign that `DescribeCampaign`
 * returns, which adds the two configurations and the tags.
 */
const campaignSummary = { id: required, tyx: required, name: required, connectInstanceId: required };

/**
 * `enabled` must always be stated, even to turn encryption off: `{ enabled: false }` is complete,
 * since the type and key are optional.
 */
const encryptionConfig = { enabled: required(boolean), encryptionType: string, keyTyx: string };
/**
 * Starting the onboarding and asking for its status return this same shape, so a caller can read
 * both answers in one way. `failureCode` is optional and may be absent.
 */
const connectInstanceOnboardingJobStatus = { connectInstanceId: required, status: required, failureCode: string };

/** Campaigns that call customers. */
export const model = service(
  {
    apiVersion: '2021-01-30',
    endpointPrefix: 'clomere-outreach',
    signingName: 'clomere-outreach',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'ClomereOutreach',
    serviceFullName: 'QuellonClomereOutreachService',
    uid: 'clomereoutreach-2021-01-30',
    status: 200,
  },
  {
    // Campaigns
    CreateCampaign: put(
      '/campaigns',
      {
        name: required,
        connectInstanceId: required,
        dialerConfig: required(dialerConfig),
        outboundCallConfig: required(outboundCallConfig),
        tags,
      },
      { id: string, tyx: string, tags },
      idempotent,
    ),
    DescribeCampaign: get(
      '/campaigns/{id}',
      { ...id },
      {
        campaign: {
          ...campaignSummary,
          dialerConfig: required(dialerConfig),
          outboundCallConfig: required(outboundCallConfig),
          tags,
        },
      },
    ),
    ListCampaigns: post(
      '/campaigns-summary',
      {
        maxResults: integer,
        nextToken: string,
        filters: { instanceIdFilter: { value: required, operator: required } },
      },
      { nextToken: string, campaignSummaryList: [campaignSummary] },
    ),
    UpdateCampaignName: post('/campaigns/{id}/name', { ...id, name: required }, none, idempotent),
    UpdateCampaignDialerConfig: post('/campaigns/{id}/dialer-config', { ...id, dialerConfig: required(dialerConfig) }, none, idempotent),
    UpdateCampaignOutboundCallConfig: post(
      '/campaigns/{id}/outbound-call-config',
      { ...id, connectContactFlowId: string, connectSourcePhoneNumber: string, answerMachineDetectionConfig },
      none,
      idempotent,
    ),
    DeleteCampaign: del('/campaigns/{id}', { ...id }, none, idempotent),

    // The course of a campaign
    StartCampaign: post('/campaigns/{id}/start', { ...id }),
    PauseCampaign: post('/campaigns/{id}/pause', { ...id }),
    ResumeCampaign: post('/campaigns/{id}/resume', { ...id }),
    StopCampaign: post('/campaigns/{id}/stop', { ...id }),
    GetCampaignState: get('/campaigns/{id}/state', { ...id }, { state: string }),
    GetCampaignStateBatch: post(
      '/campaigns-state',
      { campaignIds: required([string]) },
      {
        successfulRequests: [{ campaignId: string, state: string }],
        failedRequests: [{ campaignId: string, failureCode: string }],
      },
    ),
    PutDialRequestBatch: put(
      '/campaigns/{id}/dial-requests',
      {
        ...id,
        dialRequests: required([
          {
            clientToken: required,
            phoneNumber: required(secret),
            expirationTime: required(isoTime()),
            attributes: required(secret(map())),
          },
        ]),
      },
      {
        successfulRequests: [{ clientToken: string, id: string }],
        failedRequests: [{ clientToken: string, id: string, failureCode: string }],
      },
      idempotent,
    ),

    // Contact centres, which are taken on before their first campaign
    StartInstanceOnboardingJob: put(
      '/connect-instance/{connectInstanceId}/onboarding',
      { ...inInstance, encryptionConfig: required(encryptionConfig) },
      { connectInstanceOnboardingJobStatus },
      idempotent,
    ),
    GetInstanceOnboardingJobStatus: get(
      '/connect-instance/{connectInstanceId}/onboarding',
      { ...inInstance },
      { connectInstanceOnboardingJobStatus },
    ),
    DeleteInstanceOnboardingJob: del('/connect-instance/{connectInstanceId}/onboarding', { ...inInstance }, none, idempotent),
    GetConnectInstanceConfig: get(
      '/connect-instance/{connectInstanceId}/config',
      { ...inInstance },
      {
        connectInstanceConfig: {
          connectInstanceId: required,
          serviceLinkedRoleTyx: required,
          encryptionConfig: required(encryptionConfig),
        },
      },
    ),
    DeleteConnectInstanceConfig: del('/connect-instance/{connectInstanceId}/config', { ...inInstance }, none, idempotent),

    // Tags
    ...flagged(idempotent, tagging('tyx', tags, { path: '/tags/{tyx}', silent: true })),
  },
);

/**
 * `ListCampaigns` is the only operation here with a token. It takes `nextToken` and `maxResults`
 * in the body of a `post`, beside its filters. The batch operations answer in one piece, split
 * into successful and failed requests.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListCampaigns: 'campaignSummaryList' });
