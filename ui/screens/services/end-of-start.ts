import type { Service } from '../../device/services.ts';
import { stateOfService } from '../../device/words.ts';

/** Milliseconds in which a device that was told to start a service begins with it. */
const patience = 60_000;

/** Milliseconds after which a word that Tessary does not know is taken for the last one that the device says of a start. */
const longestPause = 30_000;

/** Gives what tells, answer by answer, whether the start of a service has ended, well or not. `toldAt`: when the device was told to. */
export function watchStart(toldAt: number) {
  let hasBegun = false;
  let last: { readonly word?: string | undefined; readonly since: number } = { since: toldAt };
  return (service: Service, now = Date.now()) => {
    const state = stateOfService(service);
    const word = service.Status?.State;
    if (word !== last.word) last = { word, since: now };
    if (state === 'unclear') return now - last.since >= longestPause;
    if (state === 'starting' || now - toldAt > patience) hasBegun = true;
    return state === 'running' || state === 'failed' || (hasBegun && state !== undefined && state !== 'starting');
  };
}
