/*
 * Offers a button that has the bridge show the file of a transfer, and tells of it when that
 * fails.
 */
import type { Transfer } from '../../../bridge/contract.ts';
import { Button, type ButtonProps } from '../../../ui-kit/forms/button/button.tsx';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';

/** Opens the folder of a saved file. */
export function ShowFile({ transfer: { id, fileName }, ...button }: ButtonProps & { transfer: Transfer }) {
  const text = useText();
  const show = async () => {
    try {
      await bridge.showFile({ transfer: id });
    } catch {
      tell({ type: 'error', header: text('Logs.notShown'), content: text('Logs.notShownText', { file: fileName }) });
    }
  };
  // The click handler comes after the spread, so one passed in by a caller does not replace it.
  return (
    <Button {...button} onClick={show}>
      {text('Logs.showFile')}
    </Button>
  );
}
