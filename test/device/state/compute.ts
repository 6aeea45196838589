/** What the compute service has, and the hardware that its instances can be given. */
import { randomBytes, randomInt } from 'node:crypto';
import { type DirectInterface, inHarbour, macAddress } from './network.ts';
import { daysAgo } from './time.ts';

export interface Instance {
  InstanceId: string;
  ImageId: string;
  State: { Name: string };
  InstanceType: InstanceType;
  PrivateIpAddress: string;
  /** That of a virtual interface. */
  PublicIpAddress?: string | undefined;
  KeyName?: string | undefined;
  CreatedAt: Date;
  UpdatedAt: Date;
  Tags: { Key: string; Value: string }[];
  /** With which its launch was asked for. */
  launchToken?: string | undefined;
  /** What it runs when it starts for the first time. */
  UserData?: string | undefined;
}

/** The processors, gigabytes of memory and graphics devices that an instance takes. */
export const instanceTypes = {
  small: { processors: 2, memory: 8, graphics: 0 },
  medium: { processors: 4, memory: 16, graphics: 0 },
  large: { processors: 8, memory: 32, graphics: 0 },
  graphics: { processors: 8, memory: 64, graphics: 1 },
};
export type InstanceType = keyof typeof instanceTypes;

/**
 * Four random bytes make eight hex digits after the kind. Ids differ from run to run, so the code
 * below reads them from what it has created.
 */
export const newId = (kind: string) => `${kind}-${randomBytes(4).toString('hex')}`;
/**
 * `daysAgo` counts in seconds and Date in milliseconds, hence the factor 1000.
 */
const dateBefore = (days: number) => new Date(daysAgo(days) * 1000);

/**
 * The order of steps matters: instances and launch templates need the ids of images, and automatic
 * launches need those of templates and instances. `number` enters the public address and the MAC
 * address, so that devices with different numbers differ there.
 */
export function createCompute(number: number) {
  const images = [
    image('survey-tools 7.1', 'Cleans and maps sonar data', 18, 34),
    image('forecast 3.4', 'Tides and weather', 40, 61),
    image('base 12', 'An empty system', 8, 190),
    image('vision 0.9', 'Trains and runs picture models', 64, 3),
  ];
  // The names are bound by position, and the cast keeps the compiler from noticing a mismatch: an
  // image put in between above would shift the ids.
  const [survey, forecast, base, vision] = images.map(({ ImageId }) => ImageId) as [string, string, string, string];
  const instances = [
    instance('tide-model', forecast, 'large', 'running', 41),
    instance('sonar-intake', survey, 'medium', 'running', 1),
    instance('web-cache', base, 'small', 'stopped', 63),
  ];
  const [tideModel, sonarIntake] = instances as [Instance, Instance];
  tideModel.PublicIpAddress = inHarbour(150 + number).IpAddress;
  // Versions count from 1 in the order given, so version 2 of tide-model is the large one, as the
  // running instance is.
  const launchTemplates = [
    launchTemplate('tide-model', [
      { ImageId: forecast, InstanceType: 'medium' },
      { ImageId: forecast, InstanceType: 'large' },
    ]),
    launchTemplate('label-trainer', [{ ImageId: vision, InstanceType: 'graphics' }]),
  ];
  const [tideTemplate, trainerTemplate] = launchTemplates.map(({ LaunchTemplateId }) => LaunchTemplateId) as [string, string];
  // One has started an instance and one has failed. The second uses the connector of port 4 in
  // `createPorts`, which has no address.
  const autoStarts: AutoStart[] = [
    {
      AutoStartConfigurationTyx: 'autostart-1',
      PhysicalConnectorType: 'RJ45',
      IpAddressAssignment: 'DHCP',
      LaunchTemplateId: tideTemplate,
      LaunchTemplateVersion: '2',
      Enabled: true,
      instanceId: tideModel.InstanceId,
    },
    {
      AutoStartConfigurationTyx: 'autostart-2',
      PhysicalConnectorType: 'QSFP',
      IpAddressAssignment: 'DHCP',
      LaunchTemplateId: trainerTemplate,
      LaunchTemplateVersion: '1',
      Enabled: true,
      failure: 'No cable is in the port QSFP.',
    },
  ];
  // All of it is built anew in each call, so a change to one device's lists does not reach
  // another's. The MAC index 32 lies beyond those of ports (1 to 4) and virtual interfaces (16 to
  // 18).
  return {
    images,
    instances,
    launchTemplates,
    autoStarts,
    directInterfaces: [
      {
        DirectNetworkInterfaceTyx: 'direct-1',
        PhysicalNetworkInterfaceId: 'port-3',
        InstanceId: sonarIntake.InstanceId,
        Driver: 'virtio',
        MacAddress: macAddress(number, 32),
        VlanId: 210,
        MtuSize: 9000,
      },
    ] as DirectInterface[],
    pciDevices: [
      pciDevice('pci-1', 'Tensor 40', 'Orlen Graphics', 'Display controller'),
      pciDevice('pci-2', 'Sonar sampler', 'Deepline', 'Signal processing controller'),
    ],
    usbDevices: [
      usbDevice('usb-1', 'Serial adapter', 'Vessel Instruments', '1'),
      usbDevice('usb-2', 'Licence key', 'Deepline', '2'),
      usbDevice('usb-3', 'Licence key', 'Deepline', '3'),
    ],
  };
}

const image = (name: string, description: string, gigabytes: number, ageInDays: number) => ({
  ImageId: newId('image'),
  Name: name,
  Description: description,
  State: 'available',
  RootDeviceName: '/dev/sda1',
  BlockDeviceMappings: [{ DeviceName: '/dev/sda1', Ordevo: { VolumeSize: gigabytes, VolumeType: 'standard', DeleteOnTermination: true } }],
  CreatedAt: dateBefore(ageInDays),
});

/**
 * ImageId and InstanceType must be given. What else is given replaces a default of
 * `createInstance`, because the settings are spread last; even a member given as undefined does
 * so.
 */
type InstanceSettings = Pick<Instance, 'ImageId' | 'InstanceType'> & Partial<Instance>;

/** It does not run yet. */
export const createInstance = (settings: InstanceSettings): Instance => ({
  InstanceId: newId('instance'),
  State: { Name: 'stopped' },
  PrivateIpAddress: `10.250.${randomInt(256)}.${randomInt(1, 255)}`,
  CreatedAt: new Date(),
  UpdatedAt: new Date(),
  Tags: [],
  ...settings,
});

const instance = (name: string, image: string, type: InstanceType, state: string, ageInDays: number) =>
  createInstance({
    ImageId: image,
    InstanceType: type,
    State: { Name: state },
    CreatedAt: dateBefore(ageInDays),
    UpdatedAt: dateBefore(ageInDays),
    Tags: [{ Key: 'Name', Value: name }],
  });

/**
 * Each version is 20 days younger than the one before: 90 days, then 70. A sixth would lie in the
 * future, at 90 - 100 days.
 */
const launchTemplate = (name: string, settings: { ImageId: string; InstanceType: InstanceType }[]) => ({
  LaunchTemplateId: newId('template'),
  LaunchTemplateName: name,
  CreatedAt: dateBefore(90),
  versions: settings.map((setting, index) => ({
    LaunchTemplateVersion: String(index + 1),
    CreatedAt: dateBefore(90 - 20 * index),
    ...setting,
  })),
});

export interface AutoStart {
  AutoStartConfigurationTyx: string;
  PhysicalConnectorType: string;
  IpAddressAssignment: string;
  StaticIpAddressConfiguration?: { IpAddress: string; Netmask: string; DefaultGateway?: string | undefined } | undefined;
  LaunchTemplateId: string;
  LaunchTemplateVersion?: string | undefined;
  Enabled: boolean;
  /** What it started, or why it could not. */
  instanceId?: string;
  failure?: string;
}

interface Passed {
  InstanceId?: string | undefined;
  Status: string;
}

const pciDevice = (id: string, name: string, vendor: string, deviceClass: string) => {
  // The annotated type lets InstanceId be set later, though it has no value yet. Inferred from the
  // literal alone, the result would have no such member.
  const status: Passed = { Status: 'AVAILABLE' };
  return { PciDeviceId: id, Name: name, VendorName: vendor, DeviceClass: deviceClass, ...status };
};

/**
 * The port tells equal products apart: port 2 gives the serial number S-4027, port 3 gives S-4037.
 */
const usbDevice = (id: string, product: string, manufacturer: string, port: string) => {
  const status: Passed = { Status: 'AVAILABLE' };
  return {
    UsbDeviceId: id,
    VendorId: '1d6b',
    ProductId: `010${port}`,
    SerialNumber: `S-40${port}7`,
    Bus: '1',
    DeviceNumber: port,
    Port: port,
    Product: product,
    Manufacturer: manufacturer,
    ...status,
  };
};
