/*
 * Describes a REST-JSON service through its listings alone: `listings` builds the operations of
 * `model` from the table in `pages`, so an entry added there serves both exports.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

/**
 * Has to stay above `model`, which reads it while the module loads; the other way round, the
 * `const` would be used before its initialisation and throw. Member names follow no single
 * pattern: `ListBackupPlans` maps to `BackupPlansList`, `ListBackupJobs` to plain `BackupJobs`. A
 * `null` names no list member.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListBackupJobSummaries: null,
    ListBackupJobs: 'BackupJobs',
    ListBackupPlanTemplates: 'BackupPlanTemplatesList',
    ListBackupPlanVersions: 'BackupPlanVersionsList',
    ListBackupPlans: 'BackupPlansList',
    ListBackupSelections: 'BackupSelectionsList',
    ListBackupVaults: 'BackupVaultList',
    ListCopyJobSummaries: null,
    ListCopyJobs: 'CopyJobs',
    ListFrameworks: null,
    ListLegalHolds: 'LegalHolds',
    ListProtectedResources: 'Results',
    ListProtectedResourcesByBackupVault: 'Results',
    ListRecoveryPointsByBackupVault: 'RecoveryPoints',
    ListRecoveryPointsByLegalHold: 'RecoveryPoints',
    ListRecoveryPointsByResource: 'RecoveryPoints',
    ListReportJobs: null,
    ListReportPlans: null,
    ListRestoreJobSummaries: null,
    ListRestoreJobs: 'RestoreJobs',
    ListRestoreJobsByProtectedResource: 'RestoreJobs',
    ListRestoreTestingPlans: 'RestoreTestingPlans',
    ListRestoreTestingSelections: 'RestoreTestingSelections',
    ListTags: null,
  },
);

/** Backup plans, vaults and restore jobs. */
export const model = service(
  {
    apiVersion: '2018-10-08',
    endpointPrefix: 'beldomar',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Beldomar',
    serviceFullName: 'BRENN Beldomar',
    uid: 'beldomar-2018-10-08',
  },
  listings(pages, post),
);
