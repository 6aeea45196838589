/**
 * Words that a device may use in place of those of this one, whose interface leaves them open. "usual" ones can be understood, "unknown" ones tell
 * nobody anything.
 */
import { Refusal } from './wire.ts';

const languages = {
  usual: {
    ACTIVE: 'RUNNING',
    ACTIVATING: 'STARTING',
    INACTIVE: 'STOPPED',
    DEACTIVATING: 'STOPPING',
    ERROR: 'FAILED',
    DOWNLOADING: 'Downloading',
    READY: 'DOWNLOADED',
    INSTALLED: 'UP_TO_DATE',
    ALERTING: 'ALARM',
    OK: 'CLEAR',
    SUBSCRIBED: 'ON',
    UNSUBSCRIBED: 'OFF',
    NOT_ASSOCIATED: 'NONE',
    ASSOCIATED: 'JOINED',
    DHCP: 'AUTOMATIC',
    STATIC: 'MANUAL',
    ENABLED: 'On',
    DISABLED: 'Off',
  },
  unknown: {
    ACTIVE: 'HUMMING',
    ACTIVATING: 'WAKING',
    INACTIVE: 'DOZING',
    DEACTIVATING: 'YAWNING',
    ERROR: 'HICCUPPING',
    DOWNLOADING: 'FETCHING',
    READY: 'UNPACKED',
    INSTALLING: 'CHURNING',
    RESTARTING: 'TURNING',
    INSTALLED: 'CONTENT',
    ENABLED: 'FLOWING',
    DISABLED: 'DRY',
  },
} satisfies Record<string, Record<string, string>>;

export type Language = keyof typeof languages;

const members = /^(State|InstallState|IpAddressAssignment|RemoteManagementState)$/;

/** Gives JSON with other words. `isTold`: they are those of the device, and it understands no others. */
export function translate<Value>(value: Value, language: Language, isTold = false): Value {
  const words = new Map(Object.entries(languages[language]));
  const own = new Map([...words].map(([word, other]) => [other, word]));
  return JSON.parse(JSON.stringify(value), (name, item) => {
    if (!members.test(name) || typeof item !== 'string') return item;
    if (isTold && words.has(item) && !own.has(item))
      throw new Refusal('BadRequestException', `${name}: ${item} is no word of this device.`);
    return (isTold ? own : words).get(item) ?? item;
  });
}
