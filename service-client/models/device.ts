import {
  boolean,
  deprecated,
  failure,
  integer,
  internal,
  long,
  map,
  none,
  operation,
  paging,
  required,
  retry,
  secret,
  service,
  stream,
  string,
  success,
  timestamp,
  waiter,
} from '../definition/notation.ts';

const internalOnly = { internalonly: true };

const pageSize = internal(integer);
const page = { NextToken: string, MaxResults: pageSize };

// What unlocks a device
const manifestSecret = secret(string);
const authenticationChallenge = secret(map());
const unlockMaterial = { ManifestSecret: required(manifestSecret), AuthenticationChallenge: required(authenticationChallenge) };
const unlockToken = secret(string);

const networkSettings = {
  IpAddressAssignment: string,
  IpAddress: string,
  Netmask: string,
  DefaultGateway: string,
  MacAddress: string,
  MtuSize: integer,
};
const physicalNetworkInterface = { PhysicalNetworkInterfaceId: string, PhysicalConnectorType: string, ...networkSettings };
const physicalNetworkInterfaces = [physicalNetworkInterface];
const virtualNetworkInterface = { VirtualNetworkInterfaceTyx: string, PhysicalNetworkInterfaceId: string, ...networkSettings };
const directNetworkInterface = {
  DirectNetworkInterfaceTyx: required,
  PhysicalNetworkInterfaceId: required,
  InstanceId: string,
  Driver: required,
  MacAddress: required,
  VlanId: integer,
  MtuSize: integer,
};
const staticIpAddress = { IpAddress: required, Netmask: required, DefaultGateway: string };

const unlockStatus = { State: required };
const activeNetworkInterface = { IpAddress: string };
const clusterAssociation = { ClusterId: required, State: required, ClusteredNetworkInterface: physicalNetworkInterface };
const capacities = [{ Name: string, Unit: string, Total: long, Used: long, Available: long }];
const tags = [{ Key: secret, Value: secret }];

const remoteMonitoring = (notice: string) =>
  deprecated(string, `Remote monitoring is enabled by default and cannot be changed by customers.\n        ${notice}`);
const changeableFeatures = {
  RemoteManagementState: string,
  RemoteMonitoringState: remoteMonitoring(
    "Toggling this feature's state has been deprecated since 2023/09 and will be removed after 2024/09.",
  ),
};

const serviceStatus = { State: string, Details: string };
const serviceConfiguration = { AllowedHosts: [string] };

const autoStartConfiguration = {
  AutoStartConfigurationTyx: string,
  PhysicalConnectorType: string,
  IpAddressAssignment: string,
  StaticIpAddressConfiguration: staticIpAddress,
  LaunchTemplateId: string,
  LaunchTemplateVersion: string,
  Enabled: boolean,
};

const pciDevice = {
  PciDeviceId: string,
  Name: string,
  VendorName: string,
  DeviceClass: string,
  InstanceId: string,
  Status: string,
};
const usbDevice = {
  UsbDeviceId: string,
  InstanceId: string,
  VendorId: string,
  ProductId: string,
  SerialNumber: string,
  Bus: string,
  DeviceNumber: string,
  Port: string,
  Product: string,
  Manufacturer: string,
  Status: string,
};

const autoUpdateStrategy = {
  AutoCheck: boolean,
  AutoCheckFrequency: string,
  AutoDownload: boolean,
  AutoDownloadFrequency: string,
  AutoInstall: boolean,
  AutoInstallFrequency: string,
  AutoReboot: boolean,
};

const alertSubscription = { State: string, Channels: [string] };

/** An update package on its way to the device, or a log on its way back. */
const secretStream = secret(stream);

/** The management interface that each device answers itself. */
export const model = service(
  {
    apiVersion: '2017-11-27',
    endpointPrefix: 'korrindevice',
    signingName: 'korrindevice',
    signatureVersion: null,
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'KorrinDevice_20171127',
    serviceId: 'Korrin Device Internal',
    serviceFullName: 'BRENN Korrin Device',
    serviceAbbreviation: 'BRENN Korrin Device',
    uid: 'korrindevice-2017-11-27',
  },
  {
    // Unlocking, alone and as a cluster
    UnlockDevice: operation({ ...unlockMaterial }, none, internalOnly),
    UnlockCluster: operation(
      { ...unlockMaterial, DeviceIpAddresses: [string], DeviceDiscoveryStrategy: internal(string) },
      none,
      internalOnly,
    ),
    AssociateDevice: operation({ DeviceIpAddress: required, ...unlockMaterial }, none, internalOnly),
    DisassociateDevice: operation({ DeviceId: required }, none, internalOnly),
    CreateClusterBootstrap: operation({ UnlockToken: unlockToken, AuthenticationChallenge: authenticationChallenge }, none, internalOnly),
    StartClusterBootstrap: operation(
      {
        UnlockToken: unlockToken,
        ManifestSecret: manifestSecret,
        AuthenticationChallenge: authenticationChallenge,
        CoordinatorDeviceId: string,
        DeviceIpAddresses: map(),
        SeedDeviceIds: [string],
        BootstrapStage: string,
        EtcdDataExists: boolean,
      },
      none,
      internalOnly,
    ),
    UpdateClusterBootstrap: operation({ UnlockToken: unlockToken, UnlockStatusState: string, DeviceTime: timestamp }, none, internalOnly),
    DescribeClusterBootstrap: operation(
      { UnlockToken: unlockToken },
      { DeviceId: string, MembershipGeneration: long, ClusterBootstrapState: string },
      internalOnly,
    ),
    DescribeCluster: operation(
      { MaxResults: pageSize, NextToken: string },
      {
        ClusterId: required,
        Devices: [
          {
            DeviceId: string,
            UnlockStatus: unlockStatus,
            ActiveNetworkInterface: activeNetworkInterface,
            PhysicalNetworkInterfaces: physicalNetworkInterfaces,
            ClusterAssociation: clusterAssociation,
            NetworkReachability: { State: required },
            Tags: tags,
          },
        ],
        NextToken: string,
      },
    ),
    DescribeClusteredService: operation(
      { ClusteredServiceName: string },
      { ServiceName: string, ServiceClusterFormed: boolean },
      internalOnly,
    ),

    // The device and its features
    DescribeDevice: operation(none, {
      DeviceId: required,
      UnlockStatus: required(unlockStatus),
      ActiveNetworkInterface: activeNetworkInterface,
      PhysicalNetworkInterfaces: physicalNetworkInterfaces,
      ClusterAssociation: clusterAssociation,
      DeviceCapacities: capacities,
      DeviceType: string,
      Tags: tags,
    }),
    DescribeFeatures: operation(
      {},
      {
        RemoteManagementState: string,
        RemoteMonitoringState: remoteMonitoring("Displaying this feature's state has been deprecated since 2023/09."),
      },
    ),
    SetFeatures: operation({ ...changeableFeatures }, { ...changeableFeatures }),
    RebootDevice: operation({}, {}),
    RebootDisplay: operation({}, {}),
    ShutdownDevice: operation({}, {}),

    // Network interfaces: the device's ports, further addresses on a port, and ports handed to a compute instance
    DescribePhysicalNetworkInterfaces: operation(
      { ...page },
      { PhysicalNetworkInterfaces: required(physicalNetworkInterfaces), NextToken: string },
    ),
    UpdatePhysicalNetworkConfiguration: operation(
      { PhysicalNetworkInterfaceId: required, IpAddressAssignment: required, StaticIpAddressConfiguration: staticIpAddress },
      { PhysicalNetworkInterface: required(physicalNetworkInterface) },
    ),
    UpdateMtuSize: operation(
      { PhysicalNetworkInterfaceId: required, MtuSize: required(integer) },
      { PhysicalNetworkInterface: physicalNetworkInterface },
    ),
    CreateVirtualNetworkInterface: operation(
      { PhysicalNetworkInterfaceId: required, IpAddressAssignment: required, StaticIpAddressConfiguration: staticIpAddress },
      { VirtualNetworkInterface: required(virtualNetworkInterface) },
    ),
    DescribeVirtualNetworkInterfaces: operation(
      { ...page },
      { VirtualNetworkInterfaces: required([virtualNetworkInterface]), NextToken: string },
    ),
    UpdateVirtualNetworkInterface: operation({
      VirtualNetworkInterfaceTyx: required,
      IpAddressAssignment: required,
      StaticIpAddressConfiguration: staticIpAddress,
    }),
    DeleteVirtualNetworkInterface: operation({ VirtualNetworkInterfaceTyx: required }),
    CreateDirectNetworkInterface: operation(
      { PhysicalNetworkInterfaceId: required, InstanceId: string, MacAddress: string, VlanId: integer },
      { DirectNetworkInterface: required(directNetworkInterface) },
    ),
    DescribeDirectNetworkInterfaces: operation(
      { ...page },
      { DirectNetworkInterfaces: required([directNetworkInterface]), NextToken: string },
    ),
    UpdateDirectNetworkInterface: operation(
      { DirectNetworkInterfaceTyx: required, InstanceId: string, Detach: boolean, MacAddress: string, VlanId: integer },
      { DirectNetworkInterface: required(directNetworkInterface) },
    ),
    DeleteDirectNetworkInterface: operation({ DirectNetworkInterfaceTyx: required }),

    // Time servers
    DescribeTimeSources: operation(
      { MaxResults: pageSize, NextToken: string },
      {
        Sources: required([{ Address: required(secret), State: required, Type: required, Stratum: required(integer) }]),
        NextToken: string,
      },
    ),
    UpdateTimeServers: operation({ Servers: [secret] }, {}),

    // Services that the device hosts, and the notifications that they send
    ListServices: operation({ ...page }, { ServiceIds: [string], NextToken: string }),
    DescribeService: operation(
      { ServiceId: required, DeviceIpAddresses: [string] },
      {
        ServiceId: required,
        Autostart: boolean,
        Status: serviceStatus,
        Storage: { TotalSpaceBytes: required(long), FreeSpaceBytes: required(long) },
        ServiceCapacities: capacities,
        Endpoints: [
          {
            Protocol: required,
            Port: required(integer),
            Host: required,
            CertificateAssociation: { CertificateTyx: required },
            Description: string,
            DeviceId: string,
            Status: serviceStatus,
          },
        ],
        RoleTyx: string,
        ServiceConfiguration: serviceConfiguration,
      },
    ),
    StartService: operation({
      ServiceId: string,
      VirtualNetworkInterfaceTyxs: [string],
      ServiceConfiguration: serviceConfiguration,
      Autostart: boolean,
      DeviceIpAddresses: [string],
    }),
    StopService: operation({ ServiceId: string, Terminate: boolean, DeviceIpAddresses: [string] }),
    UpdateService: operation({ ServiceId: string, Autostart: boolean }),
    GetNotificationConfiguration: operation(
      { ServiceId: required },
      {
        // Not a slip: devices take BrokerEndpoint and answer with BrokerEndPoint.
        BrokerEndPoint: string,
        Enabled: boolean,
        Recipients: [string],
        Type: string,
        Username: string,
        Sender: string,
      },
    ),
    PutNotificationConfiguration: operation(
      {
        ServiceId: required,
        Enabled: required(boolean),
        BrokerEndpoint: string,
        CaCertificate: string,
        Type: string,
        Recipients: [string],
        Username: string,
        Password: secret,
        Sender: string,
      },
      { Message: string },
    ),

    // Compute instances that start with the device
    CreateAutoStartConfiguration: operation(
      {
        PhysicalConnectorType: required,
        IpAddressAssignment: required,
        LaunchTemplateId: required,
        StaticIpAddressConfiguration: staticIpAddress,
        LaunchTemplateVersion: string,
      },
      { AutoStartConfiguration: autoStartConfiguration },
    ),
    DescribeAutoStartConfigurations: operation(
      { ...page },
      {
        AutoStartConfigurations: [
          {
            AutoStartConfiguration: autoStartConfiguration,
            AutoStartDetails: { InstanceId: string, InterfaceId: string, State: string, StateMessage: string },
          },
        ],
        NextToken: string,
      },
    ),
    UpdateAutoStartConfiguration: operation(
      { ...autoStartConfiguration, AutoStartConfigurationTyx: required },
      { AutoStartConfiguration: autoStartConfiguration },
    ),
    DeleteAutoStartConfiguration: operation({ AutoStartConfigurationTyx: required }, {}),

    // PCI and USB devices handed to compute instances
    ListPciDevices: operation(
      { InstanceIds: [string], Status: string, NextToken: string, MaxResults: integer },
      { PciDevices: [pciDevice], NextToken: string },
    ),
    AttachPciDevice: operation({ InstanceId: required, PciDeviceId: required }, { Device: pciDevice }),
    DetachPciDevice: operation({ PciDeviceId: required }, { Device: pciDevice }),
    ListUsbDevices: operation(
      { InstanceIds: [string], Status: string, NextToken: string, MaxResults: integer },
      { UsbDevices: [usbDevice], NextToken: string },
      internalOnly,
    ),
    AttachUsbDevice: operation({ InstanceId: required, UsbDeviceId: required }, { Device: usbDevice }, internalOnly),
    DetachUsbDevice: operation({ UsbDeviceId: required }, { Device: usbDevice }, internalOnly),

    // Software updates
    CheckForUpdates: operation({}, { InstalledVersion: string, LatestVersion: string }),
    DownloadUpdates: operation({}, {}),
    InstallUpdates: operation({ ManifestSecret: manifestSecret, AuthenticationChallenge: authenticationChallenge }, {}),
    DescribeDeviceSoftware: operation(
      {},
      {
        InstalledVersion: string,
        InstallingVersion: string,
        InstallState: string,
        CertificateExpiry: string,
        ErrorMessage: string,
      },
    ),
    StageOfflineUpdates: operation({ LocalUpdates: secretStream }, {}, internalOnly),
    ConfigureAutoUpdateStrategy: operation({ ...autoUpdateStrategy }, {}),
    DescribeAutoUpdateStrategies: operation({ ...page }, { AutoUpdateStrategies: [autoUpdateStrategy], NextToken: string }),

    // Access keys and certificates
    ListAccessKeys: operation({ ...page }, { AccessKeyIds: [string], NextToken: string }),
    GetSecretAccessKey: operation({ AccessKeyId: required }, { AccessKeyId: required, SecretAccessKey: required(secret) }),
    ListCertificates: operation(
      { ...page },
      { Certificates: required([{ CertificateTyx: required, SubjectAlternativeNames: [string] }]), NextToken: string },
    ),
    GetCertificate: operation({ CertificateTyx: required }, { Certificate: required(secret) }),
    DeleteCertificate: operation({ CertificateTyx: required }),

    // Tags
    CreateTags: operation({ Tags: required(tags) }, {}),
    DescribeTags: operation({ ...page }, { Tags: tags, NextToken: string }),
    DeleteTags: operation({ Tags: required(tags) }, {}),

    // Alerts
    ListAlerts: operation(
      {
        Namespace: string,
        Name: string,
        State: string,
        Level: string,
        SubscriptionState: string,
        SubscriptionChannel: string,
      },
      {
        Alerts: [
          {
            Tyx: string,
            Namespace: string,
            Name: string,
            DisplayName: string,
            Description: string,
            State: string,
            Level: string,
            Subscription: alertSubscription,
            LastUpdatedTimestamp: timestamp,
          },
        ],
      },
    ),
    SetAlertSubscription: operation(
      { Namespace: required, Name: required, State: required, Channels: [string] },
      { Namespace: string, Name: string, Subscription: alertSubscription },
    ),
    ListAlertHistory: operation(
      {
        Namespace: required,
        Name: required,
        StartTime: timestamp,
        EndTime: timestamp,
        ShowNotifications: boolean,
        NextToken: string,
        MaxResults: integer,
      },
      {
        History: [
          {
            Namespace: string,
            Name: string,
            State: string,
            Timestamp: timestamp,
            Notifications: [{ Status: string, Channel: string, Timestamp: timestamp, Details: map() }],
          },
        ],
        NextToken: string,
      },
    ),

    // Logs and the support channel
    ListLogs: operation(
      { AuthenticationChallenge: required(authenticationChallenge), ...page },
      { Logs: [{ LogTyx: required, LogType: string, ServiceId: string, EstimatedSizeBytes: long }], NextToken: string },
      internalOnly,
    ),
    GetLog: operation(
      { LogTyx: required, AuthenticationChallenge: required(authenticationChallenge) },
      { Log: secretStream, ContentDisposition: internal(string) },
      internalOnly,
    ),
    DescribeLogsExport: operation(none, { Status: { State: string }, MaximumExportRateMbps: integer }, internalOnly),
    StartLogsExport: operation(none, none, internalOnly),
    StopLogsExport: operation(none, none, internalOnly),
    OpenSupportChannel: operation({ ...unlockMaterial }, none, internalOnly),
    CloseSupportChannel: operation({ ...unlockMaterial }, none, internalOnly),

    // The label with which the device is sent back
    DescribeReturnShippingLabel: operation({}, { VersionDate: timestamp, ShippingLabelUpdateStatus: string }),
    GetReturnShippingLabel: operation({}, { CurrentVersionDate: timestamp }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeCluster: null,
    DescribeTimeSources: null,
    ListAccessKeys: null,
    ListAlertHistory: null,
    ListCertificates: null,
    ListLogs: null,
    ListServices: null,
  },
);

/** Until a bootstrap has the wanted state it may show those `onTheWay`; when it fails it falls back to "LOCKED". */
const bootstrap = (wanted: string, ...onTheWay: readonly string[]) =>
  waiter(
    'DescribeClusterBootstrap',
    { delay: 5, maxAttempts: 999 },
    success.path('ClusterBootstrapState', wanted),
    retry.path('ClusterBootstrapState', ...onTheWay),
    failure.path('ClusterBootstrapState', 'LOCKED'),
  );

export const waiters = {
  Bootstrapped: bootstrap('BOOTSTRAPPED', 'METADATA_BOOTSTRAPPED', 'UNLOCKING'),
  MetadataBootstrapped: bootstrap('METADATA_BOOTSTRAPPED', 'UNLOCKING'),
  PostMetadataBootstrapped: bootstrap('POST_METADATA_BOOTSTRAPPED', 'UNLOCKING'),
  Unlocked: waiter(
    'DescribeDevice',
    { delay: 5, maxAttempts: 200 },
    success.path('UnlockStatus.State', 'UNLOCKED'),
    retry.path('UnlockStatus.State', 'UNLOCKING'),
    failure.path('UnlockStatus.State', 'LOCKED'),
  ),
};
