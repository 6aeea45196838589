import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../../messages/text.tsx';
import { Question } from '../../parts/question.tsx';
import type { ListedCluster, Member } from './use-cluster.ts';
import { useClusterAct } from './use-cluster-act.tsx';

interface RemoveMemberProps {
  cluster: ListedCluster;
  member: Member;
  /** As the list of members has it. */
  name: string;
  onClose: () => void;
}

export function RemoveMemberQuestion({ cluster, member, name: device, onClose }: RemoveMemberProps) {
  const text = useText();
  const { DeviceId = '', ActiveNetworkInterface } = member;
  const { act: disassociate, choice } = useClusterAct(cluster, 'DisassociateDevice');
  return (
    <Question
      title={text('Clusters.removeTitle', { device, cluster: cluster.name })}
      act={text('Clusters.removeAct', { device })}
      device={cluster.name}
      onConfirm={() => disassociate({ DeviceId })}
      onClose={onClose}
    >
      <SpacingStack size="l">
        <div>{text('Clusters.removeText', { id: DeviceId, address: ActiveNetworkInterface?.IpAddress ?? '–' })}</div>
        {choice}
      </SpacingStack>
    </Question>
  );
}
