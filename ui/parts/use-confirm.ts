import { useRef, useState } from 'react';

/** How a dialog does what it is for. It closes when that is done, unless the answer is false; when it fails it stays, and `error` says why. */
export function useConfirm(act: () => Promise<unknown>, onClose: () => void) {
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState<unknown>();
  const isClosed = useRef(false);
  const close = () => {
    isClosed.current = true;
    onClose();
  };
  const confirm = async () => {
    setBusy(true);
    setError(undefined);
    try {
      const isDone = (await act()) !== false;
      // Whoever did not wait may have opened another dialog, which would close in its place.
      if (isDone && !isClosed.current) return onClose();
    } catch (reason) {
      setError(reason);
    }
    setBusy(false);
  };
  return { confirm, close, isBusy, error };
}
