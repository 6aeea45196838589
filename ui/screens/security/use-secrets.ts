import { useState } from 'react';
import { useDevice } from '../../device/device.tsx';

/** The secrets that the operator has asked to see. They live as long as the page that shows them, and are kept nowhere else. */
export function useSecrets() {
  const { id } = useDevice();
  const [secrets, setSecrets] = useState<ReadonlyMap<string, string>>(new Map());
  const [asked, setAsked] = useState<string>();
  const [error, setError] = useState<unknown>();

  const show = async (AccessKeyId: string) => {
    setAsked(AccessKeyId);
    setError(undefined);
    try {
      const { SecretAccessKey = '' } = await bridge.callDevice({ id, operation: 'GetSecretAccessKey', input: { AccessKeyId } });
      setSecrets((shown) => new Map(shown).set(AccessKeyId, SecretAccessKey));
    } catch (reason) {
      setError(reason);
    }
    setAsked(undefined);
  };
  const hide = (key: string) => setSecrets(new Map([...secrets].filter(([shown]) => shown !== key)));
  return { secrets, asked, error, show, hide };
}
