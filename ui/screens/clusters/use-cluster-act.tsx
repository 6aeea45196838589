import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { ClusterInput, ClusterOperation } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { RadioGroup } from '../../../ui-kit/forms/radio-group/radio-group.tsx';
import { conditionOf } from '../../device/condition.ts';
import { useStateText } from '../../device/state.tsx';
import { deviceKey } from '../../device/status.ts';
import { useText } from '../../messages/text.tsx';
import { problemOf } from '../../parts/problem.tsx';
import type { ListedCluster } from './members.ts';
import { clusterQuery, listedMembers } from './use-cluster.ts';

/**
 * For a dialog that has the cluster do something, and renews what is known of it and of its members. Where they do not confirm each other,
 * the act fails, and `choice` lets the operator say which of them is told. `address`: of a device that is to be removed, if only the cluster tells of it.
 */
export function useClusterAct<Name extends ClusterOperation>(cluster: ListedCluster, operation: Name, address?: string) {
  const text = useText();
  const stateText = useStateText();
  const queries = useQueryClient();
  // What is chosen from stays as it is, also when another device calls itself a member meanwhile.
  const [members] = useState(() => listedMembers(cluster, queries));
  const [shown] = useState(() =>
    (queries.getQueryData(clusterQuery(cluster).queryKey)?.members ?? []).flatMap(({ DeviceId }) => DeviceId || []),
  );
  /** Empty as long as the operator has to choose one. Nobody can confirm one that is alone. */
  const [speaker, setSpeaker] = useState(members.length === 1 ? '' : undefined);
  const { mutateAsync: act } = useMutation({
    mutationFn: (input: ClusterInput<Name>) =>
      bridge.callCluster({ members: members.map(({ id }) => id), shown, speaker: speaker || undefined, address, operation, input }),
    onSettled: async (_, error) => {
      if (error && problemOf(error).kind === 'noSpeaker') return setSpeaker('');
      await Promise.all([queries.invalidateQueries(clusterQuery(cluster)), queries.invalidateQueries({ queryKey: [deviceKey] })]);
    },
  });
  const choice = speaker !== undefined && (
    <FieldWrapper label={text('Clusters.speaker', { cluster: cluster.name })} constraint={text('Clusters.speakerHint')}>
      <RadioGroup
        value={speaker}
        onChange={setSpeaker}
        options={members.map(({ id, name, address, status }) => ({
          value: id,
          label: name,
          description: `${address}, ${stateText(conditionOf(status))}`,
        }))}
      />
    </FieldWrapper>
  );
  return { act, choice };
}
