import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { useText } from '../../messages/text.tsx';
import { Capacity } from '../../parts/capacity.tsx';

/** How much of the device is in use. */
export function Capacities() {
  const { DeviceCapacities = [] } = useDevice().status.description ?? {};
  return (
    <Container fitHeight header={<Header>{useText()('Overview.capacity')}</Header>}>
      <SpacingStack size="l">
        {DeviceCapacities.map(({ Name, Unit, Total, Used }) => (
          <Capacity key={Name} name={Name} unit={Unit} total={Total} used={Used} />
        ))}
      </SpacingStack>
    </Container>
  );
}
