import { useEffect, useState } from 'react';

/** Whether something has lasted for so many milliseconds that the operator should be told. */
export function useLate(isSo: boolean, milliseconds: number) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isSo) return setLate(false);
    const timer = setTimeout(() => setLate(true), milliseconds);
    return () => clearTimeout(timer);
  }, [isSo, milliseconds]);
  return isLate && isSo;
}
