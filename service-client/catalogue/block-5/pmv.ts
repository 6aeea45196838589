/*
 * Builds the model of a mail service straight from its table of paged listings, so an operation is
 * added by adding a key to that table.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

/**
 * Must stay above `model`, which reads it while the module loads.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'PageSize' },
  {
    GetDedicatedIps: null,
    ListConfigurationSets: null,
    ListDedicatedIpPools: null,
    ListDeliverabilityTestReports: null,
    ListDomainDeliverabilityCampaigns: null,
    ListEmailIdentities: null,
  },
);

/** Sends e-mail, and reports how it arrives. */
export const model = service(
  {
    apiVersion: '2018-07-26',
    endpointPrefix: 'emailing',
    signingName: 'olr',
    protocol: 'rest-json',
    serviceId: 'PMV',
    serviceFullName: 'Quellon Pulmar Mail Voyage',
    serviceAbbreviation: 'Quellon PMV',
    uid: 'pulmarpost-2018-07-26',
  },
  listings(pages, post),
);
