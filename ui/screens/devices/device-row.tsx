/*
 * Asks for the state of one device again and again and shows it as a table row, with a second row
 * below it when there is trouble. The last answer and the last error are merged into one status,
 * which both State and Trouble read. Trusting a certificate marks the query of the device as
 * outdated, which leads to a new answer and so to a new status.
 */
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { Device, DeviceStatus, Problem } from '../../../bridge/contract.ts';
import { Alert } from './alert.tsx';
import { Fingerprint } from './fingerprint.tsx';
import { Icon } from './icon.tsx';
import { getStatusStyle } from './lock-state.ts';
import { problemOf, problemWith, timeOf } from './problem-text.ts';
import { UnlockDevice } from './unlock-device.tsx';

/** Milliseconds between two looks at a device. What it does while it unlocks is known here without asking it again. */
const pace = ({ lockState }: DeviceStatus = {}) => (lockState === 'UNLOCKING' ? 1000 : 5000);

export function DeviceRow({ device }: { device: Device }) {
  const { data, error, isPending } = useQuery({
    queryKey: ['device', device.id],
    queryFn: () => bridge.describeDevice({ id: device.id }),
    // As a function this sees the newest answer, so the pace goes from 5000 to 1000 once one says
    // UNLOCKING, and back afterwards.
    refetchInterval: ({ state }) => pace(state.data),
  });
  // Kept apart from the lock state: the dialog stays open when the device is no longer LOCKED and
  // the button beside it goes away.
  const [isUnlocking, setIsUnlocking] = useState(false);
  // The query keeps its last data when a later request fails, so the lock state and the time of
  // the answer remain beside the new problem. The problem is spread last to win over one in the
  // data.
  const status: DeviceStatus = error ? { ...data, problem: problemOf(error) } : (data ?? {});
  const { lockState, problem } = status;

  return (
    <>
      <tr>
        <td>{device.name}</td>
        <td>
          <span role="status">{!isPending && <State status={status} />}</span>
        </td>
        <td>{device.address}</td>
        <td className="acts">
          {lockState === 'LOCKED' && !problem && (
            <button type="button" className="button link" aria-label={`Unlock ${device.name}`} onClick={() => setIsUnlocking(true)}>
              Unlock
            </button>
          )}
          {isUnlocking && <UnlockDevice device={device} onClose={() => setIsUnlocking(false)} />}
        </td>
      </tr>
      <Trouble device={device} status={status} />
    </>
  );
}

/** What stands in place of a lock state that is no longer known. */
const unknownSince: { readonly [Kind in Problem['kind']]?: string } = {
  silent: 'No answer',
  unreadable: 'No readable answer',
  certificate: 'Not trusted',
};

function State({ status: { lockState, problem, answeredAt } }: { status: DeviceStatus }) {
  // A kind that is not in the table gives undefined, and the last lock state is shown as usual.
  const reason = problem && unknownSince[problem.kind];
  if (reason) {
    return (
      <span className="status dependency-status-warning">
        <Icon name="status-warning" />
        {answeredAt ? `${reason} since ${timeOf(answeredAt)}` : reason}
      </span>
    );
  }
  const { icon, className, text } = getStatusStyle(lockState);
  return (
    <span className={`status ${className}`}>
      <Icon name={icon} />
      {text}
    </span>
  );
}

/** What the operator should know or do about a device, under its row. */
function Trouble({ device, status }: { device: Device; status: DeviceStatus }) {
  const message = troubleOf(device, status);
  if (!message) return null;
  const { problem } = status;
  return (
    <tr className="trouble">
      <td colSpan={4}>
        <Alert kind="warning" title={message.title}>
          {message.text}
          {problem?.kind === 'certificate' && <TrustAgain device={device} fingerprint={problem.fingerprint} />}
        </Alert>
      </td>
    </tr>
  );
}

/**
 * A problem goes first, as the rest may date from an earlier answer. How unlocking ended counts
 * only while the lock state agrees: 'timedOut' is no longer told once the device has left
 * UNLOCKING.
 */
function troubleOf({ name }: Device, { lockState, problem, answeredAt, unlocking }: DeviceStatus) {
  if (problem) return problemWith(name, problem, answeredAt);
  if (unlocking === 'timedOut' && lockState === 'UNLOCKING') {
    return { title: `${name} is still unlocking`, text: 'It may yet finish. Wait on, or reboot it and try again.' };
  }
  if (unlocking === 'failed' && lockState === 'LOCKED') {
    return { title: `${name} is locked again`, text: 'It stopped while unlocking. Try again; if that fails too, reboot it first.' };
  }
  return undefined;
}

function TrustAgain({ device, fingerprint }: { device: Device; fingerprint: string }) {
  const queries = useQueryClient();
  const trust = useMutation({
    // Sends the fingerprint that is on show, so the operator trusts what she could compare.
    mutationFn: () => bridge.trustDevice({ id: device.id, fingerprint }),
    // The key must match that of the query in DeviceRow. The device is then asked at once, not
    // after up to five seconds.
    onSuccess: () => queries.invalidateQueries({ queryKey: ['device', device.id] }),
  });
  return (
    <>
      <Fingerprint value={fingerprint} />
      <button type="button" className="button" onClick={() => trust.mutate()}>
        Trust this certificate
      </button>
      {trust.error && <p>{problemWith(device.name, problemOf(trust.error)).text}</p>}
    </>
  );
}
