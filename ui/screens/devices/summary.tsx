/*
 * Counts the devices by state and joins the counts in one line. `stateOf` gives each device
 * exactly one state, so the counts add up to the length of the list.
 */
import { useText } from '../../messages/text.tsx';
import styles from './devices.module.css';
import type { DeviceRow } from './rows.ts';

/**
 * The order here is the order in the line. States with a count of zero are left out.
 */
const states = ['unlocked', 'unlocking', 'locked', 'busy', 'silent', 'faulty', 'unknown'] as const;

function stateOf({ condition: { lockState, problem } }: DeviceRow) {
  if (problem) return problem.kind === 'silent' || problem.kind === 'busy' ? problem.kind : 'faulty';
  return states.find((state) => state.toUpperCase() === lockState) ?? 'unknown';
}

/** How many devices are in which state: "15 unlocked, 2 unlocking, 1 locked, 2 not answering". */
export function Summary({ of: devices }: { of: readonly DeviceRow[] }) {
  const text = useText();
  const parts = states.map((state) => {
    const count = devices.filter((device) => stateOf(device) === state).length;
    return count > 0 && text(`Devices.summary.${state}`, { count });
  });
  return <span className={styles.secondary}>{parts.filter(Boolean).join(', ')}</span>;
}
