import dns from 'node:dns';
import type { LookupFunction } from 'node:net';

type Callback = Parameters<LookupFunction>[2];

const underWay = new Map<string, Callback[]>();

/** Where each name was reached last. That address is tried first, or each call would wait for those that lead nowhere. */
export const reachedAt = new Map<string, string | undefined>();

/** Node.js looks up two names at a time: one whose name server is silent must not take both places. */
const lookup: LookupFunction = (name, options, callback) => {
  const question = JSON.stringify([name, options]);
  const waiting = underWay.get(question);
  if (waiting) {
    waiting.push(callback);
    return;
  }
  const callbacks = [callback];
  underWay.set(question, callbacks);
  dns.lookup(name, options, (error: NodeJS.ErrnoException | null, found: string | dns.LookupAddress[], family?: number) => {
    underWay.delete(question);
    const wasReached = ({ address }: dns.LookupAddress) => Number(address === reachedAt.get(name));
    const addresses = Array.isArray(found) ? found.toSorted((one, other) => wasReached(other) - wasReached(one)) : found;
    for (const tell of callbacks) tell(error, addresses, family);
  });
};

/** How a connection finds the addresses of a name, and how many milliseconds it gives each but the last. */
export const addressing = { lookup, autoSelectFamilyAttemptTimeout: 2000 };
