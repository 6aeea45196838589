/*
 * Announces changed device states to screen readers by comparing them, after every render, with
 * those remembered in a ref.
 */
import { announce } from '@react-aria/live-announcer';
import { useEffect, useRef } from 'react';
import { useStateText } from '../../device/state.tsx';
import { useText } from '../../messages/text.tsx';
import { distinctNames } from '../../parts/names.ts';
import type { DeviceRow } from './rows.ts';

/** Reads out when the state of a device changes, once. */
export function useSpokenStates(devices: readonly DeviceRow[]) {
  const text = useText();
  const stateText = useStateText();
  const known = useRef(new Map<string, string | undefined>());
  useEffect(() => {
    const nameOf = distinctNames(devices, ({ id, name, address }) => ({ id, name, mark: address }));
    for (const device of devices) {
      const { id, condition } = device;
      // A problem stands for the whole state: going from locked to silent is spoken, but a lock
      // state that changes while the same problem lasts is not.
      const state = condition.problem?.kind ?? condition.lockState;
      const before = known.current.get(id);
      if (before && before !== state) announce(text('Devices.stateOf', { device: nameOf(device), state: stateText(condition) }), 'polite');
      known.current.set(id, state);
    }
  });
}
