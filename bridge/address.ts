import { isIPv4, isIPv6 } from 'node:net';

/** Reads a device's address as an operator types it: a host, host:port or a URL. HTTPS unless the URL says otherwise. */
export function readAddress(typed: string): URL | undefined {
  const text = typed.trim();
  const address = isIPv6(text) ? `https://[${text}]` : /^https?:\/\//i.test(text) ? text : `https://${text}`;
  if (!URL.canParse(address)) return undefined;
  const url = new URL(address);
  const isOnlyAnOrigin = url.href === `${url.origin}/`;
  return isOnlyAnOrigin && !isCutShort(address) ? url : undefined;
}

/** A URL takes 10.20.4 for 10.20.0.4: an operator who leaves out a number has mistyped. */
function isCutShort(address: string): boolean {
  const [host = ''] = address.replace(/^https?:\/\//i, '').split(/[:/]/);
  return /^[\d.]+$/.test(host) && !isIPv4(host);
}

/** The address as it is shown and kept: the part that an operator would type. */
export const writeAddress = (url: URL): string => (url.protocol === 'https:' ? url.host : url.origin);
