import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useCollator } from 'react-aria';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { ButtonDropdown } from '../../../ui-kit/forms/button-dropdown/button-dropdown.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { LockState } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { places } from '../../place.ts';
import { AddMemberDialog } from './add-member-dialog.tsx';
import { BootstrapProgress } from './bootstrap-progress.tsx';
import { lockStateOf } from './lock-state.ts';
import { MemberState, YesOrNo } from './member-cells.tsx';
import { RemoveMemberQuestion } from './remove-member-question.tsx';
import { UnlockClusterDialog } from './unlock-cluster-dialog.tsx';
import { clusterQuery, type ListedCluster, type ListedDevice, type Member } from './use-cluster.ts';

interface ClusterContainerProps {
  cluster: ListedCluster;
  /** All devices that the operator has names for. */
  listed: readonly ListedDevice[];
}

/** One cluster: how far it is unlocked, and its members, also those that are not in the operator's list. */
export function ClusterContainer({ cluster, listed }: ClusterContainerProps) {
  const text = useText();
  const { since } = useFormats();
  const isWide = useIsWide();
  const { compare } = useCollator({ numeric: true });
  const query = useQuery(clusterQuery(cluster));
  const [open, setOpen] = useState<'unlock' | 'add' | Member>();
  const close = () => setOpen(undefined);

  const { name } = cluster;
  const answer = query.data;
  const state = answer && lockStateOf(answer);
  const isSilent = cluster.members.every(({ status }) => status.problem);
  const isStale = isSilent && answer !== undefined;
  const disabledReason = isSilent && text('Device.doesNotAnswer', { device: name });
  const deviceOf = ({ DeviceId = '' }: Member) =>
    listed.find(({ deviceId }) => deviceId === DeviceId) ??
    listed.find(({ deviceId, status }) => !deviceId && status.description?.DeviceId === DeviceId);
  const nameOf = (member: Member) => deviceOf(member)?.name ?? member.DeviceId ?? '';

  const columns = [
    {
      id: 'device',
      header: text('Clusters.device'),
      width: 200,
      cell: (member: Member) => {
        const device = deviceOf(member);
        return device ? <Link href={places.device(device.id)}>{device.name}</Link> : member.DeviceId;
      },
    },
    { id: 'state', header: text('Common.state'), width: 200, cell: (member: Member) => <MemberState of={member} /> },
    {
      id: 'address',
      header: text('Address.address'),
      width: 200,
      cell: ({ ActiveNetworkInterface }: Member) => ActiveNetworkInterface?.IpAddress ?? <NotKnown />,
    },
    {
      id: 'association',
      header: text('Clusters.inCluster'),
      width: 170,
      isExtra: true,
      cell: ({ ClusterAssociation }: Member) => <YesOrNo state={ClusterAssociation?.State} />,
    },
    {
      id: 'reachable',
      header: text('Clusters.reachable'),
      width: 170,
      isExtra: true,
      cell: ({ NetworkReachability }: Member) => <YesOrNo state={NetworkReachability?.State} />,
    },
  ];
  return (
    <div>
      <ComesAndGoes className="over-rest">
        {isStale && (
          <Alert type="warning" role="alert" header={text('Problem.silent.title', { device: name })}>
            {text('Clusters.silentText', { time: since(new Date(query.dataUpdatedAt)) })}
          </Alert>
        )}
      </ComesAndGoes>
      <List
        className={isStale ? 'stale' : undefined}
        name={name}
        header={
          <div>
            <Header
              info={state && <LockState state={state} />}
              actions={
                <SpacingStack direction="horizontal" size="xs">
                  {state === 'LOCKED' && (
                    <Button
                      variant="primary"
                      aria-label={text('UnlockDialog.title', { device: name })}
                      disabledReason={disabledReason}
                      onClick={() => setOpen('unlock')}
                    >
                      {text('Button.unlock')}
                    </Button>
                  )}
                  <Button disabledReason={disabledReason} onClick={() => setOpen('add')}>
                    {text('Clusters.addMember')}
                  </Button>
                </SpacingStack>
              }
            >
              {name}
            </Header>
            <ComesAndGoes className="under-title">
              {answer && state === 'UNLOCKING' && <BootstrapProgress cluster={cluster} answer={answer} />}
            </ComesAndGoes>
          </div>
        }
        columns={columns.filter(({ isExtra }) => isWide || !isExtra)}
        acts={(member) => {
          const device = deviceOf(member);
          return (
            <ButtonDropdown
              variant="icon"
              icon="ellipsis"
              aria-label={text('Common.actionsFor', { name: nameOf(member) })}
              items={[
                ...(device ? [{ label: text('Devices.open'), href: places.device(device.id) }] : []),
                { label: text('Clusters.remove'), disabledReason, onClick: () => setOpen(member) },
              ]}
            />
          );
        }}
        actsWidth={60}
        keyOf={({ DeviceId }) => DeviceId ?? ''}
        rows={answer?.members.toSorted((one, other) => compare(nameOf(one), nameOf(other)))}
        query={query}
        device={name}
      />
      {open === 'unlock' && <UnlockClusterDialog cluster={cluster} onClose={close} />}
      {open === 'add' && <AddMemberDialog cluster={cluster} onClose={close} />}
      {typeof open === 'object' && <RemoveMemberQuestion cluster={cluster} member={open} name={nameOf(open)} onClose={close} />}
    </div>
  );
}
