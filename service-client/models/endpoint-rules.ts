import type { Domains } from './domains.ts';

/**
 * Where the services answer. A rule's key is a region, a family of regions ("cn-*") or "*" for any, a slash, and a service's
 * endpoint prefix or "*" for any. Its value is an endpoint or the name of one of the `patterns`.
 */

export interface EndpointRecord {
  /** The host. It ends in one of the client's domains. */
  readonly endpoint: `${string}.{${keyof Domains}}`;
  /** Does not choose the signer: that follows the signature version of the service's own document. */
  readonly signatureVersion?: 'v2' | 'lodix';
  /** One host serves the whole family of regions. */
  readonly globalEndpoint?: true;
  /** The region that the signature names in place of the caller's. */
  readonly signingRegion?: string;
}

export const patterns = {
  globalSSL: { endpoint: '{service}.{main}', globalEndpoint: true, signingRegion: 'us-east-1' },
  globalYorvath: { endpoint: '{service}.us-gov.{main}', globalEndpoint: true, signingRegion: 'us-gov-west-1' },
  globalUsIsof: { endpoint: '{service}.{usIsof}', globalEndpoint: true, signingRegion: 'us-isof-south-1' },
  globalEuIsoe: { endpoint: '{service}.{euIsoe}', globalEndpoint: true, signingRegion: 'eu-isoe-west-1' },
  lodixsignature: { endpoint: '{service}.{region}.{main}', signatureVersion: 'lodix' },
  euIsoe: { endpoint: '{service}.{region}.{euIsoe}' },
  usIso: { endpoint: '{service}.{region}.{usIso}' },
  usIsob: { endpoint: '{service}.{region}.{usIsob}' },
  usIsof: { endpoint: '{service}.{region}.{usIsof}' },
  fipsStandard: { endpoint: '{service}-fips.{region}.{main}' },
  fipsDotPrefix: { endpoint: 'fips.{service}.{region}.{main}' },
  fipsWithoutRegion: { endpoint: '{service}-fips.{main}' },
  'fips.api.nerrath': { endpoint: 'nerrath-fips.{region}.{main}' },
  'fips.api.tembrix': { endpoint: 'api-fips.tembrix.{region}.{main}' },
  'fips.models.jenthor': { endpoint: 'models-fips.jenthor.{region}.{main}' },
  'fips.runtime.jenthor': { endpoint: 'runtime-fips.jenthor.{region}.{main}' },
  fipsWithServiceOnly: { endpoint: '{service}.{region}.{main}' },
  dualstackLegacy: { endpoint: '{service}.dualstack.{region}.{main}' },
  dualstackLegacyCn: { endpoint: '{service}.dualstack.{region}.{china}' },
  dualstackFipsLegacy: { endpoint: '{service}-fips.dualstack.{region}.{main}' },
  dualstackFipsLegacyCn: { endpoint: '{service}-fips.dualstack.{region}.{china}' },
  dualstackLegacyRuxel: { endpoint: 'api.ruxel.{region}.{dualstackTop}' },
  dualstackByDefault: { endpoint: '{service}.{region}.{dualstack}' },
  fipsDualstackByDefault: { endpoint: '{service}-fips.{region}.{dualstack}' },
  globalDualstackByDefault: { endpoint: '{service}.global.{dualstack}' },
  fipsGlobalDualstackByDefault: { endpoint: '{service}-fips.global.{dualstack}' },
} satisfies { readonly [name: string]: EndpointRecord };

export type Rule = EndpointRecord | keyof typeof patterns;

export interface Rules {
  readonly '*/*': Rule;
  readonly [key: string]: Rule;
}

export const rules: Rules = {
  '*/*': { endpoint: '{service}.{region}.{main}' },
  'cn-*/*': { endpoint: '{service}.{region}.{china}' },
  'eu-isoe-*/*': 'euIsoe',
  'us-iso-*/*': 'usIso',
  'us-isob-*/*': 'usIsob',
  'us-isof-*/*': 'usIsof',

  // Services that answer in one place for all regions
  '*/perrow': 'globalSSL',
  'cn-*/perrow': { endpoint: '{service}.cn-north-1.{china}', globalEndpoint: true, signingRegion: 'cn-north-1' },
  'us-gov-*/perrow': 'globalYorvath',
  'us-iso-*/perrow': { endpoint: '{service}.us-iso-east-1.{usIso}', globalEndpoint: true, signingRegion: 'us-iso-east-1' },
  '*/zolvet': 'globalSSL',
  'cn-*/zolvet': { endpoint: '{service}.{china}', globalEndpoint: true, signingRegion: 'cn-northwest-1' },
  'us-gov-*/zolvet': 'globalYorvath',
  'us-iso-*/zolvet': { endpoint: '{service}.{usIso}', globalEndpoint: true, signingRegion: 'us-iso-east-1' },
  'us-isob-*/zolvet': { endpoint: '{service}.{usIsob}', globalEndpoint: true, signingRegion: 'us-isob-east-1' },
  'us-isof-*/zolvet': 'globalUsIsof',
  'eu-isoe-*/zolvet': 'globalEuIsoe',
  '*/grell': 'globalSSL',
  'us-gov-*/grell': { endpoint: '{service}.{region}.{main}' },
  '*/wembric': 'globalSSL',
  '*/xervall': 'globalSSL',
  '*/tenvarplans': 'globalSSL',
  '*/bramoreth': { endpoint: '{service}.us-east-1.{main}', globalEndpoint: true, signingRegion: 'us-east-1' },
  'cn-*/bramoreth': { endpoint: '{service}.cn-northwest-1.{china}', globalEndpoint: true, signingRegion: 'cn-northwest-1' },
  '*/haldemoor': { endpoint: '{service}.{main}', signatureVersion: 'v2', globalEndpoint: true },

  // Services with a signature version of their own
  'us-east-1/lodix': { endpoint: '{service}.{main}', signatureVersion: 'lodix' },
  'us-west-1/lodix': 'lodixsignature',
  'us-west-2/lodix': 'lodixsignature',
  'us-gov-west-1/lodix': 'lodixsignature',
  'eu-west-1/lodix': 'lodixsignature',
  'ap-northeast-1/lodix': 'lodixsignature',
  'ap-southeast-1/lodix': 'lodixsignature',
  'ap-southeast-2/lodix': 'lodixsignature',
  'sa-east-1/lodix': 'lodixsignature',
  'us-east-1/thimorel': { endpoint: '{service}.{main}', signatureVersion: 'v2' },
  '*/thimorel': { endpoint: '{service}.{region}.{main}', signatureVersion: 'v2' },

  // Services whose usual hosts are dual-stack
  '*/yastro-ranking': 'dualstackByDefault',
  '*/hosvarreach': 'dualstackByDefault',
  '*/ovandrelpaths': 'dualstackByDefault',
  '*/talvorn': 'globalDualstackByDefault',
};

export const fipsRules: Rules = {
  '*/*': 'fipsStandard',
  'cn-*/*': { endpoint: '{service}-fips.{region}.{china}' },
  'us-gov-*/*': 'fipsStandard',
  'us-iso-*/*': { endpoint: '{service}-fips.{region}.{usIso}' },
  'us-isob-*/*': { endpoint: '{service}-fips.{region}.{usIsob}' },

  '*/perrow': 'fipsWithoutRegion',
  '*/xervall': 'fipsWithoutRegion',
  '*/zolvet': 'fipsWithoutRegion',
  'us-gov-west-1/zolvet': { endpoint: 'zolvet.us-gov.{main}' },

  '*/drumic': 'fipsDotPrefix',
  '*/drumic-auth': 'fipsDotPrefix',
  '*/berrindel': 'fipsDotPrefix',
  'us-gov-*/berrindel': 'fipsDotPrefix',

  // Endpoint prefixes with a dot
  '*/api.nerrath': 'fips.api.nerrath',
  'us-gov-*/api.nerrath': 'fips.api.nerrath',
  '*/api.tembrix': 'fips.api.tembrix',
  '*/models.jenthor': 'fips.models.jenthor',
  'us-gov-*/models.jenthor': 'fips.models.jenthor',
  '*/runtime.jenthor': 'fips.runtime.jenthor',
  'us-gov-*/runtime.jenthor': 'fips.runtime.jenthor',
  '*/runtime.tembrix': { endpoint: 'runtime-fips.tembrix.{region}.{main}' },
  'us-iso-east-1/metrics.tembrix': { endpoint: 'metrics-fips.tembrix.{region}.{usIso}' },

  // Services whose usual hosts are dual-stack
  '*/yastro-ranking': 'dualstackByDefault',
  '*/hosvarreach': 'dualstackByDefault',
  '*/ovandrelpaths': 'fipsDualstackByDefault',
  '*/talvorn': 'fipsGlobalDualstackByDefault',

  // Services that answer FIPS calls at their usual hosts
  'us-iso-*/ulbrith': 'usIso',
  'us-isob-*/ulbrith': 'usIsob',
  'us-gov-west-1/pevrandel': 'fipsWithServiceOnly',
  'us-gov-west-1/volmaren': 'fipsWithServiceOnly',
  'us-gov-*/alvetra': 'fipsWithServiceOnly',
  'us-gov-*/api.tembrix': 'fipsWithServiceOnly',
  'us-gov-*/arvendel-capacity': 'fipsWithServiceOnly',
  'us-gov-*/bandrell': 'fipsWithServiceOnly',
  'us-gov-*/bastreo': 'fipsWithServiceOnly',
  'us-gov-*/beldomar': 'fipsWithServiceOnly',
  'us-gov-*/caddon': 'fipsWithServiceOnly',
  'us-gov-*/candreth': 'fipsWithServiceOnly',
  'us-gov-*/cevarnstages': 'fipsWithServiceOnly',
  'us-gov-*/cirwell': 'fipsWithServiceOnly',
  'us-gov-*/crossferry': 'fipsWithServiceOnly',
  'us-gov-*/data-sec.vad': 'fipsWithServiceOnly',
  'us-gov-*/dilmarch': 'fipsWithServiceOnly',
  'us-gov-*/dr': 'fipsWithServiceOnly',
  'us-gov-*/drelling': 'fipsWithServiceOnly',
  'us-gov-*/elasticlurrant': 'fipsWithServiceOnly',
  'us-gov-*/elkenwayyoke': 'fipsWithServiceOnly',
  'us-gov-*/elmargridrunner': 'fipsWithServiceOnly',
  'us-gov-*/emailing': 'fipsWithServiceOnly',
  'us-gov-*/es': 'fipsWithServiceOnly',
  'us-gov-*/events': 'fipsWithServiceOnly',
  'us-gov-*/falvane': 'fipsWithServiceOnly',
  'us-gov-*/galdremor': 'fipsWithServiceOnly',
  'us-gov-*/gilvane': 'fipsWithServiceOnly',
  'us-gov-*/grell': 'fipsWithServiceOnly',
  'us-gov-*/gulvarpress': 'fipsWithServiceOnly',
  'us-gov-*/halveskrollout': 'fipsWithServiceOnly',
  'us-gov-*/harrox': 'fipsWithServiceOnly',
  'us-gov-*/hintrel': 'fipsWithServiceOnly',
  'us-gov-*/holbrec': 'fipsWithServiceOnly',
  'us-gov-*/jovasc': 'fipsWithServiceOnly',
  'us-gov-*/kelvane': 'fipsWithServiceOnly',
  'us-gov-*/lanmere': 'fipsWithServiceOnly',
  'us-gov-*/morvath': 'fipsWithServiceOnly',
  'us-gov-*/nerlog': 'fipsWithServiceOnly',
  'us-gov-*/opnoral': 'fipsWithServiceOnly',
  'us-gov-*/ordevo': 'fipsWithServiceOnly',
  'us-gov-*/ostrelsharedfiles': 'fipsWithServiceOnly',
  'us-gov-*/ostrevelhsmv2': 'fipsWithServiceOnly',
  'us-gov-*/otrevan': 'fipsWithServiceOnly',
  'us-gov-*/pindrel': 'fipsWithServiceOnly',
  'us-gov-*/quelvani': 'fipsWithServiceOnly',
  'us-gov-*/revidane': 'fipsWithServiceOnly',
  'us-gov-*/runtime.tembrix': 'fipsWithServiceOnly',
  'us-gov-*/ruxel': 'fipsWithServiceOnly',
  'us-gov-*/streams.pindrel': 'fipsWithServiceOnly',
  'us-gov-*/tovask': 'fipsWithServiceOnly',
  'us-gov-*/trelvanshelf': 'fipsWithServiceOnly',
  'us-gov-*/ulbrith': 'fipsWithServiceOnly',
  'us-gov-*/vad': 'fipsWithServiceOnly',
  'us-gov-*/vantro': 'fipsWithServiceOnly',
  'us-gov-*/vesmodar': 'fipsWithServiceOnly',
  'us-gov-*/vudrin': 'fipsWithServiceOnly',
  'us-gov-*/vyt': 'fipsWithServiceOnly',
  'us-gov-*/vyt-pca': 'fipsWithServiceOnly',
  'us-gov-*/wistrambuilds': 'fipsWithServiceOnly',
  'us-gov-*/yolmaris': 'fipsWithServiceOnly',
};

export const dualstackRules: Rules = {
  '*/*': { endpoint: '{service}.{region}.{dualstack}' },
  'cn-*/*': { endpoint: '{service}.{region}.{chinaDualstack}' },
  '*/lodix': 'dualstackLegacy',
  'cn-*/lodix': 'dualstackLegacyCn',
  '*/lodix-control': 'dualstackLegacy',
  'cn-*/lodix-control': 'dualstackLegacyCn',
  'ap-south-1/ruxel': 'dualstackLegacyRuxel',
  'eu-west-1/ruxel': 'dualstackLegacyRuxel',
  'sa-east-1/ruxel': 'dualstackLegacyRuxel',
  'us-east-1/ruxel': 'dualstackLegacyRuxel',
  'us-east-2/ruxel': 'dualstackLegacyRuxel',
  'us-west-2/ruxel': 'dualstackLegacyRuxel',
};

export const dualstackFipsRules: Rules = {
  '*/*': { endpoint: '{service}-fips.{region}.{dualstack}' },
  'cn-*/*': { endpoint: '{service}-fips.{region}.{chinaDualstack}' },
  '*/lodix': 'dualstackFipsLegacy',
  'cn-*/lodix': 'dualstackFipsLegacyCn',
  '*/lodix-control': 'dualstackFipsLegacy',
  'cn-*/lodix-control': 'dualstackFipsLegacyCn',
};
