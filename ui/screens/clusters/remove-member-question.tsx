import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../../messages/text.tsx';
import { Question } from '../../parts/question.tsx';
import type { ListedCluster } from './use-cluster.ts';
import { useClusterAct } from './use-cluster-act.tsx';

interface RemoveMemberProps {
  cluster: ListedCluster;
  /** By the device's own id. */
  member: { id: string; name: string };
  onClose: () => void;
}

export function RemoveMemberQuestion({ cluster, member: { id, name: device }, onClose }: RemoveMemberProps) {
  const text = useText();
  const { act: disassociate, choice } = useClusterAct(cluster, 'DisassociateDevice');
  return (
    <Question
      title={text('Clusters.removeTitle', { device, cluster: cluster.name })}
      act={text('Clusters.removeAct', { device })}
      device={cluster.name}
      onConfirm={() => disassociate({ DeviceId: id })}
      onClose={onClose}
    >
      <SpacingStack size="l">
        <div>{text('Clusters.removeText')}</div>
        {choice}
      </SpacingStack>
    </Question>
  );
}
