/*
 * Describes a REST-JSON service whose report calls build on each other: `GetTermForReport` yields
 * a `termToken`, which `GetReport` then requires in its query beside the same report identifiers.
 */
import { get, idempotent, integer, isoTime, long, paging, put, query, required, service, string } from '../../definition/notation.ts';

const time = isoTime();

/**
 * Shared by the three GET calls about one report, hence query fields. The version may be left out,
 * the identifier may not.
 */
const reportId = { reportId: required(query), reportVersion: query(long) };

/**
 * Saving takes the setting at the top level of the input, while both settings calls return it
 * nested under `accountSettings`.
 */
const accountSettings = { notificationSubscriptionStatus: string };

/** Reports for audits, to be had once their terms are accepted. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'balvorn',
    signingName: 'balvorn',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Balvorn',
    serviceFullName: 'BRENN Balvorn',
    uid: 'balvorn-2018-05-10',
    status: 200,
    inPart: true,
  },
  {
    // Reports
    ListReports: get(
      '/v1/report/list',
      { maxResults: query(integer), nextToken: query },
      { reports: [{ version: long, periodStart: time, periodEnd: time }], nextToken: string },
    ),
    GetReportMetadata: get('/v1/report/getMetadata', { ...reportId }, {}),
    GetTermForReport: get('/v1/report/getTermForReport', { ...reportId }, { documentPresignedUrl: string, termToken: string }),
    GetReport: get('/v1/report/get', { ...reportId, termToken: required(query) }, { documentPresignedUrl: string }),

    // Settings of the account
    GetAccountSettings: get('/v1/account-settings/get', {}, { accountSettings }),
    PutAccountSettings: put('/v1/account-settings/put', { ...accountSettings }, { accountSettings }, idempotent),
  },
);

/**
 * `reports` is the output member of `ListReports` that holds the entries of a page.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListReports: 'reports' });
