/*
 * Renders the panel for one device: what it last told of itself, then the instances that run on
 * it. Only the id is handed in; the title comes from the list of all devices, the details from a
 * query for this id. The section for the instances asks on its own, in two calls of which the
 * second needs the ids from the first, so the details above never wait for it.
 */
import { KeyValuePairs, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { StatusLabel } from '../../../ui-kit/display/status-label/status-label.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { portNumber } from '../../device/ports.ts';
import { useText } from '../../messages/text.tsx';
import { Capacity } from '../../parts/capacity.tsx';
import { Copyable, NotKnown } from '../../parts/copyable.tsx';
import { StateLabel } from '../../parts/state-label.tsx';
import { go, places } from '../../place.ts';
import { shows } from '../../vendor/ask-remotely.ts';
import { useRemoteData } from '../../vendor/data.ts';
import { Details } from '../../vendor/details.tsx';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';
import { LastContact, OrderLink, Software } from './cells.tsx';
import { useDeviceNames, useRemoteDevice } from './devices.ts';

/** What a device last told the vendor of itself. */
export function DeviceDetails({ id }: { id: string }) {
  const text = useText();
  // The hook returns a function, which is called at once with the id. As long as the list has not
  // come, or when it lacks this device, the id itself is the title.
  const device = useDeviceNames()(id);
  // Data and error can both be set, since a refetch that fails leaves the earlier data in place.
  // The problem is shown only without data, so details that are known stay in sight.
  const { data, error } = useRemoteDevice(id);
  return (
    <Details
      title={device}
      isChosen
      actions={<Button variant="icon" icon="close" aria-label={text('Button.close')} onClick={() => go(places.remoteDevices)} />}
    >
      <SpacingStack ref={shows(id)} size="l">
        {!data &&
          (error ? (
            <VendorProblem error={error} title={text('RemoteDevices.noDetails', { device })} />
          ) : (
            <StatusLabel type="loading">{text('Common.loading', { things: device })}</StatusLabel>
          ))}
        {data?.deviceCapacities?.map((capacity) => (
          <Capacity key={capacity.name} {...capacity} />
        ))}
        {data && (
          <KeyValuePairs columns={2}>
            <Pair label={text('RemoteDevices.lastContact')}>
              <LastContact of={id} />
            </Pair>
            <Pair label={text('RemoteDevices.software')}>
              <Software of={id} />
            </Pair>
            <Pair label={text('RemoteDevices.order')}>
              <OrderLink id={data.associatedWithJob} />
            </Pair>
            {data.physicalNetworkInterfaces?.map(({ physicalNetworkInterfaceId: port, ipAddress }) => (
              <Pair key={port} label={text('Address.port', { number: portNumber(port) })}>
                {ipAddress ? <Copyable value={ipAddress} what={text('Address.address')} /> : <NotKnown />}
              </Pair>
            ))}
            {Object.entries(data.tags ?? {}).map(
              ([key, value]) =>
                key !== 'Name' && (
                  <Pair key={key} label={key}>
                    {value}
                  </Pair>
                ),
            )}
          </KeyValuePairs>
        )}
        <Instances of={id} />
      </SpacingStack>
    </Details>
  );
}

/** The instances that run on a device. The vendor first has to be asked which there are. */
function Instances({ of: managedDeviceId }: { of: string }) {
  const text = useText();
  // While this is pending or has failed, the defaults give an empty list, which keeps the second
  // query from starting.
  const { data: { resources = [] } = {} } = useRemoteData('ListDeviceResources', { managedDeviceId });
  // Filters and maps in one go: a resource of type "Instance" with the id "a" gives ["a"], one of
  // type "Volume" gives nothing. A missing type counts as '' and is dropped.
  const instanceIds = resources.flatMap(({ resourceType = '', id = '' }) => (/instance/i.test(resourceType) ? [id] : []));
  const { data } = useRemoteData('DescribeDeviceRuxelInstances', { managedDeviceId, instanceIds }, { enabled: instanceIds.length > 0 });
  // This is also the way out for a device without instances, whose second query is not enabled: no
  // heading stands over an empty section.
  if (!data) return null;
  return (
    <KeyValuePairs header={text('RemoteDevices.instances')}>
      {data.instances?.map(({ instance: { instanceId, state } = {} }) => (
        <Pair key={instanceId} label={instanceId}>
          <StateLabel state={state?.name} />
        </Pair>
      ))}
    </KeyValuePairs>
  );
}
