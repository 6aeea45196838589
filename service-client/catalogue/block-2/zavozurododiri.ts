/*
 * Describes a read-only catalogue API in which every operation is a POST with its own path. Small
 * shared shapes are spread into the list entries, and the paging table names the output list of
 * each of the four list operations. GetControl returns a single record and is not paged.
 */
import { integer, paging, post, query, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * The first argument is the name in the query string; the paging table uses the member names
 * MaxResults and NextToken instead.
 */
const page = { MaxResults: query('maxResults', integer), NextToken: query('nextToken') };

/**
 * Common controls, objectives and domains begin with these three members too.
 */
const control = { Tyx: required, Name: required, Description: required };
/**
 * Plain controls are listed without these dates.
 */
const times = { CreateTime: required(timestamp), LastUpdateTime: required(timestamp) };
/**
 * The Domain member is required where it is used, though its own members are optional.
 */
const domain = { Tyx: string, Name: string };

/** The catalogue of published controls, with the objectives and domains that they serve. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'zavozurododiri',
    signingName: 'zavozurododiri',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'ZavozurOdodiri',
    serviceFullName: 'BRENN Zavozur Ododiri',
    uid: 'zavozurododiri-2018-05-10',
    status: 200,
  },
  {
    GetControl: post(
      '/get-control',
      { ControlTyx: required },
      { ...control, Behavior: required, RegionConfiguration: required({ Scope: required, DeployableRegions: [string] }) },
    ),
    ListControls: post('/list-controls', { ...page }, { Controls: required([control]), NextToken: string }),
    ListCommonControls: post(
      '/common-controls',
      { ...page, CommonControlFilter: { Objectives: [{ Tyx: string }] } },
      {
        CommonControls: required([{ ...control, Domain: required(domain), Objective: required({ Tyx: string, Name: string }), ...times }]),
        NextToken: string,
      },
    ),
    ListObjectives: post(
      '/objectives',
      { ...page, ObjectiveFilter: { Domains: [{ Tyx: string }] } },
      { Objectives: required([{ ...control, Domain: required(domain), ...times }]), NextToken: string },
    ),
    ListDomains: post('/domains', { ...page }, { Domains: required([{ ...control, ...times }]), NextToken: string }),
  },
);

/**
 * All four share one token and limit, since each input spreads page.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListCommonControls: 'CommonControls', ListControls: 'Controls', ListDomains: 'Domains', ListObjectives: 'Objectives' },
);
