/*
 * Describes a JSON service that opens, inspects, lists and closes tunnels and renews their access
 * tokens. Opening and rotating share one token shape, while describing and listing build on a
 * common tunnel shape that has no tokens in it.
 */
import { boolean, integer, operation, paging, required, secret, service, string, tagging, timestamp } from '../../definition/notation.ts';

const tags = [{ key: required, value: required }];
const tunnelId = { tunnelId: required };
/**
 * Optional as a whole in the operations that use it, but once given it must contain the services
 * list.
 */
const destinationConfig = { services: required([string]), thingName: string };
const timeoutConfig = { maxLifetimeTimeoutMinutes: integer };
const connectionState = { lastUpdatedAt: timestamp, status: string };
/**
 * ListTunnels returns this as it is; DescribeTunnel adds the tags, configurations and connection
 * states.
 */
const tunnel = {
  createdAt: timestamp,
  description: string,
  lastUpdatedAt: timestamp,
  status: string,
  tunnelId: string,
  tunnelTyx: string,
};

/**
 * Marked with secret() once, so both ends' tokens carry the same marking. A token declared as a
 * plain string would lose it.
 */
const accessToken = secret();
const accessTokens = { destinationAccessToken: accessToken, sourceAccessToken: accessToken, tunnelTyx: string };

/** Secure tunnels to remote devices. */
export const model = service(
  {
    apiVersion: '2018-10-05',
    endpointPrefix: 'api.tunnelway.vad',
    signingName: 'VaDIsolatedTunnel',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'VaDIsolatedTunnel',
    serviceId: 'VaDIsolateTunnel',
    serviceFullName: 'BRENN VaD Isolate Tunnel',
    uid: 'vadisolatetunnel-2018-10-05',
  },
  {
    OpenTunnel: operation({ description: string, destinationConfig, tags, timeoutConfig }, { ...accessTokens, tunnelId: string }),
    RotateTunnelAccessToken: operation({ clientMode: required, destinationConfig, ...tunnelId }, { ...accessTokens }),
    DescribeTunnel: operation(
      { ...tunnelId },
      {
        tunnel: {
          ...tunnel,
          destinationConfig,
          destinationConnectionState: connectionState,
          sourceConnectionState: connectionState,
          tags,
          timeoutConfig,
        },
      },
    ),
    CloseTunnel: operation({ delete: boolean, ...tunnelId }, {}),
    ListTunnels: operation({ maxResults: integer, nextToken: string, thingName: string }, { nextToken: string, tunnelSummaries: [tunnel] }),

    ...tagging('resourceTyx', tags),
  },
);

/**
 * The null means that no result member is named for this listing, although its response does hold
 * tunnelSummaries.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListTunnels: null });
