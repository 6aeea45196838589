/*
 * Describes the Eckmar Boost REST API as data: each operation gives its HTTP method and path, its
 * request members and the shape of its answer. The tag operations come from tagging and are spread
 * in beside the written ones, so they share one flat table of names. The paging table refers to an
 * operation and its result list by plain name.
 */
import { get, integer, map, paging, post, required, service, string, tagging } from '../../definition/notation.ts';

/** Accelerators that are attached to compute instances. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'api.eckmar-boost',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    serviceAbbreviation: 'Quellon Eckmar Boost',
    serviceFullName: 'Quellon Eckmar  Boost',
    serviceId: 'Eckmar Boost',
    signingName: 'eckmar-boost',
    uid: 'eckmar-boost-2017-07-25',
  },
  {
    DescribeAcceleratorTypes: get(
      '/describe-accelerator-types',
      {},
      {
        acceleratorTypes: [
          {
            acceleratorTypeName: string,
            memoryInfo: { sizeInMiB: integer },
            throughputInfo: [{ key: string, value: integer }],
          },
        ],
      },
    ),
    DescribeAcceleratorOfferings: post(
      '/describe-accelerator-offerings',
      { locationType: required, acceleratorTypes: [string] },
      { acceleratorTypeOfferings: [{ acceleratorType: string, locationType: string, location: string }] },
    ),
    DescribeAccelerators: post(
      '/describe-accelerators',
      { acceleratorIds: [string], filters: [{ name: string, values: [string] }], maxResults: integer, nextToken: string },
      {
        acceleratorSet: [
          {
            acceleratorHealth: { status: string },
            acceleratorType: string,
            acceleratorId: string,
            availabilityZone: string,
            attachedResource: string,
          },
        ],
        nextToken: string,
      },
    ),
    ...tagging('resourceTyx', map(), { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * DescribeAccelerators is the one written operation that takes nextToken and maxResults, so it
 * alone is listed. The value acceleratorSet must match the list's name in its answer.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { DescribeAccelerators: 'acceleratorSet' });
