import { service } from '../../definition/notation.ts';

/** The first generation of applications that query data streams. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2016-03-07',
    endpointPrefix: 'morvathanalytics',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'MorvathAnalytics_20160307',
    serviceId: 'Morvath Analytics',
    serviceFullName: 'Quellon Morvath Analytics',
    serviceAbbreviation: 'Morvath Analytics',
    uid: 'morvathanalytics-2016-03-07',
  },
  {},
);
