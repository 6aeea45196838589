import type { SessionData } from './session/session-data.ts';

/** Where the console answers in a family of regions. */
export interface Partition {
  readonly regions: RegExp;
  readonly defaultRegion: string;
  readonly rootDomain: string;
  readonly dualstackRootDomain?: string;
  /** Stands between the region and the domain. */
  readonly regionlessSubDomain: string;
  /** Begins the name of a host that serves all regions. */
  readonly globalSubDomain?: string;
  readonly dualstackGlobalSubDomain?: string;
}

export interface Settings {
  /** Packages of regions that no partition names come from the first one. */
  partitions: readonly [Partition, ...Partition[]];
  /** Ends the names by which the vendor's services know each other. */
  serviceDomain: string;
  /** Goes into the token of every tenant. */
  tenantTokenLabel: string;
  /** What holds for a session of which the page does not say it. */
  sessionDefaults: SessionData;
}

const regionlessSubDomain = 'console';

/**
 * What depends on who runs the console. The domains are reserved names that lead nowhere: who builds a page for the console sets its
 * own, as in `Object.assign(settings, { serviceDomain })`, before the page uses anything else of this folder.
 */
export const settings: Settings = {
  partitions: [
    {
      regions: /^(us|eu|ap|sa|ca|me|af|il|mx)-\w+-\d+$/,
      defaultRegion: 'us-east-1',
      rootDomain: 'brenn.example',
      dualstackRootDomain: 'brenn-dual.example',
      regionlessSubDomain,
    },
    {
      regions: /^cn-\w+-\d+$/,
      defaultRegion: 'cn-north-1',
      rootDomain: 'brenn-china.example',
      dualstackRootDomain: 'brenn-dual-china.example',
      regionlessSubDomain,
    },
    { regions: /^us-gov-\w+-\d+$/, defaultRegion: 'us-gov-west-1', rootDomain: 'brenn-gov.example', regionlessSubDomain },
    { regions: /^us-iso-\w+-\d+$/, defaultRegion: 'us-iso-east-1', rootDomain: 'brenn-iso.example', regionlessSubDomain },
    { regions: /^us-isob-\w+-\d+$/, defaultRegion: 'us-isob-east-1', rootDomain: 'brenn-isob.example', regionlessSubDomain },
    { regions: /^eu-isoe-\w+-\d+$/, defaultRegion: 'eu-isoe-west-1', rootDomain: 'brenn-isoe.example', regionlessSubDomain },
  ],
  serviceDomain: 'services.brenn.example',
  tenantTokenLabel: 'TELEMETRY_SINK_2026_12_23',
  sessionDefaults: { zandrelModeEnabled: false },
};

export const partitionOf = (region = '') => settings.partitions.find(({ regions }) => regions.test(region));
