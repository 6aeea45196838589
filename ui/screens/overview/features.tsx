/*
 * Shows whether remote management is on and lets the operator switch it. The state comes from
 * DescribeFeatures, and a change goes out through SetFeatures. While the change is pending its own
 * value is shown. A failure is told as news, and the toggle falls back to the last known state.
 */
import { Toggle } from '../../../ui-kit/forms/toggle/toggle.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { stateOfSwitch } from '../../device/words.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import { useSteadyAct } from '../../parts/steady.ts';

/** What the device allows others to do with it. */
export function Features() {
  const text = useText();
  const { isReachable } = useDevice();
  const tellFailure = useTellFailure();
  const { data } = useDeviceData('DescribeFeatures', {});
  const change = useDeviceAct('SetFeatures');
  // While the device is told, the toggle stands where the operator put it.
  const shown = useSteadyAct(data?.RemoteManagementState, change.submittedAt);
  // A device may leave it out.
  const isKnown = ['on', 'off'].includes(stateOfSwitch(shown) ?? '');
  // With DISABLED known and a change to ENABLED on its way, this is on at once. If the change is
  // refused, it is off again. isKnown rests on the reported state alone, so the two buttons do not
  // turn into a toggle before the device has confirmed a state.
  const state = stateOfSwitch(change.isPending ? change.variables.RemoteManagementState : shown);
  // The rejection is caught here, since the callers in the toggle and the buttons do not wait for
  // the promise.
  const turn = (isOn: boolean) =>
    change
      .mutateAsync({ RemoteManagementState: isOn ? 'ENABLED' : 'DISABLED' })
      .catch(tellFailure(text('Overview.remoteManagementNotChanged')));
  // A toggle could not show a state that is neither on nor off. In its place stand the device's
  // own words and, once there is data, a button for each direction.
  return (
    <Container fitHeight header={<Header>{text('Overview.features')}</Header>}>
      <SpacingStack size="s">
        {isKnown ? (
          <Toggle
            label={text('Overview.remoteManagement')}
            checked={state === 'on'}
            disabled={!isReachable}
            onChange={({ target }) => turn(target.checked)}
          />
        ) : (
          <span>
            {text('Overview.remoteManagement')}: {shown ? sentenceCase(shown) : <NotKnown />}
          </span>
        )}
        {data && !isKnown && (
          <div className="beside">
            <DeviceButton onClick={() => turn(true)}>{text('State.on')}</DeviceButton>
            <DeviceButton onClick={() => turn(false)}>{text('State.off')}</DeviceButton>
          </div>
        )}
        <Box color="text-body-secondary">{text('Overview.remoteManagementText')}</Box>
      </SpacingStack>
    </Container>
  );
}
