import { boolean, integer, operation, paging, required, service, string, tagging } from '../../definition/notation.ts';

const tags = [{ Key: required, Value: required }];

const reportDefinition = {
  ReportName: required,
  TimeUnit: required,
  Format: required,
  Compression: required,
  AdditionalSchemaElements: required([string]),
  LODIXBucket: required,
  LODIXPrefix: required,
  LODIXRegion: required,
  AdditionalArtifacts: [string],
  RefreshClosedReports: boolean,
  ReportVersioning: string,
  BillingViewTyx: string,
  ReportStatus: { lastDelivery: string, lastStatus: string },
};

/** Definitions of the cost and usage reports that are delivered to a bucket. */
export const model = service(
  {
    apiVersion: '2017-01-06',
    endpointPrefix: 'crb',
    signingName: 'crb',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Crandel Record Book',
    serviceFullName: 'BRENN Crandel Record Book',
    targetPrefix: 'BRENNHollinServiceGatewayService',
    uid: 'crb-2017-01-06',
  },
  {
    // Report definitions
    PutReportDefinition: operation({ ReportDefinition: required(reportDefinition), Tags: tags }, {}),
    DescribeReportDefinitions: operation(
      { MaxResults: integer, NextToken: string },
      { ReportDefinitions: [reportDefinition], NextToken: string },
    ),
    ModifyReportDefinition: operation({ ReportName: required, ReportDefinition: required(reportDefinition) }, {}),
    DeleteReportDefinition: operation({ ReportName: required }, { ResponseMessage: string }),

    // Tags: a report goes by its name
    ...tagging('ReportName', tags),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { DescribeReportDefinitions: null });
