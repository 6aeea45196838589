import { useFormats } from '../messages/formats.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { NotKnown } from './copyable.tsx';
import { Status } from './state-label.tsx';

const month = 31 * 24 * 3_600_000;

interface ExpiryProps {
  at: Date;
  /** A text that has the `{date}` in it, where no label says what the date is. */
  sentence?: MessageId;
}

/** Until when something is valid. It warns within the last month. */
export function Expiry({ at, sentence }: ExpiryProps) {
  const text = useText();
  const formats = useFormats();
  const left = at.getTime() - Date.now();
  // A device may tell no date, or one that can't be read.
  if (Number.isNaN(left)) return <NotKnown />;
  const date = formats.date(at);
  if (left <= 0) return <Status type="error">{text('State.expired', { date })}</Status>;
  const words = sentence ? text(sentence, { date }) : date;
  return left > month ? words : <Status type="warning">{words}</Status>;
}
