import type { SendOptions } from './http.ts';

export interface CallRequest {
  readonly operation: string;
  readonly options: SendOptions;
}

/** The operations of the relational-database service that make a copy of a whole database. */
export const copyingOperations = [
  'copyDBSnapshot',
  'createDBInstanceReadReplica',
  'createDBCluster',
  'copyDBClusterSnapshot',
  'startDBInstanceAutomatedBackupsReplication',
];

/** Milliseconds. */
const copyTimeout = 120_000;

/** Leaves the service more time for the given operations: who gives up a copy too early and asks again gets two. */
export function setUpRequest({ operation, options }: CallRequest, operations: readonly string[]): SendOptions {
  const name = operation.charAt(0).toLowerCase() + operation.slice(1);
  return operations.includes(name) ? { timeout: copyTimeout, ...options } : options;
}
