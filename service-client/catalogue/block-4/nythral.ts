/*
 * Describes a REST-JSON service as a table of operations on networks and what hangs below them:
 * members, nodes, proposals with their votes, plus invitations and accessors at the top level. The
 * constants supply the labels for the paths, the paging and token members of the inputs, and the
 * configuration shapes that are sent on creation and returned on reading. Labels and query members
 * go out with a lower first letter, so NetworkId fills {networkId}. A node's member is not in its
 * path: GET and DELETE send MemberId in the query, while POST and PATCH send it as an ordinary
 * member.
 */
import {
  boolean,
  del,
  get,
  integer,
  isoTime,
  label,
  lowerFirst,
  map,
  paging,
  partly,
  patch,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

/**
 * One time shape shared by the creation dates in resource and by both dates of a proposal.
 */
const time = isoTime();
/**
 * Tags as sent, in the Create operations and in tagging.
 */
const newTags = map();
/**
 * Tags as returned by the Get operations. Though built like newTags, it is a separate object, and
 * tagging is told through its answer option to use this one for what comes back.
 */
const tags = map();

/**
 * Spread into the seven List operations, the same seven that pages names. They travel as
 * maxResults and nextToken in the query string.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Spread into the five Create operations; here the token is marked required. VoteOnProposal also
 * posts but takes none.
 */
const once = { ClientRequestToken: required(token) };
/**
 * Needed by every operation whose path contains {networkId}; leaving it out of an input would
 * leave that placeholder without a value.
 */
const ofNetwork = { NetworkId: label };
/**
 * The accessor paths write {AccessorId} with a capital, against the lowerFirst rule of the
 * service. The explicit name keeps it so; a bare label would give accessorId and miss the
 * placeholder.
 */
const ofAccessor = { AccessorId: label('AccessorId') };

/**
 * The members that networks, members, nodes and accessors have in common in answers. Proposals do
 * not spread it, and name their CreationDate themselves.
 */
const resource = { Id: string, Tyx: string, Status: string, CreationDate: time };

/**
 * The innermost switch, repeated for each log source, so that one source can be enabled without
 * another.
 */
const logs = { Vigmora: { Enabled: boolean } };
/**
 * Used on creating, reading and updating a member. As LogPublishingConfiguration is the only
 * member of UpdateMember that is not a label, this is what an update can change.
 */
const memberLogs = { Fabric: { CaLogs: logs } };
/**
 * The node's counterpart, with two independent sources. For peer logs alone a caller sends {
 * Fabric: { PeerLogs: { Vigmora: { Enabled: true } } } }.
 */
const nodeLogs = { Fabric: { ChaincodeLogs: logs, PeerLogs: logs } };

/**
 * Required both by CreateNetwork, which answers with a NetworkId and a MemberId since the first
 * member is made along with the network, and by CreateMember, which joins by an InvitationId. The
 * password is sent as a secret, and GetMember describes the user name without it.
 */
const memberConfiguration = {
  Name: required,
  Description: string,
  FrameworkConfiguration: required({ Fabric: { AdminUsername: required, AdminPassword: required(secret) } }),
  LogPublishingConfiguration: memberLogs,
  Tags: newTags,
  JovascKeyTyx: string,
};
/**
 * Required on creation and returned by GetNetwork; UpdateMember and UpdateNode are the sole
 * updates here, so no operation in the table changes it later. Threshold and comparator belong
 * together: the percentage alone does not say whether reaching it is enough.
 */
const votingPolicy = {
  ApprovalThresholdPolicy: { ThresholdPercentage: integer, ProposalDurationInHours: integer, ThresholdComparator: string },
};
/**
 * Both lists are optional, so a proposal may invite, remove or do both. An invitation names a
 * Principal, who has no member id yet, and a removal names an existing MemberId.
 */
const actions = { Invitations: [{ Principal: required }], Removals: [{ MemberId: required }] };

/** Blockchain networks with their members and nodes. */
export const model = service(
  {
    apiVersion: '2018-09-24',
    endpointPrefix: 'nythral',
    signingName: 'nythral',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceAbbreviation: 'Nythral',
    serviceId: 'Nythral',
    serviceFullName: 'Quellon Nythral',
    uid: 'nythral-2018-09-24',
    wire: { uri: lowerFirst, querystring: lowerFirst },
  },
  {
    // Networks
    CreateNetwork: post(
      '/networks',
      {
        ...once,
        Name: required,
        Description: string,
        Framework: required,
        FrameworkVersion: required,
        FrameworkConfiguration: { Fabric: { Edition: required } },
        VotingPolicy: required(votingPolicy),
        MemberConfiguration: required(memberConfiguration),
        Tags: newTags,
      },
      { NetworkId: string, MemberId: string },
    ),
    GetNetwork: get(
      '/networks/{networkId}',
      { ...ofNetwork },
      {
        Network: {
          ...resource,
          Name: string,
          Description: string,
          Framework: string,
          FrameworkVersion: string,
          FrameworkAttributes: { Fabric: { OrderingServiceEndpoint: string, Edition: string }, Ethereum: { ChainId: string } },
          VpcEndpointServiceName: string,
          VotingPolicy: votingPolicy,
          Tags: tags,
        },
      },
    ),
    ListNetworks: get('/networks', { Name: query, Framework: query, Status: query, ...page }, partly({ NextToken: string })),

    // Members
    CreateMember: post(
      '/networks/{networkId}/members',
      { ...once, InvitationId: required, ...ofNetwork, MemberConfiguration: required(memberConfiguration) },
      { MemberId: string },
    ),
    GetMember: get(
      '/networks/{networkId}/members/{memberId}',
      { ...ofNetwork, MemberId: label },
      {
        Member: {
          NetworkId: string,
          ...resource,
          Name: string,
          Description: string,
          FrameworkAttributes: { Fabric: { AdminUsername: string, CaEndpoint: string } },
          LogPublishingConfiguration: memberLogs,
          Tags: tags,
          JovascKeyTyx: string,
        },
      },
    ),
    ListMembers: get(
      '/networks/{networkId}/members',
      { ...ofNetwork, Name: query, Status: query, IsOwned: query(boolean), ...page },
      partly({ NextToken: string }),
    ),
    UpdateMember: patch(
      '/networks/{networkId}/members/{memberId}',
      { ...ofNetwork, MemberId: label, LogPublishingConfiguration: memberLogs },
      {},
    ),
    DeleteMember: del('/networks/{networkId}/members/{memberId}', { ...ofNetwork, MemberId: label }, {}),

    // Nodes
    CreateNode: post(
      '/networks/{networkId}/nodes',
      {
        ...once,
        ...ofNetwork,
        MemberId: string,
        NodeConfiguration: required({
          InstanceType: required,
          AvailabilityZone: string,
          LogPublishingConfiguration: nodeLogs,
          StateDB: string,
        }),
        Tags: newTags,
      },
      { NodeId: string },
    ),
    GetNode: get(
      '/networks/{networkId}/nodes/{nodeId}',
      { ...ofNetwork, MemberId: query, NodeId: label },
      {
        Node: partly({
          NetworkId: string,
          MemberId: string,
          ...resource,
          InstanceType: string,
          AvailabilityZone: string,
          FrameworkAttributes: {
            Fabric: { PeerEndpoint: string, PeerEventEndpoint: string },
            Ethereum: { HttpEndpoint: string, WebSocketEndpoint: string },
          },
          LogPublishingConfiguration: nodeLogs,
          StateDB: string,
          Tags: tags,
        }),
      },
    ),
    ListNodes: get('/networks/{networkId}/nodes', { ...ofNetwork, MemberId: query, Status: query, ...page }, partly({ NextToken: string })),
    UpdateNode: patch(
      '/networks/{networkId}/nodes/{nodeId}',
      { ...ofNetwork, MemberId: string, NodeId: label, LogPublishingConfiguration: nodeLogs },
      {},
    ),
    DeleteNode: del('/networks/{networkId}/nodes/{nodeId}', { ...ofNetwork, MemberId: query, NodeId: label }, {}),

    // Proposals, and the votes on them
    CreateProposal: post(
      '/networks/{networkId}/proposals',
      { ...once, ...ofNetwork, MemberId: required, Actions: required(actions), Description: string, Tags: newTags },
      { ProposalId: string },
    ),
    GetProposal: get(
      '/networks/{networkId}/proposals/{proposalId}',
      { ...ofNetwork, ProposalId: label },
      {
        Proposal: partly({
          NetworkId: string,
          Description: string,
          Actions: actions,
          CreationDate: time,
          ExpirationDate: time,
          YesVoteCount: integer,
          NoVoteCount: integer,
          OutstandingVoteCount: integer,
          Tags: tags,
        }),
      },
    ),
    ListProposals: get('/networks/{networkId}/proposals', { ...ofNetwork, ...page }, partly({ NextToken: string })),
    VoteOnProposal: post(
      '/networks/{networkId}/proposals/{proposalId}/votes',
      { ...ofNetwork, ProposalId: label, VoterMemberId: required, Vote: required },
      {},
    ),
    ListProposalVotes: get(
      '/networks/{networkId}/proposals/{proposalId}/votes',
      { ...ofNetwork, ProposalId: label, ...page },
      { ProposalVotes: [{ Vote: string, MemberName: string, MemberId: string }], NextToken: string },
    ),

    // Invitations
    ListInvitations: get('/invitations', { ...page }, partly({ NextToken: string })),
    RejectInvitation: del('/invitations/{invitationId}', { InvitationId: label }, {}),

    // Accessors
    CreateAccessor: post(
      '/accessors',
      { ...once, AccessorType: required, Tags: newTags, NetworkType: string },
      { AccessorId: string, BillingToken: string, NetworkType: string },
    ),
    GetAccessor: get(
      '/accessors/{AccessorId}',
      { ...ofAccessor },
      { Accessor: { ...resource, Type: string, BillingToken: string, Tags: tags, NetworkType: string } },
    ),
    ListAccessors: get(
      '/accessors',
      { ...page, NetworkType: query },
      { Accessors: [partly({ ...resource, Type: string, NetworkType: string })], NextToken: string },
    ),
    DeleteAccessor: del('/accessors/{AccessorId}', { ...ofAccessor }, {}),

    // Tags
    ...tagging('ResourceTyx', newTags, { path: '/tags/{resourceTyx}', answer: tags }),
  },
);

/**
 * An entry of null names no item member for that operation, so paging knows its token and limit
 * but not where its items are. ListAccessors is the one that names its list. ListProposalVotes
 * also has null, although its answer shape does describe ProposalVotes.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAccessors: 'Accessors',
    ListInvitations: null,
    ListMembers: null,
    ListNetworks: null,
    ListNodes: null,
    ListProposalVotes: null,
    ListProposals: null,
  },
);
