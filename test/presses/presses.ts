/*
 * Lists, page by page, the steps to take and the one call that must follow, with its input. A row
 * begins on its newly opened page, so its steps include whatever opens a dialog and whatever
 * confirms it. Text presses the last thing with exactly that name; an object fills or chooses
 * fields in the order written. Where the place begins with a device's name, the test adds that
 * device's id to the expected input, so only the rows of `devices` write `id` themselves. Steps
 * and expected input are written apart, and have to be changed together.
 */
import { expect } from 'vitest';

/** A button, or whatever else is pressed, by its name; or what is typed or chosen, by the name of its field. */
export type Step = string | { readonly [field: string]: string };

/**
 * The steps for typing what unlocks a device, spread into the rows that unlock, add a member, or
 * open or close a support channel. The press that sends it is not among them. `Unlock Quarry
 * north` is thus pressed first, then `Type it instead`, then three fields are filled, and the
 * row's own `Unlock` comes last. The serial is the one that Harbour 3 is given before the tests.
 */
const material: readonly Step[] = ['Type it instead', { 'Manifest secret': 'open sesame', Name: 'Serial', Value: '4711' }];
/**
 * What `material` becomes in `unlockDevice`, a call of the bridge itself, whose members begin with
 * small letters. The fields Name and Value turn into one member: the name is its key. The row for
 * `saveLog` takes only the challenge from here, because its steps type no secret.
 */
const given = { manifestSecret: 'open sesame', authenticationChallenge: { Serial: '4711' } };
/**
 * The same for operations such as `UnlockCluster` and `OpenSupportChannel`, whose members begin
 * with capitals. The comparison minds the case, so this and `given` cannot stand in for each
 * other. The world notes an operation's input and its target in one flat object, which is why this
 * is spread beside `members` and `shown`.
 */
const sent = { ManifestSecret: 'open sesame', AuthenticationChallenge: { Serial: '4711' } };
/**
 * The keys are the labels of the fields, filled from left to right, so the assignment is chosen
 * before the address is typed. The gateway is cleared on purpose: `fixed` has no member for it, so
 * the rows also check that an empty gateway is left out, not sent as empty text.
 */
const address = { 'Address assignment': 'Static address', Address: '10.20.4.30', 'Subnet mask': '255.255.255.0', Gateway: '' };
/**
 * What `address` has to become, as `fixed` when a port is changed and as
 * `StaticIpAddressConfiguration` when a virtual interface is created. Address and mask must be the
 * same in both constants.
 */
const fixed = { IpAddress: '10.20.4.30', Netmask: '255.255.255.0' };
/**
 * The address of `virtual-3`, by which the page names the buttons of that interface, so it has to
 * be the one that the simulated device has. The row that deletes the interface does not take it
 * from the rows after it, because the call is held and never reaches the device.
 */
const free = '10.20.4.206';
/**
 * Chooses an interface that is already there instead of making one. The option is found by `Port
 * 2` as part of its name, and Playwright wants a single match, so a second such option would stop
 * the step. The file share is then told `virtual-3`, while giving an address to an instance sends
 * the address in `free`.
 */
const freeInterface: readonly Step[] = ['Use existing', { Port: 'Port 2' }];

/**
 * Has to stay sorted: `shown` sorts the names it gets and compares them, joined, with this list as
 * it stands. C, A, B therefore passes, while a missing or repeated name does not. For `members`
 * the order counts as well, since there the list is compared directly. By then the test has put
 * names in place of the ids.
 */
const archive = ['Archive A', 'Archive B', 'Archive C'];
/** In the order of the one that was asked, which may be any of them. */
const shown = expect.toSatisfy((ids: string[]) => ids.toSorted().join() === archive.join());
/**
 * The settings that Harbour 3 starts with. The page sends all of them when one is changed, so each
 * row spreads these and then writes the one that differs; written before the spread, it would be
 * overwritten. Pressing `Install them` expects `AutoInstall` true and the six others as they are
 * here. The calls are held, so no row builds on the change of another.
 */
const automatic = {
  AutoCheck: true,
  AutoCheckFrequency: 'DAILY',
  AutoDownload: true,
  AutoDownloadFrequency: 'WEEKLY',
  AutoInstall: false,
  AutoInstallFrequency: 'MONTHLY',
  AutoReboot: false,
};

/** What is done on each page, and what a device or a service is told then. Ids are written as the operator's names. */
export const presses: { readonly [place: string]: readonly (readonly [steps: readonly Step[], call: string, input?: object])[] } = {
  devices: [
    [['Unlock Quarry north', ...material, 'Unlock'], 'unlockDevice', { id: 'Quarry north', ...given }],
    [['Actions for Pier 9', 'Rename', { Name: 'Pier 10' }, 'Save'], 'renameDevice', { id: 'Pier 9', name: 'Pier 10' }],
    [['Actions for Pier 9', 'Forget', 'Forget Pier 9'], 'forgetDevice', { id: 'Pier 9' }],
  ],
  clusters: [
    [['Unlock Archive', ...material, 'Unlock'], 'UnlockCluster', { members: archive, shown, ...sent }],
    [
      ['Actions for Archive B', 'Remove from cluster', 'Remove Archive B'],
      'DisassociateDevice',
      { members: archive, shown, DeviceId: 'Archive B' },
    ],
    [
      ['Add member', { 'Address of the device': '10.20.4.9' }, ...material, 'Add member'],
      'AssociateDevice',
      { members: archive, shown, DeviceIpAddress: '10.20.4.9', ...sent },
    ],
  ],
  'remote-devices': [
    [
      ['Quarry south', 'Restart', 'Restart Quarry south'],
      'CreateTask',
      { targets: ['d-7c04'], command: { reboot: {} }, description: 'Restart Quarry south', clientToken: expect.any(String) },
    ],
    [['Quarry north', 'Unlock'], 'CreateTask', { targets: ['d-7c03'], command: { unlock: {} }, description: 'Unlock Quarry north' }],
    [
      ['Quarry south', 'Quarry north', 'Unlock', 'Unlock 2 devices'],
      'CreateTask',
      { targets: ['d-7c03', 'd-7c04'], command: { unlock: {} }, description: expect.any(String), clientToken: expect.any(String) },
    ],
    [['Cancel Reboot after update', 'Cancel task'], 'CancelTask', { taskId: 'task-3' }],
  ],
  settings: [
    [[{ Region: 'us-west-2' }], 'chooseAccount', { region: 'us-west-2' }],
    [[{ Profile: 'default' }], 'chooseAccount', { profile: 'default' }],
  ],

  'Harbour 3/overview': [
    [['Restart', 'Restart Harbour 3'], 'RebootDevice'],
    [['Shut down', 'Shut down Harbour 3'], 'ShutdownDevice'],
    [['Actions for Harbour 3', 'Restart display'], 'RebootDisplay'],
    [['Actions for Harbour 3', 'Change address', { Address: '10.20.4.80' }, 'Change address'], 'changeAddress', { address: '10.20.4.80' }],
    [['Actions for Harbour 3', 'Forget', 'Forget Harbour 3'], 'forgetDevice'],
    [['Remote management'], 'SetFeatures', { RemoteManagementState: 'ENABLED' }],
    [['Edit', 'Add tag', { Key: 'dock', Value: '4' }, 'Save'], 'CreateTags', { Tags: [{ Key: 'dock', Value: '4' }] }],
    [['Edit', 'Remove site', 'Save'], 'DeleteTags', { Tags: [{ Key: 'site', Value: 'Harbour' }] }],
  ],

  'Harbour 3/services': [
    [['Stop object storage', 'Stop object storage'], 'StopService', { ServiceId: 'lodix' }],
    [['Actions for Object storage', 'Automatic start'], 'UpdateService', { ServiceId: 'lodix', Autostart: false }],
    [
      [
        'Start file share',
        { 'Allowed hosts': '10.20.4.0/24' },
        ...freeInterface,
        'Start it whenever the device starts',
        'Start file share',
      ],
      'StartService',
      {
        ServiceId: 'nfs',
        Autostart: false,
        VirtualNetworkInterfaceTyxs: ['virtual-3'],
        ServiceConfiguration: { AllowedHosts: ['10.20.4.7', '10.20.4.0/24'] },
      },
    ],
    [
      [
        'Actions for Object storage',
        'Notifications',
        'Send notifications by email',
        'Add recipient',
        { Recipient: 'crew@harbour.example' },
        'Save',
      ],
      'PutNotificationConfiguration',
      {
        ServiceId: 'lodix',
        Enabled: true,
        Type: 'EMAIL',
        Recipients: ['crew@harbour.example'],
        BrokerEndpoint: 'mail.harbour.example',
        Sender: 'harbour-3@harbour.example',
      },
    ],
  ],

  'Harbour 3/network': [
    [['Change port 2', { MTU: '9000' }, 'Save'], 'UpdateMtuSize', { PhysicalNetworkInterfaceId: 'port-2', MtuSize: 9000 }],
    [['Change port 2', address, 'Save'], 'changePort', { port: 'port-2', assignment: 'STATIC', fixed }],
    [
      ['Create virtual interface', { Port: 'Port 2', ...address }, 'Create virtual interface'],
      'CreateVirtualNetworkInterface',
      { PhysicalNetworkInterfaceId: 'port-2', IpAddressAssignment: 'STATIC', StaticIpAddressConfiguration: fixed },
    ],
    [
      [`Change ${free}`, { 'Address assignment': 'DHCP' }, 'Save'],
      'UpdateVirtualNetworkInterface',
      { VirtualNetworkInterfaceTyx: 'virtual-3', IpAddressAssignment: 'DHCP' },
    ],
    [[`Actions for ${free}`, 'Delete', `Delete ${free}`], 'DeleteVirtualNetworkInterface', { VirtualNetworkInterfaceTyx: 'virtual-3' }],
    [
      ['Create direct interface', { Port: 'Port 4', Instance: 'tide-model', VLAN: '7' }, 'Create direct interface'],
      'CreateDirectNetworkInterface',
      { PhysicalNetworkInterfaceId: 'port-4', InstanceId: 'tide-model', VlanId: 7 },
    ],
    [
      ['Change direct interface on port 3', { Instance: 'web-cache' }, 'Save'],
      'UpdateDirectNetworkInterface',
      { DirectNetworkInterfaceTyx: 'direct-1', InstanceId: 'web-cache' },
    ],
    [
      ['Change direct interface on port 3', { Instance: 'None' }, 'Save'],
      'UpdateDirectNetworkInterface',
      { DirectNetworkInterfaceTyx: 'direct-1', Detach: true },
    ],
    [
      ['Actions for direct interface on port 3', 'Delete', 'Delete direct interface'],
      'DeleteDirectNetworkInterface',
      { DirectNetworkInterfaceTyx: 'direct-1' },
    ],
    [['Edit', 'Remove 10.20.4.2', 'Save'], 'UpdateTimeServers', { Servers: ['time.harbour.example'] }],
  ],

  'Harbour 3/compute/launch': [
    [
      [{ Name: 'tides', Image: 'base 12', Size: 'small' }, 'None', 'Launch instance'],
      'LaunchInstances',
      { ClientToken: expect.any(String), ImageId: 'base 12', InstanceType: 'small', Tags: [{ Key: 'Name', Value: 'tides' }] },
    ],
  ],
  'Harbour 3/compute': [
    [['Stop sonar-intake', 'Stop sonar-intake'], 'StopInstances', { InstanceIds: ['sonar-intake'] }],
    [['Start web-cache'], 'StartInstances', { InstanceIds: ['web-cache'] }],
    [['Actions for sonar-intake', 'Restart', 'Restart sonar-intake'], 'RebootInstances', { InstanceIds: ['sonar-intake'] }],
    [
      ['Actions for sonar-intake', 'Delete', { 'Type sonar-intake to confirm': 'sonar-intake' }, 'Delete sonar-intake'],
      'TerminateInstances',
      { InstanceIds: ['sonar-intake'] },
    ],
    [['Actions for tide-model', 'Take address away', 'Take 10.20.4.156 away'], 'DisassociateAddress', { PublicIpAddress: '10.20.4.156' }],
    [
      ['Actions for web-cache', 'Give address', ...freeInterface, 'Give address'],
      'AssociateAddress',
      { InstanceId: 'web-cache', PublicIpAddress: free },
    ],
    [
      ['Automatic launch', 'Launch label-trainer automatically'],
      'UpdateAutoStartConfiguration',
      { AutoStartConfigurationTyx: 'autostart-2', Enabled: false },
    ],
    [
      ['Automatic launch', 'Create automatic launch', { 'Launch template': 'tide-model', Connector: 'SFP+' }, 'Create automatic launch'],
      'CreateAutoStartConfiguration',
      { LaunchTemplateId: 'tide-model', PhysicalConnectorType: 'SFP+', IpAddressAssignment: 'DHCP' },
    ],
    [
      ['Automatic launch', 'Change the automatic launch of label-trainer', { Connector: 'RJ45' }, 'Save'],
      'UpdateAutoStartConfiguration',
      {
        AutoStartConfigurationTyx: 'autostart-2',
        PhysicalConnectorType: 'RJ45',
      },
    ],
    [
      ['Automatic launch', 'Actions for label-trainer', 'Delete', 'Delete automatic launch'],
      'DeleteAutoStartConfiguration',
      { AutoStartConfigurationTyx: 'autostart-2' },
    ],
    [['Hardware', 'Detach Orlen Graphics Tensor 40', 'Detach Orlen Graphics Tensor 40'], 'DetachPciDevice', { PciDeviceId: 'pci-1' }],
    [['Hardware', 'Detach Deepline Radio', 'Detach Deepline Radio'], 'DetachUsbDevice', { UsbDeviceId: 'usb-2' }],
    [
      ['Hardware', 'Attach Deepline Sonar sampler', { Instance: 'tide-model' }, 'Attach Deepline Sonar sampler'],
      'AttachPciDevice',
      { PciDeviceId: 'pci-2', InstanceId: 'tide-model' },
    ],
    [
      ['Hardware', 'Attach Vessel Instruments Serial adapter', { Instance: 'tide-model' }, 'Attach Vessel Instruments Serial adapter'],
      'AttachUsbDevice',
      { UsbDeviceId: 'usb-1', InstanceId: 'tide-model' },
    ],
  ],

  'Harbour 3/updates': [
    [['Download 4.3.0'], 'DownloadUpdates'],
    [['Install them'], 'ConfigureAutoUpdateStrategy', { ...automatic, AutoInstall: true }],
    [[{ 'Check for updates: how often': 'Every week' }], 'ConfigureAutoUpdateStrategy', { ...automatic, AutoCheckFrequency: 'WEEKLY' }],
    [[{ 'Download them: how often': 'Every month' }], 'ConfigureAutoUpdateStrategy', { ...automatic, AutoDownloadFrequency: 'MONTHLY' }],
    [[{ 'Download them: how often': 'Every day' }], 'ConfigureAutoUpdateStrategy', { ...automatic, AutoDownloadFrequency: 'DAILY' }],
  ],
  'Pier 9/updates': [[['Install 4.3.0', 'Install 4.3.0'], 'InstallUpdates']],

  'Harbour 3/security': [
    [
      ['Actions for certificate for 10.20.9.20', 'Delete', 'Delete certificate'],
      'DeleteCertificate',
      { CertificateTyx: 'certificate-old' },
    ],
    [['Save certificate for 10.20.9.20'], 'saveCertificate', { certificate: 'certificate-old', name: '10.20.9.20' }],
    [['Show the secret of BRK2'], 'GetSecretAccessKey', { AccessKeyId: 'BRK2' }],
  ],
  'Harbour 3/alerts': [
    [
      ['Storage almost full', 'On the display'],
      'SetAlertSubscription',
      { Namespace: 'capacity', Name: 'Storage', State: 'SUBSCRIBED', Channels: ['email', 'display'] },
    ],
    [
      ['Clock', 'On the display'],
      'SetAlertSubscription',
      { Namespace: 'system', Name: 'Clock', State: 'SUBSCRIBED', Channels: ['display'] },
    ],
  ],
  'Harbour 3/logs': [
    [['Start export'], 'StartLogsExport'],
    [
      [{ Name: 'Serial', Value: '4711' }, 'Show logs', 'Save Access, File share'],
      'saveLog',
      {
        log: 'log-nfs',
        name: 'Harbour 3 Access, File share',
        size: 8_800_000,
        authenticationChallenge: given.authenticationChallenge,
      },
    ],
    [['Get new label'], 'GetReturnShippingLabel'],
    [['Open channel', ...material, 'Open channel'], 'OpenSupportChannel', sent],
    [['Close channel', ...material, 'Close channel'], 'CloseSupportChannel', sent],
  ],
  'Pier 9/logs': [[['Stop export', 'Stop export'], 'StopLogsExport']],
};
