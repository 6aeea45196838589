/*
 * Draws how much of a service's storage is used, or says that this is not known.
 */
import { ProgressBar } from '../../../ui-kit/display/progress-bar/progress-bar.tsx';
import type { Service } from '../../device/services.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { isAlmostFull } from '../../parts/capacity.tsx';
import { NotKnown } from '../../parts/copyable.tsx';

/** How full the storage is on which a service keeps its data. */
export function StorageUsed({ by: { Storage, ServiceCapacities = [] } }: { by: Service }) {
  const text = useText();
  const { share } = useFormats();
  const capacity = ServiceCapacities.find(({ Unit }) => Unit === 'Byte');
  // Each figure falls back by itself: where `Storage` lacks only the free space, that comes from
  // the capacity in bytes.
  const { TotalSpaceBytes: total = capacity?.Total, FreeSpaceBytes: free = capacity?.Available } = Storage ?? {};
  // A total of 0 counts as not known, so nothing is divided by it. No free bytes is an answer: 0
  // of 100 gives a full bar.
  if (!total || free === undefined) return <NotKnown />;
  const used = total - free;
  return (
    <ProgressBar
      share
      aria-label={text('Services.storageUsed')}
      title={share(used, total, 'Byte')}
      value={used}
      max={total}
      color={isAlmostFull(used / total) ? 'red' : undefined}
    />
  );
}
