/*
 * Puts the network page together: ports and virtual interfaces come first, each across the page,
 * followed by direct interfaces and time servers, which share a row where there is width for two
 * columns and are stacked otherwise.
 */
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { useText } from '../../messages/text.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { DirectInterfaces } from './direct-interfaces.tsx';
import { PhysicalInterfaces } from './physical-interfaces.tsx';
import { TimeServers } from './time-servers.tsx';
import { VirtualInterfaces } from './virtual-interfaces.tsx';

export function Network() {
  return (
    <DevicePage title={useText()('Navigation.network')} lockedText="Network.locked">
      <PhysicalInterfaces />
      <VirtualInterfaces />
      <ColumnLayout columns={useIsWide() ? 2 : 1}>
        <DirectInterfaces />
        <TimeServers />
      </ColumnLayout>
    </DevicePage>
  );
}
