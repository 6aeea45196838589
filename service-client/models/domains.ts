/** The main domain as the service documents name it. Who reads them puts the one that is set in its place. */
export const documentDomain = 'brenn.example';

/** The settings that are missing, by what stands in their place. */
const missing = new Map<string, string>();

function setting(name: string, usual: string) {
  const variable = `BRENN_DOMAIN_${name}`;
  if (!process.env[variable]) missing.set(usual, variable);
  return process.env[variable] || usual;
}

/** The environment variable that must be set before anybody answers at a host, if one is missing. */
export const missingSetting = (host: string) => [...missing].find(([domain]) => host.endsWith(`.${domain}`))?.[1];

const dualstack = setting('DUALSTACK', 'api.brenn-dual.example');

/**
 * The domains under which the vendor's services answer, by family of regions. What stands here are reserved names that lead
 * nowhere: whoever runs the services sets their own, as in `BRENN_DOMAIN_MAIN`.
 */
export const domains = {
  main: setting('MAIN', documentDomain),
  china: setting('CHINA', 'brenn-china.example'),
  usIso: setting('US_ISO', 'brenn-iso.example'),
  usIsob: setting('US_ISOB', 'brenn-isob.example'),
  usIsof: setting('US_ISOF', 'brenn-isof.example'),
  euIsoe: setting('EU_ISOE', 'brenn-isoe.example'),
  /** Begins the names of the telemetry service's hosts. */
  telemetryLabel: setting('TELEMETRY_LABEL', 'ondritelemetry'),
  dualstack,
  chinaDualstack: setting('CHINA_DUALSTACK', 'api.brenn-dual-china.example'),
  /** The older dual-stack hosts of the compute service. */
  dualstackTop: dualstack.slice(dualstack.indexOf('.') + 1),
};

export type Domains = typeof domains;
