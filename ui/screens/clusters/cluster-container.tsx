import { useState } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { ButtonDropdown } from '../../../ui-kit/forms/button-dropdown/button-dropdown.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { type MessageId, useText } from '../../messages/text.tsx';
import { List } from '../../parts/list.tsx';
import { Question } from '../../parts/question.tsx';
import { LockState, StateLabel, Status } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { go, places } from '../../place.ts';
import { AddMemberDialog } from './add-member-dialog.tsx';
import { BootstrapProgress } from './bootstrap-progress.tsx';
import { UnlockClusterDialog } from './unlock-cluster-dialog.tsx';
import { type ListedCluster, type Member, useClusterAct, useClusterData } from './use-cluster.ts';

/** One cluster: how far it is unlocked, and its members, also those that are not in the operator's list. */
export function ClusterContainer({ cluster }: { cluster: ListedCluster }) {
  const text = useText();
  const isWide = useIsWide();
  const query = useClusterData(cluster, 'DescribeCluster', {});
  const { data: { ClusterBootstrapState: bootstrapState } = {} } = useClusterData(cluster, 'DescribeClusterBootstrap', {});
  const remove = useClusterAct(cluster, 'DisassociateDevice');
  const [open, setOpen] = useState<'unlock' | 'add' | Member>();
  const close = () => setOpen(undefined);

  const members = query.data?.Devices;
  const state = stateOf(members, bootstrapState);
  const hasFallenBack = useFallBack(state);
  const listedAs = (id: string | undefined) => cluster.members.find(({ status }) => status.description?.DeviceId === id);
  const nameOf = ({ DeviceId = '' }: Member) => listedAs(DeviceId)?.name ?? DeviceId;

  const columns = [
    {
      id: 'device',
      header: text('Clusters.device'),
      cell: (member: Member) => {
        const device = listedAs(member.DeviceId);
        return device ? <Link href={places.device(device.id)}>{device.name}</Link> : member.DeviceId;
      },
    },
    { id: 'state', header: text('Clusters.state'), cell: ({ UnlockStatus }: Member) => <LockState state={UnlockStatus?.State} /> },
    {
      id: 'address',
      header: text('Address.address'),
      cell: ({ ActiveNetworkInterface }: Member) => ActiveNetworkInterface?.IpAddress ?? '–',
    },
    {
      id: 'association',
      header: text('Clusters.inCluster'),
      isExtra: true,
      cell: ({ ClusterAssociation }: Member) => <YesOrNo state={ClusterAssociation?.State} />,
    },
    {
      id: 'reachable',
      header: text('Clusters.reachable'),
      isExtra: true,
      cell: ({ NetworkReachability }: Member) => <YesOrNo state={NetworkReachability?.State} />,
    },
    {
      id: 'acts',
      header: text('Common.actions'),
      hideHeader: true,
      cell: (member: Member) => {
        const device = listedAs(member.DeviceId);
        return (
          <div className="row-acts">
            <ButtonDropdown
              variant="icon"
              icon="ellipsis"
              aria-label={text('Common.actionsFor', { name: nameOf(member) })}
              items={[
                ...(device ? [{ label: text('Clusters.open', { device: device.name }), onClick: () => go(places.device(device.id)) }] : []),
                { label: text('Clusters.remove'), onClick: () => setOpen(member) },
              ]}
            />
          </div>
        );
      },
    },
  ];
  return (
    <>
      <List
        name={cluster.name}
        header={
          <SpacingStack size="s">
            <Header
              info={<LockState state={state} />}
              actions={
                <SpacingStack direction="horizontal" size="xs">
                  {state === 'LOCKED' && (
                    <Button variant="primary" onClick={() => setOpen('unlock')}>
                      {text('Button.unlock')}
                    </Button>
                  )}
                  <Button onClick={() => setOpen('add')}>{text('Clusters.addMember')}</Button>
                </SpacingStack>
              }
            >
              {cluster.name}
            </Header>
            {hasFallenBack && (
              <Alert type="error" role="alert" header={text('Clusters.lockedAgain', { cluster: cluster.name })}>
                {text('Clusters.lockedAgainText')}
              </Alert>
            )}
            {state === 'UNLOCKING' && <BootstrapProgress cluster={cluster} state={bootstrapState} members={members} />}
          </SpacingStack>
        }
        columns={columns.filter(({ isExtra }) => isWide || !isExtra)}
        keyOf={({ DeviceId }) => DeviceId ?? ''}
        rows={members}
        query={query}
        device={cluster.name}
      />
      {open === 'unlock' && <UnlockClusterDialog cluster={cluster} onClose={close} />}
      {open === 'add' && <AddMemberDialog cluster={cluster} onClose={close} />}
      {typeof open === 'object' && (
        <Question
          title={text('Clusters.removeTitle', { device: nameOf(open), cluster: cluster.name })}
          act={text('Clusters.removeAct', { device: nameOf(open) })}
          device={cluster.name}
          onConfirm={() => remove.mutateAsync({ DeviceId: open.DeviceId ?? '' })}
          onClose={close}
        >
          {text('Clusters.removeText')}
        </Question>
      )}
    </>
  );
}

const answers: { readonly [state: string]: MessageId } = {
  ASSOCIATED: 'Common.yes',
  ASSOCIATING: 'Clusters.joining',
  DISASSOCIATING: 'Clusters.leaving',
  REACHABLE: 'Common.yes',
};

/** A state as the answer to the question that the column asks. */
function YesOrNo({ state = '' }: { state?: string | undefined }) {
  const text = useText();
  if (state === 'UNREACHABLE') return <Status type="warning">{text('Common.no')}</Status>;
  return answers[state] ? text(answers[state]) : <StateLabel state={state} />;
}

/** A cluster is locked as long as a member is, and unlocked only when its services have joined too. */
function stateOf(members: readonly Member[] = [], bootstrapState: string | undefined) {
  const states = members.map(({ UnlockStatus }) => UnlockStatus?.State);
  if (states.length === 0) return undefined;
  const isUnlocked = states.every((state) => state === 'UNLOCKED');
  if (isUnlocked) return bootstrapState && bootstrapState !== 'BOOTSTRAPPED' ? 'UNLOCKING' : 'UNLOCKED';
  return states.includes('UNLOCKING') ? 'UNLOCKING' : 'LOCKED';
}

/** Whether the cluster was seen on its way, and is locked again. */
function useFallBack(state: string | undefined) {
  const [wasUnlocking, setWasUnlocking] = useState(false);
  if (state === 'UNLOCKING' && !wasUnlocking) setWasUnlocking(true);
  if (state === 'UNLOCKED' && wasUnlocking) setWasUnlocking(false);
  return wasUnlocking && state === 'LOCKED';
}
