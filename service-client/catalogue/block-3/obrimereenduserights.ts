import { boolean, double, integer, map, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

const entitlement = {
  ProductCode: string,
  Dimension: string,
  CustomerIdentifier: string,
  Value: { IntegerValue: integer, DoubleValue: double, BooleanValue: boolean, StringValue: string },
  ExpirationDate: timestamp,
};

/** What the buyers of a marketplace product are entitled to. */
export const model = service(
  {
    apiVersion: '2017-01-11',
    endpointPrefix: 'enduse.obrimere',
    signingName: 'brenn-obrimere',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNOBEnduseRights',
    serviceId: 'Obrimere Enduse Rights',
    serviceFullName: 'BRENN Obrimere Enduse Rights',
    uid: 'enduse.obrimere-2017-01-11',
  },
  {
    GetEntitlements: operation(
      { ProductCode: required, Filter: map([string]), NextToken: string, MaxResults: integer },
      { Entitlements: [entitlement], NextToken: string },
    ),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { GetEntitlements: null });
