/*
 * Lists the services of a device and, above the list, opens the form that starts one of them. The
 * start draft says whose form is open, and the form, the list and the network interface all follow
 * that one choice. Closing the form or choosing another service drops the draft and resets the
 * network interface.
 */
import { useState } from 'react';
import { useDevice } from '../../device/device.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { useNetworkInterfaceForm } from '../../device/network-interface-form.tsx';
import { fileShare, useServices } from '../../device/services.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { places, usePlace } from '../../place.ts';
import { ServiceList } from './service-list.tsx';
import { StartService } from './start-service.tsx';
import { useStartDraft } from './use-start-draft.ts';

export function Services() {
  const { id } = useDevice();
  const isStartPlace = usePlace().endsWith('/start');
  const draft = useStartDraft();
  // The draft goes before the place: at `/start` an empty draft opens the file share, while a
  // service chosen in the list replaces it. Elsewhere an empty draft means no form.
  const service = draft.value.service ?? (isStartPlace ? fileShare : undefined);
  const networkInterface = useNetworkInterfaceForm(`start of ${service}`, { user: service, forFileShare: service === fileShare });
  const { hasDescribed = false } = useServices().data?.find(({ ServiceId }) => ServiceId === service) ?? {};
  const [focused, setFocused] = useState<string>();

  const close = (hadFocus: boolean) => {
    setFocused(hadFocus ? service : undefined);
    draft.drop();
    networkInterface.resetForm();
    // The way back does not lead to the form again, which would close at once where the service runs by now.
    if (isStartPlace) location.replace(places.device(id, 'services'));
  };
  return (
    <DevicePage title={useText()('Navigation.services')} lockedText="Services.locked">
      <div>
        {/* It closes by itself when the service runs. */}
        <ComesAndGoes className="over-rest">
          {service && (
            <StartService key={service} service={service} hasDescribed={hasDescribed} networkInterface={networkInterface} onClose={close} />
          )}
        </ComesAndGoes>
        <ServiceList
          opened={service}
          focused={focused}
          onStart={(next) => {
            // Dropped before the new service is set, so that hosts, typed text and the autostart
            // choice don't pass from one service to the next.
            draft.drop();
            networkInterface.resetForm();
            draft.change({ service: next });
          }}
        />
      </div>
    </DevicePage>
  );
}
