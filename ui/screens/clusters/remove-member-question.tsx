/*
 * Asks the operator to confirm that a member leaves its cluster, then has the cluster carry it out
 * through `useClusterAct`. If the members do not confirm each other, the choice of a speaker shows
 * up inside the same question, and confirming again sends it along.
 */
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../../messages/text.tsx';
import { asShown } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import type { ListedCluster, Member } from './members.ts';
import { useClusterAct } from './use-cluster-act.tsx';

interface RemoveMemberProps {
  cluster: ListedCluster;
  member: Member;
  onClose: () => void;
}

export function RemoveMemberQuestion({ cluster, member, onClose }: RemoveMemberProps) {
  const text = useText();
  const { name: device, deviceId = '', toldAddress, isListed } = member;
  // An address goes along only for a member that is not in the operator's list, since there the
  // cluster alone says where it is.
  const { act: disassociate, choice } = useClusterAct(cluster, 'DisassociateDevice', isListed ? undefined : toldAddress);
  return (
    <Question
      // Two members may have one name.
      id={`removal of ${deviceId} from ${cluster.id}`}
      title={text('Clusters.removeTitle', { device, cluster: cluster.name })}
      act={text('Clusters.removeAct', { device })}
      device={cluster.name}
      onConfirm={() => disassociate({ DeviceId: deviceId })}
      onClose={onClose}
    >
      <SpacingStack size="l">
        <div>{text('Clusters.removeText', { id: asShown(deviceId), address: toldAddress ?? '–' })}</div>
        {choice}
      </SpacingStack>
    </Question>
  );
}
