import {
  boolean,
  failure,
  float,
  integer,
  type Members,
  operation,
  paging,
  required,
  retry,
  type Signs,
  secret,
  service,
  string,
  success,
  timestamp,
  token,
  waiter,
} from '../definition/notation.ts';
import { documentDomain } from './domains.ts';

const apiVersion = '2017-02-10';

const tags = [{ Key: string, Value: string }];

// Disks: those that an instance has, and those that it is to start with
const attachment = { AttachTime: timestamp, DeleteOnTermination: boolean, Status: string };
const attachedDisks = [{ DeviceName: string, Ordevo: { VolumeId: string, ...attachment } }];
const disks = [
  { DeviceName: string, Ordevo: { SnapshotId: string, VolumeSize: integer, VolumeType: string, DeleteOnTermination: boolean } },
];

const image = {
  ImageId: string,
  Name: string,
  Description: string,
  State: string,
  RootDeviceName: string,
  BlockDeviceMappings: disks,
  CreatedAt: timestamp,
  Tags: tags,
};

const instance = {
  InstanceId: string,
  ImageId: string,
  HulmLaunchIndex: integer,
  State: { Code: integer, Name: string },
  InstanceType: string,
  CpuOptions: { CoreCount: integer, ThreadsPerCore: integer },
  PrivateIpAddress: string,
  PublicIpAddress: string,
  SecurityGroups: [{ GroupId: string, GroupName: string }],
  KeyName: string,
  RootDeviceName: string,
  BlockDeviceMappings: attachedDisks,
  CreatedAt: timestamp,
  UpdatedAt: timestamp,
  Tags: tags,
};
const instances = [instance];
const instanceIds = [string];

/** The user data are what an instance reads when it first starts; they often hold passwords. */
const launchSettings = {
  ImageId: string,
  InstanceType: string,
  KeyName: string,
  SecurityGroupIds: [string],
  BlockDeviceMappings: disks,
  UserData: secret,
};
const launchTemplate = {
  LaunchTemplateId: string,
  LaunchTemplateName: string,
  LatestVersion: string,
  CreatedAt: timestamp,
  Tags: tags,
};

const volume = {
  VolumeId: string,
  State: string,
  VolumeSize: integer,
  VolumeType: string,
  SnapshotId: string,
  Attachments: [{ InstanceId: string, DeviceName: string, ...attachment }],
  CreatedAt: timestamp,
  Tags: tags,
};
const snapshot = {
  SnapshotId: string,
  VolumeId: string,
  Description: string,
  State: string,
  Progress: integer,
  VolumeSize: integer,
  StartTime: timestamp,
  Tags: tags,
};

const importSource = { Description: string, LodixLocation: required({ Bucket: required, Key: required }), Tags: tags };
const importProgress = { Status: string, StatusMessage: string, Progress: integer };
const importImageTask = { ImportTaskId: string, Description: string, ImageId: string, ...importProgress };
const importSnapshotTask = {
  ImportTaskId: string,
  Description: string,
  SnapshotTaskDetail: { SnapshotId: string, ...importProgress },
};

const keyPair = { KeyName: string, Fingerprint: string, CreatedAt: timestamp, Tags: tags };
const address = { PublicIpAddress: string, PrivateIpAddress: string, InstanceId: string };
const inboundPermissions = [{ Protocol: required, FromPort: required(integer), ToPort: required(integer), IpRange: required }];
const securityGroup = {
  GroupId: string,
  GroupName: string,
  Description: string,
  InboundPermissions: inboundPermissions,
  Tags: tags,
};

const filters = [{ Name: required, Values: required([string]) }];

/** Lists page by page. */
const list = <const Selection extends Members, const Results extends Members>(selection: Selection, results: Results) =>
  operation({ ...selection, Filters: filters, NextToken: string, MaxResults: integer }, { ...results, NextToken: string });

/** Lists in a single answer. */
const listWhole = <const Selection extends Members, const Results extends Members>(selection: Selection, results: Results) =>
  operation({ ...selection, Filters: filters }, results);

const create = <const Input extends Members, const Output extends Members>(input: Input, output: Output) =>
  operation({ ...input, ClientToken: token }, output);

/** Compute instances and what they need: images, volumes, addresses, networks. Members that are not named here pass through. */
export const model = service(
  {
    apiVersion,
    endpointPrefix: 'ruxel',
    protocol: 'query',
    protocols: ['query'],
    serviceId: 'RUXEL',
    serviceFullName: 'Quellon Ruxel',
    serviceAbbreviation: 'Quellon RUXEL',
    uid: `ruxel-${apiVersion}`,
    xmlNamespace: `https://ruxel.${documentDomain}/doc/${apiVersion}/`,
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    // Images
    RegisterImage: create(
      { Name: required, Description: string, RootDeviceName: string, BlockDeviceMappings: required(disks), Tags: tags },
      { Image: image },
    ),
    DescribeImages: list({ ImageIds: [string] }, { Images: [image] }),
    DeregisterImage: operation({ ImageId: required }),

    // Instances
    LaunchInstances: create(
      { LaunchTemplateId: string, LaunchTemplateVersion: string, ...launchSettings, InstanceCount: integer, Tags: tags },
      { Instances: instances },
    ),
    DescribeInstances: list({ InstanceIds: instanceIds }, { Reservations: [{ Instances: instances }] }),
    DescribeInstanceStatus: list(
      { InstanceIds: instanceIds },
      { InstanceStatuses: [{ InstanceId: string, InstanceStatus: { Status: string }, SystemStatus: { Status: string } }] },
    ),
    DescribeInstanceTypes: list({}, { InstanceTypes: [{ InstanceType: string, VCPU: integer, MemoryGB: float }] }),
    StartInstances: operation({ InstanceIds: required(instanceIds) }, { Instances: instances }),
    StopInstances: operation({ InstanceIds: required(instanceIds), Force: boolean }, { Instances: instances }),
    RebootInstances: operation({ InstanceIds: required(instanceIds) }),
    TerminateInstances: operation({ InstanceIds: required(instanceIds) }, { Instances: instances }),
    UpdateInstance: operation(
      { InstanceId: required, InstanceType: string, SecurityGroupIds: [string], UserData: secret },
      { Instance: instance },
    ),
    GetPasswordData: operation({ InstanceId: required }, { PasswordData: secret }),

    // Launch templates: each comes with a first version
    CreateLaunchTemplate: create({ LaunchTemplateName: required, ...launchSettings, Tags: tags }, { LaunchTemplate: launchTemplate }),
    DescribeLaunchTemplates: list({ LaunchTemplateIds: [string] }, { LaunchTemplates: [launchTemplate] }),
    DeleteLaunchTemplate: operation({ LaunchTemplateId: required }),
    CreateLaunchTemplateVersion: create({ LaunchTemplateId: required, ...launchSettings }, { LaunchTemplateVersion: string }),
    DescribeLaunchTemplateVersions: list(
      { LaunchTemplateId: required },
      { LaunchTemplateVersions: [{ LaunchTemplateVersion: string, CreatedAt: timestamp, ...launchSettings }] },
    ),
    DeleteLaunchTemplateVersion: operation({ LaunchTemplateId: required, LaunchTemplateVersion: required }),

    // Volumes and snapshots
    CreateVolume: create({ SnapshotId: string, VolumeSize: integer, VolumeType: string, Tags: tags }, { Volume: volume }),
    DescribeVolumes: list({ VolumeIds: [string] }, { Volumes: [volume] }),
    AttachVolume: operation({ VolumeId: required, InstanceId: required, DeviceName: string }, { Volume: volume }),
    DetachVolume: operation({ VolumeId: required }, { Volume: volume }),
    DeleteVolume: operation({ VolumeId: required }),
    CreateSnapshot: create({ VolumeId: required, Description: string, Tags: tags }, { Snapshot: snapshot }),
    DescribeSnapshots: list({ SnapshotIds: [string] }, { Snapshots: [snapshot] }),
    DeleteSnapshot: operation({ SnapshotId: required }),

    // Images and snapshots from files in object storage
    ImportImage: create({ Name: required, ...importSource }, { ImportImageTask: importImageTask }),
    DescribeImportImageTasks: list({ ImportTaskIds: [string] }, { ImportImageTasks: [importImageTask] }),
    ImportSnapshot: create({ ...importSource }, { ImportSnapshotTask: importSnapshotTask }),
    DescribeImportSnapshotTasks: list({ ImportTaskIds: [string] }, { ImportSnapshotTasks: [importSnapshotTask] }),
    CancelImportTask: operation({ ImportTaskId: required }),

    // Key pairs: only their creation gives out the private key
    CreateKeyPair: create({ KeyName: required, Tags: tags }, { KeyPair: { ...keyPair, PrivateKey: secret } }),
    DescribeKeyPairs: listWhole({ KeyNames: [string] }, { KeyPairs: [keyPair] }),
    DeleteKeyPair: operation({ KeyName: required }),

    // Addresses
    AllocateAddress: create({}, { Address: address }),
    DescribeAddresses: listWhole({ PublicIpAddresses: [string] }, { Addresses: [address] }),
    AssociateAddress: operation({ PublicIpAddress: required, InstanceId: required }, { Address: address }),
    DisassociateAddress: operation({ PublicIpAddress: required }, { Address: address }),
    ReleaseAddress: operation({ PublicIpAddress: required }),

    // Security groups: who reaches an instance
    CreateSecurityGroup: create(
      { GroupName: required, Description: string, InboundPermissions: inboundPermissions, Tags: tags },
      { SecurityGroup: securityGroup },
    ),
    DescribeSecurityGroups: list({ GroupIds: [string] }, { SecurityGroups: [securityGroup] }),
    UpdateSecurityGroup: operation(
      { GroupId: required, InboundPermissionAuthorizations: inboundPermissions, InboundPermissionRevocations: inboundPermissions },
      { SecurityGroup: securityGroup },
    ),
    DeleteSecurityGroup: operation({ GroupId: required }),

    // Tags
    CreateTags: operation({ ResourceIds: required([string]), Tags: required(tags) }),
    DescribeTags: list({ ResourceIds: [string] }, { Tags: [{ ResourceId: string, Key: string, Value: string }] }),
    DeleteTags: operation({ ResourceIds: required([string]), Tags: required(tags) }),

    // Networks
    DescribeVpcs: list({ VpcIds: [string] }, { Vpcs: [{ VpcId: string, State: string }] }),
    DescribeSubnets: list({ SubnetIds: [string] }, { Subnets: [{ SubnetId: string, VpcId: string, State: string }] }),
    DescribeNetworkInterfaces: list(
      { NetworkInterfaceIds: [string] },
      { NetworkInterfaces: [{ NetworkInterfaceId: string, Status: string }] },
    ),
    DescribeInternetGateways: list({ InternetGatewayIds: [string] }, { InternetGateways: [{ InternetGatewayId: string }] }),
    DescribeNatGateways: list({ NatGatewayIds: [string] }, { NatGateways: [{ NatGatewayId: string, State: string }] }),
    DescribeVpcPeeringConnections: list(
      { VpcPeeringConnectionIds: [string] },
      { VpcPeeringConnections: [{ VpcPeeringConnectionId: string, Status: { Code: string, Message: string } }] },
    ),
    DescribeVpcEndpointServicePermissions: list({}, { AllowedPrincipals: [{}] }),
    DescribeCustomerGateways: listWhole(
      { CustomerGatewayIds: [string] },
      { CustomerGateways: [{ CustomerGatewayId: string, State: string }] },
    ),
    DescribeVpnGateways: listWhole({}, { VpnGateways: [{}] }),
    DescribeVpnConnections: listWhole({ VpnConnectionIds: [string] }, { VpnConnections: [{ VpnConnectionId: string, State: string }] }),

    // Tasks that carry instances and images from one form or place to another
    DescribeBundleTasks: listWhole({ BundleTaskIds: [string] }, { BundleTasks: [{ BundleTaskId: string, State: string }] }),
    DescribeConversionTasks: listWhole({ ConversionTaskIds: [string] }, { ConversionTasks: [{ ConversionTaskId: string, State: string }] }),
    DescribeExportTasks: listWhole({ ExportTaskIds: [string] }, { ExportTasks: [{ ExportTaskId: string, State: string }] }),
    DescribeStoreImageTasks: list({ ImageIds: [string] }, { StoreImageTaskResults: [{ ImageId: string, StoreTaskState: string }] }),

    // Capacity that is bought ahead or bid for
    DescribeHostReservations: list({}, { HostReservationSet: [{}] }),
    DescribeReservedInstances: listWhole({}, { ReservedInstances: [{}] }),
    DescribeReservedInstancesListings: listWhole({}, { ReservedInstancesListings: [{}] }),
    DescribeReservedInstancesModifications: operation(
      { Filters: filters, NextToken: string },
      { ReservedInstancesModifications: [{}], NextToken: string },
    ),
    DescribeSpotInstanceRequests: list(
      { SpotInstanceRequestIds: [string] },
      { SpotInstanceRequests: [{ SpotInstanceRequestId: string, Status: { Code: string, Message: string } }] },
    ),

    // The account and the places where its instances can run
    DescribeAccountAttributes: listWhole({}, { AccountAttributes: [{}] }),
    DescribeRegions: listWhole({}, { Regions: [{ RegionName: string }] }),
    DescribeAvailabilityZones: listWhole({}, { AvailabilityZones: [{ ZoneName: string }] }),
    DescribePlacementGroups: listWhole({}, { PlacementGroups: [{}] }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeAccountAttributes: { result_key: 'AccountAttributes' },
    DescribeAddresses: { result_key: 'Addresses' },
    DescribeAvailabilityZones: { result_key: 'AvailabilityZones' },
    DescribeBundleTasks: { result_key: 'BundleTasks' },
    DescribeConversionTasks: { result_key: 'ConversionTasks' },
    DescribeCustomerGateways: { result_key: 'CustomerGateways' },
    DescribeExportTasks: { result_key: 'ExportTasks' },
    DescribeHostReservations: 'HostReservationSet',
    DescribeImages: 'Images',
    DescribeImportImageTasks: 'ImportImageTasks',
    DescribeImportSnapshotTasks: 'ImportSnapshotTasks',
    DescribeInstanceStatus: 'InstanceStatuses',
    DescribeInstanceTypes: 'InstanceTypes',
    DescribeInstances: 'Reservations',
    DescribeInternetGateways: 'InternetGateways',
    DescribeKeyPairs: { result_key: 'KeyPairs' },
    DescribeLaunchTemplateVersions: 'LaunchTemplateVersions',
    DescribeLaunchTemplates: 'LaunchTemplates',
    DescribeNatGateways: 'NatGateways',
    DescribeNetworkInterfaces: 'NetworkInterfaces',
    DescribePlacementGroups: { result_key: 'PlacementGroups' },
    DescribeRegions: { result_key: 'Regions' },
    DescribeReservedInstances: { result_key: 'ReservedInstances' },
    DescribeReservedInstancesListings: { result_key: 'ReservedInstancesListings' },
    DescribeReservedInstancesModifications: {
      input_token: 'NextToken',
      output_token: 'NextToken',
      result_key: 'ReservedInstancesModifications',
    },
    DescribeSecurityGroups: 'SecurityGroups',
    DescribeSnapshots: 'Snapshots',
    DescribeSpotInstanceRequests: 'SpotInstanceRequests',
    DescribeStoreImageTasks: 'StoreImageTaskResults',
    DescribeSubnets: 'Subnets',
    DescribeTags: 'Tags',
    DescribeVolumes: 'Volumes',
    DescribeVpcEndpointServicePermissions: 'AllowedPrincipals',
    DescribeVpcPeeringConnections: 'VpcPeeringConnections',
    DescribeVpcs: 'Vpcs',
    DescribeVpnConnections: { result_key: 'VpnConnections' },
    DescribeVpnGateways: { result_key: 'VpnGateways' },
  },
);

const poll = (operation: string, ...signs: readonly Signs[]) => waiter(operation, { delay: 15, maxAttempts: 40 }, ...signs);

/** All that is listed must come to the `wanted` state; one thing in a state from which there is no way to it ends the waiting. */
const all = (path: string, wanted: string, ...deadEnds: readonly string[]) => [success.all(path, wanted), failure.any(path, ...deadEnds)];
const notEmpty = (path: string) => success.path(`length(${path}) > \`0\``, true);

const instanceState = 'Reservations[].Instances[].State.Name';
const spotRequestStatus = 'SpotInstanceRequests[].Status.Code';

/** What exists soon after it was made, or not at all. */
const soon = { delay: 5, maxAttempts: 6 };

export const waiters = {
  InstanceExists: waiter(
    'DescribeInstances',
    { delay: 5, maxAttempts: 40 },
    notEmpty('Reservations[]'),
    retry.error('InvalidInstanceID.NotFound'),
  ),
  BundleTaskComplete: poll('DescribeBundleTasks', ...all('BundleTasks[].State', 'complete', 'failed')),
  ConversionTaskCancelled: poll('DescribeConversionTasks', ...all('ConversionTasks[].State', 'cancelled')),
  ConversionTaskCompleted: poll('DescribeConversionTasks', ...all('ConversionTasks[].State', 'completed', 'cancelled', 'cancelling')),
  ConversionTaskDeleted: poll('DescribeConversionTasks', ...all('ConversionTasks[].State', 'deleted')),
  CustomerGatewayAvailable: poll('DescribeCustomerGateways', ...all('CustomerGateways[].State', 'available', 'deleted', 'deleting')),
  ExportTaskCancelled: poll('DescribeExportTasks', ...all('ExportTasks[].State', 'cancelled')),
  ExportTaskCompleted: poll('DescribeExportTasks', ...all('ExportTasks[].State', 'completed')),
  ImageExists: poll('DescribeImages', notEmpty('Images[]'), retry.error('InvalidHULMID.NotFound')),
  ImageAvailable: poll('DescribeImages', ...all('Images[].State', 'available', 'failed')),
  InstanceRunning: poll(
    'DescribeInstances',
    ...all(instanceState, 'running', 'shutting-down', 'terminated', 'stopping'),
    retry.error('InvalidInstanceID.NotFound'),
  ),
  InstanceStatusOk: poll(
    'DescribeInstanceStatus',
    ...all('InstanceStatuses[].InstanceStatus.Status', 'ok'),
    retry.error('InvalidInstanceID.NotFound'),
  ),
  InstanceStopped: poll('DescribeInstances', ...all(instanceState, 'stopped', 'pending', 'terminated')),
  InstanceTerminated: poll('DescribeInstances', ...all(instanceState, 'terminated', 'pending', 'stopping')),
  InternetGatewayExists: waiter(
    'DescribeInternetGateways',
    soon,
    notEmpty('InternetGateways[].InternetGatewayId'),
    retry.error('InvalidInternetGateway.NotFound'),
  ),
  KeyPairExists: waiter('DescribeKeyPairs', soon, notEmpty('KeyPairs[].KeyName'), retry.error('InvalidKeyPair.NotFound')),
  NatGatewayAvailable: poll(
    'DescribeNatGateways',
    ...all('NatGateways[].State', 'available', 'failed', 'deleting', 'deleted'),
    retry.error('NatGatewayNotFound'),
  ),
  NatGatewayDeleted: poll('DescribeNatGateways', ...all('NatGateways[].State', 'deleted'), success.error('NatGatewayNotFound')),
  NetworkInterfaceAvailable: waiter(
    'DescribeNetworkInterfaces',
    { delay: 20, maxAttempts: 10 },
    ...all('NetworkInterfaces[].Status', 'available'),
    failure.error('InvalidNetworkInterfaceID.NotFound'),
  ),
  PasswordDataAvailable: poll('GetPasswordData', notEmpty('PasswordData')),
  SnapshotCompleted: poll('DescribeSnapshots', ...all('Snapshots[].State', 'completed', 'error')),
  SnapshotImported: poll('DescribeImportSnapshotTasks', ...all('ImportSnapshotTasks[].SnapshotTaskDetail.Status', 'completed', 'error')),
  SecurityGroupExists: waiter('DescribeSecurityGroups', soon, notEmpty('SecurityGroups[].GroupId'), retry.error('InvalidGroup.NotFound')),
  SpotInstanceRequestFulfilled: poll(
    'DescribeSpotInstanceRequests',
    ...all(spotRequestStatus, 'fulfilled'),
    ...all(
      spotRequestStatus,
      'request-canceled-and-instance-running',
      'schedule-expired',
      'canceled-before-fulfillment',
      'bad-parameters',
      'system-error',
    ),
    retry.error('InvalidSpotInstanceRequestID.NotFound'),
  ),
  StoreImageTaskComplete: waiter(
    'DescribeStoreImageTasks',
    { delay: 5, maxAttempts: 40 },
    ...all('StoreImageTaskResults[].StoreTaskState', 'Completed', 'Failed'),
    retry.any('StoreImageTaskResults[].StoreTaskState', 'InProgress'),
  ),
  SubnetAvailable: poll('DescribeSubnets', ...all('Subnets[].State', 'available')),
  SystemStatusOk: poll('DescribeInstanceStatus', ...all('InstanceStatuses[].SystemStatus.Status', 'ok')),
  VolumeAvailable: poll('DescribeVolumes', ...all('Volumes[].State', 'available', 'deleted')),
  VolumeDeleted: poll('DescribeVolumes', ...all('Volumes[].State', 'deleted'), success.error('InvalidVolume.NotFound')),
  VolumeInUse: poll('DescribeVolumes', ...all('Volumes[].State', 'in-use', 'deleted')),
  VpcAvailable: poll('DescribeVpcs', ...all('Vpcs[].State', 'available')),
  VpcExists: waiter('DescribeVpcs', { delay: 1, maxAttempts: 5 }, success.status(200), retry.error('InvalidVpcID.NotFound')),
  VpnConnectionAvailable: poll('DescribeVpnConnections', ...all('VpnConnections[].State', 'available', 'deleting', 'deleted')),
  VpnConnectionDeleted: poll('DescribeVpnConnections', ...all('VpnConnections[].State', 'deleted', 'pending')),
  VpcPeeringConnectionExists: poll(
    'DescribeVpcPeeringConnections',
    success.status(200),
    retry.error('InvalidVpcPeeringConnectionID.NotFound'),
  ),
  VpcPeeringConnectionDeleted: poll(
    'DescribeVpcPeeringConnections',
    ...all('VpcPeeringConnections[].Status.Code', 'deleted'),
    success.error('InvalidVpcPeeringConnectionID.NotFound'),
  ),
};
