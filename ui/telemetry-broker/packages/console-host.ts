import { settings } from '../settings.ts';

export function consoleHostOf(region: string, isDualstack = false) {
  const partition = settings.partitions.find(({ regions }) => regions.test(region)) ?? settings.partitions[0];
  const { regionlessSubDomain, rootDomain, globalSubDomain, dualstackRootDomain, dualstackGlobalSubDomain } = partition;
  const [global, domain] =
    isDualstack && dualstackRootDomain ? [dualstackGlobalSubDomain, dualstackRootDomain] : [globalSubDomain, rootDomain];
  return `${global ?? `${region}.${regionlessSubDomain}`}.${domain}`;
}
