import { useQueries } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { Device } from '../../../bridge/contract.ts';
import { type Cluster, clustersOf } from '../../device/clusters.ts';
import { type Condition, conditionOf, worstOf } from '../../device/condition.ts';
import { statusQuery } from '../../device/status.ts';

/** A device, or a cluster whose members stand under it. */
export type Row = DeviceRow | ClusterRow;

export interface DeviceRow extends Device {
  readonly condition: Condition;
}

interface ClusterRow extends Cluster<DeviceRow> {
  readonly condition: Condition;
}

export const isCluster = (row: Row): row is ClusterRow => 'members' in row;
export const membersOf = (row: Row) => (isCluster(row) ? row.members : undefined);

/** Asks all devices how they are, as long as the list is shown. */
export function useDeviceRows(devices: readonly Device[]): readonly DeviceRow[] {
  const queries = useMemo(() => devices.map(({ id }) => ({ ...statusQuery(id), select: conditionOf })), [devices]);
  const conditions = useQueries({ queries, combine: dataOf });
  return useMemo(() => devices.map((device, index) => ({ ...device, condition: conditions[index] ?? unknown })), [devices, conditions]);
}

const dataOf = (results: readonly { data: Condition | undefined }[]) => results.map(({ data }) => data);
const unknown = conditionOf({});

/** Puts the members of each cluster into one row. One that is alone in the list stands for itself. */
export function joinClusters(devices: readonly DeviceRow[]): Row[] {
  const clusters = clustersOf(devices, ({ condition }) => condition.cluster).filter(({ members }) => members.length > 1);
  const members = new Set(clusters.flatMap((cluster) => cluster.members));
  const rows = clusters.map((cluster) => ({ ...cluster, condition: worstOf(cluster.members.map(({ condition }) => condition)) }));
  return [...rows, ...devices.filter((device) => !members.has(device))];
}

/** What a row is found by. */
export const textOf = (row: Row): string =>
  isCluster(row) ? [row.name, ...row.members.map(textOf)].join('\n') : [row.name, row.address, ...(row.condition.tags ?? [])].join('\n');
