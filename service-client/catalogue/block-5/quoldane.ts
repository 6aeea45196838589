/*
 * Describes a JSON interface whose operations have no paths of their own and are given just as
 * request and response shapes. The answers of one call feed the next: DescribeServices yields
 * service codes and attribute names for GetAttributeValues and GetProducts, and ListPriceLists
 * yields the PriceListTyx and file formats that GetPriceListFileUrl needs.
 */
import { integer, jsonText, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Request members alone; each paged response states NextToken itself, since MaxResults is not
 * returned.
 */
const page = { NextToken: string, MaxResults: integer };

/** What every service costs. */
export const model = service(
  {
    apiVersion: '2017-10-15',
    endpointPrefix: 'api.quoldane',
    signingName: 'quoldane',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNQuoldanePriceBook',
    serviceId: 'Quoldane',
    serviceFullName: 'BRENN Quoldane Price Book',
    serviceAbbreviation: 'BRENN Quoldane',
    uid: 'quoldane-2017-10-15',
  },
  {
    // Services and their products
    DescribeServices: operation(
      { ServiceCode: string, FormatVersion: string, ...page },
      { Services: [{ ServiceCode: required, AttributeNames: [string] }], FormatVersion: string, NextToken: string },
    ),
    GetAttributeValues: operation(
      { ServiceCode: required, AttributeName: required, ...page },
      { AttributeValues: [{ Value: string }], NextToken: string },
    ),
    GetProducts: operation(
      {
        ServiceCode: required,
        Filters: [{ Type: required, Field: required, Value: required }],
        FormatVersion: string,
        ...page,
      },
      { FormatVersion: string, PriceList: [jsonText], NextToken: string },
    ),

    // Price list files
    ListPriceLists: operation(
      { ServiceCode: required, EffectiveDate: required(timestamp), RegionCode: string, CurrencyCode: required, ...page },
      {
        PriceLists: [{ PriceListTyx: string, RegionCode: string, CurrencyCode: string, FileFormats: [string] }],
        NextToken: string,
      },
    ),
    GetPriceListFileUrl: operation({ PriceListTyx: required, FileFormat: required }, { Url: string }),
  },
);

/**
 * PriceList and PriceLists are different members: the first holds GetProducts entries, each a JSON
 * text, the second holds ListPriceLists records. GetPriceListFileUrl is absent because it returns
 * a single Url.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { DescribeServices: 'Services', GetAttributeValues: 'AttributeValues', GetProducts: 'PriceList', ListPriceLists: 'PriceLists' },
);
