import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import type { Problem } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import type { WizardStep } from '../../../ui-kit/layout/wizard/wizard.tsx';
import { useText } from '../../messages/text.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { ConnectHelp } from './connect-help.tsx';
import { Doubt, isDoubtful } from './doubt.tsx';
import { nameOf } from './models.tsx';
import type { Setup } from './use-setup.ts';

/** Puts the device into the list. One that is there already, because the operator has stepped back, can get another name. */
export function useConnectStep(wizard: Setup): WizardStep {
  const { draft, change, isPelliq, device } = wizard;
  const text = useText();
  const queries = useQueryClient();
  const [isHelping, setHelping] = useState(false);
  const [failure, setFailure] = useState<{ address: string; problem: Problem }>();
  /** What the operator has agreed to, as `addDevice` takes it. */
  const [agreed, setAgreed] = useState<{ fingerprint?: string; isUnencrypted?: boolean }>({});
  const [isTickMissing, setTickMissing] = useState(false);
  // Some type the name while the device is called.
  const lastName = useRef('');
  useEffect(() => {
    lastName.current = draft.name.trim();
  });

  const address = draft.address.trim();
  const problem = failure?.address === address ? failure.problem : undefined;
  const doubt = problem && isDoubtful(problem) ? problem : undefined;
  const hasAgreed = doubt?.kind === 'certificate' ? doubt.fingerprint === agreed.fingerprint : agreed.isUnencrypted === true;

  const connect = async (signal: AbortSignal) => {
    const isNew = device?.address !== address;
    const isMissing = doubt !== undefined && !hasAgreed;
    setTickMissing(isMissing);
    if (isMissing) return false;
    if (!doubt) setFailure(undefined);
    try {
      const listed = isNew ? await bridge.addDevice({ address, name: draft.name, ...agreed }) : device;
      if (isNew && signal.aborted) {
        // Whoever has left the step does not want it any more.
        await bridge.forgetDevice({ id: listed.id });
        return false;
      }
      change({ id: listed.id, address: listed.address });
      const name = lastName.current || listed.address;
      if (name !== listed.name) await bridge.renameDevice({ id: listed.id, name });
      setFailure(undefined);
      return true;
    } catch (error) {
      setFailure({ address, problem: problemOf(error) });
      return false;
    } finally {
      await queries.invalidateQueries({ queryKey: ['devices'] });
    }
  };

  const explanation = problem && !doubt && <Explanation problem={problem} address={address} />;
  const isOfAddress = problem?.kind !== 'notSaved' && problem?.kind !== 'unexpected';
  const heading = text('SetupWizard.connectYour', { model: text(nameOf(draft.model)) });
  return {
    title: text('SetupWizard.connect'),
    heading,
    description: (
      <>
        {text(isPelliq ? 'SetupWizard.cablePelliq' : 'SetupWizard.cableKorrin')}{' '}
        <Link variant="primary" onClick={() => setHelping(true)}>
          {text('SetupWizard.showHow')}
        </Link>
        {isHelping && <ConnectHelp wizard={wizard} title={heading} onClose={() => setHelping(false)} />}
      </>
    ),
    busy: text('SetupWizard.calling', { address }),
    error: !isOfAddress && explanation,
    onNext: connect,
    content: (
      <SpacingStack size="l">
        <Container>
          <ColumnLayout columns={2}>
            <FieldWrapper label={text('Address.address')} error={isOfAddress && explanation} constraint={text('SetupWizard.addressHint')}>
              <Input
                value={draft.address}
                autoComplete="off"
                onChange={({ target }) => {
                  change({ address: target.value });
                  setAgreed({});
                }}
              />
            </FieldWrapper>
            <FieldWrapper label={text('Device.name')} constraint={text('SetupWizard.nameHint')}>
              <Input value={draft.name} autoComplete="off" onChange={({ target }) => change({ name: target.value })} />
            </FieldWrapper>
          </ColumnLayout>
        </Container>
        {doubt && (
          <Doubt
            key={'fingerprint' in doubt ? doubt.fingerprint : doubt.kind}
            problem={doubt}
            address={address}
            hasAgreed={hasAgreed}
            isMissing={isTickMissing}
            onChange={(isTicked) => {
              const agreement = doubt.kind === 'certificate' ? { fingerprint: doubt.fingerprint } : { isUnencrypted: true };
              setAgreed(isTicked ? agreement : {});
            }}
          />
        )}
      </SpacingStack>
    ),
  };
}

/** Each device describes itself to whoever asks: what refuses to is none. */
const ownTexts: { readonly [Kind in Problem['kind']]?: 'silent' | 'noDevice' } = {
  silent: 'silent',
  unreadable: 'noDevice',
  refused: 'noDevice',
};

/** Says why the device was not added. */
function Explanation({ problem, address }: { problem: Problem; address: string }) {
  const text = useText();
  const general = useProblemText()(problem, address);
  const own = ownTexts[problem.kind];
  if (!address) return text('SetupWizard.noAddress');
  // What an address looks like stands under the field anyway.
  if (problem.kind === 'badAddress') return general.title;
  return (
    <>
      <b>{own ? text(`SetupWizard.${own}.title`, { address }) : general.title}</b> <br />
      {own ? text(`SetupWizard.${own}.text`, { address }) : general.text}
    </>
  );
}
