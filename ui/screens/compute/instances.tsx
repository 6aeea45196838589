/*
 * Shows the instances of a device and, above them, the form that launches one. Whether the form is
 * open follows from the address of the page and from the draft of the launch, so the launch button
 * does no more than go to that address. While the form is open the button is left out, and it gets
 * the focus when the form closes. The rows join the instances with the names of images and with
 * the ports that instances have for themselves.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import type { ButtonProps } from '../../../ui-kit/forms/button/button.tsx';
import { useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { type Instance, useInstances } from '../../device/instances.ts';
import { portNumber } from '../../device/ports.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { GuideLink } from '../../parts/document-link.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { Moment } from '../../parts/moment.tsx';
import { StateLabel, sentenceCase } from '../../parts/state-label.tsx';
import { useIsUnderWay } from '../../parts/use-act.ts';
import { go, places, usePlace } from '../../place.ts';
import { InstanceActs } from './instance-acts.tsx';
import { LaunchForm, launchOn, useLaunchDraft } from './launch-form.tsx';
import { useImages } from './use-images.ts';

/** The instances of the device, and the form that launches one. The form has an address of its own, so that other pages can open it. */
export function Instances() {
  const { id } = useDevice();
  const isLaunchPlace = usePlace() === places.launchInstance(id);
  // Either is enough, so a draft that was begun opens the form at the plain compute address too.
  // Closing therefore takes both steps: `LaunchForm` drops its draft, and `onClose` then leaves
  // the launch address.
  const isLaunching = useLaunchDraft().hasBegun || isLaunchPlace;
  const opener = useRef<HTMLButtonElement>(null);
  // What `isLaunching` was at the last run of the effect. A ref, because remembering it must not
  // cause another render.
  const wasLaunching = useRef(isLaunching);
  // Moves the focus only on the change from open to closed. A page that opens without the form has
  // false before and after, and its focus stays where it is. Effects run after the DOM is updated,
  // so the button that came back is already in `opener`.
  useEffect(() => {
    if (wasLaunching.current && !isLaunching) opener.current?.focus();
    wasLaunching.current = isLaunching;
  }, [isLaunching]);
  return (
    <div>
      {/* It closes by itself when the instance is launched. */}
      <ComesAndGoes className="over-rest">{isLaunching && <LaunchForm onClose={() => go(places.device(id, 'compute'))} />}</ComesAndGoes>
      <InstanceList launch={!isLaunching && <LaunchButton ref={opener} />} />
    </div>
  );
}

/**
 * It watches the id under which `LaunchForm` runs its act. So it can show a launch that is still
 * under way after the form is gone.
 */
function LaunchButton({ ref }: Pick<ButtonProps, 'ref'>) {
  const text = useText();
  const { id } = useDevice();
  return (
    <DeviceButton
      ref={ref}
      variant="primary"
      icon="add-plus"
      // The next one can begin once the device has been told of this one.
      busy={useIsUnderWay(launchOn(id)) && text('Compute.launch')}
      onClick={() => go(places.launchInstance(id))}
    >
      {text('Compute.launch')}
    </DeviceButton>
  );
}

/** `launch`: what offers to launch an instance, unless that is under way. */
function InstanceList({ launch }: { launch: ReactNode }) {
  const text = useText();
  const { name, status } = useDevice();
  const { instances, distinctName, ...query } = useInstances();
  const { imageName } = useImages();
  const addressesOf = useAddresses();
  // Decides where the launch button stands: in the text for an empty list, or else in the head of
  // the list, but not in both, as they would share one ref. Before the instances are there this is
  // false, and the button is in the head.
  const isEmpty = instances?.length === 0;
  return (
    <List
      name={text('Compute.instances')}
      actions={!isEmpty && launch}
      columns={[
        { id: 'instance', header: text('Compute.instance'), cell: distinctName },
        { id: 'state', header: text('Common.state'), cell: ({ State }) => <StateLabel state={State?.Name} /> },
        { id: 'address', header: text('Address.address'), cell: (instance) => addressesOf(instance) || <NotKnown /> },
        { id: 'image', header: text('Compute.image'), from: 700, cell: ({ ImageId }) => imageName(ImageId) },
        { id: 'size', header: text('Compute.size'), from: 700, cell: ({ InstanceType = '' }) => sentenceCase(InstanceType) },
        {
          id: 'launched',
          header: text('Compute.launched'),
          from: 800,
          cell: ({ CreatedAt }) => (CreatedAt ? <Moment at={CreatedAt} /> : <NotKnown />),
        },
      ]}
      acts={(instance) => <InstanceActs instance={instance} name={distinctName(instance)} />}
      keyOf={({ InstanceId }) => InstanceId ?? ''}
      rows={instances}
      query={query}
      device={name}
      empty={
        <Empty title={text('Compute.noInstances')} action={launch}>
          {text('Compute.noInstancesText')} <GuideLink model={status.description?.DeviceType} part="instances" />
        </Empty>
      }
    />
  );
}

/** Gives where an instance is reached: at the address of a virtual interface, or at a port that it has for itself. */
function useAddresses() {
  // The data is asked for once here, and the function that is returned only searches it. A cell
  // could not call the hook itself, as the number of rows changes.
  const text = useText();
  const { data } = useDeviceData('DescribeDirectNetworkInterfaces', {});
  return ({ InstanceId, PublicIpAddress }: Instance) => {
    // Until the interfaces are there this is empty, and the row shows just its public address. An
    // instance may have several ports. A VLAN that is missing or 0 gives the text with the port
    // alone.
    const ports = (data?.DirectNetworkInterfaces ?? [])
      .filter((direct) => direct.InstanceId === InstanceId)
      .map(({ PhysicalNetworkInterfaceId, VlanId: vlan }) =>
        text(vlan ? 'Compute.portAndVlan' : 'Address.port', { number: portNumber(PhysicalNetworkInterfaceId), vlan }),
      );
    // A public address and two ports become three parts with "; " between them. A missing address
    // is filtered out, and with nothing left the empty text makes the column show `NotKnown`.
    return [PublicIpAddress, ...ports].filter(Boolean).join('; ');
  };
}
