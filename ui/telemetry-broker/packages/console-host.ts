/*
 * Builds the host name of the console for a region, with the first partition standing in when the
 * region belongs to none.
 */
import { partitionOf, settings } from '../settings.ts';

export function consoleHostOf(region: string, isDualstack = false) {
  const { regionlessSubDomain, rootDomain, globalSubDomain, dualstackRootDomain, dualstackGlobalSubDomain } =
    partitionOf(region) ?? settings.partitions[0];
  // Dual stack has an effect only where the partition names a domain for it.
  const [global, domain] =
    isDualstack && dualstackRootDomain ? [dualstackGlobalSubDomain, dualstackRootDomain] : [globalSubDomain, rootDomain];
  return `${global ?? `${region}.${regionlessSubDomain}`}.${domain}`;
}
