import { useState } from 'react';
import type { Problem } from '../../bridge/contract.ts';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../ui-kit/forms/input/input.tsx';
import { useText } from '../messages/text.tsx';
import { FieldProblem, problemOf, useProblemText } from '../parts/problem.tsx';
import { needsTrust, TrustQuestion } from './trust-question.tsx';

/** What the operator has agreed to, as the bridge takes it. */
interface Agreement {
  readonly fingerprint?: string;
  readonly isUnencrypted?: boolean;
}

/** Asks for an address at which a device of this model is not known yet, and for what the operator must agree to there. */
export function useNewAddress(typed: string, onChange: (typed: string) => void, model: string | undefined) {
  const text = useText();
  const address = typed.trim();
  /** How the last call ended. It says nothing of another address. */
  const [last, setLast] = useState<{ address: string; problem?: Problem | undefined; agreed: Agreement }>();
  const [isTickMissing, setTickMissing] = useState(false);
  const { problem, agreed = {} } = last?.address === address ? last : {};
  const trustProblem = problem && needsTrust(problem) ? problem : undefined;
  const hasAgreed = trustProblem?.kind === 'certificate' ? trustProblem.fingerprint === agreed.fingerprint : agreed.isUnencrypted === true;

  /** Another address may have been called since. */
  const end = (how?: typeof last) => setLast((latest) => (latest?.address === address ? how : latest));

  /** Calls the device there, and tells whether that is done. Where it fails, the form says why. */
  const call = async (act: (agreed: Agreement) => Promise<unknown>): Promise<boolean> => {
    const isMissing = trustProblem !== undefined && !hasAgreed;
    setTickMissing(isMissing);
    if (isMissing) return false;
    if (!trustProblem) setLast({ address, agreed });
    try {
      const isDone = (await act(agreed)) !== false;
      end();
      return isDone;
    } catch (error) {
      const problem = problemOf(error);
      end({ address, agreed, problem });
      throw new FieldProblem(problem);
    }
  };

  const explanation = problem && !trustProblem && <Explanation problem={problem} address={address} model={model} />;
  const isOfAddress = problem?.kind !== 'notSaved' && problem?.kind !== 'unexpected';
  return {
    call,
    field: (
      <FieldWrapper label={text('Address.address')} error={isOfAddress && explanation} constraint={text('Connect.addressHint')}>
        <Input value={typed} autoComplete="off" onChange={({ target }) => onChange(target.value)} />
      </FieldWrapper>
    ),
    question: trustProblem && (
      <TrustQuestion
        key={'fingerprint' in trustProblem ? trustProblem.fingerprint : trustProblem.kind}
        problem={trustProblem}
        address={address}
        hasAgreed={hasAgreed}
        isMissing={isTickMissing}
        onChange={(isTicked) => {
          const agreement = trustProblem.kind === 'certificate' ? { fingerprint: trustProblem.fingerprint } : { isUnencrypted: true };
          setLast({ address, problem: trustProblem, agreed: isTicked ? agreement : {} });
        }}
      />
    ),
    /** What failed though the address is right. */
    error: !isOfAddress && explanation,
  };
}

/** Every device describes itself without a login. So an address that refuses to belongs to something else. */
const ownTexts: { readonly [Kind in Problem['kind']]?: 'silent' | 'noDevice' | 'otherDevice' } = {
  silent: 'silent',
  unreadable: 'noDevice',
  webPage: 'noDevice',
  refused: 'noDevice',
  otherDevice: 'otherDevice',
};

function Explanation({ problem, address, model }: { problem: Problem; address: string; model: string | undefined }) {
  const text = useText();
  const general = useProblemText()(problem, address);
  const own = ownTexts[problem.kind];
  if (!address) return text('Connect.noAddress');
  // What an address looks like stands under the field anyway.
  if (problem.kind === 'badAddress') return general.title;
  return (
    <>
      <b>{own ? text(`Connect.${own}.title`, { address }) : general.title}</b> <br />
      {own ? text(`Connect.${own}.text`, { address, model }) : general.text}
    </>
  );
}
