import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Moment, useNow } from '../../parts/moment.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { LockState, Status } from '../../parts/state-label.tsx';
import { places } from '../../place.ts';
import { useRemoteData } from '../../vendor/data.ts';
import { isSilent } from './trouble.ts';

/** What a device last told the vendor, each in its cell: the list of all devices has no more than their names. */
export function State({ of: managedDeviceId }: { of: string }) {
  const problemText = useProblemText();
  const { data, error } = useRemoteData('DescribeDevice', { managedDeviceId });
  if (data) return <KnownState state={data.deviceState} contact={data.lastReachedOutAt} />;
  return error && <Status type="warning">{problemText(problemOf(error), 'Brenn').title}</Status>;
}

function KnownState({ state, contact = new Date() }: { state: string | undefined; contact: Date | undefined }) {
  const text = useText();
  const { since } = useFormats();
  return isSilent(contact, useNow(contact)) ? (
    <Status type="warning">{text('State.noAnswerSince', { time: since(contact) })}</Status>
  ) : (
    <LockState state={state} />
  );
}

export function LastContact({ of: managedDeviceId }: { of: string }) {
  const { data } = useRemoteData('DescribeDevice', { managedDeviceId });
  if (!data) return null;
  return data.lastReachedOutAt ? <Moment at={data.lastReachedOutAt} /> : <NotKnown />;
}

export function Software({ of: managedDeviceId }: { of: string }) {
  const { data } = useRemoteData('DescribeDevice', { managedDeviceId });
  return data && (data.software?.installedVersion ?? <NotKnown />);
}

export const JobLink = ({ id }: { id: string | undefined }) =>
  id ? (
    <Link href={places.job(id)} style={{ whiteSpace: 'nowrap' }}>
      {id}
    </Link>
  ) : (
    <NotKnown />
  );
