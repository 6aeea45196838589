import dns from 'node:dns';
import type { LookupFunction } from 'node:net';
import { SilenceError } from './errors.ts';
import { isIpLiteralHost } from './ip-literal-host.ts';

type Callback = Parameters<LookupFunction>[2];

const underWay = new Map<string, Set<Callback>>();

/** Where each name led last. */
const lastFound = new Map<string, dns.LookupAddress[]>();

/** Where each name was reached last. That address is tried first, or each call would wait for those that lead nowhere. */
export const reachedAt = new Map<string, string | undefined>();

/**
 * Milliseconds until the addresses of a host are there. Behind a name server that is silent, the system asks the next one only after five
 * seconds. It does so each time, so a name that was found before is not waited for: where it led last will do.
 */
export const nameTimeout = (host: string) => (isIpLiteralHost(host) ? 0 : lastFound.has(host) ? 1000 : 15_000);

/** Node.js looks up two names at a time. */
let freePlaces = 2;
const queue: { readonly name: string; readonly ask: () => void }[] = [];

const asked = new Set<string>();

/**
 * New names come first: behind all that were asked before, they would wait for longer than they have. Those that lead nowhere are not new:
 * one that was found would never have its turn again, and a device that moved would be lost.
 */
function askNext() {
  if (freePlaces === 0) return;
  const firstNew = queue.findIndex(({ name }) => !asked.has(name));
  const [next] = queue.splice(Math.max(firstNew, 0), 1);
  if (!next) return;
  asked.add(next.name);
  freePlaces--;
  next.ask();
}

/** Looks up a name once at a time: one whose name server is silent must not take both places. */
const lookup: LookupFunction = (name, options, callback) => {
  const tell: Callback = (error, found, family) => {
    clearTimeout(waiting);
    const wasReached = ({ address }: dns.LookupAddress) => Number(address === reachedAt.get(name));
    callback(error, Array.isArray(found) ? found.toSorted((one, other) => wasReached(other) - wasReached(one)) : found, family);
  };
  const question = JSON.stringify([name, options]);
  const timeout = nameTimeout(name);
  const waiting = setTimeout(() => {
    underWay.get(question)?.delete(tell);
    const found = lastFound.get(name);
    tell(found ? null : new SilenceError(name, timeout, 'was not found in'), found ?? []);
  }, timeout);
  const others = underWay.get(question);
  if (others) {
    others.add(tell);
    return;
  }
  const callers = new Set([tell]);
  underWay.set(question, callers);
  const ask = () =>
    dns.lookup(name, options, (error: NodeJS.ErrnoException | null, found: string | dns.LookupAddress[], family?: number) => {
      underWay.delete(question);
      if (!error && Array.isArray(found)) lastFound.set(name, found);
      freePlaces++;
      askNext();
      for (const tell of callers) tell(error, found, family);
    });
  queue.push({ name, ask });
  askNext();
};

/** How a connection finds the addresses of a name, and how many milliseconds it gives each but the last. */
export const addressing = { lookup, autoSelectFamilyAttemptTimeout: 2000 };
