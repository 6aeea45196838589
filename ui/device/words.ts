/**
 * What devices mean by the words with which they tell how things stand. A word that Tessary does not know is "unclear": it is shown as it was told,
 * takes no act away, and nothing else follows from it.
 */
import type { DeviceAnswer, DeviceStatus } from '../../bridge/contract.ts';

const services = { ACTIVE: 'running', ACTIVATING: 'starting', INACTIVE: 'off', DEACTIVATING: 'stopping', ERROR: 'failed' } as const;

const instances = {
  pending: 'starting',
  running: 'running',
  stopping: 'stopping',
  stopped: 'off',
  'shutting-down': 'ending',
  terminated: 'ended',
} as const;

const updates = {
  DOWNLOADING: 'downloading',
  READY: 'ready',
  INSTALLING: 'installing',
  RESTARTING: 'restarting',
  INSTALLED: 'none',
  FAILED: 'failed',
} as const;

const switches = { ENABLED: 'on', DISABLED: 'off' } as const;

const subscriptions = { SUBSCRIBED: 'on', UNSUBSCRIBED: 'off' } as const;

/** Without a word there is no meaning. */
function meaningOf<Word extends string, Meaning>(words: { readonly [Each in Word]: Meaning }, word: string | undefined) {
  if (!word) return undefined;
  return Object.hasOwn(words, word) ? words[word as Word] : 'unclear';
}

type Service = Pick<DeviceAnswer<'DescribeService'>, 'Status'>;

export const stateOfService = (service: Service | undefined) => meaningOf(services, service?.Status?.State);

/** Whether a service runs, or will in a moment. */
export const isOn = (service: Service | undefined) => ['running', 'starting'].includes(stateOfService(service) ?? '');

export const stateOfInstance = ({ State }: { State?: { Name?: string | undefined } | undefined }) => meaningOf(instances, State?.Name);

export const stateOfUpdate = (software: DeviceStatus['software']) => meaningOf(updates, software?.InstallState);

export const stateOfSwitch = (word: string | undefined) => meaningOf(switches, word);

export const stateOfSubscription = (word: string | undefined) => meaningOf(subscriptions, word);
