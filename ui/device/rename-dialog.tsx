/*
 * Lets the operator edit a device's name, sends it over the bridge and has the device list fetched
 * again. The dialog runs rename on submit, and false from it means that nothing was sent.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { Device } from '../../bridge/contract.ts';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../ui-kit/forms/input/input.tsx';
import { useText } from '../messages/text.tsx';
import { Dialog } from '../parts/dialog.tsx';
import { devicesQuery } from './data.ts';
import { useDistinctName } from './use-distinct-name.ts';

/** Gives a device another name in the operator's list. */
export function RenameDialog({ device, onClose }: { device: Device; onClose: () => void }) {
  const text = useText();
  const queries = useQueryClient();
  const distinctName = useDistinctName(device);
  // Only the first render reads device.name, so a refetched list does not overwrite what is being
  // typed.
  const [name, setName] = useState(device.name);
  // Holds back the error about an empty name until the first attempt to submit.
  const [hasTried, setTried] = useState(false);
  const rename = async () => {
    setTried(true);
    if (!name.trim()) return false;
    await bridge.renameDevice({ id: device.id, name });
    // Reached only if the bridge call did not throw.
    await queries.invalidateQueries(devicesQuery);
    return true;
  };
  return (
    <Dialog title={text('Device.renameTitle', { device: distinctName })} device={device.name} onSubmit={rename} onClose={onClose}>
      <FieldWrapper
        label={text('Device.name')}
        constraint={text('Device.nameHint')}
        error={hasTried && !name.trim() && text('Device.noName')}
      >
        <Input value={name} autoComplete="off" onChange={({ target }) => setName(target.value)} />
      </FieldWrapper>
    </Dialog>
  );
}
