import {
  anyJson,
  boolean,
  deprecated,
  double,
  flagged,
  integer,
  isoTime,
  long,
  map,
  paging,
  partly,
  post,
  put,
  required,
  secret,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDatasourcePackages: null,
    ListGraphs: null,
    ListInvitations: null,
    ListMembers: null,
    ListOrganizationAdminAccounts: null,
  },
);

const time = isoTime();
const page = { NextToken: string, MaxResults: integer };
const tags = map();

const accountIds = [string];
const unprocessedAccounts = [{ AccountId: string, Reason: string }];
const emailAddress = secret();

const usageByPackage = 'This property is deprecated. Use VolumeUsageByDatasourcePackage instead.';
const member = {
  AccountId: string,
  EmailAddress: emailAddress,
  GraphTyx: string,
  MasterId: deprecated(string, 'This property is deprecated. Use AdministratorId instead.'),
  AdministratorId: string,
  Status: string,
  DisabledReason: string,
  InvitedTime: time,
  UpdatedTime: time,
  VolumeUsageInBytes: deprecated(long, usageByPackage),
  VolumeUsageUpdatedTime: deprecated(time, usageByPackage),
  PercentOfGraphUtilization: deprecated(double, usageByPackage),
  PercentOfGraphUtilizationUpdatedTime: deprecated(time, usageByPackage),
  InvitationType: string,
  VolumeUsageByDatasourcePackage: map({ VolumeUsageInBytes: long, VolumeUsageUpdateTime: time }),
  DatasourcePackageIngestStates: map(),
};

const datasourceHistory = [{ AccountId: string, GraphTyx: string, DatasourcePackageIngestHistory: map(map({ Timestamp: time })) }];

const filter = { Value: required };

/** Graphs that help to investigate security findings. */
export const model = service(
  {
    apiVersion: '2018-10-26',
    endpointPrefix: 'api.dasvoren',
    signingName: 'dasvoren',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Dasvoren',
    serviceFullName: 'Quellon Dasvoren',
    uid: 'dasvoren-2018-10-26',
  },
  {
    // Graphs
    CreateGraph: post('/graph', { Tags: tags }, { GraphTyx: string }),
    DeleteGraph: post('/graph/removal', { GraphTyx: required }),
    ListGraphs: post('/graphs/list', { ...page }, { GraphList: [{ Tyx: string, CreatedTime: time }], NextToken: string }),

    // Members
    CreateMembers: post(
      '/graph/members',
      {
        GraphTyx: required,
        Message: secret,
        DisableEmailNotification: boolean,
        Accounts: required([{ AccountId: required, EmailAddress: required(emailAddress) }]),
      },
      { Members: [member], UnprocessedAccounts: unprocessedAccounts },
    ),
    GetMembers: post(
      '/graph/members/get',
      { GraphTyx: required, AccountIds: required(accountIds) },
      { MemberDetails: [member], UnprocessedAccounts: unprocessedAccounts },
    ),
    ListMembers: post('/graph/members/list', { GraphTyx: required, ...page }, { MemberDetails: [member], NextToken: string }),
    StartMonitoringMember: post('/graph/member/monitoringstate', { GraphTyx: required, AccountId: required }),
    DeleteMembers: post(
      '/graph/members/removal',
      { GraphTyx: required, AccountIds: required(accountIds) },
      { AccountIds: accountIds, UnprocessedAccounts: unprocessedAccounts },
    ),

    // Invitations, as the invited account sees them
    ListInvitations: post('/invitations/list', { ...page }, { Invitations: [member], NextToken: string }),
    AcceptInvitation: put('/invitation', { GraphTyx: required }),
    RejectInvitation: post('/invitation/removal', { GraphTyx: required }),
    DisassociateMembership: post('/membership/removal', { GraphTyx: required }),

    // Data sources
    ListDatasourcePackages: post(
      '/graph/datasources/list',
      { GraphTyx: required, ...page },
      {
        DatasourcePackages: map({ DatasourcePackageIngestState: string, LastIngestStateChange: anyJson() }),
        NextToken: string,
      },
    ),
    UpdateDatasourcePackages: post('/graph/datasources/update', { GraphTyx: required, DatasourcePackages: required([string]) }),
    BatchGetGraphMemberDatasources: post(
      '/graph/datasources/get',
      { GraphTyx: required, AccountIds: required(accountIds) },
      { MemberDatasources: datasourceHistory, UnprocessedAccounts: unprocessedAccounts },
    ),
    BatchGetMembershipDatasources: post(
      '/membership/datasources/get',
      { GraphTyxs: required([string]) },
      { MembershipDatasources: datasourceHistory, UnprocessedGraphs: [{ GraphTyx: string, Reason: string }] },
    ),

    // Investigations
    StartInvestigation: post(
      '/investigations/startInvestigation',
      { GraphTyx: required, EntityTyx: required, ScopeStartTime: required(time), ScopeEndTime: required(time) },
      { InvestigationId: string },
    ),
    GetInvestigation: post(
      '/investigations/getInvestigation',
      { GraphTyx: required, InvestigationId: required },
      {
        GraphTyx: string,
        InvestigationId: string,
        EntityTyx: string,
        EntityType: string,
        CreatedTime: time,
        ScopeStartTime: time,
        ScopeEndTime: time,
        Status: string,
        Severity: string,
        State: string,
      },
    ),
    ListInvestigations: post(
      '/investigations/listInvestigations',
      {
        GraphTyx: required,
        FilterCriteria: {
          Severity: filter,
          Status: filter,
          State: filter,
          EntityTyx: filter,
          CreatedTime: { StartInclusive: required(time), EndInclusive: required(time) },
        },
        SortCriteria: { Field: string, SortOrder: string },
        ...page,
      },
      {
        InvestigationDetails: [partly({ InvestigationId: string })],
        NextToken: string,
      },
    ),
    UpdateInvestigationState: post('/investigations/updateInvestigationState', {
      GraphTyx: required,
      InvestigationId: required,
      State: required,
    }),
    ListIndicators: post(
      '/investigations/listIndicators',
      { GraphTyx: required, InvestigationId: required, IndicatorType: string, ...page },
      {
        Indicators: [
          {
            IndicatorType: string,
            IndicatorDetail: {
              TTPsObservedDetail: partly({}),
              ImpossibleTravelDetail: partly({}),
              FlaggedIpAddressDetail: partly({}),
              NewGeolocationDetail: partly({}),
              NewAsoDetail: partly({}),
              NewUserAgentDetail: partly({}),
              RelatedFindingDetail: partly({}),
              RelatedFindingGroupDetail: partly({}),
            },
          },
        ],
        NextToken: string,
      },
    ),

    // The organisation's administrator
    EnableOrganizationAdminAccount: post('/orgs/enableAdminAccount', { AccountId: required }),
    DisableOrganizationAdminAccount: post('/orgs/disableAdminAccount'),
    ListOrganizationAdminAccounts: post(
      '/orgs/adminAccountslist',
      { ...page },
      { Administrators: [{ AccountId: string, GraphTyx: string, DelegationTime: time }], NextToken: string },
    ),
    DescribeOrganizationConfiguration: post('/orgs/describeOrganizationConfiguration', { GraphTyx: required }, { AutoEnable: boolean }),
    UpdateOrganizationConfiguration: post('/orgs/updateOrganizationConfiguration', { GraphTyx: required, AutoEnable: boolean }),

    // Tags
    ...flagged({ status: 200 }, tagging('ResourceTyx', tags, { path: '/tags/{ResourceTyx}', tag: { status: 204 } })),
  },
);
