/*
 * Gives the cells that describe a remote device: its state, last contact, installed version and
 * order. All but the order link take the id of a device and read it through `useRemoteDevice`;
 * what is missing shows as not known.
 */
import type { RemoteAnswer } from '../../../bridge/contract.ts';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Moment } from '../../parts/moment.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { LockState, Status } from '../../parts/state-label.tsx';
import { places } from '../../place.ts';
import { shows } from '../../vendor/ask-remotely.ts';
import { useRemoteDevice } from './devices.ts';
import { isOfDevice, silenceOf } from './trouble.ts';

interface StateProps {
  /** The id of a device. */
  of: string;
  /** What it is about to do. */
  coming?: string | undefined;
}

/** How a device was when it last told the vendor. Where the vendor could not be asked again, it says when that was. */
export function State({ of: id, coming }: StateProps) {
  // `data` and `error` can both be set, as a query keeps its last answer when a later fetch fails.
  // The old state then stays, with its time below.
  const { data, error, dataUpdatedAt } = useRemoteDevice(id);
  // Without any answer `dataUpdatedAt` is 0, which would give a date in 1970, so this is used only
  // where there is `data`.
  const answeredAt = new Date(dataUpdatedAt);
  return (
    <div ref={shows(id)} className="beside">
      <div className="one-line" title={coming}>
        {data ? <KnownState of={data} answeredAt={answeredAt} /> : <UnknownState error={error} />}
        {coming && <Secondary>, {coming}</Secondary>}
      </div>
      {data && error && (
        <Secondary>
          <Moment at={answeredAt} />
        </Secondary>
      )}
    </div>
  );
}

function KnownState({ of: device, answeredAt }: { of: RemoteAnswer<'DescribeDevice'>; answeredAt: Date }) {
  const text = useText();
  const { since } = useFormats();
  // Silence goes before the state: what the device last reported is not shown once it has been
  // silent for too long.
  const silentSince = silenceOf(device, answeredAt);
  if (!silentSince) return <LockState state={device.deviceState} />;
  return <Status type="warning">{text('State.noAnswerSince', { time: since(silentSince) })}</Status>;
}

function UnknownState({ error }: { error: unknown }) {
  const problemText = useProblemText();
  // Only an error about the device itself is told in its row. Any other says nothing about this
  // device, so its state is merely not known.
  if (!error || !isOfDevice(error)) return <NotKnown />;
  return <Status type="warning">{problemText(problemOf(error), 'Brenn').title}</Status>;
}

/** A row is no higher for all that its state says, unless its name is very long. */
export const unbroken = (name = '') => ({ whiteSpace: name.length < 25 ? ('nowrap' as const) : undefined });

/**
 * Shows no error of its own: a failed query and a device without a recorded contact look the same
 * here.
 */
export function LastContact({ of: id }: { of: string }) {
  const { data } = useRemoteDevice(id);
  return <span style={unbroken()}>{data?.lastReachedOutAt ? <Moment at={data.lastReachedOutAt} /> : <NotKnown />}</span>;
}

export function Software({ of: id }: { of: string }) {
  const { data } = useRemoteDevice(id);
  return data?.software?.installedVersion ?? <NotKnown />;
}

export const OrderLink = ({ id }: { id: string | undefined }) =>
  id ? (
    <Link href={places.order(id)} style={{ whiteSpace: 'nowrap' }}>
      {id}
    </Link>
  ) : (
    <NotKnown />
  );
