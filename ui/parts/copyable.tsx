import { TextWithTrigger } from '../../ui-kit/forms/text-with-trigger/text-with-trigger.tsx';
import { useText } from '../messages/text.tsx';

/** A value with a small button that copies it. `what` names it: "address". */
export function Copyable({ value, what }: { value: string; what: string }) {
  const text = useText();
  const copy = async () => {
    await navigator.clipboard.writeText(value);
    return text('Button.copied');
  };
  return (
    <>
      {value} <TextWithTrigger icon="copy" action={text('Button.copy', { what })} onTrigger={copy} />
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
