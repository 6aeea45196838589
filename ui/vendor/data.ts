import { queryOptions, useQuery } from '@tanstack/react-query';
import type { JobAnswer, JobInput, JobOperation, RemoteInput, RemoteOperation } from '../../bridge/contract.ts';
import { askRemotely } from './ask-remotely.ts';

/** These calls go over the internet: a visible page makes them every 15 seconds, a hidden one every minute. */
export const vendorPolling = { refetchInterval: () => (document.hidden ? 60_000 : 15_000), refetchIntervalInBackground: true } as const;

/** The account with which the vendor's services are called. It is asked for again as its files may change. */
export const accountQuery = queryOptions({ queryKey: ['account'], queryFn: () => bridge.describeAccount(), ...vendorPolling });
export const useAccount = () => useQuery(accountQuery);

/** What the vendor told. Another account has other devices and orders, so all of it goes with a change of the account. */
export const vendorKey = 'vendor';

export const remoteQuery = <Name extends RemoteOperation>(operation: Name, input: RemoteInput<Name>) =>
  queryOptions({
    queryKey: [vendorKey, operation, input],
    queryFn: ({ signal }) => askRemotely(operation, input, signal),
    ...vendorPolling,
  });

export const useRemoteData = <Name extends RemoteOperation>(operation: Name, input: RemoteInput<Name>, { enabled = true } = {}) =>
  useQuery({ ...remoteQuery(operation, input), enabled });

export const useJobData = <Name extends JobOperation>(operation: Name, input: JobInput<Name>) =>
  useQuery<JobAnswer<Name>>({
    queryKey: [vendorKey, operation, input],
    queryFn: () => bridge.callJobs({ operation, input }),
    ...vendorPolling,
  });
