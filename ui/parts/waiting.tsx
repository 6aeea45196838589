import { useText } from '../messages/text.tsx';
import { Secondary } from './secondary.tsx';
import { useLate } from './use-late.ts';

/** Says beside the buttons of a dialog that what they do takes its time. It comes by itself, so it moves none of them. */
export function Waiting({ isBusy }: { isBusy: boolean }) {
  const text = useText();
  const isLate = useLate(isBusy, 4000);
  return (
    <span role="status" className="waiting">
      {isLate && <Secondary>{text('Common.waiting')}</Secondary>}
    </span>
  );
}
