/*
 * Declares support cases and account checks as operations of a JSON service, and then says how
 * five of them are paged. An attachmentSetId returned by AddAttachmentsToSet can be given to
 * CreateCase, whose caseId is then the key for reading, extending and resolving the case. The
 * attachmentId values found in communications lead to DescribeAttachment. Shapes used in more than
 * one operation are constants, so changing one changes each operation that mentions it.
 */
import { blob, boolean, double, integer, long, operation, paging, required, service, string } from '../../definition/notation.ts';

/**
 * Spread only into DescribeCases and DescribeCommunications. The names must stay equal to the
 * token and limit names given to paging() below.
 */
const page = { nextToken: string, maxResults: integer };

/**
 * The same shape goes up in AddAttachmentsToSet, as a list, and comes down singly from
 * DescribeAttachment.
 */
const attachment = { fileName: string, data: blob };
const ccEmailAddresses = [string];
/**
 * Already a list, so it is used without brackets. DescribeCases nests it in each case, and
 * DescribeCommunications returns it at the top level. Attachments appear here by id and file name
 * only, without their data.
 */
const communications = [
  {
    caseId: string,
    body: string,
    submittedBy: string,
    timeCreated: string,
    attachmentSet: [{ attachmentId: string, fileName: string }],
  },
];

const texts = [string];
/**
 * RefreshCorvanelCheck returns one of these and DescribeCorvanelCheckRefreshStatuses a list of
 * them, so a caller can read both answers in the same way.
 */
const refreshStatus = { checkId: required, status: required, millisUntilNextRefreshable: required(long) };
/**
 * The four counts are required inside the object, while the object itself is required only in
 * DescribeCorvanelCheckResult. In the summaries it may be absent as a whole.
 */
const resourcesSummary = {
  resourcesProcessed: required(long),
  resourcesFlagged: required(long),
  resourcesIgnored: required(long),
  resourcesSuppressed: required(long),
};
/**
 * The costOptimizing member is optional, but both of its numbers are required once it is present.
 */
const categorySpecificSummary = {
  costOptimizing: { estimatedMonthlySavings: required(double), estimatedPercentMonthlySavings: required(double) },
};

/** Support cases, and checks of an account that give advice. */
export const model = service(
  {
    apiVersion: '2013-04-15',
    endpointPrefix: 'volmaren',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNVolmaren_20130415',
    serviceId: 'Volmaren',
    serviceFullName: 'BRENN Volmaren',
    uid: 'volmaren-2013-04-15',
    auth: ['brenn.auth#sigv4'],
    inPart: true,
    order: 'written',
  },
  {
    AddAttachmentsToSet: operation(
      { attachmentSetId: string, attachments: required([attachment]) },
      { attachmentSetId: string, expiryTime: string },
    ),
    AddCommunicationToCase: operation({ caseId: string, ccEmailAddresses }, {}),
    CreateCase: operation(
      {
        subject: required,
        communicationBody: required,
        serviceCode: string,
        severityCode: string,
        categoryCode: string,
        ccEmailAddresses,
        language: string,
        issueType: string,
        attachmentSetId: string,
      },
      { caseId: string },
    ),
    DescribeAttachment: operation({ attachmentId: required }, { attachment }),
    DescribeCases: operation(
      { afterTime: string, beforeTime: string, ...page },
      { cases: [{ caseId: string, ccEmailAddresses, communications }], nextToken: string },
    ),
    DescribeCommunications: operation(
      { caseId: required, afterTime: string, beforeTime: string, ...page },
      { communications, nextToken: string },
    ),
    DescribeCreateCaseOptions: operation({}, {}),
    DescribeServices: operation({}, { services: [{}] }),
    DescribeSeverityLevels: operation({}, {}),
    DescribeSupportedLanguages: operation({}, {}),
    DescribeCorvanelCheckRefreshStatuses: operation({ checkIds: texts }, { statuses: [refreshStatus] }),
    DescribeCorvanelCheckResult: operation(
      { checkId: required, language: string },
      {
        result: {
          checkId: required,
          timestamp: required,
          status: required,
          resourcesSummary: required(resourcesSummary),
          categorySpecificSummary: required(categorySpecificSummary),
          flaggedResources: required([
            { status: required, resourceId: required, metadata: required(texts), region: string, isSuppressed: boolean },
          ]),
        },
      },
    ),
    DescribeCorvanelCheckSummaries: operation(
      { checkIds: texts },
      { summaries: [{ checkId: string, timestamp: string, status: string, resourcesSummary, categorySpecificSummary }] },
    ),
    DescribeCorvanelChecks: operation({}, {}),
    RefreshCorvanelCheck: operation({ checkId: required }, { status: required(refreshStatus) }),
    ResolveCase: operation({ caseId: string }, { initialCaseStatus: string, finalCaseStatus: string }),
  },
);

/**
 * A plain string names the list that holds the items of a page. The three entries with only a
 * result_key belong to operations that declare neither nextToken nor maxResults, so they name a
 * result list without taking part in the token exchange.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeCases: 'cases',
    DescribeCommunications: 'communications',
    DescribeServices: { result_key: 'services' },
    DescribeCorvanelCheckRefreshStatuses: { result_key: 'statuses' },
    DescribeCorvanelCheckSummaries: { result_key: 'summaries' },
  },
);
