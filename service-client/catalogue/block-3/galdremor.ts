/*
 * Describes a vault service, deriving its list operations from the paging table and adding
 * waiters.
 */
import { listings, paging, post, retry, service, success, waiter } from '../../definition/notation.ts';

/**
 * Has to stand above `model`, which reads it at once through `listings`.
 */
export const pages = paging(
  { token: 'marker', output: 'Marker', limit: 'limit' },
  { ListJobs: 'JobList', ListMultipartUploads: 'UploadsList', ListParts: 'Parts', ListVaults: 'VaultList' },
);

/** Vaults that archive data which is rarely used. */
export const model = service(
  {
    apiVersion: '2012-08-20',
    endpointPrefix: 'galdremor',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Galdremor',
    serviceFullName: 'Quellon Galdremor',
    uid: 'galdremor-2012-08-20',
    inPart: true,
  },
  { ...listings(pages, post), DescribeVault: post('/DescribeVault', {}, {}) },
);

/**
 * Both waiters make at most 15 attempts.
 */
const polling = { delay: 3, maxAttempts: 15 };
const notFound = 'ResourceNotFoundException';
/**
 * The two waiters read the same answers in opposite ways: status 200 ends the first and keeps the
 * second trying.
 */
export const waiters = {
  VaultExists: waiter('DescribeVault', polling, success.status(200), retry.error(notFound)),
  VaultNotExists: waiter('DescribeVault', polling, retry.status(200), success.error(notFound)),
};
