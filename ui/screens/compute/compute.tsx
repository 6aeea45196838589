import { useState } from 'react';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Tabs } from '../../../ui-kit/layout/tabs/tabs.tsx';
import { useDevice } from '../../device/device.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { useInstances } from '../../device/instances.ts';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { problemOf } from '../../parts/problem.tsx';
import { places } from '../../place.ts';
import { AutomaticLaunches } from './automatic-launches.tsx';
import { Hardware } from './hardware.tsx';
import { Images } from './images.tsx';
import { Instances } from './instances.tsx';

export function Compute() {
  return (
    <DevicePage title={useText()('Navigation.compute')} lockedText="Compute.locked">
      <Lists />
    </DevicePage>
  );
}

function Lists() {
  const text = useText();
  const { error } = useInstances();
  const [tab, setTab] = useState('instances');
  if (error && problemOf(error).kind === 'noCompute') return <NoCompute />;
  return (
    <Tabs
      aria-label={text('Navigation.compute')}
      lineLook={{ 'separator-width': 0 }}
      value={tab}
      onChange={setTab}
      tabs={[
        { value: 'instances', label: text('Compute.instances'), content: <Instances />, keepContent: true },
        { value: 'images', label: text('Compute.images'), content: <Images /> },
        { value: 'automatic', label: text('Compute.automatic'), content: <AutomaticLaunches /> },
        { value: 'hardware', label: text('Compute.hardware'), content: <Hardware /> },
      ]}
    />
  );
}

function NoCompute() {
  const text = useText();
  const { id, name: device } = useDevice();
  return (
    <Container>
      <Empty
        title={text('Problem.noCompute.title', { device })}
        action={<Button href={places.device(id, 'services')}>{text('Compute.openServices')}</Button>}
      />
    </Container>
  );
}
