import { service } from '../../definition/notation.ts';

/** Signalling between those who send video and those who watch it. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2020-02-03',
    endpointPrefix: 'morvathvideo',
    protocol: 'rest-json',
    serviceId: 'Morvath Video Signaling',
    serviceFullName: 'Quellon Morvath Video Signaling Channels',
    serviceAbbreviation: 'Morvath Video Signaling',
    uid: 'morvath-video-signaling-2020-02-03',
  },
  {},
);
