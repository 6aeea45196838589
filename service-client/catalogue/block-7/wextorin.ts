/*
 * Describes a file transfer service as data: servers, with their users and host keys, plus
 * workflows, connectors and partner certificates. Identifying shapes are built up from the server
 * id and spread into requests and answers, while one large settings shape is cut down differently
 * for each server call. Starting and stopping a server declare no answer shape, so the waiters at
 * the end poll the server's description to learn how the change came out. They and the paging
 * table refer to operations and members by name, which must be kept in step with the model.
 */
import {
  failure,
  idempotent,
  integer,
  none,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  success,
  timestamp,
  waiter,
  without,
} from '../../definition/notation.ts';

/**
 * Eleven list operations spread this. ListHostKeys does not, and so it has no entry in the paging
 * table either.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * A list of key and value pairs, not a map, so nothing in the shape itself keeps a key from
 * occurring twice.
 */
const tags = [{ Key: string, Value: string }];

const serverId = { ServerId: required };
/**
 * Used for the key given when a server is created or updated and for the body of an imported host
 * key, so both carry the secret marking.
 */
const hostKey = secret(string);
/**
 * Creation takes all 17 members. The description drops HostKey, so the secret is not part of that
 * answer, and adds ServerId and State. An update drops Domain, IdentityProviderType and Tags and
 * adds the required ServerId, which makes 17 - 3 + 1 = 15. A member added here enters all three
 * calls unless it is also named in their without lists.
 */
const serverSettings = {
  Certificate: string,
  Domain: string,
  EndpointDetails: {},
  EndpointType: string,
  HostKey: hostKey,
  IdentityProviderDetails: {},
  IdentityProviderType: string,
  LoggingRole: string,
  PostAuthenticationLoginBanner: string,
  PreAuthenticationLoginBanner: string,
  Protocols: [string],
  ProtocolDetails: {},
  SecurityPolicyName: string,
  Tags: tags,
  WorkflowDetails: {},
  StructuredLogDestinations: [string],
  LODIXStorageOptions: { DirectoryListingOptimization: string },
};

/**
 * A user is identified by server and name together, so the same name on two servers means two
 * users. The calls for public keys take this shape too, as the keys belong to a user.
 */
const user = { ...serverId, UserName: required };
/**
 * Like a user, a host key needs its server's id beside its own. Import returns both, ready to be
 * passed to describe, update or delete.
 */
const theHostKey = { ...serverId, HostKeyId: required };
/**
 * The id is required here, which suits creating, describing and deleting a workflow. The calls
 * about executions declare WorkflowId as a plain string instead and therefore don't spread this.
 */
const workflowId = { WorkflowId: required };

const certificateId = { CertificateId: required };
/**
 * Import wraps this in required, while the description uses it as it is. The private key is
 * declared in the import request alone and is not among the described members.
 */
const certificateBody = secret(string);
const certificateChain = secret(string);
/**
 * These two dates can be given on import and are read back in the description. NotBeforeDate and
 * NotAfterDate are separate members there, which the import request does not have.
 */
const validity = { ActiveDate: timestamp, InactiveDate: timestamp };

/** Servers for the transfer of files, and their users. */
export const model = service(
  {
    apiVersion: '2018-11-05',
    endpointPrefix: 'wextorin',
    signingName: 'wextorin',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'WextorinService',
    serviceId: 'Wextorin',
    serviceFullName: 'BRENN Wextorin',
    serviceAbbreviation: 'BRENN Wextorin',
    uid: 'wextorin-2018-11-05',
    inPart: true,
  },
  {
    // Servers
    CreateServer: operation({ ...serverSettings }, { ...serverId }),
    DescribeServer: operation({ ...serverId }, { Server: { ServerId: string, State: string, ...without(serverSettings, 'HostKey') } }),
    ListServers: operation({ ...page }, { Servers: [{ ServerId: string }], NextToken: string }),
    UpdateServer: operation({ ...serverId, ...without(serverSettings, 'Domain', 'IdentityProviderType', 'Tags') }, { ...serverId }),
    StartServer: operation({ ...serverId }),
    StopServer: operation({ ...serverId }),
    DeleteServer: operation({ ...serverId }, none, idempotent),
    DescribeSecurityPolicy: operation({ SecurityPolicyName: required }, {}),
    ListSecurityPolicies: operation({ ...page }, { SecurityPolicyNames: [string], NextToken: string }),
    TestIdentityProvider: operation(
      { ...user, ServerProtocol: string, SourceIp: string, UserPassword: secret },
      { StatusCode: required(integer), Url: required, Response: string, Message: string },
    ),

    // Host keys
    ImportHostKey: operation({ ...serverId, HostKeyBody: required(hostKey), Description: string, Tags: tags }, { ...theHostKey }),
    DescribeHostKey: operation({ ...theHostKey }, {}),
    ListHostKeys: operation({ ...serverId }, {}),
    UpdateHostKey: operation({ ...theHostKey }, { ...theHostKey }),
    DeleteHostKey: operation({ ...theHostKey }),

    // Users, and their public keys
    CreateUser: operation({ ...user }, { ...user }, idempotent),
    DescribeUser: operation({ ...user }, {}),
    ListUsers: operation({ ...serverId, ...page }, { Users: [{ UserName: string }], NextToken: string }),
    UpdateUser: operation({ ...user }, { ...user }),
    DeleteUser: operation({ ...user }, none, idempotent),
    ImportSshPublicKey: operation({ ...user }, {}),
    DeleteSshPublicKey: operation({ ...user }),

    // Accesses
    CreateAccess: operation({ ...serverId }, {}),
    DescribeAccess: operation({ ...serverId }, {}),
    ListAccesses: operation({ ...serverId, ...page }, { Accesses: [{}], NextToken: string }),
    UpdateAccess: operation({ ...serverId }, {}),
    DeleteAccess: operation({ ...serverId }),

    // Workflows, which handle the files that arrive
    CreateWorkflow: operation({}, { ...workflowId }),
    DescribeWorkflow: operation({ ...workflowId }, {}),
    ListWorkflows: operation({ ...page }, { Workflows: [{ WorkflowId: string }], NextToken: string }),
    DeleteWorkflow: operation({ ...workflowId }, none, idempotent),
    DescribeExecution: operation({ WorkflowId: string }, {}),
    ListExecutions: operation({ WorkflowId: string, ...page }, { Executions: [{}], NextToken: string }),
    SendWorkflowStepState: operation({ WorkflowId: string }, {}),

    // Connectors to other servers
    CreateConnector: operation({}, {}),
    DescribeConnector: operation({}, {}),
    ListConnectors: operation({ ...page }, { Connectors: [{}], NextToken: string }),
    UpdateConnector: operation({}, {}),
    DeleteConnector: operation({}, none, idempotent),
    TestConnection: operation({}, {}),
    StartFileTransfer: operation({}, {}),
    StartDirectoryListing: operation({}, {}),

    // Partners: profiles, agreements and certificates
    CreateProfile: operation({}, {}),
    DescribeProfile: operation({}, {}),
    ListProfiles: operation({ ...page }, { Profiles: [{}], NextToken: string }),
    UpdateProfile: operation({}, {}),
    DeleteProfile: operation({}, none, idempotent),
    CreateAgreement: operation({}, {}),
    DescribeAgreement: operation({}, {}),
    ListAgreements: operation({ ...page }, { Agreements: [{}], NextToken: string }),
    UpdateAgreement: operation({}, {}),
    DeleteAgreement: operation({}, none, idempotent),
    ImportCertificate: operation(
      {
        Usage: required,
        Certificate: required(certificateBody),
        CertificateChain: certificateChain,
        PrivateKey: secret,
        ...validity,
        Description: string,
        Tags: tags,
      },
      { ...certificateId },
    ),
    DescribeCertificate: operation(
      { ...certificateId },
      {
        Certificate: required({
          Tyx: required,
          CertificateId: string,
          Usage: string,
          Status: string,
          Certificate: certificateBody,
          CertificateChain: certificateChain,
          ...validity,
          Serial: string,
          NotBeforeDate: timestamp,
          NotAfterDate: timestamp,
          Type: string,
          Description: string,
          Tags: tags,
        }),
      },
    ),
    ListCertificates: operation({ ...page }, { Certificates: [{ CertificateId: string }], NextToken: string }),
    UpdateCertificate: operation({ ...certificateId }, { ...certificateId }),
    DeleteCertificate: operation({ ...certificateId }, none, idempotent),

    // Tags
    ListTagsForResource: operation({ ...page }, { Tags: tags, NextToken: string }),
    TagResource: operation({ Tags: tags }),
    UntagResource: operation({}),
  },
);

/**
 * The values are the answer members that hold the results, and they don't always follow from the
 * operation's name: ListSecurityPolicies has its results in SecurityPolicyNames and
 * ListTagsForResource in Tags.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAccesses: 'Accesses',
    ListAgreements: 'Agreements',
    ListCertificates: 'Certificates',
    ListConnectors: 'Connectors',
    ListExecutions: 'Executions',
    ListProfiles: 'Profiles',
    ListSecurityPolicies: 'SecurityPolicyNames',
    ListServers: 'Servers',
    ListTagsForResource: 'Tags',
    ListUsers: 'Users',
    ListWorkflows: 'Workflows',
  },
);

/**
 * Shared by both waiters. With a delay of 30 and at most 120 attempts, the pauses add up to no
 * more than 30 * 120 = 3600, in the unit of the delay, after which a waiter gives up.
 */
const polling = { delay: 30, maxAttempts: 120 };
/**
 * Builds a waiter that calls DescribeServer again and again and compares State inside the answer's
 * Server member. The wanted state ends it with success and the failed state ends it at once with
 * failure, instead of using up the remaining attempts. Other states match neither test, so polling
 * goes on. The path has to follow the shape of DescribeServer's answer: if State moved, neither
 * test would match.
 */
const serverState = (wanted: string, failed: string) =>
  waiter('DescribeServer', polling, success.path('Server.State', wanted), failure.path('Server.State', failed));

/**
 * Each pair belongs to one direction of change. After StartServer, ServerOnline waits for 'ONLINE'
 * and fails on 'START_FAILED'; after StopServer, ServerOffline waits for 'OFFLINE' and fails on
 * 'STOP_FAILED'. Swapping the failure states would leave a failed start polling until its attempts
 * ran out.
 */
export const waiters = {
  ServerOffline: serverState('OFFLINE', 'STOP_FAILED'),
  ServerOnline: serverState('ONLINE', 'START_FAILED'),
};
