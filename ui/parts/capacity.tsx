import { ProgressBar } from '../../ui-kit/display/progress-bar/progress-bar.tsx';
import { useFormats } from '../messages/formats.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { NotKnown } from './copyable.tsx';

/** Whether there is trouble ahead. What is shown as 90% counts. */
export const isAlmostFull = (share: number) => Math.round(share * 100) >= 90;

/** The capacities that Tessary has words for. */
const names = new Map<string, MessageId>([
  ['Storage', 'Overview.storage'],
  ['Fast storage', 'Overview.fastStorage'],
  ['Processors', 'Overview.processors'],
  ['Memory', 'Overview.memory'],
  ['Graphics', 'Overview.graphics'],
]);

interface CapacityProps {
  name?: string | undefined;
  unit?: string | undefined;
  total?: number | undefined;
  used?: number | undefined;
}

/** How much of something that a device has is in use. */
export function Capacity({ name = '', unit, total, used }: CapacityProps) {
  const text = useText();
  const { share } = useFormats();
  const id = names.get(name);
  const label = id ? text(id) : name;
  if (total === undefined || used === undefined) return <ProgressBar share label={label} value={0} result={<NotKnown />} />;
  return (
    <ProgressBar
      share
      label={label}
      detail={share(used, total, unit)}
      value={used}
      max={total}
      color={isAlmostFull(used / total) ? 'red' : undefined}
    />
  );
}
