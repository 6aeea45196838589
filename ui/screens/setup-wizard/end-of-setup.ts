import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isOpening } from '../../device/condition.ts';
import { statusQuery } from '../../device/status.ts';
import { places, usePlace } from '../../place.ts';
import { readKept } from '../../store.ts';

/** The name under which the wizard keeps what was left in the middle. */
export const key = 'setup-wizard';

/** Sees to it that the wizard does not go on with a device that was given its unlock material since it was left, also when it is locked again or silent by then. */
export function EndOfSetup() {
  const { id = '' } = readKept(key);
  const { data: status = {} } = useQuery({ ...statusQuery(id), enabled: false });
  // As long as the wizard is open it goes on with it, also after a reload.
  const isOpen = usePlace().startsWith(places.addDevice);
  const isOver = !isOpen && isOpening(status);
  useEffect(() => {
    if (isOver) localStorage.removeItem(key);
  }, [isOver]);
  return null;
}
