/** The only door between the page and the rest of the application: every call that the page can make. */
import { z } from 'zod';

const id = z.uuid();

/** What each call takes. It is checked before anything else happens. */
export const inputs = {
  listDevices: z.void(),
  /** The device must answer before it is listed. `fingerprint`: the certificate that the operator trusts. */
  addDevice: z.strictObject({ address: z.string(), name: z.string(), fingerprint: z.string().optional() }),
  describeDevice: z.strictObject({ id }),
  /** From now on the device is expected to show this certificate. */
  trustDevice: z.strictObject({ id, fingerprint: z.string() }),
  /** Ends when the device has accepted its unlock material; `describeDevice` tells how the unlocking goes on. */
  unlockDevice: z.strictObject({
    id,
    manifestSecret: z.string().min(1),
    authenticationChallenge: z.record(z.string().min(1), z.string()),
  }),
};

interface Answers {
  listDevices: DeviceList;
  addDevice: Device;
  describeDevice: DeviceStatus;
  trustDevice: undefined;
  unlockDevice: undefined;
}

export type CallName = keyof Answers;

/** A call that fails throws an error that carries a `problem`. */
export type Bridge = {
  readonly [Call in CallName]: (input: z.infer<(typeof inputs)[Call]>) => Promise<Answers[Call]>;
};

export interface DeviceList {
  readonly devices: readonly Device[];
  /** Where a damaged list is, when Tessary started with a new one. */
  readonly damagedList?: string | undefined;
}

export interface Device {
  readonly id: string;
  readonly name: string;
  readonly address: string;
}

export interface DeviceStatus {
  /** "LOCKED", "UNLOCKING", "UNLOCKED" or what else the device said last; absent while it has not answered yet. */
  readonly lockState?: string | undefined;
  readonly answeredAt?: Date | undefined;
  /** Why the device could not be asked just now. */
  readonly problem?: Problem | undefined;
  /** How the last unlocking ended, where it did not end well. */
  readonly unlocking?: 'failed' | 'timedOut' | undefined;
}

export type Problem =
  | { readonly kind: 'badAddress' }
  | { readonly kind: 'alreadyListed'; readonly name: string }
  | { readonly kind: 'silent' }
  /** What answers is no device, or its answer is damaged. */
  | { readonly kind: 'unreadable' }
  /** Nobody known has signed the certificate, or it is not the one that was trusted before. */
  | { readonly kind: 'certificate'; readonly fingerprint: string }
  /** The device says that the caller is wrong. */
  | { readonly kind: 'refused'; readonly message: string }
  /** The device says that it cannot. */
  | { readonly kind: 'failed'; readonly message: string }
  | { readonly kind: 'notSaved'; readonly message: string }
  | { readonly kind: 'unexpected' };
