/*
 * Shows one cluster as a table of members, with its lock state and acts in the header. Two sources
 * meet here: the status of the listed devices, which comes in with the cluster, and the cluster's
 * own answer, which may name further members. The members that answer go into the lock state,
 * while the cluster's listed devices alone decide whether it counts as cut off. A single state
 * says which dialog is open, so there is at most one at a time.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useCollator } from 'react-aria';
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { ButtonDropdown } from '../../../ui-kit/forms/button-dropdown/button-dropdown.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { isLocked, isSilent, isUnlocked } from '../../device/condition.ts';
import { MemberStates } from '../../device/member-states.tsx';
import { State } from '../../device/state.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { asShown } from '../../parts/names.ts';
import { ProblemAlert } from '../../parts/problem.tsx';
import { LockState } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { places } from '../../place.ts';
import { AddMemberDialog } from './add-member-dialog.tsx';
import { BootstrapProgress } from './bootstrap-progress.tsx';
import { lockStateOf } from './lock-state.ts';
import { type ListedCluster, type ListedDevice, type Member, membersOf } from './members.ts';
import { RemoveMemberQuestion } from './remove-member-question.tsx';
import { UnlockClusterDialog } from './unlock-cluster-dialog.tsx';
import { clusterQuery } from './use-cluster.ts';
import { YesOrNo } from './yes-or-no.tsx';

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
  // Numeric order puts "mill 2" before "mill 10".
  const { compare } = useCollator({ numeric: true });
  const query = useQuery(clusterQuery(cluster));
  // A word stands for a dialog about the whole cluster, and a member for the question about
  // removing it. That member stays as it was at the click, even if later answers change the rows.
  const [open, setOpen] = useState<'unlock' | 'add' | Member>();
  const close = () => setOpen(undefined);

  const { name } = cluster;
  const { members: told, bootstrap } = query.data ?? {};
  // The new names are given before the sort and before anything is drawn, so the row, the menu and
  // the question about removal all use the same one. The map also makes a new array, so the sort
  // does not reorder one that membersOf may still hold.
  const members = membersOf(cluster, listed, told)
    // What a stranger calls itself may be the name of a device in the list.
    .map((member) => (member.isListed ? member : { ...member, name: text('Clusters.notListed', { device: asShown(member.name) }) }))
    .sort((one, other) => compare(one.name, other.name));
  // Silent members would hold back the lock state and the progress with what they last said, so
  // both go by this list. It is empty if nobody answers.
  const answering = members.filter((member) => !isSilent(member));
  const state = lockStateOf(answering, bootstrap);
  // A member that has not answered yet counts as 0 and so loses to one that has: 0 and 5000 give
  // 5000.
  const lastAnswer = Math.max(...cluster.members.map(({ status }) => status.answeredAt?.getTime() ?? 0));
  // Members known only from the cluster's answer do not count here. One listed device without a
  // problem is enough to make this false.
  const isCutOff = cluster.members.every(({ status }) => status.problem);
  // What failed before somebody answered again says nothing any more.
  const [last, setLast] = useState({ isCutOff, changedAt: Date.now() });
  // Setting state during the render makes React start it again before anything is shown, so no
  // outdated error appears in between. The comparison is what ends the repetition.
  if (isCutOff !== last.isCutOff) setLast({ isCutOff, changedAt: Date.now() });
  // The query keeps its error until it succeeds, so the time has to decide. If it failed at 1000
  // and a device answered again at 2000, this is false; a new failure at 3000 makes it true.
  // Failures from before this component was mounted do not count either.
  const hasFailedSince = query.errorUpdatedAt > last.changedAt;
  const disabledReason = isCutOff && text('Device.doesNotAnswer', { device: name });

  // Columns marked isExtra are left out in a narrow window by the filter further down.
  const columns = [
    {
      id: 'device',
      header: text('Clusters.device'),
      width: 200,
      // The id and name here are those of the member, not of the cluster. Only a listed device
      // gets a link, since the others have no place in the operator's list to lead to.
      cell: ({ id, name, isListed }: Member) => (isListed ? <Link href={places.device(id)}>{name}</Link> : name),
    },
    { id: 'state', header: text('Common.state'), width: 200, cell: ({ condition }: Member) => <State of={condition} /> },
    {
      id: 'address',
      header: text('Address.address'),
      width: 200,
      cell: ({ address }: Member) => address ?? <NotKnown />,
    },
    {
      id: 'association',
      header: text('Clusters.inCluster'),
      width: 170,
      isExtra: true,
      cell: ({ association }: Member) => <YesOrNo state={association} />,
    },
    {
      id: 'reachable',
      header: text('Clusters.reachable'),
      width: 170,
      isExtra: true,
      cell: ({ reachability }: Member) => <YesOrNo state={reachability} />,
    },
  ];
  // The silent warning and the query's error exclude each other, because a cluster that is cut off
  // cannot answer the query either. The header counts the states of the members until all are
  // unlocked; only then does it show the lock state of the cluster, and not before its query has
  // ended once. Unlocking is offered even if just one member is locked, and stays possible while
  // the cluster is cut off, unlike adding and removing.
  return (
    <div>
      <ComesAndGoes className="over-rest">
        {isCutOff && (
          <Alert type="warning" role="alert" header={text('Problem.silent.title', { device: name })}>
            {text('Clusters.silentText', { time: since(new Date(lastAnswer)) })}
          </Alert>
        )}
        {query.error && !isCutOff && hasFailedSince && <ProblemAlert error={query.error} device={name} />}
      </ComesAndGoes>
      <List
        className={isCutOff ? 'stale' : undefined}
        name={name}
        header={
          <div>
            <Header
              info={
                members.every(isUnlocked) ? (
                  !query.isPending && <LockState state={state} />
                ) : (
                  <div className="beside">
                    <MemberStates of={members} />
                  </div>
                )
              }
              actions={
                <SpacingStack direction="horizontal" size="xs">
                  {(state === 'LOCKED' || members.some(isLocked)) && (
                    <Button
                      ref={passFocusOn}
                      variant="primary"
                      aria-label={text('UnlockDialog.title', { device: name })}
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
              {state === 'UNLOCKING' && <BootstrapProgress cluster={cluster} members={answering} bootstrap={bootstrap} />}
            </ComesAndGoes>
          </div>
        }
        columns={columns.filter(({ isExtra }) => isWide || !isExtra)}
        acts={(member) => (
          <ButtonDropdown
            variant="icon"
            icon="ellipsis"
            aria-label={text('Common.actionsFor', { name: member.name })}
            items={[
              ...(member.isListed ? [{ label: text('Devices.open'), href: places.device(member.id) }] : []),
              {
                label: text('Clusters.remove'),
                disabledReason: disabledReason || (!member.deviceId && text('Clusters.noId', { device: member.name })),
                // This only opens the question. The reasons above keep it from being asked while
                // the cluster is cut off, or about a member without the id that a removal needs.
                onClick: () => setOpen(member),
              },
            ]}
          />
        )}
        actsWidth={60}
        keyOf={({ id }) => id}
        rows={members}
        // Why nothing newer comes stands above.
        query={{ isLoading: query.isLoading, error: query.error }}
        device={name}
      />
      {open === 'unlock' && <UnlockClusterDialog cluster={cluster} onClose={close} />}
      {open === 'add' && <AddMemberDialog cluster={cluster} onClose={close} />}
      {typeof open === 'object' && <RemoveMemberQuestion cluster={cluster} member={open} onClose={close} />}
    </div>
  );
}
