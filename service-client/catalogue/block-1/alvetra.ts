import { beside, listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'position', limit: 'limit' },
  {
    GetApiKeys: 'items',
    GetBasePathMappings: 'items',
    GetClientCertificates: 'items',
    GetDeployments: 'items',
    GetDomainNames: 'items',
    GetModels: 'items',
    GetResources: 'items',
    GetRestApis: 'items',
    GetUsage: beside('items', 'usagePlanId', 'startDate', 'endDate'),
    GetUsagePlanKeys: 'items',
    GetUsagePlans: 'items',
    GetVpcLinks: 'items',
  },
);

/** REST interfaces with their keys, usage plans and domains. */
export const model = service(
  {
    apiVersion: '2016-03-14',
    endpointPrefix: 'alvetra',
    signingName: 'alvetra',
    protocol: 'rest-json',
    serviceId: 'Alvetra',
    serviceFullName: 'Quellon Alvetra',
    uid: 'alvetra-2016-03-14',
  },
  listings(pages, post),
);
