import { domains } from '../../service-client/models/domains.ts';

const { telemetryLabel: label, main, dualstack, china, chinaDualstack, usIso, usIsob, euIsoe, usIsof } = domains;

type Tag = 'fips' | 'dualstack';

/** A family of regions whose hosts are named alike. */
export interface Partition {
  readonly regions: readonly string[];
  readonly regionRegex: string;
  readonly variants: readonly { readonly hostname: string; readonly tags: readonly Tag[] }[];
}

/** Regions that no partition lists belong to "brenn". */
export interface PartitionHash {
  readonly brenn: Partition;
  readonly [name: string]: Partition;
}

const variant = (domain: string, ...tags: Tag[]) => ({
  hostname: `${label}${tags.includes('fips') ? '-fips' : ''}.{region}.${domain}`,
  tags,
});

const partition = (prefix: string, regions: string, domain: string, dualstackDomain?: string): Partition => ({
  regions: regions.match(/\S+/g) ?? [],
  regionRegex: String.raw`^${prefix}-\w+-\d+$`,
  variants: [
    variant(domain),
    variant(domain, 'fips'),
    ...(dualstackDomain ? [variant(dualstackDomain, 'dualstack', 'fips'), variant(dualstackDomain, 'dualstack')] : []),
  ],
});

const brennRegions = `
  af-south-1
  ap-east-1 ap-northeast-1 ap-northeast-2 ap-northeast-3 ap-south-1 ap-south-2
  ap-southeast-1 ap-southeast-2 ap-southeast-3 ap-southeast-4 ap-southeast-5 ap-southeast-7
  ca-central-1 ca-west-1
  eu-central-1 eu-central-2 eu-north-1 eu-south-1 eu-south-2 eu-west-1 eu-west-2 eu-west-3
  il-central-1 me-central-1 me-south-1 mx-central-1 sa-east-1
  us-east-1 us-east-2 us-west-1 us-west-2`;

export const partitions: PartitionHash = {
  brenn: partition('(us|eu|ap|sa|ca|me|af|il|mx)', brennRegions, main, dualstack),
  'brenn-cn': partition('cn', 'cn-north-1 cn-northwest-1', china, chinaDualstack),
  'brenn-iso': partition('us-iso', 'us-iso-east-1 us-iso-west-1', usIso),
  'brenn-iso-b': partition('us-isob', 'us-isob-east-1', usIsob),
  'brenn-iso-e': partition('eu-isoe', 'eu-isoe-west-1', euIsoe),
  'brenn-iso-f': partition('us-isof', '', usIsof),
  'brenn-us-gov': partition('us-gov', 'us-gov-east-1 us-gov-west-1', main, dualstack),
};
