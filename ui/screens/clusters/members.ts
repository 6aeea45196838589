import type { Device, DeviceAnswer, DeviceStatus } from '../../../bridge/contract.ts';
import { type Cluster, clusterIdOf } from '../../device/clusters.ts';
import { conditionOf, type Standing } from '../../device/condition.ts';
import { distinctNames } from '../../parts/names.ts';

export type ListedDevice = Device & { readonly status: DeviceStatus };
export type ListedCluster = Cluster<ListedDevice>;

/** A device of a cluster, as the page shows it. */
export interface Member {
  /** That of its entry in the operator's list, else the device's own. */
  readonly id: string;
  /** Who is in the list and told none when it was added has none: what it claims since may be the id of another. */
  readonly deviceId: string | undefined;
  readonly name: string;
  readonly address: string | undefined;
  /** Where the cluster has the one with this id. */
  readonly toldAddress: string | undefined;
  readonly isListed: boolean;
  readonly condition: Standing;
  /** These two only the cluster tells: who merely calls itself a member has none. */
  readonly association: string | undefined;
  readonly reachability: string | undefined;
}

/** A member as another one describes it. */
export type ToldMember = NonNullable<DeviceAnswer<'DescribeCluster'>['Devices']>[number];

/**
 * All members of a cluster. Each device in the operator's list speaks for itself; what the cluster tells counts for the others, and for those that
 * tell of another cluster. A silent device cannot say that it was removed: its own word counts only until the cluster has named one of the list.
 */
export function membersOf(cluster: ListedCluster, listed: readonly ListedDevice[], told: readonly ToldMember[] = []): Member[] {
  const nameOf = distinctNames(listed, ({ id, name, address }) => ({ id, name, mark: address }));
  const here = listed.filter(({ status }) => [undefined, cluster.id].includes(clusterIdOf(status)));
  const deviceOf = ({ DeviceId }: ToldMember) =>
    here.find(({ deviceId }) => deviceId && deviceId === DeviceId) ??
    here.find(({ deviceId, status }) => !deviceId && DeviceId && status.description?.DeviceId === DeviceId);
  const known = here.map((device) => ({ device, entry: told.find((each) => deviceOf(each) === device) }));
  const hasNamedOne = known.some(({ entry }) => entry);
  const own = known.filter(
    ({ device, entry }) => entry || (cluster.members.some(({ id }) => id === device.id) && !(hasNamedOne && device.status.problem)),
  );
  return [
    ...own.map(({ device, entry }) => ({
      id: device.id,
      deviceId: device.deviceId,
      name: nameOf(device),
      address: device.address,
      toldAddress: entry?.ActiveNetworkInterface?.IpAddress,
      isListed: true,
      condition: conditionOf(device.status),
      association: entry?.ClusterAssociation?.State,
      reachability: entry?.NetworkReachability?.State,
    })),
    ...told.filter((each) => !deviceOf(each)).map(asTold),
  ];
}

function asTold({ DeviceId, UnlockStatus, ActiveNetworkInterface, ClusterAssociation, NetworkReachability }: ToldMember): Member {
  const isSilent = NetworkReachability?.State === 'UNREACHABLE';
  const address = ActiveNetworkInterface?.IpAddress;
  return {
    id: DeviceId ?? address ?? '',
    deviceId: DeviceId,
    name: DeviceId ?? address ?? '–',
    address,
    toldAddress: address,
    isListed: false,
    condition: isSilent ? { problem: { kind: 'silent' }, away: 'unreachable' } : { lockState: UnlockStatus?.State ?? 'UNKNOWN' },
    association: ClusterAssociation?.State,
    reachability: NetworkReachability?.State,
  };
}
