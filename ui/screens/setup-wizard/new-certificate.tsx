import { useEffect, useRef } from 'react';
import { Checkbox } from '../../../ui-kit/forms/checkbox/checkbox.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../../messages/text.tsx';
import { Fingerprint } from '../../parts/fingerprint.tsx';

interface NewCertificateProps {
  fingerprint: string;
  address: string;
  isTrusted: boolean;
  /** The operator has tried to go on without trusting it. */
  isMissing: boolean;
  onChange: (isTrusted: boolean) => void;
}

/** Asks whether a certificate that is new to this computer is that of the operator's device. */
export function NewCertificate({ fingerprint, address, isTrusted, isMissing, onChange }: NewCertificateProps) {
  const text = useText();
  const heading = useRef<HTMLHeadingElement>(null);
  // The fingerprint is to be read before the tick is set.
  useEffect(() => heading.current?.focus(), []);
  return (
    <Container
      header={
        <Header ref={heading} description={text('SetupWizard.newCertificateText')}>
          {text('SetupWizard.newCertificate')}
        </Header>
      }
    >
      <SpacingStack size="m">
        <Fingerprint value={fingerprint} />
        <FieldWrapper error={isMissing && !isTrusted && text('SetupWizard.notTrusted')}>
          <Checkbox
            label={text('SetupWizard.trust', { address })}
            checked={isTrusted}
            onChange={({ target }) => onChange(target.checked)}
          />
        </FieldWrapper>
      </SpacingStack>
    </Container>
  );
}
