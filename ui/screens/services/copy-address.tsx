/*
 * Renders a button that writes an address to the clipboard and reads as copied afterwards.
 */
import { useState } from 'react';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';

/** Stands beside the news that something is reached at a new address. */
export function CopyAddress({ address }: { address: string }) {
  const text = useText();
  const { inSentence } = useFormats();
  const [isCopied, setCopied] = useState(false);
  const copy = async () => {
    await navigator.clipboard.writeText(address);
    // Reached only when the clipboard has taken the address: if the write is rejected, the label
    // stays as it was.
    setCopied(true);
  };
  return (
    <Button onClick={copy}>{isCopied ? text('Button.copied') : text('Button.copy', { what: inSentence(text('Address.address')) })}</Button>
  );
}
