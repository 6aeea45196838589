/*
 * Tells how it stands with the return label of the device and lets a new one be fetched. What is
 * shown comes from DescribeReturnShippingLabel, while the button sends GetReturnShippingLabel.
 */
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { Status } from '../../parts/state-label.tsx';

/** The label with which the device is sent back. */
export function ReturnLabel() {
  const text = useText();
  const { date } = useFormats();
  const { name } = useDevice();
  const tellFailure = useTellFailure();
  const { data, error } = useDeviceData('DescribeReturnShippingLabel', {});
  // The button is busy while this is sent and also while the device reports IN_PROGRESS, so it
  // stays so after the call has ended if the device is still at work.
  const renew = useDeviceAct('GetReturnShippingLabel');
  // The date and the state are shown independently: with a label from before and a new one that
  // failed, both lines appear. Without data neither does, and an error is shown only then.
  const { VersionDate, ShippingLabelUpdateStatus: state } = data ?? {};
  return (
    <Container header={<Header>{text('Logs.label')}</Header>}>
      <SpacingStack size="s">
        {VersionDate && <Status type="success">{text('Logs.labelFrom', { date: date(VersionDate) })}</Status>}
        {state === 'IN_PROGRESS' && <Status type="pending">{text('Logs.gettingLabel')}</Status>}
        {state === 'FAILED' && <Status type="error">{text('Logs.noNewLabel')}</Status>}
        <Box color="text-body-secondary">{text('Logs.labelText')}</Box>
        <DeviceButton
          busy={(renew.isPending || state === 'IN_PROGRESS') && text('Logs.gettingLabel')}
          onClick={() => renew.mutateAsync({}).catch(tellFailure(text('Logs.noNewLabel')))}
        >
          {text('Logs.getLabel')}
        </DeviceButton>
        {!data && error && <ProblemAlert error={error} device={name} />}
      </SpacingStack>
    </Container>
  );
}
