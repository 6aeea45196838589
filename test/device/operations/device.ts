/*
 * Unlocks and describes the device, records its shutdown, and keeps its features and tags. The
 * handlers work directly on the device's state, and the description of a device is shared with the
 * cluster operations, so that a member looks the same in both answers.
 */
import { z } from 'zod';
import type { Device } from '../types.ts';
import { capacitiesOf } from './capacities.ts';
import { checkMaterial, material, type Operations, operation, optionalText, page, paging, text } from './operation.ts';
import { restart } from './restart.ts';

const tags = { Tags: z.array(z.strictObject({ Key: text, Value: text })) };
type Tag = z.infer<typeof tags.Tags>[number];
/**
 * Tags are matched by Key alone; when deleting, the Value given plays no part.
 */
const without = (all: Tag[], some: Tag[]) => all.filter(({ Key }) => !some.some((tag) => tag.Key === Key));

/** The device itself. */
export const deviceOperations: Operations = {
  UnlockDevice: operation(material, (given, device) => {
    checkMaterial(given, device);
    // Asking again while the device is UNLOCKING or UNLOCKED changes nothing.
    if (device.state.lockState === 'LOCKED') device.state.lockState = 'UNLOCKING';
  }),
  DescribeDevice: operation({}, (_, device) => ({
    ...describeMember(device),
    DeviceType: device.state.model,
    // Only an unlocked device can look into its storage.
    DeviceCapacities: device.state.lockState === 'UNLOCKED' ? capacitiesOf(device.state) : undefined,
  })),
  RebootDevice: operation({}, (_, { state }) => {
    restart(state);
  }),
  RebootDisplay: operation({}, () => {}),
  ShutdownDevice: operation({}, (_, { state }) => {
    state.isShutDown = true;
  }),

  DescribeFeatures: operation({}, (_, { state }) => state.features),
  SetFeatures: operation({ RemoteManagementState: optionalText, RemoteMonitoringState: optionalText }, (features, { state }) =>
    Object.assign(state.features, features),
  ),

  CreateTags: operation(tags, ({ Tags }, { state }) => {
    // A tag with a known Key replaces the old one and moves to the end: a=1, b=2 with a new a=3
    // becomes b=2, a=3.
    state.tags = [...without(state.tags, Tags), ...Tags];
  }),
  DescribeTags: operation(paging, (input, { state }) => page('Tags', state.tags, input)),
  DeleteTags: operation(tags, ({ Tags }, { state }) => {
    state.tags = without(state.tags, Tags);
  }),
};

/** What a device tells of itself, alone and in a cluster. */
export function describeMember({ state, cluster }: Device) {
  // The first port stands for the active interface and for the one in the cluster, so the order of
  // the ports matters. Without ports the address is undefined.
  const { physicalInterfaces } = state;
  return {
    DeviceId: state.deviceId,
    UnlockStatus: { State: state.lockState },
    ActiveNetworkInterface: { IpAddress: physicalInterfaces[0]?.IpAddress },
    PhysicalNetworkInterfaces: physicalInterfaces,
    ClusterAssociation: cluster
      ? { ClusterId: cluster.id, State: state.clusterState, ClusteredNetworkInterface: physicalInterfaces[0] }
      : { ClusterId: 'none', State: 'NOT_ASSOCIATED' },
    Tags: state.tags,
  };
}
