/*
 * Checks how a region and its flags become a host, and how the endpoint settings use that host.
 * The table covers partitions, the FIPS and dualstack variants, and a region that no partition
 * lists. The other tests show that a custom endpoint needs no region, that the region is asked for
 * at each call, and which errors a call fails with.
 */
import { expect, test } from 'vitest';
import { domains } from '../../service-client/models/domains.ts';
import { regionInfoProvider, resolveEndpointSettings } from './endpoint.ts';

const { main, china, chinaDualstack, dualstack, usIso } = domains;
const useFipsEndpoint = true;
const useDualstackEndpoint = true;

// A signing region is expected only for a listed region with FIPS: cn-north-1 has one, while the
// unlisted cn-south-9 has none despite the flag.
test.each([
  ['us-east-1', {}, 'brenn', `ondritelemetry.us-east-1.${main}`],
  ['us-east-1', { useFipsEndpoint }, 'brenn', `ondritelemetry-fips.us-east-1.${main}`, 'us-east-1'],
  ['us-gov-west-1', { useDualstackEndpoint }, 'brenn-us-gov', `ondritelemetry.us-gov-west-1.${dualstack}`],
  ['us-iso-east-1', { useFipsEndpoint }, 'brenn-iso', `ondritelemetry-fips.us-iso-east-1.${usIso}`, 'us-iso-east-1'],
  ['cn-north-1', { useFipsEndpoint, useDualstackEndpoint }, 'brenn-cn', `ondritelemetry-fips.cn-north-1.${chinaDualstack}`, 'cn-north-1'],
  ['cn-north-1', {}, 'brenn-cn', `ondritelemetry.cn-north-1.${china}`],
  // What no partition lists belongs to the first, whatever it looks like
  ['cn-south-9', { useFipsEndpoint }, 'brenn', `ondritelemetry-fips.cn-south-9.${main}`],
])('%s with %o is in %s, at %s', async (region, flags, partition, hostname, signingRegion?: string) => {
  // `toEqual` ignores properties that are undefined, so rows without a signing region pass whether
  // the property is missing or undefined.
  expect(await regionInfoProvider(region, flags)).toEqual({
    partition,
    hostname,
    signingService: 'ondritelemetrytovask',
    signingRegion,
  });
});

const settings = {
  region: async () => 'us-east-1',
  useFipsEndpoint: async () => false,
  urlParser: (text: string) => new URL(text),
  regionInfoProvider,
};

test('a given endpoint is used whatever the region', async () => {
  // Asking for the region would reject and thereby fail the test.
  const region = () => Promise.reject(new Error('asked for the region'));
  const { endpoint, isCustomEndpoint } = resolveEndpointSettings({ ...settings, region, endpoint: 'https://telemetry.test:8443/in' });
  expect(isCustomEndpoint).toBe(true);
  expect(await endpoint()).toEqual(new URL('https://telemetry.test:8443/in'));
});

test('each call goes to the region of its time, and one that fails spoils none after it', async () => {
  let region = 'us-east-1';
  const { endpoint, isCustomEndpoint } = resolveEndpointSettings({ ...settings, region: async () => region, tls: false });
  expect(isCustomEndpoint).toBe(false);
  expect(await endpoint()).toEqual(new URL(`http://ondritelemetry.us-east-1.${main}`));
  // The loop assigns to the outer `region`, which the settings read at each call. The last value
  // has 64 characters, one more than a DNS label may have.
  for (region of ['us_east_1', '-us-east-1', 'elsewhere.test/', 'us-east-1\n', '', 'a'.repeat(64)]) {
    await expect(endpoint()).rejects.toThrow('Invalid region in client config');
  }
  region = 'eu-west-1';
  // Succeeds only if neither the first host nor one of the failures was kept.
  expect(await endpoint()).toEqual(new URL(`http://ondritelemetry.eu-west-1.${main}`));
});

// In the last row the message has to name the region, then false for FIPS and true for dualstack,
// since that partition offers no such host.
test.each([
  [{ regionInfoProvider: async () => undefined }, 'Cannot resolve hostname from client config'],
  [{ regionInfoProvider: async () => ({}) }, 'Cannot resolve hostname from client config'],
  [{ region: async () => 'us-iso-east-1', useDualstackEndpoint }, /^Endpoint resolution failed for: .*us-iso-east-1.*false.*true/],
])('a region without a host fails the call: %o', async (change, message) => {
  await expect(resolveEndpointSettings({ ...settings, ...change }).endpoint()).rejects.toThrow(message);
});
