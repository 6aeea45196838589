import { useDevice } from '../../device/device.tsx';
import { type useNetworkInterfaceForm, VniSelectorState } from '../../device/network-interface-form.tsx';
import { useText } from '../../messages/text.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';

/** Gives what says why a service does not start, and whether it is for the address that the operator typed. */
export function useStartFailure(networkInterface: ReturnType<typeof useNetworkInterfaceForm>) {
  const text = useText();
  const problemText = useProblemText();
  const { name: device } = useDevice();
  const { vniSelectorState, selectedAddressAssignmentMethod, staticIpAddress } = networkInterface;
  const isTyped = vniSelectorState === VniSelectorState.CREATE_VNI && selectedAddressAssignmentMethod === 'STATIC';
  const address = isTyped ? staticIpAddress?.trim() : undefined;
  const own = [...networkInterface.availablePhysicalInterfacesOnDevice, ...networkInterface.availableVNIsOnInterface];
  return (error: unknown) => {
    const problem = problemOf(error);
    if (problem.kind !== 'refused' && problem.kind !== 'failed') return { reason: problemText(problem, device).text };
    const isTaken = problem.code === 'AddressInUseException' && address !== undefined;
    const isOthers = isTaken && !own.some(({ IpAddress }) => IpAddress === address);
    const reason = isOthers ? text('Services.addressTaken', { address }) : text('Services.says', { device, details: problem.message });
    return { reason, isTaken };
  };
}
