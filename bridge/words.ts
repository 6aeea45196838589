/**
 * The words with which a device, or the vendor, tells how things stand. The interfaces leave most of them open, so they may use their own. The usual
 * ones are turned into Tessary's here; what stands in no list stays as it was told.
 */
import { isRecord } from '../service-client/runtime/record.ts';

/** By Tessary's word, others that cannot mean anything else. */
type Words = { readonly [own: string]: readonly string[] };

/** The words of orders that go together: who says "ON" also says "OFF". Where one is in several pairs, the first counts. */
const pairs = [
  ['SUBSCRIBED', 'UNSUBSCRIBED'],
  ['ENABLED', 'DISABLED'],
  ['ON', 'OFF'],
  ['ACTIVE', 'INACTIVE'],
  ['DHCP', 'STATIC'],
  ['DYNAMIC', 'STATIC'],
  ['AUTOMATIC', 'MANUAL'],
  ['AUTO', 'MANUAL'],
  ['EMAIL', 'DISPLAY'],
  ['E_MAIL', 'DISPLAY'],
  ['MAIL', 'DISPLAY'],
];

const alerts: Words = {
  ALERTING: ['ALARM', 'IN_ALARM', 'ALERT', 'TRIGGERED'],
  OK: ['CLEAR', 'CLEARED', 'NORMAL', 'RESOLVED'],
};
const subscriptions: Words = {
  SUBSCRIBED: ['ENABLED', 'ON', 'ACTIVE'],
  UNSUBSCRIBED: ['DISABLED', 'OFF', 'INACTIVE', 'NOT_SUBSCRIBED'],
};
const channels: Words = { email: ['EMAIL', 'E_MAIL', 'MAIL'], display: ['DISPLAY'] };

/** Those of a task for remote devices, and of its execution on each of them. */
const steps: Words = {
  QUEUED: ['PENDING', 'WAITING'],
  IN_PROGRESS: ['RUNNING', 'STARTED'],
  CANCELED: ['CANCELLED'],
};
const tasks: Words = { ...steps, COMPLETED: ['COMPLETE', 'DONE'] };
const executions: Words = {
  ...steps,
  SUCCEEDED: ['SUCCESS', 'COMPLETED', 'DONE'],
  FAILED: ['ERROR'],
  REJECTED: [],
  TIMED_OUT: ['TIMEDOUT'],
};

/** By the place where they stand in an order or an answer. */
const places: { readonly [place: string]: Words } = {
  'DescribeService.Status.State': {
    ACTIVE: ['RUNNING', 'STARTED'],
    ACTIVATING: ['STARTING'],
    INACTIVE: ['STOPPED'],
    DEACTIVATING: ['STOPPING'],
    ERROR: ['FAILED'],
  },
  'DescribeDeviceSoftware.InstallState': {
    DOWNLOADING: [],
    READY: ['DOWNLOADED', 'READY_TO_INSTALL'],
    INSTALLING: [],
    RESTARTING: ['REBOOTING'],
    INSTALLED: ['UP_TO_DATE'],
    FAILED: ['ERROR'],
  },
  'Alerts.State': alerts,
  'History.State': alerts,
  'Alerts.Level': { CRITICAL: [], WARNING: [] },
  'ClusterAssociation.State': {
    ASSOCIATED: ['JOINED'],
    ASSOCIATING: ['JOINING'],
    DISASSOCIATING: ['LEAVING'],
    NOT_ASSOCIATED: ['UNASSOCIATED', 'DISASSOCIATED', 'NOT_JOINED', 'NONE'],
  },
  'DescribeLogsExport.Status.State': { ENABLED: ['ON', 'ACTIVE', 'RUNNING', 'STARTED'], DISABLED: ['OFF', 'INACTIVE', 'STOPPED'] },
  RemoteManagementState: { ENABLED: ['ON', 'ACTIVE'], DISABLED: ['OFF', 'INACTIVE'] },
  IpAddressAssignment: { DHCP: ['DYNAMIC', 'AUTOMATIC', 'AUTO'], STATIC: ['MANUAL', 'FIXED'] },
  'Subscription.State': subscriptions,
  'SetAlertSubscription.State': subscriptions,
  'Subscription.Channels': channels,
  'SetAlertSubscription.Channels': channels,
  'Notifications.Channel': channels,
  'Notifications.Status': { SENT: ['DELIVERED', 'SUCCEEDED', 'SUCCESS', 'SUCCESSFUL'], FAILED: ['ERROR', 'FAILURE', 'NOT_SENT'] },
  'Instances.State.Name': {
    pending: ['PENDING', 'STARTING'],
    running: ['RUNNING', 'ACTIVE', 'STARTED'],
    stopping: ['STOPPING'],
    stopped: ['STOPPED', 'INACTIVE'],
    'shutting-down': ['SHUTTING_DOWN', 'TERMINATING', 'DELETING'],
    terminated: ['TERMINATED', 'DELETED'],
  },
  deviceState: { LOCKED: [], UNLOCKING: [], UNLOCKED: [] },
  'tasks.state': tasks,
  'DescribeTask.state': tasks,
  'executions.state': executions,
  'DescribeExecution.state': executions,
  'Images.State': { available: ['AVAILABLE', 'READY'], pending: ['PENDING'] },
};

/** What one device has said, and how to speak with it. */
export function createVocabulary() {
  /** Its words, by Tessary's. */
  const said = new Map<Words, Map<string, string>>();
  return {
    /** Gives an answer in Tessary's words. */
    understand: <Answer>(operation: string, answer: Answer) =>
      reword(answer, `.${operation}`, (word, words) => {
        const own = Object.keys(words).find((each) => listOf(each, words).includes(plain(word)));
        if (own === undefined) return word;
        const used = said.get(words) ?? new Map<string, string>();
        // Once it has used Tessary's own, that is the safest.
        if (used.get(own) !== own) said.set(words, used.set(own, word));
        return own;
      }),
    /** Gives an order in the words that the device uses. */
    say: <Input>(operation: string, input: Input) =>
      reword(input, `.${operation}`, (own, words) => {
        const used = said.get(words) ?? new Map<string, string>();
        return used.get(own) ?? counterpart(own, words, used) ?? own;
      }),
  };
}

/** Calls `change` for each word whose place is known. */
function reword<Value>(value: Value, path: string, change: (word: string, words: Words) => string): Value;
function reword(value: unknown, path: string, change: (word: string, words: Words) => string): unknown {
  if (typeof value === 'string') {
    const [, words] = Object.entries(places).find(([place]) => path.endsWith(`.${place}`)) ?? [];
    return words ? change(value, words) : value;
  }
  if (Array.isArray(value)) return value.map((item) => reword(item, path, change));
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, reword(item, `${path}.${name}`, change)]));
}

/** "Not associated " and "NotAssociated" are both NOT_ASSOCIATED. */
const plain = (word: string) =>
  word
    .trim()
    .replaceAll(/[\s_-]+|(?<=[a-z])(?=[A-Z])/g, '_')
    .toUpperCase();

const listOf = (own: string, words: Words) => [own, ...(words[own] ?? [])];

/** What a device says in place of one of Tessary's words, by the others that it has used. */
function counterpart(own: string, words: Words, used: ReadonlyMap<string, string>) {
  const known = listOf(own, words);
  for (const word of used.values()) {
    const found = pairs
      .filter((pair) => pair.includes(plain(word)))
      .flat()
      .find((each) => known.includes(each));
    if (found) return inCaseOf(word, found);
  }
  return undefined;
}

/** Who says "Dynamic" says "Static", but "DHCP" stays an abbreviation. */
const inCaseOf = (example: string, word: string) => {
  if (example === example.toLowerCase()) return word.toLowerCase();
  return example === example.toUpperCase() || word === 'DHCP' ? word : word.charAt(0) + word.slice(1).toLowerCase();
};
