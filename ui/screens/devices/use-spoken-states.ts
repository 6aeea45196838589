import { announce } from '@react-aria/live-announcer';
import { useEffect, useRef } from 'react';
import { useStateText } from '../../device/state.tsx';
import { useText } from '../../messages/text.tsx';
import type { DeviceRow } from './rows.ts';

/** Reads out when the state of a device changes, once. */
export function useSpokenStates(devices: readonly DeviceRow[]) {
  const text = useText();
  const stateText = useStateText();
  const known = useRef(new Map<string, string | undefined>());
  useEffect(() => {
    for (const { id, name, condition } of devices) {
      const state = condition.problem?.kind ?? condition.lockState;
      const before = known.current.get(id);
      if (before && before !== state) announce(text('Devices.stateOf', { device: name, state: stateText(condition) }), 'polite');
      known.current.set(id, state);
    }
  });
}
