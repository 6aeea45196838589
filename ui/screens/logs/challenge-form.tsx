/*
 * Collects the challenge and then fetches the logs through the refetch of the page's query. The
 * page keeps the material, and changes go up to it by onChange; only whether a submit was tried is
 * kept here. When the query has data, the page puts the list in the place of this form.
 */
import type { UseQueryResult } from '@tanstack/react-query';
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
  /** Lists the logs. */
  query: Pick<UseQueryResult, 'refetch' | 'isFetching' | 'error'>;
}

/** Asks for what a device wants to know before it shows its logs. */
export function ChallengeForm({ value, onChange, query: { refetch, isFetching, error } }: ChallengeFormProps) {
  const text = useText();
  const { name: device } = useDevice();
  // Keeps the fields from being marked as missing before the first submit.
  const [hasTried, setTried] = useState(false);
  // The try is noted before the check, so an incomplete challenge marks its fields and sends
  // nothing. A refetch does not reject by default: a failure comes back as the error of the query,
  // and the alert below shows it.
  const submit = async () => {
    setTried(true);
    if (hasChallenge(value)) await refetch();
  };
  return (
    <Container ref={passFocusOn} header={<Header description={text('Logs.needsChallenge')}>{text('Logs.logs')}</Header>}>
      <Form
        onSubmit={submit}
        actions={
          <DeviceButton variant="primary" type="submit" busy={isFetching && text('Logs.show')}>
            {text('Logs.show')}
          </DeviceButton>
        }
      >
        <SpacingStack size="l">
          <ChallengeFields value={value} onChange={onChange} showMissing={hasTried} />
          {error && (
            <ProblemAlert
              error={error}
              device={device}
              title={problemOf(error).kind === 'refused' ? text('Logs.challengeRefused', { device }) : undefined}
              advice={{ refused: 'Logs.challengeRefusedText' }}
            />
          )}
        </SpacingStack>
      </Form>
    </Container>
  );
}
