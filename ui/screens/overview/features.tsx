import { Toggle } from '../../../ui-kit/forms/toggle/toggle.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { useSteadyAct } from '../../parts/steady.ts';

/** What the device allows others to do with it. */
export function Features() {
  const text = useText();
  const { name, isReachable } = useDevice();
  const { data } = useDeviceData('DescribeFeatures', {});
  const change = useDeviceAct('SetFeatures');
  // While the device is told, the toggle stands where the operator put it.
  const shown = useSteadyAct(data?.RemoteManagementState, change.submittedAt);
  const state = change.isPending ? change.variables.RemoteManagementState : shown;
  return (
    <Container fitHeight header={<Header>{text('Overview.features')}</Header>}>
      <SpacingStack size="s">
        {data ? (
          <Toggle
            label={text('Overview.remoteManagement')}
            checked={state === 'ENABLED'}
            disabled={!isReachable}
            onChange={({ target }) => change.mutate({ RemoteManagementState: target.checked ? 'ENABLED' : 'DISABLED' })}
          />
        ) : (
          <span>
            {text('Overview.remoteManagement')}: <NotKnown />
          </span>
        )}
        <Box color="text-body-secondary">{text('Overview.remoteManagementText')}</Box>
        {change.isError && <ProblemAlert error={change.error} device={name} />}
      </SpacingStack>
    </Container>
  );
}
