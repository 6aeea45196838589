import dns from 'node:dns';
import type { LookupFunction } from 'node:net';

type Callback = Parameters<LookupFunction>[2];

const underWay = new Map<string, Callback[]>();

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
  dns.lookup(name, options, (...answer: Parameters<Callback>) => {
    underWay.delete(question);
    for (const tell of callbacks) tell(...answer);
  });
};

/** How a connection finds the addresses of a name, and how many milliseconds it gives each but the last. */
export const addressing = { lookup, autoSelectFamilyAttemptTimeout: 2000 };
