/*
 * Describes a JSON-protocol service whose operations are all derived from its paging table, so the
 * table drives both exports.
 */
import { listings, paging, service } from '../../definition/notation.ts';

/**
 * Must stay above model, which reads it through listings while the module loads. A name added here
 * also reaches the model. Null means that no result member is named for that operation.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetExclusionsPreview: null,
    ListAssessmentRunAgents: null,
    ListAssessmentRuns: null,
    ListAssessmentTargets: null,
    ListAssessmentTemplates: null,
    ListEventSubscriptions: null,
    ListExclusions: null,
    ListFindings: null,
    ListRulesPackages: null,
    PreviewAgents: null,
  },
);

/** The first generation of security assessments, run by agents. */
export const model = service(
  {
    apiVersion: '2016-03-07',
    endpointPrefix: 'holbrec',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'HolbrecService',
    serviceId: 'Holbrec',
    serviceFullName: 'Quellon Holbrec',
    uid: 'holbrec-2016-03-07',
  },
  listings(pages),
);
