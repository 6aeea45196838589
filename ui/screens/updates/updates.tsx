/*
 * Lays out the updates page of a device, with the steps of a running update above its software and
 * automatic updates.
 */
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { useDevice } from '../../device/device.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { useText } from '../../messages/text.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { AutomaticUpdates } from './automatic-updates.tsx';
import { Software } from './software.tsx';
import { UpdateSteps } from './update-steps.tsx';
import { useUpdate } from './use-update.ts';

export function Updates() {
  const text = useText();
  const { stage } = useUpdate(useDevice().id);
  // At these stages the steps themselves deal with unlocking, so the page leaves out its own text
  // about the lock.
  const isLastStep = stage === 'locked' || stage === 'unlocking';
  return (
    <DevicePage title={text('Navigation.updates')} lockedText={isLastStep ? undefined : 'Updates.locked'} alerts={<UpdateSteps />}>
      <ColumnLayout columns={useIsWide() ? 2 : 1}>
        <Software />
        <AutomaticUpdates />
      </ColumnLayout>
    </DevicePage>
  );
}
