import { useState } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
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
  const { name: device, isReachable } = useDevice();
  const { instances, error, dataUpdatedAt, errorUpdatedAt } = useInstances();
  const [tab, setTab] = useState('instances');
  const problem = error && problemOf(error).kind;
  if (problem === 'noCompute')
    return (
      <Container>
        <Empty title={text('Problem.noCompute.title', { device })} action={<OpenServices />} />
      </Container>
    );
  // The device itself answers. A single answer that was lost is no news.
  const isSilent = isReachable && problem === 'silent' && errorUpdatedAt - dataUpdatedAt > 10_000;
  return (
    <SpacingStack size="l">
      {isSilent && (
        <Alert type="warning" role="alert" header={text('Compute.isSilent', { device })} action={<OpenServices />}>
          {text('Compute.isSilentText')}
        </Alert>
      )}
      {(instances || !isSilent) && (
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
      )}
    </SpacingStack>
  );
}

function OpenServices() {
  const { id } = useDevice();
  return <Button href={places.device(id, 'services')}>{useText()('Compute.openServices')}</Button>;
}
