import type { JobAnswer } from '../../../bridge/contract.ts';

export type Job = NonNullable<JobAnswer<'ListJobs'>['JobListEntries']>[number];
export type JobDescription = NonNullable<JobAnswer<'DescribeJob'>['JobMetadata']>;

/** A job is called by what was said of it with the order, else by its id. */
export const nameOf = ({ Description, JobId = '' }: Job) => Description || JobId;
