/*
 * Shows a bar for each capacity the device reports and, for memory, a chart of who uses it. Both
 * come from the one description of the device, and the chart is loaded separately when it is first
 * needed.
 */
import { lazy, Suspense } from 'react';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { useText } from '../../messages/text.tsx';
import { Capacity } from '../../parts/capacity.tsx';
import styles from './overview.module.css';

// The page is there at once; the chart comes into its place.
const MemoryUse = lazy(async () => ({ default: (await import('./memory-use.tsx')).MemoryUse }));

/** How much of the device is in use. */
export function Capacities() {
  const { DeviceCapacities = [] } = useDevice().status.description ?? {};
  // The chart needs a total above 0, a known use and the unit Byte, because MemoryUse counts in
  // bytes. A total of 208e9 with 64e9 used leaves 144e9 free. Without a memory entry the total is
  // 0 and the chart is left out.
  const { Total: total = 0, Used: used, Unit: unit } = DeviceCapacities.find(({ Name }) => Name === 'Memory') ?? {};
  return (
    <Container fitHeight header={<Header>{useText()('Overview.capacity')}</Header>}>
      <div className={styles.capacities}>
        <SpacingStack size="l">
          {DeviceCapacities.map(({ Name, Unit, Total, Used }) => (
            <Capacity key={Name} name={Name} unit={Unit} total={Total} used={Used} />
          ))}
        </SpacingStack>
        {total > 0 && used !== undefined && unit === 'Byte' && (
          <div className={styles.memory}>
            <Suspense>
              <MemoryUse used={used} free={total - used} />
            </Suspense>
          </div>
        )}
      </div>
    </Container>
  );
}
