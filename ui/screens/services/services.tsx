import { useState } from 'react';
import { useDevice } from '../../device/device.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { useNetworkInterfaceForm } from '../../device/network-interface-form.tsx';
import { fileShare } from '../../device/services.ts';
import { useText } from '../../messages/text.tsx';
import { go, places, usePlace } from '../../place.ts';
import { ServiceList } from './service-list.tsx';
import { type Settings, StartService, usualSettings } from './start-service.tsx';

export function Services() {
  const { id } = useDevice();
  const isStartPlace = usePlace().endsWith('/start');
  const [opened, setOpened] = useState<string>();
  const service = opened ?? (isStartPlace ? fileShare : undefined);
  // Kept here, what was typed outlasts a restart of the device, for which the page's content goes away.
  const networkInterface = useNetworkInterfaceForm({ forFileShare: service === fileShare });
  const [settings, setSettings] = useState<Settings>(usualSettings);
  const [focused, setFocused] = useState<string>();

  const open = (next: string) => {
    networkInterface.resetForm();
    setSettings(usualSettings);
    setOpened(next);
  };
  const close = (hadFocus: boolean) => {
    setFocused(hadFocus ? service : undefined);
    setOpened(undefined);
    if (isStartPlace) go(places.device(id, 'services'));
  };
  return (
    <DevicePage title={useText()('Navigation.services')} lockedText="Services.locked">
      {service && (
        <StartService
          key={service}
          service={service}
          networkInterface={networkInterface}
          settings={settings}
          onChange={(changed) => setSettings((before) => ({ ...before, ...changed }))}
          onClose={close}
        />
      )}
      <ServiceList hidden={service} focused={focused} onStart={open} />
    </DevicePage>
  );
}
