/*
 * Turns the error of a start into a reason to show. A taken address is looked for first, then a
 * problem with a code, whose message is given as what the device says; the rest gets the general
 * text.
 */
import { useDevice } from '../../device/device.tsx';
import { type useNetworkInterfaceForm, VniSelectorState } from '../../device/network-interface-form.tsx';
import { useTakenAddress } from '../../device/use-taken-address.ts';
import { useText } from '../../messages/text.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';

/** Gives what says why a service does not start, and whether it is for the address that the operator typed. */
export function useStartFailure(networkInterface: ReturnType<typeof useNetworkInterfaceForm>) {
  const text = useText();
  const problemText = useProblemText();
  const takenAddress = useTakenAddress();
  const { name: device } = useDevice();
  const { vniSelectorState, selectedAddressAssignmentMethod, staticIpAddress } = networkInterface;
  // An address left from another choice in the form is not passed on as typed.
  const isTyped = vniSelectorState === VniSelectorState.CREATE_VNI && selectedAddressAssignmentMethod === 'STATIC';
  return (error: unknown) => {
    const taken = takenAddress(error, isTyped ? staticIpAddress?.trim() : undefined);
    // Only here is `isTaken` set; `StartService` then moves the focus to the first input.
    if (taken) return { reason: taken, isTaken: true };
    const problem = problemOf(error);
    if ('code' in problem) return { reason: text('Services.says', { device, details: problem.message }) };
    return { reason: problemText(problem, device).reason };
  };
}
