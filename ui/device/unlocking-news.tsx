import { useQueries } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import type { Device, DeviceStatus } from '../../bridge/contract.ts';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { useText } from '../messages/text.tsx';
import { dismiss, TryAgain, tell } from '../news.tsx';
import { places, usePlace } from '../place.ts';
import { useDevices } from './data.ts';
import { statusQuery } from './status.ts';
import { UnlockDialog } from './unlock-dialog.tsx';

/** How an unlocking goes that the operator has started; the lock state where there is none. */
const progressOf = ({ unlocking, unlockingSince, lockState }: DeviceStatus) => unlocking ?? (unlockingSince ? 'running' : lockState);

/** The devices of which an open page shows how their unlocking goes: that is no news. */
const shown = new Set<string>();

export function useShowsUnlocking(id = '') {
  useEffect(() => {
    shown.add(id);
    return () => void shown.delete(id);
  }, [id]);
}

/** Tells how an unlocking ended, on whatever page is open. Until then it goes on asking the device, also when the page is left. */
export function UnlockingNews() {
  const tellEnd = useTellEnd();
  const { data: { devices = [] } = {} } = useDevices();
  const progress = useQueries({
    queries: devices.map(({ id }) => ({ ...statusQuery(id), select: progressOf, enabled: isUnlocking })),
    combine: dataOf,
  });
  const known = useRef(new Map<string, string | undefined>());
  useEffect(() => {
    for (const [index, device] of devices.entries()) {
      const before = known.current.get(device.id);
      const now = progress[index];
      known.current.set(device.id, now);
      if (before && now && before !== now) tellEnd(device, before, now);
    }
  });
  return null;
}

const isUnlocking = ({ state }: { state: { data?: DeviceStatus | undefined } }) => state.data?.unlockingSince !== undefined;
const dataOf = (results: readonly { data: string | undefined }[]) => results.map(({ data }) => data);

function useTellEnd() {
  const text = useText();
  const place = usePlace();
  return (device: Device, before: string, now: string) => {
    const { id, name } = device;
    const news = `unlocking ${id}`;
    // What was told before is no longer so.
    dismiss(news);
    if (shown.has(id)) return;
    if (now === 'failed')
      return tell({
        id: news,
        type: 'error',
        header: text('Unlocking.failed.title', { device: name }),
        content: text('Unlocking.failed.text'),
        action: <TryAgain dialog={(onClose) => <UnlockDialog device={device} onClose={onClose} />} />,
      });
    if (now === 'timedOut')
      return tell({
        id: news,
        type: 'warning',
        header: text('Unlocking.timedOut.title', { device: name }),
        content: text('Unlocking.timedOut.text'),
        action: <Button onClick={() => dismiss(news)}>{text('Unlocking.waitOn')}</Button>,
      });
    const wasUnlocking = before === 'running' || before === 'timedOut';
    // In the list and on the pages of the device.
    const isSeen = place === places.devices || place.includes(id);
    if (now === 'UNLOCKED' && wasUnlocking && !isSeen)
      tell({
        id: news,
        type: 'success',
        content: text('Unlocking.done', { device: name }),
        place: places.device(id),
        action: (
          <Button href={places.device(id)} onClick={() => dismiss(news)}>
            {text('Devices.open')}
          </Button>
        ),
      });
  };
}
