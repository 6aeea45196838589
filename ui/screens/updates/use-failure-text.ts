import { capitalised } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import type { useUpdate } from './use-update.ts';

/** What to say when a device runs the old version after all. */
export function useFailureText(device: string, { version, software }: ReturnType<typeof useUpdate>) {
  const text = useText();
  const { InstalledVersion: installed, ErrorMessage: message } = software ?? {};
  return {
    title: capitalised(text('Updates.failed', { version })),
    text: text(message ? 'Updates.failedSaying' : 'Updates.failedText', { device, installed, message }),
  };
}
