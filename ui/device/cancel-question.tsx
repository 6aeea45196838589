import type { ReactNode } from 'react';
import { useText } from '../messages/text.tsx';
import { Question } from '../parts/question.tsx';
import { useDevice } from './device.tsx';
import { useTransfers } from './transfers.ts';

interface CancelQuestionProps {
  /** The id of the file's way from or to the current device. */
  transfer: string;
  title: string;
  act: string;
  onClose: () => void;
  children: ReactNode;
}

/** Asks before a file on its way is cancelled. It may arrive, or fail, while the operator thinks. */
export function CancelQuestion({ transfer, children, ...question }: CancelQuestionProps) {
  const text = useText();
  const { data = [] } = useTransfers(useDevice().id);
  const isOnItsWay = data.some(({ id, state, moved, size }) => id === transfer && state === 'running' && moved !== size);
  return (
    <Question {...question} back={text('Button.keepGoing')} canConfirm={isOnItsWay} onConfirm={() => bridge.cancelTransfer({ transfer })}>
      {isOnItsWay ? children : text('Closing.done')}
    </Question>
  );
}
