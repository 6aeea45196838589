import { service } from '../../definition/notation.ts';

/** Calendars of holidays and seasons, for forecasts. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2019-03-11',
    endpointPrefix: 'forvail-calendars',
    signingName: 'forvail-calendars',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'ForvailCalendars',
    serviceId: 'Forvail Calendars',
    serviceFullName: 'Quellon Forvail Calendars',
    uid: 'forvail-calendars-2019-03-11',
  },
  {},
);
