/*
 * Lets the operator give a listed device another address and sends it over the bridge.
 * `useNewAddress` supplies the field, a possible question and the error, and wraps the call; this
 * component holds the typed address and says what the call does. Once the bridge has accepted the
 * change, the list and the device's answers are fetched anew.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { Device } from '../../bridge/contract.ts';
import { Alert } from '../../ui-kit/display/alert/alert.tsx';
import { useText } from '../messages/text.tsx';
import { Dialog } from '../parts/dialog.tsx';
import { devicesQuery, renewDevice } from './data.ts';
import { useStatus } from './status.ts';
import { useDistinctName } from './use-distinct-name.ts';
import { useNewAddress } from './use-new-address.tsx';

/** Follows a device that has got another address. */
export function AddressDialog({ device, onClose }: { device: Device; onClose: () => void }) {
  const text = useText();
  const queries = useQueryClient();
  const distinctName = useDistinctName(device);
  const [address, setAddress] = useState(device.address);
  const { data: status } = useStatus(device.id);
  const { call, field, question, error } = useNewAddress(address, setAddress, status?.description?.DeviceType);
  const follow = () =>
    call(async (agreed) => {
      // `agreed` comes from `call` and is spread last, so what it holds goes along with the id and
      // the address.
      await bridge.changeAddress({ id: device.id, address, ...agreed });
      // Reached only if the change succeeded. The list holds the address, while the device's own
      // answers are cached under other keys, so both need renewing.
      await Promise.all([queries.invalidateQueries(devicesQuery), renewDevice(queries, device.id)]);
    });
  return (
    <Dialog
      title={text('Device.changeAddressTitle', { device: distinctName })}
      act={text('Device.changeAddress')}
      device={device.name}
      onSubmit={follow}
      onClose={onClose}
    >
      {field}
      {question}
      {error && (
        <Alert type="error" role="alert">
          {error}
        </Alert>
      )}
    </Dialog>
  );
}
