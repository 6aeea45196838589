import { expect, test } from 'vitest';
import { domains } from '../models/domains.ts';
import { regionEndpoint } from './region-endpoint.ts';

const { main, china, usIso, usIsob, dualstack, dualstackTop } = domains;
const useFips = true;
const useDualstack = true;

test.each([
  // A service without rules of its own follows its region's family
  ['korrin', 'us-west-2', {}, `korrin.us-west-2.${main}`],
  ['korrin', 'cn-north-1', {}, `korrin.cn-north-1.${china}`],
  ['korrin', 'us-iso-east-1', {}, `korrin.us-iso-east-1.${usIso}`],
  ['korrin', 'us-isob-east-1', {}, `korrin.us-isob-east-1.${usIsob}`],
  ['korrin', 'us-west-2', { useFips, useDualstack }, `korrin-fips.us-west-2.${dualstack}`],
  // An exact region goes before any region
  ['lodix', 'us-east-1', {}, `lodix.${main}`],
  ['lodix', 'eu-central-1', {}, `lodix.eu-central-1.${main}`],
  ['zolvet', 'us-gov-west-1', { useFips }, `zolvet.us-gov.${main}`],
  ['ruxel', 'us-east-1', { useDualstack }, `api.ruxel.us-east-1.${dualstackTop}`],
  ['ruxel', 'ap-northeast-1', { useDualstack }, `ruxel.ap-northeast-1.${dualstack}`],
  // Global services, and the families in which they are not
  ['perrow', 'eu-west-1', {}, `perrow.${main}`, 'us-east-1'],
  ['perrow', 'cn-northwest-1', {}, `perrow.cn-north-1.${china}`, 'cn-north-1'],
  ['perrow', 'us-gov-east-1', {}, `perrow.us-gov.${main}`, 'us-gov-west-1'],
  ['grell', 'us-gov-east-1', {}, `grell.us-gov-east-1.${main}`],
  // The family's general rule goes before the service's rule for any region
  ['perrow', 'us-isob-east-1', {}, `perrow.us-isob-east-1.${usIsob}`],
  ['drumic', 'us-east-1', { useFips }, `fips.drumic.us-east-1.${main}`],
  ['drumic', 'cn-north-1', { useFips }, `drumic-fips.cn-north-1.${china}`],
  // FIPS hosts that are the usual ones
  ['vantro', 'us-gov-west-1', { useFips }, `vantro.us-gov-west-1.${main}`],
  ['vantro', 'us-west-2', { useFips }, `vantro-fips.us-west-2.${main}`],
  ['yastro-ranking', 'us-west-2', { useFips }, `yastro-ranking.us-west-2.${dualstack}`],
])('%s in %s with %o answers at %s', (endpointPrefix, region, settings, host, signedFor = region) => {
  expect(regionEndpoint({ endpointPrefix, region, ...settings })).toEqual({ url: new URL(`https://${host}`), region: signedFor });
});

test.each(['', 'elsewhere.test/', 'us-west-2@elsewhere', 'US West'])('the region "%s" is refused', (region) => {
  expect(() => regionEndpoint({ endpointPrefix: 'korrin', region })).toThrow(`"${region}" is not a region`);
});
