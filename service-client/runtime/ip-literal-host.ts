import { isIPv4 } from 'node:net';

/** Whether the host of a URL is an address and no name. What stands in brackets is an address, whatever it is. */
export const isIpLiteralHost = (host: string) => isIPv4(host) || (host.startsWith('[') && host.endsWith(']'));
