/** What a device has and is when it is switched on. Most of it is kept as the answers tell it. */
import { randomBytes } from 'node:crypto';
import type { Fault } from './faults.ts';
import { createAlerts } from './state/alerts.ts';
import { createCompute } from './state/compute.ts';
import { createLogs } from './state/logs.ts';
import { createPorts, createVirtualInterfaces } from './state/network.ts';
import { createServices } from './state/services.ts';
import { createTimeline, daysAgo } from './state/time.ts';
import type { Language } from './words.ts';

export type LockState = 'LOCKED' | 'UNLOCKING' | 'UNLOCKED';
export type State = ReturnType<typeof createState>;

export interface StateOptions {
  /** A tag that the device has. */
  name?: string;
  deviceId?: string;
  model?: keyof typeof capacities;
  lockState?: LockState;
  /** The share of its storage that is in use: from 0 to 1. */
  storageUsed?: number;
  /** The names of alerts that sound. "Storage" is one of them by itself when more than 90% are in use. */
  alerting?: string[];
  /** Milliseconds from "UNLOCKING" to "UNLOCKED". */
  unlockTime?: number;
  /** Milliseconds that a service, an instance or a step of an update takes. */
  startTime?: number;
  /** Milliseconds after which the network gives an address. */
  addressTime?: number;
  /** Milliseconds for which a device that restarts does not answer. */
  restartTime?: number;
  /** Other words with which it tells how things stand. It understands no others then. */
  language?: Language;
  /** Bytes of each log. Without it they differ. */
  logSize?: number;
}

export interface Surroundings {
  /** Tells this device's addresses from those of others. */
  readonly number: number;
  readonly computePort: number;
  readonly certificates: { CertificateTyx: string; SubjectAlternativeNames: string[]; Certificate: string }[];
  readonly hasFault: (fault: Fault) => boolean;
}

export function createState(options: StateOptions, { number, computePort, certificates, hasFault }: Surroundings) {
  const { name, model = 'Korrin', storageUsed = 0.55, alerting = [], unlockTime = 1500, startTime = 300 } = options;
  const { addressTime = 100, restartTime = 1000 } = options;
  let { lockState = 'LOCKED' } = options;
  /** A device that starts unlocked has long been so. */
  let lockChangedAt = lockState === 'UNLOCKED' ? 0 : Date.now();
  return {
    /** "UNLOCKING" becomes "UNLOCKED" by itself. */
    get lockState() {
      if (lockState === 'UNLOCKING' && Date.now() - lockChangedAt >= unlockTime && !hasFault('stuck')) {
        lockState = 'UNLOCKED';
        lockChangedAt = Date.now();
      }
      return lockState;
    },
    set lockState(next) {
      lockState = next;
      lockChangedAt = Date.now();
    },
    get lockChangedAt() {
      return lockChangedAt;
    },
    ...createTimeline(),
    hasFault,
    language: options.language,
    startTime,
    addressTime,
    restartTime,
    computePort,
    /** Until then the device restarts and does not answer. */
    awayUntil: 0,
    /** The device still answers the call that shuts it down, and no more. */
    isShutDown: false,

    deviceId: options.deviceId ?? `d-${randomBytes(5).toString('hex')}`,
    model,
    tags: [...(name ? [{ Key: 'Name', Value: name }] : []), { Key: 'site', Value: 'Harbour' }, { Key: 'crew', Value: 'Night shift' }],
    features: { RemoteManagementState: 'DISABLED', RemoteMonitoringState: 'ENABLED' },
    /** Without what is left, which follows. */
    capacities: capacities[model](storageUsed),
    clusterState: 'ASSOCIATED',
    /** What belongs to the whole cluster may be locked though each member is unlocked. */
    isClusterLocked: false,
    bootstrapToken: undefined as string | undefined,

    latestVersion: '4.3.0',
    software: {
      InstalledVersion: '4.2.1',
      InstallState: 'INSTALLED',
      InstallingVersion: undefined as string | undefined,
      ErrorMessage: undefined as string | undefined,
      CertificateExpiry: new Date(daysAgo(-500) * 1000).toISOString(),
    },
    autoUpdate: {
      AutoCheck: true,
      AutoCheckFrequency: 'DAILY',
      AutoDownload: true,
      AutoDownloadFrequency: 'WEEKLY',
      AutoInstall: false,
      AutoInstallFrequency: 'MONTHLY',
      AutoReboot: false,
    },

    physicalInterfaces: createPorts(number),
    virtualInterfaces: createVirtualInterfaces(number),
    timeSources: [
      { Address: '10.20.4.2', State: 'IN_USE', Type: 'SERVER', Stratum: 2 },
      { Address: 'time.harbour.example', State: 'STANDBY', Type: 'SERVER', Stratum: 3 },
    ],

    services: createServices(number, computePort),
    certificates,
    accessKeys: [createAccessKey(), createAccessKey()],

    ...createCompute(number),
    ...createAlerts(storageUsed > 0.9 ? ['Storage', ...alerting] : alerting),

    logs: createLogs(options.logSize),
    logsExport: 'DISABLED',
    isSupportChannelOpen: false,
    returnLabel: { VersionDate: daysAgo(70), ShippingLabelUpdateStatus: 'SUCCEEDED' },
  };
}

const terabyte = 1e12;
const gigabyte = 1e9;

const capacities = {
  Korrin: (storageUsed: number) => [
    capacity('Storage', 'Byte', 38.4 * terabyte, storageUsed),
    capacity('Fast storage', 'Byte', 7 * terabyte, 0.41),
    capacity('Processors', 'Core', 52, 8 / 52),
    capacity('Memory', 'Byte', 208 * gigabyte, 16 / 208),
    capacity('Graphics', 'Device', 1, 0),
  ],
  Pelliq: (storageUsed: number) => [
    capacity('Storage', 'Byte', 7.6 * terabyte, storageUsed),
    capacity('Processors', 'Core', 24, 4 / 24),
    capacity('Memory', 'Byte', 96 * gigabyte, 8 / 96),
  ],
};

const capacity = (name: string, unit: string, total: number, used: number) => ({
  Name: name,
  Unit: unit,
  Total: total,
  Used: Math.round(total * used),
});

const createAccessKey = () => ({
  AccessKeyId: `BRK${randomBytes(6).toString('hex').toUpperCase()}`,
  SecretAccessKey: randomBytes(30).toString('base64'),
});
