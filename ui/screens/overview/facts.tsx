/*
 * Shows the device's model, address, id, cluster and last answer as pairs. The address comes from
 * the device entry itself and the others from its status, so the address can be shown before the
 * device has answered.
 */
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { KeyValuePairs, type KeyValuePairsProps, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { clusterIdOf } from '../../device/clusters.ts';
import { useDevice } from '../../device/device.tsx';
import { useText } from '../../messages/text.tsx';
import { Copyable, NotKnown } from '../../parts/copyable.tsx';
import { Moment } from '../../parts/moment.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { places } from '../../place.ts';

/** What is known of the device, also while it is locked. */
export function Facts({ columns }: Pick<KeyValuePairsProps, 'columns'>) {
  const text = useText();
  const { address, status } = useDevice();
  // The description may be missing, for instance before it could be read. The empty object then
  // leaves both values undefined, and they show as not known.
  const { DeviceType, DeviceId } = status.description ?? {};
  // Worked out from the whole status, not from the description alone. Without a cluster a quiet
  // text says so, and with one its id links to the page of clusters.
  const cluster = clusterIdOf(status);
  // Hands the container's element to passFocusOn, which as a ref is called by React when the
  // element is mounted.
  return (
    <Container ref={passFocusOn} fitHeight header={<Header>{text('Overview.device')}</Header>}>
      <KeyValuePairs columns={columns}>
        <Pair label={text('Overview.model')}>{DeviceType ?? <NotKnown />}</Pair>
        <Pair label={text('Address.address')}>
          <Copyable value={address} what={text('Overview.copiedAddress')} />
        </Pair>
        <Pair label={text('Overview.deviceId')}>
          {DeviceId ? <Copyable value={DeviceId} what={text('Overview.copiedDeviceId')} /> : <NotKnown />}
        </Pair>
        <Pair label={text('Overview.cluster')}>
          {cluster ? <Link href={places.clusters}>{cluster}</Link> : <Secondary>{text('Overview.noCluster')}</Secondary>}
        </Pair>
        <Pair label={text('Overview.lastAnswer')}>{status.answeredAt ? <Moment at={status.answeredAt} /> : <NotKnown />}</Pair>
      </KeyValuePairs>
    </Container>
  );
}
