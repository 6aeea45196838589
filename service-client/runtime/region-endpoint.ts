import { domains } from '../models/domains.ts';
import {
  dualstackFipsRules,
  dualstackRules,
  type EndpointRecord,
  fipsRules,
  patterns,
  type Rules,
  rules,
} from '../models/endpoint-rules.ts';
import type { Place } from './locate.ts';

interface Wanted {
  readonly region: string;
  readonly endpointPrefix: string;
  readonly useFips?: boolean;
  readonly useDualstack?: boolean;
}

/** Where a service answers for a region. */
export function regionEndpoint({ region, endpointPrefix, useFips, useDualstack }: Wanted): Place {
  // The region becomes part of the host name: nothing in it may lead to another host.
  if (!/^[a-z\d-]+$/.test(region)) {
    throw new Error(`"${region}" is not a region. A region has lower-case letters, digits and hyphens only, as in "us-west-2".`);
  }
  const usual = useDualstack ? dualstackRules : rules;
  const fips = useDualstack ? dualstackFipsRules : fipsRules;
  const rule = findRule(useFips ? fips : usual, region, endpointPrefix);
  const { endpoint, signingRegion = region }: EndpointRecord = typeof rule === 'string' ? patterns[rule] : rule;
  const values = { ...domains, region, service: endpointPrefix };
  const host = endpoint.replace(/\{(\w+)\}/g, (_, name: keyof typeof values) => values[name]);
  return { url: new URL(`https://${host}`), region: signingRegion };
}

/** The rule that names the region most exactly; among such rules the one that names the service. */
function findRule(table: Rules, region: string, service: string) {
  const [first, second] = region.split('-');
  for (const place of [region, `${first}-${second}-*`, `${first}-*`]) {
    const rule = table[`${place}/${service}`] ?? table[`${place}/*`];
    if (rule) return rule;
  }
  return table[`*/${service}`] ?? table['*/*'];
}
