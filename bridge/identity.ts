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

/** Where a device told no id when it was added, its address must do. What it claims later may be the id of another, so its certificate must prove it. */
export function isSameDevice(entry: Listed, met: Met): boolean {
  if (entry.deviceId && met.deviceId) return entry.deviceId === met.deviceId;
  const isProven = entry.fingerprint !== undefined && entry.fingerprint === met.fingerprint;
  return entry.address === met.address || (isProven && entry.claimedId !== undefined && entry.claimedId === met.deviceId);
}

/** A certificate that is trusted for one device is not yet trusted for another. */
export function checkAgreed({ fingerprint }: Met, agreed: string | undefined) {
  if (fingerprint && fingerprint !== agreed) throw new ProblemError({ kind: 'certificate', fingerprint });
}
