import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { type DeviceAlert, worstAlert } from '../../device/alerts.ts';
import { useDeviceData } from '../../device/data.ts';
import { DevicePage } from '../../device/device-page.tsx';
import { useText } from '../../messages/text.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { AlertDetails } from './alert-details.tsx';
import { AlertList, keyOf } from './alert-list.tsx';

export function Alerts() {
  const text = useText();
  const isWide = useIsWide();
  const query = useDeviceData('ListAlerts', {});
  const alerts = query.data?.Alerts;
  const [chosenKey, setChosenKey] = useState<string>();
  const details = useRef<HTMLHeadingElement>(null);
  const chosen = alerts?.find((alert) => keyOf(alert) === chosenKey) ?? worstAlert(alerts) ?? alerts?.[0];
  // Another alert that becomes the worst must not take the place of the one that the operator is reading.
  if (chosen && keyOf(chosen) !== chosenKey) setChosenKey(keyOf(chosen));

  const choose = (alert: DeviceAlert) => {
    // The focus needs the details of this alert, not those that are still shown.
    flushSync(() => setChosenKey(keyOf(alert)));
    // In a narrow window they stand under the list, perhaps out of sight.
    if (isWide) return;
    details.current?.focus();
    details.current?.scrollIntoView({ block: 'center' });
  };
  return (
    <DevicePage title={text('Navigation.alerts')} counter={alerts?.length} lockedText="Alerts.locked">
      <div className="two-one">
        <AlertList alerts={alerts} query={query} chosen={chosen} onChoose={choose} />
        {chosen && <AlertDetails key={keyOf(chosen)} alert={chosen} ref={details} />}
      </div>
    </DevicePage>
  );
}
