/*
 * Puts the state of a device in words, on the page and for screen readers. `State` and
 * `useSpokenStates` both take their words from `useStateText`, and both let a problem go before
 * the lock state, so that a device with a problem is not presented by its last lock state alone.
 */
import { announce } from '@react-aria/live-announcer';
import { useEffect, useRef } from 'react';
import type { Problem } from '../../../bridge/contract.ts';
import { useFormats } from '../../messages/formats.ts';
import { type MessageId, useText } from '../../messages/text.tsx';
import { getStatusStyle } from '../../parts/lock-state.ts';
import { LockState, Status } from '../../parts/state-label.tsx';
import type { Condition } from './condition.ts';
import type { DeviceRow } from './rows.ts';

/**
 * Kinds that are missing here, such as `silent`, are worded by the time since the last answer, or
 * as no answer yet if that time is not known.
 */
const problems: { readonly [Kind in Problem['kind']]?: MessageId } = {
  certificate: 'Devices.otherCertificate',
  unreadable: 'Devices.damagedAnswers',
  refused: 'Devices.fault',
  failed: 'Devices.fault',
};

/** Gives the state of a device in words. */
function useStateText() {
  const text = useText();
  const { since } = useFormats();
  return ({ lockState, problem, silentSince }: Condition) => {
    const id = problem && problems[problem.kind];
    if (id) return text(id);
    if (problem && silentSince) return text('State.noAnswerSince', { time: since(new Date(silentSince)) });
    return problem || !lockState ? text('State.noAnswerYet') : getStatusStyle(lockState).text;
  };
}

export function State({ of: condition }: { of: Condition }) {
  const stateText = useStateText();
  const { lockState, problem } = condition;
  if (lockState && !problem) return <LockState state={lockState} />;
  return <Status type={problem ? 'warning' : 'pending'}>{stateText(condition)}</Status>;
}

/** Reads out when the state of a device changes, once. */
export function useSpokenStates(devices: readonly DeviceRow[]) {
  const text = useText();
  const stateText = useStateText();
  const known = useRef(new Map<string, string | undefined>());
  // Without a dependency list this runs after every render; the remembered states decide whether
  // there is anything to say.
  useEffect(() => {
    for (const { id, name, condition } of devices) {
      const state = condition.problem?.kind ?? condition.lockState;
      const before = known.current.get(id);
      // The first known state is stored but not spoken, so opening the list does not read out
      // every device.
      if (before && before !== state) announce(text('Devices.stateOf', { device: name, state: stateText(condition) }), 'polite');
      known.current.set(id, state);
    }
  });
}
