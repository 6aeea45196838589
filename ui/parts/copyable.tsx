import type { ReactNode } from 'react';
import { TextWithTrigger } from '../../ui-kit/forms/text-with-trigger/text-with-trigger.tsx';
import { useText } from '../messages/text.tsx';

interface CopyableProps {
  value: string;
  /** Names it: "address". */
  what: string;
  /** How it is shown, where that is not as it is. */
  children?: ReactNode;
}

/** A value with a small button that copies it. */
export function Copyable({ value, what, children = value }: CopyableProps) {
  const text = useText();
  const copy = async () => {
    await navigator.clipboard.writeText(value);
    return text('Button.copied');
  };
  return (
    <>
      {children} <TextWithTrigger icon="copy" action={text('Button.copy', { what })} onTrigger={copy} />
    </>
  );
}

/** What is not known, or does not apply. */
export function NotKnown() {
  return (
    <span role="img" aria-label={useText()('Common.notKnown')}>
      –
    </span>
  );
}
