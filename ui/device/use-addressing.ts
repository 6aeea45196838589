import { useState } from 'react';
import { type AddressAssignment, type Addressing, assignmentOf, useAddressCheck } from '../parts/address-fields.tsx';
import type { Port } from './ports.ts';
import { useTakenAddress } from './use-taken-address.ts';

/** Keeps how an interface gets its address, while a dialog asks for it with `AddressFields`. It begins with what the interface has. */
export function useAddressing({ IpAddressAssignment, IpAddress, Netmask, DefaultGateway = '' }: Port = {}) {
  const check = useAddressCheck();
  const takenAddress = useTakenAddress();
  const [value, setValue] = useState<Addressing>({
    selectedAddressAssignmentMethod: IpAddressAssignment === 'STATIC' ? 'STATIC' : 'DHCP',
    staticIpAddress: IpAddress,
    subnetMask: Netmask,
    // Some devices write a gateway that they don't have like this.
    gateway: DefaultGateway === '0.0.0.0' ? '' : DefaultGateway,
  });
  const onChange = (changed: Partial<Addressing>) => setValue((before) => ({ ...before, ...changed }));

  /** Has `save` send it. False: a field is wrong, which says so, or `save` gave false. */
  const submit = async (save: (assignment: AddressAssignment) => Promise<unknown>) => {
    const { isFine, ...errors } = check(value);
    onChange(errors);
    if (!isFine) return false;
    const assignment = assignmentOf(value);
    try {
      return await save(assignment);
    } catch (error) {
      const staticIpErrorText = takenAddress(error, assignment.StaticIpAddressConfiguration?.IpAddress);
      if (!staticIpErrorText) throw error;
      onChange({ staticIpErrorText });
      return false;
    }
  };
  return { fields: { value, onChange }, submit };
}
