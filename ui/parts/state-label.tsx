import { StatusLabel, type StatusLabelProps } from '../../ui-kit/display/status-label/status-label.tsx';
import { capitalised } from '../messages/formats.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { getStatusStyle } from './lock-state.ts';

type Type = StatusLabelProps['type'];

/** What devices and services say of how things stand, and how it is shown. */
const states: { readonly [state: string]: readonly [Type, MessageId] } = {
  ACTIVATING: ['pending', 'State.starting'],
  ACTIVE: ['success', 'State.running'],
  ATTACHED: ['success', 'State.inUse'],
  AVAILABLE: ['stopped', 'State.free'],
  CANCELED: ['stopped', 'State.cancelled'],
  COMPLETED: ['success', 'State.done'],
  DEACTIVATING: ['pending', 'State.stopping'],
  DISABLED: ['stopped', 'State.off'],
  ENABLED: ['success', 'State.on'],
  ERROR: ['error', 'State.failed'],
  FAILED: ['error', 'State.failed'],
  INACTIVE: ['stopped', 'State.stopped'],
  IN_PROGRESS: ['pending', 'State.inProgress'],
  IN_USE: ['success', 'State.inUse'],
  PENDING: ['pending', 'State.starting'],
  QUEUED: ['pending', 'State.waiting'],
  REACHABLE: ['success', 'State.reachable'],
  REJECTED: ['error', 'State.rejected'],
  RUNNING: ['success', 'State.running'],
  'SHUTTING-DOWN': ['pending', 'State.terminating'],
  STANDBY: ['stopped', 'State.standby'],
  STARTING: ['pending', 'State.starting'],
  STOPPED: ['stopped', 'State.stopped'],
  STOPPING: ['pending', 'State.stopping'],
  SUCCEEDED: ['success', 'State.done'],
  TERMINATED: ['stopped', 'State.terminated'],
  TIMED_OUT: ['error', 'State.timedOut'],
  UNREACHABLE: ['warning', 'State.unreachable'],
};

/** A state as a device tells it. One that Tessary does not know is shown as it was told, in sentence case, without colour. */
export function StateLabel({ state = '' }: { state?: string | undefined }) {
  const text = useText();
  const known = states[state.toUpperCase()];
  if (!known) return <span>{sentenceCase(state) || '–'}</span>;
  const [type, id] = known;
  return <Status type={type}>{text(id)}</Status>;
}

/** Gives a state in words. */
export function useStateWords() {
  const text = useText();
  return (state = '') => {
    const [, id] = states[state.toUpperCase()] ?? [];
    return id ? text(id) : sentenceCase(state);
  };
}

/** What is as it should be has a green icon and plain text, so that only trouble stands out. */
export function Status({ type, children }: { type: Type; children: string }) {
  return (
    <StatusLabel type={type}>{type === 'success' ? <span className="dependency-status-success">{children}</span> : children}</StatusLabel>
  );
}

const typeOf = {
  'status-pending': 'pending',
  'status-positive': 'success',
  'status-negative': 'error',
  'status-in-progress': 'in-progress',
} as const;

const lockStates = new Map<string, MessageId>([
  ['LOCKED', 'State.locked'],
  ['UNLOCKED', 'State.unlocked'],
  ['UNLOCKING', 'State.unlocking'],
]);

/** The id of a lock state in words. */
export const lockStateText = (state = '') => lockStates.get(state) ?? 'State.unknown';

export function LockState({ state }: { state?: string | undefined }) {
  const text = useText();
  const { icon, className } = getStatusStyle(state);
  return (
    <StatusLabel type={typeOf[icon]}>
      <span className={className}>{text(lockStateText(state))}</span>
    </StatusLabel>
  );
}

/** "IN_USE" and "InUse" are both "In use". */
export const sentenceCase = (state: string) => {
  const words = state.replaceAll(/[_-]+|(?<=[a-z])(?=[A-Z])/g, ' ').toLowerCase();
  return capitalised(words);
};
