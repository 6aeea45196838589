import { useText } from '../messages/text.tsx';
import { NotKnown } from './copyable.tsx';
import { Secondary } from './secondary.tsx';

/** What uses something, in words. Without any they are empty, and undefined as long as nobody knows. */
export function UsedBy({ users }: { users: string | undefined }) {
  const text = useText();
  if (users === undefined) return <NotKnown />;
  return users ? <span className="names">{users}</span> : <Secondary>{text('Common.usedByNothing')}</Secondary>;
}
