import { useText } from '../messages/text.tsx';
import { Copyable } from './copyable.tsx';

/** The fingerprint of a certificate, as one reads it out on the telephone. */
export function Fingerprint({ value }: { value: string }) {
  return (
    <div className="mono">
      <Copyable value={value} what={useText()('Trust.fingerprint')}>
        <span className="fingerprint">{value}</span>
      </Copyable>
    </div>
  );
}
