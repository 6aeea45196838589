import { useText } from '../../messages/text.tsx';
import styles from './devices.module.css';
import type { DeviceRow } from './rows.ts';

const lockStates = { UNLOCKED: 'unlocked', UNLOCKING: 'unlocking', LOCKED: 'locked' } as const;

/** How many devices are in which state: "15 unlocked, 2 unlocking, 1 locked, 2 not answering". */
export function Summary({ of: devices }: { of: readonly DeviceRow[] }) {
  const text = useText();
  const states = devices.map(({ condition: { lockState = '', problem } }) =>
    problem ? 'silent' : (lockStates[lockState as keyof typeof lockStates] ?? 'unknown'),
  );
  const parts = (['unlocked', 'unlocking', 'locked', 'silent', 'unknown'] as const).map((state) => {
    const count = states.filter((one) => one === state).length;
    return count > 0 && text(`Devices.summary.${state}`, { count });
  });
  return <span className={styles.secondary}>{parts.filter(Boolean).join(', ')}</span>;
}
