import { type PartitionHash, partitions } from './partitions.ts';
import { asOperation, type Setting } from './setting.ts';
import { signingName } from './values.ts';

interface HostFlags {
  readonly useFipsEndpoint?: boolean;
  readonly useDualstackEndpoint?: boolean;
}

interface PartitionOptions extends HostFlags {
  readonly signingService: string;
  readonly partitionHash: PartitionHash;
}

/** Where a region's host is, and what signatures of calls to it name. */
export interface RegionInfo {
  readonly partition: string;
  readonly hostname: string;
  readonly signingService: string;
  readonly signingRegion?: string | undefined;
}

export type RegionInfoProvider = (region: string, flags: HostFlags) => Promise<Partial<RegionInfo> | undefined>;

export interface EndpointSettings {
  /** In place of the one that follows from the region. */
  readonly endpoint?: string | Setting<URL> | undefined;
  /** False for plain HTTP to the endpoint that follows from the region. */
  readonly tls?: boolean | undefined;
  readonly useDualstackEndpoint?: Setting<boolean> | undefined;
  readonly urlParser?: ((text: string) => URL) | undefined;
  readonly regionInfoProvider?: RegionInfoProvider | undefined;
}

interface Unresolved extends EndpointSettings {
  readonly region: () => Promise<string>;
  readonly useFipsEndpoint: () => Promise<boolean>;
  readonly urlParser: (text: string) => URL;
  readonly regionInfoProvider: RegionInfoProvider;
}

const hostLabel = /^([a-z\d]|[a-z\d][a-z\d-]{0,61}[a-z\d])$/i;

/** Settles which endpoint calls go to: the given one, or the one of the region at the time of each call. */
export function resolveEndpointSettings<Config extends Unresolved>(config: Config) {
  const { endpoint: given, tls = true, urlParser } = config;
  const useDualstackEndpoint = asOperation(config.useDualstackEndpoint ?? false);

  const regionInfo = async () => {
    const region = await config.region();
    if (!hostLabel.test(region)) throw new Error('Invalid region in client config');
    const flags = { useFipsEndpoint: await config.useFipsEndpoint(), useDualstackEndpoint: await useDualstackEndpoint() };
    return (await config.regionInfoProvider(region, flags)) ?? {};
  };
  const endpointOfRegion = async () => {
    const { hostname } = await regionInfo();
    if (!hostname) throw new Error('Cannot resolve hostname from client config');
    return urlParser(`${tls ? 'https' : 'http'}://${hostname}`);
  };

  return Object.assign(config, {
    tls,
    useDualstackEndpoint,
    regionInfo,
    isCustomEndpoint: given !== undefined,
    endpoint: given === undefined ? endpointOfRegion : asOperation(typeof given === 'string' ? urlParser(given) : given),
  });
}

export function resolvePartitionEndpoint(
  region: string,
  { useFipsEndpoint = false, useDualstackEndpoint = false, signingService, partitionHash }: PartitionOptions,
): RegionInfo {
  const listed = Object.entries(partitionHash).find(([, { regions }]) => regions.includes(region));
  const [partition, { regionRegex, variants }] = listed ?? ['brenn', partitionHash.brenn];
  const variant = variants.find(
    ({ tags }) => tags.includes('fips') === useFipsEndpoint && tags.includes('dualstack') === useDualstackEndpoint,
  );
  if (!variant) {
    const flags = `useFipsEndpoint ${useFipsEndpoint}, useDualstackEndpoint ${useDualstackEndpoint}`;
    throw new Error(`Endpoint resolution failed for: region ${region}, ${flags}`);
  }
  const hostname = variant.hostname.replace('{region}', region);
  const regionInHost = new RegExp(regionRegex.replace(/^\^/, String.raw`\.`).replace(/\$$/, String.raw`\.`));
  const signingRegion = useFipsEndpoint ? hostname.match(regionInHost)?.[0].slice(1, -1) : undefined;
  return { partition, signingService, hostname, signingRegion };
}

export const regionInfoProvider: RegionInfoProvider = async (region, flags) =>
  resolvePartitionEndpoint(region, { ...flags, signingService: signingName, partitionHash: partitions });
