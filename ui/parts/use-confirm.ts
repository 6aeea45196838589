import { useRef, useState } from 'react';
import { useText } from '../messages/text.tsx';
import { showAtOnce } from './steady.ts';
import { useTellProblem } from './use-tell-problem.ts';

interface Confirmed {
  /** Names it, where it fails after the dialog was closed: "Stop file share". */
  what: string;
  device?: string | undefined;
  act: () => Promise<unknown>;
  onClose: () => void;
}

/** How a dialog does what it is for. It closes when that is done, unless the answer is false; when it fails it stays, and `error` says why. */
export function useConfirm({ what, device, act, onClose }: Confirmed) {
  const text = useText();
  const tellProblem = useTellProblem();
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
      const isDone = (await act().finally(() => isClosed.current || showAtOnce())) !== false;
      // An operator who closed this dialog before may have opened another one, which `onClose` would close.
      if (isDone && !isClosed.current) return onClose();
    } catch (reason) {
      if (!isClosed.current) setError(reason);
      else tellProblem({ error: reason, device, failed: text('Common.notDone', { what }), uncertain: text('Common.notCertain', { what }) });
    }
    setBusy(false);
  };
  return { confirm, close, isBusy, error };
}
