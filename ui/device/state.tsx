/*
 * Turns a device's standing into words and a coloured status. useStateText picks the text by
 * precedence: an absence first, then a problem with words of its own, then silence, then the lock
 * state. State shows the lock state itself while there is no problem and takes the text from
 * useStateText otherwise.
 */
import type { Problem } from '../../bridge/contract.ts';
import { useFormats } from '../messages/formats.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { LockState, lockStateText, Status } from '../parts/state-label.tsx';
import type { Standing } from './condition.ts';

/**
 * A kind without an entry here falls through to the texts about a missing answer.
 */
const problems: { readonly [Kind in Problem['kind']]?: MessageId } = {
  busy: 'Devices.busy',
  certificate: 'Devices.certificateChanged',
  otherDevice: 'Devices.otherDevice',
  unreadable: 'Devices.damagedAnswers',
  webPage: 'Devices.webPage',
  outOfOrder: 'Devices.outOfOrder',
  refused: 'Devices.fault',
  failed: 'Devices.fault',
};

/** How a device stands that is away, and why. */
const absences = {
  unreachable: { type: 'warning', text: 'State.unreachable' },
  restart: { type: 'pending', text: 'State.restarting' },
  update: { type: 'pending', text: 'State.restarting' },
  shutDown: { type: 'stopped', text: 'State.shutDown' },
} as const;

/** Gives the state of a device in words. */
export function useStateText() {
  const text = useText();
  const { since } = useFormats();
  return ({ lockState, problem, silentSince, away }: Standing) => {
    if (away) return text(absences[away].text);
    const id = problem && problems[problem.kind];
    if (id) return text(id);
    if (problem && silentSince) return text('State.noAnswerSince', { time: since(new Date(silentSince)) });
    // A problem outweighs a lock state, which may be known from before.
    return text(problem || !lockState ? 'State.noAnswerYet' : lockStateText(lockState));
  };
}

/** How a device stands: its lock state, or what keeps it from telling it. */
export function State({ of: condition }: { of: Standing }) {
  const stateText = useStateText();
  const { lockState, problem, away } = condition;
  if (lockState && !problem) return <LockState state={lockState} />;
  // With neither lock state, problem nor absence, the status is pending.
  return <Status type={away ? absences[away].type : problem ? 'warning' : 'pending'}>{stateText(condition)}</Status>;
}
