/*
 * Joins devices of this process into clusters and unlocks them, either in one call or through the
 * steps of a bootstrap. Members of a cluster share one cluster object, and a device belongs to it
 * as long as its own cluster field points there. Unlocking clears the lock of the cluster and
 * moves the device's own lock on from LOCKED. How far the bootstrap has come is not stored but
 * worked out from the lock and the clock whenever it is asked for.
 */
import { randomBytes } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { z } from 'zod';
import { pass } from '../state/time.ts';
import type { Device } from '../types.ts';
import { Refusal } from '../wire.ts';
import { describeMember } from './device.ts';
import {
  checkMaterial,
  material,
  type Operations,
  operation,
  optionalFlag,
  optionalText,
  optionalTexts,
  page,
  paging,
  text,
} from './operation.ts';

/** Those of this process. They find each other by their addresses. */
export const runningDevices = new Set<Device>();

const token = { UnlockToken: optionalText };

export const clusterOperations: Operations = {
  UnlockCluster: operation(
    { ...material, DeviceIpAddresses: optionalTexts, DeviceDiscoveryStrategy: optionalText },
    ({ DeviceIpAddresses, DeviceDiscoveryStrategy: _, ...given }, device) => {
      checkMaterial(given, device);
      const { members } = clusterOf(device);
      // One address without a member refuses the whole call, so no device is unlocked before the
      // error. A member that is unreachable still counts as present here; unlock passes over it
      // later.
      const missing = DeviceIpAddresses?.find((address) => !members.some((member) => isAt(member, address)));
      if (missing) throw new Refusal('NotFoundException', `The cluster has no device at ${missing}.`);
      unlock(members.filter((member) => !DeviceIpAddresses || DeviceIpAddresses.some((address) => isAt(member, address))));
    },
  ),
  DescribeCluster: operation(paging, (input, device) => {
    const { id, members } = clusterOf(device);
    const devices = members.map((member) => ({
      ...describeMember(member),
      NetworkReachability: { State: member.isReachable ? 'REACHABLE' : 'UNREACHABLE' },
    }));
    return { ClusterId: id, ...page('Devices', devices, input) };
  }),
  DescribeClusteredService: operation({ ClusteredServiceName: optionalText }, ({ ClusteredServiceName }, device) => ({
    ServiceName: ClusteredServiceName,
    ServiceClusterFormed: bootstrapStateOf(device) === 'BOOTSTRAPPED',
  })),

  AssociateDevice: operation({ DeviceIpAddress: text, ...material }, ({ DeviceIpAddress, ...given }, device) => {
    const added = findDevice(DeviceIpAddress, given);
    const { state } = added;
    if (added.cluster) throw new Refusal('AlreadyAssociatedException', `${DeviceIpAddress} belongs to the cluster ${added.cluster.id}.`);
    // The first association founds the cluster, with the calling device as its first member. Four
    // random bytes give an id of eight hex digits after the prefix.
    device.cluster ??= { id: `c-${randomBytes(4).toString('hex')}`, members: [device] };
    added.cluster = device.cluster;
    // A device that left is still in this list, and one that associates itself has just been put
    // there. The check keeps both from appearing twice.
    if (!added.cluster.members.includes(added)) added.cluster.members.push(added);
    if (state.lockState === 'LOCKED') state.lockState = 'UNLOCKING';
    pass(state, state.startTime, state, 'clusterState', ['ASSOCIATING', 'ASSOCIATED']);
  }),
  DisassociateDevice: operation({ DeviceId: text }, ({ DeviceId }, device) => {
    const { members } = clusterOf(device);
    const removed = members.find(({ state }) => state.deviceId === DeviceId);
    if (!removed) throw new Refusal('NotFoundException', `The cluster has no device ${DeviceId}.`);
    const { state } = removed;
    state.clusterState = 'DISASSOCIATING';
    // Membership ends only in this callback, so until then clusterOf still lists the device, as
    // DISASSOCIATING. The shared members list is not cut; clearing the device's own field is what
    // takes it out.
    state.after(state.startTime, () => {
      removed.cluster = undefined;
    });
  }),

  // The same way in steps
  CreateClusterBootstrap: operation(
    { ...token, AuthenticationChallenge: material.AuthenticationChallenge.optional() },
    (input, { state }) => {
      state.bootstrapToken = input.UnlockToken;
    },
  ),
  StartClusterBootstrap: operation(
    {
      ...token,
      ...z.object(material).partial().shape,
      CoordinatorDeviceId: optionalText,
      DeviceIpAddresses: z.record(text, text).optional(),
      SeedDeviceIds: optionalTexts,
      BootstrapStage: optionalText,
      EtcdDataExists: optionalFlag,
    },
    ({ UnlockToken, ManifestSecret = '', AuthenticationChallenge = {} }, device) => {
      // The token is checked before the material, so a call with both wrong is told about the
      // token.
      checkToken(UnlockToken, device);
      checkMaterial({ ManifestSecret, AuthenticationChallenge }, device);
      unlock([device]);
    },
  ),
  UpdateClusterBootstrap: operation(
    { ...token, UnlockStatusState: z.enum(['LOCKED', 'UNLOCKING', 'UNLOCKED']).optional(), DeviceTime: z.number().optional() },
    ({ UnlockToken, UnlockStatusState }, device) => {
      checkToken(UnlockToken, device);
      // The state is taken over as given, in either direction: an UNLOCKED device can be set back
      // to LOCKED. Without UnlockStatusState the call changes nothing.
      if (UnlockStatusState) device.state.lockState = UnlockStatusState;
    },
  ),
  DescribeClusterBootstrap: operation(token, ({ UnlockToken }, device) => {
    checkToken(UnlockToken, device);
    return {
      DeviceId: device.state.deviceId,
      MembershipGeneration: device.cluster?.members.length ?? 0,
      ClusterBootstrapState: bootstrapStateOf(device),
    };
  }),
};

/**
 * The stored list may hold devices that have left or have joined another cluster, so it is
 * filtered by each member's own cluster id. Use this instead of cluster.members wherever the
 * present members matter.
 */
function clusterOf({ cluster }: Device) {
  if (!cluster) throw new Refusal('NotAssociatedException', 'The device belongs to no cluster.');
  const { id, members } = cluster;
  return { id, members: members.filter((member) => member.cluster?.id === id) };
}

/**
 * A bootstrap created without a token is reached by leaving the token out, as undefined equals
 * undefined.
 */
function checkToken(given: string | undefined, { state }: Device) {
  if (given !== state.bootstrapToken) throw new Refusal('WrongUnlockTokenException', 'This is not the token of the bootstrap.');
}

/**
 * Only a LOCKED device moves to UNLOCKING, so repeating the call does not throw back one that is
 * further on. The lock of the cluster is cleared in any case for a reachable device.
 */
function unlock(devices: Device[]) {
  for (const { state, isReachable } of devices) {
    if (!isReachable) continue;
    state.isClusterLocked = false;
    if (state.lockState === 'LOCKED') state.lockState = 'UNLOCKING';
  }
}

const isAt = ({ address, state }: Device, wanted: string) =>
  address === wanted || state.physicalInterfaces.some(({ IpAddress }) => IpAddress === wanted);

/** Several devices are reached at the same address of this machine; their unlock material tells them apart. */
function findDevice(address: string, given: Device['unlockMaterial']) {
  // The two refusals tell apart an address where nothing runs from one where devices run but none
  // has this material.
  const found = [...runningDevices].filter((device) => isAt(device, address));
  if (found.length === 0) throw new Refusal('DeviceUnreachableException', `No device answers at ${address}.`);
  const unlocked = found.find(({ unlockMaterial }) => isDeepStrictEqual(unlockMaterial, given));
  if (!unlocked) throw new Refusal('WrongUnlockMaterialException', `The unlock material is not that of the device at ${address}.`);
  return unlocked;
}

/** Once the device is unlocked, the cluster takes as long for each further step as anything that starts. */
function bootstrapStateOf({ state }: Device) {
  if (state.lockState !== 'UNLOCKED') return state.lockState;
  if (state.isClusterLocked) return 'LOCKED';
  // With a startTime of 1000, 400 ms after the change give step 0, METADATA_BOOTSTRAPPED, and 1500
  // ms give step 1. From 2000 ms on the index is past the list, and the fallback says
  // BOOTSTRAPPED. A startTime of 0 gives no valid index either, so the cluster is formed at once.
  const steps = Math.floor((Date.now() - state.lockChangedAt) / state.startTime);
  return ['METADATA_BOOTSTRAPPED', 'POST_METADATA_BOOTSTRAPPED'][steps] ?? 'BOOTSTRAPPED';
}
