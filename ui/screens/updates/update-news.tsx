import { useEffect, useEffectEvent, useRef } from 'react';
import type { Device } from '../../../bridge/contract.ts';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { useDevices } from '../../device/data.ts';
import { isNewer } from '../../device/is-newer.ts';
import { capitalised } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { dismiss, type News, tell, tellElsewhere } from '../../news.tsx';
import { places } from '../../place.ts';
import { remember, useBegun } from './begun.ts';
import type { Stage } from './stage.ts';
import { useFailureText } from './use-failure-text.ts';
import { useUpdate } from './use-update.ts';

/** What was told of the update of a device. */
export const newsOf = (id: string) => `update ${id}`;

/** Follows the updates that were begun here, and tells on whatever page is open where they need the operator, and how they end. */
export function UpdateNews() {
  const { data } = useDevices();
  const begun = useBegun();
  return data?.devices.map((device) => begun[device.id] && <Follow key={device.id} device={device} />);
}

function Follow({ device: { id, name } }: { device: Device }) {
  const text = useText();
  const update = useUpdate(id);
  const failure = useFailureText(name, update);
  const { stage, version, software, begun, upload } = update;
  // Tessary was closed in the middle, in an earlier run.
  const cutOff = !upload && begun && begun.at < performance.timeOrigin ? begun.sending : undefined;
  const last = useRef<Stage>(undefined);

  const follow = useEffectEvent((from: Stage | undefined) => {
    const key = newsOf(id);
    const place = places.device(id, 'updates');
    if (stage && cutOff) {
      remember(id);
      const isEarlierPackage = stage === 'ready' && cutOff.ready !== undefined && software?.InstallingVersion === cutOff.ready;
      // The device may have got that package all the same, or a later one.
      if ((stage !== 'done' && !isEarlierPackage) || isNewer(software?.InstalledVersion, cutOff.from)) return;
      const action = <Button href={place}>{text('Navigation.updates')}</Button>;
      return tell({
        id: key,
        type: 'error',
        device: name,
        header: text('Updates.notUploaded'),
        content: text('Updates.wasClosed'),
        action,
      });
    }
    if (stage === 'done') {
      remember(id);
      const content = text('Updates.done', { device: name, version: software?.InstalledVersion });
      return begun?.install && tell({ id: key, type: 'success', content, place });
    }
    // How things stood when Tessary started is no news. An upload may fail at once.
    if (from === stage || (!from && stage !== 'notUploaded')) return;
    const news: { readonly [At in Stage]?: News } = {
      ready: { type: 'success', device: name, content: capitalised(text('Updates.ready', { version })) },
      locked: { type: 'info', content: text('Updates.restarted', { device: name }) },
      notUploaded: { type: 'error', device: name, header: text('Updates.notUploaded') },
      failed: { type: 'error', device: name, header: failure.title, content: failure.text },
    };
    dismiss(key);
    const own = stage && news[stage];
    const action = (
      <Button href={place} onClick={() => dismiss(key)}>
        {text('Updates.show')}
      </Button>
    );
    if (own) tellElsewhere(place, { id: key, ...own, action });
  });
  useEffect(() => {
    follow(last.current);
    last.current = stage;
  }, [stage]);
  return null;
}
