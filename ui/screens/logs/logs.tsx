import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { useText } from '../../messages/text.tsx';
import { challengeOf, noMaterial } from '../../parts/unlock-material.tsx';
import { ChallengeForm } from './challenge-form.tsx';
import { LogExport } from './log-export.tsx';
import { LogList } from './log-list.tsx';
import styles from './logs.module.css';
import { ReturnLabel } from './return-label.tsx';
import { SupportChannel } from './support-channel.tsx';

export function Logs() {
  const text = useText();
  const { id } = useDevice();
  // The page has the challenge as long as it is open, and nothing else has it.
  const [material, setMaterial] = useState(noMaterial);
  const challenge = challengeOf(material);
  // A slow answer to the page as it was opened before must not come here, where the challenge is missing.
  const [visit] = useState(() => crypto.randomUUID());
  const logs = useQuery({
    queryKey: ['logs', id, visit],
    queryFn: () => bridge.callDevice({ id, operation: 'ListLogs', input: { AuthenticationChallenge: challenge } }),
    enabled: false,
    gcTime: 0,
  });
  return (
    <DevicePage title={text('Navigation.logs')} lockedText="Logs.locked">
      <div className={styles.beside}>
        {logs.data ? (
          <LogList query={logs} challenge={challenge} />
        ) : (
          <ChallengeForm value={material} onChange={setMaterial} query={logs} />
        )}
        <SpacingStack size="l">
          <SupportChannel />
          <LogExport />
          <ReturnLabel />
        </SpacingStack>
      </div>
    </DevicePage>
  );
}
