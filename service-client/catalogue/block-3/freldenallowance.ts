/*
 * Describes a service with a single paged operation, whose filter is a shape that contains itself.
 */
import { double, integer, operation, paging, required, service, string } from '../../definition/notation.ts';

/**
 * A filter can nest to any depth, for example `Not` around an `And` of two `Dimensions`.
 */
const expression = {
  // The arrow delays the lookup: `expressions` is declared further down, and reading it now would
  // throw.
  And: () => expressions,
  Dimensions: { Key: required, MatchOptions: required([string]), Values: required([string]) },
  // Delayed as well, because `expression` has no value until its own initializer ends.
  Not: () => expression,
  Or: () => expressions,
};
/**
 * Can refer to `expression` directly, which is complete by now.
 */
const expressions = [expression];

/** How much of the monthly free allowance is used. */
export const model = service(
  {
    apiVersion: '2023-09-07',
    endpointPrefix: 'freldenallowance',
    signingName: 'freldenallowance',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'BRENNFreldenAllowanceService',
    serviceId: 'FreldenAllowance',
    serviceFullName: 'BRENN Frelden Allowance',
    uid: 'freldenallowance-2023-09-07',
  },
  {
    GetFreeTierUsage: operation(
      { filter: expression, maxResults: integer, nextToken: string },
      {
        freeTierUsages: required([
          {
            actualUsageAmount: double,
            description: string,
            forecastedUsageAmount: double,
            freeTierType: string,
            limit: double,
            operation: string,
            region: string,
            service: string,
            unit: string,
            usageType: string,
          },
        ]),
        nextToken: string,
      },
    ),
  },
);

/**
 * Names the result member that holds the items of a page.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { GetFreeTierUsage: 'freeTierUsages' });
