import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { statusQuery } from '../../device/status.ts';
import { readKept } from '../../store.ts';

/** The name under which the wizard keeps what was left in the middle. */
export const key = 'setup-wizard';

/** Sees to it that the wizard does not go on with a device that was unlocked since it was left, also when it is locked again or silent by then. */
export function EndOfSetup() {
  const { id = '' } = readKept(key);
  const { data } = useQuery({ ...statusQuery(id), enabled: false });
  const isUnlocked = data?.lockState === 'UNLOCKED';
  useEffect(() => {
    if (isUnlocked) localStorage.removeItem(key);
  }, [isUnlocked]);
  return null;
}
