/*
 * Shows what a device computes: a warning at the top of the page and, below it, tabs for
 * instances, images, automatic launches and hardware. The warning and the tabs ask the same
 * question, `useIsSilent`, so they agree on whether the lists are old. A device that has no
 * compute service gets a text and the way to its services in place of the tabs.
 */
import { useState } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Tabs } from '../../../ui-kit/layout/tabs/tabs.tsx';
import { isOutdated } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { useInstances } from '../../device/instances.ts';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { problemOf } from '../../parts/problem.tsx';
import { places } from '../../place.ts';
import { AutomaticLaunches } from './automatic-launches.tsx';
import { HardwareList } from './hardware.tsx';
import { Images } from './images.tsx';
import { Instances } from './instances.tsx';

export function Compute() {
  return (
    <DevicePage title={useText()('Navigation.compute')} lockedText="Compute.locked" alerts={<Silence />}>
      <Lists />
    </DevicePage>
  );
}

/** Whether the compute service is silent while the device itself answers. A single answer that was lost is no news. */
function useIsSilent() {
  // False for a device that is itself unreachable, and for an error of another kind, so that the
  // warning does not blame the compute service for these.
  const { isReachable } = useDevice();
  const query = useInstances();
  return isReachable && query.error !== null && problemOf(query.error).kind === 'silentCompute' && isOutdated(query);
}

function Silence() {
  const text = useText();
  const { name: device } = useDevice();
  if (!useIsSilent()) return null;
  return (
    <Alert type="warning" role="alert" header={text('Problem.silentCompute.title', { device })} action={<OpenServices />}>
      {text('Problem.silentCompute.text')}
    </Alert>
  );
}

function Lists() {
  const text = useText();
  const { name: device } = useDevice();
  const { instances, error } = useInstances();
  const isSilent = useIsSilent();
  // Held here and not in a tab, so it outlasts the early returns below: when the tabs come back
  // while `Lists` is still mounted, the same one is open.
  const [tab, setTab] = useState('instances');
  // Comes after the hooks, since React needs the same hooks in the same order at each render.
  if (error && problemOf(error).kind === 'noCompute')
    return (
      <Container>
        <Empty title={text('Problem.noCompute.title', { device })} action={<OpenServices />} />
      </Container>
    );
  // Without earlier instances the warning stands alone. With them the old rows stay to be read,
  // and only their look changes.
  if (isSilent && !instances) return null;
  const look = isSilent ? 'stale' : undefined;
  return (
    <Tabs
      aria-label={text('Navigation.compute')}
      lineLook={{ 'separator-width': 0 }}
      value={tab}
      onChange={setTab}
      tabs={[
        {
          value: 'instances',
          label: text('Compute.instances'),
          content: (
            <div className={look}>
              <Instances />
            </div>
          ),
          keepContent: true,
        },
        {
          value: 'images',
          label: text('Compute.images'),
          content: (
            <div className={look}>
              <Images />
            </div>
          ),
        },
        { value: 'automatic', label: text('Compute.automatic'), content: <AutomaticLaunches /> },
        { value: 'hardware', label: text('Compute.hardware'), content: <HardwareList /> },
      ]}
    />
  );
}

function OpenServices() {
  const { id } = useDevice();
  return <Button href={places.device(id, 'services')}>{useText()('Compute.openServices')}</Button>;
}
