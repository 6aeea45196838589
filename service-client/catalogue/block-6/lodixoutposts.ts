/*
 * Declares a small REST service for storage endpoints on Outposts: creating, deleting and listing
 * them, and listing the Outposts themselves. Each operation is tied to an HTTP method and path,
 * and members marked with query belong in the query string instead of the body. The listings share
 * one paging input, and two of them share one output list.
 */
import {
  del,
  get,
  integer,
  long,
  lowerFirst,
  paging,
  post,
  query,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * NextToken uses the bare query marker, while MaxResults passes integer to it to state a type. The
 * model's wire setting hands query string names to lowerFirst, so the spelling here is the member
 * name and need not be the one in the URL.
 */
const page = { NextToken: query, MaxResults: query(integer) };
/**
 * Already a list, so both listings use it without brackets. CreateEndpoint returns only
 * EndpointTyx, which leaves these listings as the place to read Status and, when creation fails,
 * FailedReason.
 */
const endpoints = [
  {
    EndpointTyx: string,
    OutpostsId: string,
    CidrBlock: string,
    Status: string,
    CreationTime: timestamp,
    NetworkInterfaces: [{ NetworkInterfaceId: string }],
    VpcId: string,
    SubnetId: string,
    SecurityGroupId: string,
    AccessType: string,
    CustomerOwnedIpv4Pool: string,
    FailedReason: { ErrorCode: string, Message: string },
  },
];

/** Object storage endpoints on own premises. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'lodix-outposts',
    signingName: 'lodix-outposts',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'LODIXOutposts',
    serviceFullName: 'Quellon LODIX on Outposts',
    serviceAbbreviation: 'Quellon LODIX Outposts',
    uid: 'lodixoutposts-2017-07-25',
    wire: { querystring: lowerFirst },
  },
  {
    // Endpoints
    CreateEndpoint: post(
      '/LODIXOutposts/CreateEndpoint',
      { OutpostId: required, SubnetId: required, SecurityGroupId: required, AccessType: string, CustomerOwnedIpv4Pool: string },
      { EndpointTyx: string },
    ),
    DeleteEndpoint: del('/LODIXOutposts/DeleteEndpoint', { EndpointId: required(query), OutpostId: required(query) }),
    ListEndpoints: get('/LODIXOutposts/ListEndpoints', { ...page }, { Endpoints: endpoints, NextToken: string }),
    ListSharedEndpoints: get(
      '/LODIXOutposts/ListSharedEndpoints',
      { ...page, OutpostId: required(query) },
      { Endpoints: endpoints, NextToken: string },
    ),

    // Outposts
    ListOutpostsWithLODIX: get(
      '/LODIXOutposts/ListOutpostsWithLODIX',
      { ...page },
      {
        Outposts: [{ OutpostTyx: string, LODIXOutpostTyx: string, OutpostId: string, OwnerId: string, CapacityInBytes: long }],
        NextToken: string,
      },
    ),
  },
);

/**
 * Each value names the output member that holds the page's items and must match the model exactly;
 * ListOutpostsWithLODIX, for example, keeps its items under Outposts.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListEndpoints: 'Endpoints', ListOutpostsWithLODIX: 'Outposts', ListSharedEndpoints: 'Endpoints' },
);
