import { useEffect, useRef } from 'react';
import type { Problem } from '../../bridge/contract.ts';
import { Checkbox } from '../../ui-kit/forms/checkbox/checkbox.tsx';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Container } from '../../ui-kit/layout/container/container.tsx';
import { Header } from '../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../messages/text.tsx';
import { Fingerprint } from '../parts/fingerprint.tsx';

/** The device answers, but the operator has to agree before Tessary speaks with it. */
type TrustProblem = Extract<Problem, { kind: 'certificate' | 'unencrypted' }>;

export const needsTrust = (problem: Problem): problem is TrustProblem => problem.kind === 'certificate' || problem.kind === 'unencrypted';

interface TrustQuestionProps {
  problem: TrustProblem;
  address: string;
  hasAgreed: boolean;
  /** The operator has tried to go on without agreeing. */
  isMissing: boolean;
  onChange: (hasAgreed: boolean) => void;
}

/** Asks what only the operator can tell: whether a new certificate is that of their device, or whether others may read along. */
export function TrustQuestion({ problem, address, hasAgreed, isMissing, onChange }: TrustQuestionProps) {
  const text = useText();
  const heading = useRef<HTMLHeadingElement>(null);
  // What it is about is to be read before the tick is set.
  useEffect(() => heading.current?.focus(), []);
  const { kind } = problem;
  return (
    <Container
      header={
        <Header ref={heading} description={text(`Connect.${kind}.text`)}>
          {text(`Connect.${kind}.title`)}
        </Header>
      }
    >
      <SpacingStack size="m">
        {kind === 'certificate' && <Fingerprint value={problem.fingerprint} />}
        <FieldWrapper error={isMissing && !hasAgreed && text(`Connect.${kind}.notAgreed`)}>
          <Checkbox
            label={text(`Connect.${kind}.agree`, { address })}
            checked={hasAgreed}
            onChange={({ target }) => onChange(target.checked)}
          />
        </FieldWrapper>
      </SpacingStack>
    </Container>
  );
}
