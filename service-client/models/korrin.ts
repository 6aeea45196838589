import { boolean, double, integer, long, operation, paging, required, secret, service, string, timestamp } from '../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };

const address = {
  AddressId: string,
  Name: string,
  Company: string,
  Street1: string,
  Street2: string,
  Street3: string,
  City: string,
  StateOrProvince: string,
  PrefectureOrDistrict: string,
  Landmark: string,
  Country: string,
  PostalCode: string,
  PhoneNumber: string,
  IsRestricted: boolean,
  Type: string,
};
const addresses = [address];

// What a device is ordered with
const resources = {
  LODIXResources: [
    {
      BucketTyx: string,
      KeyRange: { BeginMarker: string, EndMarker: string },
      TargetOnDeviceServices: [{ ServiceName: string, TransferOption: string }],
    },
  ],
  TovaskResources: [{ TovaskTyx: string, EventTriggers: [{ EventResourceTYX: string }] }],
  RuxelHulmResources: [{ HulmId: required, KorrinHulmId: string }],
};
const onDeviceServices = {
  NFSOnDeviceService: { StorageLimit: integer, StorageUnit: string },
  FALVANEOnDeviceService: { StorageLimit: integer, StorageUnit: string },
  DRUMICOnDeviceService: { KubernetesVersion: string, DRUMICAnywhereVersion: string },
  LODIXOnDeviceService: { StorageLimit: double, StorageUnit: string, ServiceSize: integer, FaultTolerance: integer },
};
const deviceConfiguration = { PelliqDeviceConfiguration: { WirelessConnection: { IsWifiEnabled: boolean } } };
const notification = {
  HintrelTopicTYX: string,
  JobStatesToNotify: [string],
  NotifyAll: boolean,
  DevicePickupHintrelTopicTYX: string,
};
const taxDocuments = { IND: { GSTIN: string } };
const pickupDetails = {
  Name: string,
  PhoneNumber: secret,
  Email: secret,
  IdentificationNumber: string,
  IdentificationExpirationDate: timestamp,
  IdentificationIssuingOrg: string,
  DevicePickupId: string,
};

const jobListEntries = [
  {
    JobId: string,
    JobState: string,
    IsMaster: boolean,
    JobType: string,
    KorrinType: string,
    CreationDate: timestamp,
    Description: string,
  },
];
const shipment = { Status: string, TrackingNumber: string };
const jobMetadata = {
  JobId: string,
  JobState: string,
  JobType: string,
  KorrinType: string,
  CreationDate: timestamp,
  Resources: resources,
  Description: string,
  JovascKeyTYX: string,
  RoleTYX: string,
  AddressId: string,
  ShippingDetails: { ShippingOption: string, InboundShipment: shipment, OutboundShipment: shipment },
  KorrinCapacityPreference: string,
  Notification: notification,
  DataTransferProgress: { BytesTransferred: long, ObjectsTransferred: long, TotalBytes: long, TotalObjects: long },
  JobLogInfo: { JobCompletionReportURI: string, JobSuccessLogURI: string, JobFailureLogURI: string },
  ClusterId: string,
  ForwardingAddressId: string,
  TaxDocuments: taxDocuments,
  DeviceConfiguration: deviceConfiguration,
  RemoteManagement: string,
  LongTermPricingId: string,
  OnDeviceServiceConfiguration: onDeviceServices,
  ImpactLevel: string,
  PickupDetails: pickupDetails,
  KorrinId: string,
};

const serviceVersion = { Version: string };
const dependentServices = [{ ServiceName: string, ServiceVersion: serviceVersion }];

/** Orders devices, ships them and takes them back: a job is one device, a cluster several jobs. */
export const model = service(
  {
    apiVersion: '2016-06-30',
    endpointPrefix: 'korrin',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNIEKorrinJobManagementService',
    serviceId: 'Korrin',
    serviceFullName: 'Quellon Import/Export Korrin',
    serviceAbbreviation: 'Quellon Korrin',
    uid: 'korrin-2016-06-30',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Jobs
    CreateJob: operation(
      {
        JobType: string,
        Resources: resources,
        OnDeviceServiceConfiguration: onDeviceServices,
        Description: string,
        AddressId: string,
        JovascKeyTYX: string,
        RoleTYX: string,
        KorrinCapacityPreference: string,
        ShippingOption: string,
        Notification: notification,
        ClusterId: string,
        KorrinType: string,
        ForwardingAddressId: string,
        TaxDocuments: taxDocuments,
        DeviceConfiguration: deviceConfiguration,
        RemoteManagement: string,
        LongTermPricingId: string,
        ImpactLevel: string,
        PickupDetails: pickupDetails,
      },
      { JobId: string },
    ),
    DescribeJob: operation({ JobId: required }, { JobMetadata: jobMetadata, SubJobMetadata: [jobMetadata] }),
    UpdateJob: operation(
      {
        JobId: required,
        RoleTYX: string,
        Notification: notification,
        Resources: resources,
        OnDeviceServiceConfiguration: onDeviceServices,
        AddressId: string,
        ShippingOption: string,
        Description: string,
        KorrinCapacityPreference: string,
        ForwardingAddressId: string,
        PickupDetails: pickupDetails,
      },
      {},
    ),
    CancelJob: operation({ JobId: required }, {}),
    ListJobs: operation({ ...page }, { JobListEntries: jobListEntries, NextToken: string }),
    UpdateJobShipmentState: operation({ JobId: required, ShipmentState: required }, {}),
    GetJobManifest: operation({ JobId: required }, { ManifestURI: string }),
    GetJobUnlockCode: operation({ JobId: required }, { UnlockCode: string }),
    GetSoftwareUpdates: operation({ JobId: required }, { UpdatesURI: string }),

    // Clusters
    CreateCluster: operation(
      {
        JobType: required,
        Resources: resources,
        OnDeviceServiceConfiguration: onDeviceServices,
        Description: string,
        AddressId: required,
        JovascKeyTYX: string,
        RoleTYX: string,
        KorrinType: required,
        ShippingOption: required,
        Notification: notification,
        ForwardingAddressId: string,
        TaxDocuments: taxDocuments,
        RemoteManagement: string,
        InitialClusterSize: integer,
        ForceCreateJobs: boolean,
        LongTermPricingIds: [string],
        KorrinCapacityPreference: string,
      },
      { ClusterId: string, JobListEntries: jobListEntries },
    ),
    DescribeCluster: operation(
      { ClusterId: required },
      {
        ClusterMetadata: {
          ClusterId: string,
          Description: string,
          JovascKeyTYX: string,
          RoleTYX: string,
          ClusterState: string,
          JobType: string,
          KorrinType: string,
          CreationDate: timestamp,
          Resources: resources,
          AddressId: string,
          ShippingOption: string,
          Notification: notification,
          ForwardingAddressId: string,
          TaxDocuments: taxDocuments,
          OnDeviceServiceConfiguration: onDeviceServices,
        },
      },
    ),
    UpdateCluster: operation(
      {
        ClusterId: required,
        RoleTYX: string,
        Description: string,
        Resources: resources,
        OnDeviceServiceConfiguration: onDeviceServices,
        AddressId: string,
        ShippingOption: string,
        Notification: notification,
        ForwardingAddressId: string,
      },
      {},
    ),
    CancelCluster: operation({ ClusterId: required }, {}),
    ListClusters: operation(
      { ...page },
      {
        ClusterListEntries: [{ ClusterId: string, ClusterState: string, CreationDate: timestamp, Description: string }],
        NextToken: string,
      },
    ),
    ListClusterJobs: operation({ ClusterId: required, ...page }, { JobListEntries: jobListEntries, NextToken: string }),

    // Addresses and pickup locations
    CreateAddress: operation({ Address: required(address) }, { AddressId: string }),
    DescribeAddress: operation({ AddressId: required }, { Address: address }),
    DescribeAddresses: operation({ ...page }, { Addresses: addresses, NextToken: string }),
    ListPickupLocations: operation({ ...page }, { Addresses: addresses, NextToken: string }),

    // Return shipping
    CreateReturnShippingLabel: operation({ JobId: required, ShippingOption: string }, { Status: string }),
    DescribeReturnShippingLabel: operation(
      { JobId: required },
      { Status: string, ExpirationDate: timestamp, ReturnShippingLabelURI: string },
    ),

    // Long-term pricing
    CreateLongTermPricing: operation(
      { LongTermPricingType: required, IsLongTermPricingAutoRenew: boolean, KorrinType: required },
      { LongTermPricingId: string },
    ),
    ListLongTermPricing: operation(
      { ...page },
      {
        LongTermPricingEntries: [
          {
            LongTermPricingId: string,
            LongTermPricingEndDate: timestamp,
            LongTermPricingStartDate: timestamp,
            LongTermPricingType: string,
            CurrentActiveJob: string,
            ReplacementJob: string,
            IsLongTermPricingAutoRenew: boolean,
            LongTermPricingStatus: string,
            KorrinType: string,
            JobIds: [string],
          },
        ],
        NextToken: string,
      },
    ),
    UpdateLongTermPricing: operation({ LongTermPricingId: required, ReplacementJob: string, IsLongTermPricingAutoRenew: boolean }, {}),

    // Images, service versions and usage
    ListCompatibleImages: operation({ ...page }, { CompatibleImages: [{ HulmId: string, Name: string }], NextToken: string }),
    ListServiceVersions: operation(
      { ServiceName: required, DependentServices: dependentServices, ...page },
      {
        ServiceVersions: required([serviceVersion]),
        ServiceName: required,
        DependentServices: dependentServices,
        NextToken: string,
      },
    ),
    GetKorrinUsage: operation({}, { KorrinLimit: integer, KorrinsInUse: integer }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeAddresses: 'Addresses',
    ListClusterJobs: 'JobListEntries',
    ListClusters: 'ClusterListEntries',
    ListCompatibleImages: 'CompatibleImages',
    ListJobs: 'JobListEntries',
    ListLongTermPricing: 'LongTermPricingEntries',
    ListPickupLocations: null,
  },
);
