import { useState } from 'react';
import { useDevice } from '../../device/device.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';

/** The secrets that the operator has asked to see. They live as long as the page that shows them, and are kept nowhere else. */
export function useSecrets() {
  const text = useText();
  const { id } = useDevice();
  const tellFailure = useTellFailure({ isQuestion: true });
  /** By access key. One that is still to come from the device is undefined. */
  const [secrets, setSecrets] = useState<ReadonlyMap<string, string | undefined>>(new Map());
  const hide = (key: string) => setSecrets((before) => new Map([...before].filter(([shown]) => shown !== key)));
  const show = async (key: string) => {
    const set = (secret?: string) => setSecrets((before) => new Map(before).set(key, secret));
    set();
    try {
      const { SecretAccessKey = '' } = await bridge.callDevice({ id, operation: 'GetSecretAccessKey', input: { AccessKeyId: key } });
      set(SecretAccessKey);
    } catch (reason) {
      hide(key);
      tellFailure(text('Security.notShown', { key }))(reason);
    }
  };
  return { secrets, show, hide };
}
