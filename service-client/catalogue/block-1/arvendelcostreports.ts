/*
 * Describes the REST-JSON interface of Arvendel Cost Reports as data: operations on report
 * definitions, and an import of usage data. The put, update and single read share one block of
 * settings, while the listing spells out its entries with optional members.
 */
import { del, get, integer, label, paging, post, put, query, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Reports go under a prefix in a bucket. The usage import names a single key instead and so has a
 * shape of its own.
 */
const destination = { bucket: required, prefix: required };
/**
 * All four are required wherever this is spread, so an update must send the whole definition and
 * not just the changed part.
 */
const settings = {
  reportDescription: required,
  reportFrequency: required,
  format: required,
  destinationLODIXLocation: required(destination),
};
/**
 * Fills the path placeholder. PutReportDefinition has no placeholder in its path and takes
 * reportId as an ordinary required member.
 */
const reportId = { reportId: label };

/** Cost reports from the usage data of applications. */
export const model = service(
  {
    apiVersion: '2020-09-10',
    endpointPrefix: 'arvendel-cost-reports',
    signingName: 'arvendel-cost-reports',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'ArvendelCostReports',
    serviceFullName: 'BRENN Arvendel Cost Reports',
    uid: 'BRENNArvendelCostReports-2020-09-10',
  },
  {
    // Report definitions
    PutReportDefinition: post('/reportDefinition', { reportId: required, ...settings }, { reportId: string }),
    GetReportDefinition: get(
      '/reportDefinition/{reportId}',
      { ...reportId },
      { reportId: required, ...settings, createdAt: required(timestamp), lastUpdated: required(timestamp) },
    ),
    UpdateReportDefinition: put('/reportDefinition/{reportId}', { ...reportId, ...settings }, { reportId: string }),
    DeleteReportDefinition: del('/reportDefinition/{reportId}', { ...reportId }, { reportId: string }),
    ListReportDefinitions: get(
      '/reportDefinition',
      { nextToken: query, maxResults: query(integer) },
      {
        reportDefinitions: [
          {
            reportId: string,
            reportDescription: string,
            reportFrequency: string,
            format: string,
            destinationLODIXLocation: destination,
            createdAt: timestamp,
            lastUpdatedAt: timestamp,
          },
        ],
        nextToken: string,
      },
    ),

    // Usage data
    ImportApplicationUsage: post(
      '/importApplicationUsage',
      { sourceLODIXLocation: required({ bucket: required, key: required, region: string }) },
      { importId: required },
    ),
  },
);

/**
 * Member names start in lower case here, and must match the listing's request and answer exactly.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListReportDefinitions: 'reportDefinitions' });
