/*
 * Describes the wireless service through its paged list operations alone, deriving the model's
 * operations from the pages table.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

/**
 * Must stay above the model, which reads it while loading. Adding a name here also feeds the
 * model; token and limit names are capitalised in this service.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDestinations: null,
    ListDeviceProfiles: null,
    ListFuotaTasks: null,
    ListMulticastGroups: null,
    ListMulticastGroupsByFuotaTask: null,
    ListNetworkAnalyzerConfigurations: null,
    ListPositionConfigurations: null,
    ListQueuedMessages: null,
    ListServiceProfiles: null,
    ListWirelessDevices: null,
    ListWirelessGateways: null,
  },
);

/** Wireless devices, gateways and their profiles. */
export const model = service(
  {
    apiVersion: '2020-11-16',
    endpointPrefix: 'api.vadradio',
    signingName: 'vadradio',
    protocol: 'rest-json',
    serviceId: 'VaD Radio',
    serviceFullName: 'BRENN VaD Radio',
    uid: 'vadradio-2020-11-16',
  },
  listings(pages, post),
);
