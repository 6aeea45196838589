/** Which device answers at an address. It is known by the id that it tells and by its certificate: addresses change. */
import type { DeviceStatus } from './contract.ts';
import type { DeviceEntry } from './device-book.ts';
import type { DeviceLink } from './device-link.ts';
import { ProblemError } from './problem.ts';

/** How a device is reached, and who it should be as far as that is known. */
export interface Reach extends Pick<DeviceEntry, 'address' | 'fingerprint' | 'deviceId'> {
  /** Of its entry in the list. */
  readonly id?: string;
}

/** Who has answered. */
export interface Met extends Omit<Reach, 'id'> {
  readonly status: DeviceStatus;
}

/** Asks who answers. Whoever shows a certificate that is trusted for a listed device is asked with it: that device may have moved. */
export async function meet(reach: Reach, open: (reach: Reach) => DeviceLink, listed: readonly DeviceEntry[]): Promise<Met> {
  const { address, fingerprint } = reach;
  const status = await open(reach).describe();
  const { problem, lockState, description } = status;
  if (problem?.kind === 'certificate' && listed.some((entry) => entry.fingerprint === problem.fingerprint))
    return meet({ ...reach, fingerprint: problem.fingerprint }, open, listed);
  if (problem) throw new ProblemError(problem);
  if (!lockState) throw new ProblemError({ kind: 'unreadable' });
  return { address, fingerprint, deviceId: description?.DeviceId, status };
}

interface Listed extends DeviceEntry {
  /** What it last said of itself. */
  readonly claimedId?: string | undefined;
}

/** Where a device tells no id, its address must do. An id that it told only after it was added may be that of another: there its certificate must be the same. */
export function isSameDevice({ address, fingerprint, deviceId, claimedId }: Listed, met: Met): boolean {
  const id = deviceId ?? claimedId;
  const isHere = address === met.address;
  if (!id || !met.deviceId) return isHere;
  const isProven = deviceId !== undefined || isHere || (fingerprint !== undefined && fingerprint === met.fingerprint);
  return id === met.deviceId && isProven;
}

/** A certificate that is trusted for one device is not yet trusted for another. */
export function checkAgreed({ fingerprint }: Met, agreed: string | undefined) {
  if (fingerprint && fingerprint !== agreed) throw new ProblemError({ kind: 'certificate', fingerprint });
}
