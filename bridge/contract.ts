/** The only door between the page and the rest of the application: every call that the page can make. */
import { z } from 'zod';
import type { Service } from '../service-client/definition/notation.ts';
import type { Input, OperationName, Output } from '../service-client/definition/values.ts';
import type { model as deviceModel } from '../service-client/models/device.ts';
import type { model as jobsModel } from '../service-client/models/korrin.ts';
import type { model as computeModel } from '../service-client/models/ruxel.ts';
import type { model as remoteModel } from '../service-client/models/virradevicemanagement.ts';
import type { CredentialPlace } from '../service-client/runtime/credentials/credentials.ts';
import { ChosenFile } from './chosen-file.ts';

type DeviceModel = typeof deviceModel;
/** Others may use members that are not written down; the page uses none. */
type ComputeModel = Service<(typeof computeModel)['operations']>;

/** What the page may ask of a device as it is. Unlocking, moving files and changing a port have calls of their own. */
const deviceOperations = [
  'DescribeCluster',
  'DescribeClusterBootstrap',
  'DescribeClusteredService',
  'DescribeDevice',
  'DescribeFeatures',
  'SetFeatures',
  'RebootDevice',
  'RebootDisplay',
  'ShutdownDevice',
  'DescribePhysicalNetworkInterfaces',
  'UpdateMtuSize',
  'CreateVirtualNetworkInterface',
  'DescribeVirtualNetworkInterfaces',
  'UpdateVirtualNetworkInterface',
  'DeleteVirtualNetworkInterface',
  'CreateDirectNetworkInterface',
  'DescribeDirectNetworkInterfaces',
  'UpdateDirectNetworkInterface',
  'DeleteDirectNetworkInterface',
  'DescribeTimeSources',
  'UpdateTimeServers',
  'ListServices',
  'DescribeService',
  'StartService',
  'StopService',
  'UpdateService',
  'GetNotificationConfiguration',
  'PutNotificationConfiguration',
  'CreateAutoStartConfiguration',
  'DescribeAutoStartConfigurations',
  'UpdateAutoStartConfiguration',
  'DeleteAutoStartConfiguration',
  'ListPciDevices',
  'AttachPciDevice',
  'DetachPciDevice',
  'ListUsbDevices',
  'AttachUsbDevice',
  'DetachUsbDevice',
  'CheckForUpdates',
  'DownloadUpdates',
  'InstallUpdates',
  'DescribeDeviceSoftware',
  'ConfigureAutoUpdateStrategy',
  'DescribeAutoUpdateStrategies',
  'ListAccessKeys',
  'GetSecretAccessKey',
  'ListCertificates',
  'DeleteCertificate',
  'CreateTags',
  'DescribeTags',
  'DeleteTags',
  'ListAlerts',
  'SetAlertSubscription',
  'ListAlertHistory',
  'ListLogs',
  'DescribeLogsExport',
  'StartLogsExport',
  'StopLogsExport',
  'OpenSupportChannel',
  'CloseSupportChannel',
  'DescribeReturnShippingLabel',
  'GetReturnShippingLabel',
] as const satisfies readonly OperationName<DeviceModel>[];

/** What hands a cluster secrets or changes it. */
const clusterOperations = [
  'UnlockCluster',
  'AssociateDevice',
  'DisassociateDevice',
] as const satisfies readonly OperationName<DeviceModel>[];

/** What the page may ask of the compute service that a device hosts. */
const computeOperations = [
  'DescribeImages',
  'DescribeInstances',
  'DescribeInstanceTypes',
  'LaunchInstances',
  'StartInstances',
  'StopInstances',
  'RebootInstances',
  'TerminateInstances',
  'AssociateAddress',
  'DisassociateAddress',
  'DescribeLaunchTemplates',
  'DescribeLaunchTemplateVersions',
] as const satisfies readonly OperationName<ComputeModel>[];

const remoteOperations = [
  'CreateTask',
  'CancelTask',
  'DescribeTask',
  'ListTasks',
  'DescribeExecution',
  'ListExecutions',
  'DescribeDevice',
  'DescribeDeviceRuxelInstances',
  'ListDeviceResources',
  'ListDevices',
] as const satisfies readonly OperationName<typeof remoteModel>[];

const jobOperations = ['ListJobs', 'DescribeJob', 'GetKorrinUsage'] as const satisfies readonly OperationName<typeof jobsModel>[];

const id = z.uuid();
const members = z.record(z.string(), z.unknown());
const authenticationChallenge = z.record(z.string().min(1), z.string());
const addressing = {
  assignment: z.string(),
  fixed: z.strictObject({ IpAddress: z.string(), Netmask: z.string(), DefaultGateway: z.string().optional() }).optional(),
};

const newAddress = {
  address: z.string(),
  /** Of the certificate that the operator trusts there. */
  fingerprint: z.string().optional(),
  /** The operator knows that others can read what goes to an address with "http:". */
  isUnencrypted: z.boolean().optional(),
};

/** What each call takes. It is checked before anything else happens. */
export const inputs = {
  listDevices: z.void(),
  /** The device must answer before it is listed. One that is in the list already moves to this address. */
  addDevice: z.strictObject({ name: z.string(), ...newAddress }),
  renameDevice: z.strictObject({ id, name: z.string().trim().min(1) }),
  /** The device must answer there before its address changes. */
  changeAddress: z.strictObject({ id, ...newAddress }),
  forgetDevice: z.strictObject({ id }),
  describeDevice: z.strictObject({ id }),
  /** From now on the device is expected to show this certificate. It must answer first: another device may have its address. */
  trustDevice: z.strictObject({ id, fingerprint: z.string() }),
  /** Ends when the device has accepted its unlock material; `describeDevice` tells how the unlocking goes on. */
  unlockDevice: z.strictObject({ id, manifestSecret: z.string().min(1), authenticationChallenge }),
  /** Lists come whole, unless the input has `MaxResults`. */
  callDevice: z.strictObject({ id, operation: z.enum(deviceOperations), input: members }),
  /** Gives devices that call themselves members of a cluster in the order in which to ask them about it: first the one that most others name. */
  listMembersByTrust: z.strictObject({ members: z.array(id) }),
  /**
   * Goes through the device that the other members confirm, or through the one that the operator chose as the speaker. `shown`: the devices' own ids
   * of those that the page showed as members. `address`: where one is that is to be removed, if only the cluster tells of it.
   */
  callCluster: z.strictObject({
    members: z.array(id),
    shown: z.array(z.string()),
    speaker: id.optional(),
    address: z.string().optional(),
    operation: z.enum(clusterOperations),
    input: members,
  }),
  /** Gives a port of the device another address. Where it is the one that the device is reached at, the list follows it. */
  changePort: z.strictObject({ id, port: z.string(), ...addressing }),
  callCompute: z.strictObject({ id, operation: z.enum(computeOperations), input: members }),

  /** Asks the operator where to save it. Ends when the file is whole; `listTransfers` tells how far it is. */
  saveLog: z.strictObject({ id, log: z.string(), name: z.string(), size: z.number().optional(), authenticationChallenge }),
  describeCertificate: z.strictObject({ id, certificate: z.string() }),
  saveCertificate: z.strictObject({ id, certificate: z.string(), name: z.string() }),
  /** Ends when the device has the whole package. */
  uploadUpdate: z.strictObject({ id, file: z.instanceof(ChosenFile) }),
  /** Uploads the package of an earlier upload. */
  uploadAgain: z.strictObject({ id, transfer: id }),
  listTransfers: z.strictObject({ id }),
  cancelTransfer: z.strictObject({ transfer: id }),
  /** Opens the folder of a saved file. */
  showFile: z.strictObject({ transfer: id }),

  /** Without a question: what is under way ends. */
  closeWindow: z.void(),

  /** The vendor's services are called with this account. */
  describeAccount: z.void(),
  /** A region alone leaves the profile as it is; a profile brings its own region. */
  chooseAccount: z.strictObject({ profile: z.string().optional(), region: z.string().optional() }),
  /** Until Tessary ends, keys may be used that nobody put on this computer: the network offers them. */
  acceptFoundKeys: z.void(),
  callRemoteDevices: z.strictObject({ operation: z.enum(remoteOperations), input: members }),
  callJobs: z.strictObject({ operation: z.enum(jobOperations), input: members }),
};

interface Answers {
  listDevices: DeviceList;
  addDevice: AddedDevice;
  renameDevice: undefined;
  changeAddress: undefined;
  forgetDevice: undefined;
  describeDevice: DeviceStatus;
  trustDevice: undefined;
  unlockDevice: undefined;
  callDevice: object;
  listMembersByTrust: readonly string[];
  callCluster: object;
  changePort: undefined;
  callCompute: object;
  saveLog: SaveResult;
  describeCertificate: CertificateFacts;
  saveCertificate: SaveResult;
  uploadUpdate: undefined;
  uploadAgain: undefined;
  listTransfers: Transfer[];
  cancelTransfer: undefined;
  showFile: undefined;
  closeWindow: undefined;
  describeAccount: Account;
  chooseAccount: undefined;
  acceptFoundKeys: undefined;
  callRemoteDevices: object;
  callJobs: object;
}

export type CallName = keyof Answers;

/** What answers the calls. A call that fails throws an error that carries a `problem`. */
export type Bridge = {
  readonly [Call in CallName]: (input: z.infer<(typeof inputs)[Call]>) => Promise<Answers[Call]>;
};

/** The calls as the page makes them: chosen files are files, and an operation's answer has the operation's type. */
export type PageBridge = {
  readonly [Call in Exclude<CallName, keyof OperationCalls>]: (input: WithFiles<z.infer<(typeof inputs)[Call]>>) => Promise<Answers[Call]>;
} & OperationCalls;

type WithFiles<Input> = { [Name in keyof Input]: Input[Name] extends ChosenFile ? File : Input[Name] };

interface OperationCalls {
  callDevice: OperationCall<DeviceModel, DeviceOperation, { id: string }>;
  callCluster: OperationCall<
    DeviceModel,
    ClusterOperation,
    { members: readonly string[]; shown: readonly string[]; speaker?: string | undefined; address?: string | undefined }
  >;
  callCompute: OperationCall<ComputeModel, ComputeOperation, { id: string }>;
  callRemoteDevices: OperationCall<typeof remoteModel, RemoteOperation>;
  callJobs: OperationCall<typeof jobsModel, JobOperation>;
}

type OperationCall<Of extends Service, Name extends OperationName<Of>, Target = unknown> = <Called extends Name>(
  call: Target & { operation: Called; input: Input<Of, Called> },
) => Promise<Shown<Output<Of, Called>>>;

/** An answer as the page gets it: without whole numbers from 2^53 on, which are rounded. */
export type Shown<Value> = Value extends bigint ? never : Value extends Date ? Value : { [Name in keyof Value]: Shown<Value[Name]> };

export type DeviceOperation = (typeof deviceOperations)[number];
export type DeviceInput<Name extends DeviceOperation> = Input<DeviceModel, Name>;
export type DeviceAnswer<Name extends DeviceOperation> = Shown<Output<DeviceModel, Name>>;
export type ClusterOperation = (typeof clusterOperations)[number];
export type ClusterInput<Name extends ClusterOperation> = Input<DeviceModel, Name>;
export type ComputeOperation = (typeof computeOperations)[number];
export type ComputeInput<Name extends ComputeOperation> = Input<ComputeModel, Name>;
export type ComputeAnswer<Name extends ComputeOperation> = Shown<Output<ComputeModel, Name>>;
export type RemoteOperation = (typeof remoteOperations)[number];
export type RemoteInput<Name extends RemoteOperation> = Input<typeof remoteModel, Name>;
export type RemoteAnswer<Name extends RemoteOperation> = Shown<Output<typeof remoteModel, Name>>;
export type JobOperation = (typeof jobOperations)[number];
export type JobInput<Name extends JobOperation> = Input<typeof jobsModel, Name>;
export type JobAnswer<Name extends JobOperation> = Shown<Output<typeof jobsModel, Name>>;

export interface DeviceList {
  readonly devices: readonly Device[];
  /** What is known of each device without asking it, by its id. */
  readonly known: { readonly [id: string]: DeviceStatus };
  /** Where a damaged list is, when Tessary could read nothing of it, or not all. */
  readonly damagedList?: string | undefined;
  /** Whether that is because this user of the computer has no right to read it. */
  readonly isListClosed?: boolean;
}

export interface Device {
  readonly id: string;
  readonly name: string;
  readonly address: string;
  /** The device's own id, as it told it when the operator added it or said where it is. What it claims by itself may be the id of another. */
  readonly deviceId?: string | undefined;
}

export interface AddedDevice extends Device {
  /** How the list had it, if it was there already. */
  readonly before?: Pick<Device, 'name' | 'address'> | undefined;
}

export interface DeviceStatus {
  /** "LOCKED", "UNLOCKING", "UNLOCKED" or what else the device said last; absent while it has not answered yet. */
  readonly lockState?: string | undefined;
  /** Also that of an earlier run of Tessary. */
  readonly answeredAt?: Date | undefined;
  /** Milliseconds that the last answer took. */
  readonly answerTime?: number | undefined;
  /** Why the device could not be asked just now. */
  readonly problem?: Problem | undefined;
  /** How the last unlocking ended, where it did not end well. */
  readonly unlocking?: 'failed' | 'timedOut' | undefined;
  /** When Tessary handed the unlock material over that the device is unlocking with. */
  readonly unlockingSince?: Date | undefined;
  /** Why it does not answer, or soon will not, where it was told to go; until it is back. */
  readonly away?: { readonly reason: 'restart' | 'update' | 'shutDown'; readonly since: Date } | undefined;
  /** Whether one that is back has restarted since it was told to go. Absent where its answers prove neither. */
  readonly hasRestarted?: boolean | undefined;
  readonly description?: Partial<DeviceAnswer<'DescribeDevice'>> | undefined;
  /** These a device tells only while it is unlocked. */
  readonly alerts?: DeviceAnswer<'ListAlerts'>['Alerts'] | undefined;
  readonly software?: DeviceAnswer<'DescribeDeviceSoftware'> | undefined;
  /** How many times in a row it has not told its alerts. Those that are known may be over then, and new ones missing. */
  readonly missedAlerts?: number | undefined;
}

export interface CertificateFacts {
  readonly validUntil: Date;
}

/** A file on its way from or to a device. */
export interface Transfer {
  readonly id: string;
  /** The log, or "update". */
  readonly subject: string;
  readonly fileName: string;
  readonly startedAt: Date;
  readonly endedAt?: Date | undefined;
  /** Bytes. */
  readonly moved: number;
  readonly size?: number | undefined;
  readonly state: 'running' | 'done' | 'failed' | 'cancelled';
  /** Why it failed. */
  readonly problem?: Problem | undefined;
}

/** 'cancelled': the operator chose no place, or changed their mind later. */
export type SaveResult = 'saved' | 'cancelled';

export interface Account {
  /** The path of the file in which the access keys are. */
  readonly credentialsFile: string;
  /** The names in the shared files of this computer. */
  readonly profiles: readonly string[];
  /** Absent until the operator has chosen one, where it is not known any more which one it was. */
  readonly profile?: string | undefined;
  readonly region?: string | undefined;
  /** Where the damaged file is that told which account it was. */
  readonly damagedChoice?: string | undefined;
  /** Those that can be chosen. */
  readonly regions: readonly string[];
  /** When one of the vendor's services last answered. */
  readonly answeredAt?: Date | undefined;
  /** Where the access key was found that was last called with. */
  readonly keysFrom?: CredentialPlace | undefined;
}

export type Problem =
  | { readonly kind: 'badAddress' }
  | { readonly kind: 'alreadyListed'; readonly name: string }
  /** The device tells the id of one in the list, but its certificate does not prove that it is that one. */
  | { readonly kind: 'maybeListed'; readonly name: string }
  | { readonly kind: 'silent' }
  /** The device has taken the new address. This computer does not reach it there. */
  | { readonly kind: 'outOfReach'; readonly address: string }
  /** Another device has the address. */
  | { readonly kind: 'otherDevice' }
  /** What answers is no device, or its answer is damaged. */
  | { readonly kind: 'unreadable' }
  /** Something between this computer and the device answers with a web page. */
  | { readonly kind: 'webPage' }
  /** An empty file came, though the device has told that there is something in it. */
  | { readonly kind: 'emptyFile' }
  /** The pages of a list come again, or go on and on. */
  | { readonly kind: 'endlessList' }
  /** Nobody known has signed the certificate, or it is not the one that was trusted before. */
  | { readonly kind: 'certificate'; readonly fingerprint: string }
  /** The address has no encryption, and the operator has not agreed to that. */
  | { readonly kind: 'unencrypted' }
  /** The device says that the caller is wrong. */
  | { readonly kind: 'refused'; readonly message: string; readonly code: string }
  /** It has too many calls to answer just now. This one it did not take. */
  | { readonly kind: 'busy' }
  /** The device says that it cannot. */
  | { readonly kind: 'failed'; readonly message: string; readonly code: string }
  /** It does not work now, and said nothing of why. */
  | { readonly kind: 'outOfOrder' }
  /** A new interface waits for an address of the network. */
  | { readonly kind: 'noAddress' }
  /** The device's compute service does not run. */
  | { readonly kind: 'noCompute' }
  /** It may run, but the device tells no address or no access key for it. */
  | { readonly kind: 'untoldCompute' }
  /** The compute service does not answer. The device itself may. */
  | { readonly kind: 'silentCompute' }
  /**
   * No device of a cluster is confirmed by all others as a member. It was told nothing. `doubters`: the `count` devices that do not confirm `speaker`,
   * which most others do. Without any, none can be told something now.
   */
  | { readonly kind: 'noSpeaker'; readonly speaker: string; readonly doubters: string; readonly count: number }
  /** The cluster does not know the device that was to be removed, or knows another by its id. It was told nothing. */
  | { readonly kind: 'notMember' }
  /** The operator called it off. */
  | { readonly kind: 'cancelled' }
  | { readonly kind: 'notSaved'; readonly message: string; readonly diskIsFull: boolean }
  /** No credentials for the vendor's services, or no region. */
  | { readonly kind: 'noAccount' }
  /** Nobody has told this computer where the vendor's services answer: that stands in the environment variable `setting`. */
  | { readonly kind: 'noDomain'; readonly setting: string }
  /** No name server knows the name under which a service of the vendor should answer. Some say so also without any network. */
  | { readonly kind: 'nameNotFound'; readonly name: string }
  /** What the operator had chosen is damaged. */
  | { readonly kind: 'lostAccount' }
  /** There is an account, but something is wrong with what this computer knows of it. */
  | { readonly kind: 'badAccount'; readonly message: string }
  /** This computer has no keys, but the network offers some, and the operator has not agreed to use them. */
  | { readonly kind: 'foundKeys' }
  /** A fault of Tessary. The reason is in the log, in the folder `logs`. */
  | { readonly kind: 'unexpected'; readonly logs?: string };
