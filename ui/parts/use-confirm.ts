import { useRef, useState } from 'react';
import { useText } from '../messages/text.tsx';
import { tell } from '../news.tsx';
import { isLost, problemOf, useProblemText } from './problem.tsx';
import { showAtOnce } from './steady.ts';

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
  const problemText = useProblemText();
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState<unknown>();
  const isClosed = useRef(false);
  const close = () => {
    isClosed.current = true;
    onClose();
  };
  const tellFailure = (error: unknown) => {
    const problem = problemText(problemOf(error), device);
    const news = { device: device && what.includes(device) ? undefined : device };
    if (isLost(error)) {
      const content = `${problem.title}. ${text('Common.maybeDone')}`;
      tell({ ...news, type: 'warning', header: text('Common.notCertain', { what }), content });
    } else tell({ ...news, type: 'error', header: text('Common.notDone', { what }), content: problem.reason });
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
      else tellFailure(reason);
    }
    setBusy(false);
  };
  return { confirm, close, isBusy, error };
}
