import { useState } from 'react';
import {
  type AddressAssignment,
  type Addressing,
  addressAssignmentMethods,
  assignmentOf,
  useAddressCheck,
} from '../parts/address-fields.tsx';
import { FieldProblem, problemOf } from '../parts/problem.tsx';
import type { Port } from './ports.ts';
import { useTakenAddress } from './use-taken-address.ts';

const startOf = ({ IpAddressAssignment: method, IpAddress, Netmask, DefaultGateway = '' }: Port): Addressing => ({
  selectedAddressAssignmentMethod: addressAssignmentMethods.find((known) => known === method),
  staticIpAddress: IpAddress,
  subnetMask: Netmask,
  // Some devices write a gateway that they don't have like this.
  gateway: DefaultGateway === '0.0.0.0' ? '' : DefaultGateway,
});

/** Keeps how an interface gets its address, while a dialog asks for it with `AddressFields`. It begins with what the interface has, if there is one. */
export function useAddressing(changed?: Port) {
  const check = useAddressCheck();
  const takenAddress = useTakenAddress();
  const [start] = useState(() => startOf(changed ?? { IpAddressAssignment: addressAssignmentMethods[0] }));
  const [value, setValue] = useState(start);
  const onChange = (changed: Partial<Addressing>) => setValue((before) => ({ ...before, ...changed }));

  /** Has `save` send it, or nothing where it stays as it is. False: a field is wrong, which says so, or `save` gave false. */
  const submit = async (save: (assignment: AddressAssignment | undefined) => Promise<unknown>) => {
    if (changed && JSON.stringify(assignmentOf(value)) === JSON.stringify(assignmentOf(start))) return save(undefined);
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
      throw new FieldProblem(problemOf(error));
    }
  };
  return { fields: { value, onChange }, submit };
}
