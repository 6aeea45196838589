import { service } from '../../definition/notation.ts';

/** Passes commands on to connected devices. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2017-10-09',
    endpointPrefix: 'relay.vad',
    signingName: 'vadrelay',
    protocol: 'rest-json',
    serviceId: 'VaD Relay',
    serviceFullName: 'BRENN VaD Relay',
    uid: 'vad-relay-2017-10-09',
  },
  {},
);
