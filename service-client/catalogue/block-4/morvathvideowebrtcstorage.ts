import { post, required, service } from '../../definition/notation.ts';

/** Storage sessions of live video calls. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'morvathvideo',
    signingName: 'morvathvideo',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Morvath Video WebRTC Storage',
    serviceFullName: 'Quellon Morvath Video WebRTC Storage',
    uid: 'morvath-video-webrtc-storage-2018-05-10',
    status: 200,
  },
  {
    JoinStorageSession: post('/joinStorageSession', { channelTyx: required }),
    JoinStorageSessionAsViewer: post('/joinStorageSessionAsViewer', { channelTyx: required, clientId: required }),
  },
);
