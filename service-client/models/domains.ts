/**
 * The domains under which the vendor's services answer, by family of regions. These are reserved names that lead nowhere:
 * whoever runs the services sets their own.
 */
export const domains = {
  main: 'brenn.example',
  china: 'brenn-china.example',
  usIso: 'brenn-iso.example',
  usIsob: 'brenn-isob.example',
  usIsof: 'brenn-isof.example',
  euIsoe: 'brenn-isoe.example',
  dualstack: 'api.brenn-dual.example',
  chinaDualstack: 'api.brenn-dual-china.example',
  /** The older dual-stack hosts of the compute service: `dualstack` without its first label. */
  dualstackTop: 'brenn-dual.example',
};

export type Domains = typeof domains;
