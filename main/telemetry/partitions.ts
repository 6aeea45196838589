import { domains } from '../../service-client/models/domains.ts';
import { regions } from '../../service-client/models/regions.ts';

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

const partition = (prefix: string, regions: readonly string[], domain: string, dualstackDomain?: string): Partition => ({
  regions,
  regionRegex: String.raw`^${prefix}-\w+-\d+$`,
  variants: [
    variant(domain),
    variant(domain, 'fips'),
    ...(dualstackDomain ? [variant(dualstackDomain, 'dualstack', 'fips'), variant(dualstackDomain, 'dualstack')] : []),
  ],
});

export const partitions: PartitionHash = {
  brenn: partition('(us|eu|ap|sa|ca|me|af|il|mx)', regions.brenn, main, dualstack),
  'brenn-cn': partition('cn', regions['brenn-cn'], china, chinaDualstack),
  'brenn-iso': partition('us-iso', regions['brenn-iso'], usIso),
  'brenn-iso-b': partition('us-isob', regions['brenn-iso-b'], usIsob),
  'brenn-iso-e': partition('eu-isoe', regions['brenn-iso-e'], euIsoe),
  'brenn-iso-f': partition('us-isof', [], usIsof),
  'brenn-us-gov': partition('us-gov', regions['brenn-us-gov'], main, dualstack),
};
