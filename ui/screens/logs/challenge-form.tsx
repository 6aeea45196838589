import { useState } from 'react';
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { Form } from '../../../ui-kit/forms/form/form.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useText } from '../../messages/text.tsx';
import { ProblemAlert, problemOf } from '../../parts/problem.tsx';
import { ChallengeFields, type FieldsProps, hasChallenge } from '../../parts/unlock-material.tsx';

interface ChallengeFormProps extends Pick<FieldsProps, 'value' | 'onChange'> {
  onSubmit: () => Promise<unknown>;
  /** Why the device did not list its logs. */
  error: unknown;
}

/** Asks for what a device wants to know before it shows its logs. */
export function ChallengeForm({ value, onChange, onSubmit, error }: ChallengeFormProps) {
  const text = useText();
  const { name: device } = useDevice();
  const [hasTried, setTried] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const submit = async () => {
    setTried(true);
    if (!hasChallenge(value)) return;
    setBusy(true);
    await onSubmit();
    setBusy(false);
  };
  const isRefused = error !== null && problemOf(error).kind === 'refused';
  return (
    <Container ref={passFocusOn} header={<Header description={text('Logs.needsChallenge')}>{text('Logs.logs')}</Header>}>
      <Form
        onSubmit={submit}
        actions={
          <DeviceButton variant="primary" type="submit" busy={isBusy && text('Logs.show')}>
            {text('Logs.show')}
          </DeviceButton>
        }
      >
        <SpacingStack size="l">
          <ChallengeFields value={value} onChange={onChange} showMissing={hasTried} />
          {Boolean(error) && !isBusy && (
            <ProblemAlert
              error={error}
              device={device}
              title={isRefused ? text('Logs.challengeRefused', { device }) : undefined}
              advice={{ refused: 'Logs.challengeRefusedText' }}
            />
          )}
        </SpacingStack>
      </Form>
    </Container>
  );
}
